/*
 * Copies the counts of BattleInfoGameCore into the game over message and picks the best player.
 * Fill goes through the player infos, completes each record with the hero's level, turns it into a
 * message entry and finally ranks the collected records. It reads the state as it is at the call,
 * so it belongs after the battle is decided.
 */
using CsMsg;

namespace Valley.Battle;

/// <summary>Puts the statistics of a decided battle into the message for the server.</summary>
public static class GameOverReport
{
    public static void Fill(c2s_info_game_gameOver report)
    {
        // Without the statistics core the message stays untouched.
        if (MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.EBattleInfoGame) is not BattleInfoGameCore info) return;

        // EndGameCamp is the losing side here, hence the turn to its enemy.
        ECamp winner = CampTool.GetEnemyCamp(MobaGameSys.instance.EndGameCamp);
        report.WinCamp = (int)winner;
        report.OverFrameId = FrameSyncSys.instance.CurFrame;
        report.FirstBlood = info.GetFirstKillerServerId();
        report.ControlCamp1 = info.GetBlueControlMachineAreaCount();
        report.ControlCamp2 = info.GetRedControlMachineAreaCount();
        // Filling the same message again must not list the players twice.
        report.UserArr.Clear();

        List<BattleHeroData> players = [];
        foreach (PlayerInfo player in MobaGameSys.instance.AllPlayerInfos)
        {
            HeroEntity? hero = BattleScene.instance.GetHeroEntityByServerId(player.Uid);
            if (hero is null || info.GetBattleHeroData(hero.EntityId) is not { } data) continue;
            // The level is stored before ToMessage and Rank, which both read it from the record.
            data.Level = hero.UnitAttr.GetValue(EAttrType.Level);
            players.Add(data);
            report.UserArr.Add(ToMessage(player.Uid, data));
        }

        report.MvpUid = FindBest(players, winner)?.ServerId ?? 0;
    }

    private static c2s_info_game_gameOver.Types.I_gameOverUserInfo ToMessage(int uid, BattleHeroData data) => new()
    {
        Uid = uid,
        Kill = data.KillCount,
        Die = data.DieCount,
        Kill2 = data.DoubleKillCount,
        Kill3 = data.TripleKillCount,
        KillGod = data.SuperGodCount,
        TowersCount = data.TowerKillCount,
        Damage = data.Damage / 1000,
        TakeDamage = data.TakeDamage / 1000,
        PaperList = { data.PaperList },
        ActiveSkill = { data.ActiveSkillList },
        PassiveSkill = { data.PassiveSkillList },
        BuildCount = data.BuildCount,
        ChatQuick = data.UseChatQuick,
        Lv = data.Level,
    };

    /// <summary>Of equals the one listed first.</summary>
    private static BattleHeroData? FindBest(List<BattleHeroData> players, ECamp winner)
    {
        BattleHeroData? best = null;
        foreach (BattleHeroData player in players)
        {
            // Only a strictly higher rank replaces the best so far, which keeps the earlier of two
            // equals.
            if (best is null || Rank(player, winner).CompareTo(Rank(best, winner)) > 0) best = player;
        }

        return best;
    }

    /// <summary>
    /// Tuples compare from left to right and true is above false, so a winner without a kill
    /// outranks a loser with ten. Deaths are negated so that fewer rank higher: with equal kills,
    /// -2 beats -4.
    /// </summary>
    private static (bool, int, int, int) Rank(BattleHeroData data, ECamp winner) =>
        (data.Camp == winner, data.KillCount, -data.DieCount, data.Level);
}
