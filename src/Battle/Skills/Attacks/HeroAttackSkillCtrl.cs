using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A hero's normal attack reaches whom it faces, and strikes the air when nobody is there.</summary>
public abstract class HeroAttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : AttackSkillCtrl(entity, skillInfoData)
{
    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        LstTargets.Clear();
        FieldViewGameCore? sight = FieldViewGameCore.Current;
        List<BaseEntity> units = BattleScene.instance.AllEntitys;
        for (int i = 0; i < units.Count; i++)
        {
            BaseEntity unit = units[i];
            if (unit.IsDie || !BattleScene.HasTargetType(TargetType1, unit, Master)) continue;
            if (!CPhysics.CheckCircleAndSector(unit.LogicPos, unit.Radius, Master.LogicPos, Master.LogicForward, SkillDistance, SkillRange)) continue;
            if (Sees(sight, unit)) LstTargets.Add(unit);
        }
        SortTargets();
        return LstTargets;
    }

    public override bool CanCastSkill(int angle, int range) => CanCastWithoutTarget();
}
