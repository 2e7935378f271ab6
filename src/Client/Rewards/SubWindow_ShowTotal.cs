using System.Collections;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All items at once; they jump in one after another.</summary>
public sealed class SubWindow_ShowTotal(Node transform, UIWidget_ObtainItem parent) : ObtainPage(transform, parent)
{
    private const int AllRewards = 92400104;
    private const int LinesInView = 3, MostInShortLine = 5, MostInLine = 7;
    private const string Prize = "WidgetWindows/UIWidget_ObtainItem/Prize";

    /// <summary>How wide a thing's place is at most, how high for its width, and the height of all lines in view.</summary>
    private const float LargestPlace = 350, HeightOfPlace = 1.2f, Room = 730;

    private const float SecondsBetweenItems = 0.15f, ShortPress = 0.4f;

    [TransformPath("txt_Title")] private readonly Text _titleText = null!;
    [TransformPath("sv_Item")] private readonly ScrollView _itemScroll = null!;
    [TransformPath("sv_Item/Viewport/Content")] private readonly GridLayout _grid = null!;

    private readonly List<Node> _cells = [];
    private readonly RoutineSlot _appearing = new();

    public override void Close()
    {
        _appearing.Stop();
        base.Close();
    }

    protected override void OpenUI()
    {
        ObtainInfo obtained = praent.cache!;
        AnalysisInTranslate.SetText(_titleText, AllRewards);
        while (_cells.Count < obtained.idList.Count) _cells.Add(BResources.Load<Template>(Prize)!.Copy(_grid.Node));
        Arrange(obtained.idList.Count);
        for (int i = 0; i < _cells.Count; i++)
        {
            _cells[i].Active = i < obtained.idList.Count;
            if (_cells[i].Active) Fill(_cells[i], obtained.idList[i], obtained.numList[i]);
        }
        _appearing.Run(Reveal(obtained.idList.Count));
    }

    /// <summary>In as few lines as it takes, each thing as large as they allow; what more than three lines hold is scrolled.</summary>
    private void Arrange(int count)
    {
        int lines = Math.Min(LinesInView, Shared(count, MostInShortLine)), columns = Math.Min(MostInLine, Shared(count, lines));
        Vector2 gap = _grid.Spacing;
        float wide = (_itemScroll.Rect.Width - _grid.Padding.Horizontal + gap.X) / columns - gap.X, high = Room / lines - gap.Y;
        float place = MathF.Min(LargestPlace, MathF.Min(wide, high / HeightOfPlace));
        _grid.Columns = columns;
        _grid.CellSize = new Vector2(place, place * HeightOfPlace);
        _itemScroll.Rect.SetSize(Axis.Vertical, lines * (_grid.CellSize.Y + gap.Y) - gap.Y + _grid.Padding.Vertical);
        _grid.Rect.AnchoredPosition = Vector2.Zero;

        static int Shared(int count, int by) => (count + by - 1) / by;
    }

    private void Fill(Node cell, int itemID, int num)
    {
        Node all = cell.Need("all"), item = all.Need("item/item_prop");
        all.LocalScale = new Vector3(_grid.CellSize.X / all.Rect!.Width);
        FreeItem.Show(item, itemID, num, showTips: true);
        // One alone needs no number.
        int amount = Hub.BagMgr.GetItemConfigByID(itemID)?.AmountIn(num) ?? num;
        all.Need<Text>("num").text = amount > 1 ? $"{amount:N0}" : "";
        GoOnAfterShortPress(item.Need<IButton>("btn"));
        cell.LocalScale = Vector3.Zero;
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

    private IEnumerator Reveal(int count)
    {
        foreach (Node cell in _cells.Take(count).ToArray())
        {
            UIWindowEffect.ShowWindow_Scale(cell);
            yield return Wait.RealSeconds(SecondsBetweenItems);
        }
    }
}
