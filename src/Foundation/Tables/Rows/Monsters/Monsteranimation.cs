namespace Valley.Foundation;

/// <summary>Animation resource ids of monster models. The client does not read it.</summary>
public sealed record Monsteranimation : ITableRow
{
    public int Id { get; set; }
    public int LowPolygonModel { get; set; }
    public int HighPolygonModel { get; set; }
    public int Skill01 { get; set; }
    public int Skill02 { get; set; }
    public int Skill03 { get; set; }
    public int Attack { get; set; }
    public int Death { get; set; }
    public int Move { get; set; }
    public int Show { get; set; }
    public int Await { get; set; }
}
