/*
 * Gathers the living units of a permitted type that touch the sector before the hero and that he
 * sees, then sorts them for the attack.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A hero's normal attack reaches whom it faces, and strikes the air when nobody is there.</summary>
public abstract class HeroAttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : AttackSkillCtrl(entity, skillInfoData)
{
    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        // Each search refills this one list, so a result kept from an earlier call changes with
        // it.
        LstTargets.Clear();
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
        {
            if (unit.IsDie || !BattleScene.HasTargetType(TargetType1, unit, Master)) continue;
            if (!CPhysics.CheckCircleAndSector(unit.LogicPos, unit.Radius, Master.LogicPos, Master.LogicForward, SkillDistance, SkillRange)) continue;
            if (Master.Sees(unit)) LstTargets.Add(unit);
        }
        SortTargets();
        return LstTargets;
    }

    public override bool CanCastSkill(int angle, int range) => CanCastWithoutTarget();
}
