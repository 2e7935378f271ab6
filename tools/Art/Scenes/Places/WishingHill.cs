using System.Numerics;

namespace Valley.Art;

/// <summary>A hill of clover under a large moon, with a well into which one throws a coin.</summary>
internal sealed class WishingHill : Place
{
    private static readonly Vector3 _well = new(0, 0.35f, 7.4f);

    public override Vector3 LookAt => new(0, 3, 5);

    public override float Lift => 0.4f;

    public override (uint Top, uint Bottom) Sky => (0x06202E, 0x2C8C84);

    public override uint Evening => 0x2A5058;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(_well + new Vector3(0, 1.4f, -0.6f), 6.5f, 0x9CFF9A), new(new Vector3(-6.5f, 1.2f, 5), 3.5f, 0xE8FF8A), new(new Vector3(6.6f, 1.2f, 5), 3.5f, 0xE8FF8A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder ground = new(71), hill = new(72), far = new(73);
        NightGround.Meadow(ground, _ => 1);
        Clovers(hill);
        Well(hill);
        far.Paint(0xf4ffe0, 1).At(-7.5f, 15.4f, 52).Turn(90, 0, 0).Lathe(40, (0, 0), (5, 0.1f), (0, 0.2f));
        for (int i = 0; i < 46; i++)
            far.Paint(0xe8ff9a, 1.8f).At(far.Between(-11, 11), far.Between(0.5f, 5.5f), far.Between(1, 14)).Ball(far.Between(0.03f, 0.07f), 0);
        NightGround.Woods(far, 16, 28, 44, Scenery.Meadow);
        return [ground, hill, far];
    }

    private static void Clovers(ShapeBuilder b)
    {
        for (int i = 0; i < 420; i++)
        {
            float x = b.Between(-12, 12), z = b.Between(-3, 13), size = b.Between(0.16f, 0.42f);
            if (new Vector2(x - _well.X, z - _well.Z).Length() < 1.7f) continue;
            using ShapeBuilder.GroupEnd _ = b.At(x, NightGround.HeightAt(x, z) + size * 0.7f, z).Turn(b.Between(-40, -15), b.Between(0, 90), 0).Stretch(size).Group();
            b.Paint(b.Pick(0x4fc45au, 0x3fae52u, 0x74dc6au));
            for (int leaf = 0; leaf < 4; leaf++)
                b.Turn(90, 0, 0).Turn(0, leaf * 90, 0).Plate(0.06f, 0.5f, (0, 0.05f), (0.5f, 0.5f), (0.4f, 0.9f), (0, 0.72f), (-0.4f, 0.9f), (-0.5f, 0.5f));
        }
    }

    private static void Well(ShapeBuilder b)
    {
        using ShapeBuilder.GroupEnd _ = b.At(_well).Stretch(1.25f).Group();
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 12; i++)
                b.Paint(b.Pick(0xa8b4b0u, 0x97a5a2u, 0xb8c2bcu)).Turn(0, (i + row * 0.5f) * 30, 0).At(0, row * 0.32f, 1.05f).Box(0.54f, 0.3f, 0.34f, 0.05f);
        b.Paint(0x9cffb0, 1.6f).At(0, 0.7f, 0).Lathe(12, (0.95f, 0), (0, 0.02f));
        foreach (int side in Palette.Both) b.Paint(Palette.Wood).At(1.1f * side, 1.5f, 0).Box(0.16f, 2.2f, 0.16f, 0.02f);
        b.Paint(Palette.DarkWood).At(0, 2.1f, 0).Turn(0, 0, 90).Lathe(8, (0, -1.1f), (0.1f, -1.1f), (0.1f, 1.1f), (0, 1.1f));
        foreach (int side in Palette.Both)
            for (int i = 0; i < 5; i++)
                b.Paint(i % 2 == 0 ? 0x3f9a6au : 0x55b47cu).At(0, 3.05f - i * 0.17f, (0.1f + i * 0.21f) * side).Turn(-38 * side, 0, 0).Box(2.8f, 0.07f, 0.32f, 0.01f);
    }
}
