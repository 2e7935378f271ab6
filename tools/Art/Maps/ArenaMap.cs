using System.Numerics;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// One against one: the sandstone court of a ruined temple that floats above the clouds at sunset. Warm light from
/// the side, violet shadows, turquoise crystals. Everything that matters stands on the pale court; all round it is dark.
/// </summary>
public sealed class ArenaMap
{
    private const float HalfWidth = 19, HalfHeight = 10, CourtWidth = HalfWidth - 0.6f, CourtHeight = HalfHeight - 0.6f, CourtDiagonal = 22;

    private static readonly Mood _sunset = new()
    {
        Sun = Vector3.Normalize(new Vector3(-0.85f, 0.8f, -0.28f)),
        SunLight = new Vector3(2.5f, 1.98f, 1.5f),
        Sky = new Vector3(0.50f, 0.46f, 0.74f),
        Ground = new Vector3(0.30f, 0.17f, 0.26f),
        Background = new Vector3(1, 0.32f, 0.28f),
        DarkCorners = 0.55f,
    };

    private static readonly uint[]
        _sand = [0xbfae90, 0xb5a382, 0xc9b99c], _tile = [0xb8808a, 0xac747e, 0xc48c94],
        _warmStone = [0xbcaa9a, 0xc4b2a2, 0xb2a090], _inlay = [0x3aa8a4, 0x46b8b0],
        _bush = [0xb4d858, 0x74bc48, 0x4ea444, 0xa6d052, 0x66b046, 0x4ea444, 0xf2a0b4];

    private readonly GroundPieces _pieces = new(), _depths = new(20);
    private readonly Random _random = new(21);
    private readonly Terrain _terrain;

    private ArenaMap() => _terrain = new Terrain(HeightAt,
        new Surface(p => -1.2f - Rim(p), p => Mix(p, 0x8a6a78, 0x76586c, 2) * Math.Clamp(1.1f - Rim(p) * 0.15f, 0.5f, 1)),
        new Surface(Court, p => Mix(p, 0x5f9248, 0x7ba850, 4)),
        new Surface(_ => -1, p => Mix(p, 0x58904a, 0x78a852, 3)));

    public static Land Build(MapPlan plan)
    {
        ArenaMap map = new();
        map._pieces.Cover(map._terrain, 32, 26, p => Rim(p) < 4.4f);
        map.LayFloor();
        foreach (int s in Palette.Both)
        {
            map.BuildRuins(s);
            map.LayKerb(s);
            map.LayBornArea(s);
            foreach (MapSite bush in plan.All("EGrass"))
            {
                Scenery.Bush(map._pieces.At(bush.Place * s), bush.Place.X * s, bush.Place.Y * s, bush.Size.X, bush.Size.Y, _bush);
                map.Fringe(bush.Place * s, bush.Size);
            }
            map.FloatIslets(s);
        }
        map.GrowWilds();
        map.DriftClouds();
        map.SpreadDepths();
        return new Land(_sunset, [.. map._pieces.Build(), .. map._depths.Build()], []);
    }

    // An eight-cornered court on a ragged rock: the way to its edge, below 0 inside.

    private static float Court(Vector2 p) => EightCorners(p, CourtWidth, CourtHeight, 0, CourtDiagonal) + 0.9f * (Noise.At(p, 2.2f, 6) - 0.5f);

    private static float Rim(Vector2 p) => EightCorners(p, HalfWidth + 0.7f, HalfHeight + 0.3f, 1, CourtDiagonal + 0.5f) - 1.1f * Noise.At(p, 5, 3);

    private static float EightCorners(Vector2 p, float halfWidth, float halfHeight, float round, float diagonal) =>
        MathF.Max(Outline.Box(p, 0, 0, halfWidth, halfHeight, round), (MathF.Abs(p.X) + MathF.Abs(p.Y) - diagonal) * 0.707f);

    private static float Born(Vector2 p) => Outline.Box(new Vector2(MathF.Abs(p.X), p.Y), 14.5f, 0, 3.3f, 4.3f);

    private static float HeightAt(Vector2 p)
    {
        float rim = Rim(p), court = Court(p);
        float mound = rim < -1 && court > 0.4f ? 0.45f * Noise.Smooth((court - 0.4f) / 1.4f) * Noise.At(p, 3) : 0;
        return mound - 13 * Noise.Smooth((rim + 0.5f) / 5.4f);
    }

    private static Vector3 Mix(Vector2 p, uint one, uint other, float scale) =>
        Vector3.Lerp(Palette.Rgb(one), Palette.Rgb(other), Noise.At(p, scale));

