using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The numbers of damage and healing that rise from a head.</summary>
internal sealed class HeadNumbers
{
    private const int OnePoint = 1000, GreatPercent = 12;

    /// <summary>Points. Who heals drop by drop sees it by his bar, and the blows stay readable.</summary>
    private const int Drop = 50;

    private readonly BaseEntity _unit;
    private readonly Node _head, _ground;
    private readonly HeadPlace _place;
    private readonly BarRoom _room;

    /// <summary>Who is whole is healed as well, and nothing comes of it.</summary>
    private bool _hasGained;

    public HeadNumbers(BaseEntity unit, Node head, HeadPlace place, BarRoom room, BattleListeners listeners)
    {
        (_unit, _head, _place, _room) = (unit, head, place, room);
        _ground = head.Parent!.Need("Numbers");
        EntitySignalSet signals = unit.SignalSet;
        listeners.Add(signals.OnBeHurtSignal, ShowDamageInfo);
        listeners.Add(signals.OnHpChangeSignal, (oldHp, newHp) => _hasGained = newHp > oldHp);
        listeners.Add(signals.OnRecoverHpSignal, OnRecoverHp);
    }

    /// <summary>In a crowd, and for the fallen who only watches, the numbers of others say nothing that their bars don't.</summary>
    private static bool IsLitter => Crowd.IsHere || InputSys.instance.MainHeroEntity is { IsDie: true };

    /// <summary>Damage is negative.</summary>
    private void ShowDamageInfo(DamageInfo damageInfo)
    {
        int value = -damageInfo.DamageRealValue;
        if (MobaGameSys.instance.IsChaseFrame || value < OnePoint || !_place.IsInView) return;
        bool isOwn = _unit.IsMainHero || IsOfMainHero(damageInfo.Attacker);
        if (!isOwn && IsLitter) return;
        (FloatingNumber? number, int sum) = FloatingNumber.Add(BattleUIObjectPool.TEMPLATE_DAMGE, _ground, _head, isOwn, value);
        number?.Write(_unit.IsMainHero ? NumberLook.Pain : !isOwn ? NumberLook.OfOthers : IsGreat(sum) ? NumberLook.GreatBlow : NumberLook.Blow, _room);
    }

    private void OnRecoverHp(DamageInfo damageInfo)
    {
        if (_hasGained) ShowRecoverHp(damageInfo.DamageValue);
        _hasGained = false;
    }

    /// <summary>Who heals in a bush is not betrayed.</summary>
    private void ShowRecoverHp(int value)
    {
        if (MobaGameSys.instance.IsChaseFrame || value < OnePoint || !IsExposed() || !_place.IsInView) return;
        if (value < Drop * OnePoint || (!_unit.IsMainHero && IsLitter)) return;
        (FloatingNumber? number, _) = FloatingNumber.Add(BattleUIObjectPool.RECOVER_DAMGE, _ground, _head, _unit.IsMainHero, value);
        number?.Write(_unit.IsMainHero ? NumberLook.Healing : NumberLook.HealingOfOthers, _room);
    }

    /// <summary>A turret fights for its hero.</summary>
    private static bool IsOfMainHero(BaseEntity? attacker) => InputSys.instance.MainHeroEntity is { } own
        && (attacker == own || (attacker as SummonedEntity)?.HeroMaster == own);

    private bool IsGreat(int sum) =>
        _unit.UnitType == EUnitType.EHero && sum * 100L >= _unit.UnitAttr.GetStored(EAttrType.HpLimit) * (long)GreatPercent;

    private bool IsExposed() => Sides.IsOwn(_unit.Camp) || FieldViewGameCore.Current?.IsExposeCampTarget(Sides.Own, _unit) != false;
}
