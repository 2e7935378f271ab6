/*
 * Handles the portal signals for the unit's ring and tells whether the unit is the player's hero.
 * FindPortal must run before the handlers, since they use the nodes it finds.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The ring that fills while the unit waits in a portal.</summary>
public sealed partial class UnitBattleView
{
    private const int ArrivedText = 92900004;

    private Node _portalProgress = null!;
    private Image _portalProgressImage = null!;

    public bool IsMainHero => _entity == InputSys.instance.MainHeroEntity;

    private void FindPortal()
    {
        _portalProgress = _headUI.Need("PortalProgress");
        _portalProgressImage = _portalProgress.Need<Image>("bg/progress");
        _portalProgress.Active = false;
    }

    private void OnEnterPortal(BaseEntity unit, bool canTransmit)
    {
        // Entering concerns only the player's ring; another unit's shows up with its first
        // progress.
        if (IsMainHero) _portalProgress.Active = canTransmit;
    }

    private void OnUpdatePortalProgress(BaseEntity unit, int current, int max)
    {
        _portalProgress.Active = true;
        _portalProgressImage.Fill = current / (float)max;
    }

    private void OnLeavePortal(BaseEntity unit, AreaPortal portal) => _portalProgress.Active = false;

    private void OnPortalTransmitSuccess(BaseEntity unit)
    {
        _portalProgress.Active = false;
        // The ring goes for whoever arrives, the message is for the player alone.
        if (IsMainHero) MobaGameSys.instance.WidgetTips?.Show(ArrivedText);
    }
}
