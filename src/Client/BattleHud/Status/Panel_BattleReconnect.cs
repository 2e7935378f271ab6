/*
 * Opens itself when the battle starts to chase frames and closes when the chase ends, showing the
 * progress in percent. Two sets of listeners carry this: one lasts from OnInit to OnDestroy and
 * does the opening and closing, the other lives between OnShow and OnHide and feeds the picture
 * and the text.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How far the battle still lies behind, while it catches up.</summary>
[PanelTag(PanelId.CatchingUp, "MobaBattle/Windows/Panel_BattleReconnect")]
public sealed class Panel_BattleReconnect(Node root) : BasePanel(root)
{
    /// <summary>"Catching up"</summary>
    private const int CatchingUp = 2516;

    /// <summary>The look for whoever is nearly there.</summary>
    private const int Near = 2;

    private readonly Image _firstImage = root.Need<Image>("bg1"), _secondImage = root.Need<Image>("bg2");
    private readonly Text _infoText = root.Need<Text>("text");
    /// <summary>
    /// The opening signal must be heard while the panel is hidden, so it can't share the set that
    /// OnHide clears.
    /// </summary>
    private readonly BattleListeners _battle = new(), _whileShown = new();
    private int _lastShowType = -1, _firstOffsetFrame = 1;
    private bool _isFirst;
    private string _catchingUpWords = "";

    protected override void OnInit()
    {
        MobaGameSignalSet signals = MobaGameSys.instance.SignalSet;
        _battle.Add(signals.OnStartChaseFrameSignal, () => PanelManager.Inst.OpenPanel(PanelId.CatchingUp));
        _battle.Add(signals.OnEndChaseFrameSignal, () => PanelManager.Inst.ClosePanel(PanelId.CatchingUp));
    }

    protected override void OnShow()
    {
        _catchingUpWords = AnalysisInTranslate.GetTableInTranslate(CatchingUp);
        _firstOffsetFrame = 0;
        // Makes the next report the new starting distance, so each showing counts from 0% again.
        _isFirst = true;
        MobaGameSignalSet signals = MobaGameSys.instance.SignalSet;
        _whileShown.Add(signals.OnUpdateReconnectPanelSignal, UpdateShowType);
        _whileShown.Add(signals.OnUpdateChaseOffsetFrameSignal, UpdateProgress);
    }

    protected override void OnHide()
    {
        // No type equals -1 here by intent: the next showing sets the images afresh even for the
        // same type as before.
        _lastShowType = -1;
        _whileShown.Clear();
    }

    protected override void OnDestroy()
    {
        _whileShown.Clear();
        _battle.Clear();
    }

    private void UpdateShowType(int type)
    {
        if (type == _lastShowType) return;
        _lastShowType = type;
        _firstImage.Node.Active = type < Near;
        _secondImage.Node.Active = type >= Near;
    }

    /// <summary>The way is counted from the first report on.</summary>
    private void UpdateProgress(int offset)
    {
        if (_isFirst) _firstOffsetFrame = offset;
        _isFirst = false;
        _infoText.text = $"{_catchingUpWords}({PercentOf(offset)}%)";
    }

    /// <summary>
    /// With a first offset of 200, an offset of 50 gives 150 / 200, so 75%. An offset that has
    /// grown beyond the first gives 0 instead of a negative share, and a first offset of 0 gives
    /// 100 without dividing.
    /// </summary>
    private int PercentOf(int offset)
    {
        if (_firstOffsetFrame <= 0) return 100;
        return offset > _firstOffsetFrame ? 0 : (int)((_firstOffsetFrame - offset) / (float)_firstOffsetFrame * 100);
    }
}
