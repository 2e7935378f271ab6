namespace Valley.Foundation;

/// <summary>Animation resource ids of pet models. The client does not read it.</summary>
public sealed record Petanimation : ITableRow
{
    public int Id { get; set; }
    public int LowPolygonModel { get; set; }
    public int Skill { get; set; }
    public int Move { get; set; }
    public int Death { get; set; }
    public int Await { get; set; }
    public int HighPolygonModel { get; set; }
    public int Show { get; set; }
    public int Victory { get; set; }
    public int Defeat { get; set; }
    public int LevelUp { get; set; }
}
