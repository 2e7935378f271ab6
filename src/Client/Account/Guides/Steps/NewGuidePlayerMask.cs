using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Darkens everything but one place.</summary>
[Needs(typeof(Image))]
public sealed class NewGuidePlayerMask : InterfaceBehaviour
{
    private const int Pixels = 32;

    private static Texture? _whole;

    /// <summary>How far the hole reaches beyond what it shows.</summary>
    public float Margin { get; set; } = 12;

    /// <param name="target">Nothing: all is dark.</param>
    /// <returns>The hole, measured from the middle of the screen.</returns>
    public Area SetMask(Rect? target)
    {
        // A caption stands for its whole button.
        Area hole = target is null ? default : PlaceOf(target.Node.GetInParents<IButton>()?.Rect ?? target);
        Vector2 min = (hole.Min - Rect.LocalArea.Min) / Rect.Size, max = min + hole.Size / Rect.Size;
        Material material = Need<Image>().Material!.Copy();
        material.SetVector("_MaskRect", new Vector4(min, max.X, max.Y));
        material.SetTexture("_Mask", _whole ??= new Texture(Pixels, Pixels, [.. Enumerable.Repeat(byte.MaxValue, Pixels * Pixels * 4)]));
        Need<Image>().Material = material;
        return hole;
    }

    private Area PlaceOf(Rect target)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        Vector3 lower = Node.ToLocal(corners[0]), upper = Node.ToLocal(corners[2]);
        Vector2 from = new Vector2(lower.X, lower.Y) - new Vector2(Margin), to = new Vector2(upper.X, upper.Y) + new Vector2(Margin);
        return new Area(from, to - from);
    }
}
