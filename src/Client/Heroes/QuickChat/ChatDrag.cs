/*
 * Carries a copy of a list cell under the pointer and reports on which slot it was let go. The
 * list calls Lift, Follow and Drop in the course of a drag, and they share _held, the copy, and
 * _row, the row it came from. Whether the thing may go into the slot is left to the drop callback.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Pulls emotes or voice lines out of a list and drops them into slots.</summary>
public sealed class ChatDrag
{
    private readonly IPageListDrag _list;
    private readonly IReadOnlyList<ChatSlot> _slots;
    private readonly Node _space;
    private readonly Action<int, int> _drop;

    private Node? _held;
    private int _row;

    /// <param name="space">Where the lifted thing hangs: above everything.</param>
    /// <param name="drop">Gets the row of the list and the slot.</param>
    public ChatDrag(IPageListDrag list, IReadOnlyList<ChatSlot> slots, Node space, Action<int, int> drop)
    {
        (_list, _slots, _space, _drop) = (list, slots, space, drop);
        list.SetOffset(0);
        list.SetDragParent(space);
        list.RegisterDragBeginAction(Lift);
        list.RegisterDragIngAction(Follow);
        list.RegisterDragEndAction(Drop);
    }

    private void Lift(PointerEvent pointer)
    {
        // Removes a copy that an earlier drag may have left behind.
        if (_held) _held.DestroyNow();
        _row = Enumerable.Range(0, _list.m_MaxCount).FirstOrDefault(index => IsPressed(index, pointer), -1);
        _held = _row < 0 ? null : _list.GetItemByIndex(_row)!.Copy(_space);
        _list.SetDragItem(_held);
        if (_held) Follow(pointer);
    }

    /// <summary>
    /// Tests where the press began, since the pointer may have left the cell by the time the drag
    /// is recognised. A row without a cell counts as not pressed.
    /// </summary>
    private bool IsPressed(int index, PointerEvent pointer) => _list.GetItemByIndex(index)?.Rect is { } cell
        && cell.TryScreenToLocal(pointer.PressPosition, pointer.PressCamera, out Vector2 point) && cell.LocalArea.Contains(point);

    private void Follow(PointerEvent pointer)
    {
        if (!_held || !_space.Rect!.TryScreenToWorld(pointer.Position, pointer.PressCamera, out Vector3 place)) return;
        // Moves by the distance from the cell's centre to the pointer, so the centre lies under it
        // wherever the pivot is: centre (10, 0) and pointer (50, 20) give a shift of (40, 20).
        _held.Position += place - _held.Rect!.Node.ToWorld(new Vector3(_held.Rect.LocalArea.Center, 0));
    }

    private void Drop(PointerEvent pointer)
    {
        if (_held) _held.DestroyNow();
        _list.SetDragItem(null);
        int slot = _slots.ToList().FindIndex(slot => slot.Contains(pointer));
        if (slot >= 0) _drop(_row, slot);
    }
}
