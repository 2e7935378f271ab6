namespace Valley.Art;

/// <summary>What heroes stand on when they are looked at.</summary>
public static class Stands
{
    /// <summary>A low plate of night-blue stone, a metre in radius, with a rim of gold and a line of light.</summary>
    public static ShapeBuilder Plate()
    {
        const int sides = 40;
        ShapeBuilder b = new();
        b.Paint(0x141d4a).Lathe(sides, (0.9f, -0.05f), (0.985f, 0.06f));
        b.Paint(Palette.Gold, 0.5f).Lathe(sides, (0.985f, 0.06f), (1, 0.085f), (0.975f, 0.1f));
        b.Paint(0x24348a).Lathe(sides, (0.975f, 0.1f), (0.79f, 0.1f));
        b.Paint(0x7fa4ff, 1.1f).Lathe(sides, (0.79f, 0.1f), (0.765f, 0.1f));
        b.Paint(0x1c2a74).Lathe(sides, (0.765f, 0.1f), (0, 0.1f));
        return b;
    }
}
