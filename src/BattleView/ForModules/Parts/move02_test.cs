using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>For trying out effects that fly: holds its node just off the start, towards the target.</summary>
public sealed class move02_test : Behaviour
{
    public Node? taget { get; set; }

    /// <summary>Whose direction it takes.</summary>
    public Node? tagetrota { get; set; }

    public Node? startposition { get; set; }

    public float movespeed { get; set; } = 1;

    protected override void OnUpdate()
    {
        if (!Exists(taget)) return;
        float share = Math.Clamp(movespeed * Clock.Delta, 0, 1);
        if (Exists(startposition)) Node.Position = Vector3.Lerp(startposition.Position, taget.Position, share);
        if (Exists(tagetrota)) Node.Rotation = Quaternion.Slerp(Node.Rotation, tagetrota.Rotation, share);
    }
}
