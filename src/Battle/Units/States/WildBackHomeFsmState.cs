/*
 * Walks a monster to its birth position, as adjusted by SamplePosition, and forces Idle when the
 * walk ends.
 */
using Valley.Foundation;

namespace Valley.Battle;

public sealed class WildBackHomeFsmState : BaseFsmState
{
    private readonly List<SVector3> _path = [];
    private int _wayHome;

    public override EFsmStateType StateType => EFsmStateType.BackHome;

    public override void OnEnter()
    {
        const byte AllObstacles = (byte)ObstacleType.All;
        PathFinding ways = BattleScene.instance.PathFinding;
        SVector3 home = Master.BornPos;
        ways.SamplePosition(ref home, Master.Radius, AllObstacles);
        // The state object is used again: without this, a failed path search would leave OnExit
        // with the number of an earlier walk.
        _wayHome = 0;
        if (ways.CalculatePath(Master.LogicPos, home, _path, 0, AllObstacles)) _wayHome = Walk.Along(Master, _path, OnEndMove);
        else Log.Error("野怪回泉水, 寻路失败!!!");
    }

    public override void OnExit() => Walk.Stop(Master, _wayHome);

    private void OnEndMove() => Master.ChangeState(EFsmStateType.Idle, true);
}
