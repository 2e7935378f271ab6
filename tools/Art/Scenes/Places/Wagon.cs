/*
 * Builds the inside of a covered wagon with its load, and the night sky seen over the board at the
 * back. Build lays floor and side boards, lets Cover stretch the cloth and Load place the goods,
 * then adds a cloud, a moon, stars and dark hills far behind. Hoop gives the curve of the roof to
 * both the cloth and the hoops below it, so they keep the same shape.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Where a traveller keeps what he has: his covered wagon, open to the night behind.</summary>
internal sealed class Wagon : Place
{
    private const float Half = 6.6f, Board = 1.4f, High = 5.6f, Front = 1.5f, Back = 13;
    private const int Folds = 14, Hoops = 4;

    /// <summary>
    /// The lantern is hung here in Build, and its lamp is placed from the same point, slightly
    /// lower and nearer the front.
    /// </summary>
    private static readonly Vector3 _lantern = new(0.6f, 5.3f, 5.6f);

    public override (uint Top, uint Bottom) Sky => (0x0C1440, 0x34509C);

    public override uint Evening => 0x3A3040;

    public override IReadOnlyList<Lamp> Lamps => [new(_lantern + new Vector3(0, -0.3f, -0.6f), 9, 0xFFB050), new(new Vector3(-5.2f, 2.6f, 4.4f), 5, 0xFF9A3C), new(new Vector3(6, 3, 4), 4.5f, 0xFF9A3C)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder wagon = new(51), goods = new(52), night = new(53);
        Indoors.Boards(wagon, new Vector3(-Half, 0, -5), new Vector3(0, 0, Back + 5), new Vector3(Half * 2, 0, 0), 12, 0x8a5f3a, 0x7c5332, 0x946a42);
        foreach (int side in Palette.Both) Indoors.Boards(wagon, new Vector3(Half * side, 0, Front - 3), new Vector3(0, 0, Back - Front + 3), new Vector3(0, Board, 0), 3, 0x9c6b3e, 0x8a5c34);
        // The board at the back is 1.82 high, and above it the wagon stays open.
        Indoors.Boards(wagon, new Vector3(-Half, 0, Back), new Vector3(Half * 2, 0, 0), new Vector3(0, Board * 1.3f, 0), 3, 0x9c6b3e, 0x8a5c34);
        Cover(wagon);
        Indoors.Lantern(wagon, _lantern, 1.6f, size: 1.3f);
        Load(goods);
        Scenery.Cloud(night, new Vector3(-14, 11, 48), 2.4f, 0x6f86d0, 0.4f);
        night.Paint(0xfff2c8, 1.6f).At(7, 12, 55).Ball(2, 2);
        for (int i = 0; i < 40; i++) night.Paint(0xdfe8ff, 1.6f).At(night.Between(-22, 22), night.Between(5, 20), 57).Ball(night.Between(0.06f, 0.14f), 0);
        for (int i = 0; i < 9; i++) night.Paint(0x24407a).At(-24 + i * 6, -2, night.Between(26, 34)).Stretch(1.5f, 1, 1).Ball(night.Between(4, 6), 2);
        return [wagon, goods, night];
    }

    /// <summary>Striped cloth over hoops of ash.</summary>
    private static void Cover(ShapeBuilder b)
    {
        for (int i = 0; i < Folds; i++)
            b.Paint(i % 2 == 0 ? 0xe8d4a8u : 0xb8503cu).Quad(Hoop(i, Front), Hoop(i, Back), Hoop(i + 1, Back), Hoop(i + 1, Front));
        for (int hoop = 0; hoop < Hoops; hoop++)
        {
            // The first hoop stands half a step in, near z 3.1, and the last falls just on Back.
            float z = Front + (Back - Front) * (hoop + 0.5f) / (Hoops - 0.5f);
            // Fourteen folds have fifteen edges, hence the extra point. The small shrink puts the
            // wood under the cloth, where it can be seen from inside.
            b.Paint(0x7a4f2c).Tube(6, [.. Enumerable.Range(0, Folds + 1).Select(i => Hoop(i, z) * new Vector3(0.985f, 0.99f, 1)).Select(at => (at.X, at.Y, at.Z, 0.13f))]);
        }
    }

    private static Vector3 Hoop(int fold, float z)
    {
        (float sin, float cos) = MathF.SinCos(MathF.PI * fold / Folds);
        // Fold 0 is the top of the left board, fold 7 the ridge at height 7, fold 14 the right
        // board.
        return new Vector3(-Half * cos, Board + High * sin, z);
    }

    private static void Load(ShapeBuilder b)
    {
        // Two crates stand on others: their heights, 1.7 and 1.9, are the sizes of the crates
        // below. Change a size and the height above must follow.
        foreach ((float x, float y, float z, float size, float turn) in new[] { (-5.5f, 0f, 6.2f, 1.7f, 8f), (-5.4f, 1.7f, 6.2f, 1.2f, -14f), (-5.6f, 0f, 9f, 1.9f, 0f), (5.6f, 0f, 6f, 1.8f, -8f), (5.5f, 0f, 8.6f, 1.9f, 6f), (5.6f, 1.9f, 8.4f, 1.4f, 20f) })
            Indoors.Crate(b, x, y, z, size, turn);
        Indoors.Barrel(b, -4.2f, 0, 4.9f, 1.5f);
        Indoors.Barrel(b, 5, 0, 3.6f, 1.4f);
        Indoors.Barrel(b, 3.8f, 0, 9.6f, 1.5f);
        foreach ((float x, float z, float size, uint cloth) in new[] { (-5.2f, 3.2f, 1.3f, 0xd8bd8au), (-4f, 7.4f, 1.3f, 0xc8a878u), (3.7f, 5.4f, 1.2f, 0xd8bd8au), (-2.9f, 11f, 1.4f, 0xc0d0a0u) }) Indoors.Sack(b, x, 0, z, size, cloth);
        // The flame sits just over the upper left crate, whose top is at 1.7 + 1.2 = 2.9.
        using (b.At(-5.4f, 2.95f, 5.9f).Group()) b.Paint(0xffd060, 1.7f).Lathe(6, (0.1f, 0), (0.12f, 0.2f), (0, 0.5f));
        // Rolled maps, and a shield that somebody left.
        foreach (float x in new[] { -0.5f, -0.1f, 0.3f }) b.Paint(0xf0dcb0).At(-3.6f + x, 1.55f, 4.9f).Turn(12 + x * 20, 0, x * 30).Lathe(7, (0.1f, -0.4f), (0.1f, 0.7f), (0, 0.7f));
    }
}
