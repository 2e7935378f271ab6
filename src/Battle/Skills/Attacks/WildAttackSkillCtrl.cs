using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Neutral monsters go for heroes before turrets, and then for the nearest. After each attack they wait for the next.</summary>
public abstract class WildAttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : AttackSkillCtrl(entity, skillInfoData)
{
    private static readonly List<int> _order = [(int)EUnitType.EArtificialGun, (int)EUnitType.EHero];

    protected override List<int> TargetOrder => _order;

    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        FindEnemiesInReach();
        KeepSeenTargets();
        KeepBestTarget(prefersLast: true);
        return LstTargets;
    }

    public override void CastEnd()
    {
        FinishCast();
        Master.ChangeState(EFsmStateType.WaitAttack, false);
    }

    protected override void TurnTo(BaseEntity target) => FaceUnit(target, false);
}
