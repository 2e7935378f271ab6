/*
 * Builds the movements of the heavy units from key postures, with the helpers of Bend. Rest, walk
 * and fall exist once and are shared by the three sets at the end, so a change to one of them
 * shows in all three kinds. The three ways to strike carry the same name, "attack", which ties
 * them to the attack speed and means that a set should hold just one. Their blows lie at 0.66 of
 * the clip.
 */
using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>Heavy neutral units. They share how they rest, walk and fall; each kind strikes in its own way.</summary>
public static class MonsterClips
{
    /// <summary>
    /// The arms name their own z, because the default splay of 12 degrees would hold them wider
    /// than the 4 to 9 used here.
    /// </summary>
    private static readonly Clip _idle = Loop("idle", 2.6f,
        Key(0, 0, 0, Torso(2), Head(2), LeftArm(4, 0, -4), RightArm(4, 0, 4)),
        Key(0.5f, 0.03f, 0, Torso(-2), Head(-4, -7), LeftArm(-5, 0, -9), RightArm(-5, 0, 9)));

    /// <summary>
    /// Slower than a hero's run, 0.8 s against 0.56 s a cycle. The torso turns by 8 and rolls by 4
    /// degrees to alternate sides, which gives the walk its weight.
    /// </summary>
    private static readonly Clip _run = Loop("run", 0.8f,
        Key(0, 0, 0, Torso(9, 8, 4), Head(-5), LeftArm(34, 0, -6), RightArm(-34, 0, 6), LeftLeg(-32), RightLeg(32)),
        Key(0.25f, 0.08f, 0, Torso(7), Head(-5), LeftArm(0, 0, -8), RightArm(0, 0, 8)),
        Key(0.5f, 0, 0, Torso(9, -8, -4), Head(-5), LeftArm(-34, 0, -6), RightArm(34, 0, 6), LeftLeg(32), RightLeg(-32)),
        Key(0.75f, 0.08f, 0, Torso(7), Head(-5), LeftArm(0, 0, -8), RightArm(0, 0, 8)));

    /// <summary>
    /// Hits the ground on its back at 0.9 s, bounces at 1.02 s by 0.06 and 4 degrees, and drops
    /// into the same shift and tilt again. The lying body is held 0.34 up, so a change to that
    /// height belongs in both keys around the bounce.
    /// </summary>
    private static readonly Clip _die = Once("die", 1.2f,
        Key(0, 0, 0, Torso(-10), Head(-16), LeftArm(-30, 0, -30), RightArm(-30, 0, 30)),
        Key(0.4f, 0.04f, -0.1f, Root(-24), Torso(-8), Head(-10), LeftArm(-80, 0, -36), RightArm(-80, 0, 36), LeftLeg(-20), RightLeg(-8)),
        Key(0.75f, 0.34f, -0.5f, Root(-90), Head(10), LeftArm(-10, 0, -64), RightArm(-16, 0, 64), LeftLeg(-8), RightLeg(-22)),
        Key(0.85f, 0.4f, -0.5f, Root(-86), Head(4), LeftArm(-14, 0, -60), RightArm(-20, 0, 60), LeftLeg(-8), RightLeg(-22)),
        Key(1, 0.34f, -0.5f, Root(-90), Head(10, -12), LeftArm(-4, 0, -66), RightArm(-8, 0, 66), LeftLeg(-4), RightLeg(-18)));

    /// <summary>Both fists to the sky, then onto the ground.</summary>
    private static readonly Clip _slam = Once("attack", 1,
        Key(0, 0, 0, LeftArm(4, 0, -4), RightArm(4, 0, 4)),
        Key(0.42f, 0.08f, -0.12f, Torso(-16), Head(-8), LeftArm(-168, 0, 14), RightArm(-168, 0, -14), LeftLeg(-12), RightLeg(10)),
        Key(0.66f, -0.06f, 0.2f, Torso(34), Head(-18), LeftArm(-48, 0, 8), RightArm(-48, 0, -8), LeftLeg(-26), RightLeg(22)),
        Key(1, 0, 0, Torso(4), LeftArm(0, 0, -6), RightArm(0, 0, 6)));

    /// <summary>Leans back, takes a deep breath, and spits.</summary>
    private static readonly Clip _spit = Once("attack", 0.9f,
        Key(0, 0, 0, LeftArm(4, 0, -4), RightArm(4, 0, 4)),
        Key(0.45f, 0.05f, -0.12f, Torso(-18), Head(-22), LeftArm(24, 0, -40), RightArm(24, 0, 40)),
        Key(0.66f, 0, 0.16f, Torso(20), Head(22), LeftArm(44, 0, -20), RightArm(44, 0, 20)),
        Key(1, 0, 0, Torso(2), LeftArm(0, 0, -6), RightArm(0, 0, 6)));

    /// <summary>Arms aside, then a beam from the eye.</summary>
    private static readonly Clip _glare = Once("attack", 1,
        Key(0, 0, 0, LeftArm(0, 0, 0), RightArm(0, 0, 0)),
        Key(0.45f, 0, 0, Torso(-10), Head(-8), LeftArm(-20, 0, -46), RightArm(-20, 0, 46)),
        Key(0.66f, 0, 0, Torso(14), Head(10), LeftArm(-70, 0, 0), RightArm(-70, 0, 0)),
        Key(1, 0, 0, LeftArm(0, 0, 0), RightArm(0, 0, 0)));

    /// <summary>
    /// The sets differ in their third clip alone. They have to stand below the clips, which would
    /// otherwise still be null when the arrays are filled.
    /// </summary>
    public static readonly Clip[] OfGolem = [_idle, _run, _slam, _die], OfMushroom = [_idle, _run, _spit, _die], OfSentinel = [_idle, _run, _glare,
        _die];
}
