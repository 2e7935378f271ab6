namespace Valley.Foundation;

/// <summary>Pet upgrade costs by level.</summary>
public sealed record Petdebrisup : LevelCost;
