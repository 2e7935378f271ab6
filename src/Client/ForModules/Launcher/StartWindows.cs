/*
 * Lets windows of the start receive named messages and be built from parts. SendMessage goes
 * through the DataMap of an M_WindowData and calls the handler that RegisterAction stored under
 * each name; names without a handler are skipped. Parts are built on a node that exists already,
 * entered with AddSubWindow, then opened and closed by name, and DestroyParts destroys them all.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public abstract partial class M_AWindow
{
    private readonly Dictionary<string, Action<object?>> _callbackMap = [];
    private readonly Dictionary<string, M_SubWindow> _subWindowsDictionary = [];

    /// <summary>A part of a window that is loaded already.</summary>
    protected M_AWindow(Node transform) : this("")
    {
        // Has to come first: the next call gets nothing but the window, so the node must already
        // be on it.
        Transform = transform;
        M_UITools.AutoSetTransformPath(this);
    }

    protected M_WindowData TempData { get; } = new();

    public virtual void Update() { }

    public virtual void Reset() { }

    /// <summary>
    /// A second handler under the same name replaces the first.
    /// </summary>
    public void RegisterAction(string name, Action<object?> handler) => _callbackMap[name] = handler;

    public void SendMessage(M_WindowData data)
    {
        foreach ((string name, object? value) in data.DataMap)
            if (_callbackMap.TryGetValue(name, out Action<object?>? handler)) handler(value);
    }

    /// <summary>
    /// Loads at once and calls back before returning, so the callback must not rely on anything the
    /// caller sets up afterwards.
    /// </summary>
    public void AsyncLoad(Action callback)
    {
        Load();
        callback();
    }

    public void AddSubWindow(string name, M_SubWindow part) => _subWindowsDictionary[name] = part;

    public void OpenSubWindow(string name, M_WindowData? data = null) => WithSubWindow(name, part => part.Open(data));

    public void CloseSubWindow(string name) => WithSubWindow(name, part => part.Close());

    /// <summary>
    /// Values add up over several calls: a name given again takes the new value, the others stay.
    /// Null changes nothing.
    /// </summary>
    partial void Keep(M_WindowData? data) => TempData.MergeData(data);

    partial void DestroyParts()
    {
        foreach (M_SubWindow part in _subWindowsDictionary.Values) part.Destroy();
    }

    private void WithSubWindow(string name, Action<M_SubWindow> act)
    {
        if (_subWindowsDictionary.TryGetValue(name, out M_SubWindow? part)) act(part);
        else BDebug.LogError("不存在子窗口:" + name, LogType.UI);
    }
}

public abstract class M_SubWindow(Node transform) : M_AWindow(transform)
{
    /// <summary>
    /// The base gets null in place of the data. A part that wants the data has to override this and
    /// take it there.
    /// </summary>
    public override void Open(M_WindowData? data) => base.Open(null);
}

public static partial class M_UITools
{
    public static void AutoSetComValue(Node transform, object data) => UITools.AutoSetComValue(transform, data);
}

/// <summary>Named values for a window of the start.</summary>
public sealed class M_WindowData
{
    public Dictionary<string, object?> DataMap { get; } = [];

    public static M_WindowData Create() => new();

    public void AddData(string name, object? value) => DataMap[name] = value;

    /// <summary>
    /// An event is a name with null as its value, so its handler is called with null. It also
    /// overwrites a value stored under that name.
    /// </summary>
    public void AddEvnet(string name) => DataMap[name] = null;

    public void MergeData(M_WindowData? other)
    {
        foreach ((string name, object? value) in other?.DataMap ?? []) DataMap[name] = value;
    }
}
