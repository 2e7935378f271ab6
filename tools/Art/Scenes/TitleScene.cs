/*
 * Builds a morning landscape as meshes and sets actors into it. HeightAt, Pond and OnPath describe
 * the land as functions of x and z; Face makes the ground from them, and trees, plants, towers and
 * the golem ask the same functions, so a change there moves them all together. Ground fills four
 * builders and returns their meshes, and Land adds the clouds as a last one. Cliff and waterfall
 * share a builder, as do the strewn details and the mountains, so what one step leaves set on it
 * reaches the next.
 */
using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>The valley on a bright morning, as it greets everybody who starts the game. The viewer looks ahead from near the ground.</summary>
public static class TitleScene
{
    /// <summary>
    /// WaterLevel has to stay between the pond's bed at -0.4 and the path at -0.06: higher it would
    /// flood the path, lower it would bare the bed.
    /// </summary>
    private const float PathMiddle = 3.6f, PathHalf = 2.1f, CliffBegins = 10.4f, WaterLevel = -0.14f;
    private const int HalfWidth = 28, Depth = 40;

    /// <summary>Where the stream comes over the cliff, and the pond below it.</summary>
    private const float FallLeft = 1.5f, FallRight = 3.2f;

    private static readonly Vector2 _pond = new(2.5f, 8.1f);

    public static Mesh[] Land() => [.. Ground(), Clouds()];

    public static Mesh[] Ground()
    {
        ShapeBuilder ground = new(5), cliff = new(6), woods = new(8), details = new(3);
        for (int x = -HalfWidth; x < HalfWidth; x++)
            for (int z = -5; z < Depth; z++)
            {
                // Both triangles run this way round so that they face upwards: (0, 0, 1) × (1, 0,
                // 1) points to +y.
                Face(ground, x, z, x, z + 1, x + 1, z + 1);
                Face(ground, x, z, x + 1, z + 1, x + 1, z);
            }
        RaiseCliff(cliff);
        LetWaterFall(cliff);
        PlantWoods(woods);
        Strew(details);
        RaiseMountains(details);
        return [ground.Build(), cliff.Build(), woods.Build(), details.Build()];
    }

    public static Actor[] Heroes() =>
    [
        Stand(Mages.Wizard(), "skill2", 0.42f, 16, -5.5f, 3.2f), Stand(Supports.Healer(), "greet", 0.72f, 6, -3.9f, 4.6f),
        Stand(Vanguards.Knight(), "greet", 0.28f, -8, -2.2f, 2), Stand(Drummers.Badger(), "win", 0.5f, 4, -0.9f, 5.2f),
        Stand(KiteFliers.StarKite(), "win", 0.42f, -14, 0.2f, 3.6f), Stand(Marksmen.Ranger(), "idle", 0.6f, -22, 1.75f, 2.7f),
        Stand(Foxes.RedFox(), "idle", 0.2f, -30, 0.35f, 0.8f), Stand(Toads.VioletToad(), "greet", 0.2f, 20, -4.1f, 0.7f),
        Stand(Rodents.Popcorn(), "greet", 0.15f, 4, -1, 0.6f),
        new(Monsters.Golem(), "idle", 0.3f, -16) { Place = new Vector3(6.4f, HeightAt(6.4f, 13), 13) },
        TowerAt(12.4f, 23, -10),
    ];

    /// <summary>Two towers that look over the woods.</summary>
    public static Actor[] Towers() => [TowerAt(-15, 20, 12), TowerAt(13, 22, -12)];

    /// <summary>
    /// The foot is sunk by 0.2, because the ground under a wide tower is uneven and HeightAt knows
    /// only its middle.
    /// </summary>
    private static Actor TowerAt(float x, float z, float turn) =>
        new(Buildings.DefenceTower(), "idle", 0, turn) { Place = new Vector3(x, HeightAt(x, z) - 0.2f, z), Side = SideColors.Blue };

    /// <summary>
    /// The height is fixed at 0, which suits only the nearly level ground before the cliff. Whoever
    /// stands on the plateau needs HeightAt, as the golem does.
    /// </summary>
    private static Actor Stand(Figure figure, string clip, float moment, float turn, float x, float z) =>
        new(figure, clip, moment, turn) { Place = new Vector3(x, 0, z), Side = SideColors.Blue };

