/*
 * Builds the figures of the places on the map, each in its own method and from a fresh builder
 * that Start provides, so they share no state. A method lays a low base as a turned profile or as
 * boxes, repeats parts round the middle or on a grid, and hands the builder to Figure.Still. Only
 * Fountain takes an argument: it reads the colours of water and spray from the Spring, and nothing
 * else of it.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>What lies on the map and does something: flat enough to walk over, with one thing that stands out from afar.</summary>
public static class Places
{
    public static Figure Portal()
    {
        ShapeBuilder b = Start();
        // The profile runs from the outer foot over a rim at 0.14 and down to a floor at 0.06,
        // which closes at the middle.
        b.Paint(Palette.DarkStone).Lathe(12, (1.75f, 0), (1.62f, 0.14f), (1.3f, 0.14f), (1.3f, 0.06f), (0, 0.06f));
        // Half a step of offset leaves the positive z side open: the pillars stand at 36, 108,
        // 180, 252 and 324 degrees.
        for (int i = 0; i < 5; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 72 + 36, 0).Group();
            b.Paint(Palette.Stone).Tube(5, (0, 0, 1.5f, 0.26f), (0, 0.8f, 1.64f, 0.22f), (0, 1.5f, 1.4f, 0.15f), (0, 1.95f, 0.9f, 0.02f));
            b.Paint(0x9dff7a, 1.5f).At(0, 0.7f, 1.44f).Lathe(4, (0, -0.2f), (0.09f, 0), (0, 0.2f));
        }
        return Figure.Still(b, 2.6f);
    }

    /// <summary>Six leaves of bronze over the shaft in which a tower of the point waits. Nobody can walk over it: the wall around it says so.</summary>
    public static Figure Hatch()
    {
        ShapeBuilder b = Start(0.3f);
        b.Paint(Palette.DarkStone).Lathe(12, (1.84f, 0), (1.78f, 0.4f), (1.52f, 0.44f), (1.44f, 0.12f), (1.16f, 0.12f), (1.14f, 0.06f));
        // This dark disc lies at 0.05, under the leaves at 0.08, and shows through the seams
        // between them.
        b.Paint(Palette.Ink).At(0, 0.05f, 0).Lathe(12, (1.16f, 0), (0, 0));
        for (int i = 0; i < 6; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 60 + 30, 0).At(0, 0, 1.66f).Group();
            b.Paint(Palette.Stone).At(0, 0.42f, 0).Box(0.42f, 0.84f, 0.4f, 0.05f, 0.8f, 0.8f);
            b.Paint(Palette.Bronze).At(0, 0.88f, 0).Box(0.38f, 0.1f, 0.36f, 0.03f);
        }
        for (int i = 0; i < 6; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 60, 0).At(0, 0.08f, 0).Turn(-90, 0, 0).Group();
            // The group has turned the plate flat. A leaf is 1 wide at a distance of 0.94, where a
            // sixth of the round would be about 1.09, so a narrow seam stays open on both sides.
            b.Paint(i % 2 == 0 ? 0x8d7458u : 0x7c664eu).Plate(0.03f, 0.4f, (0, -0.04f), (0.5f, -0.94f), (-0.5f, -0.94f));
            b.Paint(Palette.Bronze).At(0, -0.82f, 0.03f).Box(0.34f, 0.1f, 0.05f, 0.01f);
        }
        // Covers the middle, where the leaves stop 0.04 short of each other's tips.
        b.PaintSide(0.9f, 0.4f).At(0, 0.1f, 0).Lathe(6, (0.2f, 0), (0.14f, 0.05f), (0, 0.05f));
        return Figure.Still(b, 0.3f);
    }

    public static Figure Trap()
    {
        ShapeBuilder b = Start(0.5f);
        b.Paint(0x7a5a44).At(0, 0.05f, 0).Box(3, 0.14f, 3, 0.05f);
        b.Paint(0x54403a).At(0, 0.09f, 0).Box(2.6f, 0.1f, 2.6f, 0.03f);
        for (int x = -1; x <= 1; x++)
            for (int z = -1; z <= 1; z++)
            {
                // The upper board ends at 0.14: the dark disc lies just above that, so it is seen,
                // and the spike starts just below, so it does not float.
                b.Paint(Palette.Ink).At(x * 0.82f, 0.145f, z * 0.82f).Lathe(7, (0.3f, 0), (0, 0.01f));
                // Corners and centre get the tall spikes, the four between them the short ones. A
                // negative odd sum works too: for x -1 and z 0 the remainder is -1, not 0, which
                // gives 0.6.
                b.Paint(0xf2f6ff).At(x * 0.82f, 0.13f, z * 0.82f).Lathe(4, (0.17f, 0), (0, (x + z) % 2 == 0 ? 0.95f : 0.6f));
            }
        foreach (int x in Palette.Both)
            foreach (int z in Palette.Both) b.Paint(0xff9a2a, 0.7f).At(x * 1.36f, 0.14f, z * 1.36f).Box(0.24f, 0.16f, 0.24f, 0.04f);
        return Figure.Still(b, 0.8f);
    }

    public static Figure ItemSpawner()
    {
        ShapeBuilder b = Start(0.6f);
        b.Paint(Palette.DarkStone).Lathe(8, (1.05f, 0), (0.95f, 0.16f), (0.7f, 0.2f), (0.62f, 0.42f), (0.72f, 0.5f), (0, 0.5f));
        b.Paint(0xfff0a8, 1.1f).At(0, 0.5f, 0).Lathe(8, (0.56f, 0), (0.5f, 0.05f), (0.42f, 0.02f));
        for (int i = 0; i < 4; i++)
            b.Paint(Palette.Gold).Turn(0, i * 90 + 45, 0).At(0, 0.3f, 0.78f).Box(0.2f, 0.5f, 0.2f, 0.05f, 0.7f, 0.7f);
        return Figure.Still(b, 1);
    }

    public static Figure Fountain(Spring spring)
    {
        ShapeBuilder b = Start(1);
        b.Paint(Palette.Stone).Lathe(10, (1.9f, 0), (1.9f, 0.5f), (1.62f, 0.54f), (1.6f, 0.34f));
        // At 0.4 the water stands above the lower end of the basin's inner wall at 0.34, so no gap
        // opens at its edge.
        b.Paint(spring.Water, 0.6f).At(0, 0.4f, 0).Lathe(10, (1.62f, 0), (0, 0.02f));
        b.Paint(Palette.Stone).Lathe(8, (0.34f, 0.3f), (0.24f, 1.2f), (0.9f, 1.5f), (0.9f, 1.66f), (0.78f, 1.58f));
        b.Paint(spring.Water, 0.7f).At(0, 1.58f, 0).Lathe(8, (0.8f, 0), (0, 0.02f));
        // Each jet starts on the upper water, bends over the bowl's rim at 0.9 and ends at 0.42,
        // about the level of the water below.
        for (int i = 0; i < 6; i++)
            b.Paint(spring.Spray, 0.8f).Turn(0, i * 60, 0)
                .Tube(4, (0, 1.6f, 0.8f, 0.06f), (0, 1.5f, 1.02f, 0.09f), (0, 1, 1.2f, 0.08f), (0, 0.42f, 1.26f, 0.13f));
        b.PaintSide(1.1f, 1.4f).At(0, 2.3f, 0).Lathe(6, (0, -0.6f), (0.3f, -0.1f), (0.26f, 0.14f), (0, 0.66f));
        for (int i = 0; i < 5; i++) b.PaintSide().Turn(0, i * 72 + 36, 0).At(0, 0.3f, 1.84f).Box(0.5f, 0.34f, 0.16f, 0.04f);
        return Figure.Still(b, 3);
    }

    private static ShapeBuilder Start(float shadeHeight = 1) => new ShapeBuilder(9).Shade(0, shadeHeight, 0.66f);
}
