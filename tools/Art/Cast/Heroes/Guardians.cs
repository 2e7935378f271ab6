/*
 * Draws the three looks of a very broad hero with a bull's head. Each look calls Start for body
 * and head, adds clothes, builds what he carries before him inside Shield, then fills the right
 * hand and ends with HeroBody.Hero, which adds joints and clips. Shield and InHand both set the
 * builder's bone and open a group in which places are measured from the thing held. The shield's
 * group must be closed before the hand's is opened, or the one would be placed inside the other.
 * The hand comes last because its group stays open until the method returns.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Hero 1006: half again as broad as the others, bull's horns, before him something as large as a gate.</summary>
public static class Guardians
{
    /// <summary>
    /// Widens the body through the Look and moves the joints through HeroBody.Hero; both must get
    /// the same value. The hands take 1.35 instead: 0.4 * 1.35 = 0.54 lies close to the arm at 0.37
    /// * 1.42 = 0.525.
    /// </summary>
    private const float Bulk = 1.42f;
    private const uint Green = 0x1f9c92;

    /// <summary>Knocks twice on his own shield, to be polite. Winning, he shows what carries it.</summary>
    private static readonly Clip[] _manners =
    [
        Stances.Guardian,
        HeroClips.Greet(1.9f, Key(0.2f, 0, 0, Torso(4, 16), Head(0, -10), LeftArm(-40, 30, 0), RightArm(-90, 0, 30)),
            Key(0.3f, 0, 0, Torso(8, -10), Head(4), LeftArm(-40, 40, 0), RightArm(-64, -50, 0)),
            Key(0.42f, 0, 0, Torso(4, 16), Head(0, -10), LeftArm(-40, 30, 0), RightArm(-90, 0, 30)),
            Key(0.52f, 0, 0, Torso(8, -10), Head(4), LeftArm(-40, 40, 0), RightArm(-64, -50, 0)),
            Key(0.75f, 0, 0, Torso(14), Head(12), LeftArm(-10), RightArm(-50))),
        HeroClips.Win(2.4f, Key(0, -0.02f, 0, Torso(8), Head(4), LeftArm(-60, 0, -40), RightArm(-70, 0, 40), LeftLeg(0, -8), RightLeg(0, 8)),
            Key(0.35f, 0.05f, 0, Torso(-8), Head(-18, 10), LeftArm(-100, 0, -76), RightArm(-120, 0, 60), LeftLeg(0, -8), RightLeg(0, 8), Back(20)),
            Key(0.7f, 0.05f, 0, Torso(-8), Head(-18, -10), LeftArm(-104, 0, -80), RightArm(-124, 0, 64), LeftLeg(0, -8), RightLeg(0, 8), Back(16))),
    ];

    /// <summary>Sea green and gold, a shield with the crest of his side, a mace.</summary>
    public static Figure Bull()
    {
        ShapeBuilder b = Start(new Look(Green, 0x14605f, Palette.Gold, 0xd9a37c, Bulk) { HasPlates = true }, Green);
        // Still on the head, where Start ended. At 0.7 it's a little wider than the hide of 0.68,
        // so the band shows at the temples.
        b.Paint(Palette.Gold).At(0, 1.56f, -0.01f).Box(0.7f, 0.08f, 0.62f, 0.02f);
        using (Shield(b))
        {
            b.Paint(Palette.Gold).Plate(0.12f, 0.2f, (-0.46f, 0.6f), (-0.46f, -0.36f), (0, -0.7f), (0.46f, -0.36f), (0.46f, 0.6f), (0,
                0.74f));
            // Smaller than the gold plate by 0.1 at each side and set forward, which leaves a gold
            // rim. The lozenge lies further forward again; keep that order of depths or one layer
            // swallows the next.
            b.PaintSide().At(0, 0, 0.05f).Plate(0.12f, 0.35f, (-0.36f, 0.5f), (-0.36f, -0.3f), (0, -0.56f), (0.36f, -0.3f), (0.36f, 0.5f),
                (0, 0.62f));
            b.Paint(Palette.Gold).At(0, 0.06f, 0.12f).Plate(0.1f, 0.5f, (-0.16f, 0), (0, -0.24f), (0.16f, 0), (0, 0.24f));
        }
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b, bulk: 1.35f);
        b.Paint(Palette.DarkWood).Lathe(6, (0.05f, -0.2f), (0.055f, 0.6f));
        // Starts at 0.74 - 0.21 = 0.53, while the shaft goes up to 0.6, so the head sits firmly on
        // it.
        b.Paint(Palette.Gold).At(0, 0.74f, 0).Box(0.34f, 0.42f, 0.34f, 0.1f);
        return HeroBody.Hero(b, _manners, Bulk);
    }

    /// <summary>Brown hide, dungarees and a flat cap; his own front door on one arm, a standard lamp in the other hand.</summary>
    public static Figure MovingDay()
    {
        const uint hide = 0x9a6444, shirt = 0xf3e3c0, trousers = 0xc98a2e, frame = 0x6b4630;
        ShapeBuilder b = Start(new Look(shirt, trousers, 0x7a4c2e, hide, Bulk), hide);
        b.Paint(trousers).At(0, 1.8f, -0.03f).Box(0.74f, 0.17f, 0.72f, 0.07f, 0.9f, 0.86f).At(0, 1.73f, 0.36f).Turn(10, 0, 0).Box(0.54f, 0.05f, 0.24f, 0.02f);
        b.Bone = Bone.Torso;
        // The second box covers the hips that HeroBody draws in the colour of the shirt: those are
        // 0.54 * 1.42 = 0.767 wide, this is 0.79. If Bulk grows, the shirt comes through.
        b.Paint(trousers).At(0, 0.76f, 0.13f).Box(0.5f, 0.34f, 0.28f, 0.03f).At(0, 0.47f, 0).Box(0.79f, 0.24f, 0.56f, 0, 0.86f, 0.9f);
        foreach (int s in Palette.Both) b.At(0.2f * s, 0.98f, 0.2f).Turn(-6, 0, 0).Box(0.09f, 0.26f, 0.1f, 0);
        b.Paint(frame).At(0, 0.8f, 0.28f).Box(0.24f, 0.14f, 0.02f, 0);
        using (Shield(b))
        {
            b.Paint(frame).Box(0.96f, 1.5f, 0.08f, 0.02f);
            // From here to the knob each layer is set further forward than the one it lies on. The
            // door is 0.8 wide in a frame of 0.96, so 0.08 of the frame is seen at each side.
            b.PaintSide().At(0, -0.02f, 0.04f).Box(0.8f, 1.38f, 0.08f, 0.02f);
            b.PaintSide(0.75f).At(0, -0.44f, 0.085f).Box(0.54f, 0.36f, 0.02f, 0);
            b.Paint(0xffe9a0, 0.7f).At(0, 0.38f, 0.085f).Box(0.5f, 0.36f, 0.02f, 0);
            b.Paint(frame).At(0, 0.38f, 0.1f).Box(0.04f, 0.36f, 0.02f, 0).At(0, 0.38f, 0.1f).Box(0.5f, 0.04f, 0.02f, 0);
            b.Paint(Palette.Gold).At(0, -0.06f, 0.09f).Box(0.26f, 0.08f, 0.03f, 0).At(0.31f, -0.16f, 0.13f).Ball(0.055f, 0);
        }
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b, bulk: 1.35f);
        b.Paint(Palette.DarkWood).Lathe(6, (0, -0.36f), (0.17f, -0.34f), (0.04f, -0.26f), (0.04f, 0.66f));
        // The shade begins at 0.52 and the pole ends inside it at 0.66. The ring that follows
        // trims its lower edge and has the same radius, 0.3.
        b.Paint(0xffe2a8, 0.6f).Lathe(8, (0.3f, 0.52f), (0.17f, 0.94f), (0, 0.94f));
        b.Paint(Palette.Gold).At(0, 0.53f, 0).Ring(0.3f, 0.025f, 8);
        return HeroBody.Hero(b, _manners, Bulk);
    }

    /// <summary>A white bath robe, a towel in his side's colour, a duck between the horns; a tub full of foam, and the brush.</summary>
    public static Figure BathTime()
    {
        const uint towelling = 0xfaf3e6, rose = 0xff9dbb, wood = 0xc99560, duck = 0xffd232, foam = 0xf2fbff;
        // HasRobe swaps the short hips for a long skirt. The third colour paints boots and cuffs,
        // so here those are rose.
        ShapeBuilder b = Start(new Look(towelling, 0xeadfce, rose, Green, Bulk) { HasRobe = true }, Green);
        // The duck rides on the head, so it must be drawn before the bone changes to the torso for
        // the towel.
        b.Paint(duck).At(0, 1.88f, -0.02f).Stretch(1, 0.78f, 1.25f).Ball(0.22f, 0).At(0, 2.1f, 0.1f).Ball(0.15f, 1);
        b.Paint(duck).At(0, 1.95f, -0.27f).Turn(-40, 0, 0).Lathe(4, (0.09f, -0.05f), (0, 0.14f));
        b.Paint(0xff8a2a).At(0, 2.08f, 0.26f).Box(0.13f, 0.05f, 0.14f, 0);
        foreach (int s in Palette.Both) b.Paint(Palette.Ink).At(0.075f * s, 2.14f, 0.215f).Box(0.035f, 0.05f, 0.03f, 0);
        b.Bone = Bone.Torso;
        b.PaintSide().At(0, 1.13f, 0).Ring(0.36f, 0.13f, 8);
        foreach (int s in Palette.Both) b.PaintSide().At(0.2f * s, 0.9f, 0.27f).Turn(-4, 0, 6 * s).Box(0.17f, 0.46f, 0.06f, 0);
        // The tub is round and lower than a door, so its middle is held at 0.56 instead of the
        // usual 0.72.
        using (Shield(b, 0.56f))
        {
            // The turn makes height into distance ahead: the open end, 0.64 wide, is towards him
            // at -0.2, and the closed bottom looks ahead at 0.14.
            b.Paint(wood).Turn(90, 0, 0).Lathe(9, (0.64f, -0.2f), (0.56f, 0.14f), (0, 0.14f));
            // The tub tapers, and so does the band: at its front edge the wood has a radius of
            // about 0.593 and the band 0.61, so it lies just outside all along.
            b.PaintSide().Turn(90, 0, 0).Lathe(9, (0.635f, -0.12f), (0.61f, 0));
            // Lines across the bottom, kept inside its radius of 0.56. At 0.27 from the middle a
            // circle of that size is only 0.98 high, so the outer two are 0.9 and the middle one
            // may be 1.06.
            for (int i = -1; i < 2; i++) b.Paint(0x96683c).At(i * 0.27f, 0, 0.145f).Box(0.025f, i == 0 ? 1.06f : 0.9f, 0.02f, 0);
            // The angle depends on x, so that the three blobs of foam don't show the same facets.
            foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-0.36f, 0.48f, 0.17f), (-0.08f, 0.6f, 0.23f), (0.24f, 0.56f, 0.18f)])
                b.Paint(foam, 0.35f).At(x, y, -0.06f).Turn(20, 40 * x, 0).Ball(size, 0);
        }
        using ShapeBuilder.GroupEnd _ = HeroBody.InHand(b, bulk: 1.35f);
        b.Paint(wood).Lathe(6, (0.06f, -0.3f), (0.045f, 0), (0.05f, 0.56f));
        b.Paint(rose).At(0, 0.76f, 0).Box(0.32f, 0.5f, 0.12f, 0.05f);
        b.Paint(foam).At(0, 0.76f, 0.11f).Box(0.25f, 0.42f, 0.13f, 0);
        return HeroBody.Hero(b, _manners, Bulk);
    }

    /// <summary>The bull himself. Ends on the head.</summary>
    private static ShapeBuilder Start(Look look, uint hide)
    {
        // Replaces any face in the Look. The mouth is hidden because the muzzle covers its place,
        // and there are no brows under the hide.
        ShapeBuilder b = HeroBody.Build(look with { Face = new Face(hide, Mouth.Hidden) { BrowSize = 0, Iris = hide } });
        b.Bone = Bone.Head;
        // Two boxes, one over the crown and one behind, leave the front of the head free for the
        // eyes.
        b.Paint(hide).At(0, 1.64f, -0.02f).Box(0.68f, 0.24f, 0.62f, 0.1f, 0.8f, 0.85f).At(0, 1.44f, -0.16f).Box(0.68f, 0.5f, 0.38f, 0.1f);
        b.Paint(0xf0c8a0).At(0, 1.25f, 0.3f).Box(0.4f, 0.22f, 0.2f, 0.07f, 0.85f, 0.9f);
        b.Paint(Palette.Gold, 0.2f).At(0, 1.19f, 0.42f).Turn(90, 0, 0).Ring(0.075f, 0.02f, 7);
        foreach (int s in Palette.Both)
        {
            b.Paint(0x7a4a3a).At(0.09f * s, 1.28f, 0.395f).Box(0.06f, 0.045f, 0.02f, 0);
            // The horn starts at 0.3, inside the hide that reaches to 0.34, and thins from 0.12 to
            // almost nothing. Multiplying x by s mirrors it for the other side.
            b.Paint(Palette.Ivory).Tube(5, (0.3f * s, 1.56f, 0, 0.12f), (0.52f * s, 1.6f, 0.02f, 0.1f), (0.66f * s, 1.76f, 0.06f, 0.07f),
                (0.62f * s, 2, 0.1f, 0.01f));
        }
        return b;
    }

    /// <summary>Everything inside the using block stands before his left arm, upright, and looks ahead.</summary>
    private static ShapeBuilder.GroupEnd Shield(ShapeBuilder b, float height = 0.72f)
    {
        b.Bone = Bone.LeftArm;
        // Turned after it's placed, so it pivots about its own middle and the parts inside are
        // measured from there. The place doesn't grow with Bulk and must be moved by hand if that
        // changes.
        return b.At(-0.72f, height, 0.22f).Turn(0, -34, 0).Group();
    }
}
