/*
 * Turns one battle record from the server into what the history shows, all worked out in the
 * constructor. The players are wrapped once in allInfos, and left (blue) and right (red) are
 * picked from it, so the lists share the same objects.
 */
using CsMsg;
using Valley.Battle;

namespace Valley.Client;

/// <summary>A battle that the player has fought.</summary>
public sealed class CombatLog
{
    public CombatLog(s2c_info_main_getGameRecordList.Types.record_simple record, UserInfo viewer)
    {
        c2s_info_game_gameOver info = record.Info;
        (id, time, mapId_child, mvpUid, firstBlood) = (record.Id, info.EndTime - info.StartTime, info.MapIdChild, info.MvpUid, info.FirstBlood);
        allInfos = [.. info.UserArr.Select(user => new PlayerInfos(user, viewer))];
        left = allInfos.FindAll(player => player.camp == (int)ECamp.EBlue);
        right = allInfos.FindAll(player => player.camp == (int)ECamp.ERed);
        // Needs both the viewer's uid and the winning camp, so a viewer who isn't in the record
        // counts as not having won.
        result = allInfos.Exists(player => player.id == viewer.Uid && player.camp == info.WinCamp);
    }

    public int id { get; }

    /// <summary>Whether the player has won.</summary>
    public bool result { get; }

    /// <summary>Seconds.</summary>
    public int time { get; }

    /// <summary>A row of `Copyattribute`.</summary>
    public int mapId_child { get; }

    public int mvpUid { get; }

    public int firstBlood { get; }

    public List<PlayerInfos> left { get; }

    public List<PlayerInfos> right { get; }

    public List<PlayerInfos> allInfos { get; }
}
