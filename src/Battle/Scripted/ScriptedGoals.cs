namespace Valley.Battle;

/// <summary>
/// What a scripted hero goes for: his own life, then his base, then what the map offers, then the enemy's buildings.
/// All three of a side see the same battle, so they mostly go together.
/// </summary>
internal sealed class ScriptedGoals(SeededRandom random, ScriptedTalent talent)
{
    private const int FleeBelow = 300;
    private const int GrownFleesBelow = 160;
    private const int HealedAbove = 850;
    private const int BaseInDanger = 16000;
    private const int HalfTheWay = 60000;
    private const int ShortDetour = 16000;
    private const int HuntingGround = 28000;
    private const int InSight = 15000;
    private const int InTheWay = 8000;
    private const int AtTheFight = 20000;
    private const int LevelForSieges = 5;
    private const int LevelForBases = 13;
    private const int AtBuilding = 4000;
    private const int AllOrNothing = 480000;
    private const int Gathering = 25000;
    private const int Cover = 20000;
    private const int SafeDistance = 11000;
    private const int BeforeTheBase = 15000;
    private const int Together = 10000;
    private const int InFrontOfTower = 4500;
    private const int InsideCircle = 2200;
    private const int DegreesApart = 50;
    private const int AtPost = 700;
    private const int ChoiceAge = 1000;

    private ScriptedGoal _goal;
    private int _nextChoice;
    private bool _isFleeing;

    public ScriptedGoal Choose(HeroEntity hero)
    {
        int life = (int)CMath.Div(hero.UnitAttr.GetStored(EAttrType.Hp) * 1000L, hero.UnitAttr.GetStored(EAttrType.HpLimit));
        bool wasFleeing = _isFleeing;
        _isFleeing = talent.IsExperienced && life < (_isFleeing ? HealedAbove : IsGrown(hero) ? GrownFleesBelow : FleeBelow);
        if (FrameSyncSys.time < _nextChoice && wasFleeing == _isFleeing && _goal.Target?.IsDie != true) return _goal;

        _nextChoice = FrameSyncSys.time + ChoiceAge + random.Next(0, ChoiceAge);
        _goal = Decide(hero);
        return _goal;
    }

    /// <summary>From now on it is all or nothing: both sides go for the base.</summary>
    private static bool IsLate => FrameSyncSys.time > AllOrNothing;

    private static bool IsNear(BaseEntity hero, SVector3 place, int distance) => (hero.LogicPos - place).magnitudeXz < distance;

    private static bool IsGrown(HeroEntity hero) => IsLate || hero.UnitAttr.GetStored(EAttrType.Level) >= LevelForBases;

    /// <summary>A base can be hurt once a tower of its side has fallen.</summary>
    private static bool IsOpen(BattleCamp camp) => camp.TowerEntities.Exists(static tower => tower.IsDie);

    private static bool IsCovered(BattleCamp camp) => camp.MainTowerEntity is { } mainBase
        && camp.TowerEntities.Exists(tower => !tower.IsDie && IsNear(tower, mainBase.LogicPos, Cover));

    private static int CountLiving(BattleCamp camp) => camp.HeroEntities.FindAll(static hero => !hero.IsDie).Count;

    private static int CountAt(SVector3 place, BattleCamp camp) => camp.HeroEntities.FindAll(hero => !hero.IsDie && IsNear(hero, place, AtTheFight)).Count;

    private static bool HasAttackTowers(BattleCamp camp) => camp.AtkTowerEntities.Exists(static tower => !tower.IsDie);

    private ScriptedGoal Decide(HeroEntity hero)
    {
        if (BattleScene.instance.GetBattleCamp(hero.Camp) is not { } own) return new ScriptedGoal(hero.LogicPos, 0);
        if (BattleScene.instance.GetBattleCamp(CampTool.GetEnemyCamp(hero.Camp)) is not { } enemy) return new ScriptedGoal(hero.LogicPos, 0);
        if (_isFleeing && own is { MainTowerEntity: not null, BornArea: { } home }) return new ScriptedGoal(home.LogicPos, 1000, IsRetreat: true);

        return (IsLate ? null : DefendBase(hero, own, enemy))
            ?? FinishOff(hero, own, enemy)
            ?? (talent.IsExperienced ? FetchBlueprint(hero) : null)
            ?? FetchProp(hero)
            ?? DefendTower(hero, own, enemy)
            ?? Confront(hero, own, enemy)
            ?? (IsGrown(hero) && enemy.MainTowerEntity is not null ? null : TakePoint(hero, own, enemy) ?? BreakAttackTowers(hero, own, enemy) ?? Hunt(hero))
            ?? Besiege(hero, own, enemy);
    }

