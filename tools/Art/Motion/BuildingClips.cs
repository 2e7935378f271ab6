using Valley.Engine;
using static Valley.Art.Bend;

namespace Valley.Art;

/// <summary>What stands still: only its upper part moves, until it comes down.</summary>
public static class BuildingClips
{
    /// <param name="height">How far it sinks when it is destroyed.</param>
    /// <param name="recoil">Degrees by which the upper part is thrown back at each shot.</param>
    /// <param name="depth">Shares of the height by which it has sunk in the end; below 1 a ruin stays.</param>
    public static Clip[] Of(float height, float recoil = 0, float depth = 0.72f) =>
    [
        Loop("idle", 3.6f, Key(0, 0, 0, Head(0, -9)), Key(0.5f, 0, 0, Head(0, 9))),
        Once("attack", 0.6f, Key(0, 0, 0), Key(0.2f, 0, 0, Head(-recoil, 12)), Key(1, 0, 0)),
        Once("die", 1.4f,
            Key(0, 0, 0),
            Key(0.15f, 0.04f, 0, Root(3, 0, -4), Head(8, 20, 10)),
            Key(0.4f, -0.2f * height, 0, Root(-5, 0, 7), Head(20, 60, 24)),
            Key(1, -depth * height, 0, Root(9, 10, 15), Head(40, 90, 40))),
    ];

    /// <summary>Lies in the ground until it is called up, and goes back there.</summary>
    public static Clip[] OfHidden(float height, float recoil) =>
    [
        Of(height, recoil)[0] with { BlendSeconds = 1.1f }, Of(height, recoil)[1],
        Once("die", 1.2f, Key(0, 0, 0), Key(0.2f, 0.08f, 0, Head(-20)), Key(1, -1.15f * height, 0, Root(0, 90), Head(30))),
    ];

    /// <summary>Its crystal turns while it is open, and leans to one side when it closes; the plate stays.</summary>
    public static readonly Clip[] OfMachine =
    [
        Loop("idle", 7, Key(0, 0, 0), Key(0.5f, 0.02f, 0, Head(0, 180)), Key(0.999f, 0, 0, Head(0, 360))),
        Once("die", 1.2f, Key(0, 0, 0), Key(1, 0, 0, Head(26, 40, 12))),
    ];

    /// <summary>Swings when it is hit, and falls on its back.</summary>
    public static readonly Clip[] OfPuppet =
    [
        Loop("idle", 2.8f, Key(0, 0, 0, Torso(0, 0, 2), Head(0, 4)), Key(0.5f, 0, 0, Torso(0, 0, -2), Head(2, -5))),
        Once("attack", 0.5f, Key(0, 0, 0), Key(0.3f, 0, 0, Torso(-16, 14), Head(-20)), Key(0.65f, 0, 0, Torso(8, -6), Head(10)), Key(1, 0,
            0)),
        Once("die", 1, Key(0, 0, 0, Torso(-10), Head(-18)), Key(0.55f, 0.06f, -0.2f, Root(-78), Head(12)), Key(0.7f, 0.1f, -0.2f,
            Root(-70)), Key(1, 0.06f, -0.2f, Root(-82), Head(8, 20))),
    ];
}
