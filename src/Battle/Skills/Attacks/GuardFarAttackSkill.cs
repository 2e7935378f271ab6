using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The guards of the capture point shoot at heroes and turrets that they see.</summary>
[Skill((int)ESkillType.EGuardFarAttackSkill)]
public sealed class GuardFarAttackSkill(BaseEntity entity, Skillinfo skillInfoData) : MainBaseEntityFarAttackSkillCtrl(entity, skillInfoData)
{
    private static readonly List<int> _order = [(int)EUnitType.EHero, (int)EUnitType.EArtificialGun];

    protected override List<int> TargetOrder => _order;

    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        base.FindTargets(angle, range);
        KeepSeenTargets();
        return LstTargets;
    }

    protected override void TurnTo(BaseEntity target) => FaceUnit(target, false);
}
