using Valley.Battle;
using static Valley.Client.UIWidget_BattleOver;

namespace Valley.Client;

/// <summary>Who has earned which medals in a battle.</summary>
public static class Honours
{
    private static readonly (EIconType Honour, Func<PlayerBattleData, int> Value)[] _most =
    [
        (EIconType.MostGold, player => player.GoldCount),
        (EIconType.MostTopple, player => player.ToppleTowersCount),
        (EIconType.MostDamage, player => player.HeroDamage),
        (EIconType.MostTakeDamage, player => player.HeroTakeDamage),
        (EIconType.MostKill, player => player.KillCount),
    ];

    /// <summary>By uid. Equals share an honour; nobody has one for nothing.</summary>
    public static Dictionary<int, List<EIconType>> Of(BattleOverMgr.BattleGameEndData end)
    {
        List<PlayerBattleData> players = end.PlayerBattleList;
        Dictionary<int, List<EIconType>> honours = players.ToDictionary(player => player.PlayerInfoData.Uid, player => Deeds(player, end.FirstBloodUid));
        foreach ((EIconType honour, Func<PlayerBattleData, int> value) in _most)
        {
            int best = players.Select(value).DefaultIfEmpty().Max();
            if (best <= 0) continue;
            foreach (PlayerBattleData player in players.Where(player => value(player) == best)) honours[player.PlayerInfoData.Uid].Add(honour);
        }
        return honours;
    }

    private static List<EIconType> Deeds(PlayerBattleData player, int firstBlood)
    {
        List<EIconType> deeds = [];
        if (player.PlayerInfoData.Uid == firstBlood) deeds.Add(EIconType.FirstBlood);
        if (player.TripleKillCount > 0) deeds.Add(EIconType.Triplekill);
        else if (player.DoubleKillCount > 0) deeds.Add(EIconType.DoubleKill);
        if (player.GodLikeCount > 0) deeds.Add(EIconType.GodLike);
        return deeds;
    }
}
