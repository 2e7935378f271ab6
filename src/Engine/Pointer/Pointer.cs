using System.Numerics;

namespace Valley.Engine;

/// <summary>One touch from press to release.</summary>
internal sealed class Pointer(Touch began)
{
    private readonly PointerEvent _event = new() { PointerId = began.Id, Position = began.Position, PressPosition = began.Position };

    /// <summary>The node that was told that the pointer entered it.</summary>
    private Node? _over;

    /// <summary>The nodes that were pressed, each for its kind of event.</summary>
    private Node? _released, _clicked, _dragged;

    /// <summary>What was pressed and let go without a move; it may have opened something at the press already.</summary>
    public Node? FindTapped(Touch ended) => Vector2.Distance(ended.Position, _event.PressPosition) < Pointers.DragThreshold ? _event.Pressed : null;

    /// <summary>Buttons take part in different kinds of events: the nearest node that takes any.</summary>
    public static Node? FindPressed(Node? node) =>
        Deeper(Pointers.FindHandler<IPointerDown>(node), Deeper(Pointers.FindHandler<IPointerClick>(node), Pointers.FindHandler<IPointerUp>(node)));

    public void Follow(Touch touch)
    {
        _event.Position = touch.Position;
        _event.Delta = touch.Delta;
        PointerHit? hit = HitTest.Foremost(touch.Position);
        _event.Current = hit?.Node;
        MoveOver(FindOver(hit?.Node));
        if (touch.Phase == TouchPhase.Began) Press(hit);
        else Drag();
        if (touch.Phase == TouchPhase.Ended) Release();
    }

    private void Press(PointerHit? hit)
    {
        Node? node = hit?.Node, down = Pointers.FindHandler<IPointerDown>(node);
        _released = Pointers.FindHandler<IPointerUp>(node);
        _clicked = Pointers.FindHandler<IPointerClick>(node);
        _dragged = Pointers.FindHandler<IDrag>(node);
        _event.PressCamera = hit?.Canvas.Camera;
        _event.Pressed = FindPressed(node);
        Pointers.Send<IDragPressed>(_dragged, _event, static (it, pointer) => it.OnDragPressed(pointer));
        Pointers.Send<IPointerDown>(down, _event, static (it, pointer) => it.OnPointerDown(pointer));
    }

    private void Drag()
    {
        if (!_dragged || _event.Delta == Vector2.Zero) return;
        if (!_event.dragging)
        {
            if (Vector2.Distance(_event.Position, _event.PressPosition) < Pointers.DragThreshold) return;
            _event.dragging = true;
            Pointers.Send<IBeginDrag>(_dragged, _event, static (it, pointer) => it.OnBeginDrag(pointer));
        }
        Pointers.Send<IDrag>(_dragged, _event, static (it, pointer) => it.OnDrag(pointer));
    }

    private void Release()
    {
        Pointers.Send<IPointerUp>(_released, _event, static (it, pointer) => it.OnPointerUp(pointer));
        if (_clicked && Pointers.FindHandler<IPointerClick>(_event.Current) == _clicked)
            Pointers.Send<IPointerClick>(_clicked, _event, static (it, pointer) => it.OnPointerClick(pointer));
        if (_event.dragging)
        {
            Pointers.Send<IEndDrag>(_dragged, _event, static (it, pointer) => it.OnEndDrag(pointer));
            _event.dragging = false;
        }
        MoveOver(null);
    }

    /// <summary>Enter and exit follow the pointer, also when it is the node that moves away.</summary>
    private void MoveOver(Node? node)
    {
        if (node == _over) return;
        Node? left = _over;
        _over = node;
        Pointers.Send<IPointerExit>(left, _event, static (it, pointer) => it.OnPointerExit(pointer));
        Pointers.Send<IPointerEnter>(node, _event, static (it, pointer) => it.OnPointerEnter(pointer));
    }

    private static Node? FindOver(Node? node) =>
        Deeper(Pointers.FindHandler<IPointerEnter>(node), Pointers.FindHandler<IPointerExit>(node));

    /// <summary>Of two nodes on the way up from the same one the nearer.</summary>
    private static Node? Deeper(Node? a, Node? b) => a is null || b is not null && b.IsBelow(a) ? b : a;
}
