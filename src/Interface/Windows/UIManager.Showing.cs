/*
 * Opens and closes windows that are already loaded, and uses the trail to find the way back.
 * ShowWindow checks the window, adds it to the trail, puts it on its layer, numbers its orders and
 * hands it to Open, which deals with a failure. ShowLastWindow walks the trail backwards and shows
 * what it finds through Reopen.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

public sealed partial class UIManager
{
    private const int MainWindow = (int)Windows.Main;
    private const int SomethingWentWrong = -1;

    public void ShowWindow(Windows window, UILayer layer = UILayer.Bottom, WindowData? data = null) => ShowWindow((int)window, layer, data);

    public void ShowWindow(int id, UILayer layer = UILayer.Bottom, WindowData? data = null)
    {
        if (GetWindow(id) is not { } window)
        {
            Log.Error($"未加载UI：{id}");
            return;
        }
        if (!CanOpen(window))
        {
            Log.Error($"UI处于[unload = {!window.IsLoad},lock = {window.IsLock},open = {!window.IsClose}]状态之一：{id} {NameOf(id)}");
            return;
        }
        // AddwindowProcess can cut the trail, so a copy is needed to learn what dropped off. With
        // 500, 1400, 1410 on the trail, showing 1400 leaves 500, 1400, and 1410 is closed if it is
        // open.
        int[] trail = [.. _windowProcess];
        AddwindowProcess(id);
        // What stayed open off the trail couldn't be shown again.
        foreach (int left in trail.Except(_windowProcess))
            if (GetWindow(left) is { } open && IsOpen(open)) open.Close();
        // The parent has to be set first: FindStartOrder searches the children of the new layer,
        // and ResetUIDepth needs the parent's canvas.
        PutOnLayer(window, layer);
        int start = id == MainWindow ? 0 : UIDepth.FindStartOrder(window.Transform.Parent);
        window.Transform.GetOrAdd<UIDepth>().ResetUIDepth(start);
        window.Transform.SetAsLast();
        Open(window, data);
    }

    public void CloseWindow(Windows id) => CloseWindow((int)id);

    public void CloseWindow(int id)
    {
        if (GetWindow(id) is not { } window) Log.Error($"不存在UI：{id}");
        else if (IsOpen(window)) window.Close();
    }

    /// <summary>Much may have changed at once: what is open shows it anew, on the page on which the player is.</summary>
    public void RenewWindows() => UIWidgetManager.Inst.StayAbove(() =>
    {
        // Loops over a copy, so that a window which loads or unloads others meanwhile doesn't
        // change the dictionary under the loop.
        foreach (AWindow window in _loader.Known.Values.Where(IsOpen).ToArray())
        {
            string? page = window.Tabs?.Chosen;
            window.Close();
            Open(window, null);
            // Open closes the window again when it fails, and then no page can be chosen.
            if (page is not null && IsOpen(window)) window.Tabs!.Choose(page);
        }
    });

    public void CloseAllWindows()
    {
        foreach (AWindow window in _loader.Known.Values.Where(IsOpen).ToArray()) Foreign.Run(window.Close);
    }

    /// <summary>The way back: opens the window from which the one with this template was opened; in the end that is the main one.</summary>
    public void ShowLastWindow(string resourcePath, UILayer layer, WindowData? data)
    {
        int closing = GetWindow(resourcePath);
        if (closing == NoWindow)
        {
            Log.Error($"不存在UI：{resourcePath}");
            return;
        }
        if (FindNowWindow() != closing) ReportWrongOrder(closing);
        // Only takes the window off the trail and doesn't close it. With 500, 1400, 1410 and 1410
        // closing, 1400 is tried next; if that is locked or not loaded, it is dropped and 500
        // follows. Each round returns or shortens the trail, so the loop ends.
        RemovewindowProcess(closing);
        while (FindNowWindow() is not 0 and var previous)
        {
            if (GetWindow(previous) is { IsLoad: true, IsLock: false } window)
            {
                // All but the main one have their arrow at the same place.
                if (previous != MainWindow) Pointers.ExpectAnotherClick();
                Reopen(window, layer, data);
                return;
            }
            Log.Error($"未加载UI：{previous}");
            RemovewindowProcess(previous);
        }
        if (GetWindow(MainWindow) is { } main && CanOpen(main)) ShowWindow(MainWindow, layer, data);
    }

    /// <summary>
    /// The window can still be open; then it only moves behind its siblings in the child order, and
    /// layer and data are not used.
    /// </summary>
    private void Reopen(AWindow window, UILayer layer, WindowData? data)
    {
        bool opens = window.IsClose;
        if (opens) PutOnLayer(window, layer);
        window.Transform.SetAsLast();
        if (opens) Open(window, data);
    }

    private void Open(AWindow window, WindowData? data)
    {
        if (Foreign.Run(() => ListenerOwner.Run(window, () => window.Open(data)))) return;
        // Half a window is no place to be left in.
        Foreign.Run(window.Close);
        Popups.Say(SomethingWentWrong);
        // The main window is the refuge only while it is on the trail, and not when it is the one
        // that failed, or its failure would show it again without end.
        if (_windowProcess.Contains(MainWindow) && GetWindow(MainWindow) is { } main && main != window && CanOpen(main)) ShowWindow(MainWindow);
    }

    /// <summary>
    /// Not the opposite of IsOpen: a window that is not loaded, or is closed and locked, is
    /// neither.
    /// </summary>
    private static bool CanOpen(AWindow window) => window is { IsClose: true, IsLoad: true, IsLock: false };

    private static bool IsOpen(AWindow window) => window is { IsClose: false, IsLoad: true };

    private void PutOnLayer(AWindow window, UILayer layer)
    {
        Node? root = layer switch
        {
            UILayer.Top => Top,
            UILayer.Center => Center,
            UILayer.Bottom => Bottom,
            _ => window.Transform.Parent,
        };
        window.Transform.SetParent(root);
    }

    private void ReportWrongOrder(int closing)
    {
        string trail = string.Concat(_windowProcess.Select(id => $"->  {NameOf(id)} "));
        Log.Error($"如下解决,当前调用记录：{trail}! 当前要关闭的是{NameOf(closing)} 关闭出错!!! ");
        Log.Error($"请在Windows枚举窗口:: \"{NameOf(FindNowWindow())}\" 实现并调用 \"BackTrack()\" 方法");
    }

    private static string NameOf(int id) => ((Windows)id).ToString();
}
