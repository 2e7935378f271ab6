using Valley.Foundation;

namespace Valley.Battle;

/// <summary>For a while the caster's health does not change at all.</summary>
[Skill((int)ESkillType.E20004)]
public sealed class Skill_Battle_20004(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> _enemies = [];
    private readonly List<BaseEntity> _allies = [];
    private BaseBuff? _firstBuff;
    private BaseBuff? _secondBuff;
    private BaseBuff? _thirdBuff;
    private int _recordHp;

    /// <summary>The row of the fifth reinforcement, when it was learned before the cast began.</summary>
    private Buffinfo? _heal;

    public override bool TiesHands => Learned(1) is null;

    public override void Init()
    {
        BuffDataList.Clear();
        base.Init();
    }

    /// <summary>The first and the third reinforcement take a drawback away, so their rows act until they are learned.</summary>
    public override void CastSpellSkill()
    {
        ShowSpecialEffect();
        _firstBuff = Learned(1) is null ? GiveBuff(Master, m_lstBuffInfos[0]) : null;
        _secondBuff = GiveBuff(Master, Learned(2));
        _thirdBuff = Learned(3) is null ? GiveBuff(Master, m_lstBuffInfos[2]) : null;
        if (Learned(4) is { } row) GiveToEnemyHeroes(row);
        _heal = Learned(5);
        if (_heal is not null)
        {
            _recordHp = 0;
            Master.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt2);
        }
        Master.SignalSet.OnPreSetAttrSignal.AddListener(OnPreSetAttr);
        TimerFrameSys.instance.AddTimerAction(BulletTime, SkillEnd);
    }

    private void GiveToEnemyHeroes(Buffinfo row)
    {
        SplitUnitsAround(_enemies, _allies, (int)EUnitType.EHero);
        foreach (BaseEntity enemy in _enemies)
            if (!enemy.IsDie)
                GiveBuff(enemy, row);
    }

    private void OnPreSetAttr(PreAttr attr)
    {
        if (attr.AttrType == EAttrType.Hp) attr.Value = Master.UnitAttr.GetValue(EAttrType.Hp);
    }

    private void OnBeHurt2(DamageInfo damage) => _recordHp += damage.DamageRealValue;

    private void SkillEnd()
    {
        Master.SignalSet.OnPreSetAttrSignal.RemoveListener(OnPreSetAttr);
        _firstBuff?.RemoveSelf();
        _secondBuff?.RemoveSelf();
        _thirdBuff?.RemoveSelf();
        if (_heal is null) return;
        Master.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt2);
        if (_recordHp != 0) Heal(Ratio.Of(CMath.Abs(_recordHp), _heal.BuffArgs[0]));
        _recordHp = 0;
    }

    private void Heal(int value)
    {
        DamageInfo info = DamageInfo.Get(Master, Master, EDamageType.EReal, value);
        info.Skill = this;
        info.SkillClassify = SkillClassify;
        UnitAttrMediator.DamageHandle(info);
    }
}
