using System.Numerics;

namespace Valley.Art;

/// <summary>Where the bones turn, in the order of the bones: root, torso, head, arms, legs, back; left before right.</summary>
public static class Pivots
{
    public static Vector3[] Human(float bulk = 1) =>
    [
        default, new(0, 0.55f, 0), new(0, 1.12f, 0), new(-0.34f * bulk, 1.02f, 0), new(0.34f * bulk, 1.02f, 0),
        new(-0.14f * bulk, 0.5f, 0), new(0.14f * bulk, 0.5f, 0), new(0, 1.08f, -0.2f * bulk),
    ];

    public static Vector3[] Beast(float width, float length, float height) =>
    [
        default, new(0, height, 0), new(0, height * 1.1f, length), new(-width, height, length * 0.7f), new(width, height, length * 0.7f),
        new(-width, height, -length * 0.7f), new(width, height, -length * 0.7f), new(0, height * 1.1f, -length),
    ];
}
