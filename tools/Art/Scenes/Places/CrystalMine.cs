using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Rails lead out of the mountain, where diamonds grow out of the rock and light it.</summary>
internal sealed class CrystalMine : Place
{
    private static readonly (Vector3 At, float Size, float Lean)[] _crystals =
    [
        (new(-9.2f, 0, 9), 1.7f, -12), (new(-3.4f, 0.2f, 13), 1.4f, 8), (new(4.2f, 0, 12.4f), 1.5f, -8), (new(9.4f, 0, 8.6f), 1.9f, 14),
    ];

    public override Vector3 LookAt => new(0, 1.2f, 5);

    public override float Lift => 4;

    public override (uint Top, uint Bottom) Sky => (0x07131F, 0x0C2C3C);

    public override uint Evening => 0x24384C;

    public override IReadOnlyList<Lamp> Lamps =>
        [.. _crystals.Select(crystal => new Lamp(crystal.At + new Vector3(0, 1.2f, -1), 6, 0x3CC8F0)), new(new Vector3(-4.3f, 2.5f, 5), 4.5f, 0xFFB04A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder rock = new(61), mine = new(62);
        Cave(rock);
        Rails(mine);
        foreach ((Vector3 at, float size, float lean) in _crystals) Cluster(mine, at, size, lean);
        return [rock, mine];
    }

    private static void Cave(ShapeBuilder b)
    {
        for (int x = -14; x < 14; x++)
            for (int z = -6; z < 16; z++)
                b.Paint(Palette.Rgb(b.Pick(0x5c6a80u, 0x667690u, 0x54627au))).Quad(Floor(x, z), Floor(x, z + 1), Floor(x + 1, z + 1), Floor(x + 1, z));
        // Pillars in a half circle are the walls, and others hang from above.
        for (int i = 0; i <= 30; i++)
        {
            float angle = (i / 30f - 0.5f) * 3;
            Vector3 at = new(MathF.Sin(angle) * 14.5f, 0, MathF.Cos(angle) * 13 + 3);
            b.Paint(b.Pick(0x56688au, 0x4a5a7cu, 0x62769au)).At(at).Turn(b.Between(-5, 5), b.Between(0, 72), b.Between(-5, 5))
                .Lathe(6, (1.5f, -0.2f), (1.25f, 4), (1.3f, 8), (1.6f, 14));
            b.Paint(b.Pick(0x50628au, 0x465678u)).At(at.X * 0.85f, 9.6f + b.Between(-0.8f, 0.8f), at.Z - 2.5f).Turn(0, b.Between(0, 72), 0)
                .Lathe(6, (0, -b.Between(1.5f, 4)), (0.9f, 0), (1.2f, 3));
        }
        for (int i = 0; i < 26; i++) Scenery.Rock(b, new Vector3(b.Between(-11, 11), 0, b.Between(8, 13)), b.Between(0.5f, 1.3f), 0x66789a);

        static Vector3 Floor(float x, float z) => new(x + Noise.Spot(x, z) * 0.5f, Noise.At(new Vector2(x, z), 2.5f) * 0.25f - 0.12f, z + Noise.Spot(z, x) * 0.5f);
    }

    private static void Rails(ShapeBuilder b)
    {
        // They come out of the dark and pass where the cart stands.
        const int steps = 26;
        for (int i = 0; i < steps; i++)
        {
            (Vector3 at, float turn) = (Way(i), Turn(i));
            b.Paint(b.Pick(0x7a5234u, 0x6c482eu)).At(at).Turn(0, turn, 0).Box(1.7f, 0.12f, 0.34f, 0.02f);
            foreach (int side in Palette.Both)
            {
                Vector3 from = Rail(i, side), to = Rail(i + 1, side);
                b.Paint(0xb8c4d8).Tube(4, (from.X, from.Y, from.Z, 0.06f), (to.X, to.Y, to.Z, 0.06f));
            }
        }

        static Vector3 Way(int i) => new(-9.6f + i * 0.62f, 0.12f, 4.4f + MathF.Pow(i / (float)steps, 2) * 8);
        static float Turn(int i) => 90 - MathF.Atan2(Way(i + 1).Z - Way(i).Z, 0.62f) * Angles.ToDegrees;
        static Vector3 Rail(int i, int side)
        {
            Vector3 along = Vector3.Normalize(Way(i + 1) - Way(i));
            return Way(i) + new Vector3(-along.Z, 0, along.X) * 0.6f * side + new Vector3(0, 0.12f, 0);
        }
    }

    private static void Cluster(ShapeBuilder b, Vector3 at, float size, float lean)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, 0, lean).Stretch(size).Group();
        for (int i = 0; i < 7; i++)
        {
            float high = i == 0 ? 2 : b.Between(0.7f, 1.4f);
            b.Paint(b.Pick(0x4fd0f4u, 0x7fe6ffu, 0x3aa8e8u), 0.75f).Turn(0, i * 51, 0).Turn(i == 0 ? 0 : b.Between(18, 46), 0, 0).Lathe(6, (0.16f, -0.2f), (0.26f, high * 0.7f), (0, high));
        }
    }
}
