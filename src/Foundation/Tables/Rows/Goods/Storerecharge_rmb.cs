namespace Valley.Foundation;

/// <summary>Currency packs with a money price, for platforms other than Google and the publisher channel.</summary>
public sealed record Storerecharge_rmb : MoneyPack;
