/*
 * Copies a sphere from its node into the battle's whole-number collider whenever the base class
 * calls Follow.
 */
using System.Numerics;
using Valley.Battle;

namespace Valley.BattleView;

public sealed class SphereObject : ColliderObject
{
    private readonly CSphere _sphere = new();

    public override CCollider Collider => _sphere;

    /// <summary>In the node's own metres.</summary>
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    protected override void Follow()
    {
        Vector3 scale = Node.LossyScale;
        // A sphere has one radius, so the largest scale counts: scale (1, 2, 3) and Radius 0.5
        // give 1.5, sent as 1500.
        float radius = MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)) * Radius;
        _sphere.UpdateCollider((Node.Position + Center).ToLogicVector(1000), (int)(radius * 1000));
    }
}
