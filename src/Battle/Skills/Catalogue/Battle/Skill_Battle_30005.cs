using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A jump onto a unit at the aimed place. Whoever stands there feels the landing.</summary>
[Skill((int)ESkillType.E30005)]
public sealed class Skill_Battle_30005(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private const int SearchDistance = 2000;

    private readonly List<BaseEntity> _enemies = [];
    private readonly List<BaseEntity> _allies = [];

    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        LstTargets.Clear();
        SVector3 middle = AimPoint(TurnedForward(angle), range);
        int mask = TargetType2;
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
            if (BattleScene.HasTargetType(TargetType1, unit, Master) && unit.IsOneOf(mask) && unit.Overlaps(middle, SkillRadius))
                LstTargets.Add(unit);

        return LstTargets;
    }

    public override bool CanCastSkill(int angle, int range) => base.CanCastSkill(angle, range) && FindTargets(angle, range).Count > 0;

    public override void CastOutSkill()
    {
        List<BaseEntity> found = FindTargets(Angle, Range);
        if (found.Count > 0)
        {
            BaseEntity target = found[0];
            SVector3 place = target.LogicPos;
            if (FindLanding(ref place, SearchDistance) > 0)
            {
                JumpTo(place);
                TransmitComplete(target);
            }
        }
        base.CastOutSkill();
    }

    private void TransmitComplete(BaseEntity target)
    {
        SplitUnitsAround(_enemies, _allies, ~0);
        foreach (BaseEntity enemy in _enemies)
        {
            GiveBuff(enemy, Learned(2));
            GiveBuff(enemy, Learned(4));
        }
        foreach (BaseEntity ally in _allies)
        {
            GiveBuff(ally, Learned(1));
            GiveBuff(ally, Learned(3));
        }
        GiveBuff(target, Learned(5));
        GiveBuff(Master, Learned(5));
        BringPet();
    }
}
