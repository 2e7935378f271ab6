using System.Numerics;

namespace Valley.Art;

/// <summary>The top of the highest mountain, above a sea of clouds, where whoever has grown may plant a banner.</summary>
internal sealed class CloudPeak : Place
{
    public override Vector3 LookAt => new(0, 3, 5);

    public override float Lift => 1.6f;

    public override (uint Top, uint Bottom) Sky => (0x1C2A74, 0xE88E78);

    public override uint Evening => 0x6A5878;

    public override IReadOnlyList<Lamp> Lamps =>
        [new(new Vector3(-9, 4, 22), 22, 0xFFA23C), new(new Vector3(-6.4f, 1.9f, 3.6f), 4.5f, 0xFFB04A), new(new Vector3(7.4f, 1.9f, 3.8f), 4.5f, 0xFFB04A)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder peak = new(111), far = new(112);
        peak.Paint(0xa09aa8).At(0, 0, 3).Lathe(9, (9.8f, -9), (9.4f, -1.2f), (8.8f, -0.1f), (0, 0));
        for (int i = 0; i < 90; i++)
        {
            Vector3 at = new(peak.Between(-10, 10), 0.02f, peak.Between(-5, 11));
            if (new Vector2(at.X, at.Z - 3).Length() < 8) Scenery.Slab(peak, at, peak.Between(0.6f, 1.3f), Palette.Rgb(peak.Pick(0xb8b0bcu, 0xa8a0b0u, 0xc6becau)));
        }
        for (int i = 0; i < 14; i++)
        {
            float angle = (i / 13f - 0.5f) * 2.9f;
            Scenery.Rock(peak, new Vector3(MathF.Sin(angle) * 8.4f, 0, MathF.Cos(angle) * 8.2f + 3), peak.Between(0.7f, 1.6f), 0x8c8698);
        }
        foreach ((float x, float z, uint color) in new[] { (-7.4f, 4.6f, 0x3f7ae0u), (-10.6f, 6.8f, 0xd8404cu), (9.6f, 7.2f, 0xd8404cu), (6.8f, 4.8f, 0x3f7ae0u) }) Banner(peak, x, z, color);
        for (int i = 0; i < 70; i++)
            Scenery.Cloud(far, new Vector3(far.Between(-34, 34), far.Between(-4.5f, -2), far.Between(15, 52)), far.Between(1.8f, 3.4f), 0xffe0e0, 0.4f);
        foreach ((float x, float z, float high) in new[] { (-24f, 46f, 9f), (-11f, 54f, 7f), (14f, 50f, 10f), (27f, 44f, 8f) })
        {
            far.Paint(0x7a74a8).At(x, -6, z).Turn(0, x * 9, 0).Lathe(7, (11, 0), (4.6f, high), (2.2f, high * 1.45f));
            far.Paint(0xfff0e0, 0.3f).At(x, -6, z).Turn(0, x * 9, 0).Lathe(7, (2.4f, high * 1.42f), (0, high * 1.85f));
        }
        far.Paint(0xffe6a0, 1.2f).At(-9, 3.4f, 58).Turn(90, 0, 0).Lathe(36, (0, 0), (4.6f, 0.1f), (0, 0.2f));
        return [peak, far];
    }

    /// <summary>A pole with a long cloth in the wind, and a bowl of fire at its foot.</summary>
    private static void Banner(ShapeBuilder b, float x, float z, uint color)
    {
        using ShapeBuilder.GroupEnd _ = b.At(x, 0, z).Group();
        b.Paint(Palette.Wood).Lathe(6, (0.12f, 0), (0.08f, 6), (0, 6.02f));
        b.Paint(Palette.Gold, 0.2f).At(0, 6.1f, 0).Ball(0.2f, 1);
        for (int i = 0; i < 7; i++)
        {
            float left = i * 0.36f, right = left + 0.36f;
            b.Paint(Palette.Rgb(color) * (i % 2 == 0 ? 1 : 0.84f)).Quad(new(left, 5.8f - left * 0.12f, Wave(i)), new(right, 5.8f - right * 0.12f, Wave(i + 1)),
                new(right, 4.4f + right * 0.16f, Wave(i + 1)), new(left, 4.4f + left * 0.16f, Wave(i)));
        }
        b.Paint(Palette.DarkStone).At(0.7f, 0, -0.9f).Lathe(7, (0.26f, 0), (0.14f, 0.3f), (0.14f, 0.8f), (0.42f, 1.1f), (0, 1));
        b.Paint(0xffa03c, 1.8f).At(0.7f, 1.05f, -0.9f).Lathe(6, (0, 0), (0.3f, 0.2f), (0.16f, 0.6f), (0, 1));

        static float Wave(int i) => MathF.Sin(i * 1.3f) * 0.2f;
    }
}
