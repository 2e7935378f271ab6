/*
 * Scrolls like a plain list until the pointer has moved far enough up or down over a named cell,
 * then locks and moves that cell instead. OnBeginDrag resets the state, OnDrag measures and locks,
 * and OnEndDrag puts the cell back and tells the owner. The owner has to set dragItem; without it
 * nothing is ever lifted.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A list out of which a cell can be pulled: up or down while the list scrolls sideways.</summary>
public sealed class IPageListDrag : IPageList
{
    private Action<PointerEvent>? dragBeginAction, dragIngAction, dragEndAction;
    /// <summary>
    /// Relative to the content, taken at the moment of the lock.
    /// </summary>
    private Vector3 originalPos;
    private float dragY;
    private bool isLock;

    /// <summary>Pixels that lift the cell.</summary>
    public float offsetY { get; set; } = 50;

    /// <summary>Where a lifted cell hangs meanwhile.</summary>
    public Node? dragParent { get; set; }

    /// <summary>The cell under the pointer; the owner tells.</summary>
    [NotSaved]
    public Node? dragItem { get; set; }

    /// <summary>
    /// Each of the three holds one action: a new one replaces the last, and null removes it.
    /// </summary>
    public void RegisterDragBeginAction(Action<PointerEvent>? action) => dragBeginAction = action;
    public void RegisterDragIngAction(Action<PointerEvent>? action) => dragIngAction = action;
    public void RegisterDragEndAction(Action<PointerEvent>? action) => dragEndAction = action;
    public void SetDragParent(Node? parent) => dragParent = parent;
    public void SetDragItem(Node? item) => dragItem = item;
    public void SetOffset(float offset) => offsetY = offset;

    public bool GetLockState() => isLock;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        // Called for every drag, lifted or not, and early enough for the owner to name dragItem
        // before the first move.
        dragBeginAction?.Invoke(pointer);
        isLock = false;
        dragY = 0;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (isLock)
        {
            SetDragItemPosition(pointer);
            return;
        }
        if (dragItem)
        {
            // The sum is signed, so up and down cancel out. With an offset of 50, moves of 20, 20
            // and 15 make 55 and lock; that third event still scrolls, and the next one moves the
            // cell.
            dragY += pointer.Delta.Y;
            if (MathF.Abs(dragY) >= offsetY) (originalPos, isLock) = (dragItem.LocalPosition, true);
        }
        base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        if (isLock && dragItem)
        {
            // The parent comes first, because originalPos only has meaning inside the content.
            dragItem.SetParent(Content!.Node, keepWorld: true);
            dragItem.LocalPosition = originalPos;
            dragEndAction?.Invoke(pointer);
        }
        isLock = false;
    }

    public void SetDragItemPosition(PointerEvent pointer)
    {
        if (!dragItem) return;
        if (dragParent) dragItem.SetParent(dragParent, keepWorld: true);
        // An owner's action replaces the built-in following, so it must move the cell itself.
        if (dragIngAction is not null) dragIngAction(pointer);
        else Follow(pointer);
    }

    /// <summary>By as many units as lie under the way of the pointer.</summary>
    private void Follow(PointerEvent pointer)
    {
        // Moving by the difference of two points keeps the cell from jumping to the pointer. If
        // either point can't be found, this step is skipped.
        if (!Rect.TryScreenToWorld(pointer.Position, pointer.PressCamera, out Vector3 now)) return;
        if (!Rect.TryScreenToWorld(pointer.Position - pointer.Delta, pointer.PressCamera, out Vector3 before)) return;
        dragItem!.Position += now - before;
        dragItem.LocalPosition = dragItem.LocalPosition with { Z = 0 };
    }
}
