namespace Valley.Foundation;

/// <summary>Currency packs of a publisher channel, also used for the exchange of that channel's currency.</summary>
public sealed record Storerecharge_qd : MoneyPack;
