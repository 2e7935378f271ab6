using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Loads each window or widget once, and knows who waits for it: an id can be asked for again before it has come.</summary>
/// <param name="whenLoaded">Not for one whose template is missing.</param>
internal sealed class Loader<T>(Func<int, bool> hasClass, Func<int, T?> create, Action<int, T>? whenLoaded = null) where T : Loadable
{
    // By the object, not by its id: one that was dropped on its way must not answer for the next one.
    private readonly Dictionary<T, Action> _waiting = [];

    /// <summary>Loaded, on their way, or without a template.</summary>
    public Dictionary<int, T> Known { get; } = [];

    /// <summary>A pause between the arrival of a template and the news of it.</summary>
    public float SecondsToSettle { get; init; }

    public void Load(ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            if (Known.TryGetValue(id, out T? known))
            {
                if (known.IsLoad) BDebug.Log("已经加载过并未卸载" + id, "red", LogType.UI);
            }
            else if (create(id) is { } created)
            {
                Known[id] = created;
                created.Load();
                if (!created.IsLoad) continue;
                whenLoaded?.Invoke(id, created);
                BDebug.Log($"加载{id}", LogType.UI);
            }
            else BDebug.Log("不存在UI:" + id, "red", LogType.UI);
        }
    }

    /// <summary>One line for all that were asked for and have no class.</summary>
    public void ReportUnknown(IEnumerable<int> ids)
    {
        string names = string.Join(", ", ids.Where(id => !hasClass(id)));
        if (names != "") Log.Warning("不存在UI:" + names);
    }

    public bool IsNew(int id) => !Known.ContainsKey(id) && hasClass(id);

    /// <param name="whenDone">Comes for every id, also for one that can't be loaded.</param>
    public void Begin(int id, Action whenDone)
    {
        if (IsNew(id) && create(id) is { } created)
        {
            Known[id] = created;
            _waiting[created] = whenDone;
            created.AsyncLoad(() => Settle(() => Arrive(id, created)));
            return;
        }
        T? known = Known.GetValueOrDefault(id);
        if (known is not null && _waiting.ContainsKey(known))
        {
            _waiting[known] += whenDone;
            return;
        }
        if (known is { IsLoad: true }) Log.Error("已经加载过并未卸载" + id);
        whenDone();
    }

    private void Settle(Action arrive)
    {
        if (SecondsToSettle > 0) IEnumeratorTool.WaitingForExec(SecondsToSettle, arrive);
        else arrive();
    }

    private void Arrive(int id, T loaded)
    {
        if (_waiting.Remove(loaded, out Action? whenDone)) whenDone();
        if (!loaded.IsLoad || Known.GetValueOrDefault(id) != loaded) return;
        loaded.Transform.GetOrAdd<UIDepth>();
        whenLoaded?.Invoke(id, loaded);
    }
}
