namespace Valley.Battle;

/// <summary>Moves one unit along way points, one step a logic frame, and stops it where the ground ends.</summary>
public sealed partial class UnitMove(BaseEntity master)
{
    private const byte AllObstacles = (byte)ObstacleType.All;
    private const int WayOut = 5000;

    private readonly Queue<SVector3> _path = new();
    private bool _isMoving;
    private bool _facesItsWay;
    private int _speed;
    private EMoveType _moveType;
    private bool _ignoresObstacles;
    private SVector3 _next;
    private SVector3 _lastFree = master.BornPos;
    private Action? _onEnd;

    /// <summary>
    /// Thousandths of a millimetre that the last step lost by rounding. The next one makes up for them, or a long way would
    /// end at a corner that it only passes.
    /// </summary>
    private SVector3 _rest;

    public BaseEntity Master { get; } = master;

    /// <summary>The number of the last move: whoever comes back from a signal asks whether it is still the one.</summary>
    public int CurMove { get; private set; }

    /// <summary>Where he stands, or stood before he flew over an obstacle.</summary>
    private SVector3 Footing => IsFree(Master.LogicPos) ? Master.LogicPos : _lastFree;

    /// <param name="onEnd">
    /// Told once, when this move is over: at its goal, before an obstacle, stopped by somebody else, or because another
    /// takes its place.
    /// </param>
    public bool Move(SVector3 sTargetPos, int nSpeed, bool bChangeForward, EMoveType eMoveType, Action? onEnd = null)
    {
        if (!CanMove(eMoveType) || SVector3.EqualsXz(sTargetPos, Master.LogicPos)) return false;

        _path.Clear();
        _path.Enqueue(sTargetPos);
        Begin(nSpeed, bChangeForward, eMoveType, onEnd);
        return true;
    }

    /// <inheritdoc cref="Move(SVector3, int, bool, EMoveType, Action)"/>
    public bool Move(List<SVector3> lstPath, int nSpeed, bool bChangeForward, EMoveType eMoveType, Action? onEnd = null)
    {
        if (!CanMove(eMoveType) || lstPath.Count == 0) return false;

        _path.Clear();
        for (int i = 0; i < lstPath.Count; i++) _path.Enqueue(lstPath[i]);
        Begin(nSpeed, bChangeForward, eMoveType, onEnd);
        return true;
    }

    public void Stop()
    {
        if (!_isMoving) return;

        Action? onEnd = _onEnd;
        _onEnd = null;
        _speed = 0;
        _isMoving = false;
        _moveType = EMoveType.ENone;
        Master.SignalSet.OnEndMoveSignal.Dispatch(Master.LogicPos);
        onEnd?.Invoke();
    }

    /// <summary>Ends this move and no other. It is for whoever ordered it: he isn't told what he does himself.</summary>
    public void Stop(int move)
    {
        if (move != CurMove) return;

        _onEnd = null;
        Stop();
    }

    public bool CanMove(EMoveType type) => !IsNormalMove(type) || Master.UnitState.GetState(EUnitState.EMoveAbility);

    public bool CanStopMove() => Master.IsDie || (_isMoving && IsNormalMove());

    public bool IsMoving() => _isMoving;

    public bool IsNormalMove() => IsNormalMove(_moveType);

    public static bool IsNormalMove(EMoveType type) => type is >= EMoveType.ENormal and <= EMoveType.ESystemIgnoreUnit;

    /// <summary>
    /// No sudden move leads out of a fence: whoever jumps, flies, is pulled or takes a portal comes only where he could
    /// also walk.
    /// </summary>
    public bool CanComeTo(SVector3 place) => BattleScene.instance.PathFinding.HasWay(Footing, place, AllObstacles);

    public void OnLogicFrame()
    {
        _lastFree = Footing;
        if (!_isMoving) return;

        int move = CurMove;
        SVector3 next = NextPlace();
        bool isBarred = !_ignoresObstacles && StopBeforeObstacle(ref next);
        bool isArriving = SVector3.EqualsXz(next, _next);
        StepTo(next);
        if (!_isMoving || move != CurMove) return;
        if (isBarred || (isArriving && _path.Count == 0)) Stop();
        else if (isArriving) ProcessNextPoint();
    }

    private void Begin(int nSpeed, bool bChangeForward, EMoveType eMoveType, Action? onEnd)
    {
        int move = ++CurMove;
        Action? onReplaced = _onEnd;
        _onEnd = onEnd;
        _isMoving = true;
        _speed = nSpeed;
        _facesItsWay = bChangeForward;
        _moveType = eMoveType;
        onReplaced?.Invoke();
        if (!_isMoving || move != CurMove) return;

        Master.EntityView.BeginMove(true, nSpeed);
        Master.SignalSet.OnBeginMoveSignal.Dispatch(Master.LogicPos);
        if (IsNormalMove()) Master.SignalSet.OnMoveSignal.Dispatch();
        if (_isMoving && move == CurMove) ProcessNextPoint();
    }

    private void ProcessNextPoint()
    {
        if (_path.Count == 0) return;

        _next = _path.Dequeue();
        _rest = SVector3.zero;
        _ignoresObstacles = IgnoresObstacles(_moveType) && CanComeTo(_next);
        if (_facesItsWay) Master.SetForward((_next - Master.LogicPos).normalizedXz, false);
        TellView();
    }

    /// <summary>Only a throw changes the height, and the goal may be the place of somebody who is in the air.</summary>
    private void StepTo(SVector3 pos)
    {
        pos.y = Master.LogicPos.y;
        Master.UpdateLogicPos(pos);
        Master.SignalSet.OnMovingSignal.Dispatch(Master.LogicPos);
    }

    private void TellView()
    {
        int distance = (_next - Master.LogicPos).magnitudeXz;
        Master.EntityView.SetTargetPosition(_next, CMath.Div(distance * 1000, _speed));
    }

    private SVector3 NextPlace()
    {
        SVector3 way = _next - Master.LogicPos;
        int step = _speed * FrameSyncSys.LOGIC_FRAME_DELTA;
        if (way.magnitudeXz * 1000L <= step) return _next;

        SVector3 exact = way.ScaleXz(step) + _rest;
        _rest = new SVector3(exact.x % 1000, 0, exact.z % 1000);
        return Master.LogicPos + exact / 1000;
    }

    /// <summary>Whether an obstacle bars the step. Whoever was thrown into an obstacle comes out on the side from which he came.</summary>
    private bool StopBeforeObstacle(ref SVector3 next)
    {
        PathFinding ways = BattleScene.instance.PathFinding;
        bool isBarred = !IsFree(next);
        isBarred |= ways.GetReachablePosition(_lastFree, ref next, true, AllObstacles);
        // He would stand in an obstacle that has risen around him until he dies.
        if (isBarred) ways.SamplePosition(ref next, WayOut, AllObstacles);
        return isBarred;
    }

    private static bool IgnoresObstacles(EMoveType type) =>
        type is EMoveType.ESystemIgnoreUnit or EMoveType.EHurtMoveIgnoreAll or EMoveType.ESkillMoveIgnoreUnit;

    private static bool IsFree(SVector3 place) => BattleScene.instance.BattleMap.IsReachable(place, AllObstacles);
}
