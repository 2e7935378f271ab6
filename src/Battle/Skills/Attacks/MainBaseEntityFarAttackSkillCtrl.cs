using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// The shot of a building: at the first enemy in reach in the order in which the units were made, whomever its state
/// has chosen. A turret is made before its hero, and so takes the fire for him.
/// </summary>
[Skill((int)ESkillType.EMainBaseEntityFarAttackSkill)]
public class MainBaseEntityFarAttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : AttackSkillCtrl(entity, skillInfoData)
{
    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        FindEnemiesInReach();
        return LstTargets;
    }

    public override void CastOutSkill()
    {
        FireAt(mainTarget, HurtAndEnd);
        isCastOut = true;
    }
}
