using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Which windows are being loaded, and who waits for them: an id can be asked for again before it has come.</summary>
internal sealed class LoadsUnderWay
{
    private readonly Dictionary<int, Action> _waiting = [];

    /// <summary>One line for all that were asked for and have no class.</summary>
    public static void ReportUnknown(IEnumerable<int> ids)
    {
        string names = string.Join(", ", ids);
        if (names != "") Log.Warning("不存在UI:" + names);
    }

    public void Begin(int id, Action whenDone) => _waiting[id] = whenDone;

    /// <summary>False when nothing of this id is on its way.</summary>
    public bool Join(int id, Action whenDone)
    {
        if (!_waiting.ContainsKey(id)) return false;
        _waiting[id] += whenDone;
        return true;
    }

    public void End(int id)
    {
        if (_waiting.Remove(id, out Action? whenDone)) whenDone();
    }
}
