using Valley.Battle;

namespace Valley.Client;

/// <summary>The medals for whoever has the most of something in a battle. Equals share one; nobody has it for nothing.</summary>
public static class MostOfAll
{
    /// <summary>In the order of the medals, on every page that shows them.</summary>
    private static readonly Func<PlayerBattleData, int>[] _values =
    [
        player => player.GoldCount, player => player.ToppleTowersCount, player => player.HeroDamage, player => player.HeroTakeDamage,
        player => player.KillCount,
    ];

    /// <summary>The places of a player's medals among these.</summary>
    public static IEnumerable<int> MedalsOf(PlayerBattleData player, IReadOnlyCollection<PlayerBattleData> all) =>
        Enumerable.Range(0, _values.Length).Where(medal => _values[medal](player) is > 0 and var own && own == all.Max(_values[medal]));
}
