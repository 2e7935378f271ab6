/*
 * Adds the parts of a fair to a ShapeBuilder that the caller hands in; nothing is returned, so the
 * caller makes the figure from it. Marquee and Booth open a group at their place and work in local
 * measures until the method ends, when the using declaration closes it. Marquee gets its walls and
 * roof from Cloth, Booth gets its roof from Awning, and Lights and Pennants both take their points
 * from the curve in Hung.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>What the travelling fair brings along: cloth, booths, and lights on strings.</summary>
internal static class Fair
{
    /// <summary>
    /// Lights falls back on these when its caller names no colours.
    /// </summary>
    public static readonly uint[] Bulbs = [0xffd27a, 0xff8a5c, 0x7fe0ff, 0xffe9b0, 0xff9ad0];

    /// <summary>Turns a profile about the upright axis, in strips of changing colours.</summary>
    public static void Cloth(ShapeBuilder b, int strips, uint[] colors, float glow, params ReadOnlySpan<(float Radius, float Height)> profile)
    {
        // Borders lie half a strip off, so strip 0 has its middle on the positive z axis; with 16
        // strips it reaches from -11.25 to 11.25 degrees. A profile of fewer than two points draws
        // nothing.
        for (int strip = 0; strip < strips; strip++)
        {
            // Colours repeat by index, so the pattern closes evenly only when strips is a multiple
            // of their number, as with 16 strips and two colours.
            b.Paint(colors[strip % colors.Length], glow);
            for (int i = 0; i + 1 < profile.Length; i++)
                b.Quad(On(profile[i], strip), On(profile[i + 1], strip), On(profile[i + 1], strip + 1), On(profile[i], strip + 1));
        }

        Vector3 On((float Radius, float Height) at, int strip)
        {
            (float sin, float cos) = MathF.SinCos((strip - 0.5f) * MathF.Tau / strips);
            return new Vector3(sin * at.Radius, at.Height, cos * at.Radius);
        }
    }

    /// <summary>A round tent with a flag.</summary>
    public static void Marquee(ShapeBuilder b, Vector3 at, float size, uint cloth, uint stripe, float glow = 0)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Stretch(size).Group();
        Cloth(b, 16, [cloth, stripe], glow, (1.7f, 0), (1.7f, 1.3f));
        // The roof starts at 1.15, below the wall's top at 1.3, and 0.25 farther out, so it hangs
        // over the wall and leaves no gap.
        Cloth(b, 16, [cloth, stripe], 0, (1.95f, 1.15f), (1.95f, 1.32f), (0.9f, 2.05f), (0, 3.1f));
        b.Paint(Palette.Gold).At(0, 3, 0).Lathe(5, (0.04f, 0), (0.04f, 0.9f), (0, 0.95f));
        b.Paint(cloth).At(0.36f, 3.66f, 0).Plate(0.03f, 0, (-0.34f, -0.2f), (0.36f, 0), (-0.34f, 0.2f));
    }

    /// <summary>An open booth, lit from within, that looks at the viewer.</summary>
    public static void Booth(ShapeBuilder b, Vector3 at, float turn, uint cloth, uint stripe)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn, 0).Group();
        const float half = 1.5f, eaves = 2.1f, top = 2.95f;
        b.Shade(0, 0.8f, 0.7f);
        foreach (int side in Palette.Both)
            foreach (float z in (ReadOnlySpan<float>)[-0.7f, 0.9f]) b.Paint(Palette.Wood).At(half * side, 1.2f, z).Box(0.14f, 2.4f, 0.14f, 0.02f);
        b.Paint(0xa06a40).At(0, 1.15f, 0.95f).Box(half * 2, 2.3f, 0.08f, 0);
        b.Paint(0x9a6238).At(0, 0.45f, -0.5f).Box(half * 2, 0.9f, 0.6f, 0.03f);
        b.Paint(0xd09a60).At(0, 0.94f, -0.55f).Box(half * 2 + 0.2f, 0.1f, 0.8f, 0.02f);
        // Goods, awning and lamp are built without the shading set above for the frame; this
        // method does not set it again.
        b.NoShade();
        for (int i = 0; i < 9; i++)
            b.Paint(b.Pick(0xf0625au, 0xffc24au, 0x6ac46au, 0x6aa8f0u, 0xd98af0u)).At(-1.2f + i * 0.3f, 1.12f, -0.55f + b.Between(-0.1f, 0.15f)).Ball(b.Between(0.11f, 0.17f), 1);
        Awning(b, half + 0.25f, eaves, top, 1.2f, cloth, stripe);
        b.Paint(0xffd890, 1.8f).At(0, 1.85f, -0.5f).Ball(0.13f, 1);
    }

    /// <summary>A roof of striped cloth, which hangs down in front and behind.</summary>
    public static void Awning(ShapeBuilder b, float half, float eaves, float top, float deep, uint cloth, uint stripe)
    {
        // An odd number gives both outer strips the cloth colour.
        const int strips = 9;
        float wide = half * 2 / strips;
        for (int i = 0; i < strips; i++)
        {
            float left = -half + i * wide, right = left + wide;
            b.Paint(i % 2 == 0 ? cloth : stripe);
            foreach (int side in Palette.Both)
            {
                b.Quad(new(left, top, 0), new(right, top, 0), new(right, eaves, deep * side), new(left, eaves, deep * side));
                // The flap ends 0.85 of a strip's width below the eaves: for the booth, with a
                // half of 1.75, a strip is 0.39 wide and hangs down 0.33.
                b.At((left + right) / 2, eaves, deep * side).Plate(0.03f, 0, (-wide / 2, 0), (-wide / 2, -wide * 0.5f), (0, -wide * 0.85f), (wide / 2, -wide * 0.5f), (wide / 2, 0));
            }
        }
    }

    /// <summary>Lights on a wire that hangs between two places.</summary>
    public static void Lights(ShapeBuilder b, Vector3 from, Vector3 to, float sag, int count, params uint[] colors)
    {
        if (colors.Length == 0) colors = Bulbs;
        // Here count is the number of spans, so there is one bulb more, and the last has no wire
        // after it. It must be at least 1, since the share divides by it.
        for (int i = 0; i <= count; i++)
        {
            Vector3 at = Hung(from, to, sag, (float)i / count), next = Hung(from, to, sag, (i + 1f) / count);
            if (i < count) b.Paint(0x2a2440).Tube(3, (at.X, at.Y, at.Z, 0.02f), (next.X, next.Y, next.Z, 0.02f));
            b.Paint(colors[i % colors.Length], 1.8f).At(at.X, at.Y - 0.12f, at.Z).Ball(0.11f, 1);
        }
    }

    public static void Pennants(ShapeBuilder b, Vector3 from, Vector3 to, float sag, int count, params uint[] colors)
    {
        for (int i = 0; i < count; i++)
        {
            // Each pennant takes nine tenths of its share of the string, which leaves a gap before
            // the next one.
            Vector3 a = Hung(from, to, sag, (float)i / count), c = Hung(from, to, sag, (i + 0.9f) / count);
            b.Paint(colors[i % colors.Length]).Triangle(a, c, (a + c) / 2 - new Vector3(0, 0.5f, 0));
        }
    }

    public static void Pole(ShapeBuilder b, Vector3 at, float high)
    {
        b.Paint(Palette.Wood).At(at).Lathe(6, (0.11f, 0), (0.08f, high), (0, high + 0.02f));
        b.Paint(Palette.Gold).At(at + new Vector3(0, high + 0.1f, 0)).Ball(0.16f, 1);
    }

    /// <summary>
    /// The factor 4 * share * (1 - share) is 0 at both ends and 1 in the middle, so sag is the full
    /// drop halfway along; a share of 0.25 gives 0.75 of it.
    /// </summary>
    private static Vector3 Hung(Vector3 from, Vector3 to, float sag, float share) =>
        Vector3.Lerp(from, to, share) - new Vector3(0, sag * 4 * share * (1 - share), 0);
}