    private float Between(float low, float high) => low + (high - low) * _random.NextSingle();

    private Vector3 OnGround(Vector2 p) => new(p.X, _terrain.HeightAt(p), p.Y);

    /// <summary>Rings of slabs as far as the court reaches, some of them lost.</summary>
    private void LayFloor()
    {
        Scenery.FloorOfPoint(_pieces);
        LayStar();
        Scenery.Pave(_pieces, 0, 0, 4.1f, 5.2f, 1.1f, _tile);
        Scenery.Pave(_pieces, 0, 0, 5.2f, 5.8f, 0.6f, _inlay);
        Scenery.Pave(_pieces, 0, 0, 5.8f, 10.2f, 1.46f, _sand, IsWhole);
        Scenery.Pave(_pieces, 0, 0, 10.2f, 10.9f, 0.7f, _tile, IsWhole);
        Scenery.Pave(_pieces, 0, 0, 10.9f, 24, 1.64f, _sand, IsWhole);

        static bool IsWhole(Vector2 p) => Court(p) < -0.9f && Born(p) > 1 && Noise.At(p, 2.4f, 4) > 0.2f;
    }

    /// <summary>On the floor of the point, where most blows fall. The point itself covers it until somebody fights there.</summary>
    private void LayStar()
    {
        const int rays = 8;
        const float outer = 3.1f, inner = 1.9f;
        ShapeBuilder b = _pieces.At(0, 0);
        (float, float)[] star = [.. Enumerable.Range(0, rays * 2).Select(i => MathF.SinCos(i * MathF.PI / rays)).Select((at, i) => (at.Sin * (i % 2 == 0 ? outer : inner), at.Cos * (i % 2 == 0 ? outer : inner)))];
        b.Paint(0x9d93a8).At(0, 0.06f, 0).Turn(-90, 0, 0).Plate(0.02f, 0, star);
        b.Paint(_inlay[0]).At(0, 0.05f, 0).Lathe(32, (3.62f, 0), (3.5f, 0.025f), (3.34f, 0));
    }

    /// <summary>Square tiles in a frame, and the sign of the side on them.</summary>
    private void LayBornArea(int s)
    {
        const float size = 1.1f, half = size / 2 - 0.04f, middle = 14.5f, halfWidth = 3.45f, halfHeight = 4f, rim = 0.3f;
        for (float x = 11.75f; x < 17.5f; x += size)
            for (float z = -3.3f; z < 3.9f; z += size)
            {
                ShapeBuilder tile = _pieces.At(x * s, z);
                float left = x * s - half, right = x * s + half, near = z - half, far = z + half;
                tile.Paint(tile.Pick(_warmStone)).Quad(new Vector3(left, 0.05f, near), new Vector3(left, 0.05f, far),
                    new Vector3(right, 0.05f, far), new Vector3(right, 0.05f, near));
            }
        ShapeBuilder b = _pieces.At(middle * s, 0);
        foreach (int e in Palette.Both)
        {
            b.Paint(b.Pick(_inlay)).At(middle * s + halfWidth * e, 0.03f, 0).Box(rim, 0.1f, halfHeight * 2 + rim, 0.02f);
            b.Paint(b.Pick(_inlay)).At(middle * s, 0.03f, halfHeight * e).Box(halfWidth * 2 - rim, 0.1f, rim, 0.02f);
        }
        b.Paint(s > 0 ? SideColors.Red : SideColors.Blue, 0.3f).At(middle * s, 0, 0).Lathe(24, (2.5f, 0.06f), (2.42f, 0.08f), (2.26f, 0.06f));
        b.At(middle * s, 0.06f, 0).Turn(-90, 0, 0)
            .Plate(0.02f, 0, (0, -1.5f), (1.5f, 0), (0, 1.5f), (-1.5f, 0));
    }

    /// <summary>Worn stones along the edge of the court, with gaps.</summary>
    private void LayKerb(int s)
    {
        const float step = 0.95f, corner = CourtDiagonal - CourtWidth;
        for (float z = -corner; z < corner; z += step) Lay(new Vector2(CourtWidth * s, z), 0);
        foreach (int e in Palette.Both)
            for (float way = step / 2; way < (CourtHeight - corner) * 1.414f; way += step)
                Lay(new Vector2((CourtWidth - way * 0.707f) * s, (corner + way * 0.707f) * e), -45 * s * e);

        void Lay(Vector2 p, float angle)
        {
            if (Noise.At(p, 3, 12) < 0.3f) return;
            ShapeBuilder b = _pieces.At(p);
            b.Paint(b.Pick(_sand)).At(p.X + Between(-0.08f, 0.08f), 0.08f, p.Y).Turn(Between(-4, 4), angle + Between(-7, 7), Between(-4, 4))
                .Box(0.5f, 0.3f, Between(0.7f, 0.88f), 0.05f, 0.86f, 0.92f);
        }
    }

