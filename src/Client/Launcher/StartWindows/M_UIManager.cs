using System.Diagnostics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public enum M_UILayer { Bottom, Center, Top }

/// <summary>Opens and closes the windows of the start. The game's own windows have a manager that can do more.</summary>
public sealed class M_UIManager : M_ManagerBase<M_UIManager, M_UIAttribute>
{
    private readonly Dictionary<int, List<M_WindowData>> _uiDataCacheMap = [];
    private Dictionary<int, M_AWindow> _windowMap = [];
    private Node? _bottom, _center, _top;

    public override void Init()
    {
        _windowMap = [];
        _bottom = Scenes.Find("UIRoot/Bottom");
        _center = Scenes.Find("UIRoot/Center");
        _top = Scenes.Find("UIRoot/Top");
    }

    public Node? GetBottomLayer() => _bottom;

    public Node? GetCenterLayer() => _center;

    public Node? GetTopLayer() => _top;

    public M_AWindow? GetWindow(int id) => _windowMap.GetValueOrDefault(id);

    /// <summary>Whether the window is closed.</summary>
    public bool GetWindowStatus(int id)
    {
        if (GetWindow(id) is { } window) return window.IsClose;
        BDebug.LogError("不存在ui:" + id, LogType.UI);
        return false;
    }

    public M_AWindow? CreateWindow(int id)
    {
        if (GetClassData(id.ToString()) is { } found)
            return CreateInstance<M_AWindow>(id.ToString(), ((M_UIAttribute)found.Attribute).ResourcePath);
        BDebug.LogError("未注册窗口，无法加载:" + id, LogType.UI);
        return null;
    }

    public void LoadWindows(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            if (_windowMap.TryGetValue(id, out M_AWindow? known))
            {
                if (known.IsLoad) BDebug.Log("已经加载过并未卸载" + id, "red", LogType.UI);
            }
            else if (CreateWindow(id) is { } window)
            {
                _windowMap[id] = window;
                window.Load();
                Arrive(id, window);
            }
            else BDebug.Log("不存在UI:" + id, "red", LogType.UI);
        }
    }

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
            _windowMap[id] = window;
            window.AsyncLoad(() =>
            {
                BDebug.Log($"加载{id},耗时: {watch.ElapsedMilliseconds}ms", LogType.UI);
                progress(ids.Count, ++done);
                Arrive(id, window);
            });
        }
    }

    public void UnLoadWindows(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            if (_windowMap.Remove(id, out M_AWindow? window))
            {
                window.Close();
                window.Destroy();
            }
            else BDebug.LogError($"不存在UI：{id}", LogType.UI);
        }
    }

    public void UnLoadALLWindows() => UnLoadWindows([.. _windowMap.Keys]);

    public void ShowWindow(int id, M_UILayer layer)
    {
        if (GetWindow(id) is not { } window)
        {
            BDebug.LogError($"不存在UI：{id}", LogType.UI);
            return;
        }
        if (!window.IsClose || !window.IsLoad || window.IsLock)
        {
            BDebug.LogError($"UI处于[unload,lock,open]状态之一：{id}", LogType.UI);
            return;
        }
        window.Transform!.SetParent(layer switch
        {
            M_UILayer.Bottom => _bottom,
            M_UILayer.Center => _center,
            M_UILayer.Top => _top,
            _ => window.Transform.Parent,
        });
        window.Transform.SetAsLast();
        window.Open(null);
    }

    public void CloseWindow(int id)
    {
        if (GetWindow(id) is not { } window) BDebug.LogError($"不存在UI：{id}", LogType.UI);
        else if (window.IsClose || !window.IsLoad) BDebug.LogError($"UI未加载或已经处于close状态：{id}", LogType.UI);
        else window.Close();
    }

    /// <summary>Keeps the message for a window that is not loaded yet.</summary>
    public void SendMessage(int id, M_WindowData data)
    {
        if (GetWindow(id) is { IsLoad: true } window)
        {
            window.SendMessage(data);
            return;
        }
        if (!_uiDataCacheMap.TryGetValue(id, out List<M_WindowData>? waiting)) _uiDataCacheMap[id] = waiting = [];
        waiting.Add(data);
    }

    /// <summary>What waits for a window without a template goes on waiting.</summary>
    private void Arrive(int id, M_AWindow window)
    {
        if (!window.IsLoad) return;
        window.Transform!.SetParent(_bottom);
        if (!_uiDataCacheMap.Remove(id, out List<M_WindowData>? waiting)) return;
        foreach (M_WindowData data in waiting)
        {
            BDebug.Log("push cache data " + id, LogType.UI);
            window.SendMessage(data);
        }
        BDebug.Log($"推送数据：{id} ,{waiting.Count}条", LogType.UI);
    }
}
