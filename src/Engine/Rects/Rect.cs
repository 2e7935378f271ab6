using System.Numerics;

namespace Valley.Engine;

public enum Edge { Left, Right, Top, Bottom }

public enum Axis { Horizontal, Vertical }

/// <summary>
/// The rectangle of an interface node. Its anchors are fractions of the parent's rectangle; what lies between them
/// stretches with the parent, <see cref="SizeDelta"/> is added to that.
/// </summary>
public sealed partial class Rect : Component
{
    private Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f);
    private Vector2 _anchoredPosition, _sizeDelta = new(100);
    private Vector2 _size, _localPivot;
    private bool _sizeIsStale = true, _pivotIsStale = true;

    public Vector2 AnchorMin { get => _anchorMin; set => WriteShape(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => WriteShape(ref _anchorMax, value); }
    public Vector2 Pivot { get => _pivot; set => WriteShape(ref _pivot, value); }

    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set
        {
            if (_anchoredPosition == value) return;
            _anchoredPosition = value;
            _pivotIsStale = true;
            Node?.InvalidatePlace();
        }
    }

    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            if (_sizeDelta == value) return;
            // Counted at once: a graphic rebuilds its mesh even if the size is put back within the same frame.
            SizeVersion++;
            WriteShape(ref _sizeDelta, value);
        }
    }

    /// <summary>Counts the changes of the size.</summary>
    public int SizeVersion { get; private set; }

    public Vector2 Size
    {
        get
        {
            if (_sizeIsStale) MeasureSize();
            return _size;
        }
    }

    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>The rectangle in the node's own space, whose origin is the pivot.</summary>
    public Area LocalArea => new(-_pivot * Size, Size);

    /// <summary>The pivot measured from the parent's pivot.</summary>
    internal Vector2 LocalPivot
    {
        get
        {
            if (!_pivotIsStale) return _localPivot;
            _pivotIsStale = false;
            Rect? parent = Node.Parent?.Rect;
            Vector2 space = parent?.Size ?? Vector2.Zero;
            Vector2 corner = parent is null ? Vector2.Zero : -parent._pivot * space;
            return _localPivot = corner + Vector2.Lerp(_anchorMin, _anchorMax, _pivot) * space + _anchoredPosition;
        }
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Area area = LocalArea;
        corners[0] = Node.ToWorld(new Vector3(area.Min, 0));
        corners[1] = Node.ToWorld(new Vector3(area.X, area.Y + area.Height, 0));
        corners[2] = Node.ToWorld(new Vector3(area.Max, 0));
        corners[3] = Node.ToWorld(new Vector3(area.X + area.Width, area.Y, 0));
    }

    /// <summary>Sets the size along one axis and keeps the anchors.</summary>
    public void SetSize(Axis axis, float size)
    {
        Vector2 parent = Node.Parent?.Rect?.Size ?? Vector2.Zero;
        SizeDelta = axis == Axis.Horizontal
            ? _sizeDelta with { X = size - (_anchorMax.X - _anchorMin.X) * parent.X }
            : _sizeDelta with { Y = size - (_anchorMax.Y - _anchorMin.Y) * parent.Y };
    }

    public void SetSize(Vector2 size)
    {
        SetSize(Axis.Horizontal, size.X);
        SetSize(Axis.Vertical, size.Y);
    }

    /// <summary>Stretches the rectangle over its whole parent.</summary>
    public void Fill()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        AnchoredPosition = Vector2.Zero;
        SizeDelta = Vector2.Zero;
    }

    private bool Stretches => _anchorMin != _anchorMax;

    private void MeasureSize()
    {
        _sizeIsStale = false;
        Vector2 space = Stretches ? Node.Parent?.Rect?.Size ?? Vector2.Zero : Vector2.Zero;
        Vector2 size = _sizeDelta + (_anchorMax - _anchorMin) * space;
        if (size == _size) return;
        _size = size;
        SizeVersion++;
    }

    private void WriteShape(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        if (Node is null) return;
        Invalidate();
        LayoutQueue.Changed(this);
    }

    /// <summary>The size and place of this rectangle have to be measured again, and of all below that depends on them.</summary>
    internal void Invalidate()
    {
        Node.InvalidatePlace();
        _pivotIsStale = true;
        InvalidateSize();
    }

    private void InvalidateSize()
    {
        // Whatever hangs on a stale size has been told when it became stale.
        if (_sizeIsStale) return;
        _sizeIsStale = true;
        foreach (Node child in Node.ChildList) child.Rect?.ParentChanged();
    }

    private void ParentChanged()
    {
        _pivotIsStale = true;
        if (!Stretches) return;
        InvalidateSize();
        LayoutQueue.Mark(Node);
    }

    internal void ChildrenChanged() => LayoutQueue.Changed(this);
}
