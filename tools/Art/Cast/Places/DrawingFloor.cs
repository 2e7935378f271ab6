using System.Numerics;

namespace Valley.Art;

/// <summary>Where one gets a blueprint: a cogwheel drawn on a floor of parchment colour. One walks over it, so all of it is flat.</summary>
public static class DrawingFloor
{
    private const float Top = 0.08f;
    private const uint Line = 0x8a4f22;

    public static Figure Make()
    {
        ShapeBuilder b = new ShapeBuilder(4).Shade(0, 0.1f, 0.7f);
        b.Paint(0x83867f).Lathe(4, (1.62f, 0), (1.54f, Top), (1.3f, Top));
        b.Paint(0x6b5a40).Lathe(4, (1.3f, Top), (1.22f, Top));
        b.Paint(0xcdb27a).Lathe(4, (1.22f, Top), (0, Top));
        DrawWheel(b);
        for (int i = 0; i < 4; i++) b.Paint(Palette.Gold).Turn(0, i * 90, 0).At(0, Top, 1.4f).Lathe(4, (0.15f, 0), (0.1f, 0.05f), (0, 0.06f));
        return Figure.Still(b);
    }

    private static void DrawWheel(ShapeBuilder b)
    {
        const int teeth = 8;
        const float high = Top + 0.012f, way = MathF.Tau / teeth;
        b.Paint(Line);
        Sectors.Lay(b, 0.42f, 0.56f, 0, MathF.Tau, high);
        Sectors.Lay(b, 0, 0.16f, 0, MathF.Tau, high);
        for (int i = 0; i < teeth; i++) Sectors.Lay(b, 0.56f, 0.72f, i * way - 0.17f, i * way + 0.17f, high);
    }
}
