namespace Valley.Foundation;

/// <summary>Six drop-group lists per entry. The client does not read it.</summary>
public sealed record Drouout : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public List<int> DropGroup1 { get; set; } = [];
    public List<int> DropGroup2 { get; set; } = [];
    public List<int> DropGroup3 { get; set; } = [];
    public List<int> DropGroup4 { get; set; } = [];
    public List<int> DropGroup5 { get; set; } = [];
    public List<int> DropGroup6 { get; set; } = [];
}
