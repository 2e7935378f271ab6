using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// For a strip that scrolls sideways or a whole pop-up, made for one height and stretching over its parent: where that is
/// higher, it is shown larger and so much less of its length; a row of things only until it fills that length. Where its parent is very wide, it stays together in the middle.
/// </summary>
public sealed class TallFitter : InterfaceBehaviour, ILayout
{
    /// <summary>For which its parts are made.</summary>
    public float Height { get; set; } = 1080;

    public float Most { get; set; } = 1.34f;

    public float Widest { get; set; } = float.MaxValue;

    /// <summary>Left and right, top and bottom together. None: those with which it was made; copies inherit them.</summary>
    public Vector2? Margins { get; set; }

    public void Arrange()
    {
        if (Node.Parent?.Rect is not { } space) return;
        Margins ??= -Rect.SizeDelta;
        Vector2 room = space.Size * (Rect.AnchorMax - Rect.AnchorMin) - Margins.Value;
        float length = Node.Get<LayoutGroup>() is { } row ? row.PreferredSize.X : 0;
        float scale = Math.Clamp(MathF.Min(room.Y / Height, length > 0 ? room.X / length : Most), 1, Most);
        Rect.SetSize(new Vector2(MathF.Min(room.X, Widest), room.Y) / scale);
        Node.LocalScale = new Vector3(scale, scale, 1);
    }

    protected internal override void OnEnabled() => LayoutQueue.Changed(Rect);
}
