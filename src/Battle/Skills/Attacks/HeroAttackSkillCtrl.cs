using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A hero's normal attack reaches whom it faces, and strikes the air when nobody is there.</summary>
public abstract class HeroAttackSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : AttackSkillCtrl(entity, skillInfoData)
{
    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        LstTargets.Clear();
        var sight = FieldViewGameCore.Current;
        var units = BattleScene.instance.AllEntitys;
        for (var i = 0; i < units.Count; i++)
        {
            var unit = units[i];
            if (unit.IsDie || !BattleScene.HasTargetType(TargetType1, unit, Master)) continue;
            if (!CPhysics.CheckCircleAndSector(unit.LogicPos, unit.Radius, Master.LogicPos, Master.LogicForward, SkillDistance, SkillRange)) continue;
            if (Sees(sight, unit)) LstTargets.Add(unit);
        }
        SortTargets();
        return LstTargets;
    }

    public override bool CanCastSkill(int angle, int range) => CanCastWithoutTarget();
}
