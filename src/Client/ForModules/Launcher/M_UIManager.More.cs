/*
 * Loads, shows, closes and messages the windows of the start by their id. A window is entered in
 * _windowMap, loaded, and then handed to Arrive. Messages sent before the window is loaded wait in
 * _messages until HandOverMessages passes them to the window's SendMessage. Mistaken ids are
 * mostly logged, not thrown.
 */
using System.Diagnostics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public enum M_UILayer { Bottom, Center, Top }

public sealed partial class M_UIManager
{
    private readonly WaitingMessages<M_WindowData> _messages = new();

    public Node? GetBottomLayer() => _bottom;

    public Node? GetCenterLayer() => Scenes.Find("UIRoot/Center");

    public Node? GetTopLayer() => Scenes.Find("UIRoot/Top");

    public void ShowWindow(int id, M_UILayer layer)
    {
        // Only a window that is loaded, closed and not locked is moved to the layer. Any other
        // keeps its parent, and the call below is made in either case.
        if (GetWindow(id) is { IsClose: true, IsLoad: true, IsLock: false, Transform: { } root })
        {
            root.SetParent(layer switch
            {
                M_UILayer.Bottom => GetBottomLayer(),
                M_UILayer.Center => GetCenterLayer(),
                M_UILayer.Top => GetTopLayer(),
                _ => root.Parent,
            });
        }
        ShowWindow(id);
    }

    /// <summary>Whether the window is closed.</summary>
    public bool GetWindowStatus(int id)
    {
        // True means closed. An unknown id is logged and gives false, the same answer as an open
        // window.
        if (GetWindow(id) is { } window) return window.IsClose;
        BDebug.LogError("不存在ui:" + id, LogType.UI);
        return false;
    }

    /// <summary>
    /// The callback gets the total first and the number done second. Three ids, one of them loaded
    /// before, give (3, 1), (3, 2), (3, 3).
    /// </summary>
    public void AsyncLoadWindows(List<int> ids, Action<int, int> progress)
    {
        int done = 0;
        foreach (int id in ids)
        {
            if (GetWindow(id) is { } known)
            {
                if (!known.IsLoad) continue;
                BDebug.LogError("已经加载过并未卸载" + id, LogType.UI);
                progress(ids.Count, ++done);
                continue;
            }
            if (CreateWindow(id) is not { } window)
            {
                BDebug.LogError("不存在UI:" + id, LogType.UI);
                continue;
            }
            Stopwatch watch = Stopwatch.StartNew();
            // Entered before loading, so from here on UnLoadALLWindows includes it.
            _windowMap[id] = window;
            // M_AWindow.AsyncLoad calls back before it returns, so the windows are finished one by
            // one in the order of the list.
            window.AsyncLoad(() =>
            {
                BDebug.Log($"加载{id},耗时: {watch.ElapsedMilliseconds}ms", LogType.UI);
                progress(ids.Count, ++done);
                Arrive(id, window);
            });
        }
    }

    /// <summary>Keeps the message for a window that is not loaded yet.</summary>
    public void SendMessage(int id, M_WindowData data)
    {
        if (GetWindow(id) is { IsLoad: true } window) window.SendMessage(data);
        else _messages.Keep(id, data);
    }

    /// <summary>
    /// The keys are copied first, so that unloading can take entries out of the map without
    /// disturbing the walk through them.
    /// </summary>
    public void UnLoadALLWindows() => UnLoadWindows([.. _windowMap.Keys]);

    public void CloseWindow(int id)
    {
        if (GetWindow(id) is not { } window) BDebug.LogError($"不存在UI：{id}", LogType.UI);
        else if (window.IsClose || !window.IsLoad) BDebug.LogError($"UI未加载或已经处于close状态：{id}", LogType.UI);
        else window.Close();
    }

    /// <summary>What waits for a window without a template goes on waiting.</summary>
    partial void HandOverMessages(int id, M_AWindow window) => _messages.HandOver(id, window.SendMessage);
}
