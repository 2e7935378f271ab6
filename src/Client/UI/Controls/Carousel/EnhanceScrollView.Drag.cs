/*
 * Turns finger movement into the carousel's horizontal value and, on release, picks the item to
 * rest on. OnDragEnhanceViewMove shifts the value and redraws; OnDragEnhanceViewEnd hands an item
 * and its resting value to Settle. With pass set, items are also reported as they go by, and the
 * ends stop the carousel. EnableDrag prepares the controller for drags through a camera.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Follows a finger and comes to rest on an item.</summary>
public sealed partial class EnhanceScrollView
{
    private const float LeastDrag = 0.05f, LongestDrag = 350;

    private EnhanceDragController? dragController;

    /// <summary>The values at which the first and the last item are in the middle.</summary>
    private float endValueMin, endValueMax;

    /// <summary>Value for each pixel.</summary>
    public float factor { get; set; } = 0.001f;

    /// <summary>
    /// Blocks moves only; the end of a drag still settles.
    /// </summary>
    public bool IsDrag { get; set; } = true;

    /// <summary>
    /// Starts at a value no item has, so the first item that passes is reported.
    /// </summary>
    public int curCenterItemIndex { get; private set; } = int.MaxValue;

    public void OnDragEnhanceViewMove(float dx, float dy)
    {
        if (!IsDrag || MathF.Abs(dx) < LeastDrag || listEnhanceItems.Count == 0) return;
        // One event moves the value by at most 350 * factor, which is 0.35 at the default.
        curHorizontalValue += Math.Clamp(dx, -LongestDrag, LongestDrag) * factor;
        if (pass && curHorizontalValue is >= 0.1f and <= 1) TellPassed();
        originHorizontalValue = curHorizontalValue;
        enableLerpTween = false;
        canChangeItem = true;
        UpdateEnhanceScrollView(curHorizontalValue);
        SortEnhanceItem();
    }

    public void OnDragEnhanceViewEnd()
    {
        if (listEnhanceItems.Count == 0) return;
        // The first item's value is the upper bound here and the last item's the lower; only
        // between them is the nearest item sought.
        if (pass && curHorizontalValue >= endValueMin) Settle(listEnhanceItems[0], endValueMin);
        else if (pass && curHorizontalValue <= endValueMax) Settle(listEnhanceItems[^1], endValueMax);
        else
        {
            EnhanceItem nearest = FindNearest(curHorizontalValue, out float start);
            Settle(nearest, start - nearest.CenterOffSet + MathF.Truncate(curHorizontalValue));
        }
    }

    /// <summary>Only drags through a camera need a controller.</summary>
    public void EnableDrag(bool isEnabled)
    {
        if (!isEnabled)
        {
            // The controller is kept, so enabling again reuses it.
            if (dragController is not null) dragController.Enabled = false;
            return;
        }
        if (inputType != DragSource.World) return;
        if (sourceCamera is null)
        {
            Log.Error("## Source Camera for drag scroll view is null ##");
            return;
        }
        dragController ??= Node.GetOrAdd<EnhanceDragController>();
        dragController.Enabled = true;
        // The mask wants a bit for the layer, not its number.
        dragController.SetTargetCameraAndMask(sourceCamera, 1 << EnhanceDragController.InterfaceLayer);
    }

    private void TellPassed()
    {
        EnhanceItem nearest = FindNearest(curHorizontalValue, out _);
        // Moves come many times over the same item; it is reported only when it differs from the
        // centre.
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
        // Only the fraction counts, as whole numbers are full rounds. If Middle were 0.5, value
        // 2.3 would match an item with offset 0.2, and the resting value would be 0.5 - 0.2 + 2 =
        // 2.3. On a tie the earlier item wins. The list must not be empty; both callers see to
        // that.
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
