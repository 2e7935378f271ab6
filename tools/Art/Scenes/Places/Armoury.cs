/*
 * Builds a brick wall hung with banners, stars, trophies and torches, and gives the lamps that
 * light it. Things are placed by their distance to Wall, the z of the bricks' front, and what is
 * nearer the viewer has a smaller z. Bricks and floor go into one builder, what hangs there into
 * the other.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Where arms hang after a battle, below the colours of both sides.</summary>
internal sealed class Armoury : Place
{
    private const float Wall = 8;

    /// <summary>
    /// Lamps and Build both read these x positions, so each flame keeps its light, which hangs 0.4
    /// before the torch to fall on the wall.
    /// </summary>
    private static readonly float[] _torches = [-8.1f, -2.7f, 2.7f, 8.1f];

    public override (uint Top, uint Bottom) Sky => (0x2A0F1C, 0x3C1828);

    public override uint Evening => 0x4C2C3C;

    public override IReadOnlyList<Lamp> Lamps => [.. _torches.Select(x => new Lamp(new Vector3(x, 5.9f, Wall - 1.3f), 6.5f, 0xFF8A3C))];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder wall = new(111), arms = new(112);
        const float wide = 1.5f, high = 0.75f;
        for (int row = 0; row < 15; row++)
            for (int i = -12; i < 12; i++)
                wall.Paint(Palette.Rgb(wall.Pick(0x8c6470u, 0x825c6au, 0x966c76u))).At((i + row % 2 * 0.5f) * wide, row * high - 0.6f, Wall + 0.3f).Box(wide * 0.97f, high * 0.95f, 0.6f, 0.05f);
        Indoors.Boards(wall, new Vector3(-18, -1, -6), new Vector3(36, 0, 0), new Vector3(0, 0, 15), 14, 0x5c3c34, 0x50342e);
        for (int i = 0; i < 7; i++)
        {
            float x = -10.8f + i * 3.6f;
            Indoors.Banner(arms, new Vector3(x, 7.9f, Wall - 0.35f), 1.7f, 3.6f, i % 2 == 0 ? 0x3468c8u : 0xc8383cu);
            using (arms.At(x, 5.9f, Wall - 0.46f).Turn(0, 180, 0).Group()) Signs.Star(arms, 0xffe0a0, 0.42f);
            // Seven banners leave six gaps, so the last round hangs no trophy. Each one has the
            // colour of the banner to its left.
            if (i < 6) Trophy(arms, x + 1.8f, i % 2 == 0 ? 0x3468c8u : 0xc8383cu);
        }
        foreach (float x in _torches) Rooms.Torch(arms, new Vector3(x, 5.8f, Wall - 0.9f));
        return [wall, arms];
    }

    /// <summary>A shield before two swords.</summary>
    private static void Trophy(ShapeBuilder b, float x, uint color)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 3, Wall - 0.3f).Group();
        foreach (int side in Palette.Both)
        {
            using ShapeBuilder.GroupEnd sword = b.At(0, 0, -0.04f).Turn(0, 0, 42 * side).Group();
            b.Paint(Palette.Steel).At(0, 0.3f, 0).Plate(0.08f, 0.7f, (-0.12f, -1), (0.12f, -1), (0.12f, 1), (0, 1.3f), (-0.12f, 1));
            b.Paint(Palette.Gold).At(0, -0.75f, 0).Box(0.6f, 0.12f, 0.14f, 0.03f);
            b.Paint(Palette.Leather).At(0, -1, 0).Box(0.12f, 0.44f, 0.12f, 0.03f);
        }
        // The shield lies before the swords, and the coloured plate below is smaller and 0.08
        // nearer, which leaves this one visible as a golden rim.
        b.Paint(Palette.Gold).At(0, 0, -0.16f).Plate(0.14f, 0.3f, (0, -0.86f), (0.5f, -0.42f), (0.66f, 0.62f), (0, 0.78f), (-0.66f, 0.62f), (-0.5f, -0.42f));
        b.Paint(color).At(0, 0.02f, -0.24f).Plate(0.1f, 0.3f, (0, -0.7f), (0.4f, -0.34f), (0.54f, 0.5f), (0, 0.64f), (-0.54f, 0.5f), (-0.4f, -0.34f));
    }
}
