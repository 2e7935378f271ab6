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

/// <summary>What daily tasks and those of the battle pass have in common.</summary>
internal static class TaskList
{
    private const int Taken = 1;

    /// <summary>Those that everybody gets, then others by chance, none beside one that it rejects.</summary>
    public static List<TaskRow> Draw(IEnumerable<TaskRow> rows, int count, Chests chance)
    {
        TaskRow[] all = [.. rows];
        List<TaskRow> drawn = [.. all.Where(row => row.IsFixed)];
        while (drawn.Count < count)
        {
            TaskRow[] left = [.. all.Where(row => !drawn.Contains(row) && !drawn.Exists(known => known.Rejects.Contains(row.Id) || row.Rejects.Contains(known.Id)))];
            if (chance.Pick(left, row => row.Weight) is not { } picked) break;
            drawn.Add(picked);
        }
        return drawn;
    }

    /// <summary>The tasks that got further.</summary>
    public static IEnumerable<I_task> Count(RepeatedField<I_task> progress, IEnumerable<TaskRow> tasks, Deed deed, int times, int subject)
    {
        foreach (TaskRow row in tasks.Where(row => row.Wants(deed, subject)))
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

    /// <summary>New tasks instead of those of the same class.</summary>
    public static void Replace(RepeatedField<int> ids, RepeatedField<I_task> progress, IEnumerable<int> old, IEnumerable<int> fresh)
    {
        foreach (int id in old.ToArray()) Remove(ids, progress, id);
        ids.Add(fresh);
    }

    public static void Remove(RepeatedField<int> ids, RepeatedField<I_task> progress, int id)
    {
        ids.Remove(id);
        if (progress.FirstOrDefault(task => task.TaskId == id) is { } task) progress.Remove(task);
    }

    private static I_task Of(RepeatedField<I_task> progress, int id)
    {
        if (progress.FirstOrDefault(task => task.TaskId == id) is { } known) return known;
        I_task fresh = new() { TaskId = id };
        progress.Add(fresh);
        return fresh;
    }
}
