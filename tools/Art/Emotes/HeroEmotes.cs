using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Each hero's own emote: the hero in a pose of his own, with what belongs to it.</summary>
public static class HeroEmotes
{
    /// <summary>The pose in which he stands.</summary>
    public const string Clip = "emote";

    private static readonly (float, float)[] _heart =
        [(0, -0.9f), (0.9f, 0.1f), (0.8f, 0.66f), (0.4f, 0.8f), (0, 0.46f), (-0.4f, 0.8f), (-0.8f, 0.66f), (-0.9f, 0.1f)];

    /// <summary>By the name of their pictures.</summary>
    public static readonly (string Name, Func<Figure> Make)[] All =
    [
        ("emoji-11", Gusto), ("emoji-12", Rustle), ("emoji-13", Gloam), ("emoji-14", Smudge), ("emoji-15", Balmy), ("emoji-16", Swell),
        ("emoji-17", Veer), ("emoji-18", Crispin), ("emoji-19", Breezy), ("emoji-20", Nippy), ("emoji-21", Lull), ("emoji-22", Glower),
            ("emoji-23", Hale), ("emoji-24", Doldrum),
    ];

    /// <summary>Laughs with his fists on his hips.</summary>
    public static Figure Gusto() => Posed(Vanguards.Knight(), _ => { }, Torso(-8), Head(-14, 0, 5), LeftArm(20, 40, -48), RightArm(20, -40, 48));

    /// <summary>Winks from under her hat and holds up an arrow.</summary>
    public static Figure Rustle() => Posed(Marksmen.Ranger(), b =>
    {
        b.Paint(0xf3c8a2).At(0.13f, 1.41f, 0.295f).Box(0.13f, 0.21f, 0.03f, 0);
        b.Paint(Palette.Ink).At(0.13f, 1.4f, 0.315f).Turn(0, 0, 8).Box(0.13f, 0.03f, 0.02f, 0);
        b.Bone = Bone.LeftArm;
        b.Paint(Palette.Wood).At(-0.4f, 0.5f, 0.1f).Turn(90, 0, 0).Lathe(4, (0.022f, -0.4f), (0.022f, 0.4f));
        b.Paint(Palette.Steel).At(-0.4f, 0.5f, 0.52f).Turn(90, 0, 0).Lathe(4, (0.07f, 0), (0, 0.18f));
    }, Head(-4, 10, -8), LeftArm(-84, 0, -14), RightArm(-20));

