namespace Valley.Battle;

/// <summary>
/// Turns the player's touches into operations. Each comes back inside a frame and only then moves the hero, so that it
/// does so in the same frame for everybody.
/// </summary>
public sealed partial class InputSys
{
    /// <summary>What gave way to a stronger wish of its frame. A cast or the release of the stick would else be lost without a word.</summary>
    private readonly List<OperateData> _postponed = [];

    /// <summary>For the next logic frame, where only one can be told.</summary>
    private OperateData _waiting;
    private List<int> _excludeTypes = [];

    public static InputSys instance => MobaGameSys.instance.Input;

    public IOperation? GetMsgExecute { get; private set; }

    public HeroEntity? MainHeroEntity { get; private set; }

    /// <summary>The player holds his stick, whether the hero gets on or not.</summary>
    public bool IsWalking { get; private set; }

    public void SetMsgExecute(IOperation sink) => GetMsgExecute = sink;

    /// <summary>These operations do nothing in this battle.</summary>
    public void SetExcludeOrder(List<int> types) => _excludeTypes = types;

    public void SetMainHeroEntity(HeroEntity? hero) => MainHeroEntity = hero;

    public void ReqMove(int angle)
    {
        IsWalking = true;
        Request(InputType.Move, angle);
    }

    public void ReqEndMove()
    {
        IsWalking = false;
        Request(InputType.MoveEnd);
    }

    /// <summary>While the hero walks, an attack needs somebody worth it; else it would only stop him.</summary>
    public void ReqSkill(int index, int angle, int arg)
    {
        if (index == 0 && IsWalking && !HasAttackTarget()) return;
        Request(InputType.Attack + (byte)index, angle, arg);
    }

    public void ReqPassiveSkill(int index) => Request(InputType.Passive01 + (byte)index);

    public void ReqBattleSkill(int index) => Request(InputType.BattleSkill01 + (byte)index);

    public void ReqReinforceSkill(int index) => Request(InputType.ReinforceSkill01 + (byte)index);

    public void ReqUseProp() => Request(InputType.UseProp);

    public void ReqOrderCamp(int offset) => Request(InputType.OrderGather + (byte)offset);

    public void ReqUseFace(int faceId, int soundId) => Request(InputType.UseFace, faceId, soundId);

    /// <summary>Hands over what waits, stamped with the frame that is about to run.</summary>
    public void CollectInput()
    {
        if (_waiting.Act == InputType.None || GetMsgExecute?.HasRoomFor(_waiting.EntityId) == false) return;
        GetMsgExecute?.ReqOperate(FrameSyncSys.instance.CurFrame, _waiting);
        _waiting.Act = InputType.None;
        if (_postponed.Count == 0) return;
        _waiting = _postponed[0];
        _postponed.RemoveAt(0);
    }

    private void Request(InputType type, int arg1 = 0, int arg2 = 0)
    {
        if (MainHeroEntity is null) return;
        OperateData wish = new() { EntityId = MainHeroEntity.ServerId, Act = type, Arg1 = arg1, Arg2 = arg2 };
        if (GetMsgExecute is { TakesAll: true } server)
        {
            server.ReqOperate(FrameSyncSys.instance.CurFrame, wish);
            return;
        }
        if (_waiting.Act < type) (_waiting, wish) = (wish, _waiting);
        Postpone(wish);
    }

    /// <summary>A step is asked for again as long as the stick is held, and nobody can want the same thing twice in a frame.</summary>
    private void Postpone(OperateData wish)
    {
        if (wish.Act is InputType.None or InputType.Move || wish.Act == _waiting.Act) return;
        if (!_postponed.Exists(other => other.Act == wish.Act)) _postponed.Add(wish);
    }

    private bool HasAttackTarget()
    {
        if (MainHeroEntity is null) return false;
        foreach (BaseEntity target in MainHeroEntity.UnitSkill.FindTargets())
        {
            if (target.UnitType != EUnitType.EScarecrow) return true;
        }

        return false;
    }
}
