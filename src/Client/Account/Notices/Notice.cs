namespace Valley.Client;

// A notice as the account service writes it. The names are what travels.

public sealed class Root
{
    /// <summary>0: there is no notice.</summary>
    public int id { get; set; }
    public NoticeText? noticeNameLan { get; set; }
    public NoticeText? contentLan { get; set; }
    public List<ListItem>? list { get; set; }
}

public sealed class NoticeText
{
    public int Id { get; set; }
    public string? Type { get; set; }
    public string? Chinese { get; set; }
    public string? English { get; set; }

    public string InLanguageOfPlayer => (SettingMgr.GetLastchoice() == 0 ? Chinese : English) ?? "";
}

/// <summary>A picture that leads to a page of the web.</summary>
public sealed class ListItem
{
    public string? url { get; set; }
    public string? link { get; set; }

    /// <summary>For a picture without words; it may be missing.</summary>
    public NoticeText? title { get; set; }
}
