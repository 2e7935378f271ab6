using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// An old machine on a round plate. What stands on the plate is so low that it hides nobody who fights behind it; only the pillar
/// above is higher, and goes while somebody is near. Runes and crystals take the holder's colour.
/// </summary>
public static class CapturePoint
{
    private const float Top = 0.1f;
    private const uint Slate = 0x66707c, DeepSlate = 0x565f6c, Brass = 0xd9a441, DarkBrass = 0xa87832;

    /// <summary>Four metres in radius.</summary>
    public static Figure Floor()
    {
        ShapeBuilder b = Start();
        b.Paint(0x8d8f8c).Lathe(24, (4.1f, 0), (3.98f, Top), (3.62f, Top));
        LaySectors(b, 16, 2.5f, 3.62f, Slate, DeepSlate);
        LaySectors(b, 16, 1.1f, 2.26f, DeepSlate, Slate);
        b.PaintSide(1, 0.9f).Lathe(24, (2.5f, Top), (2.26f, Top));
        LayRunes(b);
        BuildMachine(b);
        return Figure.Still(b, 3.4f);
    }

    /// <summary>The crystal that turns above the machine, between four claws.</summary>
    public static Figure Pillar()
    {
        ShapeBuilder b = Start();
        for (int i = 0; i < 4; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 90 + 45, 0).Group();
            b.Paint(Palette.Stone).Tube(4, (0, 0.7f, 0.72f, 0.2f), (0, 1.5f, 0.86f, 0.15f), (0, 2.2f, 0.74f, 0.11f), (0, 2.6f, 0.5f, 0.02f));
            b.Paint(Palette.Gold).At(0, 1.5f, 0.86f).Box(0.34f, 0.14f, 0.36f, 0.03f);
        }
        b.Bone = Bone.Head;
        b.PaintSide(1.1f, 1.4f).At(0, 2.5f, 0).Lathe(6, (0, -0.95f), (0.5f, -0.15f), (0.43f, 0.25f), (0, 1.05f));
        b.Paint(Palette.Gold, 0.3f).At(0, 2.5f, 0).Turn(16, 0, 12).Ring(1.02f, 0.07f, 14);
        return Figure.Still(b, 3.4f) with { Clips = BuildingClips.OfMachine };
    }

    /// <summary>A toothed wheel around a hearth that glows in the holder's colour.</summary>
    private static void BuildMachine(ShapeBuilder b)
    {
        const int teeth = 10;
        b.Paint(Palette.DarkStone).Lathe(10, (1.34f, Top), (1.26f, 0.3f), (0.9f, 0.34f));
        b.Paint(Brass).Lathe(20, (1.02f, 0.34f), (1.02f, 0.62f), (0.72f, 0.68f));
        for (int i = 0; i < teeth; i++) b.Paint(i % 2 == 0 ? Brass : Palette.Gold).Turn(0, i * 360f / teeth, 0).At(0, 0.47f, 1.1f).Box(0.32f, 0.27f, 0.26f, 0.04f, 0.8f, 0.9f);
        b.Paint(DarkBrass).Lathe(12, (0.72f, 0.68f), (0.6f, 0.56f));
        b.PaintSide(1, 1.1f).Lathe(12, (0.6f, 0.56f), (0.3f, 0.62f));
        b.Paint(Palette.Gold).Lathe(6, (0.34f, 0.6f), (0.3f, 0.86f), (0.2f, 0.9f));
        b.PaintSide(1.1f, 1.4f).Lathe(6, (0.2f, 0.88f), (0.24f, 1.06f), (0, 1.4f));
    }

    /// <summary>Eight arcs of the holder's colour in a dark groove, gold between them. Each has its middle where a lamp lights up.</summary>
    private static void LayRunes(ShapeBuilder b)
    {
        const int pieces = 48, arc = pieces / 8;
        const float middle = 3, piece = MathF.Tau / pieces;
        b.Paint(0x424a57).At(0, Top, 0).Lathe(32, (3.2f, 0), (3.18f, 0.01f), (2.82f, 0.01f), (2.8f, 0));
        for (int i = 0; i < pieces; i++)
        {
            bool isGap = i % arc == arc / 2;
            if (isGap) b.Paint(Palette.Gold);
            else b.PaintSide(1, 0.7f);
            float half = isGap ? 0.08f : 0.13f, cut = isGap ? 0.25f : 0;
            Sectors.Lay(b, middle - half, middle + half, (i - 0.5f + cut) * piece, (i + 0.5f - cut) * piece, Top + 0.03f);
        }
    }

    private static void LaySectors(ShapeBuilder b, int count, float from, float to, uint one, uint other)
    {
        for (int i = 0; i < count; i++)
        {
            b.Paint(i % 2 == 0 ? one : other);
            Sectors.Lay(b, from, to, i * MathF.Tau / count, (i + 1) * MathF.Tau / count, Top);
        }
    }

    private static ShapeBuilder Start() => new ShapeBuilder(9).Shade(0, 1.2f, 0.66f);
}