    /// <summary>
    /// Below 0 inside the pond and above 0 outside, in shares of its half axes 3.4 and 1.9, not in
    /// units of length. At (5.9, 8.1) it is 3.4 / 3.4 - 1 = 0 before the noise that frays the bank.
    /// Callers choose their own limits: 0.25 for the bed, 0.32 for sand, 0.4 for plants.
    /// </summary>
    private static float Pond(float x, float z) =>
        new Vector2((x - _pond.X) / 3.4f, (z - _pond.Y) / 1.9f).Length() - 1 + (Noise.At(new Vector2(x, z), 1.6f, 4) - 0.5f) * 0.3f;

    private static float HeightAt(float x, float z)
    {
        Vector2 p = new(x, z);
        // The plateau's argument runs from 0 to 1 between z 10.8 and 12.2, that of the hills
        // between z 14 and 30.
        float plateau = Noise.Smooth((z - CliffBegins - 0.4f) / 1.4f) * (2.9f + Noise.At(p, 5, 3) * 0.9f), hills = Noise.Smooth((z - 14) / 16) * 3.4f * Noise.At(p, 9, 2);
        // The bed replaces every other height, so neither bumps nor path can rise through the
        // water.
        if (Pond(x, z) < 0.25f && z < CliffBegins + 1) return -0.4f;
        return plateau + hills + (OnPath(x, z) ? -0.06f : Noise.At(p, 2.5f, 9) * 0.12f);
    }

    /// <summary>
    /// The middle sways by half a unit along x. At x 0 the path covers z from 1.5 to 5.7.
    /// </summary>
    private static bool OnPath(float x, float z) => MathF.Abs(z - PathMiddle - MathF.Sin(x * 0.35f) * 0.5f) < PathHalf;

    /// <summary>
    /// Shifts a grid point sideways so that the squares don't show. The shift comes from the grid
    /// point alone, so all faces that meet there get the same corner and no gap opens. The height
    /// is that of the unshifted point.
    /// </summary>
    private static Vector3 Corner(float x, float z)
    {
        Vector2 off = new Vector2(Noise.Spot(x, z), Noise.Spot(z + 40, x)) * 0.5f - new Vector2(0.25f);
        return new Vector3(x + off.X, HeightAt(x, z), z + off.Y);
    }

    private static void Face(ShapeBuilder b, float ax, float az, float bx, float bz, float cx, float cz)
    {
        float x = (ax + bx + cx) / 3, z = (az + bz + cz) / 3, tone = 0.9f + Noise.Spot(x * 3, z * 3) * 0.2f;
        // The first match wins, judged at the triangle's middle: path, then sand around the pond,
        // then one of two greens. Each face thus has a single colour.
        uint color = OnPath(x, z) ? 0xc99e52u : Pond(x, z) < 0.32f && z < CliffBegins ? 0xd8c48au : Noise.At(new Vector2(x, z), 4) > 0.5f ? 0x63ab38u : 0x529c34u;
        b.Paint(Palette.Rgb(color) * tone).Triangle(Corner(ax, az), Corner(bx, bz), Corner(cx, cz));
    }

