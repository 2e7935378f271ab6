/*
 * Furnishes a room before a back wall at z 9. Build fills two builders: one takes the boards,
 * beams and bench, the other the gears, clock, lanterns and wares. Gear and Clock draw around the
 * origin inside a group that ends when the method returns, so their parts share one place and the
 * next call starts outside it.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>The clockmaker's workshop: everything here can be turned and set.</summary>
internal sealed class Workshop : Place
{
    private const float Wall = 9;

    public override (uint Top, uint Bottom) Sky => (0x14202C, 0x243848);

    public override uint Evening => 0x30404C;

    public override IReadOnlyList<Lamp> Lamps => [new(new Vector3(-6.6f, 3, 5.4f), 8, 0xFFB860), new(new Vector3(6.7f, 3, 5.4f), 8, 0xFFB860)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder room = new(121), works = new(122);
        Indoors.Boards(room, new Vector3(-18, 0, Wall), new Vector3(36, 0, 0), new Vector3(0, 11, 0), 12, 0x6a7888, 0x627080);
        Indoors.Boards(room, new Vector3(-18, 0, -6), new Vector3(0, 0, 15), new Vector3(36, 0, 0), 24, 0x5c5048, 0x544840);
        for (int i = 0; i < 5; i++) room.Paint(0x3c4854).At(-14.4f + i * 7.2f, 5, Wall - 0.1f).Box(0.5f, 11, 0.4f, 0.04f);
        foreach ((float x, float y, float radius, int teeth, uint metal) in new[]
        {
            (-7.9f, 6f, 1.75f, 14, 0xd8a048u), (-5.2f, 4.5f, 1.1f, 10, 0xb8c4d4u), (-8.8f, 2.9f, 1.2f, 10, 0xc07a48u), (-11.6f, 4.6f, 1.6f, 13, 0xb8c4d4u), (7.6f, 5.7f, 1.9f, 15, 0xc07a48u), (4.9f, 6.8f, 0.95f, 9, 0xd8a048u),
            (8.9f, 2.7f, 1.05f, 9, 0xb8c4d4u), (11.7f, 5f, 1.5f, 12, 0xd8a048u), (-1.9f, 7.2f, 1.3f, 11, 0xc07a48u), (1.2f, 7.4f, 1f, 9, 0xb8c4d4u),
        }) Gear(works, new Vector3(x, y, Wall - 0.5f), radius, teeth, metal);
        // It shares x and y with the first gear but lies 0.36 further into the room, so that gear,
        // of radius 1.75, shows around the face of radius 1.
        Clock(works, new Vector3(-7.9f, 6, Wall - 0.86f), 1);
        foreach (float x in new[] { -6.6f, 6.7f }) Indoors.Lantern(works, new Vector3(x, 2.1f, 5.9f), 0.2f, 0xffd080, 1.2f);
        room.Paint(0x9a6a40).At(0, 1.5f, 6.4f).Box(30, 0.22f, 2, 0.04f);
        for (int i = 0; i < 7; i++) room.Paint(0x74502f).At(-13.5f + i * 4.5f, 0.7f, 6).Box(0.3f, 1.4f, 0.3f, 0.03f);
        foreach ((float x, float size) in new[] { (-8.3f, 0.7f), (-5.1f, 0.5f), (5.4f, 0.6f), (8.4f, 0.75f), (11, 0.6f), (-11, 0.6f) })
        {
            // The bench top is at 1.5 + 0.11 = 1.61, so things at 1.62 stand just clear of it. The
            // size scales radii and heights alike, which keeps the form.
            works.Paint(works.Pick(0x58b8a8u, 0xd86a50u, 0x6a8ad8u), 0.1f).At(x, 1.62f, 6.1f).Lathe(8, (0.36f * size, 0), (0.44f * size, 0.5f * size), (0.2f * size, 0.9f * size), (0.2f * size, 1.2f * size), (0, 1.2f * size));
            works.Paint(Palette.Steel).At(x + 0.9f, 1.7f, 6).Turn(0, 30, 90).Lathe(6, (0.08f, -0.5f), (0.06f, 0.3f), (0.16f, 0.4f), (0.12f, 0.6f), (0, 0.6f));
        }
        return [room, works];
    }

    private static void Gear(ShapeBuilder b, Vector3 at, float radius, int teeth, uint metal)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Turn(0, 0, at.X * 20).Group();
        float rim = radius * 0.74f;
        b.Paint(metal).Turn(90, 0, 0).Lathe(teeth * 2, (rim, -0.14f), (radius, -0.14f), (radius, 0.14f), (rim, 0.14f), (rim, -0.14f));
        // Turn comes before At, so a tooth is moved outwards first and then swung round the hub.
        // It reaches from 0.94 to 1.18 of the radius and is thus rooted in the ring.
        for (int i = 0; i < teeth; i++) b.Paint(metal).Turn(0, 0, i * 360f / teeth).At(0, radius * 1.06f, 0).Box(radius * 0.26f, radius * 0.24f, 0.28f, 0.03f, 0.7f, 1);
        // Three bars through the middle, 60 degrees apart, make six spokes. They are a hundredth
        // longer than the opening, so their ends sink into the ring.
        for (int i = 0; i < 3; i++) b.Paint(Palette.Rgb(metal) * 0.84f).Turn(0, 0, i * 60).Box(radius * 0.18f, rim * 2.02f, 0.2f, 0.02f);
        b.Paint(Palette.Rgb(metal) * 1.1f).Turn(90, 0, 0).Lathe(10, (0, -0.24f), (radius * 0.24f, -0.24f), (radius * 0.26f, 0.2f));
    }

    private static void Clock(ShapeBuilder b, Vector3 at, float radius)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        b.Paint(0xfff0cc, 0.25f).Turn(90, 0, 0).Lathe(24, (0, -0.02f), (radius, -0.02f), (radius, 0.2f));
        b.Paint(Palette.Gold).Turn(90, 0, 0).Ring(radius, 0.12f, 24);
        for (int i = 0; i < 12; i++) b.Paint(0x4a3a30).Turn(0, 0, i * 30).At(0, radius * 0.78f, -0.05f).Box(0.05f, radius * 0.16f, 0.03f, 0);
        // The middle lies nearer the axis than half the length, which leaves a short tail: this
        // hand runs from -0.04 to 0.52 of the radius.
        b.Paint(0x2a2440).Turn(0, 0, 52).At(0, radius * 0.24f, -0.08f).Box(0.09f, radius * 0.56f, 0.03f, 0);
        b.Turn(0, 0, -66).At(0, radius * 0.32f, -0.08f).Box(0.06f, radius * 0.78f, 0.03f, 0);
    }
}
