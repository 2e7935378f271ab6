using System.Collections;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>The axis along which cells slide in.</summary>
public enum eIPageListAnim { Horizontal, Vertical }

/// <summary>Lets the cells of the list beside it slide in one after another.</summary>
[Needs(typeof(IPageList))]
public sealed class SpecialRadianIPageListHor : Behaviour
{
    private const float Way = 1000, SecondsEach = 0.1f;

    private IPageList _pageList = null!;
    private Routine? _entry;

    protected override void OnCreated() => _pageList = Need<IPageList>();

    /// <param name="count">Only rows below this one are shown.</param>
    public void SpecialIPageListAnim(eIPageListAnim kind, int count)
    {
        StopRoutine(_entry);
        _pageList.Inertia = false;
        _entry = StartRoutine(SlideIn(kind == eIPageListAnim.Horizontal ? Vector2.UnitX : Vector2.UnitY, count));
    }

    private IEnumerator SlideIn(Vector2 axis, int count)
    {
        IPageListItem[] items = [.. _pageList.Content!.Node.GetAll<IPageListItem>(includeInactive: true).Where(IsInUse).OrderBy(item => item.index)];
        foreach (IPageListItem item in items) item.Node.Active = false;
        foreach (IPageListItem item in items)
        {
            if (IsInUse(item))
            {
                item.Node.Active = item.index < count;
                // The entry before this one may have left it on its way.
                Tweens.Kill(item.Rect);
                _pageList.Place(item.index);
                Vector2 goal = item.Rect.AnchoredPosition;
                item.Rect.AnchoredPosition += axis * Way;
                item.Rect.MoveAnchoredTo(goal, SecondsEach);
            }
            yield return Wait.Seconds(SecondsEach);
        }
        _pageList.Inertia = true;
    }

    /// <summary>Spare cells lie among the others and still know their last row.</summary>
    private bool IsInUse(IPageListItem item) => _pageList.GetItemByIndex(item.index) == item.Node;
}
