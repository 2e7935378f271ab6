using Valley.Foundation;

namespace Valley.Battle;

/// <summary>For a while the caster cannot lose its last hit point.</summary>
[Skill((int)ESkillType.E10006)]
public sealed class Skill_Battle_10006(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private const int LastPoint = UnitAttrMediator.LeastHp;

    private readonly List<BaseEntity> _enemies = [];
    private readonly List<BaseEntity> _allies = [];
    private BaseBuff? _buffAdd;

    public override void Init()
    {
        BuffDataList.Clear();
        base.Init();
    }

    public override void CastOutSkill()
    {
        Master.SignalSet.OnPreSetAttrSignal.AddListener(OnPreSetAttr);
        TimerFrameSys.instance.AddTimerAction(BulletTime, OnBuffEnd2);
        if (Learned(3) is not null)
        {
            int hp = Master.UnitAttr.GetValue(EAttrType.Hp);
            OnHpChange(hp, hp);
            Master.SignalSet.OnHpChangeSignal.AddListener(OnHpChange);
        }
        if (Learned(5) is { } row)
        {
            SplitUnitsAround(_enemies, _allies, TargetType2);
            GiveBuff(_enemies, row);
        }
        base.CastOutSkill();
    }

    public override void ReinforceSkill1() => BulletTime = Ratio.Of(BulletTime, m_lstBuffInfos[0]!.BuffArgs[0] + 1000);

    /// <summary>Casts bring the first row once the table makes a buff of it; now it only holds a number. The second comes at the end of the effect.</summary>
    public override void ReinforceSkill2() => AddBuffInfo(m_lstBuffInfos[0]);

    public override void ReinforceSkill4() => AddBuffInfo(m_lstBuffInfos[3]);

    private static void OnPreSetAttr(PreAttr attr)
    {
        if (attr.AttrType == EAttrType.Hp && attr.Value <= LastPoint) attr.Value = LastPoint;
    }

    /// <summary>On its last point the caster carries a buff.</summary>
    private void OnHpChange(int oldValue, int newValue)
    {
        if (newValue is < LastPoint or >= 2 * LastPoint) _buffAdd?.RemoveSelf();
        else if (_buffAdd is not { IsEnd: false }) _buffAdd = GiveBuff(Master, Learned(3));
    }

    private void OnBuffEnd2()
    {
        GiveBuff(Master, Learned(2));
        Master.SignalSet.OnHpChangeSignal.RemoveListener(OnHpChange);
        _buffAdd?.RemoveSelf();
        Master.SignalSet.OnPreSetAttrSignal.RemoveListener(OnPreSetAttr);
    }
}
