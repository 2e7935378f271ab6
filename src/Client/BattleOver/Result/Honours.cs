/*
 * Builds the medal list of each player from two sources: Deeds reads the player's own counters,
 * and MostOfAll is given the whole player list and returns numbers that count on from MostGold, so
 * 2 becomes MostDamage.
 */
using Valley.Battle;
using static Valley.Client.UIWidget_BattleOver;

namespace Valley.Client;

/// <summary>Who has earned which medals in a battle.</summary>
public static class Honours
{
    /// <summary>By uid.</summary>
    public static Dictionary<int, List<EIconType>> Of(BattleOverMgr.BattleGameEndData end) => end.PlayerBattleList.ToDictionary(
        player => player.PlayerInfoData.Uid,
        player => (List<EIconType>)[.. Deeds(player, end.FirstBloodUid), .. MostOfAll.MedalsOf(player, end.PlayerBattleList).Select(medal => EIconType.MostGold + medal)]);

    /// <summary>
    /// A triple kill hides the double kill: with one of each, only Triplekill is added.
    /// </summary>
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
