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
        SunLight = new Vector3(2.6f, 1.82f, 1.22f),
        Sky = new Vector3(0.50f, 0.46f, 0.74f),
        Ground = new Vector3(0.30f, 0.17f, 0.26f),
        Background = new Vector3(1, 0.32f, 0.28f),
        DarkCorners = 0.55f,
    };

    private static readonly uint[]
        _sand = [0xcbaa82, 0xc19d76, 0xd4b48e], _tile = [0xb4785e, 0xa96d55, 0xbf8468],
        _warmStone = [0xb09a84, 0xb8a28c, 0xa8927c], _inlay = [0x3aa8a4, 0x46b8b0],
        _bush = [0xb4d858, 0x74bc48, 0x4ea444, 0xa6d052, 0x66b046, 0x4ea444, 0xf2a0b4];

    private readonly GroundPieces _pieces = new();
    private readonly Random _random = new(21);
    private readonly Terrain _terrain;

    private ArenaMap() => _terrain = new Terrain(HeightAt,
        new Surface(p => -1.2f - Rim(p), p => Mix(p, 0x8a6a78, 0x76586c, 2) * Math.Clamp(1.1f - Rim(p) * 0.15f, 0.5f, 1)),
        new Surface(Court, p => Mix(p, 0x8d7263, 0x7d6458, 4)),
        new Surface(_ => -1, p => Mix(p, 0x64855a, 0x86935a, 3)));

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
                Scenery.Bush(map._pieces.At(bush.Place * s), bush.Place.X * s, bush.Place.Y * s, bush.Size.X, bush.Size.Y, _bush);
        }
        map.GrowWilds();
        map.DriftClouds();
        return new Land(_sunset, map._pieces.Build(), []);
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
        Scenery.Pave(_pieces, 0, 0, 4.1f, 5.2f, 1.1f, _tile);
        Scenery.Pave(_pieces, 0, 0, 5.2f, 5.8f, 0.6f, _inlay);
        Scenery.Pave(_pieces, 0, 0, 5.8f, 10.2f, 1.46f, _sand, IsWhole);
        Scenery.Pave(_pieces, 0, 0, 10.2f, 10.9f, 0.7f, _tile, IsWhole);
        Scenery.Pave(_pieces, 0, 0, 10.9f, 24, 1.64f, _sand, IsWhole);

        static bool IsWhole(Vector2 p) => Court(p) < -0.9f && Born(p) > 1 && Noise.At(p, 2.4f, 4) > 0.2f;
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
            b.Paint(side).At(x - 0.5f * s, 1.9f, 2.6f * e).Turn(0, -90 * s, 0)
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
            if (rim is > 2.6f and < 5.5f || (rim > 5.5f && i % 3 == 0))
                Scenery.Cloud(_pieces.At(p), new Vector3(p.X, -6.5f + Between(-1.2f, 1.2f), p.Y), Between(1.4f, 2.5f));
        }
    }
}
