using System.Numerics;

namespace Valley.Engine;

/// <summary>Covers its parent, whatever shape that has, and keeps its own: for the picture behind a window. Needs anchors that fill.</summary>
public sealed class CoverFitter : InterfaceBehaviour, ILayout
{
    /// <summary>Width by height.</summary>
    public float Ratio { get; set; } = 16f / 9;

    public void Arrange()
    {
        Vector2 room = Node.Parent?.Rect?.Size ?? Vector2.Zero;
        Rect.SetSize(new Vector2(Math.Max(room.X, room.Y * Ratio), Math.Max(room.Y, room.X / Ratio)));
    }

    protected internal override void OnEnabled() => LayoutQueue.Mark(Node);
}
