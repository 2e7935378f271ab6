using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Loads the widgets once and hands them out by their numbers.</summary>
public sealed partial class UIWidgetManager : ManagerBase<UIWidgetManager, UIWidgetAttribute>
{
    private const float SecondsToSettle = 0.1f;

    private readonly LoadsUnderWay _loads = new();
    private Dictionary<int, WidgetWindow> _widgetWindows = [];

    public Node? Top { get; private set; }

    public override void Init()
    {
        _widgetWindows = [];
        Top = Scenes.Find("UIRoot/Top");
        BDebug.Log("UIRoot/Top", "red", LogType.UI);
    }

    public WidgetWindow? CreateWindow(int id)
    {
        if (Find(id) is { } found) return CreateInstance<WidgetWindow>(found, ((UIWidgetAttribute)found.Attribute).ResourcePath);
        Log.Error("未注册窗口，无法加载:" + id);
        return null;
    }

    public void LoadWidget(params ReadOnlySpan<int> ids)
    {
        foreach (int id in ids)
        {
            if (_widgetWindows.TryGetValue(id, out WidgetWindow? known))
            {
                if (known.IsLoad) BDebug.Log("已经加载过并未卸载" + id, "red", LogType.UI);
            }
            else if (CreateWindow(id) is { } widget)
            {
                _widgetWindows[id] = widget;
                widget.Load();
                if (!widget.IsLoad) continue;
                widget.Transform.GetOrAdd<UIDepth>();
                BDebug.Log($"加载{id}", LogType.UI);
            }
            else BDebug.Log("不存在UI:" + id, "red", LogType.UI);
        }
    }

    /// <param name="progress">All and done, after each widget. One that can't be loaded counts as done.</param>
    public void AsyncLoadWindows(List<int> ids, Action<int, int>? progress = null)
    {
        int done = 0;
        LoadsUnderWay.ReportUnknown(ids.Where(id => Find(id) is null));
        foreach (int id in ids) BeginLoad(id, () => progress?.Invoke(ids.Count, ++done));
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
    public WidgetWindow? FindWidget(int id) => _widgetWindows.TryGetValue(id, out WidgetWindow? widget) && widget.IsLoad ? widget : null;

    /// <summary>What is open now lies above all that is shown meanwhile.</summary>
    public void StayAbove(Action show)
    {
        int[] open = [.. _widgetWindows.Where(widget => widget.Value.IsOpen).OrderBy(widget => widget.Value.Transform.SiblingIndex).Select(widget => widget.Key)];
        show();
        foreach (int id in open)
            if (GetWidgetWindow(id) is { IsOpen: true } widget) widget.Transform.SetAsLast();
    }

    public void CloseAllWidgetWindows()
    {
        foreach (WidgetWindow widget in _widgetWindows.Values.ToArray())
            if (widget.Transform is { IsDestroyed: false, ActiveInTree: true }) widget.Hide();
    }

    private ClassData? Find(int id) => GetClassData(id.ToString());

    private void BeginLoad(int id, Action whenDone)
    {
        if (_loads.Join(id, whenDone)) return;
        if (!_widgetWindows.TryGetValue(id, out WidgetWindow? known) && Find(id) is not null)
        {
            WidgetWindow widget = _widgetWindows[id] = CreateWindow(id)!;
            _loads.Begin(id, whenDone);
            widget.AsyncLoad(() => IEnumeratorTool.WaitingForExec(SecondsToSettle, () => Arrive(id, widget)));
            return;
        }
        if (known is { IsLoad: true }) Log.Error("已经加载过并未卸载" + id);
        whenDone();
    }

    private void Arrive(int id, WidgetWindow widget)
    {
        if (widget.IsLoad) widget.Transform.GetOrAdd<UIDepth>();
        _loads.End(id);
    }
}
