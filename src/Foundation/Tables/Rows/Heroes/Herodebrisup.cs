namespace Valley.Foundation;

/// <summary>Hero upgrade costs by level.</summary>
public sealed record Herodebrisup : LevelCost;
