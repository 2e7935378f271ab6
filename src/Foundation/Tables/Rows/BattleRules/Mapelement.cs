namespace Valley.Foundation;

/// <summary>Map element kinds (values, element type name, resource, tile type, obstacle flag). The client does not read it.</summary>
public sealed record Mapelement : ITableRow
{
    public int Id { get; set; }
    public int[][] Value { get; set; } = [];
    public string EnumElementType { get; set; } = "";
    public string Resource { get; set; } = "";
    public int ETileType { get; set; }
    public int IsObstacle { get; set; }
    public string sss { get; set; } = "";
    public string sss02 { get; set; } = "";
}
