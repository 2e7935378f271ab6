using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The ring that fills while the unit waits in a portal.</summary>
public sealed partial class UnitBattleView
{
    private const int ArrivedText = 92900004;

    private Node _rtPortalProgress = null!;
    private Image _imgPortalProgress = null!;

    public bool IsMainHero => _cEntity == InputSys.instance.MainHeroEntity;

    private void FindPortal()
    {
        _rtPortalProgress = _headUI.Find("PortalProgress")!;
        _imgPortalProgress = _rtPortalProgress.Find<Image>("bg/progress")!;
        _rtPortalProgress.Active = false;
    }

    private void OnEnterPortal(BaseEntity unit, bool canTransmit)
    {
        if (IsMainHero) _rtPortalProgress.Active = canTransmit;
    }

    private void OnUpdatePortalProgress(BaseEntity unit, int current, int max)
    {
        _rtPortalProgress.Active = true;
        _imgPortalProgress.Fill = current / (float)max;
    }

    private void OnLeavePortal(BaseEntity unit, AreaPortal portal) => _rtPortalProgress.Active = false;

    private void OnPortalTransmitSuccess(BaseEntity unit)
    {
        _rtPortalProgress.Active = false;
        if (IsMainHero) MobaGameSys.instance.WidgetTips?.Show(ArrivedText);
    }
}
