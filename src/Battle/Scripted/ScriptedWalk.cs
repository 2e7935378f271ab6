namespace Valley.Battle;

/// <summary>Finds the way to a goal and steers along it.</summary>
internal sealed class ScriptedWalk
{
    private const int PathAge = 1500;
    private const int PointReached = 600;
    private const int SmallTurn = 8;

    private readonly List<SVector3> _path = [];
    private SVector3 _place;
    private int _pathTime;
    private int _angle;

    public OperateData Choose(HeroEntity hero, ScriptedGoal goal)
    {
        if ((goal.Place - hero.LogicPos).magnitudeXz <= goal.Near) return Stop(hero);
        if (NextPoint(hero, goal) is not { } next) return Stop(hero);

        int angle = SVector3.SignedAngle(hero.BornForward, (next - hero.LogicPos).normalizedXz, SVector3.up);
        bool isOnTheWay = hero.GetCurrentState() == EFsmStateType.Move && CMath.Abs(angle - _angle) < SmallTurn;
        if (isOnTheWay) return default;
        _angle = angle;
        return new OperateData { Act = InputType.Move, Arg1 = angle };
    }

    private static OperateData Stop(HeroEntity hero) => hero.GetCurrentState() == EFsmStateType.Move
        ? new OperateData { Act = InputType.MoveEnd }
        : default;

    private SVector3? NextPoint(HeroEntity hero, ScriptedGoal goal)
    {
        if (_place != goal.Place || FrameSyncSys.time - _pathTime > PathAge) FindPath(hero, goal);
        while (_path.Count > 1 && (_path[0] - hero.LogicPos).magnitudeXz < PointReached) _path.RemoveAt(0);
        return _path.Count == 0 ? null : _path[0];
    }

    private void FindPath(HeroEntity hero, ScriptedGoal goal)
    {
        _place = goal.Place;
        _pathTime = FrameSyncSys.time;
        bool found = BattleScene.instance.PathFinding.CalculatePath(hero.LogicPos, goal.Place, _path, goal.Near, (byte)ObstacleType.All);
        if (found) _path.RemoveAt(0);
        else _path.Clear();
    }
}
