using System.Collections;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>Sits on "QNFrame" and runs, on that node, every routine that is started by number.</summary>
[FrameOrder(-90)]
public sealed class RoutineRunner : Behaviour, IRoutineRunner
{
    IPending IRoutineRunner.Start(IEnumerator steps) => StartRoutine(steps);

    void IRoutineRunner.Stop(IPending routine) => StopRoutine((Routine)routine);

    void IRoutineRunner.StopAll() => StopAllRoutines();

    protected internal override void OnEnabled() => IEnumeratorTool.inst = this;

    protected internal override void OnUpdate() => IEnumeratorTool.Update();
}
