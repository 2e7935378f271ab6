using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What shows in each part of a round.</summary>
public sealed partial class Panel_Mode1v1
{
    private const int KnockOut = 39803006, ReadyGo = 39803008;

    private static readonly int[] _rounds = [39803001, 39803002, 39803003];

    private Node? _tEffectReadyGo, _tEffectKO;
    private Node?[] _roundEffects = [];

    private void CreateEffects(Node root)
    {
        _tEffectReadyGo = CreateEffect(root, ReadyGo);
        _tEffectKO = CreateEffect(root, KnockOut);
        _roundEffects = [.. _rounds.Select(id => CreateEffect(root, id))];
    }

    private static Node? CreateEffect(Node root, int resource)
    {
        Node? effect = (AnalysisInTranslate.GetResourceObj(resource) as Template)?.Copy(root);
        effect?.Active = false;
        return effect;
    }

    private void OnChangeRoundState(ERoundState state)
    {
        switch (state)
        {
            case ERoundState.EGameStart:
                UpdateHeadUI();
                break;
            case ERoundState.ERoundBeforePrepare:
                OnRoundBeforePrepare();
                break;
            case ERoundState.ERoundPrepare:
                OnRoundPrepare();
                break;
            case ERoundState.ERoundStart:
                OnRoundStart();
                break;
            case ERoundState.ERoundEnd:
                UpdateScore();
                _tEffectKO?.Active = true;
                break;
        }
    }

    private void OnRoundBeforePrepare()
    {
        _txtCountDown.Node.Active = true;
        _tEffectKO?.Active = false;
        _tEffectReadyGo?.Active = false;
        UpdateScore();
        ShowCapture(withLabel: false);
    }

    private void OnRoundPrepare()
    {
        _rtTipParent.Active = _rtTip1.Active = _rtTip2.Active = true;
        int round = _cMode1v1GameCore!.GetCurRound;
        for (int i = 0; i < _roundEffects.Length; i++) _roundEffects[i]?.Active = i + 1 == round;
    }

    private void OnRoundStart()
    {
        _rtTipParent.Active = false;
        foreach (Node? effect in _roundEffects) effect?.Active = false;
        ShowCapture(withLabel: true);
        _txtCountDown.Node.Active = false;
        _tEffectReadyGo?.Active = true;
    }

    private void ShowCapture(bool withLabel)
    {
        _capture.Shown = true;
        _capture.HasLabel = withLabel;
        _capture.SetValue(0);
    }
}
