/*
 * Keeps the sub-windows of a window by name, opens and closes them, and destroys them together in
 * DestroyParts. GetSubWindow logs an unknown name and returns null, which the callers skip with
 * ?., so such a request does nothing else.
 */
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Parts that are known by a name.</summary>
public abstract partial class AWindow
{
    private readonly Dictionary<string, SubWindow> _subWindowsDictionary = [];

    /// <summary>
    /// A name that is added again points to the later part.
    /// </summary>
    public void AddSubWindow(string name, SubWindow sub) => _subWindowsDictionary[name] = sub;

    public void OpenSubWindow(string name, WindowData? data = null) => GetSubWindow(name)?.Open(data);

    public void CloseSubWindow(string name) => GetSubWindow(name)?.Close();

    partial void DestroyParts()
    {
        foreach (SubWindow part in _subWindowsDictionary.Values) part.Destroy();
    }

    private SubWindow? GetSubWindow(string name)
    {
        if (_subWindowsDictionary.TryGetValue(name, out SubWindow? part)) return part;
        BDebug.LogError("不存在子窗口:" + name, LogType.UI);
        return null;
    }
}