    /// <summary>Whoever has more than half the way behind him goes on: their base may fall first.</summary>
    private static ScriptedGoal? DefendBase(HeroEntity hero, BattleCamp own, BattleCamp enemy)
    {
        if (own.MainTowerEntity is not { } mainBase || !IsNear(hero, mainBase.LogicPos, HalfTheWay)) return null;
        foreach (HeroEntity intruder in enemy.HeroEntities)
        {
            if (!intruder.IsDie && IsNear(intruder, mainBase.LogicPos, BaseInDanger)) return new ScriptedGoal(intruder.LogicPos, 1500, intruder);
        }

        return null;
    }

    /// <summary>A won fight is the moment for the enemy's base: its heroes are not there to defend it.</summary>
    private static ScriptedGoal? FinishOff(HeroEntity hero, BattleCamp own, BattleCamp enemy)
    {
        if (!IsGrown(hero) || CountLiving(own) <= CountLiving(enemy) || !IsOpen(enemy) || IsCovered(enemy)) return null;
        return enemy.MainTowerEntity is { } target ? new ScriptedGoal(target.LogicPos, AtBuilding, target) : null;
    }

    private static ScriptedGoal? FetchBlueprint(HeroEntity hero)
    {
        if (hero.HasMaxPaperBuff() || MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.EPaperGame) is not PaperGameCore papers) return null;
        foreach (AreaPaperPaper spot in papers.GetAllAreaPaperPapers)
        {
            if (spot.HasPaper() && IsNear(hero, spot.Area.LogicPos, ShortDetour)) return new ScriptedGoal(spot.Area.LogicPos, 400);
        }

