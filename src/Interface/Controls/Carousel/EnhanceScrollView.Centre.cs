/*
 * Moves a chosen item to the middle, over lerpDuration seconds or at once.
 * SetHorizontalTargetItemIndex works out the value at which the item is centred, SetCentre records
 * the old and the new item, and GoTo starts a movement that OnUpdate carries out and ends with
 * OnTweenOver. A drag that is let go joins the same path through SetCentre and GoTo.
 */
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Brings an item to the middle.</summary>
public sealed partial class EnhanceScrollView
{
    /// <summary>
    /// During a movement _curHorizontalValue already holds the destination; the value on display
    /// lies between _originHorizontalValue and it.
    /// </summary>
    private float _elapsed, _originHorizontalValue = 0.1f, _curHorizontalValue = 0.5f;

    /// <summary>Seconds in which an item comes to the middle.</summary>
    public float lerpDuration { get; set; } = 0.2f;

    public EnhanceItem? curCenterItem { get; private set; }
    public EnhanceItem? preCenterItem { get; private set; }

    /// <summary>On the way to an item.</summary>
    public bool enableLerpTween { get; private set; }

    /// <summary>No other item can be chosen before the chosen one has arrived.</summary>
    public bool canChangeItem { get; private set; } = true;

    public void SetHorizontalTargetItemIndex(EnhanceItem item, bool needTween)
    {
        if (!canChangeItem || item == curCenterItem || curCenterItem is null) return;
        SortEnhanceItem();
        int steps = Math.Abs(item.RealIndex - curCenterItem.RealIndex);
        bool isRight = item.Node.LocalPosition.X > positionCurve.At(Middle) * totalHorizontalWidth;
        // An item stands at value plus offset, so one from the right needs a smaller value: with
        // five items, dFactor 0.2 and value 0.5, the item two places to the right needs 0.5 - 0.4
        // = 0.1.
        float target = _curHorizontalValue + (isRight ? -dFactor : dFactor) * steps;
        SetCentre(item);
        if (needTween)
        {
            GoTo(target);
            return;
        }
        _originHorizontalValue = _curHorizontalValue = target;
        enableLerpTween = false;
        UpdateEnhanceScrollView(target);
        SortEnhanceItem();
        OnTweenOver();
    }

    /// <summary>The new item in the middle is there.</summary>
    public void OnTweenOver()
    {
        if (preCenterItem is not null) preCenterItem.SetSelectState(false);
        if (curCenterItem is not null) curCenterItem.SetSelectState(true);
    }

    protected override void OnUpdate()
    {
        if (!enableLerpTween) return;
        _elapsed = Math.Min(_elapsed + Clock.Delta, lerpDuration);
        float share = lerpDuration > 0 ? _elapsed / lerpDuration : 1;
        UpdateEnhanceScrollView(_originHorizontalValue + (_curHorizontalValue - _originHorizontalValue) * share);
        if (_elapsed < lerpDuration) return;
        // Both flags change before the listeners are told: one that chooses the next item at once
        // would otherwise be refused, or have its new movement stopped.
        canChangeItem = true;
        enableLerpTween = false;
        OnTweenOver();
    }

    private void SetCentre(EnhanceItem item)
    {
        // Recording the same item again would make it its own predecessor, and OnTweenOver would
        // deselect it just before selecting it.
        if (item == curCenterItem) return;
        preCenterItem = curCenterItem;
        curCenterItem = item;
        curCenterItemIndex = item.CurveOffSetIndex;
    }

    private void GoTo(float value)
    {
        _originHorizontalValue = _curHorizontalValue;
        _curHorizontalValue = value;
        _elapsed = 0;
        canChangeItem = false;
        enableLerpTween = true;
    }
}
