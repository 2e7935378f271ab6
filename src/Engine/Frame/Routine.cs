/*
 * Runs an iterator in pieces across frames. Routines starts it with one Step, then steps it again
 * when IsDue holds, or after drawing when WaitsForEndOfFrame does. Step keeps what was yielded for
 * IsDue to judge. Once IsDone is set, by the end, by Stop or by a fault, Routines drops it after
 * its next pass.
 */
using System.Collections;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>A running iterator. What it yields says when its next step runs.</summary>
public sealed class Routine(Behaviour? owner, IEnumerator steps) : IPending
{
    private readonly Stack<IEnumerator> _steps = new([steps]);
    private object? _waitsFor;
    private double _until;
    private long _lastFrame;

    internal Behaviour? Owner { get; } = owner;

    /// <summary>Also true once it has been stopped.</summary>
    public bool IsDone { get; private set; }

    internal bool WaitsForEndOfFrame => _waitsFor is Wait.UntilFrameEnds;

    public void Stop() => IsDone = true;

    /// <summary>
    /// Null or an unknown value waits one frame: yielded in frame 7, due from frame 8.
    /// RunEndOfFrame steps without asking here, hence the false.
    /// </summary>
    internal bool IsDue => _waitsFor switch
    {
        Wait.ForSeconds wait => (wait.IsReal ? Clock.RealTime : Clock.Time) >= _until,
        Wait.UntilTrue wait => Holds(wait.Predicate),
        Wait.UntilFrameEnds => false,
        IPending pending => pending.IsDone,
        _ => Clock.FrameCount > _lastFrame,
    };

    /// <summary>Runs on to the next thing to wait for.</summary>
    internal void Step()
    {
        while (!IsDone)
        {
            IEnumerator current = _steps.Peek();
            if (!MoveNext(current))
            {
                _steps.Pop();
                // The outer iterator goes on in the same call. After a fault IsDone is already
                // set, so the loop ends instead.
                if (_steps.Count > 0) continue;
                IsDone = true;
                return;
            }
            if (current.Current is IEnumerator inner)
            {
                _steps.Push(inner);
                continue;
            }
            _waitsFor = current.Current;
            _lastFrame = Clock.FrameCount;
            // Yielded at 10.0 with a duration of 0.5, it is due in the first frame at 10.5 or
            // later.
            if (_waitsFor is Wait.ForSeconds wait) _until = (wait.IsReal ? Clock.RealTime : Clock.Time) + wait.Duration;
            return;
        }
    }

    private bool Holds(Func<bool> predicate)
    {
        try
        {
            return predicate();
        }
        catch (Exception fault)
        {
            Log.Error($"A routine of {Owner?.GetType().Name ?? "the program"} ended with a fault", fault);
            IsDone = true;
            return false;
        }
    }

    private bool MoveNext(IEnumerator steps)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception fault)
        {
            Log.Error($"A routine of {Owner?.GetType().Name ?? "the program"} ended with a fault", fault);
            IsDone = true;
            return false;
        }
    }
}
