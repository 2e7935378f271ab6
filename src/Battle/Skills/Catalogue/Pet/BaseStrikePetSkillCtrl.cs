using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A pet skill that strikes at once, without a bullet: everybody in the aimed shape, or only the best of them.</summary>
public abstract class BaseStrikePetSkillCtrl(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    protected virtual bool OnlyTheBest => false;

    public override void CastOutSkill()
    {
        List<BaseEntity> targets = TakeTargets();
        if (OnlyTheBest && targets.Count > 1) targets.RemoveRange(1, targets.Count - 1);
        OnHurtTarget(targets);
        base.CastOutSkill();
    }
}
