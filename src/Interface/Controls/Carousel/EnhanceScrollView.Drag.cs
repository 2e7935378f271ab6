/*
 * Lets a finger shift the carousel's value and, when it lets go, picks the item to rest on.
 * OnDragEnhanceViewMove stops a running movement, adds the drag to the value and lays the items
 * out again; OnDragEnhanceViewEnd chooses an end item or the nearest one and hands it to Settle,
 * whose movement OnUpdate carries out. The end values and item offsets it relies on are set by
 * Reset.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Follows a finger and comes to rest on an item.</summary>
public sealed partial class EnhanceScrollView
{
    private const float LeastDrag = 0.05f, LongestDrag = 350;

    private EnhanceDragController? _dragController;

    /// <summary>The values at which the first and the last item are in the middle.</summary>
    private float _endValueMin, _endValueMax;

    /// <summary>Value for each pixel.</summary>
    public float factor { get; set; } = 0.001f;

    public bool IsDrag { get; set; } = true;

    public int curCenterItemIndex { get; private set; } = int.MaxValue;

    public void OnDragEnhanceViewMove(float dx, float dy)
    {
        if (!IsDrag || MathF.Abs(dx) < LeastDrag || listEnhanceItems.Count == 0) return;
        // One call shifts the value by at most 350 * factor, which is 0.35 at the default.
        _curHorizontalValue += Math.Clamp(dx, -LongestDrag, LongestDrag) * factor;
        if (pass && _curHorizontalValue is >= 0.1f and <= 1) TellPassed();
        _originHorizontalValue = _curHorizontalValue;
        enableLerpTween = false;
        canChangeItem = true;
        UpdateEnhanceScrollView(_curHorizontalValue);
        SortEnhanceItem();
    }

    public void OnDragEnhanceViewEnd()
    {
        if (listEnhanceItems.Count == 0) return;
        // The first item's offset is negative, so its end value is the larger one: five items give
        // _endValueMin 0.9 and _endValueMax 0.1, and a value dragged to 1.05 goes back to 0.9 on
        // the first item.
        if (pass && _curHorizontalValue >= _endValueMin) Settle(listEnhanceItems[0], _endValueMin);
        else if (pass && _curHorizontalValue <= _endValueMax) Settle(listEnhanceItems[^1], _endValueMax);
        else
        {
            EnhanceItem nearest = FindNearest(_curHorizontalValue, out float start);
            // The whole part keeps the carousel in its present round: with five items, 1.72 finds
            // item 1 with offset -0.2 and settles at 0.5 + 0.2 + 1 = 1.7, instead of running back
            // a full round to 0.7.
            Settle(nearest, start - nearest.CenterOffSet + MathF.Truncate(_curHorizontalValue));
        }
    }

    /// <summary>Only drags through a camera need a controller.</summary>
    public void EnableDrag(bool isEnabled)
    {
        if (!isEnabled)
        {
            if (_dragController is not null) _dragController.Enabled = false;
            return;
        }
        if (inputType != DragSource.World) return;
        if (sourceCamera is null)
        {
            Log.Error("## Source Camera for drag scroll view is null ##");
            return;
        }
        _dragController ??= Node.GetOrAdd<EnhanceDragController>();
        _dragController.Enabled = true;
        _dragController.SetTargetCameraAndMask(sourceCamera, 1 << EnhanceDragController.InterfaceLayer);
    }

    private void TellPassed()
    {
        EnhanceItem nearest = FindNearest(_curHorizontalValue, out _);
        // SetCentre updates this index, so the callback comes when the nearest item changes and
        // not with every move of the finger.
        if (nearest.CurveOffSetIndex == curCenterItemIndex) return;
        SetCentre(nearest);
        onPassItem?.Invoke(nearest.CurveOffSetIndex, nearest.Node);
    }

    private void Settle(EnhanceItem item, float value)
    {
        SetCentre(item);
        GoTo(value);
    }

    /// <param name="start">The middle of the round in which the value is.</param>
    private EnhanceItem FindNearest(float value, out float start)
    {
        start = value < 0 ? -Middle : Middle;
        float part = MathF.Abs(value - MathF.Truncate(value)), least = float.MaxValue;
        EnhanceItem nearest = listEnhanceItems[0];
        foreach (EnhanceItem item in listEnhanceItems)
        {
            float away = MathF.Abs(part - MathF.Abs(start - item.CenterOffSet));
            if (away >= least) continue;
            (least, nearest) = (away, item);
        }
        return nearest;
    }
}
