using System.Numerics;

namespace Valley.Engine;

/// <summary>Places the active children of its node one after another. Sizes are measured first, then places are given.</summary>
public abstract class LayoutGroup : InterfaceBehaviour, ILayout, IMeasured
{
    private Insets _padding;
    private Align _align;

    /// <summary>What stays free at the edges.</summary>
    public Insets Padding
    {
        get => _padding;
        set => Change(ref _padding, value);
    }

    /// <summary>Where the children stand when there is more room than they need.</summary>
    public Align Align
    {
        get => _align;
        set => Change(ref _align, value);
    }

    public abstract Vector2 PreferredSize { get; }

    public abstract void Arrange();

    protected internal override void OnEnabled() => LayoutQueue.Mark(Node);

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Node?.Rect is { } rect) LayoutQueue.Changed(rect);
    }

    protected int CountChildren()
    {
        int count = 0;
        foreach (Node child in Node.ChildList)
            if (child is { Active: true, Rect: not null }) count++;
        return count;
    }

    /// <summary>The upper left corner of the children, from that of the rectangle, y down.</summary>
    protected Vector2 FindStart(Vector2 needed)
    {
        Vector2 free = Rect.Size - new Vector2(_padding.Horizontal, _padding.Vertical) - needed;
        return new Vector2(_padding.Left, _padding.Top) + free * _align.ToShare();
    }

    /// <summary>Puts the upper left corner of a child there, y down.</summary>
    protected static void Place(Rect child, Vector2 corner, Vector2 size)
    {
        child.AnchorMin = child.AnchorMax = new Vector2(0, 1);
        child.SizeDelta = size;
        child.AnchoredPosition = new Vector2(corner.X + size.X * child.Pivot.X, -corner.Y - size.Y * (1 - child.Pivot.Y));
    }

    /// <summary>The size that a child has or, if a fitter decides it, will have.</summary>
    protected static Vector2 SizeOf(Rect child) => child.Get<ContentFitter>() is { Enabled: true } fitter ? fitter.FindSize() : child.Size;
}
