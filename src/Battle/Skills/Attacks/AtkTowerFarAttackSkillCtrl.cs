using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The attack towers go for turrets before towers, bases and heroes, and then for the nearest.</summary>
[Skill((int)ESkillType.EAtkTowerAttackSkill)]
public sealed class AtkTowerFarAttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData)
    : MainBaseEntityFarAttackSkillCtrl(entity, skillInfoData)
{
    private static readonly List<int> _order =
        [(int)EUnitType.EArtificialGun, (int)EUnitType.ETower, (int)EUnitType.EBase, (int)EUnitType.EHero];

    protected override List<int> TargetOrder => _order;

    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        base.FindTargets(angle, range);
        KeepBestTarget(prefersLast: false);
        return LstTargets;
    }
}
