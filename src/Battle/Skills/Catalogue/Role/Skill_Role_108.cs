using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Helps the targets and takes away what harms them; who suffers from nothing gets more help.</summary>
[Skill((int)ESkillType.E108)]
public sealed class Skill_Role_108(BaseEntity entity, Skillinfo skillInfoData) : BaseRoleSkillCtrl(entity, skillInfoData)
{
    public override void Init()
    {
        ReadContainer();
        base.Init();
    }

    public override void CastOutSkill()
    {
        foreach (BaseEntity unit in TakeTargets())
        {
            ShowBeHurtEffect(unit);
            GiveBuff(unit, buffInfo1);
            bool wasHarmed = unit.UnitBuff.RemoveAll(unit.UnitBuff.GetBuffList(EBuffGain.EReduction));
            if (wasHarmed) unit.SignalSet.OnCleanseSignal.Dispatch();
            else GiveBuff(unit, buffInfo2);
        }
        base.CastOutSkill();
    }
}
