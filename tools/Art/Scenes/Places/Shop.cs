/*
 * Builds the inside of a shop: four shelves of goods at the wall, a striped awning with lanterns
 * above them, and crates, a barrel and sacks on the floor. Goods are taken by name from one list
 * that runs on from shelf to shelf, and Lay turns each name into a figure.
 */
using System.Numerics;
using Valley.BattleView;

namespace Valley.Art;

/// <summary>The valley's shop from inside: goods on its shelves, an awning over them, and what has just arrived.</summary>
internal sealed class Shop : Place
{
    private static readonly string[] _goods = [.. Goods.All.Select(one => one.Name)];

    /// <summary>
    /// Read for the lights and for the lanterns, so both keep the same x.
    /// </summary>
    private static readonly float[] _lamps = [-3.9f, -0.4f, 2.6f];

    public override (uint Top, uint Bottom) Sky => (0x2A1210, 0x4A2418);

    public override uint Evening => 0x3A2A30;

    public override IReadOnlyList<Lamp> Lamps => [.. _lamps.Select(x => new Lamp(new Vector3(x, 6, 4.4f), 5.4f, 0xFFA94C))];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder floor = new(61), wall = new(62), awning = new(63), stock = new(64);
        Rooms.Boards(floor, 0x9a6a44, 0x8c5e3c, 0xa4744c);
        Rooms.Panelling(wall, 9, 0x9c5a3c, 0x8e5036, 0xa66242);
        List<ShapeBuilder> parts = [floor, wall, awning, stock];
        int next = 0;
        foreach (float x in new[] { -7.8f, -2.6f, 2.6f, 7.8f })
        {
            // The list holds four parts at first and grows by one each round, so the numbers run
            // from 69 to 72 without a repeat.
            ShapeBuilder shelves = new(65 + parts.Count);
            Furniture.Shelves(shelves, x, 4.6f, 3, 0xb07a48, (b, wide) =>
            {
                // The counter lives outside the loop, so the next shelf goes on where the last one
                // stopped, and the remainder starts the goods again at the end; an empty list
                // would throw here. With a width of 3 the places are 0.5, 1.5 and 2.5.
                for (int i = 0; i < 3; i++) Lay(b, new Vector3(wide * (i + 0.5f) / 3, 0, -0.05f), _goods[next++ % _goods.Length]);
            });
            parts.Add(shelves);
        }
        Awning(awning);
        foreach (float x in _lamps) Indoors.Lantern(awning, new Vector3(x, 6.42f, 5), 3);
        Indoors.Crate(stock, -6.3f, 0, 3.4f, 1.3f, 12);
        Indoors.Crate(stock, -6.2f, 1.3f, 3.5f, 0.9f, -16);
        Indoors.Barrel(stock, -4.8f, 0, 3.2f, 1.2f);
        foreach ((float x, float z) in new[] { (-5.4f, 1.9f), (-4.4f, 2.3f) }) Indoors.Sack(stock, x, 0, z, 0.9f);
        return parts;
    }

    private static void Lay(ShapeBuilder b, Vector3 at, string goods) =>
        b.At(at).Turn(0, 180, 0).Stretch(0.9f).Add(Figure.Still(Goods.Find(goods)), SideColors.Neutral);

    private static void Awning(ShapeBuilder b)
    {
        const float wide = 1.15f, high = 7.1f, front = 6.4f;
        for (int i = -13; i < 13; i++)
        {
            float from = i * wide, to = from + wide, middle = from + wide / 2;
            // Negative odd numbers leave -1, not 1, so comparing with 0 keeps the stripes
            // alternating across the middle. The colour holds for the slope and the flap below it.
            b.Paint(i % 2 == 0 ? 0xd8503cu : 0xfbe8c8u);
            b.Quad(new Vector3(from, high, front), new Vector3(to, high, front), new Vector3(to, high + 1.7f, Rooms.Wall), new Vector3(from, high + 1.7f, Rooms.Wall));
            // Starts 0.02 above the awning's edge, so no slit shows between them.
            b.At(middle, high, front).Plate(0.05f, 0, (-wide / 2, 0.02f), (-wide / 2, -0.45f), (-wide / 4, -0.68f), (wide / 4, -0.68f), (wide / 2, -0.45f), (wide / 2, 0.02f));
        }
    }
}
