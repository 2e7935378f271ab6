using System.Numerics;
using System.Runtime.CompilerServices;

namespace Valley.Engine;

/// <summary>Eight bent bones (Euler angles in degrees), and how far the whole body has moved.</summary>
public struct Pose
{
    public Vector3 Shift;
    public BoneBends Bends;

    public static Pose Lerp(in Pose from, in Pose to, float share)
    {
        Pose between = new() { Shift = Vector3.Lerp(from.Shift, to.Shift, share) };
        for (int i = 0; i < Rig.BoneCount; i++) between.Bends[i] = Vector3.Lerp(from.Bends[i], to.Bends[i], share);
        return between;
    }

    [InlineArray(Rig.BoneCount)]
    public struct BoneBends
    {
        private Vector3 _first;
    }
}