    /// <summary>Asleep on his feet, his hat over his eyes, a small moon above.</summary>
    public static Figure Gloam() => Posed(Mages.Wizard(), b =>
    {
        b.Paint(0x8a4fe0).At(0, 1.5f, 0.16f).Turn(24, 0, 0).Box(0.66f, 0.2f, 0.4f, 0.06f);
        b.Bone = Bone.Root;
        using ShapeBuilder.GroupEnd _ = b.At(-0.72f, 2.05f, 0).Group();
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
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.72f, 0.72f).Group();
        b.Paint(Palette.Gold).Plate(0.12f, 0.2f, (-0.66f, 0.48f), (-0.66f, -0.5f), (0, -0.8f), (0.66f, -0.5f), (0.66f, 0.48f), (0, 0.58f));
        b.PaintSide().At(0, 0, 0.06f).Plate(0.1f, 0.3f, (-0.54f, 0.38f), (-0.54f, -0.42f), (0, -0.66f), (0.54f, -0.42f), (0.54f, 0.38f), (0,
            0.46f));
        b.Paint(Palette.Gold).At(0, 0, 0.13f).Plate(0.08f, 0.5f, (-0.2f, 0), (0, -0.28f), (0.2f, 0), (0, 0.28f));
    }, Torso(8), Head(4), LeftArm(-10), RightArm(-20));

    /// <summary>Holds a finger into the wind, and the wind comes.</summary>
    public static Figure Veer() => Posed(Steeplejacks.Weathercock(), b =>
    {
        b.Bone = Bone.Root;
        foreach ((float y, float z, float length) in new[] { (2.02f, 0.1f, 0.7f), (1.78f, 0.3f, 0.5f), (1.5f, 0.2f, 0.62f) })
            b.Paint(0xd8f4ff, 0.7f).Tube(4, (-0.3f - length, y - 0.04f, z, 0.015f), (-0.62f, y, z, 0.035f), (-0.46f, y + 0.05f, z, 0.035f),
                (-0.42f, y + 0.16f, z, 0.03f), (-0.54f, y + 0.18f, z, 0.015f));
    }, Head(-16, -10, 6), LeftArm(-158, 0, -6), RightArm(-40));

    /// <summary>Bows a little and shows his newest work.</summary>
    public static Figure Crispin() => Posed(FrostPainters.Ruff(), b =>
    {
        b.Bone = Bone.Root;
        using ShapeBuilder.GroupEnd _ = b.At(-0.62f, 1.72f, 0.5f).Turn(0, 0, 12).Group();
        b.Paint(0xc8fff2, 1).Star(6, 0.42f, 0.1f, 0.08f, 0.5f);
        for (int i = 0; i < 6; i++) b.Paint(Palette.White, 0.8f).Turn(0, 0, i * 60).At(0, 0.28f, 0).Turn(0, 0, 45).Box(0.12f, 0.12f, 0.06f, 0);
    }, Torso(8), Head(2, 0, 8), LeftArm(-96, 0, -20), RightArm(-62));

    /// <summary>Waves as hard as she can; the kite has a heart for you.</summary>
    public static Figure Breezy() => Posed(KiteFliers.StarKite(), b =>
    {
        b.Bone = Bone.Root;
        foreach ((float x, float y, float size) in new[] { (-0.74f, 1.98f, 0.26f), (-0.5f, 2.26f, 0.16f) })
            b.Paint(0xff6f9a, 0.5f).At(x, y, 0.1f).Stretch(size).Plate(0.4f, 0.6f, _heart);
    }, Torso(0, 0, -6), Head(-6, 0, 8), LeftArm(-168, 0, -30), RightArm(-40));

    /// <summary>Wrapped in a blanket up to her nose, and still cold.</summary>
    public static Figure Nippy() => Posed(Squirrels.Walnuts(), b =>
    {
        b.Bone = Bone.Torso;
        b.PaintSide().Lathe(8, (0.66f, 0.16f), (0.62f, 0.7f), (0.5f, 1.04f), (0.36f, 1.2f));
        b.Paint(0xfff0d0).Lathe(8, (0.68f, 0.16f), (0.67f, 0.3f));
        b.Bone = Bone.Root;
        foreach (int s in Palette.Both)
            for (int i = 0; i < 2; i++) b.Paint(0xbfe8ff, 0.8f).At((0.62f + i * 0.16f) * s, 1.5f, 0.1f).Tube(3, (0, -0.24f, 0, 0.025f),
                (0.06f, -0.08f, 0, 0.03f), (-0.06f, 0.08f, 0, 0.03f), (0.04f, 0.24f, 0, 0.025f));
    }, Torso(6), Head(4, 0, -5), LeftArm(0, 0, 10), RightArm(0, 0, -10));

    /// <summary>Hushes everybody; even the note stops.</summary>
    public static Figure Lull() => Posed(Sheep.Crook(), b =>
    {
        b.Bone = Bone.Root;
        using ShapeBuilder.GroupEnd _ = b.At(-0.68f, 1.84f, 0.1f).Group();
        b.Paint(0xffe08a, 0.6f).At(-0.08f, -0.2f, 0).Ball(0.14f, 0).At(0.04f, 0.06f, 0).Box(0.06f, 0.56f, 0.06f, 0).At(0.14f, 0.3f, 0)
            .Turn(0, 0, -24).Box(0.24f, 0.1f, 0.06f, 0);
        b.Paint(0xff6a5a, 0.6f).At(0, 0.05f, 0.1f).Turn(0, 0, 45).Box(0.09f, 0.86f, 0.06f, 0);
    }, Head(-4, 0, -8), LeftArm(-122, 40, 0), RightArm(-50));

    /// <summary>Looks away and offers a match. It is lit, and shaped like a heart; he has no idea how that happened.</summary>
    public static Figure Glower() => Posed(MatchSellers.Hedgehog(), b =>
    {
        b.Bone = Bone.Root;
        b.Paint(0xf6dca4).At(-0.56f, 1.2f, 0.62f).Turn(0, 0, 10).Box(0.06f, 0.5f, 0.06f, 0);
        b.Paint(0xff8a3c, 1.4f).At(-0.62f, 1.6f, 0.62f).Stretch(0.22f).Plate(0.4f, 0.6f, _heart);
    }, Torso(0, 14), Head(2, 30, 4), LeftArm(-80, 10, -10), RightArm(-70));

    /// <summary>Holds a pullover against you, to see whether it fits.</summary>
    public static Figure Hale() => Posed(Knitters.Needles(), b =>
    {
        b.Bone = Bone.Root;
        using ShapeBuilder.GroupEnd _ = b.At(0, 0.84f, 0.92f).Turn(-8, 0, 0).Group();
        b.Paint(0x6fcf8a).Box(0.7f, 0.66f, 0.1f, 0.03f);
        b.Paint(0xfff0d0).Box(0.72f, 0.12f, 0.11f, 0).At(0, -0.34f, 0).Box(0.66f, 0.1f, 0.12f, 0);
        foreach (int s in Palette.Both) b.Paint(0x6fcf8a).At(0.46f * s, 0.1f, 0).Turn(0, 0, 30 * s).Box(0.22f, 0.56f, 0.1f, 0.03f);
        b.Paint(0xff6f9a, 0.2f).At(0, 0.14f, 0.06f).Stretch(0.12f).Plate(0.4f, 0.6f, _heart);
    }, Torso(6), Head(-4, 0, 10), LeftArm(-80, 10, 0), RightArm(20));

    /// <summary>Both sticks in the air, and notes all around.</summary>
    public static Figure Doldrum() => Posed(Drummers.Badger(), b =>
    {
        b.Bone = Bone.Root;
        foreach ((float x, float y, uint color) in new[] { (-0.74f, 1.9f, 0xffe08au), (0.74f, 1.96f, 0x9affc0u), (0.02f, 1.98f, 0xffa0c4u) })
            b.Paint(color, 0.7f).At(x - 0.06f, y - 0.12f, 0).Ball(0.11f, 0).At(x + 0.03f, y + 0.06f, 0).Box(0.05f, 0.38f, 0.05f, 0)
                .At(x + 0.1f, y + 0.22f, 0).Turn(0, 0, -24).Box(0.18f, 0.08f, 0.05f, 0);
    }, Torso(-8), Head(-12, 0, -6), LeftArm(-140, 0, -26), RightArm(-140, 0, 26));

    /// <param name="more">Begins on the head.</param>
    private static Figure Posed(Figure figure, Action<ShapeBuilder> more, params ReadOnlySpan<Bend> bends)
    {
        figure.Shape.Bone = Bone.Head;
        more(figure.Shape);
        return figure with { Clips = [Loop(Clip, 1, Key(0, 0, 0, bends))] };
    }
}
