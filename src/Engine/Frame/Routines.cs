using System.Collections;

namespace Valley.Engine;

/// <summary>All running routines. They go on in the order in which they were started.</summary>
public static class Routines
{
    private static readonly List<Routine> _running = [];

    /// <summary>Runs the first step at once. Without an owner the routine lives as long as the program.</summary>
    public static Routine Start(Behaviour? owner, IEnumerator steps)
    {
        Routine routine = new(owner, steps);
        _running.Add(routine);
        routine.Step();
        return routine;
    }

    public static void StopAll(Behaviour owner)
    {
        foreach (Routine routine in _running)
            if (routine.Owner == owner) routine.Stop();
    }

    /// <summary>Only what was waiting when the frame came: a routine started on the way has had its first step.</summary>
    internal static void RunDue() => RunWhere(endOfFrame: false);

    internal static void RunEndOfFrame() => RunWhere(endOfFrame: true);

    internal static void Reset() => _running.Clear();

    private static void RunWhere(bool endOfFrame)
    {
        int count = _running.Count;
        for (int i = 0; i < count && i < _running.Count; i++)
        {
            Routine routine = _running[i];
            if (routine.IsDone || routine.WaitsForEndOfFrame != endOfFrame) continue;
            if (endOfFrame || routine.IsDue) routine.Step();
        }
        _running.RemoveAll(routine => routine.IsDone);
    }
}
