using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>What befalls the buildings: nobody shall lose a tower or his base unawares.</summary>
public sealed partial class Panel_Mode3v3
{
    private const int BaseAttacked = 30306024, TowerAttacked = 30306025, TowerLost = 30306026, TowerWon = 30306027, BuildingsWear = 30306028;

    /// <summary>Seconds without a blow make the next one on a tower news again.</summary>
    private const double Peace = 12;

    /// <summary>Seconds after which an attack on the base pushes other news aside again, however long it goes on: a base can fall within a minute.</summary>
    private const double Reminder = 5;

    /// <summary>Seconds between two blows that are one siege.</summary>
    private const double SiegeTime = 4;

    /// <summary>Whoever stands beside it sees it himself.</summary>
    private const int InSight = 9000;

    private double _lastBlowOnTower = double.MinValue, _lastBlowOnBase = double.MinValue, _lastAlarmOfBase = double.MinValue;

    /// <summary>Until the base is left alone or the player has come to its help.</summary>
    private bool IsBaseInNeed => Clock.Time - _lastBlowOnBase < SiegeTime;

    internal static bool IsHeroAt(BaseEntity building) =>
        InputSys.instance.MainHeroEntity is { IsDie: false } hero && (hero.LogicPos - building.LogicPos).magnitudeXz < InSight;

    private void ListenToBuildings()
    {
        foreach (BaseEntity tower in BattleScene.instance.GetEntitiesByUnitType([EUnitType.ETower]))
        {
            _listeners.Add(tower.SignalSet.OnDeath2Signal, OnTowerFallen);
            if (Sides.IsOwn(tower.Camp)) _listeners.Add(tower.SignalSet.OnBeHurtSignal, OnBlowOnTower);
        }
        if (BattleScene.instance.GetBattleCamp(Sides.Own)?.MainTowerEntity is not { } mainBase) return;
        _listeners.Add(mainBase.SignalSet.OnBeHurtSignal, OnBlowOnBase);
        _listeners.Add(mainBase.SignalSet.OnLevelUpSignal, OnGrowth);
    }

    private void OnTowerFallen(BaseEntity tower, BaseEntity? killer)
    {
        bool isOwn = Sides.IsOwn(tower.Camp);
        if (isOwn) Warn(TowerLost, MessageLook.Loss);
        else Warn(TowerWon, MessageLook.Triumph);
        BattleCue.Play(isOwn ? BattleCue.TowerLost : BattleCue.TowerWon);
    }

    /// <summary>Told once, when it begins.</summary>
    private void OnGrowth(int oldLevel, int newLevel)
    {
        if (oldLevel == 1) AddMachineBroadcastData(BuildingsWear);
    }

    private void OnBlowOnBase(DamageInfo blow)
    {
        if (MobaGameSys.instance.IsChaseFrame) return;
        bool hasHelp = IsHeroAt(blow.Defenser!);
        _lastBlowOnBase = hasHelp ? double.MinValue : Clock.Time;
        if (hasHelp || Clock.Time - _lastAlarmOfBase < Reminder) return;
        _lastAlarmOfBase = Clock.Time;
        Alarm(BaseAttacked, MessageLook.Alarm);
    }

    private void OnBlowOnTower(DamageInfo blow)
    {
        if (MobaGameSys.instance.IsChaseFrame) return;
        bool isNews = Clock.Time - _lastBlowOnTower > Peace;
        _lastBlowOnTower = Clock.Time;
        if (isNews && !IsHeroAt(blow.Defenser!)) Alarm(TowerAttacked, MessageLook.Warning);
    }

    private void Alarm(int words, MessageLook look)
    {
        Warn(words, look);
        BattleCue.Play(BattleCue.Alarm);
    }
}
