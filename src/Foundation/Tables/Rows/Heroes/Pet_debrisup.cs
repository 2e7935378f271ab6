namespace Valley.Foundation;

/// <summary>A second pet upgrade-cost table with the same columns. The client does not read it.</summary>
public sealed record Pet_debrisup : LevelCost;
