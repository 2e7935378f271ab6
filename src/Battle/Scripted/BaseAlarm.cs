namespace Valley.Battle;

/// <summary>An attack on a base, and what a scripted hero makes of it.</summary>
internal sealed class BaseAlarm
{
    private const int AtBase = 16000;

    /// <summary>What a base loses to each of its attackers.</summary>
    private const int LossInAMillisecond = 300;

    /// <summary>A turret that its builder has left there fells a base as well.</summary>
    private const EUnitType Attackers = EUnitType.EHero | EUnitType.EArtificialGun | EUnitType.ESummon1;

    private readonly MainBaseEntity _base;
    private readonly List<BaseEntity> _attackers;

    private BaseAlarm(MainBaseEntity mainBase, List<BaseEntity> attackers) => (_base, _attackers) = (mainBase, attackers);

    /// <summary>A hero, if there is one.</summary>
    public BaseEntity Intruder => _attackers.Find(static unit => unit.UnitType == EUnitType.EHero) ?? _attackers[0];

    private int TimeLeft => (int)CMath.Div(_base.UnitAttr.GetStored(EAttrType.Hp), LossInAMillisecond * _attackers.Count);

    /// <summary>Null while nobody attacks it.</summary>
    public static BaseAlarm? Of(BattleCamp camp)
    {
        if (camp.MainTowerEntity is not { } mainBase) return null;
        List<BaseEntity> attackers = BattleScene.instance.AllEntitys.FindAll(unit => !unit.IsDie && (unit.UnitType & Attackers) != 0
            && unit.Camp != mainBase.Camp && ScriptedView.IsNear(unit, mainBase.LogicPos, AtBase));
        return attackers.Count == 0 ? null : new BaseAlarm(mainBase, attackers);
    }

    /// <summary>Whoever is at home defends it. Who can be there before the base falls turns back, unless theirs falls first.</summary>
    public bool Calls(ScriptedView view)
    {
        if (view.IsNear(_base.LogicPos, AtBase)) return true;
        if (!ScriptedView.IsOpen(view.Own)) return view.IsNear(_base.LogicPos, ScriptedGoals.HalfTheWay);
        return TimeTo(view.Hero, _base) < TimeLeft && !(ScriptedView.IsOpen(view.Enemy) && TimeToWin(view) < TimeLeft);
    }

    /// <summary>Until their base has fallen to him and those who are there already.</summary>
    private static int TimeToWin(ScriptedView view) => view.Enemy.MainTowerEntity is { } target
        ? TimeTo(view.Hero, target) + (Of(view.Enemy) ?? new BaseAlarm(target, [view.Hero])).TimeLeft
        : int.MaxValue;

    private static int TimeTo(HeroEntity hero, BaseEntity place) =>
        (int)CMath.Div((place.LogicPos - hero.LogicPos).magnitudeXz * 1000L, hero.UnitAttr.GetValue(EAttrType.MoveSpeed));
}
