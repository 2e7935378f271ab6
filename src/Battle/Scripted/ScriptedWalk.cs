namespace Valley.Battle;

/// <summary>Finds the way to a goal and steers along it.</summary>
internal sealed class ScriptedWalk
{
    private const int PathAge = 1500;
    private const int PointReached = 600;
    private const int SmallTurn = 8;
    private const int Elbow = 900;
    private const int PauseBetweenSteps = 600;
    private const int StuckAfter = 700;

    private readonly List<SVector3> _path = [];
    private SVector3 _place;
    private int _pathTime;
    private int _angle;
    private int _nextStep;
    private SVector3 _lastPlace;
    private int _movedAt;

    /// <summary>
    /// A step to the side for whoever stands in somebody: two in one spot can't be told apart. He steps across the way to
    /// his target, so that it stays in reach.
    /// </summary>
    public OperateData MakeRoom(HeroEntity hero, BaseEntity? target)
    {
        if (FrameSyncSys.time < _nextStep || !CanStep(hero) || FindCrowding(hero) is not { } other) return default;
        _nextStep = FrameSyncSys.time + PauseBetweenSteps;
        SVector3 away = hero.LogicPos - other.LogicPos;
        if (target is not null && target != other)
        {
            SVector3 across = SVector3.Cross(SVector3.up, (target.LogicPos - hero.LogicPos).normalizedXz) / 1000;
            long side = SVector3.Dot(across, away);
            away = side > 0 || (side == 0 && hero.EntityId > other.EntityId) ? across : -across;
        }
        else if (away.sqrMagnitudeXz == 0)
        {
            away = hero.EntityId > other.EntityId ? SVector3.right : SVector3.left;
        }

        return Go(hero, away);
    }

    public OperateData Choose(HeroEntity hero, ScriptedGoal goal)
    {
        if ((goal.Place - hero.LogicPos).magnitudeXz <= goal.Near) return Stop(hero);
        if (NextPoint(hero, goal) is not { } next) return Stop(hero);

        // The way to a building ends in a cell that may lie a step too far off.
        SVector3 way = SVector3.EqualsXz(next, hero.LogicPos) ? goal.Place - next : next - hero.LogicPos;
        return Go(hero, IsStuck(hero) ? Aside(way) : way);
    }

    /// <summary>Ways lead close by corners, and some catch him there.</summary>
    private bool IsStuck(HeroEntity hero)
    {
        bool hasMoved = hero.GetCurrentState() != EFsmStateType.Move || (hero.LogicPos - _lastPlace).magnitudeXz > PointReached;
        if (hasMoved) (_lastPlace, _movedAt) = (hero.LogicPos, FrameSyncSys.time);
        return FrameSyncSys.time - _movedAt > StuckAfter;
    }

    /// <summary>Each second to the other side.</summary>
    private static SVector3 Aside(SVector3 way) => SVector3.Cross(SVector3.up, way.normalizedXz) / (FrameSyncSys.time / 1000 % 2 == 0 ? 1000 : -1000);

    private static bool CanStep(HeroEntity hero) => hero.GetCurrentState() != EFsmStateType.Skill || hero.UnitSkill.CanBreakSkill();

    private static HeroEntity? FindCrowding(HeroEntity hero) =>
        BattleScene.instance.AllHeroEntities.Find(other => other != hero && !other.IsDie && (other.LogicPos - hero.LogicPos).magnitudeXz < Elbow);

    private OperateData Go(HeroEntity hero, SVector3 way)
    {
        int angle = SVector3.SignedAngle(hero.BornForward, way.normalizedXz, SVector3.up);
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
