using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Each hero's own emote: the hero in a pose of his own, with what belongs to it.</summary>
public static class HeroEmotes
{
    /// <summary>The pose in which he stands.</summary>
    public const string Clip = "emote";

    /// <summary>By the name of their pictures.</summary>
    public static readonly (string Name, Func<Figure> Make)[] All =
    [
        ("emoji-11", Gusto), ("emoji-12", Rustle), ("emoji-13", Gloam), ("emoji-14", Smudge), ("emoji-15", Balmy), ("emoji-16", Swell),
        ("emoji-17", Veer), ("emoji-18", Crispin), ("emoji-19", Breezy), ("emoji-20", Nippy), ("emoji-21", Lull), ("emoji-22", Glower), ("emoji-23", Hale), ("emoji-24", Doldrum),
    ];

    /// <summary>Laughs with his fists on his hips.</summary>
    public static Figure Gusto() => Posed(Vanguards.Knight(), b => b.Paint(0x8a3048).At(0, 1.27f, 0.28f).Box(0.2f, 0.13f, 0.05f, 0.02f,
        1.3f, 1),
        Torso(-8), Head(-14, 0, 5), LeftArm(20, 40, -48), RightArm(20, -40, 48));

    /// <summary>Winks from under her hat and holds up an arrow.</summary>
    public static Figure Rustle() => Posed(Marksmen.Ranger(), b =>
    {
        b.Paint(0xf3c8a2).At(0.125f, 1.4f, 0.285f).Box(0.12f, 0.18f, 0.03f, 0.01f);
        b.Paint(Palette.Ink).At(0.125f, 1.39f, 0.3f).Turn(0, 0, 8).Box(0.13f, 0.03f, 0.02f, 0);
        b.Bone = Bone.LeftArm;
        b.Paint(Palette.Wood).At(-0.4f, 0.5f, 0.1f).Turn(90, 0, 0).Lathe(4, (0.022f, -0.4f), (0.022f, 0.4f));
        b.Paint(Palette.Steel).At(-0.4f, 0.5f, 0.52f).Turn(90, 0, 0).Lathe(4, (0.07f, 0), (0, 0.18f));
    }, Head(-4, 10, -8), LeftArm(-84, 0, -14), RightArm(-20));

    /// <summary>Asleep on his feet, his hat over his eyes, a small moon above.</summary>
    public static Figure Gloam() => Posed(Mages.Wizard(), b =>
    {
        b.Paint(0x8a4fe0).At(0, 1.5f, 0.16f).Turn(24, 0, 0).Box(0.66f, 0.2f, 0.4f, 0.06f);
        b.Bone = Bone.Root;
        using var _ = b.At(-0.72f, 2.05f, 0).Group();
        Signs.Moon(b, 0.24f);
    }, Torso(10, 0, 7), Head(22, 0, 12), LeftArm(4), RightArm(-40));

    /// <summary>Two yellow eyes and a grin in the dark.</summary>
    public static Figure Smudge()
    {
        ShapeBuilder b = new();
        b.Paint(0x181626).At(0, 1.2f, -0.2f).Ball(0.98f, 2);
        foreach (int s in Palette.Both) b.Paint(0xd9ff2e, 2).At(0.26f * s, 1.34f, 0.74f).Turn(0, 0, 14 * s).Box(0.2f, 0.28f, 0.06f, 0.03f);
        for (int i = -3; i <= 3; i++)
            b.Paint(Palette.White, 1).At(i * 0.1f, 0.9f + i * i * 0.018f, 0.74f).Turn(180, 0, 0).Lathe(3, (0.05f, -0.02f), (0, 0.12f));
        return new Figure(b, Pivots.Human(), [], 1.35f, 2);
    }

