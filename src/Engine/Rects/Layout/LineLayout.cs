using System.Numerics;

namespace Valley.Engine;

/// <summary>What rows and columns share: both place their children along one axis.</summary>
public abstract class LineLayout(Axis axis) : LayoutGroup
{
    private float _spacing;
    private bool _stretch;

    /// <summary>What stays free between two children.</summary>
    public float Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    /// <summary>Whether the children fill the room across the line.</summary>
    public bool Stretch
    {
        get => _stretch;
        set => Change(ref _stretch, value);
    }

    public override Vector2 PreferredSize => Measure() + new Vector2(Padding.Horizontal, Padding.Vertical);

    private bool IsRow => axis == Axis.Horizontal;

    public override void Arrange()
    {
        if (_stretch) StretchChildren();
        Vector2 needed = Measure();
        Vector2 at = FindStart(needed);
        foreach (Node child in Node.ChildList)
        {
            if (child is not { Active: true, Rect: { } rect }) continue;
            Vector2 size = SizeOf(rect);
            Vector2 across = (needed - size) * Align.ToShare() * (IsRow ? Vector2.UnitY : Vector2.UnitX);
            Place(rect, at + across, size);
            at += (size + new Vector2(_spacing)) * (IsRow ? Vector2.UnitX : Vector2.UnitY);
        }
    }

    private void StretchChildren()
    {
        foreach (Node child in Node.ChildList)
        {
            if (child is not { Active: true, Rect: { } rect }) continue;
            if (IsRow) rect.SetSize(Axis.Vertical, Rect.Height - Padding.Vertical);
            else rect.SetSize(Axis.Horizontal, Rect.Width - Padding.Horizontal);
        }
    }

    private Vector2 Measure()
    {
        float along = Math.Max(0, CountChildren() - 1) * _spacing, across = 0;
        foreach (Node child in Node.ChildList)
        {
            if (child is not { Active: true, Rect: { } rect }) continue;
            Vector2 size = SizeOf(rect);
            along += IsRow ? size.X : size.Y;
            across = Math.Max(across, IsRow ? size.Y : size.X);
        }
        return IsRow ? new Vector2(along, across) : new Vector2(across, along);
    }
}
