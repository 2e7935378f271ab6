namespace Valley.Foundation;

/// <summary>A mode table with columns of Copy and Copyattribute together. The client does not read it.</summary>
public sealed record Copyid : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public int Arrange { get; set; }
    public int Activity { get; set; }
    public int ActNum { get; set; }
    public int LogoResourceId { get; set; }
    public int UiResourceId { get; set; }
    public int TTranslateId { get; set; }
}
