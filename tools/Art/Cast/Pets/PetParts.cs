using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What knee-high companions have in common.</summary>
internal static class PetParts
{
    public static ShapeBuilder Start() => new ShapeBuilder().Shade(0, 0.5f, 0.62f);

    public static Bone Limb(int side, bool isFront) => isFront ? HeroBody.ArmOf(side) : HeroBody.LegOf(side);

    /// <summary>The side shows on the collar.</summary>
    public static void Collar(ShapeBuilder b, float height, float ahead, float radius) =>
        b.PaintSide().At(0, height, ahead).Turn(70, 0, 0).Ring(radius, 0.05f, 8);

    public static void Eyes(ShapeBuilder b, float apart, float height, float size)
    {
        size *= 1.25f;
        foreach (int s in Palette.Both)
        {
            using ShapeBuilder.GroupEnd _ = OnFace(b, Palette.Ink, apart * s, height, size, size * 1.5f);
            b.Paint(Palette.White, 0.5f).At(-size * 0.18f, size * 0.35f, 0).Box(size * 0.42f, size * 0.48f, 0.02f, 0);
            b.Paint(0x8a78a8).At(size * 0.12f, -size * 0.42f, 0).Box(size * 0.5f, size * 0.28f, 0.015f, 0);
        }
    }

    /// <summary>
    /// A plate that lies on what the bone carries so far, however round that is: a flat one would stand off at its rims. What
    /// the using block makes lies on the plate.
    /// </summary>
    public static ShapeBuilder.GroupEnd OnFace(ShapeBuilder b, uint color, float x, float y, float wide, float high)
    {
        const float ahead = 2, thick = 0.025f;
        (float right, float up) = (wide / 2, high / 2);
        float aside = MathF.Atan2(Front(x - right, y) - Front(x + right, y), wide) * Angles.ToDegrees,
            down = MathF.Atan2(Front(x, y + up) - Front(x, y - up), high) * Angles.ToDegrees, deepest = 0;
        ShapeBuilder.GroupEnd end = b.At(x, y, Front(x, y)).Turn(down, aside, 0).At(0, 0, thick).Group();
        foreach (int s in Palette.Both)
            foreach (int t in Palette.Both) deepest = MathF.Min(deepest, Front(right * s, up * t));
        if (!float.IsFinite(deepest)) throw new InvalidOperationException($"What lies at {x}, {y} reaches beyond the face.");
        b.Paint(color).At(0, 0, deepest / 2).Box(wide, high, -deepest, 0);
        return end;

        float Front(float x, float y) => ahead - b.WayBack(new Vector3(x, y, ahead));
    }
}
