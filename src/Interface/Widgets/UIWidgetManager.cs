using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Loads the widgets once and hands them out by their numbers.</summary>
public sealed partial class UIWidgetManager : ManagerBase<UIWidgetManager, UIWidgetAttribute>
{
    private readonly Loader<WidgetWindow> _loader;

    public UIWidgetManager() => _loader = new(id => Find(id) is not null, CreateWindow) { SecondsToSettle = 0.1f };

    public Node? Top { get; private set; }

    public override void Init()
    {
        _loader.Known.Clear();
        Top = Scenes.Find("UIRoot/Top");
        BDebug.Log("UIRoot/Top", "red", LogType.UI);
    }

    public WidgetWindow? CreateWindow(int id)
    {
        if (Find(id) is { } found) return CreateInstance<WidgetWindow>(found, ((UIWidgetAttribute)found.Attribute).ResourcePath);
        Log.Error("未注册窗口，无法加载:" + id);
        return null;
    }

    public void LoadWidget(params ReadOnlySpan<int> ids) => _loader.Load(ids);

    /// <param name="progress">All and done, after each widget. One that can't be loaded counts as done.</param>
    public void AsyncLoadWindows(List<int> ids, Action<int, int>? progress = null)
    {
        int done = 0;
        _loader.ReportUnknown(ids);
        foreach (int id in ids) _loader.Begin(id, () => progress?.Invoke(ids.Count, ++done));
    }

    public WidgetWindow? GetWidgetWindow(WidgetEnum widget) => GetWidgetWindow((int)widget);

    /// <summary>A loaded widget, brought above all that is visible: for who shows it next. Nothing before it has been loaded.</summary>
    public WidgetWindow? GetWidgetWindow(int id)
    {
        WidgetWindow? widget = FindWidget(id);
        widget?.Raise();
        return widget;
    }

    public WidgetWindow? FindWidget(WidgetEnum widget) => FindWidget((int)widget);

    /// <summary>A loaded widget, left where it lies: for who asks, changes or hides it.</summary>
    public WidgetWindow? FindWidget(int id) => _loader.Known.TryGetValue(id, out WidgetWindow? widget) && widget.IsLoad ? widget : null;

    /// <summary>What is open now lies above all that is shown meanwhile.</summary>
    public void StayAbove(Action show)
    {
        int[] open = [.. _loader.Known.Where(widget => widget.Value.IsOpen).OrderBy(widget => widget.Value.Transform.SiblingIndex).Select(widget => widget.Key)];
        show();
        foreach (int id in open)
            if (GetWidgetWindow(id) is { IsOpen: true } widget) widget.Transform.SetAsLast();
    }

    public void CloseAllWidgetWindows()
    {
        foreach (WidgetWindow widget in _loader.Known.Values.ToArray())
            if (widget.Transform is { IsDestroyed: false, ActiveInTree: true }) Foreign.Run(widget.Hide);
    }

    private ClassData? Find(int id) => GetClassData(id.ToString());
}
