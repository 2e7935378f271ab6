using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A portal warns when somebody is about to come out of it.</summary>
public sealed partial class Panel_SmallMap
{
    private Node[] _portals = [], _portalEffects = [];
    private List<BaseArea> _portalAreas = [];

    /// <summary>Who waits in which portal long enough to be announced.</summary>
    private readonly Dictionary<BaseEntity, BaseArea> _travellers = [];

    private void FindPortals()
    {
        _portals = [.. _map.Need("Portal").Children];
        _portalEffects = [.. _portals.Select(icon => icon.Need("zhongyangkongzhi_cs_01"))];
    }

    private void InitPortalPos(BattleScene scene)
    {
        _portalAreas = FindAreas(scene, EAreaType.EPortal);
        foreach (BaseArea portal in _portalAreas)
            _listeners.Add(portal.SignalSet.OnPortalTransmit50PercentSignal, OnPortalTransmit50Percent);
        foreach (HeroEntity hero in scene.AllHeroEntities)
        {
            _listeners.Add(hero.SignalSet.OnLeavePortalSignal, (_, _) => EndJourney(hero));
            // Whoever falls in a portal lies there until he is back at home.
            _listeners.Add(hero.SignalSet.OnDeathSignal, _ => EndJourney(hero));
        }
        for (int i = 0; i < _portals.Length; i++)
        {
            _portals[i].Active = i < _portalAreas.Count;
            if (_portals[i].Active) Place(_portals[i], _portalAreas[i].LogicPos);
        }
    }

    private void OnPortalTransmit50Percent(BaseArea area, BaseEntity unit)
    {
        _travellers[unit] = area;
        ShowWarning(area, true);
    }

    private void EndJourney(BaseEntity unit)
    {
        if (_travellers.Remove(unit, out BaseArea? portal) && !_travellers.ContainsValue(portal)) ShowWarning(portal, false);
    }

    /// <summary>Portals with the same row lead to each other.</summary>
    private BaseArea? PartnerOf(BaseArea area) => area is not AreaPortal portal ? null : _portalAreas.Find(it =>
        it is AreaPortal other && other.Id != portal.Id && other.PortalDataId == portal.PortalDataId);

    /// <summary>Where they would come out.</summary>
    private void ShowWarning(BaseArea entrance, bool shown)
    {
        int index = PartnerOf(entrance) is { } exit ? _portalAreas.IndexOf(exit) : -1;
        if (index >= 0 && index < _portalEffects.Length) _portalEffects[index].Active = shown;
    }
}
