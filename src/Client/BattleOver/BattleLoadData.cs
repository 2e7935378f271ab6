using Valley.Battle;

namespace Valley.Client;

/// <summary>Which battle the loading screen leads into. One without a server brings its players.</summary>
public sealed record BattleLoadData(EBattleMode EBattleMode, int mapID = -1, OfflineMatch? Offline = null);

/// <summary>A battle without a server. Scripts play every seat but that of the person, or all when he only watches.</summary>
public sealed record OfflineMatch(BattleStart Start, bool IsWatched);
