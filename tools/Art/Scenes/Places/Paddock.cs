/*
 * Builds a meadow with four small houses, a fence, three pets and a string of paper lanterns,
 * before woods and mountains. The table of houses feeds both House and the lamps, so that a light
 * hangs before each door. House works in its own space, with the front at z = 0 and the body
 * behind it, and PaperLanterns takes both the line and what hangs on it from one curve.
 */
using System.Numerics;
using Valley.BattleView;

namespace Valley.Art;

/// <summary>Where the pets live: little houses with light in their doors, behind fences.</summary>
internal sealed class Paddock : Place
{
    private static readonly (float X, float Z, float Turn, uint Roof, uint Walls)[] _houses =
        [(-3.9f, 6.6f, 14, 0xd85a48, 0xf4dcb0), (4.6f, 6.8f, -14, 0x3f8fc8, 0xf4e6c8), (9.4f, 8.4f, -24, 0xe0a03c, 0xf0d8b0), (-9.6f, 8.6f, 24, 0x8a62c0, 0xf0d8b0)];

    private static readonly uint[] _lanterns = [0xff9a5c, 0xffd066, 0xff8a98, 0x9fe08a, 0xffb84c, 0x8ad8e0, 0xffd066];

    public override (uint Top, uint Bottom) Sky => (0x0E3A4C, 0x3E9088);

    public override uint Evening => 0x2E5A5C;

    public override IReadOnlyList<Lamp> Lamps => [.. _houses.Select(house => new Lamp(new Vector3(house.X, 1.2f, house.Z - 1.9f), 4.6f, 0xFFB04C)), new(new Vector3(0.6f, 2, 1), 6, 0x6AA890)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(81), houses = new(82), woods = new(83);
        NightGround.Meadow(ground, p => MathF.Abs(p.X - 0.5f - 0.6f * MathF.Sin(p.Y * 0.5f)) - 1.7f);
        foreach ((float x, float z, float turn, uint roof, uint walls) in _houses) House(houses, new Vector3(x, 0, z), turn, roof, walls);
        // Leaves an opening 4.4 wide around x = 0.5, the line about which the path winds.
        foreach (int side in Palette.Both) Furniture.Fence(houses, new Vector3(2.2f * side + 0.5f, 0, 9.6f), new Vector3(14 * side, 0, 10.4f), 0xc89058);
        houses.At(-6.4f, 0, 5.4f).Turn(0, 140, 0).Add(Turtles.GoldenShell(), SideColors.Neutral);
        houses.At(2.6f, 0, 7.8f).Turn(0, 200, 0).Add(Pugs.Dumpling(), SideColors.Neutral);
        houses.At(7.2f, 0, 5.6f).Turn(0, 215, 0).Add(Jumpers.Popover(), SideColors.Neutral);
        PaperLanterns(houses);
        NightGround.Woods(woods, 13, 26, 80, Scenery.Blossom, Scenery.Meadow, Scenery.Blossom);
        NightGround.Mountains(woods);
        return [ground, houses, woods];
    }

    /// <summary>On a line over the meadow, between the title of the window and what stands at its right.</summary>
    private static void PaperLanterns(ShapeBuilder b)
    {
        // Fourteen pieces join fifteen points, from x = -7.7 to 7.7.
        for (int i = -7; i < 7; i++)
        {
            Vector3 at = On(i), next = On(i + 1);
            b.Paint(Palette.DarkWood).Tube(4, (at.X, at.Y, at.Z, 0.02f), (next.X, next.Y, next.Z, 0.02f));
        }
        // Whole-number halving centres the seven on the lowest point, with numbers -3 to 3. An
        // even count would sit half a step to the left, and more than fifteen would hang beyond
        // the line.
        for (int i = 0; i < _lanterns.Length; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.At(On(i - _lanterns.Length / 2) - new Vector3(0, 0.42f, 0)).Group();
            b.Paint(_lanterns[i], 0.75f).Lathe(9, (0.12f, -0.3f), (0.3f, -0.16f), (0.34f, 0), (0.3f, 0.16f), (0.12f, 0.3f));
            b.Paint(Palette.DarkWood).Lathe(9, (0, -0.34f), (0.13f, -0.34f), (0.13f, -0.28f)).Lathe(9, (0.13f, 0.28f), (0.13f, 0.36f), (0, 0.36f));
        }

        static Vector3 On(int number)
        {
            // A parabola stands in for the sag: 6.5 high in the middle, about 7.2 at the ends.
            float x = number * 1.1f;
            return new Vector3(x, 6.5f + 0.012f * x * x, 4);
        }
    }

    private static void House(ShapeBuilder b, Vector3 at, float turn, uint roof, uint walls)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn, 0).Group();
        const float half = 1.15f, eaves = 1.5f, top = 2.6f, deep = 2;
        b.Shade(0, 1, 0.7f).Paint(walls).Plate(0, 0, (-half, 0), (half, 0), (half, eaves), (0, top), (-half, eaves));
        // Takes the wall colour set above. Being 0.02 shorter than the house is deep, the box
        // starts just behind the gable, so their faces don't coincide.
        b.At(0, eaves / 2, deep / 2).Box(half * 2, eaves, deep - 0.02f, 0.02f);
        b.NoShade();
        foreach (int side in Palette.Both)
            for (int row = 0; row < 4; row++)
            {
                // Climbs from the eaves to the ridge: row 0 gives x = 1.45 and y = 1.24, row 3
                // about 0.36 and 2.34. Rows lie some 0.51 apart along the slope and the boards are
                // 0.56 wide, so they overlap.
                float from = row / 4f, x = (half + 0.3f) * (1 - from), y = eaves - 0.26f + (top + 0.1f - eaves + 0.26f) * from;
                b.Paint(Palette.Rgb(roof) * (row % 2 == 0 ? 1 : 0.9f)).At((x - 0.16f) * side, y + 0.14f, deep / 2 - 0.1f).Turn(0, 0, -44 * side).Box(0.56f, 0.12f, deep + 0.6f, 0.03f);
            }
        // The door is round, with light behind it and a paw above.
        b.Paint(Palette.Wood).At(0, 0.66f, -0.05f).Turn(90, 0, 0).Lathe(14, (0, -0.06f), (0.68f, -0.06f), (0.68f, 0.06f), (0, 0.06f));
        // Sits in front of the wooden disc, whose face is at -0.11, and is 0.14 smaller all round,
        // which leaves the wood as a frame.
        b.Paint(0xffc060, 0.9f).At(0, 0.66f, -0.14f).Turn(90, 0, 0).Lathe(14, (0, -0.02f), (0.54f, -0.02f), (0.54f, 0.02f), (0, 0.02f));
        using (b.At(0, 1.72f, -0.08f).Group()) Signs.Paw(b, roof, 0.4f);
    }
}
