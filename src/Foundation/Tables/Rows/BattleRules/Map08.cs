namespace Valley.Foundation;

/// <summary>Map element list of one map. The client does not read it.</summary>
public sealed record Map08 : ITableRow
{
    public int Id { get; set; }
    public int ResourceID { get; set; }
    public int Angle { get; set; }
    public int CampID { get; set; }
    public int X { get; set; }
    public int Z { get; set; }
    public int LogicID { get; set; }
    public string sss { get; set; } = "";
}
