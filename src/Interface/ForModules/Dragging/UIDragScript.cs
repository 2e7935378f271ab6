using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Follows the pointer. Let go near the slot, it snaps in and reports; elsewhere it goes back to where it was.</summary>
public sealed class UIDragScript : InterfaceBehaviour, IBeginDrag, IDrag, IEndDrag, IPointerEnter
{
    /// <summary>Units around the slot.</summary>
    private const float Reach = 200;
    private const string DragEffect = "EFT_UI_CK3_idle_tuodong";

    private Vector3 _offset, _itemInitPos;
    private Rect _rt = null!;

    public Action<PointerEvent, Node>? OnDragHandler, OnBeginDragHandler, OnEndDragHandler, OnPointEnter;

    /// <summary>Whether the point that was grabbed stays under the pointer, and not the middle.</summary>
    public bool m_isPrecision { get; set; }

    /// <summary>The slot, in the space of the parent.</summary>
    [NotSaved]
    public Vector3 m_centerPoint { get; set; }

    public string GetDragItemName() => Node.Name;

    protected override void OnStart()
    {
        _rt = Rect;
        m_centerPoint = Vector3.Zero;
        _itemInitPos = Node.LocalPosition;
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        bool isHit = _rt.TryScreenToWorld(pointer.Position, pointer.PressCamera, out Vector3 point);
        _offset = m_isPrecision && isHit ? Node.Position - point : Vector3.Zero;
        Follow(pointer);
        OnBeginDragHandler?.Invoke(pointer, Node);
    }

    public void OnDrag(PointerEvent pointer)
    {
        Follow(pointer);
        OnDragHandler?.Invoke(pointer, Node);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        Follow(pointer);
        if (Node.Find(DragEffect) is { } effect) effect.Active = false;
        if (Vector3.Distance(Node.LocalPosition, m_centerPoint) > Reach)
        {
            Node.LocalPosition = _itemInitPos;
            return;
        }
        Node.LocalPosition = m_centerPoint;
        OnEndDragHandler?.Invoke(pointer, Node);
    }

    public void OnPointerEnter(PointerEvent pointer) => OnPointEnter?.Invoke(pointer, Node);

    private void Follow(PointerEvent pointer)
    {
        if (_rt.TryScreenToWorld(pointer.Position, pointer.PressCamera, out Vector3 point)) Node.Position = point + _offset;
    }
}
