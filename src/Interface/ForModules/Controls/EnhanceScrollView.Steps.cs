/*
 * Moves the view to an item by index or by one step from the centre.
 */
namespace Valley.Interface;

public sealed partial class EnhanceScrollView
{
    public void SetHorizontalTargetItemIndex(int index, bool needTween)
    {
        if (listEnhanceItems.Count > 0)
            SetHorizontalTargetItemIndex(listEnhanceItems[Math.Clamp(index, 0, listEnhanceItems.Count - 1)], needTween);
    }

    public void OnBtnRightClick() => Step(1);

    public void OnBtnLeftClick() => Step(-1);

    public void DisableLerpTween() => enableLerpTween = false;

    private void Step(int way)
    {
        int count = listEnhanceItems.Count;
        if (!canChangeItem || curCenterItem is null) return;
        // Adding count keeps the index from going negative: with 5 items, a step left from 0 gives
        // 4.
        SetHorizontalTargetItemIndex(listEnhanceItems[(curCenterItem.CurveOffSetIndex + way + count) % count], true);
    }

    public static EnhanceScrollView? GetInstance() => instance;
}
