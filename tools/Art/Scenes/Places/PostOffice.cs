/*
 * Builds a wall of pigeon-holes with a counter before it. The constants fix one grid, from which
 * Build places the boards and Fill gets the middle and the floor of each hole, so a change of size
 * or count carries through. Counter stands apart from that grid and shares only the x of its two
 * lamps with Lamps, where the lights must be moved along with them.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Where letters wait for whoever they are for: a wall of pigeon-holes over the counter.</summary>
internal sealed class PostOffice : Place
{
    private const float Wall = 9, CellWide = 1.5f, CellHigh = 1.04f, Lowest = 2;
    private const int Columns = 18, Rows = 7;

    public override (uint Top, uint Bottom) Sky => (0x0A2A3C, 0x14465C);

    public override uint Evening => 0x24405C;

    public override IReadOnlyList<Lamp> Lamps => [new(new Vector3(-6, 3.4f, 5.6f), 7.5f, 0xFFC060), new(new Vector3(-1, 7, 6.8f), 6, 0xFFB858), new(new Vector3(8.6f, 3.4f, 5.6f), 7, 0xFFC060)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder room = new(61), letters = new(62), counter = new(63);
        Indoors.Boards(room, new Vector3(-18, 0, Wall + 0.7f), new Vector3(0, 11, 0), new Vector3(36, 0, 0), 30, 0x1f5060, 0x1b4856);
        Indoors.Boards(room, new Vector3(-18, -0.02f, -6), new Vector3(36, 0, 0), new Vector3(0, 0, 16), 14, 0x6d5244, 0x5f4638);
        // Seven rows need eight boards, and eighteen columns nineteen uprights, hence the <= in
        // both loops.
        for (int row = 0; row <= Rows; row++) room.Paint(0x3f9a94).At(0, Lowest + row * CellHigh, Wall).Box(CellWide * Columns, 0.12f, 1.2f, 0.02f);
        for (int column = 0; column <= Columns; column++)
            room.Paint(0x3a8f8a).At((column - Columns / 2f) * CellWide, Lowest + Rows * CellHigh / 2, Wall).Box(0.12f, Rows * CellHigh, 1.2f, 0.02f);
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++) Fill(letters, (column + 0.5f - Columns / 2f) * CellWide, Lowest + row * CellHigh + 0.06f);
        Counter(counter);
        return [room, letters, counter];
    }

    /// <summary>Letters that lean against each other, or a parcel, or nobody has written.</summary>
    private static void Fill(ShapeBuilder b, float x, float y)
    {
        // Goes back down by that 0.06 to put the label on the board's front edge, which is at Wall
        // - 0.6.
        b.Paint(0xd8b060, 0.1f).At(x, y - 0.06f, Wall - 0.61f).Box(0.4f, 0.1f, 0.03f, 0.01f);
        // The number is both the kind and a count: 0 leaves the hole empty, 2 is a parcel, 1 and 3
        // are rows of three and five letters. Listing 1 three times favours the short row.
        int kind = b.Pick(0, 1, 1, 1, 2, 3);
        if (kind == 2)
        {
            b.Paint(0xc09058).At(x, y + 0.3f, Wall - 0.1f).Box(0.9f, 0.6f, 0.6f, 0.03f);
            b.Paint(0xd84a4a).At(x, y + 0.3f, Wall - 0.1f).Box(0.1f, 0.62f, 0.62f, 0.01f);
        }
        if (kind is 0 or 2) return;
        float lean = b.Between(8, 26);
        for (int i = 0; i < kind + 2; i++)
            b.Paint(b.Pick(0xfff4dcu, 0xf4e2bcu, 0xd8e8f4u, 0xf4c8bcu)).At(x - 0.4f + i * 0.19f, y + 0.34f, Wall - 0.2f).Turn(0, 0, -lean).Box(0.05f, 0.66f, 0.7f, 0.01f);
    }

    private static void Counter(ShapeBuilder b)
    {
        const float high = 1.5f;
        Indoors.Boards(b, new Vector3(-18, 0, 5), new Vector3(0, high, 0), new Vector3(36, 0, 0), 28, 0x2f7a7c, 0x2a6e72);
        // The top surface comes to high + 0.15, the height at which the parcels are set down.
        b.Paint(0xa87444).At(0, high + 0.06f, 5.9f).Box(36, 0.18f, 2.1f, 0.04f);
        foreach (float x in new[] { -6f, 8.6f })
        {
            b.Paint(0xd8a848).At(x, high + 0.14f, 5.7f).Lathe(10, (0.34f, 0), (0.3f, 0.1f), (0.06f, 0.16f), (0.06f, 1.2f));
            b.Paint(0x58d0a0, 0.9f).At(x, high + 1.3f, 5.7f).Lathe(10, (0.52f, 0), (0.46f, 0.22f), (0.2f, 0.42f), (0, 0.44f));
            b.Paint(0xffe6a0, 1.8f).At(x, high + 1.2f, 5.7f).Lathe(10, (0, 0), (0.42f, 0.08f));
        }
        foreach ((float x, float z, float size, float turn) in new[] { (-7.5f, 5.8f, 0.9f, 12f), (-4.7f, 5.9f, 0.8f, -10f), (7f, 5.8f, 1f, 9f), (10.2f, 5.9f, 1.1f, -8f), (1.4f, 6f, 0.8f, 14f) }) Parcel(b, new Vector3(x, high + 0.15f, z), size, turn);
        // Lies on the first parcel above: 0.63 is its height, 0.7 at a size of 0.9.
        Parcel(b, new Vector3(-7.4f, high + 0.15f + 0.63f, 5.8f), 0.6f, -18);
        // A sack of letters before the counter.
        foreach ((float x, float z) in new[] { (-6.6f, 3.6f), (7.6f, 3.4f) })
        {
            Indoors.Sack(b, x, 0, z, 1.4f, 0x9ca8b0);
            // Each letter is raised by its own thickness, 0.03, so that it lies over the one
            // before.
            for (int i = 0; i < 5; i++) b.Paint(b.Pick(0xfff4dcu, 0xf4e2bcu, 0xd8e8f4u)).At(x + 1.1f + i * 0.16f, 0.1f + i * 0.03f, z - 0.4f).Turn(0, i * 37, 0).Box(0.7f, 0.03f, 0.46f, 0.01f);
        }
    }

    /// <summary>
    /// The origin is the middle of the underside, so a parcel stands where it is put at whatever
    /// size.
    /// </summary>
    private static void Parcel(ShapeBuilder b, Vector3 at, float size, float turn)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, turn, 0).Stretch(size).Group();
        b.Paint(0xc89a62).At(0, 0.35f, 0).Box(1.1f, 0.7f, 0.8f, 0.04f);
        b.Paint(0xe0584c).At(0, 0.35f, 0).Box(0.1f, 0.72f, 0.82f, 0.01f).At(0, 0.35f, 0).Box(1.12f, 0.72f, 0.1f, 0.01f);
    }
}
