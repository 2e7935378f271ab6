namespace Valley.Battle;

/// <summary>Walks one step a frame in the direction of the last move operation.</summary>
public sealed class MoveFsmState : BaseFsmState
{
    private int _speed;
    private SVector3 _next;

    public override EFsmStateType StateType => EFsmStateType.Move;

    public override void OnEnter() => Master.EntityView.SetAnimation(Motions.Run);

    public override void OnFrame()
    {
        SVector3 direction = Master.FindDirection(Master.Arg1);
        _speed = Walk.ShowSpeed(Master);
        _next = Master.LogicPos + (direction * _speed / 1000 * FrameSyncSys.LOGIC_FRAME_DELTA / 1000);
        Master.UnitMove.Move(_next, _speed, true, EMoveType.ENormal);
    }

    public override void OnExit()
    {
        if (!Master.UnitMove.CanStopMove()) return;

        // Of a dead unit it may be a move that somebody else has ordered, who has to hear of its end.
        Master.UnitMove.Stop();
        Master.EntityView.EndMove(true, Master.LogicPos);
    }
}
