namespace Valley.Art;

/// <summary>What heroes stand on when they are looked at.</summary>
public static class Stands
{
    /// <summary>Three steps of pale stone for whoever is new: gold at each edge, a star on the front, light on top.</summary>
    public static ShapeBuilder Dais()
    {
        const int sides = 28;
        ShapeBuilder b = new ShapeBuilder().Shade(0, 0.4f, 0.7f);
        foreach ((float radius, float foot, uint color) in new[] { (1.2f, 0f, 0x4a5aa8u), (1f, 0.16f, 0x6a7cd0u), (0.82f, 0.32f, 0x94a6f0u) })
        {
            b.Paint(color).Lathe(sides, (radius, foot), (radius - 0.02f, foot + 0.13f));
            b.Paint(Palette.Gold, 0.4f).Lathe(sides, (radius - 0.02f, foot + 0.13f), (radius, foot + 0.145f), (radius - 0.03f, foot + 0.16f));
            b.Paint(color).Lathe(sides, (radius - 0.03f, foot + 0.16f), (0, foot + 0.16f));
        }
        b.Paint(0xdfe8ff, 1.2f).At(0, 0.485f, 0).Lathe(sides, (0.7f, 0), (0.64f, 0));
        b.Paint(0xfff4c8, 0.7f).At(0, 0.49f, 0).Turn(90, 0, 0).Star(8, 0.56f, 0.24f, 0.01f, 0);
        b.Paint(0xffd25a, 0.6f).At(0, 0.24f, 1.06f).Turn(-6, 0, 0).Star(5, 0.17f, 0.08f, 0.08f, 0.5f);
        return b;
    }

    /// <summary>A block of a winners' podium, two metres wide. Its top lies at the origin: what stands below is as high as one wants.</summary>
    public static ShapeBuilder Step(uint color, uint dark, float height)
    {
        const float front = 0.6f;
        ShapeBuilder b = new();
        b.Paint(color).At(0, -height / 2, 0).Box(1.94f, height, 2 * front, 0.05f);
        b.Paint(dark).At(0, -height / 2 - 0.3f, front).Box(1.62f, height - 0.3f, 0.05f, 0.02f);
        b.Paint(color, 0.12f).At(0, -0.1f, 0).Box(2.06f, 0.2f, 2 * front + 0.14f, 0.05f);
        b.Paint(0xffffff, 0.5f).At(0, -0.22f, front + 0.02f).Box(1.94f, 0.04f, 0.06f, 0.01f);
        return b;
    }
}
