using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Gathers points from enemies that die nearby. They raise the caster's greatest health, and enough of them bring it
/// back to life.
/// </summary>
[Skill((int)ESkillType.E20001)]
public sealed class Skill_Battle_20001(BaseEntity entity, Skillinfo skillInfoData) : BaseBattleActiveSkillCtrl(entity, skillInfoData)
{
    private const int FlightOfAPoint = 1000;

    private int _addBlood;
    private int _addHpLimit;
    private int _trigger;
    private int _mostAdded;
    private int _pool;
    private int _hpLimitAdd;
    private bool _isAttributeAdded;
    private int _added;

    public override void Init()
    {
        if (TakeCastBuff()?.BuffArgs is { Count: > 4 } args)
        {
            (_addBlood, _addHpLimit, _trigger, _mostAdded) = (args[0], args[1], args[2], args[4]);
            CastSkill(0, 0);
            LogPool();
        }
        else
        {
            Log.Error($"[策划]:技能{Id}, BuffIds字段配置错误");
        }
        base.Init();
    }

    public override void CastSpellSkill()
    {
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
            if (unit.Camp != Master.Camp)
                unit.SignalSet.OnDeath2Signal.AddListener(OnEnemyDeath);
        Master.SignalSet.OnDeathSignal.AddListener(OnOwnerDeath);
    }

    public override void ReinforceSkill1()
    {
        _mostAdded += m_lstBuffInfos[0]!.BuffArgs[0];
        LogPool();
    }

    public override void ReinforceSkill2()
    {
        _trigger += m_lstBuffInfos[1]!.BuffArgs[0];
        LogPool();
    }

    public override void ReinforceSkill3()
    {
        _addBlood += m_lstBuffInfos[2]!.BuffArgs[0];
        LogPool();
    }

    public override void ReinforceSkill5() => ChangeAttr();

    private void OnEnemyDeath(BaseEntity deader, BaseEntity? killer)
    {
        if (killer?.Camp != Master.Camp || deader.IsBuilding) return;
        if (!deader.Overlaps(Master.LogicPos, SkillRadius)) return;
        SendPoint(deader);
        _pool = CMath.Min(_mostAdded, _pool + _addBlood);
        ChangeHpLimitAdd();
    }

    private void OnOwnerDeath(BaseEntity? killer)
    {
        if (_pool >= _trigger)
        {
            _pool -= _trigger;
            ChangeHpLimitAdd();
            TimerFrameSys.instance.AddTimerAction(0, Master.Revive);
        }
        if (Learned(4) is { } row && FindNearestAlly() is { } ally) GiveBuff(ally, row);
    }

    private void ChangeHpLimitAdd()
    {
        int wanted = _addHpLimit * _pool;
        if (wanted == _hpLimitAdd) return;
        Master.UnitAttr.SetValue(EAttrType.HpLimitAdd, Master.UnitAttr.GetValue(EAttrType.HpLimitAdd) + wanted - _hpLimitAdd);
        _hpLimitAdd = wanted;
        LogPool();
        ChangeAttr();
    }

    /// <summary>While the pool is full enough, one attribute of the caster is higher.</summary>
    private void ChangeAttr()
    {
        if (Learned(5)?.BuffArgs is not { } args) return;
        bool isFull = _pool >= args[0];
        if (isFull == _isAttributeAdded) return;
        EAttrType type = (EAttrType)args[1];
        int value = Master.UnitAttr.GetValue(type);
        Master.UnitAttr.SetValue(type, isFull ? value + args[3] : value - _added);
        if (isFull) _added = Master.UnitAttr.GetValue(type) - value;
        _isAttributeAdded = isFull;
    }

    private BaseEntity? FindNearestAlly()
    {
        BaseEntity? nearest = null;
        long least = long.MaxValue;
        foreach (HeroEntity hero in BattleScene.instance.GetBattleCamp(Master.Camp)?.HeroEntities ?? [])
        {
            long distance = (hero.LogicPos - Master.LogicPos).sqrMagnitudeXz;
            if (hero.IsDie || distance >= least) continue;
            if (!hero.Overlaps(Master.LogicPos, SkillRadius)) continue;
            nearest = hero;
            least = distance;
        }
        return nearest;
    }

    /// <summary>The point flies from the dead unit to the caster.</summary>
    private void SendPoint(BaseEntity deader)
    {
        int effect = Stage.Effects.Show(SkillInfoData.SpecialEffect, new EffectPlace(null, Pos: deader.LogicPos), FlightOfAPoint);
        if (effect < 0)
            BDebug.LogError($"[策划]: SkillInfo表Id=[{Id}]的SpecialEffect加载失败, ResourceTration表 Id=[{SkillInfoData.SpecialEffect}]", LogType.UI);
        int speed = (Master.LogicPos - deader.LogicPos).magnitudeXz * 1000 / FlightOfAPoint;
        Stage.Effects.Move(effect, new EffectPlace(Master, EHangPoint.EBeHitPoint), speed);
        TimerFrameSys.instance.AddTimerAction(FlightOfAPoint, () => ShowBeHurtEffect(Master));
    }

    private void LogPool()
    {
        if (BDebug.IsOn(LogType.UI))
            BDebug.Log($"EntityId=[{Master.EntityId}], 精血初始状态: 精血累计值[{_pool}], 收集死亡加成值[{_addBlood}], " +
                       $"每点精血加成血量[{_addHpLimit}], 多少点触发效果[{_trigger}], 触发后减去[{_trigger}], 精血最大上限[{_mostAdded}], " +
                       $"精血已经增加的生命上限值[{_hpLimitAdd}]", LogType.UI);
    }
}
