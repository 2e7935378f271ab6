using Valley.Battle;

namespace Valley.Client;

/// <summary>
/// When each frame is due. Over a good line none waits. Over one that brings them late or in bunches they wait a little for
/// one another, so that the heroes walk evenly instead of standing and leaping.
/// </summary>
public sealed class FramePace
{
    /// <summary>So many frames are to be there in time for one that is not.</summary>
    private const int InTime = 80;

    /// <summary>Milliseconds. Whoever waits longer for his own hero would rather see him leap.</summary>
    private const double LongestWait = 300;

    /// <summary>Milliseconds by which a late frame lengthens the wait.</summary>
    private const double Growth = 40;

    /// <summary>Milliseconds a frame: the way may have become longer for good, or the clocks go apart.</summary>
    private const double Drift = 0.05;

    private readonly Lock _sync = new();
    private double? _start;
    private double _wait, _grownAt;
    private int _newest;

    /// <summary>Called by the network. Only the first copy of a frame tells how the line is.</summary>
    /// <param name="now">Milliseconds.</param>
    public void Take(int frame, double now)
    {
        lock (_sync)
        {
            // By the quickest frames one sees when the battle has begun, and by that how late the others are.
            double start = now - TimeOf(frame), late = start - (_start ?? start);
            bool isLeftBehind = frame < _newest - FrameSyncSys.MAX_ACCELERATE_RATE;
            _newest = Math.Max(_newest, frame);
            if (isLeftBehind) return;
            _start = Math.Min((_start ?? start) + Drift, start);
            if (late <= _wait) _wait = Math.Max(0, _wait - Growth / InTime);
            // Many that have been held up together are one delay.
            else if (now - _grownAt >= FrameSyncSys.LOGIC_FRAME_DELTA) (_wait, _grownAt) = (Math.Min(Math.Min(late, _wait + Growth), LongestWait), now);
        }
    }

    /// <summary>None before the first has come.</summary>
    public int? FindLastDue(double now)
    {
        lock (_sync) return _start is { } start ? (int)Math.Floor((now - start - _wait) / FrameSyncSys.LOGIC_FRAME_DELTA) : null;
    }

    /// <summary>Milliseconds by which the battle is behind because of late frames. Grows while none come at all.</summary>
    public double FindLateness(double now)
    {
        lock (_sync) return _start is { } start ? Math.Max(_wait, now - start - TimeOf(_newest + 1)) : 0;
    }

    private static double TimeOf(int frame) => frame * (double)FrameSyncSys.LOGIC_FRAME_DELTA;
}
