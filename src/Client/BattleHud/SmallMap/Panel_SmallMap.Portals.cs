using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>A portal warns when somebody is about to come out of it.</summary>
public sealed partial class Panel_SmallMap
{
    private Node[] _portals = [], _portalEffects = [];
    private List<BaseArea> _portalAreas = [];

    /// <summary>Who waits in which portal long enough to be announced.</summary>
    private readonly List<(BaseEntity Unit, BaseArea Portal)> _travellers = [];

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
        for (int i = 0; i < _portals.Length; i++)
        {
            _portals[i].Active = i < _portalAreas.Count;
            if (_portals[i].Active) Place(_portals[i], _portalAreas[i].LogicPos);
        }
    }

    private void OnPortalTransmit50Percent(BaseArea area, BaseEntity unit)
    {
        if (PartnerOf(area) is not { } partner) return;
        _travellers.Add((unit, area));
        unit.SignalSet.OnLeavePortalSignal.AddListener(OnLeavePortal);
        ShowWarning(partner, true);
    }

    private void OnLeavePortal(BaseEntity unit, AreaPortal portal)
    {
        unit.SignalSet.OnLeavePortalSignal.RemoveListener(OnLeavePortal);
        _travellers.Remove((unit, portal));
        if (PartnerOf(portal) is { } partner && !_travellers.Exists(it => it.Portal == portal)) ShowWarning(partner, false);
    }

    private void ForgetPortals()
    {
        foreach ((BaseEntity unit, _) in _travellers) unit.SignalSet.OnLeavePortalSignal.RemoveListener(OnLeavePortal);
        _travellers.Clear();
    }

    /// <summary>Portals with the same row lead to each other.</summary>
    private BaseArea? PartnerOf(BaseArea area) => area is not AreaPortal portal ? null : _portalAreas.Find(it =>
        it is AreaPortal other && other.Id != portal.Id && other.PortalDataId == portal.PortalDataId);

    private void ShowWarning(BaseArea portal, bool shown)
    {
        int index = _portalAreas.IndexOf(portal);
        if (index >= 0 && index < _portalEffects.Length) _portalEffects[index].Active = shown;
    }
}
