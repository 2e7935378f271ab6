/*
 * Follows a unit's passage through a portal with a ring in its head display. FindPortal must come
 * first, as it looks up the ring and hides it. Entering, progress, leaving and arrival then each
 * set its visibility.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The ring that fills while the unit waits in a portal.</summary>
public sealed partial class UnitBattleView
{
    private const int ArrivedText = 92900004;

    private Node m_rtPortalProgress = null!;
    private Image m_imgPortalProgress = null!;

    private bool IsMainHero => m_cEntity == InputSys.instance.MainHeroEntity;

    private void FindPortal()
    {
        m_rtPortalProgress = m_headUI.Find("PortalProgress")!;
        m_imgPortalProgress = m_rtPortalProgress.Find<Image>("bg/progress")!;
        m_rtPortalProgress.Active = false;
    }

    private void OnEnterPortal(BaseEntity unit, bool canTransmit)
    {
        // For units other than the main hero, entering changes nothing; their ring appears with
        // the first progress.
        if (IsMainHero) m_rtPortalProgress.Active = canTransmit;
    }

    private void OnUpdatePortalProgress(BaseEntity unit, int current, int max)
    {
        m_rtPortalProgress.Active = true;
        // The cast keeps the fraction: 1500 of 3000 fills half, where whole numbers would give 0.
        m_imgPortalProgress.Fill = current / (float)max;
    }

    private void OnLeavePortal(BaseEntity unit, AreaPortal portal) => m_rtPortalProgress.Active = false;

    private void OnPortalTransmitSuccess(BaseEntity unit)
    {
        m_rtPortalProgress.Active = false;
        if (IsMainHero) MobaGameSys.instance.WidgetTips?.Show(ArrivedText);
    }
}
