using Valley.Foundation;

namespace Valley.Battle;

/// <summary>For a while the caster's defences count as the greatest there are.</summary>
[Skill((int)ESkillType.E20006)]
public sealed class Skill_Battle_20006(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private int _maxDefence;
    private BaseBuff? _thirdBuff;

    public override void Init()
    {
        _maxDefence = MobaGameSys.instance.BattleData.PHYSIC_MAGIC_DEFFENSE_MAX_LIMIT;
        BuffDataList.Clear();
        base.Init();
    }

    public override void CastSpellSkill() => ShowSpecialEffect();

    public override void CastOutSkill()
    {
        Master.SignalSet.OnPreGetAttrSignal.AddListener(OnPreGetAttr);
        TimerFrameSys.instance.AddTimerAction(BulletTime, SkillEnd);
        _thirdBuff = GiveBuff(Master, Learned(3));
        if (Learned(4) is not null) Master.SignalSet.OnHitTargetSignal.AddListener(OnHitTarget);
        if (Learned(5) is not null) TakeOneHarm(Master);
        base.CastOutSkill();
    }

    /// <summary>Every enemy within the cast distance, whatever the aim.</summary>
    public override List<BaseEntity> FindTargets(int angle, int range)
    {
        LstTargets.Clear();
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(Master.LogicPos, SkillDistance))
            if (unit.Camp != Master.Camp)
                LstTargets.Add(unit);

        return LstTargets;
    }

    public override void ReinforceSkill2() => BulletTime = Ratio.Of(BulletTime, m_lstBuffInfos[1]!.BuffArgs[0] + 1000);
    public override void ReinforceSkill3() => AddBuffInfo(m_lstBuffInfos[2]);

    private void OnPreGetAttr(PreAttr attr)
    {
        if (attr.AttrType is EAttrType.DefPhysic or EAttrType.DefMagic) attr.Value = _maxDefence;
    }

    private void OnHitTarget(DamageInfo damage)
    {
        if (damage.Skill?.SkillClassify == ESkillClassify.ENormalSkill) GiveBuff(damage.Defenser!, Learned(4));
    }

    private void SkillEnd()
    {
        Master.SignalSet.OnPreGetAttrSignal.RemoveListener(OnPreGetAttr);
        if (Learned(1) is { } row) GiveBuff(TakeTargets(), row);
        _thirdBuff?.RemoveSelf();
        Master.SignalSet.OnHitTargetSignal.RemoveListener(OnHitTarget);
    }
}
