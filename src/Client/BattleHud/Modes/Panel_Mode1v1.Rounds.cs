using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What shows in each part of a round.</summary>
public sealed partial class Panel_Mode1v1
{
    private const int KnockOut = 39803006, ReadyGo = 39803008;

    private static readonly int[] Rounds = [39803001, 39803002, 39803003];

    private Node? m_tEffectReadyGo, m_tEffectKO;
    private Node?[] _roundEffects = [];

    private void CreateEffects(Node root)
    {
        m_tEffectReadyGo = CreateEffect(root, ReadyGo);
        m_tEffectKO = CreateEffect(root, KnockOut);
        _roundEffects = [.. Rounds.Select(id => CreateEffect(root, id))];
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
                m_tEffectKO?.Active = true;
                break;
        }
    }

    private void OnRoundBeforePrepare()
    {
        m_txtCountDown.Node.Active = true;
        m_tEffectKO?.Active = false;
        m_tEffectReadyGo?.Active = false;
        UpdateScore();
        ShowCapture(withLabel: false);
    }

    private void OnRoundPrepare()
    {
        m_rtTipParent.Active = m_rtTip1.Active = m_rtTip2.Active = true;
        int round = m_cMode1v1GameCore!.GetCurRound;
        for (int i = 0; i < _roundEffects.Length; i++) _roundEffects[i]?.Active = i + 1 == round;
    }

    private void OnRoundStart()
    {
        m_rtTipParent.Active = false;
        foreach (Node? effect in _roundEffects) effect?.Active = false;
        ShowCapture(withLabel: true);
        m_txtCountDown.Node.Active = false;
        m_tEffectReadyGo?.Active = true;
    }

    private void ShowCapture(bool withLabel)
    {
        _capture.Shown = true;
        _capture.HasLabel = withLabel;
        _capture.SetValue(0);
    }
}
