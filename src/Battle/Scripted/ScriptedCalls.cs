/*
 * Turns the order signals of a hero's camp into one reply and a passing goal. Listen must come
 * first: it subscribes to the signals, and each call heard overwrites the one before, with its
 * caller and its time. Answer and Follow then read that shared state, and both hold back until the
 * moment in _heardAt.
 */
namespace Valley.Battle;

/// <summary>What a friend calls out: "Gather!", "Attack!" or "Retreat!". The hero answers, and follows for some seconds.</summary>
internal sealed class ScriptedCalls(SeededRandom random)
{
    private const int Surprise = 500;
    private const int Patience = 15000;
    private const int AtCaller = 4000;

    private const EUnitType Prey = EUnitType.EHero | EUnitType.EGuard | EUnitType.EAtkTower | EUnitType.ETower;

    private BattleCamp? _camp;
    private HeroEntity? _caller;
    private InputType _call;
    private int _heardAt;
    private bool _owesAnswer;

    public void Listen(HeroEntity hero)
    {
        // Without this a second subscription would hear each call twice. While no camp is found
        // the field stays null, so a later call tries again.
        if (_camp is not null) return;
        _camp = BattleScene.instance.GetBattleCamp(hero.Camp);
        _camp?.SignalSet.OnCampOrderSignal.AddListener((caller, call) =>
        {
            if (caller != hero && call != InputType.OrderAnswer) Hear(caller, call);
        });
    }

    /// <summary>Once for each call, as soon as he has understood it.</summary>
    public OperateData Answer()
    {
        if (!_owesAnswer || FrameSyncSys.time < _heardAt) return default;
        _owesAnswer = false;
        return new OperateData { Act = InputType.OrderAnswer };
    }

    /// <summary>Null when nobody has called, or it is long ago.</summary>
    public ScriptedGoal? Follow(HeroEntity hero)
    {
        // A dead caller ends the order at once. A call understood at 20700 is followed up to and
        // including 35700.
        if (_caller is not { IsDie: false } || FrameSyncSys.time < _heardAt || FrameSyncSys.time > _heardAt + Patience) return null;
        return _call switch
        {
            InputType.OrderGather => HurryTo(hero, _caller.LogicPos, AtCaller),
            InputType.OrderRetreat => HurryTo(hero, FindShelter(hero), ScriptedGoals.AtBuilding),
            _ => FindPrey(_caller) is { } prey ? new ScriptedGoal(prey.LogicPos, ScriptedGoals.AtBuilding, prey) : null,
        };
    }

    private void Hear(HeroEntity caller, InputType call)
    {
        (_caller, _call, _owesAnswer) = (caller, call, true);
        // The random part is drawn anew for each call: one at 20000 with a draw of 200 counts from
        // 20700.
        _heardAt = FrameSyncSys.time + Surprise + random.Next(0, Surprise);
    }

    /// <summary>Whoever has arrived fights again.</summary>
    private static ScriptedGoal HurryTo(HeroEntity hero, SVector3 place, int near) =>
        new(place, near, IsHurried: (hero.LogicPos - place).magnitudeXz > near);

    /// <summary>The next tower on the way home, or the base.</summary>
    private SVector3 FindShelter(HeroEntity hero)
    {
        // The camp is set here, since only its signal can have given Follow a caller.
        SVector3 home = _camp!.MainTowerEntity?.LogicPos ?? hero.BornPos;
        SVector3 shelter = home;
        foreach (TowerEntity tower in _camp.TowerEntities)
        {
            // Skips towers farther out than the hero, which would lead him forward. With home at
            // 0, the hero at 30 and towers at 10, 20 and 40, he goes to 20.
            bool isOnTheWay = (tower.LogicPos - home).sqrMagnitudeXz < (hero.LogicPos - home).sqrMagnitudeXz;
            if (!tower.IsDie && isOnTheWay && (tower.LogicPos - hero.LogicPos).sqrMagnitudeXz < (shelter - hero.LogicPos).sqrMagnitudeXz) shelter = tower.LogicPos;
        }

        return shelter;
    }

    /// <summary>The enemy nearest to whoever called.</summary>
    private static BaseEntity? FindPrey(HeroEntity caller)
    {
        BaseEntity? nearest = null;
        int best = int.MaxValue;
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
        {
            if (unit.IsDie || unit.Camp == caller.Camp || (unit.UnitType & Prey) == 0) continue;
            int distance = (unit.LogicPos - caller.LogicPos).magnitudeXz;
            // A hero at 16000 is passed over, yet a tower at 20000 still counts.
            if (distance >= best || (unit.UnitType == EUnitType.EHero && distance > ScriptedGoals.InSight)) continue;
            nearest = unit;
            best = distance;
        }

        return nearest;
    }
}
