namespace Valley.Battle;

/// <summary>Moves one unit along way points, one step a logic frame, and stops it where the ground ends.</summary>
public sealed class UnitMove(BaseEntity master)
{
    private const byte AllObstacles = (byte)ObstacleType.All;

    private readonly Queue<SVector3> m_quePath = new();
    private bool m_bIsMoving;
    private bool m_bChangeForward;
    private int m_nSpeed;
    private EMoveType m_eMoveType;
    private SVector3 m_sNextPosition;

    public BaseEntity Master { get; } = master;

    /// <summary>The number of the last move. Whoever began it, or comes back from a signal, asks whether it is still the one.</summary>
    public int CurMove { get; private set; }

    public bool Move(SVector3 sTargetPos, int nSpeed, bool bChangeForward, EMoveType eMoveType)
    {
        if (!CanMove(eMoveType) || SVector3.EqualsXz(sTargetPos, Master.LogicPos)) return false;

        m_quePath.Clear();
        m_quePath.Enqueue(sTargetPos);
        Begin(nSpeed, bChangeForward, eMoveType);
        return true;
    }

    public bool Move(List<SVector3> lstPath, int nSpeed, bool bChangeForward, EMoveType eMoveType)
    {
        if (!CanMove(eMoveType) || lstPath.Count == 0) return false;

        m_quePath.Clear();
        for (int i = 0; i < lstPath.Count; i++) m_quePath.Enqueue(lstPath[i]);
        Begin(nSpeed, bChangeForward, eMoveType);
        return true;
    }

    public void Stop()
    {
        if (!m_bIsMoving) return;

        m_nSpeed = 0;
        m_bIsMoving = false;
        m_eMoveType = EMoveType.ENone;
        Master.SignalSet.OnEndMoveSignal.Dispatch(Master.LogicPos);
    }

    /// <summary>Ends this move and no other.</summary>
    public void Stop(int move)
    {
        if (move == CurMove) Stop();
    }

    public void ChangeSpeed(int speed)
    {
        if (speed == m_nSpeed) return;

        m_nSpeed = speed;
        if (m_bIsMoving) TellView();
    }

    public bool CanMove(EMoveType type) => !IsNormalMove(type) || Master.UnitState.GetState(EUnitState.EMoveAbility);

    public bool CanStopMove() => Master.IsDie || (m_bIsMoving && IsNormalMove());

    public bool IsMoving() => m_bIsMoving;

    public bool IsNormalMove() => IsNormalMove(m_eMoveType);

    public static bool IsNormalMove(EMoveType type) => type is >= EMoveType.ENormal and <= EMoveType.ESystemIgnoreUnit;

    public void OnLogicFrame()
    {
        if (!m_bIsMoving) return;

        int move = CurMove;
        SVector3 delta = m_sNextPosition - Master.LogicPos;
        SVector3 step = delta.normalizedXz * m_nSpeed / 1000 * FrameSyncSys.LOGIC_FRAME_DELTA / 1000;
        bool isArriving = delta.sqrMagnitudeXz <= step.sqrMagnitudeXz;
        SVector3 next = isArriving ? m_sNextPosition : Master.LogicPos + step;
        if (CheckObstacle(next))
        {
            BattleScene.instance.PathFinding.GetReachablePosition(Master.LogicPos, ref next, true, AllObstacles);
            StepTo(next);
            Stop(move);
            return;
        }

        StepTo(next);
        if (!isArriving || !m_bIsMoving || move != CurMove) return;
        if (m_quePath.Count == 0) Stop();
        else ProcessNextPoint();
    }

    public void Clear() => m_quePath.Clear();

    private void Begin(int nSpeed, bool bChangeForward, EMoveType eMoveType)
    {
        int move = ++CurMove;
        m_bIsMoving = true;
        m_nSpeed = nSpeed;
        m_bChangeForward = bChangeForward;
        m_eMoveType = eMoveType;
        Master.EntityView.BeginMove(true, nSpeed);
        Master.SignalSet.OnBeginMoveSignal.Dispatch(Master.LogicPos);
        if (m_bIsMoving && move == CurMove) ProcessNextPoint();
    }

    private void ProcessNextPoint()
    {
        if (m_quePath.Count == 0) return;

        m_sNextPosition = m_quePath.Dequeue();
        if (m_bChangeForward)
            Master.SetForward((m_sNextPosition - Master.LogicPos).normalizedXz, false, EForwardType.EMove);
        TellView();
    }

    private void StepTo(SVector3 pos)
    {
        Master.UpdateLogicPos(pos);
        Master.SignalSet.OnMovingSignal.Dispatch(Master.LogicPos);
    }

    private void TellView()
    {
        int distance = (m_sNextPosition - Master.LogicPos).magnitudeXz;
        Master.EntityView.SetTargetPosition(m_sNextPosition, CMath.Div(distance * 1000, m_nSpeed));
    }

    private bool CheckObstacle(SVector3 next)
    {
        if (m_eMoveType is EMoveType.ESystemIgnoreUnit or EMoveType.EHurtMoveIgnoreAll or EMoveType.ESkillMoveIgnoreUnit)
            return false;

        Map map = BattleScene.instance.BattleMap;
        return map.GetCellByWorldPos(Master.LogicPos)?.IsObstacle(AllObstacles) == true || !map.IsReachable(next, AllObstacles);
    }
}
