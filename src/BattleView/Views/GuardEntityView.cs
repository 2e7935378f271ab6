using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Monsters, guards and scarecrows: what has fallen lies for a moment, then the ground is free.</summary>
public sealed class GuardEntityView(Node? model) : BaseEntityView(model)
{
    private const float TimeOnGround = 2.5f;

    private Tween? _leaving;

    public override void BindEntity(BaseEntity unit)
    {
        base.BindEntity(unit);
        transform?.GetOrAdd<SeeThrough>().Radius = unit.RadiusInMetres;
        transform?.GetOrAdd<StepBack>().Wanted = () => unit.IsDie ? 0 : 1;
        transform?.GetOrAdd<TowardsCamera>().Stands = () => !unit.IsDie;
    }

    public override void SetAnimation(string state)
    {
        base.SetAnimation(state);
        _leaving?.Kill();
        bool isDead = state == Motions.Die;
        // Who is made dead waits for his time out of sight.
        if (isDead && m_cEntity is not null) _leaving = Tweens.After(TimeOnGround, () => transform?.Active = false, transform);
        else SetVisible(!isDead, inGrass: false);
    }

    public override void Clear()
    {
        _leaving?.Kill();
        base.Clear();
    }
}
