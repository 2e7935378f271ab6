using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// The strip of tabs at the left of a window, with the button that closes it. The window says how many tabs there are
/// and what a choice does.
/// </summary>
public sealed partial class WindowTab
{
    private const string TabTemplate = "Windows/Template/TabTemplate";
    private const float MarkerSeconds = 0.1f;
    private const float RoomForNotch = 100;

    private readonly List<Node> _tabList = [];
    private readonly AWindow _mainWindow;
    private readonly Node _template;
    private readonly Rect _select;
    private readonly ScrollView _buttonScroll;
    private readonly ColumnLayout _column;
    private int _curIndex = -1;

    /// <param name="isBang">Whether the strip makes room for a notch in the screen.</param>
    /// <param name="cell">Another cell than the strip's own one.</param>
    public WindowTab(AWindow owner, Node parent, bool isBang = true, Node? cell = null)
    {
        _mainWindow = owner;
        owner.Tabs = this;
        Node go = BResources.Load<Template>(TabTemplate)!.Copy(parent);
        Node ctrl_Tab = go.Need("ctrl_Tab");
        _buttonScroll = ctrl_Tab.Need<ScrollView>("sv_Btn");
        _column = _buttonScroll.Content!.Need<ColumnLayout>();
        _select = _column.Node.Need<Rect>("ctrl_Select/img_Select");
        _template = cell ?? go.Need("template");
        if (isBang && Screen.HasNotch)
            ctrl_Tab.Rect!.AnchoredPosition += new System.Numerics.Vector2(RoomForNotch, 0);
        ctrl_Tab.Need<IButton>("btn_Close").onClick.AddListener(() => (OnClickClose ?? _mainWindow.BackTrack)());
    }

    /// <summary>A text for each tab. What else a cell shows is written by <see cref="OnUpdateTabEvent"/>.</summary>
    public IReadOnlyList<int> Names { get; init; } = [];

    /// <summary>A picture for each tab; one without it has only its name.</summary>
    public IReadOnlyList<string> Icons { get; init; } = [];

    /// <summary>A cell was made.</summary>
    public Action<int, Node>? OnInitTabEvent { get; set; }

    /// <summary>A cell is refreshed.</summary>
    public Action<int, Text, Node>? OnUpdateTabEvent { get; set; }

    public Action<int>? OnClickTabEvent { get; set; }

    public Func<int, bool>? IsTabShowFun { get; set; }

    /// <summary>Whether a tab may be chosen.</summary>
    public Func<int, bool>? IsTabClickFun { get; set; }

    /// <summary>In place of the window's way back.</summary>
    public Action? OnClickClose { get; set; }

    /// <summary>Shows this many tabs; cells that are not needed now are kept.</summary>
    public void UpdateTab(int count)
    {
        for (int index = 0; index < Math.Max(count, _tabList.Count); index++)
        {
            if (index == _tabList.Count) AddCell(index);
            if (index < count) Refresh(index);
            else _tabList[index].Active = false;
        }
        _select.Node.Active = count > 0;
        LayoutQueue.RunNow(_column.Node);
        FitNames();
    }

    public void UpdateTab()
    {
        for (int index = 0; index < _tabList.Count; index++) Refresh(index);
        LayoutQueue.RunNow(_column.Node);
        FitNames();
    }

    public void UpdateOne(int index)
    {
        Refresh(index);
        FitNames();
    }

    /// <summary>The red dot of a tab, with the number in it.</summary>
    public (Node? Marker, Text? Count) DotOf(int index) => (_tabList[index].Find("img_Red"), _tabList[index].Find<Text>("img_Red/txt_Red"));

    public bool IsTabShow(int index) => IsTabShowFun?.Invoke(index) ?? true;

    public static void ShowIcon(Image icon, string? path)
    {
        icon.Node.Active = path is not null;
        if (path is not null) icon.Sprite = BResources.Load<Sprite>(path);
    }

    private void Refresh(int index)
    {
        Node cell = _tabList[index];
        cell.Active = IsTabShow(index);
        if (!cell.Active) return;
        Text name = cell.Need<Text>("txt_Name");
        if (index < Names.Count) AnalysisInTranslate.SetText(name, Names[index]);
        OnUpdateTabEvent?.Invoke(index, name, cell);
    }

    private void AddCell(int index)
    {
        Node cell = _template.Copy(_column.Node);
        _tabList.Add(cell);
        cell.Need<IButton>("btn_Click").onClick.AddListener(() => OnTagClick(index, true));
        if (cell.Find<Image>("img_Icon") is { } icon) ShowIcon(icon, index < Icons.Count ? Icons[index] : null);
        OnInitTabEvent?.Invoke(index, cell);
    }
}
