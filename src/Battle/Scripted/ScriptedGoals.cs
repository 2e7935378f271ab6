namespace Valley.Battle;

/// <summary>
/// What a scripted hero goes for: his own life, then his base, then what the map offers, then the enemy's buildings.
/// All three of a side see the same battle, so they mostly go together.
/// </summary>
internal sealed partial class ScriptedGoals(SeededRandom random, ScriptedTalent talent)
{
    public const int InSight = 15000;

    private const int FleeBelow = 250;
    private const int HealedAbove = 850;
    private const int FightsOnAbove = 500;
    private const int AlmostHome = 24000;
    private const int ShortDetour = 16000;
    private const int HuntingGround = 22000;
    private const int InTheWay = 8000;
    private const int InEarshot = 32000;
    private const int Gathering = 25000;
    private const int InsideCircle = 2200;
    private const int DegreesApart = 50;
    private const int AtPost = 700;
    private const int AtFoe = 1500;
    private const int AtThing = 400;
    private const int AtFountain = 1000;
    private const int ChoiceAge = 1000;

    private ScriptedGoal _goal;
    private int _nextChoice;

    public bool IsFleeing { get; private set; }

    public ScriptedGoal Choose(HeroEntity hero)
    {
        if (ScriptedView.Of(hero) is not { } view) return new ScriptedGoal(hero.LogicPos, 0);
        bool wasFleeing = IsFleeing;
        IsFleeing = talent.IsExperienced && IsInDanger(view);
        if (FrameSyncSys.time < _nextChoice && wasFleeing == IsFleeing && _goal.Target?.IsDie != true) return _goal;

        _nextChoice = FrameSyncSys.time + ChoiceAge + random.Next(0, ChoiceAge);
        _goal = Decide(view);
        return _goal;
    }

    /// <summary>On the way home or beside it, something that may heal him.</summary>
    public static ScriptedGoal? FetchRemedy(ScriptedView view)
    {
        int way = (view.Hero.BornPos - view.Hero.LogicPos).magnitudeXz;
        return FetchProp(view) is { } find && (view.Hero.BornPos - find.Place).magnitudeXz < way ? find with { IsHurried = true } : null;
    }

    /// <summary>When it is all or nothing, nobody goes home to heal. Whoever has found a remedy on the way needn't either.</summary>
    private bool IsInDanger(ScriptedView view)
    {
        int healed = view.IsNear(view.Hero.BornPos, AlmostHome) ? HealedAbove : FightsOnAbove;
        return !ScriptedView.IsLate && view.Life < (IsFleeing ? healed : FleeBelow);
    }

    /// <summary>Nobody leaves a person alone in a fight for something that lies about.</summary>
    private ScriptedGoal Decide(ScriptedView view)
    {
        if (IsFleeing && view.Own is { MainTowerEntity: not null, BornArea: { } home }) return FetchRemedy(view) ?? new ScriptedGoal(home.LogicPos, AtFountain, IsHurried: true);

        bool hasBase = view.Enemy.MainTowerEntity is not null;
        return DefendBase(view)
            ?? Storm(view)
            ?? FinishOff(view)
            ?? (view.HasPeople ? DefendTower(view) ?? Confront(view) : null)
            ?? (talent.IsExperienced ? FetchBlueprint(view) : null)
            ?? FetchProp(view)
            ?? DefendTower(view)
            ?? Confront(view)
            ?? (ScriptedView.IsOverdue && hasBase ? null : TakePoint(view) ?? JoinAttack(view) ?? BreakAttackTowers(view))
            ?? ((view.IsGrown && hasBase) || view.HoldsPoint ? null : Hunt(view))
            ?? Besiege(view);
    }

