/*
 * Builds the landscape behind the team: Build makes one Glade, whose constructor hands HeightAt
 * and the layered surfaces to the terrain, then adds ground, stones, plants and far scenery step
 * by step. Pond and Path shape heights, colours, slabs, grass and water alike, so these follow
 * when either is changed. Near things are gathered in _pieces and tinted by Dim at the end;
 * mountains, clouds and sky go into _sky and keep their painted colours. Positions are drawn at
 * random from numbered builders, so an added draw shifts the later ones from the same builder.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// Where the player's team stands between battles: a clearing by a pond at nightfall. The middle of the team is the
/// origin, the viewer stands at -z. What lies behind them sinks into blue haze, so that they stand out.
/// </summary>
public sealed class Glade
{
    private const float WaterLevel = -0.12f, WoodsBegin = 7, HazeBegins = 2, HazeEnds = 34;

    private static readonly Mood _nightfall = new()
    {
        Sun = Vector3.Normalize(new Vector3(-0.5f, 0.78f, -0.62f)),
        SunLight = new Vector3(2.35f, 1.95f, 1.5f),
        Sky = new Vector3(0.42f, 0.5f, 0.86f),
        Ground = new Vector3(0.2f, 0.2f, 0.34f),
        Background = new Vector3(0.16f, 0.26f, 0.5f),
        ShallowWater = new Vector3(0.06f, 0.34f, 0.5f),
        DeepWater = new Vector3(0.02f, 0.12f, 0.3f),
        DarkCorners = 0.5f,
    };

    private static readonly Vector3 _haze = Palette.Rgb(0x4a74bc), _dusk = new(0.8f, 0.83f, 0.98f);

    private readonly GroundPieces _pieces = new(14);
    private readonly ShapeBuilder _sky = new(4);
    private readonly Terrain _terrain;

    /// <summary>
    /// The surfaces run from the narrowest to one that covers everything, so their order matters
    /// where they overlap. The shore is the pond widened by 0.35: where Pond gives 0.2, the water's
    /// bed is left but the shore still holds, at -0.15.
    /// </summary>
    private Glade() => _terrain = new Terrain(HeightAt,
        new Surface(Pond, _ => Palette.Rgb(0x3f7f84)),
        new Surface(p => Pond(p) - 0.35f, p => Vary(p, 0xb7ad93, 0x9c947f, 1)),
        new Surface(Path, p => Vary(p, 0xb79c78, 0x9a8263, 2)),
        new Surface(_ => -1, p => Vary(p, 0x5fa356, 0x3d8149, 3)));

    public static Land Build()
    {
        Glade glade = new();
        glade._pieces.Cover(glade._terrain, 34, 34, p => p.Y > -7);
        glade.LayStones();
        glade.Plant();
        glade.Strew();
        glade.RaiseMountains();
        glade.SpanSky();
        return new Land(_nightfall, [.. glade._pieces.Build().Select(Dim), glade._sky.Build()], Water());
    }

    // Each of these is the way to something; below 0 lies inside.

    private static float Pond(Vector2 p) =>
        (Outline.Disc(new Vector2(p.X + 0.5f, (p.Y - 4.6f) * 1.75f), Vector2.Zero, 2.9f) + (Noise.At(p, 1.4f, 2) - 0.5f) * 0.7f) * 0.7f;

    private static float Path(Vector2 p) =>
        Outline.Path(p, 1.9f, new Vector2(-30, 2.5f), new Vector2(-8, -0.6f), new Vector2(4, -0.4f), new Vector2(30, 3)) + (Noise.At(p, 2, 5) - 0.5f) * 1.1f;

    /// <summary>
    /// Adds up ramps: hills start at z = 9 and are full at z = 23, and the sides rise from 8 to 17
    /// metres off the middle. The pond's bed begins to sink where Pond is 0.3 and is 0.4 deep from
    /// -0.3 inwards, which puts it below WaterLevel.
    /// </summary>
    private static float HeightAt(Vector2 p)
    {
        float hills = Noise.Smooth((p.Y - WoodsBegin - 2) / 14) * (0.5f + 1.9f * Noise.At(p, 7, 3));
        float sides = Noise.Smooth((MathF.Abs(p.X) - 8) / 9) * 0.7f;
        return hills + sides + 0.12f * Noise.At(p, 2, 6) - 0.4f * Noise.Smooth((0.3f - Pond(p)) / 0.6f);
    }

    private static Vector3 Vary(Vector2 p, uint one, uint other, float scale) =>
        Vector3.Lerp(Palette.Rgb(one), Palette.Rgb(other), Noise.At(p, scale)) * (0.94f + 0.12f * Noise.Spot(p.X, p.Y));

    private Vector3 OnGround(float x, float z) => new(x, HeightAt(new Vector2(x, z)), z);

    private void LayStones()
    {
        ShapeBuilder b = _pieces.At(0, 1);
        for (int i = 0; i < 90; i++)
        {
            Vector2 at = new(b.Between(-9, 9), b.Between(-4.5f, 2.5f));
            if (Path(at) < -0.5f) Scenery.Slab(b, OnGround(at.X, at.Y), b.Between(0.4f, 0.75f), Palette.Rgb(b.Pick(0xc4b294u, 0xb0a084u, 0xa8987cu)));
        }
        for (int i = 0; i < 26; i++)
        {
            float angle = i / 26f * MathF.Tau;
            // An ellipse a little outside the pond's own, whose half axes are 2.9 and 2.9 / 1.75,
            // about 1.66. The centre is repeated from Pond, so both must move together. Stone 0
            // lies nearest the viewer, at (-0.5, 2.8).
            Vector2 at = new(-0.5f + 3.15f * MathF.Sin(angle), 4.6f - 1.8f * MathF.Cos(angle));
            b.Paint(Palette.Rgb(b.Pick(0x9aa3b4u, 0x8791a4u, 0xa9b1c0u))).At(at.X, 0.06f, at.Y).Turn(0, b.Between(-12, 12) - angle * Angles.ToDegrees, 0)
                .Box(b.Between(0.5f, 0.72f), b.Between(0.2f, 0.34f), 0.36f, 0.06f);
        }
    }

    private void Plant()
    {
        // Gives random numbers and is never built: a place must be drawn before _pieces can be
        // asked for the builder there.
        ShapeBuilder random = new(17);
        uint[][] leaves = [Scenery.Meadow, Scenery.Blossom, Scenery.Meadow, Scenery.Dusk];
        for (int i = 0; i < 92; i++)
        {
            // The test below drops trees from a lane between x = -1.8 and 3 up to z = 17, and from
            // the strip right behind the pond. A dropped try still counts in i, so fewer than 92
            // trees grow.
            float x = random.Between(-24, 24), z = random.Between(WoodsBegin, 26);
            // The view opens behind the team.
            if (MathF.Abs(x - 0.6f) < 2.4f && z < 17 || MathF.Abs(x) < 6 && z < WoodsBegin + 1.5f) continue;
            ShapeBuilder b = _pieces.At(x, z);
            if (i % 5 < 2) Scenery.Spruce(b, OnGround(x, z), random.Between(0.9f, 1.35f));
            else Scenery.RoundTree(b, OnGround(x, z), random.Between(0.85f, 1.2f), leaves[i % leaves.Length]);
        }
        foreach ((float x, float z, float size) in new[] { (-6.6f, 5.6f, 1.05f),
            (6.9f, 5.9f, 1.15f) }) Scenery.RoundTree(_pieces.At(x, z), OnGround(x, z), size, Scenery.Blossom);
        foreach ((float x, float z) in new[] { (-4.6f, 8.6f), (9.8f, 7f), (-9.4f, 7.4f) }) Scenery.Spruce(_pieces.At(x, z), OnGround(x, z), 1.1f);
    }

    private void Strew()
    {
        ShapeBuilder random = new(29);
        for (int i = 0; i < 420; i++)
        {
            float x = random.Between(-12, 12), z = random.Between(-3.6f, 9);
            Vector2 at = new(x, z);
            // Grass stays 0.7 away from the pond because the shore reaches out to 0.35; a smaller
            // number would let it grow on the sand.
            if (Path(at) < 0.3f || Pond(at) < 0.7f) continue;
            ShapeBuilder b = _pieces.At(x, z);
            if (i % 7 == 0) Scenery.Flower(b, OnGround(x, z), b.Pick(0xffffffu, 0xf49ab8u, 0xc4a4ffu));
            else Scenery.Tuft(b, OnGround(x, z), 0x9ad45c, 0x4f9a4a);
        }
        foreach ((float x, float z, float wide) in new[] { (-4.6f, 4.2f, 1.6f), (4.1f, 4.4f, 1.9f), (-8.4f, 3.6f, 1.4f), (8.6f, 3.8f, 1.5f) })
            Scenery.Bush(_pieces.At(x, z), x, z, wide, 0.8f, 0x7cc84c, 0x4f9e40, 0x3a8640);
        for (int i = 0; i < 16; i++)
        {
            // A row of rocks from x = -3.6 to 3.9 behind the pond, across the lane that Plant
            // keeps free of trees.
            float x = -3.6f + i * 0.5f, z = 8.4f + random.Between(-0.5f, 0.6f);
            Scenery.Rock(_pieces.At(x, z), OnGround(x, z), random.Between(0.9f, 1.9f), 0x8d96a8);
        }
        foreach ((float x, float z, float size) in new[] { (3.7f, -3.1f, 0.8f), (4.4f, -3.4f, 0.6f),
            (-4.1f, -3.2f, 0.55f) }) Scenery.Rock(_pieces.At(x, z), OnGround(x, z), size);
        foreach ((float x, float z) in new[] { (-4.5f, 4.8f), (4.9f, 5.2f) }) Scenery.Lantern(_pieces.At(x, z), x, z, Color.FromRgb(0xffc46a));
    }

    private void RaiseMountains()
    {
        ShapeBuilder random = new(41);
        for (int i = 0; i < 15; i++)
        {
            float x = -42 + i * 6 + random.Between(-1.5f, 1.5f), height = random.Between(5.5f, 9) * (MathF.Abs(x) < 7 ? 0.8f : 1), wide = random.Between(5, 8);
            _sky.Paint(Vector3.Lerp(Palette.Rgb(0x3a5590), Palette.Rgb(0x55699f), random.Between(0, 1)), 0.35f)
              .At(x, 0, 44 + random.Between(0, 5)).Turn(0, random.Between(0, 90), 0).Lathe(6, (wide, -2), (wide * 0.62f, height * 0.45f), (wide * 0.2f, height * 0.82f));
            _sky.Paint(0xb9c8ec, 0.4f).At(x, 0, 44).Turn(0, random.Between(0, 90), 0).Lathe(6, (wide * 0.24f, height * 0.78f), (0, height));
        }
        foreach ((float x, float y, float size) in new[] { (-15f, 11.5f, 1.3f), (-3f, 12.5f, 1.1f), (8f, 11f, 1.5f), (20f, 12.5f, 1.3f) })
            Scenery.Cloud(_sky, new Vector3(x, y, 42), size, 0xdfe8ff, 1);
    }

    /// <summary>Facets from a warm horizon to the night above.</summary>
    private void SpanSky()
    {
        const int columns = 18, rows = 9;
        const float wide = 9, high = 3.2f, far = 62;
        for (int x = 0; x < columns; x++)
            for (int y = 0; y < rows; y++)
            {
                Vector3 a = Corner(x, y), b = Corner(x, y + 1), c = Corner(x + 1, y + 1), d = Corner(x + 1, y);
                Face(a, b, c);
                Face(a, c, d);
            }

        // The shift comes from the corner's own indices, not from a running random number, so
        // neighbouring cells get the same point and no gaps open between them.
        Vector3 Corner(int x, int y) => new(
            (x - columns / 2f + (Noise.Spot(x, y) - 0.5f) * 0.7f) * wide, (y - 1 + (Noise.Spot(y + 9, x) - 0.5f) * 0.7f) * high, far);

        void Face(Vector3 a, Vector3 b, Vector3 c)
        {
            // Height 18 and above counts as 1. The two blends meet at 0.35, a height of 6.3, in
            // the same colour, so no seam shows; a face at height 9 gives 0.5 and is 23% of the
            // way from there to the night colour.
            float up = Math.Clamp((a.Y + b.Y + c.Y) / 3 / 18, 0, 1), grain = 0.94f + 0.12f * Noise.Spot(a.X + b.Y, c.X);
            Vector3 color = up < 0.35f
                ? Vector3.Lerp(Palette.Rgb(0x8fa9e0), Palette.Rgb(0x4f7cc4), up / 0.35f)
                : Vector3.Lerp(Palette.Rgb(0x4f7cc4), Palette.Rgb(0x1f3a86), (up - 0.35f) / 0.65f);
            _sky.Paint(color * grain, 1).Triangle(a, b, c);
        }
    }

    private static Mesh[] Water()
    {
        ShapeBuilder water = new();
        // Half-metre cells are tested at one corner. The margin of -1 keeps cells whose corner
        // lies outside the pond but which reach into it; with 0 the water's edge would have
        // notches.
        for (float x = -5; x < 4; x += 0.5f)
            for (float z = 1; z < 8; z += 0.5f)
                if (Bank(x, z) > -1) water.Water(p => (Bank(p.X, p.Y), 0, WaterLevel), x, z, 0.5f);
        return [water.Build()];

        static float Bank(float x, float z) => 0.25f - Pond(new Vector2(x, z));
    }

    /// <summary>Evening lies on everything that has no light of its own, and more of it the farther away it stands.</summary>
    private static Mesh Dim(Mesh mesh) => new([.. mesh.Vertices.Select(vertex =>
    {
        Vector3 own = new Vector3(vertex.Color & 255, vertex.Color >> 8 & 255, vertex.Color >> 16 & 255) / 255;
        // The root lets haze thicken quickly close by and slowly far off. At z = 10, far is 8 / 32
        // = 0.25, its root 0.5, and the haze takes 0.5 * 0.72 = 36%. Full glow leaves the colour
        // untouched.
        float far = Math.Clamp((vertex.Position.Z - HazeBegins) / (HazeEnds - HazeBegins), 0, 1), glow = Math.Min((vertex.Color >> 24) / WorldVertex.FullGlow, 1);
        Vector3 seen = Vector3.Lerp(Vector3.Lerp(own * _dusk, _haze, MathF.Sqrt(far) * 0.72f), own, glow) * 255;
        // The top byte holds the glow and is kept as it was. The blends stay within 0 to 255,
        // without which one channel would spill into the next.
        return vertex with { Color = vertex.Color & 0xff000000 | (uint)seen.X | (uint)seen.Y << 8 | (uint)seen.Z << 16 };
    })], mesh.Indices);
}