    /// <summary>Pillars of warm stone with ivy, and a stair that leads up between them.</summary>
    private static void RaiseCliff(ShapeBuilder b)
    {
        const float stairs = -2.9f;
        for (float x = -HalfWidth; x < HalfWidth; x += 0.78f)
        {
            if (MathF.Abs(x - stairs) < 1.1f || x is > FallLeft - 0.2f and < FallRight + 0.2f) continue;
            float z = CliffBegins + 0.5f + b.Between(-0.35f, 0.35f), height = 2.7f + Noise.At(new Vector2(x, 0), 3) * 1.2f;
            b.Shade(0, 2.6f, 0.7f).Paint(Palette.Rgb(b.Pick(0xb59f84u, 0xa58f76u, 0xc4b094u)) * b.Between(0.94f, 1.06f))
                .At(x, -0.2f, z).Turn(b.Between(-4, 4), b.Between(0, 72), b.Between(-3, 3)).Lathe(6, (0.74f, 0), (0.62f, height * 0.6f), (0.5f, height),
                    (0, height + 0.12f));
            // Shading must end here, or it would also darken the ivy, the steps and the waterfall,
            // which go into the same builder.
            b.NoShade();
            if (Noise.At(new Vector2(x, 5), 2.4f) > 0.52f) HangIvy(b, x, height, z - 0.72f);
        }
        // Each step rises 0.34 and lies 0.34 further back. The first has its top at 0.34, the
        // ninth at 3.06, about as high as the plateau.
        for (int i = 0; i < 9; i++) b.Paint(i % 2 == 0 ? 0xd6c4a4u : 0xc8b494u).At(stairs, 0.16f + i * 0.34f, CliffBegins - 1.3f + i * 0.34f)
            .Box(1.8f, 0.36f, 0.9f, 0.03f);
    }

    private static void HangIvy(ShapeBuilder b, float x, float top, float z)
    {
        int leaves = (int)b.Between(7, 15);
        for (int i = 0; i < leaves; i++)
            b.Paint(b.Pick(0x4f9a3cu, 0x6cb84au, 0x3f8436u)).At(x + b.Between(-0.3f, 0.3f), top - i * 0.17f, z + i * -0.012f)
                .Turn(b.Between(-30, 10), b.Between(-30, 30), b.Between(0, 360)).Plate(0.05f, 0.6f, (0, -0.16f), (0.13f, 0), (0, 0.18f), (-0.13f, 0));
    }

    private static void LetWaterFall(ShapeBuilder b)
    {
        // The sheet is larger than the pond. Land above WaterLevel hides the rest, so the ground
        // itself draws the bank.
        for (int x = -3; x < 8; x++)
            for (int z = 5; z < 12; z++)
                b.Paint(Vector3.Lerp(Palette.Rgb(0x2f9cc0), Palette.Rgb(0x6fd0e0), Noise.At(new Vector2(x, z), 1.3f, 6)), 0.15f)
                    .Quad(new(x, WaterLevel, z), new(x, WaterLevel, z + 1), new(x + 1, WaterLevel, z + 1), new(x + 1, WaterLevel, z));
        const int strips = 9;
        float top = 3.3f, width = (FallRight - FallLeft) / strips;
        for (int i = 0; i < strips; i++)
        {
            // The fall bulges towards the viewer: the middle strip comes forward by 0.25, the
            // outermost by only about 0.04.
            float x = FallLeft + (i + 0.5f) * width, front = CliffBegins - 0.1f - MathF.Sin((i + 0.5f) / strips * MathF.PI) * 0.25f;
            // A radius above half the strip's width lets neighbours overlap without gaps. The
            // lower end at -0.2 dips under the water.
            b.Paint(b.Pick(0x8fe0f4u, 0xc8f4ffu, 0x74cfeau, 0xe8fcffu), 0.45f)
                .Tube(4, (x, top, front + 1.6f, width * 0.62f), (x, top, front + 0.5f, width * 0.62f), (x, top - 0.5f, front + 0.1f, width * 0.66f), (x, -0.2f, front, width * 0.8f));
        }
        for (int i = 0; i < 12; i++)
            b.Paint(0xf4fdff, 0.5f).At(b.Between(FallLeft - 0.3f, FallRight + 0.3f), -0.02f, CliffBegins - b.Between(0.3f, 0.8f)).Ball(b.Between(0.14f, 0.3f), 0);
        for (int i = 0; i < 10; i++) Scenery.Slab(b, new Vector3(b.Between(0, 5), WaterLevel + 0.01f, b.Between(7, 9)), b.Between(0.16f, 0.4f), Palette.Rgb(0xd8f6ff));
    }

