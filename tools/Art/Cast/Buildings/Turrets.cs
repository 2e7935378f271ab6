/*
 * Models three small guns that differ in looks but behave alike. Each method builds a foot first,
 * then sets Bone to Head and adds the part that moves with that bone, so a part's place in the
 * method decides whether it moves. Gun finally gives them all the same clips, height and hand
 * points, whatever their shape.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Small guns that a hero puts up; each skin is another one.</summary>
public static class Turrets
{
    public static Figure Ballista()
    {
        ShapeBuilder b = Start(0.9f);
        b.Paint(Palette.DarkSteel).Lathe(8, (0, 0), (0.62f, 0), (0.56f, 0.16f), (0.3f, 0.22f), (0, 0.22f));
        for (int i = 0; i < 3; i++) b.Paint(Palette.Gold).Turn(0, i * 120 + 60, 0).At(0, 0.12f, 0.56f).Box(0.22f, 0.24f, 0.26f, 0.05f);
        b.Paint(Palette.Steel).Lathe(7, (0.24f, 0.2f), (0.17f, 0.8f), (0.3f, 0.92f), (0, 0.94f));
        b.Bone = Bone.Head;
        using ShapeBuilder.GroupEnd _ = b.At(0, 1.16f, 0).Turn(-8, 0, 0).Group();
        b.Paint(Palette.Steel).Box(0.5f, 0.38f, 0.7f, 0.1f);
        b.PaintSide().At(0, 0.04f, 0.3f)
            .Plate(0.12f, 0.3f, (-0.62f, 0.3f), (-0.5f, -0.3f), (0, -0.5f), (0.5f, -0.3f), (0.62f, 0.3f), (0, 0.52f));
        b.Paint(Palette.Gold).At(0, 0.04f, 0.34f).Box(0.62f, 0.3f, 0.12f, 0.05f);
        // Turned by 90 degrees, the profile's height runs forward. It goes out to 0.38 and back
        // inside to 0.2, so the two barrels are open at the front.
        foreach (int s in Palette.Both)
            b.Paint(Palette.DarkSteel).At(0.15f * s, 0.04f, 0.66f).Turn(90, 0, 0)
                .Lathe(7, (0.1f, -0.3f), (0.09f, 0.2f), (0.14f, 0.24f), (0.14f, 0.38f), (0.07f, 0.38f), (0.06f, 0.2f), (0, 0.2f));
        b.PaintSide(1.1f, 1.6f).At(0, 0.36f, -0.1f).Lathe(6, (0.2f, -0.16f), (0.18f, 0.04f), (0, 0.22f));
        return Gun(b);
    }

    /// <summary>A straw beehive on a stump with two short honey-yellow barrels.</summary>
    public static Figure Beehive()
    {
        const uint honey = 0xffb52e;
        ShapeBuilder b = Start(0.8f);
        b.Paint(Palette.Wood).Lathe(8, (0, 0), (0.6f, 0), (0.5f, 0.16f), (0.42f, 0.5f), (0, 0.52f));
        for (int i = 0; i < 4; i++) b.Paint(Palette.DarkWood).Turn(0, i * 90 + 45, 0).At(0, 0.08f, 0.52f).Box(0.2f, 0.16f, 0.3f, 0.05f);
        b.Bone = Bone.Head;
        float[] radii = [0.44f, 0.52f, 0.5f, 0.4f, 0.24f];
        // The rings sit 0.2 apart, from 0.62 to 1.42, widest at the second, with the two straw
        // colours taking turns. The roof at 1.5 has to follow if a ring is added.
        for (int i = 0; i < radii.Length; i++)
            b.Paint(i % 2 == 0 ? Palette.Straw : 0xd9ae48).At(0, 0.62f + i * 0.2f, 0).Ring(radii[i] - 0.12f, 0.13f, 9);
        b.PaintSide().At(0, 1.5f, 0).Lathe(8, (0.52f, -0.06f), (0.3f, 0.14f), (0, 0.34f));
        b.Paint(Palette.Ink).At(0, 0.7f, 0.5f).Ball(0.12f, 0);
        foreach (int s in Palette.Both)
            b.Paint(honey, 0.2f).At(0.17f * s, 1.06f, 0.58f).Turn(90, 0, 0)
                .Lathe(7, (0.11f, -0.3f), (0.1f, 0.16f), (0.14f, 0.2f), (0.14f, 0.3f), (0.07f, 0.3f), (0, 0.12f));
        // Three bees at 20, 140 and 260 degrees, at heights 1, 1.5 and 1. They are added under
        // Bone.Head and so move with the hive.
        for (int i = 0; i < 3; i++)
        {
            using ShapeBuilder.GroupEnd _ = b.Turn(0, i * 120 + 20, 0).At(0.8f, 1 + i % 2 * 0.5f, 0).Group();
            b.Paint(0xffd23c, 0.3f).Stretch(0.8f, 0.8f, 1.2f).Ball(0.1f, 0);
            b.Paint(Palette.Ink).Box(0.16f, 0.16f, 0.05f, 0.01f);
        }
        return Gun(b);
    }

    /// <summary>A domed bread oven on a cart. It shoots rolls.</summary>
    public static Figure Oven()
    {
        const uint clay = 0xc9764a, brick = 0x9a4f34;
        ShapeBuilder b = Start(0.8f);
        b.Paint(Palette.Wood).At(0, 0.42f, 0).Box(1.06f, 0.16f, 1.1f, 0.04f);
        foreach (int s in Palette.Both)
            b.Paint(Palette.DarkWood).At(0.56f * s, 0.3f, 0).Turn(0, 0, -90 * s)
                .Lathe(9, (0.32f, -0.05f), (0.32f, 0.06f), (0.12f, 0.1f), (0, 0.1f));
        b.Bone = Bone.Head;
        b.Paint(clay).At(0, 0.5f, -0.04f).Lathe(9, (0.52f, 0), (0.5f, 0.3f), (0.36f, 0.56f), (0, 0.68f));
        // Seven bricks from -90 to 90 degrees form a half circle over the mouth. Each is turned
        // first and then moved out by 0.27, which leaves room for the glowing disc of radius 0.23.
        for (int i = 0; i < 7; i++)
            b.Paint(brick).At(0, 0.66f, 0.42f).Turn(0, 0, i * 30 - 90).At(0, 0.27f, 0).Box(0.14f, 0.13f, 0.2f, 0.03f);
        b.Paint(0xffa02e, 2).At(0, 0.68f, 0.43f).Turn(90, 0, 0).Lathe(8, (0.23f, -0.02f), (0, 0.03f));
        // The cap's 1.46 is the chimney's 1.2 plus half its height of 0.5 and a little more, so
        // both must be changed together.
        b.Paint(brick).At(0.2f, 1.2f, -0.2f).Box(0.2f, 0.5f, 0.2f, 0.03f).At(0.2f, 1.46f, -0.2f).Box(0.28f, 0.08f, 0.28f, 0.03f);
        b.PaintSide().At(0, 1.14f, 0.46f).Turn(24, 0, 0).Box(0.96f, 0.05f, 0.56f, 0.01f);
        // The stripes share the awning's tilt but lie 0.01 higher and further forward, or the
        // cloth would cover them. They stand at -0.36, -0.12, 0.12 and 0.36.
        for (int i = 0; i < 4; i++)
            b.Paint(Palette.White).At(i * 0.24f - 0.36f, 1.15f, 0.47f).Turn(24, 0, 0).Box(0.1f, 0.06f, 0.57f, 0.01f);
        return Gun(b);
    }

    /// <summary>
    /// A new gun should fit these fixed points: FirstHand is 1.15 up and 1 forward, about where the
    /// barrels of Ballista end, and the height is taken as 1.9.
    /// </summary>
    private static Figure Gun(ShapeBuilder b) => new(b, Pivots.Human(), BuildingClips.Of(1.9f, 10, depth: 1.5f), 1.15f, 1.9f)
    {
        FirstHand = (Bone.Head, new Vector3(0, 1.15f, 1)), SecondHand = (Bone.Head, new Vector3(0, 1.5f, 0)),
    };

    private static ShapeBuilder Start(float shadeHeight) => new ShapeBuilder(8).Shade(0, shadeHeight, 0.6f);
}
