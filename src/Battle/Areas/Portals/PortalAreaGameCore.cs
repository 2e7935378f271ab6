/*
 * Moves heroes between portals that share a row. Enter gathers the portals, numbers their groups
 * and makes one TransmitTimer for each hero. The enter and leave signals of the areas tell that
 * timer which portal its hero stands in, and OnLogicFrame lets it run until the hero is moved. The
 * place of a group in _groupIds is its number for every timer, so the order of that list must not
 * change after Enter.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>Takes heroes who wait in a portal to the next one of its group.</summary>
public sealed class PortalAreaGameCore : IGameCore
{
    private const int ArrivalEffect = 20337001;
    private const int ArrivalEffectTime = 2000;

    private readonly List<TransmitTimer> _timers = [];
    private readonly List<AreaPortal> _portals = [];
    private readonly List<int> _groupIds = [];
    private int _warnPercent = 50;

    public void Enter()
    {
        _warnPercent = MobaGameSys.instance.BattleData.TABLE_60;
        foreach (BaseArea area in BattleScene.instance.GetAreasByType(EAreaType.EPortal))
        {
            if (area is AreaPortal portal) _portals.Add(portal);
        }

        foreach (AreaPortal portal in _portals)
        {
            if (!_groupIds.Contains(portal.PortalDataId)) _groupIds.Add(portal.PortalDataId);
            portal.SignalSet.OnUnitEnter.AddListener(OnUnitEnter);
            portal.SignalSet.OnUnitLeave.AddListener(OnUnitLeave);
        }

        // The timers come after the portals because each is given the final number of groups.
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
        {
            _timers.Add(new TransmitTimer(hero, _groupIds.Count));
        }
    }

    public void OnLogicFrame()
    {
        for (int i = 0; i < _timers.Count; i++)
        {
            TransmitTimer journey = _timers[i];
            // A dead hero may still be in a portal, but his time stands still.
            if (journey.PortalArea is { } portal && !journey.Entity.IsDie) Wait(journey, portal);
        }
    }

    private void Wait(TransmitTimer journey, AreaPortal portal)
    {
        int group = _groupIds.IndexOf(portal.PortalDataId);
        if (!journey.CanUse(group)) return;

        journey.Timer += FrameSyncSys.LOGIC_FRAME_DELTA;
        journey.Entity.SignalSet.OnUpdatePortalProgressSignal.Dispatch(journey.Entity, journey.Timer, portal.TriggerTime);
        // Both sides are multiplied out, so no integer division rounds the limit: with a
        // TriggerTime of 3000 and 50 percent the signal goes out at 1500. The flag keeps later
        // frames from sending it again.
        if (!journey.IsHalfWaySent && journey.Timer * 100 >= portal.TriggerTime * _warnPercent)
        {
            portal.SignalSet.OnPortalTransmit50PercentSignal.Dispatch(portal, journey.Entity);
            journey.IsHalfWaySent = true;
        }

        if (journey.Timer >= portal.TriggerTime) TransmitPortal(journey, portal, group);
    }

    private void TransmitPortal(TransmitTimer journey, AreaPortal portal, int group)
    {
        // The cooldown begins before the destination is checked, so an attempt that ends at one of
        // the returns below uses it up too.
        journey.CoolDown(group, portal.UseCdTime);
        journey.Restart();
        // Takes the first other portal of the group in the order of Enter. With A, B and C in one
        // group, A leads to B, but B and C both lead to A.
        AreaPortal? destination = _portals.Find(other => other.Id != portal.Id && other.PortalDataId == portal.PortalDataId);
        if (destination is null)
        {
            Log.Error($"找不到另一个传送门, 目前角色所在的传送门组Id为 {portal.PortalDataId}\n所站在的地形id为{portal.Id}");
            return;
        }

        HeroEntity hero = journey.Entity;
        if (!hero.UnitMove.CanComeTo(destination.LogicPos)) return;

        hero.SignalSet.OnTransmitSuccessSignal.Dispatch(hero);
        if (Stage.Effects.Show(ArrivalEffect, new EffectPlace(hero, EHangPoint.EBeHitPoint), ArrivalEffectTime) < 0)
            BDebug.LogError($"[策划]: 传送门闪现特效 {ArrivalEffect} 配置错误", LogType.UI);
        hero.Transmit(destination.LogicPos);
    }

    private void OnUnitEnter(BaseArea area, BaseEntity unit)
    {
        // Only the heroes present at Enter have a timer; other units are ignored here and on
        // leaving.
        if (Find(unit) is not { } journey || area is not AreaPortal portal) return;
        journey.StandIn(portal);
        unit.SignalSet.OnEnterPortalSignal.Dispatch(unit, journey.CanUse(_groupIds.IndexOf(portal.PortalDataId)));
    }

    private void OnUnitLeave(BaseArea area, BaseEntity unit)
    {
        if (Find(unit) is not { } journey || area is not AreaPortal portal) return;
        unit.SignalSet.OnLeavePortalSignal.Dispatch(unit, portal);
        journey.StandIn(null);
    }

    private TransmitTimer? Find(BaseEntity unit)
    {
        for (int i = 0; i < _timers.Count; i++)
        {
            if (_timers[i].Entity == unit) return _timers[i];
        }

        return null;
    }
}
