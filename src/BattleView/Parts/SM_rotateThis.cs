using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Turns its node about its own axes; each time it appears it begins as it was first.</summary>
public sealed class SM_rotateThis : Behaviour
{
    private Vector3 _start;
    private bool _firstEnable = true;

    /// <summary>Degrees a second.</summary>
    public Vector3 rotationVector { get; set; } = new(90, 0, 0);

    protected override void OnEnabled()
    {
        if (_firstEnable) _start = Node.LocalEuler;
        else Node.LocalEuler = _start;
        _firstEnable = false;
    }

    protected override void OnUpdate() => Node.LocalRotation *= Angles.FromEuler(rotationVector * Clock.Delta);
}
