using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Pulls emotes or voice lines out of a list and drops them into slots.</summary>
public sealed class ChatDrag
{
    private readonly IPageListDrag list;
    private readonly IReadOnlyList<ChatSlot> slots;
    private readonly Node space;
    private readonly Action<int, int> drop;

    private Node? held;
    private int row;

    /// <param name="space">Where the lifted thing hangs: above everything.</param>
    /// <param name="drop">Gets the row of the list and the slot.</param>
    public ChatDrag(IPageListDrag list, IReadOnlyList<ChatSlot> slots, Node space, Action<int, int> drop)
    {
        (this.list, this.slots, this.space, this.drop) = (list, slots, space, drop);
        list.SetOffset(0);
        list.SetDragParent(space);
        list.RegisterDragBeginAction(Lift);
        list.RegisterDragIngAction(Follow);
        list.RegisterDragEndAction(Drop);
    }

    private void Lift(PointerEvent pointer)
    {
        if (held) held.DestroyNow();
        row = Enumerable.Range(0, list.m_MaxCount).FirstOrDefault(index => IsPressed(index, pointer), -1);
        held = row < 0 ? null : list.GetItemByIndex(row)!.Copy(space);
        list.SetDragItem(held);
        if (held) Follow(pointer);
    }

    private bool IsPressed(int index, PointerEvent pointer) => list.GetItemByIndex(index)?.Rect is { } cell
        && cell.TryScreenToLocal(pointer.PressPosition, pointer.PressCamera, out Vector2 point) && cell.LocalArea.Contains(point);

    private void Follow(PointerEvent pointer)
    {
        if (!held || !space.Rect!.TryScreenToWorld(pointer.Position, pointer.PressCamera, out Vector3 place)) return;
        held.Position += place - held.Rect!.Node.ToWorld(new Vector3(held.Rect.LocalArea.Center, 0));
    }

    private void Drop(PointerEvent pointer)
    {
        if (held) held.DestroyNow();
        list.SetDragItem(null);
        int slot = slots.ToList().FindIndex(slot => slot.Contains(pointer));
        if (slot >= 0) drop(row, slot);
    }
}
