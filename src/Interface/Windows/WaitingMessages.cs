using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Messages for windows that are not loaded yet.</summary>
public sealed class WaitingMessages<T>
{
    private readonly Dictionary<int, List<T>> _byWindow = [];

    public void Keep(int window, T message)
    {
        if (!_byWindow.TryGetValue(window, out List<T>? waiting)) _byWindow[window] = waiting = [];
        waiting.Add(message);
    }

    /// <summary>In the order in which they came.</summary>
    /// <returns>How many there were.</returns>
    public int HandOver(int window, Action<T> send)
    {
        if (!_byWindow.Remove(window, out List<T>? waiting)) return 0;
        foreach (T message in waiting)
        {
            BDebug.Log("push cache data " + window, LogType.UI);
            send(message);
        }
        return waiting.Count;
    }

    public void Clear() => _byWindow.Clear();
}