    private void BuildRuins(int s)
    {
        for (int i = 0; i < 7; i++)
        {
            float x = (i - 3) * 4.6f * s, z = MathF.Min(HalfHeight + 0.3f, CourtDiagonal + 0.5f - MathF.Abs(x)) * s;
            bool isBroken = i is 1 or 4;
            // Near the camera they stay low, or they would hide the fight.
            Scenery.Column(_pieces.At(x, z), x, z, isBroken ? 1.7f : s < 0 ? 2.2f : 3.6f, 0xe0b48a, isBroken);
            if (i == 2 && s > 0) _pieces.At(x + 2.3f, z).Paint(0xd2a47c).At(x + 2.3f, 4.05f, z).Box(5.9f, 0.5f, 0.95f, 0.07f);
        }
        Gate(s);
        foreach (int i in Palette.Both) Crystal(new Vector2((HalfWidth - 0.9f) * s, i * 4.9f));
    }

    /// <summary>The gate through which a fighter comes, behind his born area.</summary>
    private void Gate(int s)
    {
        float x = (HalfWidth + 0.9f) * s;
        ShapeBuilder b = _pieces.At(x, 0);
        Color side = s > 0 ? SideColors.Red : SideColors.Blue;
        foreach (int e in Palette.Both)
        {
            Scenery.Column(b, x, 2.6f * e, 3, 0xe0b48a);
            // Each fighter sees his own gate from another side.
            foreach (int front in Palette.Both)
                b.Paint(side).At(x, 1.9f, 2.6f * e + 0.42f * front)
                    .Plate(0.06f, 0, (-0.3f, 0.8f), (-0.3f, -0.7f), (0, -1), (0.3f, -0.7f), (0.3f, 0.8f));
            b.Paint(side, 1.5f).At(x, 4, 2.6f * e).Lathe(5, (0, -0.6f), (0.34f, -0.05f), (0, 0.7f));
        }
    }

    private void Crystal(Vector2 at)
    {
        ShapeBuilder b = _pieces.At(at);
        for (int i = 0; i < 4; i++)
            b.Paint(i % 2 == 0 ? 0x3fe0d0u : 0x7af5e4u, 0.55f).At(at.X + Between(-0.5f, 0.5f), 0, at.Y + Between(-0.5f, 0.5f))
                .Turn(Between(-24, 24), Between(0, 360), Between(-24, 24)).Lathe(5, (0.47f, -0.4f), (0.54f, 1.08f), (0, Between(1.8f, 2.9f)));
    }

