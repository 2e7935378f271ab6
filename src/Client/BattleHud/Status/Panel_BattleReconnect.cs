using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How far the battle still lies behind, while it catches up.</summary>
[PanelTag(Id, "MobaBattle/Windows/Panel_BattleReconnect")]
public sealed class Panel_BattleReconnect(Node root) : BasePanel(root)
{
    private const int Id = 14;

    /// <summary>"Catching up"</summary>
    private const int TRANSLATEID_2516 = 2516;

    /// <summary>The look for whoever is nearly there.</summary>
    private const int Near = 2;

    private readonly Image _img1 = root.Find<Image>("bg1")!, _img2 = root.Find<Image>("bg2")!;
    private readonly Text _txtInfo = root.Find<Text>("text")!;
    private readonly BattleListeners _battle = new(), _whileShown = new();
    private int _lastShowType = -1, _firstOffsetFrame = 1;
    private bool _bIsFirst;
    private string _str2516 = "";

    protected override void OnInit()
    {
        MobaGameSignalSet signals = MobaGameSys.instance.SignalSet;
        _battle.Add(signals.OnStartChaseFrameSignal, () => PanelManager.Inst.OpenPanel(Id));
        _battle.Add(signals.OnEndChaseFrameSignal, () => PanelManager.Inst.ClosePanel(Id));
    }

    protected override void OnShow()
    {
        _str2516 = AnalysisInTranslate.GetTableInTranslate(TRANSLATEID_2516);
        _firstOffsetFrame = 0;
        _bIsFirst = true;
        MobaGameSignalSet signals = MobaGameSys.instance.SignalSet;
        _whileShown.Add(signals.OnUpdateReconnectPanelSignal, UpdateShowType);
        _whileShown.Add(signals.OnUpdateChaseOffsetFrameSignal, UpdateProgress);
    }

    protected override void OnHide()
    {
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
        _img1.Node.Active = type < Near;
        _img2.Node.Active = type >= Near;
    }

    /// <summary>The way is counted from the first report on.</summary>
    private void UpdateProgress(int offset)
    {
        if (_bIsFirst) _firstOffsetFrame = offset;
        _bIsFirst = false;
        _txtInfo.text = $"{_str2516}({PercentOf(offset)}%)";
    }

    private int PercentOf(int offset)
    {
        if (_firstOffsetFrame <= 0) return 100;
        return offset > _firstOffsetFrame ? 0 : (int)((_firstOffsetFrame - offset) / (float)_firstOffsetFrame * 100);
    }
}
