using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// One change of hit points on its way to a unit: negative hurts, positive heals. Whoever makes one takes
/// it from the pool and hands it to `UnitAttrMediator.DamageHandle`, which gives it back.
/// </summary>
public sealed class DamageInfo : IPoolable
{
    public BaseEntity? Attacker { get; set; }
    public BaseEntity? Defenser { get; set; }
    public BaseSkillCtrl? Skill { get; set; }
    public EDamageType DamageType { get; set; }
    public ESkillClassify SkillClassify { get; set; }

    /// <summary>What was asked for, before the defence.</summary>
    public int DamageValue { get; set; }

    /// <summary>What defence, shields and reductions kept away.</summary>
    public int DamageReductionValue { get; set; }

    /// <summary>What the hit points really change by.</summary>
    public int DamageRealValue { get; set; }

    public static DamageInfo Get(BaseEntity? attacker, BaseEntity defender, EDamageType type, int value)
    {
        DamageInfo info = CObjectPool<DamageInfo>.instance.GetObject();
        info.Attacker = attacker;
        info.Defenser = defender;
        info.DamageType = type;
        info.DamageValue = value;
        return info;
    }

    public void Reset()
    {
        Attacker = null;
        Defenser = null;
        Skill = null;
        DamageType = EDamageType.ENone;
        SkillClassify = ESkillClassify.ENormalSkill;
        DamageValue = 0;
        DamageReductionValue = 0;
        DamageRealValue = 0;
    }

    public DamageInfo Clone()
    {
        DamageInfo info = CObjectPool<DamageInfo>.instance.GetObject();
        info.Attacker = Attacker;
        info.Defenser = Defenser;
        info.Skill = Skill;
        info.DamageType = DamageType;
        info.SkillClassify = SkillClassify;
        info.DamageValue = DamageValue;
        info.DamageReductionValue = DamageReductionValue;
        info.DamageRealValue = DamageRealValue;
        return info;
    }
}
