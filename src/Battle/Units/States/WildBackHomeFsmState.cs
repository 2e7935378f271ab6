using Valley.Foundation;

namespace Valley.Battle;

public sealed class WildBackHomeFsmState : BaseFsmState
{
    private readonly List<SVector3> m_lstPath = [];
    private bool m_bIsFindPath;

    public override EFsmStateType StateType => EFsmStateType.BackHome;

    public override void OnEnter()
    {
        const byte AllObstacles = (byte)ObstacleType.All;
        PathFinding ways = BattleScene.instance.PathFinding;
        SVector3 home = Master.BornPos;
        ways.SamplePosition(ref home, Master.Radius, AllObstacles);
        m_bIsFindPath = ways.CalculatePath(Master.LogicPos, home, m_lstPath, 0, AllObstacles);
        if (m_bIsFindPath) Walk.Along(Master, m_lstPath);
        else Log.Error("野怪回泉水, 寻路失败!!!");
        Master.SignalSet.OnEndMoveSignal.AddListener(OnEndMove);
    }

    public override void OnFrame()
    {
    }

    public override void OnExit()
    {
        Master.SignalSet.OnEndMoveSignal.RemoveListener(OnEndMove);
        if (m_bIsFindPath) Walk.Stop(Master);
    }

    public override bool CanExit(BaseFsmState nextFsmState) => true;

    private void OnEndMove(SVector3 sPos) => Master.ChangeState(EFsmStateType.Idle, true);
}
