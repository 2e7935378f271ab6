namespace Valley.Battle;

/// <summary>Finds the way to a goal and steers along it.</summary>
internal sealed class ScriptedWalk
{
    private const int PathAge = 1500;
    private const int PointReached = 600;
    private const int SmallTurn = 8;
    private const int Elbow = 900;
    private const int PauseBetweenSteps = 600;

    private readonly List<SVector3> _path = [];
    private ScriptedGoal _goal;
    private SVector3 _place;
    private int _pathTime;
    private int _nextStep;
    private bool _isMakingRoom;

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

        _isMakingRoom = true;
        return Go(hero, away);
    }

    /// <summary>However seldom he looks up: where his way turns or ends, nobody runs on. A step aside leads off the way, and is finished.</summary>
    public OperateData KeepToWay(HeroEntity hero)
    {
        if (_isMakingRoom || hero.GetCurrentState() != EFsmStateType.Move || _path.Count == 0) return default;
        bool isAtTurn = ScriptedView.IsNear(hero, _path[0], PointReached) || ScriptedView.IsNear(hero, _goal.Place, _goal.Near);
        return isAtTurn ? Choose(hero, _goal) : default;
    }

    public OperateData Choose(HeroEntity hero, ScriptedGoal goal)
    {
        _goal = goal;
        _isMakingRoom = false;
        if ((goal.Place - hero.LogicPos).magnitudeXz <= goal.Near) return Stop(hero);
        if (NextPoint(hero, goal) is not { } next) return Stop(hero);

        return Go(hero, next - hero.LogicPos);
    }

    private static bool CanStep(HeroEntity hero) => hero.GetCurrentState() != EFsmStateType.Skill || hero.UnitSkill.CanBreakSkill();

    private static HeroEntity? FindCrowding(HeroEntity hero) =>
        BattleScene.instance.AllHeroEntities.Find(other => other != hero && !other.IsDie && (other.LogicPos - hero.LogicPos).magnitudeXz < Elbow);

    private OperateData Go(HeroEntity hero, SVector3 way)
    {
        int angle = SVector3.SignedAngle(hero.BornForward, way.normalizedXz, SVector3.up);
        bool isOnTheWay = hero.GetCurrentState() == EFsmStateType.Move && CMath.Abs(angle - hero.Arg1) < SmallTurn;
        if (isOnTheWay) return default;
        return new OperateData { Act = InputType.Move, Arg1 = angle };
    }

    private static OperateData Stop(HeroEntity hero) => hero.GetCurrentState() == EFsmStateType.Move
        ? new OperateData { Act = InputType.MoveEnd }
        : default;

    private SVector3? NextPoint(HeroEntity hero, ScriptedGoal goal)
    {
        if (_place != goal.Place || FrameSyncSys.time - _pathTime > PathAge) FindPath(hero, goal);
        while (_path.Count > 1 && Sees(hero, _path[1])) _path.RemoveAt(0);
        return _path.Count == 0 ? null : _path[0];
    }

    private static bool Sees(HeroEntity hero, SVector3 point) =>
        BattleScene.instance.PathFinding.GetBarrier(hero.LogicPos, point, ObstacleType.All) is null;

    private void FindPath(HeroEntity hero, ScriptedGoal goal)
    {
        _place = goal.Place;
        _pathTime = FrameSyncSys.time;
        // Whoever is just behind a wall is too far: better homewards than to stand and stare at him.
        bool found = Leads(goal.Place, goal.Near) || (goal.Target is HeroEntity && Leads(hero.BornPos, near: 0));
        if (found) _path.RemoveAt(0);
        else _path.Clear();

        bool Leads(SVector3 place, int near) => BattleScene.instance.PathFinding.CalculatePath(hero.LogicPos, place, _path, near, (byte)ObstacleType.All);
    }
}
