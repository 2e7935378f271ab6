/*
 * Builds the movements common to heroes from key postures, with the helpers of Bend. Key times are
 * shares of a clip's length, so 0.45 of the 0.7 s whirl is 0.315 s, and changing the length moves
 * the hit along. An arm given by one angle keeps the default splay of 12 degrees away from the
 * body. The shared clips sit in one array, while Greet and Win wrap postures that the caller
 * supplies; Greet adds the standing posture at both ends, so its keys belong between 0 and 1.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>What every hero can do. The hit of an attack lies at two thirds, that of a skill at 0.45.</summary>
public static class HeroClips
{
    /// <summary>
    /// The right arm is held about 50 degrees ahead instead of hanging, and the other clips start
    /// from a similar hold to keep the change small.
    /// </summary>
    private static readonly Clip _idle = Loop("idle", 2.4f,
        Key(0, 0, 0, Torso(3), LeftArm(4), RightArm(-48, 0, 16), Back(6, -4)),
        Key(0.5f, 0.02f, 0, Torso(0, -4), Head(-3, -6), LeftArm(-5, 0, -17), RightArm(-53, 0, 18), Back(12, 4)));

    /// <summary>
    /// Arms swing against the legs, but the right one only moves between -88 and -40, so it stays
    /// in front all the time. The head turns against the torso and leans back, which keeps the face
    /// towards the way ahead. The legs swap their small angles between 0.25 and 0.75, as the other
    /// one is then passing.
    /// </summary>
    private static readonly Clip _run = Loop("run", 0.56f,
        Key(0, 0, 0, Torso(18, -12), Head(-12, 8), LeftArm(58), RightArm(-88), LeftLeg(-55), RightLeg(48), Back(30, 10)),
        Key(0.25f, 0.1f, 0, Torso(16), Head(-12), LeftArm(0), RightArm(-66), LeftLeg(-8), RightLeg(-12), Back(20)),
        Key(0.5f, 0, 0, Torso(18, 12), Head(-12, -8), LeftArm(-62), RightArm(-40), LeftLeg(48), RightLeg(-55), Back(30, -10)),
        Key(0.75f, 0.1f, 0, Torso(16), Head(-12), LeftArm(0), RightArm(-66), LeftLeg(-12), RightLeg(-8), Back(20)));

    /// <summary>
    /// Winds up until 0.405 s and strikes by 0.594 s: in between the torso turns from 34 to -36
    /// degrees and the right arm comes down from -166 to -44. The head turns the opposite way by
    /// 26, so that he keeps looking at his target. Shifting the key at 0.66 would part the blow
    /// from the moment of the hit.
    /// </summary>
    private static readonly Clip _attack = Once("attack", 0.9f,
        Key(0, 0, 0, Torso(3), LeftArm(4), RightArm(-60), Back(8)),
        Key(0.45f, 0.03f, -0.1f, Torso(-14, 34), Head(4, -26), LeftArm(-56, 0, -22), RightArm(-166, 0, 20), LeftLeg(-26), RightLeg(20),
            Back(4)),
        Key(0.66f, -0.05f, 0.24f, Torso(26, -36), Head(-16, 26), LeftArm(40, 0, -30), RightArm(-44, 0, -10), LeftLeg(-42), RightLeg(38),
            Back(24, 12)),
        Key(1, 0, 0, Torso(6, -8), LeftArm(8), RightArm(-52), LeftLeg(-8), RightLeg(8), Back(14)));

    /// <summary>A whirl: arms wide, all around the caster.</summary>
    private static readonly Clip _skill1 = Once("skill1", 0.7f,
        Key(0, -0.04f, 0, Root(0, 40), Torso(14, 30), LeftArm(-24), RightArm(-30, 0, 50), LeftLeg(-22), RightLeg(22), Back(10)),
        Key(0.45f, 0.24f, 0, Root(0, -130), Torso(6, -30), Head(-4, -20), LeftArm(-8, 0, -84), RightArm(-12, 0, 88), LeftLeg(-34, -16),
            RightLeg(30, 16), Back(62, 16)),
        Key(1, 0, 0, Root(0, -360), Torso(12, -8), LeftArm(-10, 0, -24), RightArm(-56, 0, 20), LeftLeg(-16, -6), RightLeg(14, 6),
            Back(18)));

    /// <summary>A call: weapon to the sky, then down ahead.</summary>
    private static readonly Clip _skill2 = Once("skill2", 0.8f,
        Key(0, -0.08f, 0, Torso(24), Head(10), LeftArm(-34, 0, -4), RightArm(-46, 0, 4), LeftLeg(-20), RightLeg(16), Back(20)),
        Key(0.45f, 0.2f, 0, Torso(-12), Head(-22), LeftArm(-150, 0, -34), RightArm(-112, 0, 18), LeftLeg(8, -8), RightLeg(18, 8), Back(34)),
        Key(1, -0.03f, 0.1f, Torso(20), Head(-12), LeftArm(-84, 0, -16), RightArm(-36, 0, 6), LeftLeg(-26), RightLeg(22), Back(20)));

    /// <summary>
    /// Falls on his back, reaching the ground at 0.88 s. The last two keys share shift and root, so
    /// after that only head and limbs settle. He stays as the last key leaves him.
    /// </summary>
    private static readonly Clip _die = Once("die", 1.1f,
        Key(0, 0, 0, Torso(-14, -10), Head(-22), LeftArm(-40, 0, -40), RightArm(-50, 0, 44), LeftLeg(-10), RightLeg(8), Back(4)),
        Key(0.45f, 0.1f, -0.25f, Root(-42), Torso(-8), Head(-12), LeftArm(-96, 0, -46), RightArm(-104, 0, 50), LeftLeg(-36), RightLeg(-18),
            Back(10)),
        Key(0.8f, 0.2f, -0.45f, Root(-88), Head(6, -14), LeftArm(-8, 0, -78), RightArm(-70, 0, 80), LeftLeg(-6, -12), RightLeg(-24, 10),
            Back(0)),
        Key(1, 0.2f, -0.45f, Root(-88), Head(4, -18), LeftArm(-4, 0, -74), RightArm(-88, 0, 84), LeftLeg(-2, -12), RightLeg(-20, 10),
            Back(0)));

    /// <summary>The head hangs, the weapon too; now and then a sigh.</summary>
    private static readonly Clip _lose = Loop("lose", 3.6f,
        Key(0, -0.02f, 0, Torso(12), Head(24, -6), LeftArm(-6, 0, -4), RightArm(-30), Back(2)),
        Key(0.45f, 0, 0, Torso(8), Head(20, -2), LeftArm(-4, 0, -8), RightArm(-34, 0, 4), Back(6)),
        Key(0.7f, -0.04f, 0, Torso(15), Head(27, 8), LeftArm(-10, 0, -2), RightArm(-26), Back(0))) with { BlendSeconds = 0.3f };

    /// <summary>From the way he stands through these postures and back to it.</summary>
    public static Clip Greet(float seconds, params ReadOnlySpan<PoseKey> keys) => Once("greet", seconds, [Stand(0), .. keys,
        Stand(1)]) with { BlendSeconds = 0.2f };

    /// <summary>How he celebrates, for as long as anybody looks.</summary>
    public static Clip Win(float seconds, params PoseKey[] keys) => Loop("win", seconds, keys) with { BlendSeconds = 0.25f };

    /// <summary>
    /// The same posture as the first key of the attack. Greet calls it with 0 and 1, so a greeting
    /// ends exactly as it began.
    /// </summary>
    private static PoseKey Stand(float time) => Key(time, 0, 0, Torso(3), LeftArm(4), RightArm(-60), Back(8));

    /// <summary>
    /// Must follow the clips it lists, because static fields are set in the order of the text.
    /// Greetings and celebrations are missing here since they are made per call.
    /// </summary>
    public static readonly Clip[] All = [_idle, _run, _attack, _skill1, _skill2, _die, _lose];
}