    /// <summary>Offers a peppermint with both hands.</summary>
    public static Figure Balmy() => Posed(Supports.Healer(), b =>
    {
        b.Bone = Bone.Torso;
        for (int i = 0; i < 6; i++)
            b.Paint(i % 2 == 0 ? 0x66e0b0u : Palette.White, 0.3f).At(0, 0.86f, 0.66f).Turn(0, 0, i * 60).At(0.09f, 0, 0)
                .Box(0.16f, 0.12f, 0.1f, 0.03f);
        foreach (int s in Palette.Both)
            b.Paint(0xdffff0).At(0.27f * s, 0.86f, 0.66f).Turn(0, 0, -90 * s).Lathe(5, (0.03f, 0), (0.11f, 0.14f));
    }, Head(-6, 0, 7), LeftArm(-74, 34, -4), RightArm(-74, -34, 4));

    /// <summary>Hides behind his shield: horns and kind eyes are all that is seen.</summary>
    public static Figure Swell() => Posed(Guardians.Bull(), b =>
    {
        b.Bone = Bone.Torso;
        using var _ = b.At(0, 0.72f, 0.72f).Group();
        b.Paint(Palette.Gold).Plate(0.12f, 0.2f, (-0.66f, 0.48f), (-0.66f, -0.5f), (0, -0.8f), (0.66f, -0.5f), (0.66f, 0.48f), (0, 0.58f));
        b.PaintSide().At(0, 0, 0.06f).Plate(0.1f, 0.3f, (-0.54f, 0.38f), (-0.54f, -0.42f), (0, -0.66f), (0.54f, -0.42f), (0.54f, 0.38f), (0,
            0.46f));
        b.Paint(Palette.Gold).At(0, 0, 0.13f).Plate(0.08f, 0.5f, (-0.2f, 0), (0, -0.28f), (0.2f, 0), (0, 0.28f));
    }, Torso(8), Head(4), LeftArm(-10), RightArm(-20));

    /// <summary>Holds a finger into the wind.</summary>
    public static Figure Veer() => Posed(Steeplejacks.Weathercock(), b => { }, Head(-16, -10, 6), LeftArm(-158, 0, -6), RightArm(-40));

    /// <summary>Bows a little and shows a snow crystal.</summary>
    public static Figure Crispin() => Posed(FrostPainters.Ruff(), b => { }, Torso(12), Head(6, 0, 8), LeftArm(30), RightArm(-62));

    /// <summary>Waves as hard as she can.</summary>
    public static Figure Breezy() => Posed(KiteFliers.StarKite(), b => { }, Torso(0, 0, -6), Head(-6, 0, 8), LeftArm(-168, 0, -30), RightArm(-40));

    /// <summary>Both fists up, ready for the next.</summary>
    public static Figure Nippy() => Posed(Squirrels.Walnuts(), b => { }, Torso(8), Head(-4, 0, -6), LeftArm(-112, 24, 0), RightArm(-128, -24, 0));

    /// <summary>Hushes everybody.</summary>
    public static Figure Lull() => Posed(Sheep.Crook(), b => { }, Head(-4, 0, -8), LeftArm(-122, 40, 0), RightArm(-50));

    /// <summary>Looks away and offers a match.</summary>
    public static Figure Glower() => Posed(MatchSellers.Hedgehog(), b => { }, Torso(0, 14), Head(2, 30, 4), LeftArm(-20, 40, -40), RightArm(-70));

    /// <summary>Would pinch your cheek.</summary>
    public static Figure Hale() => Posed(Knitters.Needles(), b => { }, Torso(10), Head(-8, 0, 10), LeftArm(-96, 14, 0), RightArm(-16));

    /// <summary>Both sticks in the air.</summary>
    public static Figure Doldrum() => Posed(Drummers.Badger(), b => { }, Torso(-8), Head(-12, 0, -6), LeftArm(-140, 0, -26), RightArm(-140, 0, 26));

    /// <param name="more">Begins on the head.</param>
    private static Figure Posed(Figure figure, Action<ShapeBuilder> more, params ReadOnlySpan<Bend> bends)
    {
        figure.Shape.Bone = Bone.Head;
        more(figure.Shape);
        return figure with { Clips = [Loop(Clip, 1, Key(0, 0, 0, bends))] };
    }
}
