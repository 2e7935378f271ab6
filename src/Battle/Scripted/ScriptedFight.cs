namespace Valley.Battle;

/// <summary>Strikes whatever is worth it: skills first, then the turret, then the plain attack.</summary>
internal sealed class ScriptedFight(SeededRandom random, int misses)
{
    private const int TurretReach = 600;
    private const int TurretUseful = 25000;
    private const int LeastMiss = 25;
    private const int WorstMiss = 70;
    private const int InNeed = 500;

    private const EUnitType Buildings = EUnitType.ETower | EUnitType.EBase | EUnitType.EAtkTower;

    /// <summary>So often he tries to strike somebody whom he can't get at, such as a turret behind a wall, before he goes on.</summary>
    private const int Attempts = 2;

    private static readonly int[] _skillSlots = [3, 1, 2];

    private int _failures;

    /// <summary>Null when there is nobody to fight, or he can't strike for a while; an empty operation lets the blow under way go on.</summary>
    public OperateData? Choose(HeroEntity hero, ScriptedGoal goal)
    {
        BaseEntity? enemy = FindEnemy(hero, goal);
        if (enemy is null) return TakeDownTurret(hero);

        foreach (int slot in _skillSlots)
        {
            if (Cast(hero, slot) is { Act: not InputType.None } cast) return cast;
        }

        if (Build(hero, enemy) is { Act: not InputType.None } built) return built;
        if (!hero.UnitState.GetState(EUnitState.ENormalAttackAbility)) return null;
        if (hero.GetCurrentState() == EFsmStateType.HeroAutoAttack || !hero.UnitSkill.CanCastSkill(0, 0, 0)) return default(OperateData);
        _failures = hero.GetCurrentState() == EFsmStateType.Idle ? _failures + 1 : 0;
        return _failures > Attempts && (goal.Place - hero.LogicPos).magnitudeXz > goal.Near ? null : new OperateData { Act = InputType.Attack };
    }

    /// <summary>One that was left behind is of use to nobody.</summary>
    private static OperateData? TakeDownTurret(HeroEntity hero) =>
        hero.ArtificialGunEntity is { IsDie: false } turret && (turret.LogicPos - hero.LogicPos).magnitudeXz > TurretUseful
        && UseTurret(hero, turret.LogicPos) is { Act: not InputType.None } taken
            ? taken
            : null;

    private static BaseEntity? FindEnemy(HeroEntity hero, ScriptedGoal goal)
    {
        BaseEntity? found = null;
        foreach (BaseEntity unit in hero.UnitSkill.FindTargets())
        {
            if (unit == goal.Target) return unit;
            if ((unit.UnitType & (Buildings | EUnitType.EScarecrow)) == 0) found ??= unit;
        }

        return found;
    }

    private OperateData Cast(HeroEntity hero, int slot)
    {
        if (hero.UnitSkill.GetSkill(slot) is not { IsPassive: false } skill) return default;
        if (skill.TiesHands && ScriptedView.LifeOf(hero) > InNeed) return default;
        bool isAimed = skill.IntelligentCasting(out int angle, out int range);
        range = CMath.Min(range, 1000);
        if (!hero.UnitSkill.CanCastSkill(slot, angle, range)) return default;
        if (!isAimed && skill.FindTargets(angle, range).Count == 0) return default;
        return random.Next(0, 4) == 0 ? default : new OperateData { Act = InputType.Attack + (byte)slot, Arg1 = angle + Miss(), Arg2 = range };
    }

    private int Miss() => random.Next(0, 100) >= misses ? 0 : random.Next(LeastMiss, WorstMiss) * (random.Next(0, 2) == 0 ? 1 : -1);

    /// <summary>Turrets are for sieges: it takes a minute until the next one can be built.</summary>
    private static OperateData Build(HeroEntity hero, BaseEntity enemy)
    {
        if (hero.ArtificialGunEntity is not { IsDie: true } || (enemy.UnitType & (Buildings | EUnitType.EGuard)) == 0) return default;
        return UseTurret(hero, enemy.LogicPos);
    }

    private static OperateData UseTurret(HeroEntity hero, SVector3 toward)
    {
        int angle = SVector3.SignedAngle(hero.BornForward, (toward - hero.LogicPos).normalizedXz, SVector3.up);
        return hero.UnitSkill.CanCastSkill(UnitSkill.TurretSlot, angle, TurretReach)
            ? new OperateData { Act = InputType.Skill04, Arg1 = angle, Arg2 = TurretReach }
            : default;
    }
}
