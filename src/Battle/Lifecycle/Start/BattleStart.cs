namespace Valley.Battle;

/// <summary>With what a battle begins, so that no mode has to ask the lobby.</summary>
public sealed record BattleStart
{
    public required int RandomSeed { get; init; }

    public required List<PlayerInfo> PlayerInfos { get; init; }

    /// <summary>The uid of the player at this machine.</summary>
    public required int UserId { get; init; }
}
