using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The edges redden while the player's hero is hurt or near his end; while he is gone, his return is counted down.</summary>
[PanelTag(Id, "MobaBattle/Windows/Panel_DieMask")]
public sealed class Panel_DieMask : BasePanel
{
    private const int Id = 9;
    private const int TableId_30306033 = 30306033;
    private const int LowHealth = 300;
    private const float HurtTime = 0.5f;

    private static readonly Pulse LowPulse = new(0.6f, 1, 0.5f, 0.3f), HurtPulse = new(0.1f, 0.35f, 0.15f, 0.15f);

    private readonly Node m_rtResidualBloodMaskParent, m_rtDieMask;
    private readonly CanvasGroup m_canvasResidual;
    private readonly Image m_imgDieIcon;
    private readonly Text m_txtDieCD;
    private readonly BattleListeners _listeners = new();
    private HeroEntity? _hero;
    private bool m_bIsShowResidualBloodMask, m_bIsShowDieMask;
    private Tween? _pulse, _hurtEnd, _return;

    public Panel_DieMask(Node root) : base(root)
    {
        m_rtResidualBloodMaskParent = root.Find("ResidualBloodMask")!;
        m_canvasResidual = m_rtResidualBloodMaskParent.Get<CanvasGroup>()!;
        m_rtDieMask = root.Find("DieMask")!;
        m_imgDieIcon = m_rtDieMask.Find<Image>("img_icon")!;
        m_txtDieCD = m_rtDieMask.Find<Text>("text")!;
        m_rtResidualBloodMaskParent.Active = m_rtDieMask.Active = false;
    }

    protected override void OnInit()
    {
        if (AnalysisInTranslate.GetResourceObj(TableId_30306033) is Sprite icon) m_imgDieIcon.Sprite = icon;
        _hero = InputSys.instance.MainHeroEntity;
        if (_hero is null) return;
        _listeners.Add(_hero.SignalSet.OnHpChangeSignal, OnChangeHp);
        _listeners.Add(_hero.SignalSet.OnDeathSignal, OnDeath);
        _listeners.Add(_hero.SignalSet.OnReviveSignal, HideDieMask);
        _listeners.Add(_hero.SignalSet.OnBeHurtSignal, OnBeHurt);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        _listeners.Clear();
        foreach (Tween? tween in (Tween?[])[_pulse, _hurtEnd, _return]) tween?.Kill();
        _hero = null;
    }

    private void OnChangeHp(int old, int hp)
    {
        if (IsLow(hp)) ShowResidualBloodMask(LowPulse);
        else HideResidualBloodMask();
    }

    private void OnBeHurt(DamageInfo damage)
    {
        ShowResidualBloodMask(HurtPulse);
        _hurtEnd?.Kill();
        _hurtEnd = TimerTween.AddTimer(HurtTime, () =>
        {
            if (!IsLow(_hero!.UnitAttr.GetValue(EAttrType.Hp))) HideResidualBloodMask();
        });
    }

    private void OnDeath(BaseEntity? killer)
    {
        HideResidualBloodMask();
        ShowDieMask();
    }

    private bool IsLow(int hp) => hp * 1000L < _hero!.UnitAttr.GetValue(EAttrType.HpLimit) * (long)LowHealth;

    /// <summary>One that is running goes on, whatever showed it. The dead are not wounded.</summary>
    private void ShowResidualBloodMask(Pulse pulse)
    {
        if (m_bIsShowResidualBloodMask || m_bIsShowDieMask) return;
        m_bIsShowResidualBloodMask = m_rtResidualBloodMaskParent.Active = true;
        UpdatePanelActive();
        m_canvasResidual.Alpha = pulse.To;
        _pulse = Tweens.Sequence(m_canvasResidual)
            .Append(m_canvasResidual.FadeTo(pulse.From, pulse.Down))
            .Append(m_canvasResidual.FadeTo(pulse.To, pulse.Up))
            .SetLoops(-1);
    }

    private void HideResidualBloodMask()
    {
        if (!m_bIsShowResidualBloodMask) return;
        m_bIsShowResidualBloodMask = m_rtResidualBloodMaskParent.Active = false;
        _pulse?.Kill();
        UpdatePanelActive();
    }

    private void ShowDieMask()
    {
        if (m_bIsShowDieMask) return;
        m_bIsShowDieMask = m_rtDieMask.Active = true;
        int seconds = _hero!.UnitAttr.GetValue(EAttrType.RebornTime) / 1000;
        _return = PanelCountdown.Run(m_txtDieCD.Node, seconds, left => m_txtDieCD.text = left.ToString());
        UpdatePanelActive();
    }

    private void HideDieMask()
    {
        if (!m_bIsShowDieMask) return;
        m_bIsShowDieMask = m_rtDieMask.Active = false;
        _return?.Kill();
        UpdatePanelActive();
    }

    private void UpdatePanelActive()
    {
        if (m_bIsShowDieMask || m_bIsShowResidualBloodMask) PanelManager.Inst.OpenPanel(Id);
        else PanelManager.Inst.ClosePanel(Id);
    }

    /// <summary>Fades to one alpha and back to the other, in these seconds.</summary>
    private readonly record struct Pulse(float From, float To, float Down, float Up);
}
