namespace Valley.Foundation;

/// <summary>Square item icons. The client does not read it.</summary>
public sealed record Itemicon : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public int IconSquare { get; set; }
}
