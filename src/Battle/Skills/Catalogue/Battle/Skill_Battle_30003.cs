using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A pulse around the caster that helps its camp and, once reinforced, strikes the others.</summary>
[Skill((int)ESkillType.E30003)]
public sealed class Skill_Battle_30003(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private readonly List<BaseEntity> _enemies = [];
    private readonly List<BaseEntity> _allies = [];
    private Buffinfo? _originBuffInfo;
    private int _originValue;

    public override void Init()
    {
        _originBuffInfo = TakeCastBuff();
        _originValue = _originBuffInfo?.BuffArgs[0] ?? 0;
        base.Init();
    }

    public override void CastOutSkill()
    {
        SplitUnitsAround(_enemies, _allies, TargetType2);
        foreach (BaseEntity enemy in _enemies) Strike(enemy);
        foreach (BaseEntity ally in _allies) Help(ally);
        base.CastOutSkill();
    }

    /// <summary>How strong the blow is depends on how far the enemy stands.</summary>
    private void Strike(BaseEntity enemy)
    {
        if (Learned(3) is not { } row) return;
        row.BuffArgs[0] = DistanceTo(enemy);
        GiveBuff(enemy, row);
    }

    private void Help(BaseEntity ally)
    {
        GiveBuff(ally, Learned(1));
        if (Learned(2) is not null) TakeOneHarm(ally);
        if (Learned(4) is { } row && _originBuffInfo is not null)
        {
            int factor = CMath.Div(row.BuffArgs[0] * SkillRadius, SkillRadius + DistanceTo(ally));
            _originBuffInfo.BuffArgs[0] = Ratio.Of(_originValue, factor);
        }
        GiveBuff(ally, Learned(5));
        if (_originBuffInfo is null) return;
        GiveBuff(ally, _originBuffInfo);
        ShowBeHurtEffect(ally);
    }

    private static void TakeOneHarm(BaseEntity ally)
    {
        List<BaseBuff> harms = ally.UnitBuff.GetBuffList(EBuffGain.EReduction);
        if (harms.Count == 0) return;
        BuffManager.instance.RemoveBuff(ally, harms.Find(buff => buff.BuffType == EBuffType.EVertigo) ?? harms[0]);
        ally.SignalSet.OnCleanseSignal.Dispatch();
    }

    private int DistanceTo(BaseEntity unit) => (unit.LogicPos - Master.LogicPos).magnitudeXz;
}
