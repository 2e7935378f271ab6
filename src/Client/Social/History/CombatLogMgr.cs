using CsMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>The battles that the player has fought lately, as the server keeps them.</summary>
public sealed class CombatLogMgr : LobbyManager
{
    /// <summary>The mark from which on they are for the most of something.</summary>
    private const int FirstOfMost = 3;

    public List<CombatLog> combatLogs { get; private set; } = [];

    /// <summary>Asks for the list; its window opens when it is there, unless the player has left his profile meanwhile.</summary>
    public void DataInfo() => Gateway.Request<s2c_info_main_getGameRecordList>(new c2s_info_main_getGameRecordList(), reply =>
    {
        Take(reply);
        if (UIManager.Inst.GetWindow(Windows.PersonalDate) is { IsClose: false }) UIManager.Inst.ShowWindow(Windows.CombatLog);
    });

    public void Take(s2c_info_main_getGameRecordList reply) => combatLogs = [.. reply.List.Select(record => new CombatLog(record, Hub.mUserInfo))];

    /// <summary>Whether a player has earned one of the nine marks. Unlike the result's medals, a triple kill leaves the double one its own.</summary>
    public static bool Honor(CombatLog record, int uid, int index)
    {
        if (record.allInfos.Find(one => one.id == uid)?.Data is not { } player) return false;
        return index switch
        {
            0 => player.DoubleKillCount > 0,
            1 => player.TripleKillCount > 0,
            2 => player.GodLikeCount > 0,
            8 => record.firstBlood == uid,
            _ => MostOfAll.MedalsOf(player, [.. record.allInfos.Select(one => one.Data)]).Contains(index - FirstOfMost),
        };
    }
}

public sealed partial class UserNetData
{
    public CombatLogMgr combatLogMgr => Get<CombatLogMgr>();
}
