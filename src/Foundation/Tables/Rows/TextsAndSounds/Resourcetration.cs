namespace Valley.Foundation;

/// <summary>All resource paths.</summary>
public sealed record Resourcetration : ITableRow
{
    public int Id { get; set; }
    public string Name { get; set; } = "";

    /// <summary>File name for Chinese.</summary>
    public string SimplyChineseResource { get; set; } = "";

    /// <summary>File name for English; "0" means the Chinese name.</summary>
    public string EnglishResource { get; set; } = "";

    public string sss { get; set; } = "";
    public int FolderType { get; set; }

    /// <summary>1 sprite, 2 and 5 object template, 3 animation, 4 audio clip.</summary>
    public int FileType { get; set; }
}
