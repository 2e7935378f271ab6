using System.Numerics;

namespace Valley.Art;

/// <summary>Chests with bands and a round lid; each has its own lock.</summary>
internal static class Chests
{
    private const float LidRadius = 0.38f;

    public static ShapeBuilder Make(uint wood, uint band, Action<ShapeBuilder> sign, float size = 1)
    {
        ShapeBuilder b = new ShapeBuilder(5).Shade(0, 0.5f, 0.68f);
        using var _ = b.Turn(0, 24, 0).Stretch(size).Group();
        b.Paint(wood).At(0, 0.32f, 0).Box(1.16f, 0.6f, 0.76f, 0.05f);
        b.Paint(band).At(0, 0.62f, 0).Box(1.2f, 0.09f, 0.8f, 0.02f);
        Lid(b.Paint(wood), 0, LidRadius, 1.14f);
        foreach (int s in Palette.Both)
        {
            b.Paint(band).At(0.46f * s, 0.32f, 0).Box(0.15f, 0.64f, 0.81f, 0.03f);
            Lid(b, 0.46f * s, LidRadius + 0.03f, 0.15f);
        }
        b.Paint(band).At(0, 0.6f, 0.4f).Box(0.28f, 0.32f, 0.08f, 0.03f);
        using var front = b.At(0, 0.6f, 0.47f).Group();
        sign(b);
        return b;
    }

    /// <summary>Half a cylinder lying along x on top of the chest.</summary>
    private static void Lid(ShapeBuilder b, float x, float radius, float length)
    {
        const int sides = 7;
        const float height = 0.64f;
        for (int i = 0; i < sides; i++)
        {
            b.Quad(At(i, -1), At(i, 1), At(i + 1, 1), At(i + 1, -1));
            foreach (int s in Palette.Both)
                b.Triangle(new Vector3(x + length / 2 * s, height, 0), At(s > 0 ? i + 1 : i, s), At(s > 0 ? i : i + 1, s));
        }

        Vector3 At(int side, int end)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * side / sides);
            return new Vector3(x + length / 2 * end, height + sin * radius, cos * radius);
        }
    }
}
