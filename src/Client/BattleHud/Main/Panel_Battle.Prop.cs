using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The item that the hero carries.</summary>
public sealed partial class Panel_Battle
{
    private const string NoPropIcon = "Img/Dynamic_MobaBattle/fighting_ui_question";

    private SkillButton _btnProp = null!;
    private Node _rtForbidden = null!;
    private Image _imgPropIcon = null!;
    private bool _bIsForbidden;

    private void FindProp(Node root)
    {
        _btnProp = root.Find<SkillButton>("btn_prop")!;
        _btnProp.onUpClick.AddListener(OnBtnPropClick);
        _rtForbidden = _btnProp.Node.Find("forbidden")!;
        _rtForbidden.Active = false;
        _imgPropIcon = _btnProp.Node.Find<Image>("icon")!;
    }

    private void ListenToProp(EntitySignalSet signals)
    {
        _listeners.Add(signals.OnUpdatePropUISignal, UpdatePropIcon);
        _listeners.Add(signals.OnUnitStateChangeSignal, OnUnitStateChange);
    }

    private void UpdatePropIcon() => _imgPropIcon.Sprite = _hero?.PlayerProp is { } prop
        ? AnalysisInTranslate.GetResourceObj(prop.PropData.Icon) as Sprite
        : BResources.Load<Sprite>(NoPropIcon);

    private void OnUnitStateChange(EUnitState state, bool on)
    {
        if (state != EUnitState.EUsePropAbility) return;
        _bIsForbidden = !on;
        _rtForbidden.Active = !on;
    }

    private void OnBtnPropClick()
    {
        if (!_bIsForbidProp && !_bIsForbidden && _hero?.CanUseProp() == true) InputSys.instance.ReqUseProp();
    }
}
