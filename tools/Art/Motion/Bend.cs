using System.Numerics;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// One bent bone of a pose. Degrees about x (plus: the body leans ahead, limbs swing back), about y (plus: to the
/// right) and about z (plus: the upper end to the left, a hanging arm to the right).
/// </summary>
public readonly record struct Bend(Bone Bone, float X, float Y = 0, float Z = 0)
{
    public static Bend Root(float x, float y = 0, float z = 0) => new(Bone.Root, x, y, z);
    public static Bend Torso(float x, float y = 0, float z = 0) => new(Bone.Torso, x, y, z);
    public static Bend Head(float x, float y = 0, float z = 0) => new(Bone.Head, x, y, z);
    public static Bend LeftArm(float x, float y = 0, float z = -12) => new(Bone.LeftArm, x, y, z);
    public static Bend RightArm(float x, float y = 0, float z = 12) => new(Bone.RightArm, x, y, z);
    public static Bend LeftLeg(float x, float z = 0) => new(Bone.LeftLeg, x, 0, z);
    public static Bend RightLeg(float x, float z = 0) => new(Bone.RightLeg, x, 0, z);
    public static Bend Back(float x, float y = 0) => new(Bone.Back, x, y);

    /// <summary>A posture: how far the body is moved, and the bones that are bent. Those not named hang straight.</summary>
    public static PoseKey Key(float time, float up, float ahead, params ReadOnlySpan<Bend> bends)
    {
        Pose pose = new() { Shift = new Vector3(0, up, ahead) };
        foreach (Bend bend in bends) pose.Bends[(int)bend.Bone] = new Vector3(bend.X, bend.Y, bend.Z);
        return new PoseKey(time, pose);
    }

    /// <summary>Goes round and round. "run" follows the speed of the unit.</summary>
    public static Clip Loop(string name, float seconds, params PoseKey[] keys) =>
        new(name, seconds, true, name == "run" ? "MoveSpeed" : "", keys);

    /// <summary>Ends in its last posture. "attack" follows the speed of the attacks.</summary>
    public static Clip Once(string name, float seconds, params PoseKey[] keys) =>
        new(name, seconds, false, name == "attack" ? "AttackSpeed" : "", keys);
}
