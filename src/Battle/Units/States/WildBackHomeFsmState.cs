using Valley.Foundation;

namespace Valley.Battle;

public sealed class WildBackHomeFsmState : BaseFsmState
{
    private readonly List<SVector3> _lstPath = [];
    private bool _bIsFindPath;

    public override EFsmStateType StateType => EFsmStateType.BackHome;

    public override void OnEnter()
    {
        const byte AllObstacles = (byte)ObstacleType.All;
        PathFinding ways = BattleScene.instance.PathFinding;
        SVector3 home = Master.BornPos;
        ways.SamplePosition(ref home, Master.Radius, AllObstacles);
        _bIsFindPath = ways.CalculatePath(Master.LogicPos, home, _lstPath, 0, AllObstacles);
        if (_bIsFindPath) Walk.Along(Master, _lstPath);
        else Log.Error("野怪回泉水, 寻路失败!!!");
        Master.SignalSet.OnEndMoveSignal.AddListener(OnEndMove);
    }

    public override void OnFrame()
    {
    }

    public override void OnExit()
    {
        Master.SignalSet.OnEndMoveSignal.RemoveListener(OnEndMove);
        if (_bIsFindPath) Walk.Stop(Master);
    }

    public override bool CanExit(BaseFsmState nextFsmState) => true;

    private void OnEndMove(SVector3 sPos) => Master.ChangeState(EFsmStateType.Idle, true);
}
