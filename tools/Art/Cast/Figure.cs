using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>A model in the making: a shape in its own measures, where its bones turn, and what it can do.</summary>
public sealed record Figure(ShapeBuilder Shape, Vector3[] Pivots, Clip[] Clips, float Scale, float Height)
{
    /// <summary>What a weapon or a spell comes from.</summary>
    public (Bone Bone, Vector3 Place) FirstHand { get; init; } = (Bone.RightArm, HeroBody.RightHand);

    public (Bone Bone, Vector3 Place) SecondHand { get; init; } = (Bone.LeftArm, HeroBody.LeftHand);

    /// <summary>What floats over the head moves with this.</summary>
    public Bone Top { get; init; } = Bone.Head;

    /// <summary>A thing that never moves.</summary>
    public static Figure Still(ShapeBuilder shape, float height = 1) => new(shape, Art.Pivots.Human(), [], 1, height);

    /// <summary>The finished model in metres.</summary>
    public Model Build() => new(Shape.Build(Scale), new Rig([.. Pivots.Select(pivot => pivot * Scale)]),
    [
        new HangPoint("HeadPoint", Top, new Vector3(0, Height + 0.15f, 0) * Scale),
        new HangPoint("HitPoint", Bone.Torso, new Vector3(0, Height * 0.5f, 0.1f) * Scale),
        new HangPoint("FootPoint", Bone.Root, new Vector3(0, 0.03f, 0) * Scale),
        new HangPoint("BonePoint1", FirstHand.Bone, FirstHand.Place * Scale),
        new HangPoint("BonePoint2", SecondHand.Bone, SecondHand.Place * Scale),
    ],
    [.. Clips.Select(clip => clip with { Keys = [.. clip.Keys.Select(Enlarge)] })]);

    private PoseKey Enlarge(PoseKey key)
    {
        Pose pose = key.Pose;
        pose.Shift *= Scale;
        return key with { Pose = pose };
    }
}
