/*
 * Builds a room walled with books and a reading desk at its left, split over six builders that
 * Build hands back together. The desk and its light both start from one shared point and so move
 * together. The lamps are lights alone: the candle and the lanterns that seem to give them are
 * modelled apart in Build.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>All that is known about the fight, in a tower full of books. One reads at the left.</summary>
internal sealed class Library : Place
{
    private static readonly Vector3 _desk = new(-6.7f, 0, 4.6f);

    public override (uint Top, uint Bottom) Sky => (0x160E2C, 0x2A1C48);

    public override uint Evening => 0x251E48;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(_desk + new Vector3(0.5f, 2.9f, -0.5f), 6.5f, 0xFFB050), new(new Vector3(-1.9f, 6.8f, 6.2f), 3.6f, 0xFFA850), new(new Vector3(2.9f, 6.8f, 6.2f), 3.6f, 0xFFA850)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder floor = new(51), wall = new(52), left = new(53), middle = new(54), right = new(55), desk = new(56);
        Rooms.Boards(floor, 0x7a5238, 0x6c4830, 0x84593c);
        Rooms.Masonry(wall, 9, 0x6a5c84, 0x74668e, 0x5f5278);
        foreach ((ShapeBuilder b, float x) in new[] { (left, -9.2f), (left, -4.4f), (middle, 0.6f), (right, 5.4f), (right, 10.2f) })
            Furniture.Shelves(b, x, 4.4f, 5, 0x8a5a38, Furniture.Books);
        // The same two x values stand in Lamps, with the lights 0.8 nearer to the viewer; change
        // both or the light stays behind.
        foreach (float x in new[] { -1.9f, 2.9f }) Indoors.Lantern(desk, new Vector3(x, 6.8f, 7), 5);
        Desk(desk);
        return [floor, wall, left, middle, right, desk];
    }

    private static void Desk(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.At(_desk).Group();
        Furniture.Table(b, Vector3.Zero, 2.8f, 1.5f, 1.5f, 0x9a6640);
        Furniture.Pile(b, new Vector3(-0.85f, 1.59f, 0.3f), 4);
        Furniture.Candle(b, new Vector3(0.1f, 1.59f, 0.4f));
        // An open book.
        foreach (int side in Palette.Both)
        {
            // Covers reach 0.02 past the fold, so no gap shows; the pages, 0.68 wide and 0.34 off
            // the middle, just meet there.
            b.Paint(0xb8483c).At(-0.1f + 0.36f * side, 1.62f, -0.4f).Turn(-8, 0, 6 * side).Box(0.76f, 0.05f, 0.8f, 0.01f);
            b.Paint(Palette.Ivory).At(-0.1f + 0.34f * side, 1.67f, -0.4f).Turn(-8, 0, 8 * side).Box(0.68f, 0.07f, 0.72f, 0.01f);
        }
        Globe(b, new Vector3(0.85f, 1.59f, 0.2f));
    }

    private static void Globe(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        b.Paint(Palette.Gold).Lathe(8, (0.26f, 0), (0.22f, 0.06f), (0.05f, 0.1f), (0.05f, 0.3f));
        b.Paint(0x3f86c0).At(0, 0.62f, 0).Ball(0.36f, 2);
        // Seven steps of 51 degrees make 357, nearly once round. Sitting 0.3 out with a radius of
        // 0.09 or more, a patch breaks through the ball's 0.36.
        for (int i = 0; i < 7; i++) b.Paint(0x6fb45a).At(0, 0.62f, 0).Turn(b.Between(-50, 50), i * 51, 0).At(0, 0, 0.3f).Ball(b.Between(0.09f, 0.16f), 0, 0.2f);
        b.Paint(Palette.Gold).At(0, 0.62f, 0).Turn(90, 20, 0).Ring(0.42f, 0.03f, 16);
    }
}
