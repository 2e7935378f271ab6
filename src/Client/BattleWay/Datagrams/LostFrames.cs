using Valley.Battle;

namespace Valley.Client;

/// <summary>
/// Which frames are to be asked for again: each once, and once more when it should long have come. Whoever comes back late
/// gets thousands; they are asked for only as fast as they arrive.
/// </summary>
public sealed class LostFrames(FrameSyncSys frames)
{
    /// <summary>In one request, and on the way.</summary>
    private const int MostAtOnce = 11, MostOnTheWay = 200;

    private const int ShortestWait = 100, LongestWait = 1000;

    /// <summary>Those that haven't come yet. Of one that was asked for again nobody knows which answer it is.</summary>
    private readonly Dictionary<int, (long AskedAt, bool IsAgain)> _open = [];

    /// <summary>In the order in which they were asked for; some have come.</summary>
    private readonly Queue<int> _asked = new();

    /// <summary>The first that has not been looked for yet.</summary>
    private int _next;

    /// <summary>Milliseconds after which an answer counts as lost.</summary>
    private long _wait = LongestWait;

    /// <param name="received">A frame that has just arrived.</param>
    /// <param name="lost">Gets those that are to be asked for now.</param>
    /// <param name="now">Milliseconds.</param>
    public void Find(int received, IList<int> lost, long now)
    {
        lost.Clear();
        if (_open.Remove(received, out (long AskedAt, bool IsAgain) request) && !request.IsAgain)
            _wait = Math.Clamp((now - request.AskedAt) * 2, ShortestWait, LongestWait);
        while (lost.Count < MostAtOnce && _asked.TryPeek(out int oldest))
        {
            bool isOpen = _open.TryGetValue(oldest, out request);
            if (isOpen && now - request.AskedAt <= _wait) break;
            _asked.Dequeue();
            if (isOpen) Ask(oldest, isAgain: true);
        }
        for (; _next < frames.NetFrame && lost.Count < MostAtOnce && _open.Count < MostOnTheWay; _next++)
            if (!frames.HasLogicFrame(_next)) Ask(_next, isAgain: false);

        void Ask(int id, bool isAgain)
        {
            lost.Add(id);
            _asked.Enqueue(id);
            _open[id] = (now, isAgain);
        }
    }
}
