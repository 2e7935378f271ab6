using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A shield for everybody in the aimed shape.</summary>
[Skill((int)ESkillType.E30002)]
public sealed class Skill_Battle_30002(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    /// <summary>By unit id: whether a shielded unit has kept free of damage.</summary>
    private readonly Dictionary<int, bool> _isUnhurt = [];

    private Buffinfo? _castBuff;

    public override void Init()
    {
        _castBuff = TakeCastBuff();
        base.Init();
    }

    public override void CastOutSkill()
    {
        foreach (BaseEntity unit in TakeTargets()) Shield(unit);
        base.CastOutSkill();
    }

    /// <summary>The shields last longer.</summary>
    public override void ReinforceSkill1()
    {
        if (_castBuff is not null) _castBuff.BuffTime = Ratio.Of(_castBuff.BuffTime, m_lstBuffInfos[0]!.BuffArgs[0] + 1000);
    }

    private void Shield(BaseEntity unit)
    {
        BaseBuff? buff = GiveBuff(unit, Learned(3) is { } growth ? GrownByLostHp(unit, growth) : _castBuff);
        if (buff is not { IsEnd: false }) return;
        buff.SignalSet.OnBuffEnd2Signal.AddListener(OnBuffEnd2);
        ShowBeHurtEffect(unit);
        if (Learned(5) is not null) Watch(unit);
        if (Learned(4) is { } rescue && IsBelow(unit, rescue.BuffArgs[0])) BuffManager.instance.AddBuff(Master, unit, rescue.BuffArgs[1]);
    }

    /// <summary>The shield grows in steps with the share of hit points that the unit has lost.</summary>
    private Buffinfo? GrownByLostHp(BaseEntity unit, Buffinfo growth)
    {
        int limit = unit.UnitAttr.GetValue(EAttrType.HpLimit);
        int lost = (int)CMath.Div((limit - unit.UnitAttr.GetValue(EAttrType.Hp)) * 1000L, limit);
        int steps = CMath.Div(lost, growth.BuffArgs[0]);
        return _castBuff?.WithFirstArg(Ratio.Of(_castBuff.BuffArgs[0], growth.BuffArgs[1] * steps + 1000));
    }

    private static bool IsBelow(BaseEntity unit, int thousandths) =>
        unit.UnitAttr.GetValue(EAttrType.Hp) * 1000L < (long)thousandths * unit.UnitAttr.GetValue(EAttrType.HpLimit);

    private void Watch(BaseEntity unit)
    {
        if (!_isUnhurt.ContainsKey(unit.EntityId)) unit.SignalSet.OnBeHurtStage0Signal.AddListener(OnBeHurtStage0);
        _isUnhurt[unit.EntityId] = true;
    }

    private void OnBeHurtStage0(DamageInfo info)
    {
        int id = info.Defenser!.EntityId;
        if (info.DamageValue < 0 && _isUnhurt.ContainsKey(id)) _isUnhurt[id] = false;
    }

    private void OnBuffEnd2(BaseBuff buff)
    {
        BaseEntity unit = buff.Owner;
        GiveBuff(unit, Learned(2));
        if (!_isUnhurt.Remove(unit.EntityId, out bool isUnhurt)) return;
        unit.SignalSet.OnBeHurtStage0Signal.RemoveListener(OnBeHurtStage0);
        if (isUnhurt) GiveBuff(unit, Learned(5));
    }
}
