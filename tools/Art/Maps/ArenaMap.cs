using System.Numerics;

namespace Valley.Art;

/// <summary>
/// One against one: the sandstone court of a ruined temple that floats above the clouds at sunset. Warm light from
/// the side, violet shadows, turquoise crystals. Everything that matters stands on the pale court; all round it is dark.
/// </summary>
public sealed class ArenaMap
{
    private const float HalfWidth = 20, HalfHeight = 15;

    private static readonly Mood Sunset = new()
    {
        Sun = Vector3.Normalize(new(-0.85f, 0.8f, 0.28f)),
        SunLight = new(2.6f, 1.82f, 1.22f),
        Sky = new(0.50f, 0.46f, 0.74f),
        Ground = new(0.30f, 0.17f, 0.26f),
        Background = new(0.95f, 0.5f, 0.5f),
        Corners = 0.55f,
    };

    private static readonly uint[] Sand = [0xcbaa82, 0xc19d76, 0xd4b48e], Tile = [0xb4785e, 0xa96d55, 0xbf8468], Violet = [0x9c8094, 0xa58a9c, 0x92768c];

    private readonly Pieces pieces = new();
    private readonly Random random = new(21);
    private readonly Land land;

    public ArenaMap() => land = new(Height,
        new(p => -1.2f - Rim(p), p => Mix(p, 0x8a6a78, 0x76586c, 2) * Math.Clamp(1.1f - Rim(p) * 0.15f, 0.5f, 1)),
        new(Court, p => Mix(p, 0x8d7263, 0x7d6458, 4)),
        new(p => -1, p => Mix(p, 0x64855a, 0x86935a, 3)));

    // ---- shape: an eight-cornered court on a ragged rock

    private static float Court(Vector2 p) => MathF.Max(Outline.Box(p, 0, 0, HalfWidth - 0.6f, HalfHeight - 0.6f), (MathF.Abs(p.X) + MathF.Abs(p.Y) - 29) * 0.707f);
    private static float Rim(Vector2 p) => MathF.Max(Outline.Box(p, 0, 0, 22, 17, 5), (MathF.Abs(p.X) + MathF.Abs(p.Y) - 32.5f) * 0.707f) - 3.2f * Noise.At(p, 5, 3);

    float Height(Vector2 p)
    {
        float rim = Rim(p), court = Court(p);
        return -13 * Noise.Smooth((rim + 0.5f) / 5.4f) + (rim < -1 && court > 0.4f ? 0.45f * Noise.Smooth((court - 0.4f) / 1.4f) * Noise.At(p, 3) : 0);
    }

    private static Vector3 Mix(Vector2 p, uint one, uint other, float scale) => Vector3.Lerp(Palette.Rgb(one), Palette.Rgb(other), Noise.At(p, scale));

    float Next(float from, float to) => from + (to - from) * random.NextSingle();
    Vector3 OnGround(Vector2 p) => new(p.X, land.Height(p), p.Y);

    // ---- what stands there

    private static float Born(Vector2 p) => Outline.Box(new(MathF.Abs(p.X), p.Y), 15, 0, 3.3f, 5.3f);

    /// <summary>Rings of slabs as far as the court reaches, some of them lost; square tiles in the born areas.</summary>
    void Floor()
    {
        bool Whole(Vector2 p) => Court(p) < -0.9f && Born(p) > 0.5f && Noise.At(p, 2.4f, 4) > 0.2f;
        uint[] inlay = [0x3aa8a4, 0x46b8b0];
        Scenery.Paving(pieces, 0, 0, 4.1f, 5.2f, 1.1f, Tile);
        Scenery.Paving(pieces, 0, 0, 5.2f, 5.8f, 0.6f, inlay);
        Scenery.Paving(pieces, 0, 0, 5.8f, 10.2f, 1.46f, Sand, Whole);
        Scenery.Paving(pieces, 0, 0, 10.2f, 10.9f, 0.7f, Tile, Whole);
        Scenery.Paving(pieces, 0, 0, 10.9f, 24, 1.64f, Sand, Whole);
        const float size = 1.1f, half = size / 2 - 0.04f;
        foreach (int s in Palette.Both)
            for (float x = 12.25f; x < 18; x += size)
                for (float z = -4.4f; z < 5; z += size)
                    pieces.At(x * s, z).Paint(Palette.Rgb(pieces.At(x * s, z).Pick(Violet)))
                        .Quad(new(x * s - half, 0.03f, z - half), new(x * s - half, 0.03f, z + half), new(x * s + half, 0.03f, z + half), new(x * s + half, 0.03f, z - half));
    }

