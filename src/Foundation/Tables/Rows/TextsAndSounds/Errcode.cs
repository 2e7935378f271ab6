namespace Valley.Foundation;

/// <summary>Presentation of server answer codes.</summary>
public sealed record Errcode : ITableRow
{
    [References<Translate>] public int ErrorCode { get; set; }
    public string sss { get; set; } = "";

    /// <summary>2 one-button dialog, 3 two-button dialog; other values a toast.</summary>
    public int TipsType { get; set; }

    public string sss1 { get; set; } = "";
}
