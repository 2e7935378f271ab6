namespace Valley.Client;

/// <summary>Which windows are being loaded, and who waits for them: an id can be asked for again before it has come.</summary>
internal sealed class LoadsUnderWay
{
    private readonly Dictionary<int, Action> waiting = [];

    public void Begin(int id, Action whenDone) => waiting[id] = whenDone;

    /// <summary>False when nothing of this id is on its way.</summary>
    public bool Join(int id, Action whenDone)
    {
        if (!waiting.ContainsKey(id)) return false;
        waiting[id] += whenDone;
        return true;
    }

    public void End(int id)
    {
        if (waiting.Remove(id, out Action? whenDone)) whenDone();
    }
}
