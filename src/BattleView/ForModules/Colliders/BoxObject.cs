/*
 * Copies a box from its node into the battle's whole-number collider whenever the base class calls
 * Follow.
 */
using System.Numerics;
using Valley.Battle;

namespace Valley.BattleView;

public sealed class BoxObject : ColliderObject
{
    private readonly CBox _box = new();

    public override CCollider Collider => _box;

    /// <summary>In the node's own metres.</summary>
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>
    /// The factor 1000 applies to the directions too, so an axis of length 1 becomes 1000.
    /// </summary>
    protected override void Follow() => _box.UpdateCollider(
        (Node.Position + Center).ToLogicVector(1000),
        (Node.LossyScale * Size).ToLogicVector(1000),
        Node.Right.ToLogicVector(1000),
        Node.Up.ToLogicVector(1000));
}
