/*
 * Starts and stops routines through IEnumeratorTool and keeps the ids it gets back. An id stays in
 * the list when its routine ends by itself, so StopAllCroutine passes on those of finished
 * routines too.
 */
using System.Collections;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Starts routines and remembers them, so that their owner can end them all.</summary>
public class AIEnumeratorTaskMgr
{
    private readonly List<int> _curExecTaskIds = [];

    public int StartCroutine(IEnumerator routine)
    {
        int id = IEnumeratorTool.StartRoutine(routine);
        _curExecTaskIds.Add(id);
        return id;
    }

    public void StopRoutine(int id)
    {
        _curExecTaskIds.Remove(id);
        IEnumeratorTool.StopRoutineImmediately(id);
    }

    public void StopAllCroutine()
    {
        foreach (int id in _curExecTaskIds) IEnumeratorTool.StopRoutineImmediately(id);
        _curExecTaskIds.Clear();
    }
}
