/*
 * Keeps a map layout as fixed tables of ground positions; the only computing is the LINQ that
 * spells out lanterns and low walls when the class is initialised. The Y of a Vector2 is z on the
 * ground. Mirroring through the middle turns (x, z) into (-x, -z), so the tower at (-25, 20) also
 * stands for one at (25, -20). Enter one of such a pair, not both, or the mirrored copy falls onto
 * the other. The tables refer to each other by plain numbers, so moving a place means moving the
 * trail that leads to it.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>
/// What stands where in the map of three against three, for its left half in metres; the right half is the same,
/// mirrored through the middle. The map file blocks exactly these cells, so that nobody walks through a tree.
/// </summary>
internal static class ValleyPlan
{
    /// <summary>
    /// Measured from the middle, so the whole is 150 by 100. Grove centres stay within these
    /// bounds, though their discs may reach over the edge.
    /// </summary>
    public const float HalfWidth = 75, HalfHeight = 50;

    /// <summary>Discs of trees with a rim of rocks.</summary>
    public static readonly (float X, float Z, float Radius)[] Groves =
    [
        (-35.47f, -45.51f, 6.17f), (-34.27f, 40.6f, 3.7f), (-62.6f, 46.07f, 6.5f), (-14.6f, -30.77f, 2.23f),
        (-36.47f, 31.53f, 2.03f), (-10.67f, 37.75f, 5.18f), (-71.23f, 27.2f, 3.99f), (-5.97f, 12.95f, 2.6f),
        (-6.14f, -45.49f, 6.47f), (-18.9f, 7.17f, 3.05f), (-56.21f, 15.58f, 3.42f), (-68.8f, -42.08f, 6.46f),
        (-57.41f, -31.56f, 4.83f), (-26.48f, 30.41f, 4.07f), (-28.92f, -28.8f, 2.08f), (-71.47f, -17.18f, 6.42f),
        (-42.84f, -6.74f, 2.69f), (-46.39f, 26.77f, 3.39f), (-22.55f, 45.51f, 6.38f), (-53.08f, 36.27f, 4.26f),
        (-18.16f, -36.69f, 2.23f), (-35.03f, -13.97f, 2.63f), (-19.02f, -7.92f, 3.61f), (-45.84f, 6.14f, 2.12f),
        (-1.07f, -33.42f, 3.15f), (-24.1f, -43.28f, 2.44f), (-46.47f, -29.87f, 2.89f), (-51.99f, -49.18f, 6.2f),
        (-60.05f, 26.64f, 3.23f), (-64.62f, 33.23f, 2.08f), (-38.83f, 10.95f, 3.34f), (-74.3f, 12.53f, 2.41f),
        (-43.11f, 42.06f, 2.51f), (-15.59f, 26.26f, 2.64f), (-36.21f, -32.07f, 2.57f), (-67.7f, 19.04f, 1.93f),
        (-58.93f, -19.68f, 2.81f), (-24.12f, 14.11f, 1.95f), (-26.52f, -13.27f, 2.08f), (-44.59f, -38.88f, 2.07f),
        (-75f, 42.05f, 3.99f), (-49.15f, 49.18f, 3.75f), (-38.28f, 49.59f, 3.69f), (-8.35f, 49.86f, 3.57f),
        (-44.37f, 35.17f, 2.05f), (-70.76f, -29.47f, 3.01f),
    ];

    /// <summary>
    /// The lanes begin at x = -58, four metres in front of the base, while the place of birth lies
    /// eight metres behind it.
    /// </summary>
    public static readonly Vector2 MainBase = new(-62, 0), Born = new(-70, 0), Fountain = new(-69, 11.4f);

    /// <summary>
    /// The last two have a positive x although this is the left half: mirrored, (12, 12) becomes
    /// (-12, -12).
    /// </summary>
    public static readonly Vector2[] Towers = [new(-45, 0), new(-25, 20), new(-25, -20), new(12, 12), new(12, -12)];

    public static readonly Vector2[] Bushes = [new(-8, 20), new(-20, 0), new(-35, 27), new(-35, -27)];

    public static readonly Vector2[] Portals = [new(-40, 38), new(-40, -38)], BlueprintSpots = [new(-30, 8), new(-30, -8)];

    public static readonly Vector2 Trap = new(-10, 30), ItemSpawner = new(0, 27);

    /// <summary>Where monsters and the scarecrow are born.</summary>
    public static readonly Vector2[] Dens = [new(-20, 32), new(-20, -32), new(-50, 22), new(-50, -22), new(-64, 22)];

    /// <summary>
    /// Each place is doubled across the middle lane by negating Y, so seven entries give fourteen
    /// lanterns; an entry with Y = 0 would come out twice. The casts give the collection
    /// expressions a type, without which SelectMany could not be called on them.
    /// </summary>
    public static readonly Vector2[] Lanterns =
    [
        .. ((Vector2[])[new(-52, 4.4f), new(-37, 4.4f), new(-14.5f, 4.4f), new(-40, 23.4f), new(-30, 24), new(-15, 24.2f), new(-44, 11.6f)])
            .SelectMany(place => (Vector2[])[place, place with { Y = -place.Y }]),
    ];

    /// <summary>Low walls where the lanes cross the stream.</summary>
    public static readonly Vector2[] Kerbs =
        [.. Enumerable.Range(3, 7).Select(x => new Vector2(-x - 0.5f, -23.5f)), .. Enumerable.Range(4, 5).Select(x => new Vector2(-x - 0.5f, -16.5f))];

    /// <summary>
    /// Its own mirror image, unlike the side lane, whose mirrored copy runs along z = -20.
    /// </summary>
    public static readonly Vector2[] MiddleLane = [new(-58, 0), new(58, 0)];

    public static readonly Vector2[] SideLane = [new(-58, 4), new(-47, 15), new(-36, 20), new(36, 20), new(47, 15), new(58, 4)];

    /// <summary>
    /// Ends and bends repeat places from above: (-40, 38) is a portal, (-20, 32) a den, (0, 27) the
    /// item spawner. The two outer trails differ because only the upper one passes the den at (-64,
    /// 22).
    /// </summary>
    public static readonly Vector2[][] Trails =
    [
        [new(-36, 20), new(-42, 29), new(-40, 38)], [new(-20, 20), new(-20, 32)], [new(-36, 20), new(-50, 22), new(-64, 22), new(-66, 8)],
        [new(-10, 20), new(-10, 30), new(0, 27)], [new(-30, 0), new(-30, 20)], [new(-36, -20), new(-42, -29), new(-40, -38)],
        [new(-20, -20), new(-20, -32)], [new(-36, -20), new(-50, -22), new(-66, -8)], [new(-30, 0), new(-30, -20)], [new(-12, -20), new(-12, 20)],
    ];
}
