using System.Collections;

namespace Valley.Foundation;

/// <summary>Room for one routine: the next one takes the place of the last.</summary>
public sealed class RoutineSlot
{
    private int? _id;

    public void Run(IEnumerator routine)
    {
        Stop();
        _id = IEnumeratorTool.StartRoutine(routine);
    }

    public void Stop()
    {
        if (_id is { } id) IEnumeratorTool.StopRoutineImmediately(id);
        _id = null;
    }
}
