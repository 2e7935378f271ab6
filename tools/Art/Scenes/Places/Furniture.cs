using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What stands about in places. Every call adds one thing, with its front to the viewer.</summary>
internal static class Furniture
{
    private static readonly uint[] _covers = [0xb8483c, 0x3f6fb4, 0x3f9468, 0xc8963c, 0x7a54a8, 0xd8c8a0];

    /// <summary>A case with boards; on each of them lies what the caller puts there, from its left end on.</summary>
    public static void Shelves(ShapeBuilder b, float x, float wide, int boards, uint wood, Action<ShapeBuilder, float> fill)
    {
        const float high = 1.5f, deep = 0.7f;
        using ShapeBuilder.GroupEnd _ = b.At(x, 0, Rooms.Wall - deep / 2).Group();
        b.Paint(Palette.Rgb(wood) * 0.55f).At(0, boards * high / 2, deep / 2 - 0.04f).Box(wide, boards * high, 0.08f, 0);
        b.Paint(wood);
        foreach (int side in Palette.Both) b.At(wide / 2 * side, boards * high / 2 + 0.1f, 0).Box(0.2f, boards * high + 0.3f, deep, 0.04f);
        for (int i = 0; i <= boards; i++) b.Paint(wood).At(0, i * high + 0.08f, 0).Box(wide, 0.16f, deep + 0.06f, 0.03f);
        b.Paint(wood).At(0, boards * high + 0.26f, 0).Box(wide + 0.4f, 0.22f, deep + 0.2f, 0.05f);
        for (int i = 0; i < boards; i++)
            using (b.At(-wide / 2 + 0.16f, i * high + 0.16f, 0).Group()) fill(b, wide - 0.32f);
    }

    /// <summary>Books side by side, some of them leaning, with gaps.</summary>
    public static void Books(ShapeBuilder b, float wide)
    {
        for (float x = 0.1f; x < wide - 0.2f;)
        {
            float thick = b.Between(0.14f, 0.26f), high = b.Between(0.8f, 1.15f);
            if (b.Between(0, 1) < 0.07f)
            {
                x += b.Between(0.2f, 0.5f);
                continue;
            }
            using (b.At(x + thick / 2, 0, -0.05f).Turn(0, 0, b.Between(0, 1) < 0.1f ? 9 : 0).Group())
            {
                b.Paint(Palette.Rgb(b.Pick(_covers)) * b.Between(0.85f, 1.05f)).At(0, high / 2, 0).Box(thick, high, 0.5f, 0.02f);
                b.Paint(Palette.Gold).At(0, high * 0.78f, -0.01f).Box(thick + 0.01f, 0.05f, 0.5f, 0);
            }
            x += thick + 0.015f;
        }
    }

    /// <summary>Books that lie on each other.</summary>
    public static void Pile(ShapeBuilder b, Vector3 at, int count)
    {
        for (int i = 0; i < count; i++)
            using (b.At(at + new Vector3(0, i * 0.2f, 0)).Turn(0, b.Between(-22, 22), 0).Group())
            {
                b.Paint(_covers[i % _covers.Length]).At(0, 0.1f, 0).Box(0.95f - i * 0.04f, 0.19f, 0.7f, 0.02f);
                b.Paint(Palette.Ivory).At(0, 0.1f, -0.03f).Box(0.88f - i * 0.04f, 0.13f, 0.7f, 0);
            }
    }

    public static void Table(ShapeBuilder b, Vector3 at, float wide, float deep, float high, uint wood)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        b.Shade(at.Y, high, 0.55f).Paint(wood);
        foreach (int x in Palette.Both)
            foreach (int z in Palette.Both) b.At((wide / 2 - 0.2f) * x, high / 2, (deep / 2 - 0.2f) * z).Box(0.2f, high, 0.2f, 0.04f);
        b.At(0, high, 0).Box(wide, 0.18f, deep, 0.05f);
        b.NoShade();
    }

    public static void Candle(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        b.Paint(Palette.Gold).Lathe(8, (0.2f, 0), (0.2f, 0.05f), (0.08f, 0.08f));
        b.Paint(Palette.White, 0.3f).Lathe(7, (0.09f, 0.05f), (0.08f, 0.5f), (0, 0.5f));
        b.Paint(0xffc850, 1.8f).Lathe(5, (0, 0.5f), (0.07f, 0.62f), (0, 0.85f));
    }

    /// <summary>Posts with two rails, from one place to another.</summary>
    public static void Fence(ShapeBuilder b, Vector3 from, Vector3 to, uint wood)
    {
        const float gap = 1.7f;
        Vector3 way = to - from;
        int posts = Math.Max(1, (int)MathF.Round(way.Length() / gap));
        float turn = MathF.Atan2(-way.Z, way.X) * Angles.ToDegrees;
        b.Shade(0, 0.8f, 0.65f).Paint(wood);
        for (int i = 0; i <= posts; i++) b.At(from + way * i / posts).At(0, 0.6f, 0).Turn(0, turn, 0).Box(0.24f, 1.3f, 0.24f, 0.06f);
        foreach (float high in new[] { 0.45f, 0.95f }) b.At(from + way / 2 + new Vector3(0, high, -0.12f)).Turn(0, turn, 0).Box(way.Length(), 0.16f, 0.1f, 0.03f);
        b.NoShade();
    }
}
