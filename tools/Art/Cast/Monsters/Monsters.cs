/*
 * Builds the three neutral units from a bare ShapeBuilder, without the body the heroes start from.
 * They borrow only the names of the bones through LegOf and ArmOf, and each passes its own pivots
 * and clips to Figure. The bone is set before the parts that move with it, and whatever shares a
 * bone moves as one stiff piece. FirstHand and SecondHand name a bone and a point measured like
 * the shapes themselves, so a moved fist, mouth or eye needs its point moved too.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>Neutral units in earth colours with one glowing accent; taller or wider than any hero.</summary>
public static class Monsters
{
    /// <summary>A heap of mossy rock whose fists are bigger than its head.</summary>
    public static Figure Golem()
    {
        const uint rock = 0x9a7f64, dark = 0x76604c, amber = 0xffb52e;
        ShapeBuilder b = new ShapeBuilder(3).Shade(0, 1.1f, 0.6f);
        // s is 1 or -1, and one pass builds one side of the body.
        foreach (int s in Palette.Both)
        {
            b.Bone = HeroBody.LegOf(s);
            b.Paint(dark).At(0.26f * s, 0.22f, 0).Box(0.36f, 0.46f, 0.42f, 0.1f, 0.8f, 0.8f);
        }
        b.Bone = Bone.Torso;
        // Widens upwards to 0.74 * 1.5 = 1.11, which gives the heavy shoulders.
        b.Paint(rock).At(0, 0.86f, -0.04f).Box(0.74f, 0.78f, 0.6f, 0.16f, 1.5f, 1.2f);
        // The moss starts at 1.18, below the rock's top at 1.25, so it looks grown on and not laid
        // on.
        b.Paint(Palette.Moss).At(0, 1.26f, -0.1f).Box(1.02f, 0.16f, 0.64f, 0.07f, 0.8f, 0.8f);
        b.Paint(amber, 1.5f).At(0, 0.86f, 0.33f).Turn(0, 0, 45).Box(0.2f, 0.2f, 0.12f, 0.03f);
        // Crystals at -0.3, 0 and 0.3 lean back by 26 degrees, and the outer two also lean 16
        // degrees away from the middle.
        for (int i = 0; i < 3; i++)
            b.Paint(amber, 0.7f).At(-0.3f + i * 0.3f, 1.34f, -0.28f).Turn(-26, 0, 16 - i * 16)
                .Lathe(5, (0.12f, -0.05f), (0.08f, 0.24f), (0, 0.46f));
        b.Bone = Bone.Head;
        b.Paint(rock).At(0, 1.24f, 0.38f).Box(0.46f, 0.38f, 0.38f, 0.1f, 0.85f, 0.9f);
        b.Paint(dark).At(0, 1.36f, 0.52f).Box(0.44f, 0.09f, 0.16f, 0.03f);
        foreach (int s in Palette.Both) b.Paint(amber, 2).At(0.11f * s, 1.27f, 0.58f).Box(0.1f, 0.06f, 0.03f, 0);
        foreach (int s in Palette.Both)
        {
            // Shoulder, forearm and fist hang on one bone, so the arm swings whole and does not
            // bend at an elbow.
            b.Bone = HeroBody.ArmOf(s);
            b.Paint(rock).At(0.68f * s, 1.08f, 0).Ball(0.3f, 1, 0.1f);
            b.Paint(dark).At(0.76f * s, 0.72f, 0.06f).Box(0.26f, 0.4f, 0.28f, 0.07f);
            b.Paint(rock).At(0.8f * s, 0.36f, 0.1f).Box(0.48f, 0.46f, 0.52f, 0.13f);
            b.Paint(Palette.Moss).At(0.74f * s, 1.3f, 0).Box(0.38f, 0.12f, 0.4f, 0.05f, 0.7f, 0.7f);
        }
        // The hand points lie inside the fists, towards their front.
        return new Figure(b, Pivots.Human(1.75f), MonsterClips.OfGolem, 1.2f, 1.65f)
        {
            FirstHand = (Bone.RightArm, new Vector3(0.8f, 0.2f, 0.3f)), SecondHand = (Bone.LeftArm, new Vector3(-0.8f, 0.2f, 0.3f)),
        };
    }

    /// <summary>A thin stalk under a cap as wide as two heroes; it spits from a distance.</summary>
    public static Figure Mushroom()
    {
        const uint cap = 0xe0509a, stalk = 0xf7e6c6, spore = 0xc6ff6a;
        ShapeBuilder b = new ShapeBuilder(4).Shade(0, 0.9f, 0.66f);
        foreach (int s in Palette.Both)
        {
            b.Bone = HeroBody.LegOf(s);
            b.Paint(0xcdae86).At(0.14f * s, 0.12f, 0.03f).Box(0.2f, 0.24f, 0.3f, 0.06f);
        }
        b.Bone = Bone.Torso;
        b.Paint(stalk).Lathe(8, (0, 0.18f), (0.3f, 0.2f), (0.33f, 0.42f), (0.25f, 0.9f), (0.22f, 1.1f));
        b.Paint(0xdcc091).Lathe(8, (0.27f, 0.72f), (0.42f, 0.6f), (0.25f, 0.82f));
        b.Bone = Bone.Head;
        // The head reaches down to 0.92, well into the stalk that ends at 1.1, so a nod opens no
        // gap at the neck.
        b.Paint(stalk).At(0, 1.12f, 0.02f).Box(0.5f, 0.4f, 0.46f, 0.13f);
        foreach (int s in Palette.Both) b.Paint(Palette.Ink).At(0.12f * s, 1.14f, 0.25f).Turn(0, 0, 14 * s).Box(0.09f, 0.14f, 0.03f, 0.01f);
        b.Paint(spore, 1.6f).At(0, 0.98f, 0.25f).Box(0.12f, 0.07f, 0.05f, 0.02f);
        b.Paint(0xffc7dd).At(0, 1.3f, -0.02f).Lathe(10, (0.2f, 0.02f), (0.74f, -0.06f));
        // Begins at the rim where the pale underside ends, 0.74 and -0.06, so the cap is closed.
        b.Paint(cap).At(0, 1.3f, -0.02f).Lathe(10, (0.74f, -0.06f), (0.78f, 0.06f), (0.6f, 0.32f), (0.3f, 0.5f), (0, 0.55f));
        // Six spots 60 degrees apart, moved out by 0.58 to where the cap is about 0.33 high, and
        // tilted by 45 to lie along its slope. The seventh, on top, is built after the loop.
        for (int i = 0; i < 6; i++)
            b.Paint(0xfff3d8, 0.1f).At(0, 1.3f, -0.02f).Turn(0, i * 60 + 20, 0).At(0.58f, 0.31f, 0).Turn(0, 0, -45)
                .Lathe(6, (0.13f, -0.04f), (0.09f, 0.05f), (0, 0.06f));
        b.Paint(0xfff3d8, 0.1f).At(0, 1.84f, -0.02f).Lathe(6, (0.16f, -0.04f), (0.1f, 0.05f), (0, 0.06f));
        foreach (int s in Palette.Both)
        {
            b.Bone = HeroBody.ArmOf(s);
            b.Paint(stalk).At(0.36f * s, 0.74f, 0.04f).Turn(0, 0, 16 * s).Box(0.13f, 0.42f, 0.14f, 0.05f);
            b.Paint(spore, 1.2f).At(0.42f * s, 0.5f, 0.05f).Ball(0.09f, 0);
        }
        // The first point is 0.09 in front of the glowing mouth, on the head bone, so it follows
        // the head; the second is near the bulb of the right arm.
        return new Figure(b, Pivots.Human(), MonsterClips.OfMushroom, 1.25f, 1.7f)
        {
            FirstHand = (Bone.Head, new Vector3(0, 0.98f, 0.34f)), SecondHand = (Bone.RightArm, new Vector3(0.42f, 0.5f, 0.05f)),
        };
    }

    /// <summary>The guard of the capture point: an ancient statue, floating stones around one eye.</summary>
    public static Figure Sentinel()
    {
        const uint eye = 0x7dffe0;
        ShapeBuilder b = new ShapeBuilder(5).Shade(0, 1.2f, 0.6f);
        // Drawn before any bone is set, so the base stays on the builder's starting bone and does
        // not sway with the torso. It stands in place of legs.
        b.Paint(Palette.DarkStone).Lathe(8, (0, 0), (0.85f, 0), (0.8f, 0.18f), (0.6f, 0.22f), (0.56f, 0.36f), (0, 0.36f));
        b.Bone = Bone.Torso;
        b.Paint(Palette.Stone).At(0, 1.06f, 0).Lathe(6, (0, -0.56f), (0.28f, -0.4f), (0.66f, 0.36f), (0.5f, 0.5f), (0, 0.5f));
        // Follows the stone's outline 0.03 to 0.05 further out, so the gold lies over it.
        b.Paint(Palette.Gold).At(0, 1.06f, 0).Lathe(6, (0.56f, 0.1f), (0.68f, 0.3f), (0.7f, 0.38f), (0.6f, 0.46f));
        b.Bone = Bone.Head;
        b.Paint(Palette.Gold).At(0, 1.94f, 0.04f).Box(0.62f, 0.66f, 0.46f, 0.12f, 1.15f, 1);
        b.Paint(Palette.Stone).At(0, 1.96f, -0.12f).Box(0.78f, 0.56f, 0.42f, 0.1f, 1.1f, 1);
        // The face is built in layers. The gold ends at 0.27, the dark diamond at 0.3 and the eye
        // at 0.335, each starting inside the one behind it.
        b.Paint(Palette.Ink).At(0, 1.96f, 0.275f).Turn(0, 0, 45).Box(0.3f, 0.3f, 0.05f, 0.02f);
        b.Paint(eye, 2.2f).At(0, 1.96f, 0.31f).Turn(0, 0, 45).Box(0.17f, 0.17f, 0.05f, 0.02f);
        // i * i makes the two sides equal: the rays are 0.46 long in the middle, then 0.42, then
        // 0.3, and lean outwards by 12 degrees a step.
        for (int i = -2; i <= 2; i++)
            b.Paint(Palette.Gold).At(i * 0.18f, 2.3f - i * i * 0.015f, -0.04f).Turn(0, 0, -i * 12)
                .Lathe(4, (0.1f, 0), (0.07f, 0.2f), (0, 0.46f - i * i * 0.04f));
        foreach (int s in Palette.Both)
        {
            b.Bone = HeroBody.ArmOf(s);
            // The stones of an arm do not touch: the glowing ball ends at 1.07 and the forearm
            // starts at 1.03. Their shared bone is what holds them together.
            b.Paint(Palette.Stone).At(0.96f * s, 1.5f, 0).Turn(0, 0, -14 * s).Box(0.48f, 0.42f, 0.56f, 0.12f, 0.7f, 0.75f);
            b.Paint(eye, 1.4f).At(0.92f * s, 1.16f, 0).Ball(0.09f, 0);
            b.Paint(Palette.Stone).At(0.96f * s, 0.78f, 0.1f).Box(0.36f, 0.5f, 0.4f, 0.1f, 1.1f, 1.1f);
            b.Paint(Palette.Gold).At(0.96f * s, 0.92f, 0.1f).Box(0.43f, 0.1f, 0.47f, 0.03f);
        }
        // The first point lies just in front of the eye and the second at the front of the right
        // forearm.
        return new Figure(b, Pivots.Human(1.9f), MonsterClips.OfSentinel, 1.3f, 2.5f)
        {
            FirstHand = (Bone.Head, new Vector3(0, 1.96f, 0.4f)), SecondHand = (Bone.RightArm, new Vector3(0.96f, 0.78f, 0.3f)),
        };
    }
}