    /// <summary>Low blades and flowers run out from the tall grass, so that it doesn't look mown along its edges.</summary>
    private void Fringe(Vector2 middle, Vector2 size)
    {
        for (int i = 0; i < 110; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.39996f);
            float far = Between(0, 1), reach = far * far * 0.8f - 0.05f;
            // From the nearest point of the rectangle outwards, thinner with each step.
            Vector2 p = middle + new Vector2(Math.Clamp(cos * size.X, -size.X / 2, size.X / 2) + cos * reach, Math.Clamp(sin * size.Y, -size.Y / 2, size.Y / 2) + sin * reach);
            ShapeBuilder b = _pieces.At(p);
            if (i % 9 == 0) Scenery.Flower(b, OnGround(p), b.Pick(0xf7a8c4u, 0xfff0d0u, 0xc9a0f0u));
            else
                b.Shade(0, 0.5f, 0.6f).Paint(b.Pick(_bush)).At(p.X, 0, p.Y).Turn(sin * 24, Between(0, 360), -cos * 24)
                    .Lathe(3, (0.16f, 0), (0, Between(0.8f, 1.05f) - far * 0.5f)).NoShade();
        }
    }

    /// <summary>Small gardens that have come off the island.</summary>
    private void FloatIslets(int s)
    {
        foreach ((float x, float y, float z, float size) in (ReadOnlySpan<(float, float, float, float)>)
            [(25.4f, -2.4f, 5.6f, 1.5f), (24.6f, -3.4f, -5.8f, 1.15f), (30.5f, -4, 0.4f, 1.9f), (14, -3.2f, 16.5f, 1.4f), (4.5f, -4.2f, 18.5f, 1.1f), (17, -3, -15.5f, 1.2f)])
        {
            if (z * s < -10) continue; // Nobody looks there.
            Vector3 at = new(x * s, y, z * s);
            ShapeBuilder b = _pieces.At(at.X, at.Z);
            b.Shade(at.Y - 2.2f * size, 2.4f * size, 0.55f).Paint(0x8a6484).At(at).Stretch(size)
                .Lathe(7, (0, -2.3f), (0.42f, -1.5f), (0.95f, -0.6f), (1.3f, -0.05f), (1.2f, 0.1f));
            b.NoShade().Paint(0x78a852).At(at).Stretch(size).Lathe(7, (1.32f, -0.04f), (1.22f, 0.14f), (0, 0.2f));
            Scenery.RoundTree(b, at + new Vector3(-0.3f, 0.15f, 0.1f) * size, 0.75f * size, z > 0 ? Scenery.Blossom : Scenery.Dusk);
            b.Paint(0x3fe0d0, 0.55f).At(at + new Vector3(0.62f, 0.1f, -0.3f) * size).Turn(0, 0, -12).Stretch(size).Lathe(5, (0.16f, -0.1f), (0.2f, 0.36f), (0, 0.75f));
        }
    }

    /// <summary>
    /// A sea of clouds far below, from rose to violet: the sky is nowhere plain. Everybody looks at the island from the same
    /// side, so that it always hides the same part.
    /// </summary>
    private void SpreadDepths()
    {
        const int far = 48, step = 4;
        const float behind = 22;
        for (int x = -far; x < far; x += step)
            for (int z = 0; z < far; z += step)
            {
                Vector2 middle = new(x + step / 2, z + step / 2);
                if (Rim(middle - new Vector2(0, behind)) < -3.5f) continue;
                float bright = Noise.At(middle, 9, 5);
                Vector3 color = Vector3.Lerp(Palette.Rgb(0x9a74b0), Palette.Rgb(0xf2a494), Noise.Smooth(bright * 1.4f - 0.2f));
                _depths.At(middle).Paint(color, 0.25f).Quad(Deep(x, z), Deep(x, z + step), Deep(x + step, z + step), Deep(x + step, z));
            }

        static Vector3 Deep(float x, float z) => new(x + 2 * Noise.Spot(x, z), -24 + 5 * Noise.At(new Vector2(x, z), 7, 9), z + 2 * Noise.Spot(z, x));
    }

    private void GrowWilds()
    {
        for (int i = 0; i < 900; i++)
        {
            Vector2 p = new(Between(-30, 30), Between(-24, 24));
            float rim = Rim(p), court = Court(p);
            ShapeBuilder b = _pieces.At(p);
            // At the far edge they would hide the sky.
            if (rim > 0 && rim < 1.9f && (p.Y < HalfHeight - 1 || i % 6 == 0)) Scenery.Crag(b, OnGround(p) - new Vector3(0, 0.6f, 0), Between(0.8f, 1.6f), i % 3 == 0 ? 0x8a6484u : 0x74587cu);
            else if (rim < -1.4f && court > 1.3f && i % 9 == 0)
                Scenery.RoundTree(b, OnGround(p), Between(0.8f, 1.15f), i % 2 == 0 ? Scenery.Blossom : Scenery.Dusk);
            else if (rim < -1.4f && court > 0.7f) Scenery.Tuft(b, OnGround(p), 0xd8d878, 0x9aae5c);
            else if (court < -0.6f && i % 6 == 0 && p.Length() > 8) Scenery.Tuft(b, OnGround(p), 0xc8c86a, 0x94a058);
        }
    }

    /// <summary>A close ring of clouds hides where the rock ends, looser ones drift around it.</summary>
    private void DriftClouds()
    {
        for (int i = 0; i < 420; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.39996f);
            float far = 16 + 28 * MathF.Sqrt(i / 420f);
            Vector2 p = new(cos * far * 1.25f, sin * far * 0.95f);
            float rim = Rim(p);
            if (rim is > 2.6f and < 5.5f && i % 3 != 1 || (rim > 5.5f && i % 4 == 0))
                Scenery.Cloud(_pieces.At(p), new Vector3(p.X, -6.5f + Between(-1.2f, 1.2f), p.Y), Between(1.4f, 2.5f));
        }
        // Whoever looks over the whole island would see its ragged foot at the near corners.
        foreach (int s in Palette.Both)
            for (int i = 0; i < 3; i++)
                Scenery.Cloud(_pieces.At((24.5f - 3.5f * i) * s, -10.5f - 3.3f * i), new Vector3((24.5f - 3.5f * i) * s, -6.5f, -10.5f - 3.3f * i), 2.3f);
    }
}
