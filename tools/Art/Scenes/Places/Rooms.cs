/*
 * Supplies floors, walls and torches for indoor places, built piece by piece into the caller's
 * builder. Floors have their top at y = 0 and run from Near to the wall; walls stand at Wall,
 * which callers can use to fit their own things to it. Varied picks and tints the colour of each
 * single stone or board, so a surface never looks like one sheet.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Floors and walls of places with a roof, and the lights on them. The viewer looks straight at the wall.</summary>
internal static class Rooms
{
    /// <summary>Where the wall begins.</summary>
    public const float Wall = 9;

    private const float HalfWidth = 14, Near = -5;

    public static void Tiles(ShapeBuilder b, params uint[] stones)
    {
        const float wide = 2.1f, deep = 1.6f, joint = 0.07f;
        for (int row = 0; Near + row * deep < Wall; row++)
            for (float x = -HalfWidth - row % 2 * wide / 2; x < HalfWidth; x += wide)
                b.Paint(Varied(b, stones)).At(x, -0.1f, Near + (row + 0.5f) * deep).Box(wide - joint, 0.2f, deep - joint, 0.04f);
        // Its top is at -0.15, under the tiles, and shows as dark joints between them.
        b.Paint(0x1c2030).At(0, -0.2f, 2).Box(HalfWidth * 2, 0.1f, 16, 0);
    }

    /// <summary>Boards that run towards the wall.</summary>
    public static void Boards(ShapeBuilder b, params uint[] woods)
    {
        const float wide = 0.85f, joint = 0.04f;
        for (float x = -HalfWidth; x < HalfWidth; x += wide)
            for (float from = Near + b.Between(-4, 0); from < Wall; from += 5)
                b.Paint(Varied(b, woods)).At(x, -0.1f, from + 2.5f).Box(wide - joint, 0.2f, 5 - joint, 0.03f);
    }

    public static void Masonry(ShapeBuilder b, float high, params uint[] stones)
    {
        const float wide = 1.7f, course = 0.8f, joint = 0.06f;
        // Whole courses only, so the wall may rise above high: 9 gives twelve courses, 9.6 in all.
        for (int row = 0; row * course < high; row++)
            for (float x = -HalfWidth - row % 2 * wide / 2; x < HalfWidth; x += wide)
                b.Paint(Varied(b, stones)).At(x, (row + 0.5f) * course, Wall + b.Between(0.24f, 0.32f)).Box(wide - joint, course - joint, 0.5f, 0.06f);
    }

    public static void Panelling(ShapeBuilder b, float high, params uint[] woods)
    {
        const float wide = 1.1f, joint = 0.05f;
        for (float x = -HalfWidth; x < HalfWidth; x += wide)
            b.Paint(Varied(b, woods)).At(x, high / 2, Wall + 0.25f).Box(wide - joint, high, 0.4f, 0.06f);
    }

    /// <summary>A torch on the wall; its light is a lamp of the place.</summary>
    public static void Torch(ShapeBuilder b, Vector3 flame)
    {
        using ShapeBuilder.GroupEnd _ = b.At(flame).Group();
        b.Paint(Palette.DarkSteel).At(0, -0.55f, 0).Lathe(6, (0.05f, -0.5f), (0.09f, 0), (0.24f, 0.22f), (0.2f, 0.3f), (0, 0.24f));
        // Still in the steel colour, the arm reaches 0.8 back from the flame; the caller must set
        // the flame about that far before the wall.
        b.At(0, -0.75f, 0.4f).Box(0.1f, 0.1f, 0.8f, 0.02f);
        Fire(b, 0.8f);
    }

    /// <summary>The fire of a torch.</summary>
    public static void Fire(ShapeBuilder b, float size)
    {
        using ShapeBuilder.GroupEnd _ = b.Stretch(size).At(0, -0.36f, 0).Group();
        // Narrower flames come further towards the viewer, by 0.16 and about 0.34; centred, they
        // would be hidden inside the widest.
        foreach ((float wide, float high, uint color) in new[] { (0.34f, 1.05f, 0xff7a2cu), (0.24f, 0.8f, 0xffb03cu), (0.13f, 0.5f, 0xfff0a0u) })
            b.Paint(color, 1.8f).At(0, 0, (wide - 0.34f) * 1.6f).Lathe(6, (0, 0), (wide, 0.25f), (wide * 0.55f, high * 0.6f), (0, high));
    }

    private static Vector3 Varied(ShapeBuilder b, uint[] colors) => Palette.Rgb(b.Pick(colors)) * b.Between(0.9f, 1.06f);
}
