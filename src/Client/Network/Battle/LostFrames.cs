using System.Diagnostics;
using Valley.Battle;

namespace Valley.Client;

/// <summary>
/// Which frames are to be asked for again: each once, and once more when it should long have come. Whoever comes back late
/// gets thousands; they are asked for only as fast as they arrive.
/// </summary>
internal sealed class LostFrames
{
    /// <summary>In one request, and on the way.</summary>
    private const int MostAtOnce = 11, MostOnTheWay = 200;

    private const int ShortestWait = 100, LongestWait = 1000;

    private readonly Queue<(int Id, long AskedAt)> _asked = new();
    private int _next;

    /// <summary>Milliseconds that an answer takes, at most, as far as is known.</summary>
    private long _wait = ShortestWait;

    /// <param name="received">A frame that has just arrived.</param>
    /// <param name="lost">Gets those that are to be asked for now.</param>
    public void Find(int received, IList<int> lost) => Find(received, lost, Stopwatch.GetTimestamp() * 1000 / Stopwatch.Frequency);

    internal void Find(int received, IList<int> lost, long now)
    {
        lost.Clear();
        while (lost.Count < MostAtOnce && _asked.TryPeek(out var oldest) && (IsThere(oldest.Id) || now - oldest.AskedAt > _wait))
        {
            _asked.Dequeue();
            if (IsThere(oldest.Id)) _wait = Math.Clamp((now - oldest.AskedAt) * 2, ShortestWait, LongestWait);
            else Ask(oldest.Id);
        }
        for (; _next < received && lost.Count < MostAtOnce && _asked.Count < MostOnTheWay; _next++)
            if (!IsThere(_next)) Ask(_next);

        void Ask(int id)
        {
            lost.Add(id);
            _asked.Enqueue((id, now));
        }
    }

    /// <summary>Those that have run are still kept.</summary>
    private static bool IsThere(int frame) => FrameSyncSys.instance.HasLogicFrame(frame);
}
