using Valley.Foundation;

namespace Valley.Battle;

/// <summary>More health for the caster, which healing cannot fill.</summary>
[Skill((int)ESkillType.E20003)]
public sealed class Skill_Battle_20003(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private int _addValue;
    private int _addedHpLimit;
    private int _lastCount;

    public override void Init()
    {
        if (TakeCastBuff()?.BuffArgs is { Count: > 0 } args)
        {
            _addValue = args[0];
            CastSkill(0, 0);
        }
        else
        {
            Log.Error($"[策划]:技能{Id}, BuffIds字段配置错误");
        }
        base.Init();
    }

    public override void CastSpellSkill()
    {
        AddHpLimit(_addValue);
        Master.SignalSet.OnEnterAreaSignal.AddListener(OnEnterArea);
        Master.SignalSet.OnBeHurtStage1Signal.AddListener(OnBeHurtStage1);
    }

    /// <summary>The skill has no cast to bring to its end.</summary>
    public override void OnLogicFrame()
    {
        if (Learned(5)?.BuffArgs is { } args) UpdateMagicNum(CountUnitsWithin(args[0]), args[1]);
    }

    public override void ReinforceSkill2() => GiveBuff(Master, m_lstBuffInfos[1]);
    public override void ReinforceSkill3() => AddHpLimit(m_lstBuffInfos[2]!.BuffArgs[0]);

    private void AddHpLimit(int hpLimit)
    {
        Master.UnitAttr.SetValue(EAttrType.HpLimitAdd, Master.UnitAttr.GetValue(EAttrType.HpLimitAdd) + hpLimit);
        _addedHpLimit += hpLimit;
    }

    /// <summary>Healing fills the health as if the skill had added none; the first reinforcement lets a part of the rest through.</summary>
    private void OnBeHurtStage1(DamageInfo damage)
    {
        if (damage.DamageValue < 0 || damage.Attacker is null or { UnitType: EUnitType.ENatual }) return;
        int room = Master.UnitAttr.GetValue(EAttrType.HpLimit) - _addedHpLimit - Master.UnitAttr.GetValue(EAttrType.Hp);
        if (room >= damage.DamageValue) return;
        int healed = CMath.Max(room, 0);
        int share = Learned(1) is { } row ? 1000 - row.BuffArgs[0] : 0;
        damage.DamageValue = healed + Ratio.Of(damage.DamageValue - healed, share);
    }

    private void OnEnterArea(BaseArea area)
    {
        if (area.Camp == Master.Camp && area.AreaType == EAreaType.EBorn) GiveBuff(Master, Learned(4));
    }

    private int CountUnitsWithin(int radius)
    {
        int count = 0;
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(Master.LogicPos, radius))
            if (unit != Master)
                count++;

        return count;
    }

    private void UpdateMagicNum(int count, int ratioOfOne)
    {
        if (count == _lastCount) return;
        int ratio = Master.UnitAttr.GetValue(EAttrType.DefMagicRatio) + (count - _lastCount) * ratioOfOne;
        Master.UnitAttr.SetValue(EAttrType.DefMagicRatio, ratio);
        _lastCount = count;
    }
}
