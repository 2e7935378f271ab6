/*
 * In each frame the turret asks skill 0 for targets in reach, lets Choose keep or pick one, and
 * casts at it. Choose takes no wild monster or guard as a new target; these come in through
 * _secondTargetEntity, which OnHitTarget fills when the hero hits one within the turret's attack
 * distance. The listener on the hero is added on entry and removed on exit, where both targets are
 * forgotten.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A turret fights enemies by itself, and neutral monsters only after its hero has hit them.</summary>
public sealed class ArtificialIdleFsmState : BaseFsmState
{
    private const EUnitType FollowAttackTarget = EUnitType.EWild | EUnitType.EGuard;

    private BaseEntity? _mainTargetEntity;
    private BaseEntity? _secondTargetEntity;

    public override EFsmStateType StateType => EFsmStateType.Idle;

    private HeroEntity? Hero => ((ArtificialGunEntity)Master).HeroMaster;

    public override void OnEnter()
    {
        Master.EntityView.SetAnimation(Motions.Idle);
        Hero?.SignalSet.OnHitTargetSignal.AddListener(OnHitTarget);
    }

    public override void OnExit()
    {
        Hero?.SignalSet.OnHitTargetSignal.RemoveListener(OnHitTarget);
        _mainTargetEntity = null;
        _secondTargetEntity = null;
    }

    public override void OnFrame()
    {
        if (Master.UnitSkill.GetSkill(0) is not { } attack) return;

        _mainTargetEntity = Choose(attack.FindTargets(0, 0), Master.TargetEntity) ?? _secondTargetEntity;
        Master.SetAtkTargetEntity(_mainTargetEntity);
        if (_mainTargetEntity is not null) Master.UnitSkill.CastSkill(0, 0, 0);
    }

    private static BaseEntity? Choose(List<BaseEntity> found, BaseEntity? current)
    {
        if (found.Count == 0) return null;
        // Kept whatever its kind: a monster that came in through the hero's hit stays the target
        // while the search finds it.
        if (current is not null && found.Contains(current)) return current;

        return (found[0].UnitType & FollowAttackTarget) != 0 ? null : found[0];
    }

    private void OnHitTarget(DamageInfo damageInfo)
    {
        BaseEntity victim = damageInfo.Defenser!;
        // The first fitting victim holds until the state is left; later hits don't replace it.
        if (_secondTargetEntity is not null || (victim.UnitType & FollowAttackTarget) == 0) return;

        if (Master.UnitSkill.GetSkill(0) is { } attack && Walk.IsInAttackDistance(Master, attack, victim))
            _secondTargetEntity = victim;
    }
}
