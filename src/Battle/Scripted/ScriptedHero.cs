using UdpMsg;

namespace Valley.Battle;

/// <summary>
/// Plays one seat. After a frame it looks at the battle as a player would and sends at most one operation, the way a
/// player's operations go: whoever gets the frames needs no script. Its chance is its own.
/// </summary>
public sealed class ScriptedHero
{
    private const int Choices = 3;
    private const int FramesOfAStep = 4;

    private readonly int _uid;
    private readonly SeededRandom _random;
    private readonly ScriptedTalent _talent;
    private readonly ScriptedGoals _goals;
    private readonly ScriptedCalls _calls;
    private readonly ScriptedWalk _walk = new();
    private readonly ScriptedFight _fight;
    private readonly Func<HeroEntity, ScriptedGoal?>? _orders;
    private int _nextGlance;

    /// <summary>Orders come before the hero's own plans.</summary>
    public ScriptedHero(int uid, int seed, Func<HeroEntity, ScriptedGoal?>? orders = null, ScriptedTalent? talent = null)
    {
        _uid = uid;
        _orders = orders;
        _random = new SeededRandom(seed);
        _talent = talent ?? ScriptedTalent.Usual;
        _goals = new ScriptedGoals(_random, _talent);
        _calls = new ScriptedCalls(_random);
        _fight = new ScriptedFight(_random, _talent.Misses);
        if (_talent.IsExperienced) ScriptedSeats.Current.Add(uid);
    }

    public void Play()
    {
        OperateData wish = Glance();
        if (wish.Act == InputType.None) return;
        LocalNetSys.instance.ReceiveOperation(_uid, new c2s_game_main_frameMsg
        {
            FrameId = FrameSyncSys.instance.CurFrame,
            Optype = (int)wish.Act,
            Angle = wish.Arg1,
            Arg2 = wish.Arg2,
        });
    }

    /// <summary>What he does after this frame: he looks up only now and then, as a player does.</summary>
    public OperateData Glance()
    {
        if (FrameSyncSys.time <= MobaGameSys.OpeningTime || BattleScene.instance.GetHeroEntityByServerId(_uid) is not { } hero) return default;
        if (FrameSyncSys.instance.CurFrame < _nextGlance) return _walk.KeepToWay(hero);
        _nextGlance = FrameSyncSys.instance.CurFrame + _talent.FramesOfAGlance + _random.Next(0, 3);
        return Decide(hero);
    }

    /// <summary>What he would do now; nothing when all goes well.</summary>
    public OperateData Decide(HeroEntity hero)
    {
        _calls.Listen(hero);
        if (PickOffer(hero) is { Act: not InputType.None } pick) return pick;
        if (hero.IsDie) return default;
        if (_calls.Answer() is { Act: not InputType.None } answer) return answer;

        ScriptedGoal goal = _orders?.Invoke(hero) ?? ChooseGoal(hero);
        if (goal.IsHurried && hero.CanUseProp() && hero.UnitState.GetState(EUnitState.EUsePropAbility)) return new OperateData { Act = InputType.UseProp };
        if (_walk.MakeRoom(hero, goal.Target) is { Act: not InputType.None } step)
        {
            _nextGlance = FrameSyncSys.instance.CurFrame + FramesOfAStep;
            return step;
        }

        if (IsHidden(goal.Target) || IsBehindWall(hero, goal.Target)) goal = goal with { Near = 0 };
        if (!goal.IsHurried && _fight.Choose(hero, goal) is { } blow) return blow;
        return _walk.Choose(hero, goal);
    }

    /// <summary>Whoever stands in tall grass is seen only from there.</summary>
    private static bool IsHidden(BaseEntity? foe) => foe is HeroEntity && FieldViewGameCore.Current?.IsExposeCampTarget(CampTool.GetEnemyCamp(foe.Camp), foe) == false;

    /// <summary>However near he is, no blow gets there.</summary>
    private static bool IsBehindWall(HeroEntity hero, BaseEntity? foe) =>
        foe is HeroEntity && BattleScene.instance.PathFinding.GetBarrier(hero.LogicPos, foe.LogicPos, ObstacleType.All) is not null;

    /// <summary>His own life and his base come before what a friend calls, and that before all else.</summary>
    private ScriptedGoal ChooseGoal(HeroEntity hero)
    {
        ScriptedGoal own = _goals.Choose(hero);
        return _goals.IsFleeing || _calls.Follow(hero) is not { } called ? own : ScriptedGoals.SaveBase(hero) ?? called;
    }

    private OperateData PickOffer(HeroEntity hero)
    {
        InputType first = hero.UnitSkill.CurSelectSkill switch
        {
            UnitSkill.ESelectSkill.EPassiveSkill => InputType.Passive01,
            UnitSkill.ESelectSkill.EBattleSkill => InputType.BattleSkill01,
            UnitSkill.ESelectSkill.EBattleReinforce => InputType.ReinforceSkill01,
            _ => InputType.None,
        };
        return first == InputType.None ? default : new OperateData { Act = first + (byte)_random.Next(0, Choices) };
    }
}
