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

    public static void Eyes(ShapeBuilder b, float apart, float height, float ahead, float size)
    {
        size *= 1.25f;
        foreach (int s in Palette.Both)
        {
            b.Paint(Palette.Ink).At(apart * s, height, ahead).Box(size, size * 1.5f, 0.05f, 0.01f);
            b.Paint(Palette.White, 0.5f).At(apart * s - size * 0.18f, height + size * 0.35f, ahead + 0.025f).Box(size * 0.42f, size * 0.48f, 0.02f, 0);
            b.Paint(0x8a78a8).At(apart * s + size * 0.12f, height - size * 0.42f, ahead + 0.022f).Box(size * 0.5f, size * 0.28f, 0.02f, 0);
        }
    }
}
