using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Keeps its node from turning: in the world, or else against its parent.</summary>
public sealed class RotationLock : Behaviour
{
    public bool LockRotation { get; set; } = true;

    protected override void OnUpdate()
    {
        if (LockRotation) Node.Rotation = Quaternion.Identity;
        else Node.LocalRotation = Quaternion.Identity;
    }
}
