using System.Collections;

namespace Valley.Foundation;

/// <summary>Runs the steps of routines; the engine's frame does it in the game.</summary>
public interface IRoutineRunner
{
    /// <summary>Runs the first step at once.</summary>
    IPending Start(IEnumerator steps);

    void Stop(IPending routine);

    void StopAll();
}
