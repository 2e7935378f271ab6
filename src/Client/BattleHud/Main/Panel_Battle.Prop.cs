using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The item that the hero carries.</summary>
public sealed partial class Panel_Battle
{
    private const string NoPropIcon = "Img/Dynamic_MobaBattle/fighting_ui_question";

    private SkillButton m_btnProp = null!;
    private Node m_rtForbidden = null!;
    private Image m_imgPropIcon = null!;
    private bool m_bIsForbidden;

    private void FindProp(Node root)
    {
        m_btnProp = root.Find<SkillButton>("btn_prop")!;
        m_btnProp.onUpClick.AddListener(OnBtnPropClick);
        m_rtForbidden = m_btnProp.Node.Find("forbidden")!;
        m_rtForbidden.Active = false;
        m_imgPropIcon = m_btnProp.Node.Find<Image>("icon")!;
    }

    private void ListenToProp(EntitySignalSet signals)
    {
        _listeners.Add(signals.OnUpdatePropUISignal, UpdatePropIcon);
        _listeners.Add(signals.OnUnitStateChangeSignal, OnUnitStateChange);
    }

    private void UpdatePropIcon() => m_imgPropIcon.Sprite = _hero?.PlayerProp is { } prop
        ? AnalysisInTranslate.GetResourceObj(prop.PropData.Icon) as Sprite
        : BResources.Load<Sprite>(NoPropIcon);

    private void OnUnitStateChange(EUnitState state, bool on)
    {
        if (state != EUnitState.EUsePropAbility) return;
        m_bIsForbidden = !on;
        m_rtForbidden.Active = !on;
    }

    private void OnBtnPropClick()
    {
        if (!bIsForbidProp && !m_bIsForbidden && _hero?.CanUseProp() == true) InputSys.instance.ReqUseProp();
    }
}
