using System.Numerics;

namespace Valley.Engine;

/// <summary>Where the eight bones of a model turn, and which bone carries which.</summary>
public sealed class Rig(Vector3[] pivots)
{
    public const int BoneCount = 8;

    private static readonly int[] _parents =
        [-1, (int)Bone.Root, (int)Bone.Torso, (int)Bone.Torso, (int)Bone.Torso, (int)Bone.Root, (int)Bone.Root, (int)Bone.Torso];

    public IReadOnlyList<Vector3> Pivots => pivots;

    /// <summary>Brings the bones into a pose, in the space of the model.</summary>
    public void Apply(in Pose pose, Span<Matrix4x4> bones)
    {
        ReadOnlySpan<Vector3> bends = pose.Bends;
        for (int i = 0; i < BoneCount; i++)
        {
            Vector3 pivot = pivots[i];
            Matrix4x4 local = Matrix4x4.CreateTranslation(-pivot)
                * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(bends[i]))
                * Matrix4x4.CreateTranslation(i == (int)Bone.Root ? pivot + pose.Shift : pivot);
            bones[i] = _parents[i] < 0 ? local : local * bones[_parents[i]];
        }
    }
}
