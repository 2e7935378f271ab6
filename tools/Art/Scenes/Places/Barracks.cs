/*
 * Builds a tiled room with torches, a banner, shields and two weapon racks before a stone wall.
 * Shield and Rack share Sword, and each piece is drawn round its own origin inside a Group, which
 * places it and ends when disposed. The builder remembers paint and shade between calls, so the
 * order of calls matters within a piece.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>Where a hero gets ready: shields on the wall, and racks with whatever one can strike with.</summary>
internal sealed class Barracks : Place
{
    /// <summary>
    /// The torches and their lights both start from here; each light sits 0.2 higher and 0.9 nearer
    /// the viewer than its torch.
    /// </summary>
    private static readonly Vector3 _left = new(-3.3f, 6, 8.2f), _right = new(1.35f, 6, 8.2f);

    public override (uint Top, uint Bottom) Sky => (0x10162C, 0x1C2A48);

    public override uint Evening => 0x2A3A60;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(_left + new Vector3(0, 0.2f, -0.9f), 8, 0xFF9440), new(_right + new Vector3(0, 0.2f, -0.9f), 8, 0xFF9440), new(new Vector3(1, 1.6f, 2), 6, 0x5A7CB8)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder floor = new(41), wall = new(42), arms = new(43);
        Rooms.Tiles(floor, 0x62708a, 0x56647e, 0x6c7a92);
        Rooms.Masonry(wall, 9, 0x5f7288, 0x6b7e94, 0x566a80);
        foreach (Vector3 torch in new[] { _left, _right }) Rooms.Torch(arms, torch);
        // Whoever stands in the window has a calm cloth behind his head.
        Indoors.Banner(arms, new Vector3(-1, 7.6f, 8.7f), 2.7f, 5.3f, 0x27408a);
        arms.Paint(Palette.Gold).At(-1, 6.68f, 8.58f).Star(5, 0.5f, 0.22f, 0.12f, 0.5f);
        Shield(arms, 4, 5.5f, 0xc8473c);
        Shield(arms, 7.6f, 5.5f, 0x2f7fc0);
        Rack(arms, -3.9f);
        Rack(arms, 4.6f);
        foreach ((float x, float z) in new[] { (-6.6f, 7.4f), (7.4f, 7.4f), (8.7f, 6.8f) }) Indoors.Barrel(arms, x, 0, z, 1.3f);
        return [floor, wall, arms];
    }

    /// <summary>Two blades crossed behind it.</summary>
    private static void Shield(ShapeBuilder b, float x, float y, uint color)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, y, Rooms.Wall - 0.25f).Group();
        // Sword has its origin at the pommel and is about 2.6 long, so 1.35 down brings its middle
        // near the shield's. The 0.12 puts it behind the plates.
        foreach (int side in Palette.Both)
            using (b.Turn(0, 0, 42 * side).At(0, -1.35f, 0.12f).Group()) Sword(b);
        // Three layers, each 0.1 nearer the viewer: golden rim, coloured field, star. The field is
        // smaller, so that the rim shows.
        b.Paint(Palette.Gold).Plate(0.16f, 0.2f, (-0.86f, 0.84f), (-0.86f, -0.1f), (-0.5f, -0.76f), (0, -1.1f), (0.5f, -0.76f), (0.86f, -0.1f), (0.86f, 0.84f), (0, 0.98f));
        b.Paint(color).At(0, 0, -0.1f).Plate(0.14f, 0.2f, (-0.72f, 0.71f), (-0.72f, -0.06f), (-0.42f, -0.64f), (0, -0.92f), (0.42f, -0.64f), (0.72f, -0.06f), (0.72f, 0.71f), (0, 0.83f));
        b.Paint(0xf2e2c0).At(0, 0.05f, -0.2f).Star(5, 0.46f, 0.2f, 0.1f, 0.5f);
    }

    /// <summary>Its point is up.</summary>
    private static void Sword(ShapeBuilder b)
    {
        b.Paint(Palette.Steel).Plate(0.1f, 0.9f, (-0.13f, 0.5f), (0.13f, 0.5f), (0.11f, 2.3f), (0, 2.6f), (-0.11f, 2.3f));
        b.Paint(Palette.Gold).At(0, 0.46f, 0).Box(0.62f, 0.12f, 0.16f, 0.03f);
        b.Paint(Palette.Leather).Lathe(6, (0.07f, 0), (0.07f, 0.44f));
        b.Paint(Palette.Gold).At(0, -0.04f, 0).Ball(0.11f, 1);
    }

    private static void Rack(ShapeBuilder b, float x)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 0, 7.7f).Group();
        // The wood colour set here serves the posts and bars in the next two loops, which do not
        // paint for themselves.
        b.Shade(0, 1.4f, 0.6f).Paint(Palette.Wood);
        foreach (int side in Palette.Both) b.At(1.6f * side, 1.15f, 0.1f).Box(0.24f, 2.3f, 0.3f, 0.04f);
        foreach (float y in new[] { 0.35f, 1.9f }) b.At(0, y, 0.1f).Box(3.4f, 0.2f, 0.36f, 0.04f);
        // Five places 0.62 apart, from -1.24 to 1.24, each leaning back a little and tilted at
        // random. Places 0 and 3 fall to the default and get swords.
        for (int i = 0; i < 5; i++)
            using (b.At((i - 2) * 0.62f, 0.5f, -0.2f).Turn(7, 0, b.Between(-3, 3)).Group())
                switch (i)
                {
                    case 1: Shaft(b, 3.3f, () => b.Paint(Palette.Steel).Plate(0.12f, 0.9f, (-0.2f, 0), (0, -0.24f), (0.2f, 0), (0, 0.7f))); break;
                    case 2: Shaft(b, 2.7f, () => Axe(b)); break;
                    case 4: Shaft(b, 2.3f, () => b.Paint(Palette.DarkSteel).Ball(0.34f, 0).Paint(Palette.Steel).Star(6, 0.52f, 0.2f, 0.3f, 0.9f)); break;
                    default: Sword(b); break;
                }
        b.NoShade();
    }

    /// <summary>
    /// The head is drawn inside a group at the shaft's upper end, so it is given in measures from
    /// there and fits a shaft of any length. It must run before the group ends.
    /// </summary>
    private static void Shaft(ShapeBuilder b, float high, Action head)
    {
        b.Paint(0xa8743f).Lathe(6, (0.07f, 0), (0.06f, high));
        using ShapeBuilder.GroupEnd _ = b.At(0, high, 0).Group();
        head();
    }

    private static void Axe(ShapeBuilder b)
    {
        // The outline describes one blade, to the right; the half turn makes the other from the
        // same points.
        foreach (int side in Palette.Both) b.Paint(Palette.Steel).At(0, -0.3f, 0).Turn(0, side < 0 ? 180 : 0, 0).Plate(0.12f, 0.8f, (0.05f, -0.16f), (0.5f, -0.42f), (0.62f, 0), (0.5f, 0.42f), (0.05f, 0.16f));
    }
}
