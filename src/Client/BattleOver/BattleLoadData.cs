using Valley.Battle;

namespace Valley.Client;

/// <summary>Which battle the loading screen leads into.</summary>
public sealed record BattleLoadData(EBattleMode EBattleMode, int mapID = -1);
