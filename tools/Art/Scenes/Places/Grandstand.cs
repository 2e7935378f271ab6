using System.Numerics;

namespace Valley.Art;

/// <summary>The stands of the arena at sunset: everybody has come to see who is best.</summary>
internal sealed class Grandstand : Place
{
    private const int Rows = 5;
    private const float First = 9, Deep = 1.5f, Step = 0.95f, Lowest = 1.7f, HalfWidth = 15;

    public override (uint Top, uint Bottom) Sky => (0x4A2468, 0xF0804E);

    public override uint Evening => 0x5C3A50;

    public override IReadOnlyList<Lamp> Lamps => [new(new Vector3(-8.8f, 3.6f, 7.4f), 6, 0xFFA040), new(new Vector3(3.4f, 3.6f, 7.4f), 6, 0xFFA040), new(new Vector3(12, 3.6f, 7.4f), 6, 0xFFA040)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder arena = new(81), crowd = new(82), flags = new(83);
        for (int x = -18; x < 18; x++)
            for (int z = -6; z < 9; z++)
                arena.Paint(Palette.Rgb(0xd8a468) * (0.9f + 0.14f * Noise.Spot(x, z))).Quad(new Vector3(x, 0, z), new Vector3(x, 0, z + 1), new Vector3(x + 1, 0, z + 1), new Vector3(x + 1, 0, z));
        Indoors.Boards(arena, new Vector3(-HalfWidth - 3, 0, First - 0.6f), new Vector3(0, Lowest, 0), new Vector3(HalfWidth * 2 + 6, 0, 0), 24, 0xa84848, 0xe8c890);
        arena.Paint(0x7a4a34).At(0, Lowest, First - 0.6f).Box(HalfWidth * 2 + 6, 0.2f, 0.4f, 0.04f);
        for (int row = 0; row < Rows; row++)
        {
            float y = Lowest - 0.6f + row * Step, z = First + row * Deep;
            arena.Paint(row % 2 == 0 ? 0x9a6a58u : 0x8a5c50u).At(0, y / 2, z + Deep / 2).Box(HalfWidth * 2 + 6, y, Deep, 0.03f);
            for (float x = -HalfWidth; x < HalfWidth; x += 0.95f) Guest(crowd, x + crowd.Between(-0.16f, 0.16f), y, z + 0.7f);
        }
        float top = Lowest - 0.6f + (Rows - 1) * Step, back = First + Rows * Deep;
        arena.Paint(0x7c5064).At(0, top / 2 + 0.8f, back + 0.4f).Box(HalfWidth * 2 + 6, top + 1.6f, 0.6f, 0.05f);
        for (int i = 0; i < 9; i++) Flag(flags, -14.4f + i * 3.6f, top + 1.6f, back + 0.4f, i % 2 == 0 ? 0x4f8ae8u : 0xe8505au);
        foreach (float x in new[] { -8.8f, 3.4f, 12 }) Torch(flags, x, First - 1);
        Scenery.Cloud(flags, new Vector3(-17, 16, 52), 2.6f, 0xffb088, 0.7f);
        Scenery.Cloud(flags, new Vector3(12, 18, 52), 2.2f, 0xf08a88, 0.7f);
        return [arena, crowd, flags];
    }

    private static void Guest(ShapeBuilder b, float x, float y, float z)
    {
        if (b.Pick(0, 1, 2, 3, 4) == 0) return;
        float high = b.Between(0, 0.16f);
        b.Paint(b.Pick(0x4a5c90u, 0x90444cu, 0x5a7450u, 0x6c4c84u, 0x9c7448u)).At(x, y + high, z).Lathe(6, (0.3f, 0), (0.26f, 0.5f), (0.12f, 0.6f));
        b.Paint(b.Pick(0xc49a80u, 0xb88870u, 0xccac94u, 0xa0ac80u)).At(x, y + high + 0.78f, z).Ball(0.25f, 1);
        if (b.Pick(0, 1, 2) == 0) b.Paint(b.Pick(0x5a4030u, 0xf0c050u, 0x503a70u)).At(x, y + high + 0.9f, z).Lathe(7, (0.3f, -0.04f), (0.2f, 0.04f), (0, 0.3f));
        if (b.Pick(0, 1, 2, 3) == 0)
            foreach (int side in Palette.Both) b.Paint(0xf4c8a0).At(x + 0.3f * side, y + high + 0.4f, z).Turn(0, 0, -24 * side).Lathe(5, (0.07f, 0), (0.07f, 0.7f), (0, 0.74f));
    }

    private static void Flag(ShapeBuilder b, float x, float y, float z, uint cloth)
    {
        const float high = 2.5f;
        b.Paint(0xf0dcb0).At(x, y, z).Lathe(6, (0.08f, 0), (0.06f, high), (0, high + 0.2f));
        for (int i = 0; i < 4; i++)
        {
            float from = i * 0.5f, to = from + 0.5f;
            Vector3 At(float along, float up) => new(x + 0.06f + along, y + high - 0.1f - up * (1 - along * 0.16f) - 0.1f * MathF.Sin(along * 3), z + 0.22f * MathF.Sin(along * 3.4f));
            b.Paint(Palette.Rgb(cloth) * (i % 2 == 0 ? 1 : 0.84f), 0.12f).Quad(At(from, 1.3f), At(from, 0), At(to, 0), At(to, 1.3f));
        }
    }

    private static void Torch(ShapeBuilder b, float x, float z)
    {
        b.Paint(Palette.DarkWood).At(x, 0, z).Lathe(6, (0.16f, 0), (0.13f, 2.6f), (0.3f, 2.8f), (0.3f, 3), (0, 3));
        using ShapeBuilder.GroupEnd _ = b.At(x, 3.3f, z).Group();
        Rooms.Fire(b, 1);
    }
}
