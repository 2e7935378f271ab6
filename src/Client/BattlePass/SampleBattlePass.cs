/*
 * Fills a sample player's pass state on entry and answers the pass requests with ready-made
 * replies that carry no changed level or points. Routes it does not know get null.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

/// <summary>The made-up player is half way through his battle pass.</summary>
public sealed class SampleBattlePass : ISamplePlayer
{
    /// <summary>
    /// Bits 1 to 8 are set and bit 0 is clear, as a bit's place is the level it marks as taken. At
    /// level 12 this leaves levels 9 to 12 of the first lane to claim.
    /// </summary>
    private const int FirstEightLevels = 0b111111110;

    public void Fill(s2c_connector_main_enter entry) => entry.Role.MinerInfo = new roleInfo.Types.IminerInfo
    {
        Lv = 12, Exp = 68, Award1 = { FirstEightLevels }, Unlocked = { 0, 0 }, Refreshed = { 0, 1 },
        IdArr = { 1, 2, 9, 51, 53, 54, 91, 92 },
        Tasks =
        {
            new I_task { TaskId = 1, Num = 2 }, new I_task { TaskId = 2, Num = 3 }, new I_task { TaskId = 51, Num = 15, HasGet = 1 },
            new I_task { TaskId = 53, Num = 3 }, new I_task { TaskId = 91, Num = 64 },
        },
    };

    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.task.getMinerAward" => new s2c_info_task_getMinerAward(),
        "info.task.unlockMiner" => new s2c_info_task_unlockMiner(),
        "info.task.buyMinerLv" => new s2c_info_task_buyMinerLv(),
        "info.task.getMinerTaskExp" => new s2c_info_task_getMinerTaskExp(),
        "info.task.refreshMinerTask" => new s2c_info_task_refreshMinerTask { GetTaskId = 4 },
        _ => null,
    };
}
