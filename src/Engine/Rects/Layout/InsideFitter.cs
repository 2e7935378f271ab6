using System.Numerics;

namespace Valley.Engine;

/// <summary>For a picture that stretches over its parent: it grows as far as its margins allow, keeps its shape and stays in their middle.</summary>
public sealed class InsideFitter : InterfaceBehaviour, ILayout
{
    /// <summary>Width by height. None: that of its picture, or a square.</summary>
    public float? Ratio { get; set; }

    /// <summary>Left and right, top and bottom together. None: those with which it was made; copies inherit them.</summary>
    public Vector2? Margins { get; set; }

    public void Arrange()
    {
        if (Node.Parent?.Rect is not { } space) return;
        Margins ??= -Rect.SizeDelta;
        Vector2 room = space.Size * (Rect.AnchorMax - Rect.AnchorMin) - Margins.Value;
        float ratio = Ratio ?? (Node.Get<Image>()?.Sprite is { } picture ? picture.Size.X / picture.Size.Y : 1);
        float height = MathF.Max(0, MathF.Min(room.Y, room.X / ratio));
        Rect.SetSize(new Vector2(height * ratio, height));
    }

    protected internal override void OnEnabled() => LayoutQueue.Changed(Rect);
}
