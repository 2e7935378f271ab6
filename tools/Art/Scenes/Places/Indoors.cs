using System.Numerics;

namespace Valley.Art;

/// <summary>Boards, and what stands about in rooms and carts.</summary>
internal static class Indoors
{
    /// <summary>Boards side by side: each is as long as "along", together they cover "across".</summary>
    public static void Boards(ShapeBuilder b, Vector3 corner, Vector3 along, Vector3 across, int count, params uint[] colors)
    {
        const float joint = 0.05f;
        for (int i = 0; i < count; i++)
        {
            Vector3 from = corner + across * i / count, joined = corner + across * (i + 1 - joint) / count, to = corner + across * (i + 1) / count;
            Vector3 color = Palette.Rgb(colors[i % colors.Length]) * b.Between(0.88f, 1.06f);
            b.Paint(color).Quad(from, from + along, joined + along, joined);
            b.Paint(color * 0.35f).Quad(joined, joined + along, to + along, to);
        }
    }

    public static void Crate(ShapeBuilder b, float x, float y, float z, float size, float turn, uint wood = 0xa8743f)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, y + size / 2, z).Turn(0, turn, 0).Stretch(size).Group();
        b.Paint(Palette.Rgb(wood) * 0.72f).Box(0.92f, 0.92f, 0.92f, 0.01f);
        foreach (int side in Palette.Both)
        {
            foreach (int end in Palette.Both)
            {
                b.Paint(wood).At(0.44f * side, 0, 0.44f * end).Box(0.14f, 1, 0.14f, 0.02f);
                b.At(0, 0.44f * side, 0.44f * end).Box(1, 0.14f, 0.14f, 0.02f).At(0.44f * end, 0.44f * side, 0).Box(0.14f, 0.14f, 1, 0.02f);
            }
            b.Paint(wood).At(0, 0, 0.46f * side).Turn(0, 0, 45).Box(1.16f, 0.13f, 0.06f, 0.01f);
        }
    }

    public static void Barrel(ShapeBuilder b, float x, float y, float z, float size, uint wood = 0x9a6538)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, y, z).Stretch(size).Group();
        b.Paint(wood).Lathe(12, (0.34f, 0), (0.42f, 0.3f), (0.43f, 0.55f), (0.41f, 0.8f), (0.34f, 1.08f), (0.3f, 1.04f), (0, 1.04f));
        foreach (float height in new[] { 0.18f, 0.84f }) b.Paint(0x6d7890).Lathe(12, (0.4f, height), (0.43f, height + 0.02f), (0.435f, height + 0.1f), (0.4f, height + 0.12f));
    }

    public static void Sack(ShapeBuilder b, float x, float y, float z, float size, uint cloth = 0xd8bd8a)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, y, z).Turn(b.Between(-6, 6), b.Between(0, 90), b.Between(-6, 6)).Stretch(size).Group();
        b.Paint(cloth).Lathe(9, (0.4f, 0), (0.5f, 0.2f), (0.46f, 0.5f), (0.26f, 0.78f), (0.12f, 0.86f), (0.24f, 1.06f), (0, 0.98f));
        b.Paint(0x8a5b36).At(0, 0.86f, 0).Ring(0.13f, 0.035f, 8);
    }

    /// <summary>A lantern on its chain; its light hangs at this place.</summary>
    public static void Lantern(ShapeBuilder b, Vector3 at, float chain, uint light = 0xffc46a, float size = 1)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Stretch(size).Group();
        b.Paint(0x3a3446).At(0, 0.4f, 0).Lathe(4, (0.025f, 0), (0.025f, chain / size));
        b.Paint(0x4a4256).At(0, 0.28f, 0).Lathe(6, (0.3f, 0), (0.05f, 0.2f)).At(0, -0.34f, 0).Lathe(6, (0.2f, 0), (0.24f, 0.06f), (0, 0.06f));
        b.Paint(light, 1.8f).At(0, -0.26f, 0).Lathe(6, (0.17f, 0), (0.21f, 0.3f), (0.15f, 0.54f));
    }

    /// <summary>What one wins: a cup with two handles.</summary>
    public static void Cup(ShapeBuilder b, Vector3 at, float size, uint metal = Palette.Gold)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Stretch(size).Group();
        b.Paint(0x4a3048).At(0, 0.09f, 0).Box(0.62f, 0.18f, 0.62f, 0.03f);
        b.Paint(metal, 0.12f).Lathe(12, (0.26f, 0.18f), (0.2f, 0.26f), (0.07f, 0.36f), (0.07f, 0.5f), (0.22f, 0.6f), (0.4f, 0.86f), (0.44f, 1.22f), (0.48f, 1.26f), (0.4f, 1.26f), (0.3f, 0.9f));
        foreach (int side in Palette.Both)
            b.Tube(5, (0.4f * side, 1.14f, 0, 0.045f), (0.62f * side, 1.12f, 0, 0.045f), (0.66f * side, 0.9f, 0, 0.045f), (0.36f * side, 0.74f, 0, 0.045f));
        using ShapeBuilder.GroupEnd front = b.At(0, 0.98f, -0.45f).Turn(-12, 180, 0).Group();
        Signs.Star(b, 0xfff0b0, 0.16f);
    }

    /// <summary>A cloth that hangs down, with a point; its upper edge begins here.</summary>
    public static void Banner(ShapeBuilder b, Vector3 at, float width, float length, uint cloth, uint trim = Palette.Gold, float turn = 0)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn, 0).Group();
        float half = width / 2;
        b.Paint(trim).Plate(0.04f, 0, (-half, -length * 0.84f), (0, -length), (half, -length * 0.84f), (half, 0), (-half, 0));
        b.Paint(cloth).At(0, 0, -0.04f).Plate(0.05f, 0, (-half * 0.86f, -length * 0.81f), (0, -length * 0.95f), (half * 0.86f, -length * 0.81f), (half * 0.86f, 0), (-half * 0.86f, 0));
        b.Paint(Palette.Wood).Turn(0, 0, 90).Lathe(6, (0, -half * 1.15f), (0.06f, -half * 1.15f), (0.06f, half * 1.15f), (0, half * 1.15f));
    }
}
