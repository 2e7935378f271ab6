using Valley.Foundation;

namespace Valley.Battle;

/// <summary>The default hit: its buffs first, then its damage, target by target.</summary>
public partial class BaseSkillCtrl
{
    public virtual void OnHurtTarget(List<BaseEntity>? targets)
    {
        if (targets is null || targets.Count == 0) return;
        List<BaseEntity> hit = ListPool<BaseEntity>.Get(); // a death may start another search, which empties the shared list
        hit.AddRange(targets);
        for (int i = 0; i < hit.Count; i++) HurtTarget(hit[i]);
        ListPool<BaseEntity>.Recycle(hit);
    }

    private void HurtTarget(BaseEntity target)
    {
        ShowBeHurtEffect(target);
        PlayHitSound(target);
        for (int i = 0; i < BuffDataList.Count; i++)
            if (BuffDataList[i].BuffPriority == (int)EBuffPriority.ESkillHitTarget)
                BuffManager.instance.AddBuff(Master, target, BuffDataList[i]);

        DamageInfo info = DamageInfo.Get(Master, target, DamageType, -HitDamage());
        info.Skill = this;
        Master.SignalSet.OnBulletHitTargetSignal.Dispatch(info);
        UnitAttrMediator.DamageHandle(info);
    }

    /// <summary>Read anew for every target: the buffs of the hit before may have changed the attributes.</summary>
    private int HitDamage()
    {
        UnitAttr attr = Master.UnitAttr;
        int attack = attr.GetValue(EAttrType.AtkPhysic);
        int bonus = attr.GetValue(EAttrType.Damage) +
                    attr.GetValue(SkillClassify == ESkillClassify.ENormalSkill ? EAttrType.NormalAtkDamage : EAttrType.SkillDamage);
        int value = (int)((long)SkillDamageRatio * attack / 1000 + SkillDamageAdd);
        return (int)((long)value * (bonus + 1000) / 1000);
    }
}
