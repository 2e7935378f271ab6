using CsMsg;
using Google.Protobuf.Collections;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>A row of one of the two task tables.</summary>
internal sealed record TaskRow(int Id, int Class, int Weight, bool IsFixed, Deed Deed, List<int> Values, List<int> Rejects, bool AddsUp, int Points)
{
    public int Goal => Values[0];

    /// <summary>Some tasks want a deed with one class, hero or pet only.</summary>
    public bool Wants(Deed deed, int subject) => Deed == deed && (Values.Count < 2 || Values[1] == subject);
}

/// <summary>One of these tables: what daily tasks and those of the battle pass have in common.</summary>
internal sealed class TaskList(World world, IEnumerable<TaskRow> rows)
{
    private const int Taken = 1;

    private readonly Dictionary<int, TaskRow> _rows = rows.ToDictionary(row => row.Id);

    public IEnumerable<TaskRow> OfClass(int taskClass) => _rows.Values.Where(row => row.Class == taskClass);

    /// <summary>One of those that the player has.</summary>
    public TaskRow Get(RepeatedField<int> ids, int id) => ids.Contains(id) && _rows.TryGetValue(id, out TaskRow? row) ? row : throw new Refusal(Code.NotPossible);

    /// <summary>The tasks that got further.</summary>
    public IEnumerable<I_task> Count(RepeatedField<int> ids, RepeatedField<I_task> progress, Deed deed, int times, int subject)
    {
        foreach (TaskRow row in ids.Where(_rows.ContainsKey).Select(id => _rows[id]).Where(row => row.Wants(deed, subject)))
        {
            I_task task = Of(progress, row.Id);
            int reached = Math.Min(row.Goal, row.AddsUp ? task.Num + times : Math.Max(task.Num, times));
            if (task.HasGet == Taken || reached == task.Num) continue;
            task.Num = reached;
            yield return task;
        }
    }

    public static void Take(RepeatedField<I_task> progress, TaskRow row)
    {
        I_task task = Of(progress, row.Id);
        Refusal.If(task.HasGet == Taken, Code.TakenAlready);
        Refusal.If(task.Num < row.Goal, Code.ConditionNotMet);
        task.HasGet = Taken;
    }

    /// <summary>New tasks instead of those of the same class, and of those that no table knows any more.</summary>
    public int[] Renew(RepeatedField<int> ids, RepeatedField<I_task> progress, int taskClass, int count)
    {
        int[] fresh = [.. Draw([.. OfClass(taskClass)], count).Select(row => row.Id)];
        Replace(ids, progress, ids.Where(id => !_rows.TryGetValue(id, out TaskRow? row) || row.Class == taskClass), fresh);
        return fresh;
    }

    public static void Replace(RepeatedField<int> ids, RepeatedField<I_task> progress, IEnumerable<int> old, IEnumerable<int> fresh)
    {
        foreach (int id in old.ToArray())
        {
            ids.Remove(id);
            if (progress.FirstOrDefault(task => task.TaskId == id) is { } task) progress.Remove(task);
        }
        ids.Add(fresh);
    }

    /// <summary>Those that everybody gets, then others by chance, none beside one that it rejects.</summary>
    private List<TaskRow> Draw(TaskRow[] all, int count)
    {
        List<TaskRow> drawn = [.. all.Where(row => row.IsFixed)];
        while (drawn.Count < count)
        {
            TaskRow[] left = [.. all.Where(row => !drawn.Contains(row) && !drawn.Exists(known => known.Rejects.Contains(row.Id) || row.Rejects.Contains(known.Id)))];
            if (world.Chests.Pick(left, row => row.Weight) is not { } picked) break;
            drawn.Add(picked);
        }
        return drawn;
    }

    private static I_task Of(RepeatedField<I_task> progress, int id)
    {
        if (progress.FirstOrDefault(task => task.TaskId == id) is { } known) return known;
        I_task fresh = new() { TaskId = id };
        progress.Add(fresh);
        return fresh;
    }
}
