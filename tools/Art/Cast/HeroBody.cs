using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>The colours of a hero and how broad he is: body, sleeves and legs, boots and cuffs, skin.</summary>
public sealed record Look(uint Main, uint Dark, uint Metal, uint Skin, float Bulk = 1)
{
    public bool HasRobe { get; init; }
    public bool HasPlates { get; init; }

    /// <summary>Not with a tail or wings: then the side shows on a scarf or the like.</summary>
    public bool HasCape { get; init; } = true;
    public Face Face { get; init; } = new(Palette.DarkWood);
}

/// <summary>What all heroes share: a big head on a small body, 1.7 units tall, looking ahead.</summary>
public static class HeroBody
{
    public static readonly Vector3 RightHand = new(0.38f, 0.56f, 0.05f), LeftHand = new(-0.38f, 0.56f, 0.05f);

    /// <summary>A weapon stands square to the arm: upright when he holds it before him, ahead when he strikes.</summary>
    private const float Grip = 76;

    private const float Size = 1.25f;

    /// <param name="manners">How he greets and wins.</param>
    public static Figure Hero(ShapeBuilder shape, Clip[] manners, float bulk = 1) => new(shape, Pivots.Human(bulk), [.. HeroClips.All, .. manners], Size, 1.75f);

    public static ShapeBuilder Build(Look look)
    {
        ShapeBuilder b = new ShapeBuilder().Shade(0, 0.95f, 0.58f);
        Legs(b, look);
        Torso(b, look);
        foreach (int s in Palette.Both) Arm(b, look, s);
        Head(b, look);
        if (look.HasCape) Cape(b, look);
        return b;
    }

    public static Bone ArmOf(int side) => side > 0 ? Bone.RightArm : Bone.LeftArm;

    public static Bone LegOf(int side) => side > 0 ? Bone.RightLeg : Bone.LeftLeg;

    /// <summary>Everything inside the using block is held by a hand; its shaft runs along y.</summary>
    public static ShapeBuilder.GroupEnd InHand(ShapeBuilder b, int side = 1, float bulk = 1, float outward = 22)
    {
        b.Bone = ArmOf(side);
        return b.At(0.4f * bulk * side, 0.53f, 0.08f).Turn(Grip, outward * side, 0).Group();
    }

    private static void Legs(ShapeBuilder b, Look look)
    {
        foreach (int s in Palette.Both)
        {
            b.Bone = LegOf(s);
            float x = 0.14f * s * look.Bulk;
            b.Paint(look.Dark).At(x, 0.33f, 0).Box(0.2f * look.Bulk, 0.34f, 0.22f, 0.04f);
            b.Paint(look.Metal).At(x, 0.11f, 0.04f).Box(0.24f * look.Bulk, 0.22f, 0.36f, 0.05f, 0.9f, 0.8f);
        }
    }

    private static void Torso(ShapeBuilder b, Look look)
    {
        b.Bone = Bone.Torso;
        float wide = look.Bulk;
        b.Paint(look.Main).At(0, 0.82f, 0).Box(0.46f * wide, 0.52f, 0.33f * wide, 0.07f, 1.22f, 1.05f);
        b.Paint(Palette.DarkWood).At(0, 0.61f, 0).Box(0.51f * wide, 0.1f, 0.38f * wide, 0);
        b.Paint(Palette.Gold).At(0, 0.61f, 0.19f * wide).Box(0.13f, 0.13f, 0.05f, 0);
        // From above one sees the shoulders of everybody, whichever way he turns: they tell his side. They reach up to the
        // head, or it would float above them.
        b.PaintSide().At(0, 1.08f, -0.01f).Box(0.64f * wide, 0.2f, 0.42f * wide, 0, 0.7f, 0.7f);
        if (look.HasRobe) b.Paint(look.Main).Lathe(9, (0.4f * wide, 0.1f), (0.42f * wide, 0.16f), (0.27f * wide, 0.58f));
        else b.Paint(look.Main).At(0, 0.47f, 0).Box(0.54f * wide, 0.22f, 0.38f * wide, 0, 0.86f, 0.9f);
    }

    private static void Arm(ShapeBuilder b, Look look, int s)
    {
        b.Bone = ArmOf(s);
        using ShapeBuilder.GroupEnd _ = b.At(0.37f * s * look.Bulk, 0, 0).Group();
        b.Paint(look.Dark).At(0, 0.86f, 0).Box(0.17f, 0.34f, 0.19f, 0.04f);
        b.Paint(look.Metal).At(0, 0.65f, 0.01f).Box(0.21f, 0.16f, 0.23f, 0.04f, 1.15f, 1.15f);
        b.Paint(look.Skin).At(0, 0.53f, 0.02f).Box(0.17f, 0.13f, 0.18f, 0.05f);
        if (look.HasPlates) b.Paint(look.Metal).At(0.03f * s, 1.05f, 0).Turn(0, 0, -18 * s).Box(0.33f, 0.2f, 0.38f, 0.07f, 0.7f, 0.7f);
    }

    private static void Head(ShapeBuilder b, Look look)
    {
        b.Bone = Bone.Head;
        // A jaw that slopes away from the light looks like a beard.
        b.Paint(look.Skin).At(0, 1.42f, 0.01f).Box(0.57f, 0.52f, 0.52f, 0.1f, foot: 0.04f);
        // Seen from below it's as bright as the cheeks: a darker one is taken for a beard too.
        b.Paint(look.Skin, 3.1f).Quad(new(-0.285f, 1.159f, 0.06f), new(0.285f, 1.159f, 0.06f), new(0.2f, 1.159f, 0.268f), new(-0.2f, 1.159f, 0.268f));
        look.Face.Draw(b, look.Skin);
    }

    /// <summary>Laid around the shoulders, in folds: a flat one looks like a board from above.</summary>
    private static void Cape(ShapeBuilder b, Look look)
    {
        b.Bone = Bone.Back;
        // Half widths, heights and depths from the collar to the hem; the middle hangs lower and further back than the edges.
        ReadOnlySpan<(float Wide, float High, float Back)> rows = [(0.25f, 1.12f, 0.2f), (0.33f, 0.78f, 0.27f), (0.38f, 0.44f, 0.36f), (0.39f, 0.37f, 0.375f)];
        ReadOnlySpan<float> folds = [0.8f, 1, 0.72f];
        for (int fold = 0; fold < folds.Length; fold++)
        {
            for (int row = 0; row < 3; row++)
            {
                if (row < 2) b.PaintSide(folds[fold]);
                else b.Paint(Palette.Gold);
                b.Quad(Place(rows[row], fold), Place(rows[row], fold + 1), Place(rows[row + 1], fold + 1), Place(rows[row + 1], fold));
            }
            b.PaintSide(0.5f).Quad(Place(rows[0], fold), Place(rows[3], fold), Place(rows[3], fold + 1), Place(rows[0], fold + 1));
        }

        Vector3 Place((float Wide, float High, float Back) row, int edge)
        {
            float aside = edge / 1.5f - 1, round = 1 - aside * aside;
            return new Vector3(aside * row.Wide * look.Bulk, row.High - 0.1f * round * (1.12f - row.High), -(row.Back + 0.12f * round - 0.1f) * look.Bulk);
        }
    }
}
