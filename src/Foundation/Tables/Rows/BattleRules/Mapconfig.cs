namespace Valley.Foundation;

/// <summary>Map grid settings (map id, rows, columns, cell size). The client does not read it.</summary>
public sealed record Mapconfig : ITableRow
{
    public int Id { get; set; }
    public int MapID { get; set; }
    public int RowNum { get; set; }
    public int ColumnNum { get; set; }
    public int CellSize { get; set; }
    public string sss { get; set; } = "";
}