    private static void PlantWoods(ShapeBuilder b)
    {
        uint[][] leaves = [Scenery.Meadow, Scenery.Blossom, Scenery.Meadow, Scenery.Blossom];
        for (int i = 0; i < 76; i++)
        {
            float x = -26 + i * 0.7f + b.Between(-0.5f, 0.5f), z = b.Between(12.6f, 30);
            // The stream comes through here, and the tower and the golem want to be seen.
            if (x is > 0 and < 8.5f || (x is > 8.5f and < 14 && z > 15)) z = MathF.Max(z + 10, 25);
            // Asked only after z has been moved, or the tree would stand at the height of its
            // former place.
            Vector3 at = new(x, HeightAt(x, z), z);
            if (i % 3 == 0) Scenery.Spruce(b, at, b.Between(1.3f, 2));
            else Scenery.RoundTree(b, at, b.Between(1.1f, 1.6f), leaves[i % leaves.Length]);
        }
        Scenery.RoundTree(b, new Vector3(-8.4f, 0, 7.6f), 1.25f, Scenery.Blossom);
        Scenery.Spruce(b, new Vector3(9.2f, 0, 8.4f), 1.5f);
        Scenery.RoundTree(b, new Vector3(11, 0, 7), 1.3f, Scenery.Blossom);
    }

    private static void Strew(ShapeBuilder b)
    {
        for (int i = 0; i < 60; i++)
            Scenery.Slab(b, new Vector3(b.Between(-11, 12), 0.02f, PathMiddle + b.Between(-1.7f, 1.7f)), b.Between(0.4f, 0.9f),
                Palette.Rgb(b.Pick(0xe6cc92u, 0xd8ba7eu, 0xd2c2a0u)));
        for (int i = 0; i < 110; i++)
        {
            float x = b.Between(-13, 13), z = i % 3 == 0 ? b.Between(-1.2f, 1) : b.Between(6, 9.8f);
            if (Pond(x, z) < 0.4f) continue;
            Vector3 at = new(x, HeightAt(x, z), z);
            if (i % 4 == 0) Scenery.Flower(b, at, b.Pick(0xffffffu, 0xf49ab8u, 0xffe07au));
            else Scenery.Tuft(b, at, 0xa6dc58, 0x5fa83c);
        }
        // Fifteen spots lie on an oval just outside the pond. The three furthest back, from z 9.8
        // on, get no rock, which leaves the foot of the waterfall open.
        for (float angle = 0; angle < MathF.Tau; angle += 0.42f)
        {
            Vector3 at = new(_pond.X + MathF.Sin(angle) * 3.7f, -0.05f, _pond.Y + MathF.Cos(angle) * 2.1f);
            if (at.Z < CliffBegins - 0.6f) Scenery.Rock(b, at, b.Between(0.4f, 0.95f), 0xb4b4b4);
        }
        Scenery.Bush(b, 8.2f, 6.9f, 2.6f, 1.2f);
        Scenery.Bush(b, -6.6f, 7.4f, 2, 1.1f);
    }

    private static Mesh Clouds()
    {
        ShapeBuilder b = new(3);
        foreach ((float x, float y, float z, float size) in new[] { (9f, 11.5f, 40f, 1.9f), (-13f, 13.2f, 42f, 2.2f), (22f, 13.5f, 42f, 2.4f), (-26f, 9.6f, 42f, 1.7f) })
            Scenery.Cloud(b, new Vector3(x, y, z), size, 0xffffff, 0.9f);
        return b.Build();
    }

    /// <summary>Far away, and therefore nearly as blue as the sky.</summary>
    private static void RaiseMountains(ShapeBuilder b)
    {
        foreach ((float x, float height, float width) in new[] { (-40f, 17f, 17f), (-22f, 21f, 18f), (-5f, 16f, 14f), (10f, 22f, 19f), (29f, 18f, 17f), (46f, 21f, 19f) })
        {
            // Stone and snow must share place, turn, sides and the radius and height where they
            // meet. For width 17 and height 17 that seam has radius 4.08 at height 13.6.
            b.Paint(0x7fb4dc, 0.55f).At(x, 0, 66).Turn(0, x * 7, 0).Lathe(7, (width, 0), (width * 0.5f, height * 0.55f), (width * 0.24f, height * 0.8f));
            b.Paint(0xeaf6ff, 0.7f).At(x, 0, 66).Turn(0, x * 7, 0).Lathe(7, (width * 0.24f, height * 0.8f), (0, height));
        }
    }
}
