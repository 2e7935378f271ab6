namespace Valley.Battle;

/// <summary>A unit of the battle: who it is, where it stands, and the components that make it live.</summary>
public abstract partial class BaseEntity : ILogicFrame
{
    private static readonly EBuffType[] _invincible = [EBuffType.EInvincible];

    private readonly MoveData _moveData = new();

    /// <param name="states">What this kind of unit can do, always in the same order.</param>
    protected BaseEntity(int entityId, EUnitType unitType, ECamp camp, SVector3 pos, SVector3 forward, params BaseFsmState[] states)
    {
        EntityId = entityId;
        Camp = camp;
        UnitType = unitType;
        BornPos = pos;
        BornForward = forward;
        UnitAttr = new UnitAttr(this);
        UnitBuff = new UnitBuff(this);
        UnitSkill = new UnitSkill(this);
        UnitFsm = new UnitFsm(this);
        UnitMove = new UnitMove(this);
        UnitState = new UnitState(this);
        foreach (BaseFsmState state in states)
        {
            state.Init(this);
            UnitFsm.AddState(state);
        }
    }

    public EntitySignalSet SignalSet { get; } = new();

    public UnitAttr UnitAttr { get; }

    public UnitBuff UnitBuff { get; }

    public UnitSkill UnitSkill { get; }

    public UnitFsm UnitFsm { get; }

    public UnitMove UnitMove { get; }

    public UnitState UnitState { get; }

    public IEntityView EntityView { get; private set; } = NoView.Instance;

    public int EntityId { get; }

    public EUnitType UnitType { get; }

    public ECamp Camp { get; }

    public SVector3 BornPos { get; }

    public SVector3 BornForward { get; }

    /// <summary>Row of the unit's table.</summary>
    public int TemplateId { get; private set; }

    /// <summary>The player to whom a hero belongs.</summary>
    public int ServerId { get; private set; }

    public int SkinId { get; private set; }

    public string? NickName { get; private set; }

    /// <summary>How far beyond its normal attack the unit notices others, mm.</summary>
    public int DetectOffset { get; set; } = 2000;

    public int Radius { get; set; } = 500;

    /// <summary>Towers and bases. What a hero puts up is none.</summary>
    public bool IsBuilding => IsOneOf(UnitTypeTool.TowerUnitType);

    /// <summary>Direction of the last move request in degrees from the born forward.</summary>
    public int Arg1 { get; private set; }

    public int Arg2 { get; private set; }

    public BaseEntity? TargetEntity { get; set; }

    /// <summary>The unit's place. Setting it tells the listeners; the view is told by <see cref="SetLogicPos"/>.</summary>
    public SVector3 LogicPos
    {
        get;
        set
        {
            field = value;
            SignalSet.OnMoveToSignal.Dispatch(value);
            SignalSet.OnMoveTo2Signal.Dispatch(this, value);
        }
    }

    /// <summary>Whether a part of it stands in a circle on the ground. A touch does not count.</summary>
    public bool Overlaps(SVector3 middle, int radius) => CPhysics.CheckCircleAndCircle(LogicPos, Radius, middle, radius);

    /// <summary>Whether its kind is in a mask of kinds, as the tables write them.</summary>
    public bool IsOneOf(int unitTypes) => ((int)UnitType & unitTypes) != 0;

    public void SetEntityView(IEntityView view) => EntityView = view;

    public void SetAtkTargetEntity(BaseEntity? target) => TargetEntity = target;

    /// <summary>Puts the unit there at once, model included.</summary>
    public void SetLogicPos(SVector3 pos)
    {
        LogicPos = pos;
        EntityView.SetPosition(pos);
    }

    /// <summary>One step of a move; the view glides after it by itself.</summary>
    public void UpdateLogicPos(SVector3 pos) => LogicPos = pos;

    public virtual void Transmit(SVector3 pos) => SetLogicPos(pos);

