/*
 * Builds small round pieces of ground, each in a fresh ShapeBuilder that is handed back to the
 * caller. All pairs names with makers, and nothing is built until a maker is invoked. The stump
 * and the knoll draw uneven corners once with Rim, then make their walls and their Slices from the
 * same arrays, so that the surfaces meet; the stone does likewise inside Slab. The planks and the
 * rug are built on plain circles instead. Tops lie at about height 0, where the feet are.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>
/// A piece of the ground of a place, for whoever is shown there: a metre in radius at most, and the figure stands in its
/// middle at height 0.
/// </summary>
public static class GroundStands
{
    public static readonly (string Name, Func<ShapeBuilder> Make)[] All =
        [("stump", Stump), ("stone", Stone), ("grass", Grass), ("planks", Planks), ("rug", Rug)];

    /// <summary>
    /// Rim makes this many corners, so the loops that index its arrays must run to the same number.
    /// </summary>
    private const int Sides = 22;

    /// <summary>How far below the feet the ground lies.</summary>
    private const float Ground = -0.11f;

    /// <summary>A broad tree cut low, with its years.</summary>
    private static ShapeBuilder Stump()
    {
        ShapeBuilder b = new(3);
        // Two separate random outlines, one at height 0 and one at Ground, are joined corner by
        // corner into the wall.
        Vector3[] bark = Rim(b, 0.79f, 0.04f), foot = Rim(b, 0.86f, 0.06f, Ground);
        for (int i = 0; i < Sides; i++)
        {
            // Wraps round, so that the last side closes on corner 0.
            int next = (i + 1) % Sides;
            b.Paint(b.Pick(0x7a4f30u, 0x6b432au, 0x875a38u)).Quad(foot[i], bark[i], bark[next], foot[next]);
        }
        (float Size, uint Color)[] years = [(1, 0x9a6a40), (0.95f, 0xe6bd84), (0.78f, 0xd4a468), (0.74f, 0xe9c48e), (0.54f, 0xd4a468), (0.5f, 0xeccb98), (0.3f, 0xd8aa70), (0.26f, 0xeccb98)];
        // Each ring reaches from its own size in to the next one's, and the last to the middle, so
        // none overlap at height 0: the first covers 1 to 0.95, the second 0.95 to 0.78. The sizes
        // must therefore fall, and start at 1 to meet the bark.
        for (int i = 0; i < years.Length; i++)
            for (int side = 0; side < Sides; side++)
                Slice(b, bark, side, years[i].Size, i + 1 < years.Length ? years[i + 1].Size : 0, Palette.Rgb(years[i].Color) * b.Between(0.97f, 1.03f));
        Fringe(b, 16, 0.85f, Ground);
        foreach ((float x, float z, float size) in new[] { (-0.76f, 0.42f, 0.06f), (-0.66f, 0.52f, 0.045f) })
        {
            b.Paint(0xfff0dc).At(x, Ground, z).Lathe(6, (size * 0.4f, 0), (size * 0.35f, size * 1.3f));
            // The cap starts at 1.2 times the size, below the stalk's end at 1.3, so the two join.
            b.Paint(0xe8604a).At(x, Ground + size * 1.2f, z).Lathe(7, (size, 0), (size * 0.7f, size * 0.6f), (0, size * 0.85f));
        }
        return b;
    }

    /// <summary>Flat rocks, the largest on top.</summary>
    private static ShapeBuilder Stone()
    {
        const int corners = 11;
        ShapeBuilder b = new(8);
        Slab(0.87f, Ground, -0.05f, 0x7d879c);
        // This slab goes down to -0.06, a little under the top of the lower one at -0.05, so no
        // slit shows between them.
        Slab(0.79f, -0.06f, 0, 0xaab3c4);
        foreach ((float x, float z, float size) in new[] { (0.8f, 0.4f, 0.11f), (0.68f, 0.54f, 0.07f), (-0.86f, 0.26f, 0.09f) })
            b.Paint(0x8c96aa).At(x, Ground + 0.02f, z).Ball(size, 0, 0.14f);
        for (int i = 0; i < 7; i++)
            b.Paint(b.Pick(0x7fb052u, 0x6a9c48u)).At(b.Between(-0.72f, -0.3f), 0.002f, b.Between(-0.1f, 0.4f)).Lathe(6, (b.Between(0.04f, 0.11f), 0), (0, 0.012f));
        Fringe(b, 14, 0.85f, Ground);
        return b;

        void Slab(float radius, float low, float high, uint color)
        {
            Vector3[] top = new Vector3[corners], edge = new Vector3[corners], foot = new Vector3[corners];
            for (int i = 0; i < corners; i++)
            {
                // One random direction and scale serves top, edge and foot, so a corner stays in
                // line all the way down. It shifts by at most a fifth of a step, so neighbours
                // cannot change places and the outline does not cross itself.
                Vector3 way = Way((i + b.Between(-0.2f, 0.2f)) / corners) * b.Between(0.94f, 1.04f);
                (top[i], edge[i], foot[i]) = (way * (radius - 0.05f) + new Vector3(0, high, 0), way * radius + new Vector3(0, high - 0.025f, 0), way * (radius + 0.02f) + new Vector3(0, low, 0));
            }
            for (int i = 0; i < corners; i++)
            {
                int next = (i + 1) % corners;
                b.Paint(Palette.Rgb(color) * b.Between(0.97f, 1.04f)).Triangle(new Vector3(0, high, 0), top[next], top[i]);
                b.Paint(Palette.Rgb(color) * 1.14f).Quad(edge[i], top[i], top[next], edge[next]);
                b.Paint(Palette.Rgb(color) * b.Between(0.74f, 0.86f)).Quad(foot[i], edge[i], edge[next], foot[next]);
            }
        }
    }

    /// <summary>A knoll in the meadow.</summary>
    private static ShapeBuilder Grass()
    {
        ShapeBuilder b = new(12);
        // The rim lies at -0.025, and Slice scales its corners towards the middle, height
        // included. The top is thus a shallow cone: -0.015 at a share of 0.6 and 0 in the middle.
        Vector3[] edge = Rim(b, 0.8f, 0.05f, -0.025f), foot = Rim(b, 0.9f, 0.04f, Ground);
        for (int i = 0; i < Sides; i++)
        {
            int next = (i + 1) % Sides;
            b.Paint(b.Pick(0x4f9638u, 0x5aa540u, 0x468a34u)).Quad(foot[i], edge[i], edge[next], foot[next]);
            Slice(b, edge, i, 1, 0.6f, Palette.Rgb(b.Pick(0x6cba48u, 0x78c450u, 0x64ae42u)));
            Slice(b, edge, i, 0.6f, 0, Palette.Rgb(b.Pick(0x74c04cu, 0x7ec856u)));
        }
        // A height of -0.06 roots the tufts on the slope between rim and foot.
        Fringe(b, 30, 0.82f, -0.06f);
        for (int i = 0; i < 9; i++)
        {
            // Shares from 0.02 to 0.48 keep the flowers on the front half.
            Vector3 at = Way(b.Between(0.02f, 0.48f)) * b.Between(0.72f, 0.86f);
            b.Paint(b.Pick(0xffffffu, 0xffd968u, 0xf79cbcu), 0.15f).At(at.X, 0.015f, at.Z).Lathe(5, (0, -0.03f), (0.04f, 0.005f), (0, 0.02f));
        }
        return b;
    }

    /// <summary>Boards nailed to a round platform, for rooms, quays and stages.</summary>
    private static ShapeBuilder Planks()
    {
        const int boards = 9;
        const float radius = 0.88f, wide = radius * 2 / boards;
        ShapeBuilder b = new(21);
        b.Paint(0x5f3f28).Lathe(Sides, (radius * 0.96f, Ground), (radius * 0.98f, -0.03f), (0, -0.03f));
        b.Paint(0xb98a4e).Lathe(Sides, (radius * 0.985f, -0.085f), (radius * 0.985f, -0.055f));
        for (int i = 0; i < boards; i++)
        {
            float z = (i + 0.5f - boards / 2f) * wide, near = MathF.Min(MathF.Abs(z) + wide * 0.35f, radius * 0.97f), half = MathF.Sqrt(radius * radius - near * near);
            b.Paint(b.Pick(0xc08a52u, 0xb17c48u, 0xcb985eu)).At(0, -0.025f, z).Box(half * 2, 0.05f, wide * 0.93f, 0.012f);
            foreach (int side in Palette.Both) b.Paint(0x4a3526).At(side * (half - 0.07f), 0.001f, z).Lathe(5, (0.018f, 0), (0, 0.006f));
        }
        return b;
    }

    /// <summary>A woven rug, for rooms.</summary>
    private static ShapeBuilder Rug()
    {
        const int sides = 48;
        ShapeBuilder b = new(26);
        (float Radius, uint Color)[] rings = [(0.92f, 0xe9c070), (0.86f, 0x9c3040), (0.7f, 0xf0d49a), (0.66f, 0xb8404a), (0.42f, 0xf0d49a), (0.38f, 0x3f5a9c)];
        b.Paint(0x8a6a3a).Lathe(sides, (0.93f, -0.03f), (0.92f, 0));
        // The radii must fall, since each ring ends where the next begins; all lie at height 0,
        // where overlapping rings would share one surface.
        for (int i = 0; i < rings.Length; i++) b.Paint(rings[i].Color).Lathe(sides, (rings[i].Radius, 0), (i + 1 < rings.Length ? rings[i + 1].Radius : 0, 0));
        // The turn by -90 lays the upright plate flat, just above the rug. 0.78 is the middle of
        // the band between 0.86 and 0.7.
        for (int i = 0; i < 16; i++) b.Paint(0xf4dca6).Turn(0, i * 22.5f, 0).At(0, 0.003f, 0.78f).Turn(-90, 0, 0).Plate(0.004f, 0, (0, -0.05f), (0.05f, 0), (0, 0.05f), (-0.05f, 0));
        // Threads reach from 0.915 to 0.985, so they begin under the rug's edge and stay within
        // the metre.
        for (int i = 0; i < 72; i++) b.Paint(0xf0dcb0).Turn(0, i * 5, 0).At(0, -0.022f, 0.95f).Box(0.022f, 0.012f, 0.07f, 0);
        return b;
    }

    /// <summary>A share of a turn; the first half lies before the figure.</summary>
    private static Vector3 Way(float turn) => new(MathF.Cos(turn * MathF.Tau), 0, MathF.Sin(turn * MathF.Tau));

    /// <summary>
    /// The array is filled at once, so each offset is drawn a single time and all who use the
    /// result get the same corners.
    /// </summary>
    private static Vector3[] Rim(ShapeBuilder b, float radius, float rough, float height = 0) =>
        [.. Enumerable.Range(0, Sides).Select(i => Way((float)i / Sides) * (radius + b.Between(-rough, rough)) + new Vector3(0, height, 0))];

    /// <summary>The part of one side between two shares of the way from the middle; it rises to height 0 there.</summary>
    private static void Slice(ShapeBuilder b, Vector3[] rim, int side, float outer, float inner, Vector3 color)
    {
        // With inner at 0 both inner corners fall on the middle, and the quad becomes a triangle.
        Vector3 one = rim[side], other = rim[(side + 1) % rim.Length];
        b.Paint(color).Quad(one * outer, one * inner, other * inner, other * outer);
    }

    /// <summary>Blades round the foot, but for the back, where they would stand before the legs.</summary>
    private static void Fringe(ShapeBuilder b, int count, float radius, float height)
    {
        for (int i = 0; i < count; i++)
        {
            // Tufts run from a share of -0.06 to 0.56, the front half and a little more at either
            // end. The count must be at least 2, since the spacing divides by count - 1.
            Vector3 at = Way(-0.06f + 0.62f * i / (count - 1)) * (radius + b.Between(-0.02f, 0.06f));
            for (int blade = 0; blade < 3; blade++)
                b.Paint(b.Pick(0x8fd455u, 0x5ea63cu, 0x74bf48u)).At(at.X, height, at.Z).Turn(0, blade * 120 + i * 40, 0).At(0.02f, 0, 0).Turn(0, 0, -18)
                    .Lathe(3, (0.024f, 0), (0, b.Between(0.08f, 0.14f)));
        }
    }
}
