using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Tells at once and then each second how much time is left, until it is over or stopped.</summary>
public sealed class Countdown
{
    private readonly RoutineSlot _counting = new();

    /// <param name="end">Comes when no time is left, also at once.</param>
    public void Start(long seconds, Action<long> tell, Action? end = null)
    {
        long left = Math.Max(0, seconds);
        tell(left);
        _counting.Run(Count(left, Clock.RealTime + left, tell, end));
    }

    public void Stop() => _counting.Stop();

    /// <summary>By the clock: a long frame takes several seconds at once.</summary>
    private static IEnumerator Count(long left, double over, Action<long> tell, Action? end)
    {
        while (left > 0)
        {
            long now = Math.Max(0, (long)Math.Ceiling(over - Clock.RealTime));
            if (now < left) tell(left = now);
            else yield return null;
        }
        // Whoever stops it in answer has to find it: only after its first step it is known.
        yield return null;
        end?.Invoke();
    }
}
