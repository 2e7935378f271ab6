using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Opens and closes the windows of the start. The game's own windows have a manager that can do more.</summary>
public sealed partial class M_UIManager : M_ManagerBase<M_UIManager, M_UIAttribute>
{
    private Dictionary<int, M_AWindow> _windowMap = [];
    private Node? _bottom;

    public override void Init()
    {
        _windowMap = [];
        _bottom = Scenes.Find("UIRoot/Bottom");
    }

    public M_AWindow? GetWindow(int id) => _windowMap.GetValueOrDefault(id);

    public M_AWindow? CreateWindow(int id)
    {
        if (GetClassData(id.ToString()) is { } found)
            return CreateInstance<M_AWindow>(found, ((M_UIAttribute)found.Attribute).ResourcePath);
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

    public void ShowWindow(int id)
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
        window.Transform!.SetAsLast();
        window.Open(null);
    }

    private void Arrive(int id, M_AWindow window)
    {
        if (!window.IsLoad) return;
        window.Transform!.SetParent(_bottom);
        HandOverMessages(id, window);
    }

    /// <summary>Only modules send some.</summary>
    partial void HandOverMessages(int id, M_AWindow window);
}
