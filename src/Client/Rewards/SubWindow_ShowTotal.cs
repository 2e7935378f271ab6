using System.Collections;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All items at once; they jump in one after another.</summary>
public sealed class SubWindow_ShowTotal(Node transform, UIWidget_ObtainItem parent) : ObtainPage(transform, parent)
{
    private const int AllRewards = 92400104;
    private const int LargestLines = 3;
    private const float SecondsBetweenItems = 0.15f, ShortPress = 0.4f;

    [TransformPath("txt_Title")] private readonly Text _titleText = null!;
    [TransformPath("sv_Item")] private readonly ScrollView _itemScroll = null!;
    [TransformPath("sv_Item/Viewport/Content")] private readonly GridLayout _grid = null!;

    private readonly List<Node> _cells = [];
    private int _appearing = -1;

    public override void Close()
    {
        if (_appearing != -1) IEnumeratorTool.StopRoutineImmediately(_appearing);
        _appearing = -1;
        base.Close();
    }

    protected override void OpenUI()
    {
        ObtainInfo obtained = praent.cache!;
        AnalysisInTranslate.SetText(_titleText, AllRewards);
        while (_cells.Count < obtained.idList.Count) _cells.Add(BResources.Load<Template>(PropTableTool.ItemCell)!.Copy(_grid.Node));
        for (int i = 0; i < _cells.Count; i++)
        {
            _cells[i].Active = i < obtained.idList.Count;
            if (!_cells[i].Active) continue;
            PropTableTool.SetItemDate(EPropType.getProp, obtained.idList[i], obtained.numList[i], _cells[i], showTips: true, isShowBg: true);
            GoOnAfterShortPress(_cells[i].Need<IButton>("btn"));
            _cells[i].LocalScale = Vector3.Zero;
        }
        FitView();
        if (_appearing != -1) IEnumeratorTool.StopRoutineImmediately(_appearing);
        _appearing = IEnumeratorTool.StartRoutine(Reveal(obtained.idList.Count));
    }

    /// <summary>A press on an item does what one beside it does; whoever holds the item reads what it is.</summary>
    private void GoOnAfterShortPress(IButton item)
    {
        double pressed = 0;
        item.onDownClick.AddListener(() => pressed = Clock.RealTime);
        item.onClick.SetListener(() =>
        {
            if (Clock.RealTime - pressed < ShortPress) praent.GoOn();
        });
    }

    /// <summary>One line of items is as high as itself; more lines have room for three.</summary>
    private void FitView()
    {
        LayoutQueue.RunNow(_grid.Node);
        float line = _grid.CellSize.Y + _grid.Padding.Vertical;
        float more = (LargestLines - 1) * (_grid.CellSize.Y + _grid.Spacing.Y);
        _itemScroll.Rect.SetSize(Axis.Vertical, _grid.PreferredSize.Y > line ? line + more : line);
        _grid.Rect.AnchoredPosition = Vector2.Zero;
    }

    private IEnumerator Reveal(int count)
    {
        foreach (Node cell in _cells.Take(count).ToArray())
        {
            UIWindowEffect.ShowWindow_Scale(cell, PopSeconds);
            yield return Wait.RealSeconds(SecondsBetweenItems);
        }
        _appearing = -1;
    }
}
