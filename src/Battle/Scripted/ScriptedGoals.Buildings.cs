namespace Valley.Battle;

/// <summary>What a scripted hero does for his side's buildings, and against the enemy's.</summary>
internal sealed partial class ScriptedGoals
{
    public const int HalfTheWay = 47000;
    public const int AtBuilding = 4000;

    private const int LevelForSieges = 4;
    private const int SafeDistance = 11000;
    private const int BeforeTheBase = 15000;
    private const int Together = 16000;
    private const int AroundTower = 8000;
    private const int DegreesOfAStretch = 100;
    private const int Rest = 600;

    private int _round;

    /// <summary>Null while nothing can happen to it, or he can't help.</summary>
    public static ScriptedGoal? SaveBase(HeroEntity hero) =>
        ScriptedView.Of(hero) is { } view && ScriptedView.IsOpen(view.Own) ? DefendBase(view) : null;

    private static ScriptedGoal? DefendBase(ScriptedView view) => BaseAlarm.Of(view.Own) is { } alarm && alarm.Calls(view) ? Strike(alarm.Intruder) : null;

    /// <summary>A blow fells a base by now: whoever comes first wins, and nobody stops for a fight on the way.</summary>
    private static ScriptedGoal? Storm(ScriptedView view)
    {
        if (!ScriptedView.IsLast || !ScriptedView.IsOpen(view.Enemy) || view.Enemy.MainTowerEntity is not { } target) return null;
        return Siege(target) with { IsHurried = !view.IsNear(target.LogicPos, SafeDistance) };
    }

    /// <summary>A won fight is the moment for the enemy's base: its heroes are not there to defend it.</summary>
    private static ScriptedGoal? FinishOff(ScriptedView view)
    {
        if (!view.IsGrown || !view.IsAhead || !ScriptedView.IsOpen(view.Enemy) || ScriptedView.IsCovered(view.Enemy)) return null;
        return view.Enemy.MainTowerEntity is { } target ? Siege(target) : null;
    }

    /// <summary>
    /// Late in the battle a side only defends its first tower: with it falls the cover of the base. But nobody leaves a person
    /// alone who defends one.
    /// </summary>
    private static ScriptedGoal? DefendTower(ScriptedView view)
    {
        bool isGivenUp = ScriptedView.IsOverdue || (ScriptedView.IsLate && ScriptedView.IsOpen(view.Own));
        foreach (TowerEntity tower in view.Own.TowerEntities)
        {
            if (tower.IsDie || !view.IsNear(tower.LogicPos, HalfTheWay) || (isGivenUp && !view.HasPersonAt(tower.LogicPos))) continue;
            if (ScriptedView.FindHeroAt(tower.LogicPos, SafeDistance, view.Enemy) is { } intruder) return Strike(intruder);
        }

        return null;
    }

    /// <summary>The point opens again when the last of them has fallen.</summary>
    private ScriptedGoal? BreakAttackTowers(ScriptedView view) =>
        view.Level >= LevelForSieges && !view.IsBehind && FindNearestToHome(view.Own, view.Enemy.AtkTowerEntities) is { } tower ? GoTogether(view, tower) : null;

    /// <summary>
    /// A side attacks when nobody is missing, or more of the enemy are: whoever goes one by one dies one by one. Late in the
    /// battle as many are enough, or both sides would wait for their dead again and again. In the end a person's friends attack
    /// whenever they needn't defend.
    /// </summary>
    private ScriptedGoal Besiege(ScriptedView view)
    {
        bool canWin = view.IsAhead || view.IsWhole || (ScriptedView.IsLate && !view.IsBehind) || (ScriptedView.IsOverdue && view.HasPeople);
        return view.Level >= LevelForSieges && canWin && FindSiegeTarget(view) is { } target ? GoTogether(view, target) : StayReady(view);
    }

    /// <summary>Until his side can attack he helps and hunts; late in the battle the machine's own sides gather instead.</summary>
    private ScriptedGoal StayReady(ScriptedView view) =>
        (ScriptedView.IsLate && !view.HasPeople ? null : Help(view)) ?? (ScriptedView.IsLate ? null : Hunt(view)) ?? TakePoint(view) ?? Patrol(view);

    /// <summary>Around the tower that stands farthest out. Whoever stands has come to the end of a stretch, or there is no way.</summary>
    private ScriptedGoal Patrol(ScriptedView view)
    {
        BaseEntity? shelter = view.Own.TowerEntities.FindLast(static tower => !tower.IsDie) ?? (BaseEntity?)view.Own.MainTowerEntity;
        if (view.Hero.GetCurrentState() == EFsmStateType.Idle) _round += DegreesOfAStretch;
        _nextChoice = FrameSyncSys.time + Rest;
        return new ScriptedGoal(shelter is null ? view.Hero.BornPos : PostAt(view.Hero, shelter.LogicPos, AroundTower, _round), AtPost);
    }

    /// <summary>Nobody attacks a building alone while friends are still on their way. People may have plans of their own: nobody waits for them.</summary>
    private ScriptedGoal GoTogether(ScriptedView view, BaseEntity target)
    {
        int distance = (target.LogicPos - view.Hero.LogicPos).magnitudeXz;
        bool isAlone = distance > SafeDistance
            && view.Own.HeroEntities.Exists(friend => !friend.IsDie && ScriptedSeats.Current.Has(friend) && !ScriptedView.IsNear(friend, target.LogicPos, distance + Together));
        return isAlone ? StayReady(view) : Siege(target);
    }

    private static ScriptedGoal? JoinAttack(ScriptedView view)
    {
        TowerEntity? target = view.Enemy.TowerEntities.Find(tower =>
            !tower.IsDie && view.IsNear(tower.LogicPos, HuntingGround) && view.HasPersonAt(tower.LogicPos) && view.IsFair(tower.LogicPos));
        return target is null ? null : Siege(target);
    }

    private static ScriptedGoal Siege(BaseEntity building) => new(building.LogicPos, AtBuilding, building);

    /// <summary>The towers first, from the outer to the inner; a base that none of them covers any more is next.</summary>
    private static BaseEntity? FindSiegeTarget(ScriptedView view)
    {
        bool isBaseNext = ScriptedView.IsOpen(view.Enemy) && (ScriptedView.IsLate || (view.IsGrown && !ScriptedView.IsCovered(view.Enemy)));
        return (isBaseNext ? null : FindNearestToHome(view.Own, view.Enemy.TowerEntities)) ?? view.Enemy.MainTowerEntity;
    }

    private static BaseEntity? FindNearestToHome(BattleCamp own, IEnumerable<BaseEntity> towers)
    {
        BaseEntity? nearest = null;
        SVector3 home = own.BornArea?.LogicPos ?? SVector3.zero;
        foreach (BaseEntity tower in towers)
        {
            if (tower.IsDie) continue;
            if (nearest is null || (tower.LogicPos - home).sqrMagnitudeXz < (nearest.LogicPos - home).sqrMagnitudeXz) nearest = tower;
        }

        return nearest;
    }
}
