using System.Numerics;

namespace Valley.Engine;

/// <summary>The height of its rectangle controls the width.</summary>
public sealed class AspectFitter : InterfaceBehaviour, ILayout
{
    private float _ratio = 1;

    /// <summary>Width by height.</summary>
    public float Ratio
    {
        get => _ratio;
        set
        {
            _ratio = value;
            if (Node is not null) LayoutQueue.Mark(Node);
        }
    }

    /// <summary>Grows over the whole parent, as a picture behind a window does; else the height decides.</summary>
    public bool Covers { get; set; }

    public void Arrange()
    {
        if (!Covers)
        {
            Rect.SetSize(Axis.Horizontal, Rect.Height * _ratio);
            return;
        }
        if (Node.Parent?.Rect is not { } space) return;
        // Only what stretches hears that its parent has changed.
        (Rect.AnchorMin, Rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        float height = MathF.Max(space.Height, space.Width / _ratio);
        Rect.SetSize(new Vector2(height * _ratio, height));
    }

    protected internal override void OnEnabled() => LayoutQueue.Changed(Rect);
}
