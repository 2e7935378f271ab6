namespace Valley.Foundation;

/// <summary>A second pet upgrade-cost table with the same columns. The client does not read it.</summary>
public sealed record Pet_debrisup : ITableRow
{
    public int Level { get; set; }
    public int NextLevel { get; set; }
    public int Debris { get; set; }
    public int Gold { get; set; }
}