        return null;
    }

    private static ScriptedGoal? FetchProp(HeroEntity hero)
    {
        if (hero.CanUseProp()) return null;
        foreach (BattleProp prop in BattleScene.instance.AllProps)
        {
            if (!prop.IsUsed && IsNear(hero, prop.LogicPos, ShortDetour)) return new ScriptedGoal(prop.LogicPos, 400);
        }

        return null;
    }

    /// <summary>Late in the battle a side only defends its first tower: with it falls the cover of the base.</summary>
    private static ScriptedGoal? DefendTower(HeroEntity hero, BattleCamp own, BattleCamp enemy)
    {
        if (IsLate && IsOpen(own)) return null;
        foreach (TowerEntity tower in own.TowerEntities)
        {
            if (tower.IsDie || !IsNear(hero, tower.LogicPos, HalfTheWay)) continue;
            HeroEntity? intruder = enemy.HeroEntities.Find(rival => !rival.IsDie && IsNear(rival, tower.LogicPos, SafeDistance));
            if (intruder is not null) return new ScriptedGoal(intruder.LogicPos, 1500, intruder);
        }

        return null;
    }

    /// <summary>Goes for the nearest enemy hero, unless friends are fewer there. Late in the battle the base is worth more.</summary>
    private static ScriptedGoal? Confront(HeroEntity hero, BattleCamp own, BattleCamp enemy)
    {
        if (enemy.MainTowerEntity is not { } mainBase) return null;
        if (IsLate && IsOpen(enemy) && IsNear(hero, mainBase.LogicPos, BeforeTheBase)) return null;
        return FindNearest(hero, EUnitType.EHero, IsLate ? InTheWay : InSight, enemy.eCamp) is { } rival && CountAt(rival.LogicPos, own) >= CountAt(rival.LogicPos, enemy)
            ? new ScriptedGoal(rival.LogicPos, 1500, rival)
            : null;
    }

    /// <summary>The guards first, then whoever disputes the circle, then the circle. Before it opens, both sides gather there.</summary>
    private static ScriptedGoal? TakePoint(HeroEntity hero, BattleCamp own, BattleCamp enemy)
    {
        foreach (BaseArea area in BattleScene.instance.GetAreasByType(EAreaType.EMachine))
        {
            if (area is not AreaMachine { IsEnable: true } point) continue;
            if (point.IsAllGuardDie) return FindRival(point, enemy) ?? new ScriptedGoal(PostAt(hero, point.LogicPos, InsideCircle), AtPost);
            BaseEntity? guard = FindNearest(hero, EUnitType.EGuard, int.MaxValue);
            return guard is null ? null : new ScriptedGoal(guard.LogicPos, 1500, guard);
        }

        bool isOpeningSoon = own.MainTowerEntity is not null && FrameSyncSys.time > Gathering && !HasAttackTowers(own) && !HasAttackTowers(enemy);
        return isOpeningSoon && BattleScene.instance.FindMachine() is { } next ? new ScriptedGoal(PostAt(hero, next.LogicPos, InsideCircle), AtPost) : null;
    }

    /// <summary>The point opens again when the last of them has fallen.</summary>
    private static ScriptedGoal? BreakAttackTowers(HeroEntity hero, BattleCamp own, BattleCamp enemy) =>
        hero.UnitAttr.GetStored(EAttrType.Level) >= LevelForSieges && CountLiving(own) >= CountLiving(enemy) && FindNearestToHome(own, enemy.AtkTowerEntities) is { } tower
            ? GoTogether(hero, own, tower)
            : null;

    private static ScriptedGoal? FindRival(AreaMachine point, BattleCamp enemy)
    {
        foreach (HeroEntity rival in enemy.HeroEntities)
        {
            if (!rival.IsDie && point.IsIncludePoint(rival.LogicPos, 0)) return new ScriptedGoal(rival.LogicPos, 1500, rival);
        }

        return null;
    }

    private static ScriptedGoal? Hunt(HeroEntity hero) => FindNearest(hero, EUnitType.EWild, HuntingGround) is { } prey
        ? new ScriptedGoal(prey.LogicPos, 1500, prey)
        : null;

    /// <summary>Whoever is outnumbered waits at the tower that stands farthest out.</summary>
    private static ScriptedGoal Besiege(HeroEntity hero, BattleCamp own, BattleCamp enemy)
    {
        int level = hero.UnitAttr.GetStored(EAttrType.Level);
        BaseEntity? target = FindSiegeTarget(own, enemy, level);
        bool isStrong = level >= LevelForSieges && CountLiving(own) >= CountLiving(enemy);
        if (target is not null && isStrong) return GoTogether(hero, own, target);

        BaseEntity? shelter = own.TowerEntities.FindLast(static tower => !tower.IsDie) ?? (BaseEntity?)own.MainTowerEntity;
        return new ScriptedGoal(shelter is null ? hero.BornPos : PostAt(hero, shelter.LogicPos, InFrontOfTower), AtPost);
    }

    /// <summary>Each of a side has a post of his own on the enemy's side of the place: friends do not stand in one another.</summary>
    private static SVector3 PostAt(HeroEntity hero, SVector3 place, int distance)
    {
        int seat = BattleScene.instance.GetBattleCamp(hero.Camp)!.HeroEntities.IndexOf(hero);
        SVector3 post = place + SQuaternion.AngleAxis((seat - 1) * DegreesApart, SVector3.up) * hero.BornForward * distance / 1000;
        return BattleScene.instance.PathFinding.SamplePosition(ref post, distance, ObstacleType.All) ? post : place;
    }

    /// <summary>Out of reach of the building he waits for those who come behind.</summary>
    private static ScriptedGoal GoTogether(HeroEntity hero, BattleCamp own, BaseEntity target)
    {
        int distance = (target.LogicPos - hero.LogicPos).magnitudeXz;
        foreach (HeroEntity friend in own.HeroEntities)
        {
            int behind = friend.IsDie ? 0 : (target.LogicPos - friend.LogicPos).magnitudeXz - distance;
            if (behind > Together && distance is > SafeDistance and < SafeDistance + Together) return new ScriptedGoal(hero.LogicPos, Together);
        }

        return new ScriptedGoal(target.LogicPos, AtBuilding, target);
    }

    /// <summary>The towers first, from the outer to the inner; a base that none of them covers any more is next.</summary>
    private static BaseEntity? FindSiegeTarget(BattleCamp own, BattleCamp enemy, int level)
    {
        if (IsOpen(enemy) && (IsLate || (level >= LevelForBases && !IsCovered(enemy)))) return enemy.MainTowerEntity;

        return FindNearestToHome(own, enemy.TowerEntities) ?? enemy.MainTowerEntity;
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

    private static BaseEntity? FindNearest(HeroEntity hero, EUnitType type, int reach, ECamp? camp = null)
    {
        BaseEntity? nearest = null;
        int best = reach;
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
        {
            if (unit.UnitType != type || unit.IsDie || (camp is not null && unit.Camp != camp)) continue;
            int distance = (unit.LogicPos - hero.LogicPos).magnitudeXz;
            if (distance >= best) continue;
            nearest = unit;
            best = distance;
        }

        return nearest;
    }
}
