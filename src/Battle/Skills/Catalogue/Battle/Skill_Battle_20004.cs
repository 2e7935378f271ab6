using Valley.Foundation;

namespace Valley.Battle;

/// <summary>For a while the caster's health does not change at all.</summary>
[Skill((int)ESkillType.E20004)]
public sealed class Skill_Battle_20004(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> list1 = [];
    private readonly List<BaseEntity> list2 = [];
    private GivenBuff buff1;
    private GivenBuff buff2;
    private GivenBuff buff3;
    private int recordHp;

    /// <summary>The row of the fifth reinforcement, when it was learned before the cast began.</summary>
    private Buffinfo? _heal;

    public override void Init()
    {
        BuffDataList.Clear();
        base.Init();
    }

    /// <summary>The first and the third reinforcement take a drawback away, so their rows act until they are learned.</summary>
    public override void CastSpellSkill()
    {
        ShowSpecialEffect();
        buff1 = GivenBuff.Of(Learned(1) == null ? GiveBuff(Master, m_lstBuffInfos[0]) : null);
        buff2 = GivenBuff.Of(GiveBuff(Master, Learned(2)));
        buff3 = GivenBuff.Of(Learned(3) == null ? GiveBuff(Master, m_lstBuffInfos[2]) : null);
        if (Learned(4) is { } row) GiveToEnemyHeroes(row);
        _heal = Learned(5);
        if (_heal != null)
        {
            recordHp = 0;
            Master.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt2);
        }
        Master.SignalSet.OnPreSetAttrSignal.AddListener(OnPreSetAttr);
        TimerFrameSys.instance.AddTimerAction(BulletTime, SkillEnd);
    }

    private void GiveToEnemyHeroes(Buffinfo row)
    {
        SplitUnitsAround(list1, list2, (int)EUnitType.EHero);
        foreach (var enemy in list1)
            if (!enemy.IsDie)
                GiveBuff(enemy, row);
    }

    private void OnPreSetAttr(PreAttr attr)
    {
        if (attr.AttrType == EAttrType.Hp) attr.Value = Master.UnitAttr.GetValue(EAttrType.Hp);
    }

    private void OnBeHurt2(DamageInfo damage) => recordHp += damage.DamageRealValue;

    private void SkillEnd()
    {
        Master.SignalSet.OnPreSetAttrSignal.RemoveListener(OnPreSetAttr);
        buff1.Remove();
        buff2.Remove();
        buff3.Remove();
        if (_heal == null) return;
        Master.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt2);
        if (recordHp != 0) Heal(Ratio.Of(CMath.Abs(recordHp), _heal.BuffArgs[0]));
        recordHp = 0;
    }

    private void Heal(int value)
    {
        var info = DamageInfo.Get(Master, Master, EDamageType.EReal, value);
        info.Skill = this;
        info.SkillClassify = SkillClassify;
        UnitAttrMediator.DamageHandle(info);
    }
}
