/*
 * Lets a drag scroll the list until its vertical travel reaches offsetY, then locks the list and
 * moves dragItem instead. OnBeginDrag resets the travel and the lock, OnDrag adds up and decides,
 * and OnEndDrag puts a lifted cell back into the content. The owner has to set dragItem, without
 * which a drag only scrolls.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>A list out of which a cell can be pulled: up or down while the list scrolls sideways.</summary>
public sealed partial class IPageListDrag : IPageList
{
    private Action<PointerEvent>? _dragBeginAction, _dragIngAction, _dragEndAction;
    private Vector3 _originalPos;
    private float _dragY;
    private bool _isLocked;

    /// <summary>Pixels that lift the cell.</summary>
    public float offsetY { get; set; } = 50;

    /// <summary>Where a lifted cell hangs meanwhile.</summary>
    public Node? dragParent { get; set; }

    /// <summary>The cell under the pointer; the owner tells.</summary>
    [NotSaved]
    public Node? dragItem { get; set; }

    public void RegisterDragBeginAction(Action<PointerEvent>? action) => _dragBeginAction = action;
    public void RegisterDragIngAction(Action<PointerEvent>? action) => _dragIngAction = action;
    public void RegisterDragEndAction(Action<PointerEvent>? action) => _dragEndAction = action;
    public void SetDragParent(Node? parent) => dragParent = parent;
    public void SetDragItem(Node? item) => dragItem = item;
    public void SetOffset(float offset) => offsetY = offset;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        // Comes for every drag, even one that only scrolls, while the end action comes only after
        // a cell was lifted.
        _dragBeginAction?.Invoke(pointer);
        _isLocked = false;
        _dragY = 0;
    }

    public override void OnDrag(PointerEvent pointer)
    {
        if (_isLocked)
        {
            // Returning without the base call keeps the list still while the cell moves.
            SetDragItemPosition(pointer);
            return;
        }
        if (dragItem)
        {
            _dragY += pointer.Delta.Y;
            // The travel is signed: with 50, steps of 30 and 25 lift the cell, but 30 and -20
            // leave 10. The place is noted while the cell still has its old parent.
            if (MathF.Abs(_dragY) >= offsetY) (_originalPos, _isLocked) = (dragItem.LocalPosition, true);
        }
        base.OnDrag(pointer);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        if (_isLocked && dragItem)
        {
            // The parent comes first, since _originalPos is a place within it.
            dragItem.SetParent(Content!.Node, keepWorld: true);
            dragItem.LocalPosition = _originalPos;
            _dragEndAction?.Invoke(pointer);
        }
        _isLocked = false;
    }

    public void SetDragItemPosition(PointerEvent pointer)
    {
        if (!dragItem) return;
        if (dragParent) dragItem.SetParent(dragParent, keepWorld: true);
        // An action of the owner replaces the movement here entirely, so it has to move the cell
        // itself.
        if (_dragIngAction is not null) _dragIngAction(pointer);
        else Follow(pointer);
    }

    /// <summary>By as many units as lie under the way of the pointer.</summary>
    private void Follow(PointerEvent pointer)
    {
        if (!Rect.TryScreenToWorld(pointer.Position, pointer.PressCamera, out Vector3 now)) return;
        if (!Rect.TryScreenToWorld(pointer.Position - pointer.Delta, pointer.PressCamera, out Vector3 before)) return;
        // Adding the difference keeps the spot where the cell was gripped under the pointer; if
        // either point can't be converted, the cell stays put for this event.
        dragItem!.Position += now - before;
        dragItem.LocalPosition = dragItem.LocalPosition with { Z = 0 };
    }
}
