using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Keeps a shape of the battle's ray casts where its node stands.</summary>
public abstract class ColliderObject : Behaviour
{
    public abstract CCollider Collider { get; }

    public void UpdateCollider()
    {
        Collider.Layer = Node.Layer;
        Collider.IsActive = IsActiveAndEnabled;
        Follow();
    }

    protected abstract void Follow();

    protected override void OnEnabled() => Collider.IsActive = true;

    protected override void OnDisabled() => Collider.IsActive = false;

    protected override void OnUpdate() => UpdateCollider();
}
