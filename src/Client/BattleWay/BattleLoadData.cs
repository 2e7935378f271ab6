using Valley.Battle;

namespace Valley.Client;

/// <summary>Which battle the loading screen leads into. One without a server brings its players.</summary>
public sealed record BattleLoadData(EBattleMode EBattleMode, int mapID = -1, OfflineMatch? Offline = null)
{
    /// <summary>Where a server runs it.</summary>
    public BattleOverMgr.BattleData? Room { get; init; }

    /// <summary>What follows it where there is no lobby.</summary>
    public BattleLeft? Left { get; init; }

    /// <summary>Nothing for a lesson, which makes its own players.</summary>
    public BattleStart? CreateStart(int uid) => Offline?.Start ?? Room?.ToStart(uid);
}

/// <summary>A battle without a server. Scripts play every seat but that of the person, or all when he only watches.</summary>
public sealed record OfflineMatch(BattleStart Start, bool IsWatched);

/// <param name="reason">Why it could not go on, for the player.</param>
public delegate void BattleLeft(bool isAbnormal, string? reason);
