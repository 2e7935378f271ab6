using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// An effect that one unit put on another, or on itself. Each is an object of its own and ends once: whoever keeps it
/// asks <see cref="IsEnd"/>.
/// </summary>
public abstract partial class BaseBuff
{
    /// <summary>A row with a negative time lasts until somebody removes the buff.</summary>
    private const int Lasting = int.MaxValue;

    public readonly BuffSignalSet SignalSet = new();

    private readonly BattleListeners _listeners = new();
    private int _timeLeft;
    private List<int>? _stateUids;

    public EBuffType BuffType { get; set; }
    public Buffinfo BuffInfo { get; set; } = null!;

    /// <summary>The unit that gave the buff.</summary>
    public BaseEntity Creater { get; set; } = null!;

    /// <summary>The unit that carries it.</summary>
    public BaseEntity Owner { get; set; } = null!;

    public bool IsEnd { get; set; }
    public int Uid { get; set; }
    public int BuffId { get; set; }
    public int GroupId { get; set; }
    public int BuffStack { get; set; }
    public int BuffInterval { get; set; }
    public int BuffLevel { get; set; }
    public EBuffGain BuffGain { get; set; }

    /// <summary>What is left of its time, in ms.</summary>
    public int BuffTime => _timeLeft;

    /// <summary>The arguments of the row at the buff's level.</summary>
    public List<int> Args { get; } = [];

    /// <summary>The abilities that the buff takes away while it runs.</summary>
    public IReadOnlyList<int> States { get; set; } = [];

    /// <summary>The unit types that the buff reaches, as one mask.</summary>
    public int TargetType2()
    {
        int mask = 0;
        if (BuffInfo.buffTargetType is not { } types) return mask;
        for (int i = 0; i < types.Count; i++) mask |= types[i];
        return mask;
    }

    public void Init(int uid, Buffinfo data, BaseEntity creator, BaseEntity owner)
    {
        Uid = uid;
        BuffInfo = data;
        BuffId = data.Id;
        GroupId = data.GroupId;
        BuffType = (EBuffType)data.BuffType;
        BuffStack = 1;
        BuffGain = (EBuffGain)data.IsGainBuff;
        BuffLevel = data.BuffLevel;
        BuffInterval = data.BuffInterval;
        Creater = creator;
        Owner = owner;
        ScaleByLevel(data);
        ListenForEnd();
        IsEnd = false;
    }

    public void Execute()
    {
        ShowEffect();
        OnExecute();
    }

    public void AddStack()
    {
        if (BuffInfo.BuffMaxStack > BuffStack) BuffStack++;
    }

    public void End()
    {
        if (IsEnd) return;
        IsEnd = true;
        OnEnd();
        if (BDebug.IsOn(LogType.UI))
            BDebug.Log($"移除Buff: Uid=[{Uid}], BuffId=[{BuffId}], BuffType=[{BuffType}] BuffTime={BuffInfo.BuffTime}, Buff描述{BuffInfo.sss1}",
                "white", LogType.UI);
        SignalSet.OnBuffEndSignal.Dispatch();
        SignalSet.OnBuffEnd2Signal.Dispatch(this);
        SignalSet.Clear();
    }

    /// <summary>Whether a buff of this row would beat this one. The same row at the same level does not.</summary>
    public bool IsMaxEffect(Buffinfo buffInfo) =>
        BuffInfo.Id == buffInfo.Id ? BuffLevel < buffInfo.BuffLevel : MaxEffect(buffInfo);

    public void OnLogicFrame()
    {
        if (IsEnd) return;
        _timeLeft -= FrameSyncSys.LOGIC_FRAME_DELTA;
        if (_timeLeft > 0) OnBuffLogicFrame();
        else RemoveSelf();
    }

    public virtual bool MaxEffect(Buffinfo buffInfo) => true;

    /// <summary>Work of every frame in which time is left.</summary>
    public virtual void OnBuffLogicFrame() { }

    public virtual void OnExecute()
    {
        if (IsEnd) return;
        Owner.UnitState.RegisterChangeState(States, out _stateUids);
        SignalSet.BuffExecuteSignal.Dispatch();
    }

    public virtual void OnEnd()
    {
        _listeners.Clear();
        if (_stateUids is not null) Owner.UnitState.ResetChangeState(States, _stateUids);
        _stateUids = null;
        HideEffect();
    }

    public void RemoveSelf()
    {
        if (!IsEnd) BuffManager.instance.RemoveBuff(Owner, this);
    }

    /// <summary>Hears the signal until the buff ends.</summary>
    protected void Listen<THandler>(BaseSignal<THandler> signal, THandler handler) where THandler : Delegate =>
        _listeners.Add(signal, handler);

    /// <summary>Hurts with a negative value and heals with a positive one.</summary>
    protected static void Change(BaseEntity? from, BaseEntity to, int value, EDamageType type = EDamageType.EReal) =>
        UnitAttrMediator.DamageHandle(DamageInfo.Get(from, to, type, value));

    /// <summary>A row of its own for a buff that this one gives, at the level of this one.</summary>
    protected Buffinfo? GetChildRow(int buffId)
    {
        Buffinfo? row = TableBattleTool.GetBuffInfoDataById(buffId);
        if (row is not null) row.BuffLevel = BuffInfo.BuffLevel;
        return row;
    }

    /// <summary>The living units of the owner's camp around it that the buff reaches, itself included.</summary>
    protected void FindOwnUnits(List<BaseEntity> found, int radius)
    {
        found.Clear();
        int mask = TargetType2();
        foreach (BaseEntity unit in BattleScene.instance.LivingWithin(Owner.LogicPos, radius))
            if (unit.Camp == Owner.Camp && unit.IsOneOf(mask))
                found.Add(unit);
    }

    protected static bool IsWeaker(long own, long other) => CMath.Abs(own) < CMath.Abs(other);

    private void ScaleByLevel(Buffinfo data)
    {
        int extra = data.BuffLevel > 1 ? data.BuffLevel - 1 : 0;
        Args.Clear();
        for (int i = 0; i < data.BuffArgs.Count; i++)
            Args.Add(data.BuffArgs[i] + (i < data.AddBuffArgs?.Count ? extra * data.AddBuffArgs[i] : 0));

        _timeLeft = data.BuffTime < 0 ? Lasting : data.BuffTime;
        if (data.BuffTime < 1) return;
        long time = data.BuffTime + (long)extra * data.AddBuffTime;
        _timeLeft = time > Lasting ? Lasting : (int)time;
    }
}
