/*
 * Builds three swordsmen in plate on HeroBody.Build, then the headgear, then marks on the armour,
 * and last the weapon in the group InHand opens. The three share _manners, but each makes its own
 * Face. Weapons are drawn upright around the hand at height 0, with the grip below and the long
 * part above, so the waving clips fit a sword, a loaf and a pencil alike. Pieces laid on others
 * are made slightly larger or deeper than what they cover, since faces at the same depth would
 * flicker.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Hero 1001: a sword as long as himself, and something tall on the head.</summary>
public static class Vanguards
{
    /// <summary>Waves his sword for all to see. Winning, he laughs and cannot stop waving it.</summary>
    private static readonly Clip[] _manners =
    [
        Stances.Vanguard,
        HeroClips.Greet(1.8f, Key(0.25f, 0.02f, 0, Torso(-10), Head(-14), LeftArm(20, 40, -48), RightArm(-96, 0, 16)),
            Key(0.42f, 0, 0, Torso(-6, 4), Head(-8, -6, 5), LeftArm(20, 40, -48), RightArm(-60, 40, -10)),
            Key(0.58f, 0.02f, 0, Torso(-10), Head(-12), LeftArm(20, 40, -48), RightArm(-92, 0, 12)),
            Key(0.76f, 0, 0, Torso(-6, 4), Head(-4, -6, 5), LeftArm(20, 40, -48), RightArm(-60, 40, -10))),
        HeroClips.Win(1.3f, Key(0, 0, 0, Torso(-6), Head(-14, 0, 5), LeftArm(20, 40, -48), RightArm(-78, 0, 24)),
            Key(0.45f, 0.16f, 0, Torso(-10), Head(-24, 0, -5), LeftArm(-150, 0, -30), RightArm(-104, 0, 20), LeftLeg(-16, -8), RightLeg(12, 8), Back(30))),
    ];

    /// <summary>Orange and steel, a crest from brow to neck.</summary>
    public static Figure Knight()
    {
        const uint iron = 0xa9b8cc, leather = 0x8a4a20;
        // BrowSize 0 shrinks the brows to nothing beneath the helmet, whose lower edge is at 1.57
        // - 0.19 = 1.38.
        Face face = new(0x7a3d1c, Mouth.Grin) { BrowSize = 0 };
        ShapeBuilder b = HeroBody.Build(new Look(0xf58a1f, 0x7a3d1c, Palette.Steel, 0xf2c7a0) { HasPlates = true, Face = face });
        b.Bone = Bone.Head;
        b.Paint(iron).At(0, 1.57f, -0.03f).Box(0.66f, 0.38f, 0.62f, 0.14f);
        // The band is 0.03 wider than the helmet, so it shows 0.015 on either side.
        b.Paint(Palette.Gold).At(0, 1.53f, -0.02f).Box(0.69f, 0.08f, 0.66f, 0.02f);
        b.Paint(iron).At(0, 1.47f, 0.3f).Box(0.07f, 0.14f, 0.05f, 0.02f, 1.3f, 1);
        b.Paint(leather).At(0, 1.34f, -0.16f).Box(0.63f, 0.34f, 0.36f, 0.06f);
        // Turned by 90 the plate runs front to back: its points at -0.3 come to the brow and those
        // at 0.48 to the neck.
        b.PaintSide().At(0, 1.74f, -0.04f).Turn(0, 90, 0)
            .Plate(0.15f, 0.2f, (-0.3f, -0.04f), (0.4f, -0.24f), (0.48f, -0.1f), (0.36f, 0.14f), (0.02f, 0.25f), (-0.3f, 0.16f));
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        b.Paint(Palette.DarkWood).Lathe(6, (0, -0.26f), (0.045f, -0.26f), (0.045f, 0.12f));
        // The guard spans 0.095 to 0.185 and hides both the open top of the grip at 0.12 and the
        // foot of the blade at 0.17.
        b.Paint(Palette.Gold).At(0, 0.14f, 0).Box(0.46f, 0.09f, 0.13f, 0.03f).At(0, -0.3f, 0).Ball(0.075f, 0);
        b.Paint(0xeaf2fd, 0.15f).Plate(0.1f, 0.8f, (-0.13f, 0.17f), (0.13f, 0.17f), (0.17f, 1.05f), (0, 1.4f), (-0.17f, 1.05f));
        // At 0.115 deep against the blade's 0.1, the strip shows on both faces.
        b.PaintSide(1, 0.5f).At(0, 0.5f, 0).Box(0.06f, 0.5f, 0.115f, 0.02f);
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>Crust-brown armour, a baker's tall hat, a baguette, a round loaf on the other arm.</summary>
    public static Figure BreadKnight()
    {
        const uint crust = 0xb8692c, golden = 0xe39a4a, crumb = 0xf3d59a;
        ShapeBuilder b = HeroBody.Build(new Look(0xd99244, 0x8a4a20, crust, 0xf2c7a0) { HasPlates = true, Face = new Face(0x8a4a20, Mouth.Grin) { Kindness = -6 } });
        b.Bone = Bone.Head;
        b.Paint(Palette.White).At(0, 1.66f, -0.02f).Lathe(10, (0.33f, -0.06f), (0.33f, 0.3f));
        b.PaintSide().At(0, 1.64f, -0.02f).Lathe(10, (0.345f, -0.02f), (0.345f, 0.12f));
        // Turning first and moving afterwards sets the five puffs on a circle of 0.2, 72 degrees
        // apart. They reach down to 1.78 and so cover the hat's open top at 1.96.
        for (int i = 0; i < 5; i++) b.Paint(Palette.White).Turn(0, i * 72, 0).At(0, 2.02f, 0.2f).Ball(0.24f, 0);
        b.Paint(Palette.White).At(0, 2.14f, -0.02f).Ball(0.24f, 1);
        b.Paint(crust).At(0, 1.3f, 0.28f).Box(0.3f, 0.07f, 0.06f, 0.03f);
        b.Bone = Bone.Torso;
        for (int i = 0; i < 3; i++)
            b.Paint(Palette.White).At(0.12f - i * 0.13f, 0.94f - i % 2 * 0.16f, 0.19f).Box(0.07f, 0.05f, 0.03f, 0);
        // The loaf hangs on the left arm like a shield. Its group is closed before InHand, so the
        // baguette does not inherit its place or turn.
        b.Bone = Bone.LeftArm;
        using (b.At(-0.5f, 0.68f, 0.2f).Turn(0, -30, 0).Group())
        {
            // Turning by 90 points the lathe's axis forward, so the domed side faces the enemy.
            b.Paint(crust).Turn(90, 0, 0).Lathe(10, (0, -0.08f), (0.34f, -0.06f), (0.36f, 0.04f), (0.22f, 0.18f), (0, 0.22f));
            // With 45 added the bars lie at 45 and 135 degrees, a cross cut into the crust. The
            // span spares an array on the heap.
            foreach (int turn in (ReadOnlySpan<int>)[0, 90])
                b.Paint(crumb).At(0, 0, 0.19f).Turn(0, 0, turn + 45).Box(0.42f, 0.06f, 0.05f, 0);
        }
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        b.Paint(golden).Lathe(8, (0, -0.3f), (0.08f, -0.22f), (0.11f, 0.1f), (0.12f, 1), (0.07f, 1.3f), (0, 1.36f));
        // The cuts run from 0.22 to 1.1 in steps of 0.22, which leaves the end in the hand plain.
        for (int i = 0; i < 5; i++) b.Paint(crumb).At(0, 0.22f + i * 0.22f, 0.085f).Turn(0, 0, 35).Box(0.12f, 0.05f, 0.06f, 0);
        return HeroBody.Hero(b, _manners);
    }

    /// <summary>Armour of written paper, a folded hat, a pencil as long as himself.</summary>
    public static Figure PaperGeneral()
    {
        const uint paper = 0xf6f0e0, ink = 0x4a5068, pencil = 0xf5b62e;
        ShapeBuilder b = HeroBody.Build(new Look(paper, 0x6d7488, pencil, 0xf2c7a0) { HasPlates = true, Face = new Face(0x7a3d1c, Mouth.Grin) });
        b.Bone = Bone.Head;
        b.Paint(0x7a3d1c).At(0, 1.46f, -0.12f).Box(0.62f, 0.4f, 0.42f, 0.12f);
        // The taper of 0.04 brings the width of 0.78 down to about 0.03, the ridge of a folded
        // hat. The 0 before it keeps the edges sharp.
        b.Paint(paper).At(0, 1.94f, -0.02f).Box(0.78f, 0.5f, 0.6f, 0, 0.04f, 0.2f);
        b.PaintSide().At(0, 1.7f, -0.02f).Box(0.92f, 0.17f, 0.68f, 0, 0.94f, 0.9f);
        b.Bone = Bone.Torso;
        // Four lines of writing, 0.09 apart. The last is shorter and moved by -0.07, so it begins
        // at the same edge as the others: -0.07 - 0.1 = -0.17.
        for (int i = 0; i < 4; i++) b.Paint(ink).At(i == 3 ? -0.07f : 0, 1.02f - i * 0.09f, 0.175f).Box(i == 3 ? 0.2f : 0.34f, 0.028f, 0.03f, 0);
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b);
        b.Paint(0xf58fa2).Lathe(6, (0, -0.38f), (0.08f, -0.36f), (0.08f, -0.22f));
        b.Paint(Palette.Steel).Lathe(6, (0.085f, -0.22f), (0.085f, -0.1f));
        // The pencil is stacked from lathes, each starting at the height where the one before
        // ends. Change one length and the next must move with it.
        b.Paint(pencil).Lathe(6, (0.08f, -0.1f), (0.1f, 0.1f), (0.1f, 1.06f));
        b.Paint(0xf0cf9c).Lathe(6, (0.1f, 1.06f), (0.035f, 1.32f));
        b.Paint(ink).Lathe(6, (0.035f, 1.32f), (0, 1.44f));
        b.PaintSide().At(0, 0.14f, 0).Box(0.52f, 0.1f, 0.05f, 0);
        return HeroBody.Hero(b, _manners);
    }
}
