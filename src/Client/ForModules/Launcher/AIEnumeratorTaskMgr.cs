/*
 * Passes routines to IEnumeratorTool and keeps the ids it returns. An id stays in the list until
 * it is stopped here, even if its routine has ended by itself meanwhile.
 */
using System.Collections;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Starts routines and remembers them, so that their owner can end them all.</summary>
public class AIEnumeratorTaskMgr
{
    private readonly List<int> curExecTaskIds = [];

    public int StartCroutine(IEnumerator routine)
    {
        int id = IEnumeratorTool.StartRoutine(routine);
        curExecTaskIds.Add(id);
        return id;
    }

    public void StopRoutine(int id)
    {
        // Only this id leaves the list; the other routines run on.
        curExecTaskIds.Remove(id);
        IEnumeratorTool.StopRoutineImmediately(id);
    }

    public void StopAllCroutine()
    {
        foreach (int id in curExecTaskIds) IEnumeratorTool.StopRoutineImmediately(id);
        curExecTaskIds.Clear();
    }
}