    public virtual void InitAttr(AttrData data)
    {
        TemplateId = data.TemplateId;
        SkinId = data.SkinId;
        ServerId = data.ServerId;
        NickName = data.NickName;
        if (data.AttackSpeed <= 0) data.AttackSpeed = 1000;

        UnitAttr.SetValue(EAttrType.HpLimitInitial, data.Hp);
        UnitAttr.SetValue(EAttrType.AtkPhysicInitial, data.Attack);
        UnitAttr.SetValue(EAttrType.DefPhysicInitial, data.DefensePhysical);
        UnitAttr.SetValue(EAttrType.DefMagicInitial, data.DefenseMagic);
        UnitAttr.SetValue(EAttrType.AtkSpeedInitial, data.AttackSpeed);
        UnitAttr.SetValue(EAttrType.KilledExpInitial, data.KilledExp);
        UnitAttr.SetValue(EAttrType.HpLimitUp, data.BattleHpUp);
        UnitAttr.SetValue(EAttrType.AtkPhysicUp, data.BattleAttackUp);
        UnitAttr.SetValue(EAttrType.DefPhysicUp, data.BattleDefPhysicalUp);
        UnitAttr.SetValue(EAttrType.DefMagicUp, data.BattleDefMagicUp);
        UnitAttr.SetValue(EAttrType.AtkSpeedUp, data.BattleAttackSpeedUp);
        UnitAttr.SetValue(EAttrType.KilledExpUp, data.BattleKilledExUp);
        UnitAttr.SetValue(EAttrType.Level, 1);
        UnitAttr.SetValue(EAttrType.Hp, UnitAttr.GetValue(EAttrType.HpLimit));
        // A hero has this speed from his first level already; the levels of others bring none.
        UnitAttr.SetValue(EAttrType.MoveSpeedBase, data.MoveSpeed);
        UnitAttr.SetValue(EAttrType.RebornTime, data.RebornTime);

        AddSkill(0, data.SkillId1);
        AddSkill(1, data.SkillId2);
        AddSkill(2, data.SkillId3);
        AddSkill(4, data.SkillId5);
    }

    public virtual void OnLogicFrame()
    {
        UnitFsm.OnLogicFrame();
        UnitBuff.OnLogicFrame();
        UnitSkill.OnLogicFrame();
        UnitMove.OnLogicFrame();
        UpdateRotate();
        UpdateReborn();
    }

    public virtual bool CanBeHurt(DamageInfo info) => !IsDie && !UnitBuff.HasBuff(_invincible);

    public virtual bool CanBeMove() => true;

    public bool ChangeState(EFsmStateType type, bool force)
    {
        EFsmStateType old = GetCurrentState();
        if (!UnitFsm.ChangeState(type, force)) return false;

        SignalSet.OnChangeStateSignal.Dispatch(old, type);
        return true;
    }

    public EFsmStateType GetCurrentState() => UnitFsm.CurEFsmStateType;

    /// <summary>A move request: a direction in degrees from the born forward. Listeners may turn it another way.</summary>
    public void Move(int arg1, int arg2)
    {
        _moveData.Arg1 = arg1;
        _moveData.Arg2 = arg2;
        SignalSet.OnSetMoveDirSignal.Dispatch(_moveData);
        Arg1 = _moveData.Arg1;
        Arg2 = _moveData.Arg2;
        ChangeState(EFsmStateType.Move, false);
    }

    public void MoveEnd() => ChangeState(EFsmStateType.Idle, false);

    /// <summary>The battle is over: nothing will move the picture any more.</summary>
    public virtual void ClearView() => EntityView.Clear();

    public override int GetHashCode() => EntityId;

    private void AddSkill(int slot, int skillId)
    {
        if (skillId <= 0 || TableBattleTool.GetSkillInfoDataById(skillId) is not { } row) return;

        UnitSkill.AddSkill(slot, SkillManager.Inst.CreateSkill(this, row));
    }
}
