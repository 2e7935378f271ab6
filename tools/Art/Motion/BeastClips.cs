/*
 * Builds the movements shared by four-legged units out of a few key postures, using the helpers of
 * Bend. Key times are shares of a clip's length, and what a key does not name hangs straight. The
 * arms are given a z of 0 throughout, because the defaults of Bend would splay forelegs by 12
 * degrees. The shared clips are made once, while Greet and Win wrap postures handed in by the
 * caller.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Pets: a pounce, a somersault, a howl. The arms are the forelegs.</summary>
public static class BeastClips
{
    private static readonly Clip _idle = Loop("idle", 2.2f,
        Key(0, 0, 0, Head(2), Back(-4, 8)),
        Key(0.5f, 0.03f, 0, Torso(2), Head(-4, -5), LeftArm(4, 0, 0), RightArm(-4, 0, 0), Back(6, -10)));

    /// <summary>
    /// A trot: the left foreleg swings back together with the right hind leg, and half a cycle
    /// later the pairs change places. The body rises 0.06 as the legs pass. No key at 1 is needed,
    /// since the loop leads back to the first.
    /// </summary>
    private static readonly Clip _run = Loop("run", 0.44f,
        Key(0, 0, 0, Torso(4), Head(-6), LeftArm(42, 0, 0), RightArm(-42, 0, 0), LeftLeg(-42), RightLeg(42), Back(10, -14)),
        Key(0.25f, 0.06f, 0, Torso(-2), Head(-4), LeftArm(0, 0, 0), RightArm(0, 0, 0), Back(16)),
        Key(0.5f, 0, 0, Torso(4), Head(-6), LeftArm(-42, 0, 0), RightArm(42, 0, 0), LeftLeg(42), RightLeg(-42), Back(10, 14)),
        Key(0.75f, 0.06f, 0, Torso(-2), Head(-4), LeftArm(0, 0, 0), RightArm(0, 0, 0), Back(16)));

    /// <summary>
    /// Crouches back until 0.28 s, then leaps from -0.14 to 0.3 ahead by 0.46 s, where the bite
    /// lands. The name makes Once tie the clip to the attack speed.
    /// </summary>
    private static readonly Clip _attack = Once("attack", 0.7f,
        Key(0, 0, 0, LeftArm(0, 0, 0), RightArm(0, 0, 0)),
        Key(0.4f, -0.05f, -0.14f, Root(-8), Head(-22), LeftArm(-24, 0, 0), RightArm(-24, 0, 0), LeftLeg(18), RightLeg(18), Back(-16)),
        Key(0.66f, 0.14f, 0.3f, Root(12), Head(24), LeftArm(-62, 0, 0), RightArm(-62, 0, 0), LeftLeg(52), RightLeg(52), Back(34)),
        Key(1, 0, 0, Head(4), LeftArm(0, 0, 0), RightArm(0, 0, 0), Back(6)));

    /// <summary>
    /// A backward somersault: upside down at the highest point, round again at 0.8. The last key
    /// repeats -360 instead of 0, which looks the same but would turn the body all the way back
    /// while it lands.
    /// </summary>
    private static readonly Clip _skill1 = Once("skill1", 0.9f,
        Key(0, -0.05f, 0, Root(8), Head(16), LeftArm(20, 0, 0), RightArm(20, 0, 0), LeftLeg(-20), RightLeg(-20)),
        Key(0.45f, 0.55f, 0.1f, Root(-180), Head(20), LeftArm(-40, 0, 0), RightArm(-40, 0, 0), LeftLeg(40), RightLeg(40), Back(30)),
        Key(0.8f, 0, 0, Root(-360), Head(14), LeftArm(16, 0, 0), RightArm(16, 0, 0), LeftLeg(-16), RightLeg(-16)),
        Key(1, 0, 0, Root(-360), Head(-8), LeftArm(0, 0, 0), RightArm(0, 0, 0), Back(14)));

    private static readonly Clip _skill2 = Once("skill2", 0.9f,
        Key(0, 0, 0, Head(18), LeftArm(0, 0, 0), RightArm(0, 0, 0)),
        Key(0.45f, 0.05f, 0, Root(-14), Head(-52), LeftArm(14, 0, 0), RightArm(14, 0, 0), LeftLeg(14), RightLeg(14), Back(40)),
        Key(1, 0, 0, Head(-4), LeftArm(0, 0, 0), RightArm(0, 0, 0), Back(8)));

    /// <summary>
    /// Falls onto its left side, tips a little too far at 96 degrees and settles at 92. The last
    /// posture stays, so it has to be the one of a body at rest.
    /// </summary>
    private static readonly Clip _die = Once("die", 0.9f,
        Key(0, 0, 0, Head(-20), LeftArm(-20, 0, 0), RightArm(-20, 0, 0)),
        Key(0.5f, 0.24f, -0.1f, Root(-20, 0, 60), Head(-16), LeftArm(-50, 0, 0), RightArm(-34, 0, 0), LeftLeg(44), RightLeg(26)),
        Key(0.8f, 0.16f, -0.1f, Root(0, 0, 96), Head(12), LeftArm(-24, 0, 0), RightArm(-44, 0, 0), LeftLeg(20), RightLeg(40), Back(-12)),
        Key(1, 0.16f, -0.1f, Root(0, 0, 92), Head(18), LeftArm(-18, 0, 0), RightArm(-36, 0, 0), LeftLeg(14), RightLeg(34), Back(-18)));

    /// <summary>What it does when it is touched: from standing through these postures and back.</summary>
    public static Clip Greet(float seconds, params ReadOnlySpan<PoseKey> keys) => Once("greet", seconds, [Key(0, 0, 0), .. keys,
        Key(1, 0, 0)]) with { BlendSeconds = 0.15f };

    /// <summary>Joy, for as long as anybody looks.</summary>
    public static Clip Win(float seconds, params PoseKey[] keys) => Loop("win", seconds, keys) with { BlendSeconds = 0.2f };

    /// <summary>
    /// Has to stay below the clips: static fields are set in the order of the text, and an array
    /// placed above them would hold nulls.
    /// </summary>
    public static readonly Clip[] All = [_idle, _run, _attack, _skill1, _skill2, _die];
}
