using System.Numerics;

namespace Valley.Engine;

/// <summary>One touch from press to release.</summary>
internal sealed class Pointer(Touch began)
{
    private readonly PointerEvent _event = new() { PointerId = began.Id, Position = began.Position, PressPosition = began.Position };

    /// <summary>The node that was told that the pointer entered it.</summary>
    private Node? _over;
    private Node? _dragged;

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
        _event.PressCamera = hit?.Canvas.Camera;
        _event.Pressed = FindPressed(hit?.Node);
        _dragged = Pointers.FindHandler<IDrag>(hit?.Node);
        Pointers.Send<IPointerDown>(_event.Pressed, _event, static (it, pointer) => it.OnPointerDown(pointer));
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
        Node? pressed = _event.Pressed;
        Pointers.Send<IPointerUp>(pressed, _event, static (it, pointer) => it.OnPointerUp(pointer));
        if (pressed && FindPressed(_event.Current) == pressed)
            Pointers.Send<IPointerClick>(pressed, _event, static (it, pointer) => it.OnPointerClick(pointer));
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

    private static Node? FindPressed(Node? node) =>
        Pointers.FindHandler<IPointerDown>(node) ?? Pointers.FindHandler<IPointerClick>(node) ?? Pointers.FindHandler<IPointerUp>(node);

    private static Node? FindOver(Node? node)
    {
        Node? entered = Pointers.FindHandler<IPointerEnter>(node), left = Pointers.FindHandler<IPointerExit>(node);
        if (entered is null || left is null) return entered ?? left;
        return entered.IsBelow(left) ? entered : left;
    }
}
