/*
 * Shows and fills a ring over a unit's head from the unit's own signals, which the constructor
 * subscribes to once it has found the nodes. Progress shows and fills the ring; leaving, death and
 * arrival hide it.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The ring over a head that fills while the unit waits in a portal.</summary>
internal sealed class PortalRing
{
    private const int ArrivedText = 92900004;

    private readonly Node _ring;
    private readonly Image _progress;

    public PortalRing(BaseEntity unit, Node head, BattleListeners listeners)
    {
        _ring = head.Need("PortalProgress");
        _progress = _ring.Need<Image>("bg/progress");
        _ring.Active = false;
        EntitySignalSet signals = unit.SignalSet;
        listeners.Add(signals.OnEnterPortalSignal, OnEnterPortal);
        listeners.Add(signals.OnLeavePortalSignal, (_, _) => _ring.Active = false);
        listeners.Add(signals.OnDeathSignal, _ => _ring.Active = false);
        listeners.Add(signals.OnUpdatePortalProgressSignal, OnUpdatePortalProgress);
        listeners.Add(signals.OnTransmitSuccessSignal, OnPortalTransmitSuccess);
    }

    private void OnEnterPortal(BaseEntity unit, bool canTransmit)
    {
        // For other units the ring stays as it is here and first appears with their progress.
        if (unit.IsMainHero) _ring.Active = canTransmit;
    }

    private void OnUpdatePortalProgress(BaseEntity unit, int current, int max)
    {
        _ring.Active = true;
        // The cast keeps the fraction: 1 of 4 fills 0.25, where whole-number division would give
        // 0.
        _progress.Fill = current / (float)max;
    }

    private void OnPortalTransmitSuccess(BaseEntity unit)
    {
        _ring.Active = false;
        if (unit.IsMainHero) MobaGameSys.instance.WidgetTips?.Show(ArrivedText);
    }
}
