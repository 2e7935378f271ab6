namespace Valley.Battle;

/// <summary>The battle as one scripted hero sees it when he makes up his mind.</summary>
internal sealed class ScriptedView(HeroEntity hero, BattleCamp own, BattleCamp enemy)
{
    private const int AllOrNothing = 200000;
    private const int Overdue = 240000;
    private const int Last = 450000;
    private const int LevelForBases = 13;
    private const int Cover = 20000;
    private const int AtTheFight = 20000;

    public HeroEntity Hero { get; } = hero;

    public BattleCamp Own { get; } = own;

    public BattleCamp Enemy { get; } = enemy;

    public int Level { get; } = hero.UnitAttr.GetStored(EAttrType.Level);

    /// <summary>What is left of his own, in thousandths.</summary>
    public int Life => LifeOf(Hero);

    /// <summary>Somebody of his side isn't played by the machine.</summary>
    public bool HasPeople { get; } = !own.HeroEntities.TrueForAll(ScriptedSeats.Current.Has);

    /// <summary>From now on it is all or nothing: both sides go for the base, and nobody goes home to heal.</summary>
    public static bool IsLate => FrameSyncSys.time > AllOrNothing;

    /// <summary>From now on nobody defends a tower or takes the point, so that the battle ends.</summary>
    public static bool IsOverdue => FrameSyncSys.time > Overdue;

    /// <summary>Towers and bases have grown so weak by now that the battle ends with the next attack.</summary>
    public static bool IsLast => FrameSyncSys.time > Last;

    public bool IsGrown => IsLate || Level >= LevelForBases;

    /// <summary>More friends than enemies are alive.</summary>
    public bool IsAhead => CountLiving(Own) > CountLiving(Enemy);

    /// <summary>There is no friend to wait for: nobody waits for people, who may have plans of their own.</summary>
    public bool IsWhole => !IsBehind && !Own.HeroEntities.Exists(static hero => hero.IsDie && ScriptedSeats.Current.Has(hero));

    public bool IsBehind => CountLiving(Own) < CountLiving(Enemy);

    /// <summary>His side has taken the point, and its towers shoot at the enemy's.</summary>
    public bool HoldsPoint => Own.AtkTowerEntities.Exists(static tower => !tower.IsDie);

    public bool HasAttackTowers => HoldsPoint || Enemy.AtkTowerEntities.Exists(static tower => !tower.IsDie);

    /// <summary>Null where there are no two sides.</summary>
    public static ScriptedView? Of(HeroEntity hero) =>
        BattleScene.instance.GetBattleCamp(hero.Camp) is { } own && BattleScene.instance.GetBattleCamp(CampTool.GetEnemyCamp(hero.Camp)) is { } enemy
            ? new ScriptedView(hero, own, enemy)
            : null;

    /// <summary>In thousandths of the whole.</summary>
    public static int LifeOf(BaseEntity unit) => (int)CMath.Div(unit.UnitAttr.GetStored(EAttrType.Hp) * 1000L, unit.UnitAttr.GetStored(EAttrType.HpLimit));

    public static bool IsNear(BaseEntity unit, SVector3 place, int distance) => (unit.LogicPos - place).magnitudeXz < distance;

    public static bool IsOpen(BattleCamp camp) => camp.MainTowerEntity is { IsOpen: true };

    public static bool IsCovered(BattleCamp camp) => camp.MainTowerEntity is { } mainBase
        && camp.TowerEntities.Exists(tower => !tower.IsDie && IsNear(tower, mainBase.LogicPos, Cover));

    public static HeroEntity? FindHeroAt(SVector3 place, int distance, BattleCamp camp) =>
        camp.HeroEntities.Find(hero => !hero.IsDie && IsNear(hero, place, distance));

    public bool IsNear(SVector3 place, int distance) => IsNear(Hero, place, distance);

    /// <summary>Of his side.</summary>
    public bool IsNearest(SVector3 place) => !Own.HeroEntities.Exists(friend =>
        !friend.IsDie && (friend.LogicPos - place).sqrMagnitudeXz < (Hero.LogicPos - place).sqrMagnitudeXz);

    public bool HasPersonAt(SVector3 place) => Own.HeroEntities.Exists(hero => !hero.IsDie && !ScriptedSeats.Current.Has(hero) && IsNear(hero, place, AtTheFight));

    /// <summary>As many friends as enemies would fight there.</summary>
    public bool IsFair(SVector3 place) => CountAt(place, Own) >= CountAt(place, Enemy);

    /// <summary>Heroes count only when his side sees them.</summary>
    public BaseEntity? FindNearest(EUnitType type, int reach = int.MaxValue)
    {
        BaseEntity? nearest = null;
        int best = reach;
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
        {
            if (unit.UnitType != type || unit.IsDie || unit.Camp == Hero.Camp) continue;
            int distance = (unit.LogicPos - Hero.LogicPos).magnitudeXz;
            if (distance >= best || !IsSeen(unit)) continue;
            nearest = unit;
            best = distance;
        }

        return nearest;
    }

    private static int CountLiving(BattleCamp camp) => camp.HeroEntities.FindAll(static hero => !hero.IsDie).Count;

    private static int CountAt(SVector3 place, BattleCamp camp) => camp.HeroEntities.FindAll(hero => !hero.IsDie && IsNear(hero, place, AtTheFight)).Count;

    private bool IsSeen(BaseEntity unit) => FieldViewGameCore.Current?.IsExposeCampTarget(Hero.Camp, unit) != false;
}
