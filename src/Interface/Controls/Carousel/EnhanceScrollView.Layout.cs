/*
 * Places the items by reading curves at the carousel's value plus each item's offset. Reset
 * derives spacing, offsets and width from the number of items, chooses the first centre, lays
 * everything out and switches dragging on; it has to run again whenever the list changes, as
 * InitData does. Later movements go through UpdateEnhanceScrollView, while SortEnhanceItem renews
 * the left-to-right order from which the steps between two items are counted.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Where the items stand.</summary>
public sealed partial class EnhanceScrollView
{
    private const float Middle = 0.5f;
    private const float Deepest = 20;

    /// <summary>
    /// A list of its own, because sorting by position must not disturb listEnhanceItems, whose
    /// order gives the items their indices.
    /// </summary>
    private readonly List<EnhanceItem> _listSortedItems = [];

    public Curve scaleCurve { get; set; } = new(new CurveKey(0, 1));
    public Curve positionCurve { get; set; } = Curve.Linear();
    public Curve depthCurve { get; set; } = new(new CurveKey(0, 0), new CurveKey(Middle, 1), new CurveKey(1, 0));
    public Curve ZCurve { get; set; } = new();

    public float cellWidth { get; set; } = 10;
    public float totalHorizontalWidth { get; set; } = 500;
    public float yFixedPositionValue { get; set; } = 46;
    public int depthFactor { get; set; } = 5;

    /// <summary>The value between neighbours.</summary>
    public float dFactor { get; private set; } = 0.2f;

    public int mCenterIndex { get; private set; }

    /// <summary>Lays everything out afresh, with the first choice in the middle.</summary>
    public void Reset()
    {
        canChangeItem = true;
        enableLerpTween = false;
        preCenterItem = curCenterItem = null;
        int count = listEnhanceItems.Count;
        if (count == 0) return;
        // Rounded to four decimals: five items give 0.2 and three give 0.3333, so that all items
        // together span about one length of the curves.
        dFactor = MathF.Round(10000f / count) * 0.0001f;
        mCenterIndex = count % 2 == 1 ? count / 2 : count / 2 - 1;
        for (int i = count - 1; i >= 0; i--) Prepare(listEnhanceItems[i], i);
        // As an unsigned number a negative index becomes huge, so one comparison catches both
        // ends.
        if ((uint)startCenterIndex >= (uint)count)
        {
            Log.Error("## startCenterIndex < 0 || startCenterIndex >= listEnhanceItems.Count  out of index ##");
            startCenterIndex = mCenterIndex;
        }
        _listSortedItems.Clear();
        _listSortedItems.AddRange(listEnhanceItems);
        totalHorizontalWidth = cellWidth * count;
        curCenterItem = listEnhanceItems[startCenterIndex];
        curCenterItemIndex = startCenterIndex;
        _curHorizontalValue = _originHorizontalValue = ValueOf(curCenterItem);
        (_endValueMin, _endValueMax) = (ValueOf(listEnhanceItems[0]), ValueOf(listEnhanceItems[^1]));
        UpdateEnhanceScrollView(_curHorizontalValue);
        // Sorts by the positions that the layout has just set, so it must come after it.
        SortEnhanceItem();
        curCenterItem.SetSelectState(true);
        EnableDrag(true);
        PlaceContent();
    }

    private void Prepare(EnhanceItem item, int index)
    {
        item.CurveOffSetIndex = index;
        // Integer division gives offset 0 to item count / 2: four items get -0.5, -0.25, 0 and
        // 0.25, and five get -0.4 to 0.4.
        item.CenterOffSet = dFactor * (index - listEnhanceItems.Count / 2);
        item.Owner = this;
        item.SetSelectState(false);
        if (inputType == DragSource.Interface) item.Get<UDragEnhanceView>()?.SetScrollView(this);
        else item.Get<DragEnhanceView>()?.SetScrollView(this);
    }

    /// <summary>The value at which an item stands in the middle.</summary>
    private static float ValueOf(EnhanceItem item) => Middle - item.CenterOffSet;

    private void UpdateEnhanceScrollView(float value)
    {
        int count = listEnhanceItems.Count;
        foreach (EnhanceItem item in listEnhanceItems)
        {
            // A value of 0.7 and an offset of 0.4 give 1.1; without ends this becomes 0.1, so the
            // item reappears near the start of the curves.
            float at = value + item.CenterOffSet;
            // Without ends the curves begin again where they end.
            if (!pass) at -= MathF.Floor(at);
            item.UpdateScrollViewItems(positionCurve.At(at) * totalHorizontalWidth, ZCurve.At(at) * Deepest, depthCurve.At(at),
                depthFactor, count, yFixedPositionValue, scaleCurve.At(at));
        }
    }

    private void SortEnhanceItem()
    {
        _listSortedItems.Sort(static (a, b) => a.Node.LocalPosition.X.CompareTo(b.Node.LocalPosition.X));
        for (int i = 0; i < _listSortedItems.Count; i++) _listSortedItems[i].RealIndex = i;
    }

    private void PlaceContent()
    {
        if (contentType == ContentPivot.None || Content?.Rect is not { } content) return;
        float place = positionCurve.At(Middle) * totalHorizontalWidth;
        // Shifts the content so that its middle spot meets the parent's centre: with that spot at
        // 250 and a parent 300 wide, place is 100, the content goes to -100, and the spot lies at
        // 150. The other case brings the left edge of an item in that spot to the parent's left
        // edge.
        if (contentType == ContentPivot.Center) place -= (Content.Parent?.Rect?.Width ?? 0) / 2;
        else place -= listEnhanceItems[0].Rect.Width * listEnhanceItems[0].Rect.Pivot.X;
        content.AnchorMin = content.AnchorMax = new Vector2(0, 0.5f);
        content.AnchoredPosition = new Vector2(-place, 0);
    }
}
