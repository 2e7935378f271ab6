/*
 * Shows the hero's item on its button and asks the battle to use it when the button is let go.
 * FindProp has to run before the signals of ListenToProp arrive, since their handlers change the
 * nodes it finds.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The item that the hero carries.</summary>
public sealed partial class Panel_Battle
{
    private const string NoPropIcon = "Img/Dynamic_MobaBattle/fighting_ui_question";

    private SkillButton _propButton = null!;
    private Node _forbiddenMark = null!;
    private Image _propIconImage = null!;
    private bool _isForbidden;

    private void FindProp(Node root)
    {
        _propButton = root.Need<SkillButton>("btn_prop");
        _propButton.onUpClick.AddListener(OnBtnPropClick);
        _forbiddenMark = _propButton.Node.Need("forbidden");
        _forbiddenMark.Active = false;
        _propIconImage = _propButton.Need<Image>("icon");
    }

    private void ListenToProp(EntitySignalSet signals)
    {
        _listeners.Add(signals.OnUpdatePropUISignal, UpdatePropIcon);
        _listeners.Add(signals.OnUnitStateChangeSignal, OnUnitStateChange);
    }

    /// <summary>
    /// With no hero or no item the button shows the icon of NoPropIcon.
    /// </summary>
    private void UpdatePropIcon() => _propIconImage.Sprite = _hero?.PlayerProp is { } prop
        ? AnalysisInTranslate.GetResourceObj(prop.PropData.Icon) as Sprite
        : BResources.Load<Sprite>(NoPropIcon);

    private void OnUnitStateChange(EUnitState state, bool on)
    {
        // The signal reports other states too. This one is a permission, so the mark appears when
        // it is switched off.
        if (state != EUnitState.EUsePropAbility) return;
        _isForbidden = !on;
        _forbiddenMark.Active = !on;
    }

    private void OnBtnPropClick()
    {
        // Comparing with true makes a missing hero count as one who can't use anything.
        if (!_isPropForbidden && !_isForbidden && _hero?.CanUseProp() == true) InputSys.instance.ReqUseProp();
    }
}
