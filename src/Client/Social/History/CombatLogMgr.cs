using CsMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>The battles that the player has fought lately, as the server keeps them.</summary>
public sealed class CombatLogMgr : LobbyManager
{
    /// <summary>What a player can have the most of in a battle, as marks 3 to 7 show it.</summary>
    private static readonly Func<PlayerBattleData, int>[] _most =
    [
        player => player.GoldCount, player => player.ToppleTowersCount, player => player.HeroDamage, player => player.HeroTakeDamage,
        player => player.KillCount,
    ];

    public List<CombatLog> combatLogs { get; private set; } = [];

    /// <summary>Asks for the list; its window opens when it is there, unless the player has left his profile meanwhile.</summary>
    public void DataInfo() => Gateway.Request<s2c_info_main_getGameRecordList>("info.main.getGameRecordList", new c2s_info_main_getGameRecordList(), reply =>
    {
        Take(reply);
        if (UIManager.Inst.GetWindow(Windows.PersonalDate) is { IsClose: false }) UIManager.Inst.ShowWindow(Windows.CombatLog, UILayer.Bottom);
    });

    public void Take(s2c_info_main_getGameRecordList reply) => combatLogs = [.. reply.List.Select(record => new CombatLog(record, Hub.mUserInfo))];

    /// <summary>Whether a player has earned one of the nine marks. Equals share what there is most of; nobody has it for nothing.</summary>
    public static bool Honor(CombatLog record, int uid, int index)
    {
        if (record.allInfos.Find(one => one.id == uid)?.Data is not { } player) return false;
        return index switch
        {
            0 => player.DoubleKillCount > 0,
            1 => player.TripleKillCount > 0,
            2 => player.GodLikeCount > 0,
            >= 3 and <= 7 => HasMost(_most[index - 3]),
            8 => record.firstBlood == uid,
            _ => false,
        };

        bool HasMost(Func<PlayerBattleData, int> value) => value(player) != 0 && value(player) >= record.allInfos.Max(one => value(one.Data));
    }
}

public sealed partial class UserNetData
{
    public CombatLogMgr combatLogMgr => Get<CombatLogMgr>();
}