    void Ruins()
    {
        foreach (int s in Palette.Both)
        {
            for (int i = 0; i < 7; i++)
            {
                float x = (i - 3) * 4.6f * s, z = (HalfHeight + 0.3f) * s;
                if (MathF.Abs(x) > 10) z -= (MathF.Abs(x) - 10) * 0.75f * s;
                bool broken = i is 1 or 4;
                Scenery.Column(pieces.At(x, z), x, z, broken ? 1.7f : s > 0 ? 2.2f : 3.6f, 0xe0b48a, broken);
                if (i is 2 && s < 0) Beam(x - 2.3f, z);
            }
            Gate(s);
            for (int i = -1; i <= 1; i += 2) Crystal(new((HalfWidth + 1.4f - MathF.Abs(i) * 0.8f) * s, i * 5.4f), 1.8f);
            Scenery.Bush(pieces.At(0, 9 * s), 0, 9 * s, 6, 3, 0xf0d860, 0xcfc94e, 0x9dbb4a);
        }
    }

    /// <summary>The gate through which a fighter comes, behind his born area.</summary>
    void Gate(int s)
    {
        float x = (HalfWidth + 0.9f) * s;
        var b = pieces.At(x, 0);
        var colour = Palette.Of(s > 0 ? Side.Red : Side.Blue);
        foreach (int e in Palette.Both)
        {
            Scenery.Column(b, x, 2.6f * e, 3, 0xe0b48a);
            b.Paint(colour).At(x - 0.5f * s, 1.9f, 2.6f * e).Turn(0, -90 * s, 0).Plate(0.06f, 0, (-0.3f, 0.8f), (-0.3f, -0.7f), (0, -1), (0.3f, -0.7f), (0.3f, 0.8f));
            b.Paint(colour, 1.5f).At(x, 4, 2.6f * e).Lathe(5, (0, -0.6f), (0.34f, -0.05f), (0, 0.7f));
        }
    }

    void Beam(float x, float z) => pieces.At(x, z).Paint(0xd2a47c).At(x, 4.05f, z).Box(5.9f, 0.5f, 0.95f, 0.07f);

    void Crystal(Vector2 at, float size)
    {
        var b = pieces.At(at.X, at.Y);
        for (int i = 0; i < 4; i++)
            b.Paint(i % 2 == 0 ? 0x3fe0d0u : 0x7af5e4u, 0.55f).At(at.X + Next(-0.5f, 0.5f), 0, at.Y + Next(-0.5f, 0.5f)).Turn(Next(-24, 24), Next(0, 360), Next(-24, 24))
                .Lathe(5, (0.26f * size, -0.4f), (0.3f * size, 0.6f * size), (0, Next(1, 1.6f) * size));
    }

    void Wilds()
    {
        for (int i = 0; i < 900; i++)
        {
            var p = new Vector2(Next(-30, 30), Next(-24, 24));
            float rim = Rim(p), court = Court(p);
            var b = pieces.At(p.X, p.Y);
            if (rim > -0.7f && rim < 2.4f) Scenery.Crag(b, OnGround(p), Next(1, 2.1f), i % 3 == 0 ? 0x8a6484u : 0x74587cu);
            else if (rim < -1.4f && court > 1.3f && i % 9 == 0) Scenery.RoundTree(b, OnGround(p), Next(0.8f, 1.15f), i % 2 == 0 ? Scenery.Blossom : Scenery.Dusk);
            else if (rim < -1.4f && court > 0.7f) Scenery.Tuft(b, OnGround(p), 0xd8d878, 0x9aae5c);
            else if (court < -0.6f && i % 6 == 0 && p.Length() > 8) Scenery.Tuft(b, OnGround(p), 0xc8c86a, 0x94a058);
        }
    }

    /// <summary>A close ring of clouds hides where the rock ends, looser ones drift around it.</summary>
    void Clouds()
    {
        for (int i = 0; i < 420; i++)
        {
            float angle = i * 2.39996f, far = 16 + 28 * MathF.Sqrt(i / 420f);
            var p = new Vector2(MathF.Cos(angle) * far * 1.25f, MathF.Sin(angle) * far * 0.95f);
            float rim = Rim(p);
            if (rim is > 2.6f and < 5.5f || rim > 5.5f && i % 3 == 0)
                Scenery.Cloud(pieces.At(p.X, p.Y), new(p.X, -8 + Next(-1.2f, 1.2f), p.Y), Next(1.4f, 2.5f));
        }
    }

    public Stage Build()
    {
        pieces.Ground(land, 32, 26, 1, p => Rim(p) < 4.4f);
        Floor();
        Ruins();
        Wilds();
        Clouds();
        var stage = new Stage { Mood = Sunset };
        stage.Still.AddRange(pieces.Upload());
        stage.Add(Places.CapturePoint, 0, 0);
        var effects = new Effects(stage);
        foreach (int s in Palette.Both)
        {
            stage.Effects.Flat(Shape.Rune, new(-15 * s, 0, 0), 2.6f, Palette.Light(s > 0 ? Side.Blue : Side.Red), 0.9f, 0.4f);
            effects.AirWall(new(-10.5f * s, 0, 14), new(-10.5f * s, 0, -14), 0.3f);
        }
        return stage;
    }
}
