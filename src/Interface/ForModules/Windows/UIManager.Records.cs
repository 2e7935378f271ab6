/*
 * Edits the order of window ids in _windowProcess, unloads the windows that the loader knows, and
 * tells whether one of them is closed.
 */
using Valley.Foundation;

namespace Valley.Interface;

public sealed partial class UIManager
{
    public void AddwindowProcess(List<int> ids) => ids.ForEach(AddwindowProcess);

    /// <summary>Puts another window in the place of one.</summary>
    public void UpdatewindowProcess(int Selectindex, int TargetIndex)
    {
        // Only the first entry with this id is replaced; an id without an entry changes nothing.
        int at = _windowProcess.IndexOf(Selectindex);
        if (at >= 0) _windowProcess[at] = TargetIndex;
    }

    /// <summary>The windows before this one.</summary>
    public List<int> FindwindowProcess(int id) => _windowProcess[..Math.Max(0, _windowProcess.IndexOf(id))];

    public void ClearAllWindowsRecords() => _windowProcess.Clear();

    public void UnLoadALLWindows()
    {
        // The windows are copied and the collections emptied before End runs, so whatever End
        // changes in them can't break the loop.
        AWindow[] all = [.. _loader.Known.Values];
        _loader.Known.Clear();
        _messages.Clear();
        foreach (AWindow window in all) End(window);
    }

    /// <summary>Whether the window is closed.</summary>
    public bool GetWindowStatus(int id)
    {
        if (GetWindow(id) is { } window) return window.IsClose;
        Log.Error("不存在ui:" + id);
        return false;
    }
}
