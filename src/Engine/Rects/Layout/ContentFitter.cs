using System.Numerics;

namespace Valley.Engine;

/// <summary>Makes its rectangle as large as the text, the sprite or the layout group on the same node wants to be.</summary>
public sealed class ContentFitter : InterfaceBehaviour, ILayout
{
    public bool FitWidth { get; set; } = true;
    public bool FitHeight { get; set; } = true;

    public void Arrange()
    {
        if (FitWidth) Rect.SetSize(Axis.Horizontal, FindSize().X);
        // The height of a text hangs on its width.
        if (FitHeight) Rect.SetSize(Axis.Vertical, FindSize().Y);
    }

    protected internal override void OnEnabled() => LayoutQueue.Changed(Rect);

    internal Vector2 FindSize()
    {
        Vector2 wanted = Vector2.Zero;
        foreach (Component component in Node.ComponentList)
            if (component is IMeasured measured) wanted = Vector2.Max(wanted, measured.PreferredSize);
        return new Vector2(FitWidth ? wanted.X : Rect.Width, FitHeight ? wanted.Y : Rect.Height);
    }
}