    /// <summary>One stands on a pad at a time: several would push each other off it and wait there for ever.</summary>
    private static ScriptedGoal? FetchBlueprint(ScriptedView view)
    {
        if (view.Hero.HasMaxPaperBuff() || MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.EPaperGame) is not PaperGameCore papers) return null;
        AreaPaperPaper? spot = papers.GetAllAreaPaperPapers.Find(spot => spot.HasPaper() && view.IsNear(spot.Area.LogicPos, ShortDetour) && view.IsNearest(spot.Area.LogicPos));
        return spot is null ? null : new ScriptedGoal(spot.Area.LogicPos, AtThing);
    }

    /// <summary>One at his feet, dropped when he fell and rose again, is his with the next step.</summary>
    private static ScriptedGoal? FetchProp(ScriptedView view)
    {
        if (view.Hero.CanUseProp()) return null;
        BattleProp? prop = BattleScene.instance.AllProps.Find(prop => !prop.IsUsed && view.IsNear(prop.LogicPos, ShortDetour) && !view.IsNear(prop.LogicPos, AtThing));
        return prop is null ? null : new ScriptedGoal(prop.LogicPos, AtThing);
    }

    /// <summary>Goes for the nearest enemy hero, unless friends are fewer there. Late in the battle the base is worth more.</summary>
    private static ScriptedGoal? Confront(ScriptedView view)
    {
        if (ScriptedView.IsOverdue || view.Enemy.MainTowerEntity is not { } mainBase) return null;
        if (ScriptedView.IsLate && ScriptedView.IsOpen(view.Enemy) && view.IsNear(mainBase.LogicPos, BeforeTheBase)) return null;
        return view.FindNearest(EUnitType.EHero, ScriptedView.IsLate ? InTheWay : InSight) is { } rival && view.IsFair(rival.LogicPos) ? Strike(rival) : null;
    }

    /// <summary>The guards first, then whoever disputes the circle, then the circle. Before it opens, both sides gather there.</summary>
    private static ScriptedGoal? TakePoint(ScriptedView view)
    {
        if (BattleScene.instance.FindMachine() is not { } point) return null;
        if (!point.IsEnable) return view.Own.MainTowerEntity is not null && FrameSyncSys.time > Gathering && !view.HasAttackTowers ? Occupy(view.Hero, point) : null;
        if (!point.IsAllGuardDie) return view.FindNearest(EUnitType.EGuard) is { } guard ? Strike(guard) : null;
        return view.Enemy.HeroEntities.Find(rival => !rival.IsDie && point.IsIncludePoint(rival.LogicPos, 0)) is { } rival ? Strike(rival) : Occupy(view.Hero, point);
    }

    /// <summary>Nobody hunts while a person attacks a building close by, or while his friends fight and he could turn the scale.</summary>
    private static ScriptedGoal? Hunt(ScriptedView view)
    {
        if (JoinAttack(view) is { } attack) return attack;
        if (view.HasPeople && Help(view) is { } fight && view.IsFair(fight.Place)) return fight;
        return view.FindNearest(EUnitType.EWild, HuntingGround) is { } prey ? Strike(prey) : null;
    }

    /// <summary>Joins the fight of a friend.</summary>
    private static ScriptedGoal? Help(ScriptedView view)
    {
        HeroEntity? rival = view.Enemy.HeroEntities.Find(rival => !rival.IsDie && view.IsNear(rival.LogicPos, InEarshot)
            && view.Own.HeroEntities.Exists(friend => friend != view.Hero && !friend.IsDie && ScriptedView.IsNear(friend, rival.LogicPos, InSight)));
        return rival is null ? null : Strike(rival);
    }

    private static ScriptedGoal Strike(BaseEntity foe) => new(foe.LogicPos, AtFoe, foe);

    private static ScriptedGoal Occupy(HeroEntity hero, AreaMachine point) => new(PostAt(hero, point.LogicPos, InsideCircle), AtPost);

    /// <summary>Each of a side has a post of his own around the place, on the enemy's side of it, or turned by so many degrees.</summary>
    private static SVector3 PostAt(HeroEntity hero, SVector3 place, int distance, int turn = 0)
    {
        int seat = BattleScene.instance.GetBattleCamp(hero.Camp)!.HeroEntities.IndexOf(hero);
        SVector3 post = place + SQuaternion.AngleAxis((seat - 1) * DegreesApart + turn, SVector3.up) * hero.BornForward * distance / 1000;
        return BattleScene.instance.PathFinding.SamplePosition(ref post, distance, ObstacleType.All) ? post : place;
    }
}
