namespace Valley.Foundation;

/// <summary>Animation sets of lobby models.</summary>
public sealed record Heroanimation : ITableRow
{
    /// <summary>Animation set id.</summary>
    public int Id { get; set; }

    public int LowPolygonModel { get; set; }
    public int HighPolygonModel { get; set; }
    public int Attack { get; set; }
    public int Skill01 { get; set; }
    public int Skill02 { get; set; }
    public int Move { get; set; }
    public int Death { get; set; }
    public int Await { get; set; }

    /// <summary>Animation played when the model is shown in the lobby.</summary>
    public int Show { get; set; }

    public int Victory { get; set; }
    public int Defeat { get; set; }
    public int LevelUp { get; set; }
}
