using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>
/// How heroes stand for those who look at them, in the lobby and on cards: each profession in its own way, and what they
/// carry lies in the picture's plane.
/// </summary>
public static class Stances
{
    public const string Clip = "stand";

    /// <summary>Chest out, a fist on the hip, the weapon shown to everybody.</summary>
    public static readonly Clip Vanguard = Stand(2.6f,
        Key(0, 0, 0, Torso(-4, 4), Head(-2, -6, 3), LeftArm(20, 40, -46), RightArm(-66, -20, 18), LeftLeg(0, -7), RightLeg(0, 7), Back(8)),
        Key(0.5f, 0.02f, 0, Torso(-7, 2), Head(-5, -4, 4), LeftArm(18, 40, -49), RightArm(-69, -20, 20), LeftLeg(0, -7), RightLeg(0, 7), Back(13, 4)));

    /// <summary>Firm on both feet behind a shield or drums.</summary>
    public static readonly Clip Guardian = Stand(3.2f,
        Key(0, 0, 0, Torso(2, -6), Head(2, 6, -3), LeftArm(-8, 26, 0), RightArm(-62, -10, 10), LeftLeg(0, -9), RightLeg(0, 9), Back(8)),
        Key(0.5f, 0.02f, 0, Torso(-1, -4), Head(-2, 4, -3), LeftArm(-11, 26, -3), RightArm(-65, -10, 12), LeftLeg(0, -9), RightLeg(0, 9), Back(13, 4)));

    /// <summary>Turned aside, at ease, the eyes on whoever looks.</summary>
    public static readonly Clip Marksman = Stand(3,
        Key(0, 0, 0, Root(0, -18), Torso(0, -8, -2), Head(-2, 22, 5), LeftArm(24, 30, -30), RightArm(-62, 10, 30), LeftLeg(0, -2), RightLeg(0, 2), Back(8)),
        Key(0.5f, 0.015f, 0, Root(0, -18), Torso(-2, -6, -2), Head(-4, 24, 7), LeftArm(22, 30, -33), RightArm(-65, 10, 32), LeftLeg(0, -2), RightLeg(0, 2), Back(13, 4)));

    /// <summary>Something is about to appear over the open hand.</summary>
    public static readonly Clip Mage = Stand(3.4f,
        Key(0, 0, 0, Torso(-2, -6, 3), Head(4, 8, 5), LeftArm(-84, 0, -16), RightArm(-65, -30, 42), Back(10)),
        Key(0.5f, 0.04f, 0, Torso(-4, -4, 3), Head(0, 10, 6), LeftArm(-98, 0, -20), RightArm(-68, -30, 44), Back(18, 4)));

    /// <summary>Low and on the jump, both hands armed.</summary>
    public static readonly Clip Assassin = Stand(2,
        Key(0, -0.07f, 0, Torso(10, -14), Head(-8, 12, -5), LeftArm(-78, -4, -4), RightArm(-74, 4, 4), LeftLeg(-26, -12), RightLeg(20, 12), Back(20)),
        Key(0.5f, -0.04f, 0, Torso(7, -10), Head(-6, 8, -5), LeftArm(-74, -4, -8), RightArm(-78, 4, 8), LeftLeg(-24, -12), RightLeg(18, 12), Back(28, 4)));

    /// <summary>Waves: glad to see you.</summary>
    public static readonly Clip Support = Stand(1.8f,
        Key(0, 0, 0, Torso(0, 0, -4), Head(-2, 0, 9), LeftArm(-160, 0, -30), RightArm(-65, -30, 42), RightLeg(0, 6), Back(8)),
        Key(0.5f, 0.02f, 0, Torso(-2, 0, -3), Head(-4, 0, 6), LeftArm(-164, 0, -16), RightArm(-66, -30, 44), RightLeg(0, 6), Back(14, 4)));

    private static Clip Stand(float seconds, params PoseKey[] keys) => Loop(Clip, seconds, keys) with { BlendSeconds = 0.3f };
}
