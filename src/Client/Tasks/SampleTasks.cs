/*
 * Fills the entry message with a fixed set of tasks, progress and points, and answers the two
 * claim requests with empty replies.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

/// <summary>The made-up player has done some of his tasks, claimed one, and has a chest waiting.</summary>
public sealed class SampleTasks : ISamplePlayer
{
    public void Fill(s2c_connector_main_enter entry)
    {
        entry.Role.TaskInfo = new roleInfo.Types.ItaskInfo { DayExp = 45, WeekExp = 210, AwardGet = 0b01 };
        entry.Role.TaskIdArr.Add([1, 2, 3, 4, 5, 8, 13, 11, 51, 53, 55, 57]);
        // Progress is matched by TaskId to the ids in TaskIdArr; one that is not listed there is
        // only logged by TaskDataInfo. HasGet = 1 makes a task claimed whatever its Num.
        entry.Role.Tasks.Add(new I_task { TaskId = 1, Num = 1, HasGet = 1 });
        entry.Role.Tasks.Add(new I_task { TaskId = 2, Num = 3 });
        entry.Role.Tasks.Add(new I_task { TaskId = 3, Num = 1 });
        entry.Role.Tasks.Add(new I_task { TaskId = 5, Num = 6 });
        entry.Role.Tasks.Add(new I_task { TaskId = 51, Num = 9 });
    }

    public IMessage? Answer(string route, byte[] request) => route switch
    {
        "info.task.getTaskExp" => new s2c_info_task_getTaskExp(),
        "info.task.getTaskAward" => new s2c_info_task_getTaskAward(),
        _ => null,
    };
}
