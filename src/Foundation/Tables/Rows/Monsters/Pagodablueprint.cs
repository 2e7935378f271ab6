namespace Valley.Foundation;

/// <summary>Turret blueprint models. The client does not read it.</summary>
public sealed record Pagodablueprint : ITableRow
{
    public int Id { get; set; }
    public int Model { get; set; }
    public int Colour { get; set; }
    public int Initial01 { get; set; }
    public int Upgrade01 { get; set; }
    public int Weight { get; set; }
}
