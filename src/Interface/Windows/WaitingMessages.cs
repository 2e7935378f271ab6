/*
 * Keeps a list of messages for each window number until HandOver sends them and forgets the list.
 */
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
    public void HandOver(int window, Action<T> send)
    {
        // The list leaves the dictionary before anything is sent, so a message kept during the
        // sending starts a new list and doesn't disturb the loop.
        if (!_byWindow.Remove(window, out List<T>? waiting)) return;
        foreach (T message in waiting)
        {
            BDebug.Log("push cache data " + window, LogType.UI);
            send(message);
        }
        BDebug.Log($"推送数据：{window} ,{waiting.Count}条", LogType.UI);
    }

    public void Clear() => _byWindow.Clear();
}
