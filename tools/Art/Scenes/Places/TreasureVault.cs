/*
 * Builds a brick vault with four torch-lit pillars, heaps of gold to the left and right, and four
 * chests set among them. Build calls Hall for the room and Hoard for the heaps, then looks the
 * chests up by name and adds them as still figures in neutral colours. The list of torch positions
 * serves both Hall and Lamps, so a pillar, its fire and its light stay in line.
 */
using System.Numerics;
using Valley.BattleView;

namespace Valley.Art;

/// <summary>Where chests are opened: a vault below the castle, full of gold that shines in the light of torches.</summary>
internal sealed class TreasureVault : Place
{
    private static readonly float[] _torches = [-9.6f, -4.8f, 4.8f, 9.6f];

    public override Vector3 LookAt => new(0, 3.4f, 5);

    public override (uint Top, uint Bottom) Sky => (0x120C1E, 0x2A1A22);

    public override uint Evening => 0x3A3040;

    public override IReadOnlyList<Lamp> Lamps =>
        [.. _torches.Select(x => new Lamp(new Vector3(x, 4.5f, 11.2f), 6.5f, 0xFF9436)), new(new Vector3(-8.4f, 2.4f, 7), 4.5f, 0xFFC04A), new(new Vector3(8.4f, 2.4f, 7), 4.5f, 0xFFC04A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder hall = new(91), gold = new(92), chests = new(93);
        Hall(hall);
        foreach (int side in Palette.Both)
        {
            // The heaps end 3.6 from the centre line, which keeps the middle of the floor free.
            Hoard(gold, new Vector3(9.2f * side, 0, 8.6f), 3.4f, 2.6f, 300);
            Hoard(gold, new Vector3(5.6f * side, 0, 10.4f), 2, 1.1f, 80);
        }
        (string Name, float X, float Y, float Z, float Turn, float Size)[] things =
        [
            ("item_chest_crown", -7.4f, 0.5f, 7, 150, 1.5f), ("item_chest_star", 7.8f, 0.5f, 7.2f, 205, 1.5f), ("item_chest_weekly", -10.2f, 2, 9.4f, 165, 1.4f),
            ("item_chest_daily", 10.6f, 1.9f, 9.2f, 200, 1.4f),
        ];
        // First throws when no chest has the name, so the names here must match those in
        // Chests.All. Make receives true for the crown chest alone.
        foreach ((string name, float x, float y, float z, float turn, float size) in things)
            chests.At(x, y, z).Turn(0, turn, 0).Stretch(size).Add(Figure.Still(Chests.All.First(one => one.Name == name).Make(name.EndsWith("crown", StringComparison.Ordinal))), SideColors.Neutral);
        return [hall, gold, chests];
    }

    private static void Hall(ShapeBuilder b)
    {
        const float back = 13, high = 0.95f, wide = 1.9f;
        // The tiles are 0.2 thick and centred at -0.1, so the floor's top is at 0; 1.74 of every
        // 1.8 is stone and the rest is joint.
        for (int x = -9; x < 9; x++)
            for (int z = -3; z < 8; z++)
                b.Paint(Palette.Rgb(b.Pick(0x7a6c70u, 0x6e6268u, 0x84767au))).At(x * 1.8f + 0.9f, -0.1f, z * 1.8f).Box(1.74f, 0.2f, 1.74f, 0.04f);
        // Odd rows move by half a brick, 0.95, so the joints don't line up, and a small random
        // depth makes the wall uneven.
        for (int row = 0; row < 12; row++)
            for (int i = -8; i <= 8; i++)
                b.Paint(b.Pick(0x7c6468u, 0x70585eu, 0x886e70u)).At((i + row % 2 * 0.5f) * wide, (row + 0.5f) * high, back + b.Between(0, 0.1f)).Box(wide - 0.06f, high - 0.06f, 0.6f, 0.06f);
        foreach (float x in _torches)
        {
            b.Paint(0x9c8680).At(x, 0, back - 0.7f).Box(1.5f, 1, 1.1f, 0.08f);
            // The shaft starts at 0.4, inside the base that ends at 0.5, and keeps its paint.
            b.At(x, 0, back - 0.7f).Lathe(8, (0.55f, 0.4f), (0.48f, 9), (0.9f, 9.8f), (0.9f, 11));
            b.Paint(Palette.Gold).At(x, 3.6f, back - 1.35f).Lathe(6, (0.05f, -0.7f), (0.2f, 0.1f), (0.24f, 0.2f), (0, 0.2f));
            using ShapeBuilder.GroupEnd _ = b.At(x, 4.1f, back - 1.35f).Group();
            Rooms.Fire(b, 0.8f);
        }
    }

    /// <summary>A heap of coins with some gems among them.</summary>
    private static void Hoard(ShapeBuilder b, Vector3 at, float wide, float high, int coins)
    {
        b.Paint(0xf0b040).At(at).Lathe(14, (wide, 0), (wide * 0.62f, high * 0.55f), (wide * 0.2f, high * 0.92f), (0, high));
        for (int i = 0; i < coins; i++)
        {
            // The root spreads the coins evenly over the circle; without it they would crowd in
            // the middle. A draw of 0.25 gives half the radius.
            float angle = b.Between(0, MathF.Tau), far = MathF.Sqrt(b.Between(0, 1));
            Vector3 place = at + new Vector3(MathF.Sin(angle) * far * wide, high * (1 - far) * (1 - far * 0.25f) + 0.06f, MathF.Cos(angle) * far * wide);
            using ShapeBuilder.GroupEnd _ = b.At(place).Turn(b.Between(-40, 40), b.Between(0, 90), b.Between(-40, 40)).Group();
            // The count starts at 0, so 300 pieces hold 22 gems and 80 hold 6.
            if (i % 14 == 0) Treasure.Gem(b, 0.24f, b.Pick(0x35b8f5u, 0xff5a7au, 0x5ce07au));
            else b.Paint(b.Pick(0xffcf4du, 0xf0a92eu, 0xffdf7au)).Lathe(9, (0.24f, -0.04f), (0.26f, 0.03f), (0.18f, 0.03f), (0.16f, 0.01f), (0, 0.01f));
        }
    }
}
