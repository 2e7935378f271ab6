using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The vote of one's own side on giving up: asked, waiting for the others, decided.</summary>
[PanelTag(Id, "MobaBattle/Windows/Panel_Surrender")]
public sealed class Panel_Surrender : BasePanel
{
    private const int Id = 7;
    private const string PicturePath = "Img/Dynamic_MobaBattle/";
    private const string WAIT_SURRENDER0 = "fighting_ui_surrender3";
    private const string SUBMIT_SURRENDER1 = "fighting_ui_surrender1";
    private const string REFUSE_SURRENDER2 = "fighting_ui_surrender2";

    /// <summary>Title and yes, no.</summary>
    private const int TRANSLATE_2510 = 2510, TRANSLATE_2511 = 2511;
    private const int TRANSLATE_dengdaiquerenzhong = 2512, TRANSLATE_all_surrender = 2513, TRANSLATE_no_surrender = 2514;
    private const float ResultTime = 2;

    private readonly Node _rtBtnGroup, _rtSurrenderProgress, _rtSmallMan;
    private readonly IButton _btnSurrender, _btnNoSurrender;
    private readonly Slider _sliderSurrender;
    private readonly Image[] _lstImageSurrender;
    private readonly Text _txtInfo, _txtTitle;
    private readonly BattleListeners _listeners = new();
    private Tween? _progress, _close;
    private int _nSurrenderCount;

    public Panel_Surrender(Node root) : base(root)
    {
        Node panel = root.Find("Panel")!;
        _rtBtnGroup = panel.Find("BtnGroup")!;
        _rtSurrenderProgress = panel.Find("SurrenderProgress")!;
        _rtSmallMan = panel.Find("SmallMan")!;
        _btnSurrender = _rtBtnGroup.Find<IButton>("btn_surrender")!;
        _btnNoSurrender = _rtBtnGroup.Find<IButton>("btn_nosurrender")!;
        _sliderSurrender = _rtSurrenderProgress.Find<Slider>("Slider")!;
        _lstImageSurrender = [.. Enumerable.Range(0, 3).Select(i => _rtSmallMan.Find<Image>($"img{i}")!)];
        _txtInfo = panel.Find<Text>("txt_info")!;
        _txtTitle = panel.Find<Text>("Text")!;
        _btnSurrender.onClick.AddListener(OnSurrenderClick);
        _btnNoSurrender.onClick.AddListener(OnNoSurrenderClick);
    }

    private bool IsCounting => _progress is { IsPlaying: true };

    protected override void OnInit()
    {
        MobaGameSignalSet signals = MobaGameSys.instance.SignalSet;
        _listeners.Add(signals.OnShowWaitOtherPlayerPanelSignal, ShowWaitOtherPlayerPanel);
        _listeners.Add(signals.OnShowWaitSurrenderPanelSignal, ShowWaitSurrenderPanel);
        _listeners.Add(signals.OnShowResultPanelSignal, ShowResultPanel);
    }

    protected override void OnShow()
    {
        AnalysisInTranslate.SetText(_txtTitle, TRANSLATE_2510);
        AnalysisInTranslate.SetText(_btnSurrender.Node.Find<Text>("Text"), TRANSLATE_2510);
        AnalysisInTranslate.SetText(_btnNoSurrender.Node.Find<Text>("Text"), TRANSLATE_2511);
        AnalysisInTranslate.SetText(_rtSurrenderProgress.Find<Text>("txt_progress"), TRANSLATE_dengdaiquerenzhong);
    }

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        _listeners.Clear();
        EndCountDown();
        _close?.Kill();
        _btnSurrender.onClick.RemoveAllListeners();
        _btnNoSurrender.onClick.RemoveAllListeners();
    }

    private static void OnSurrenderClick()
    {
        BDebug.Log($"投降时的帧id = {FrameSyncSys.instance.CurFrame}", LogType.UI);
        SurrenderVote.Give(true);
    }

    private static void OnNoSurrenderClick()
    {
        BDebug.Log($"拒绝投降时的帧id = {FrameSyncSys.instance.CurFrame}", LogType.UI);
        SurrenderVote.Give(false);
    }

    /// <summary>The player has agreed.</summary>
    private void ShowWaitOtherPlayerPanel(int count)
    {
        ShowMen(count, refused: -1);
        Arrange(isAsked: false, hasMen: true, isCounting: true);
        BeginVote(count);
    }

    /// <summary>A teammate asks, and the player has not answered yet.</summary>
    private void ShowWaitSurrenderPanel(int count)
    {
        Arrange(isAsked: true, hasMen: false, isCounting: true);
        BeginVote(count);
    }

    private void ShowResultPanel(int count, bool all)
    {
        ShowMen(count, refused: all ? -1 : count);
        AnalysisInTranslate.SetText(_txtInfo, all ? TRANSLATE_all_surrender : TRANSLATE_no_surrender);
        EndCountDown();
        Arrange(isAsked: false, hasMen: true, isCounting: false);
        MobaGameSys.instance.BattleData.StartSurrenderCountDown();
        Open(closesItself: true);
    }

    private void Arrange(bool isAsked, bool hasMen, bool isCounting)
    {
        _rtBtnGroup.Active = isAsked;
        _rtSmallMan.Active = hasMen;
        _rtSurrenderProgress.Active = isCounting;
        _txtInfo.Node.Active = !isCounting;
    }

    private void ShowMen(int agreed, int refused)
    {
        for (int i = 0; i < _lstImageSurrender.Length; i++)
        {
            string picture = i < agreed ? SUBMIT_SURRENDER1 : i == refused ? REFUSE_SURRENDER2 : WAIT_SURRENDER0;
            _lstImageSurrender[i].Sprite = BResources.Load<Sprite>(PicturePath + picture);
        }
    }

    private void BeginVote(int count)
    {
        _nSurrenderCount = count;
        StartCountDown();
        Open(closesItself: false);
    }

    private void StartCountDown()
    {
        if (IsCounting) return;
        _sliderSurrender.Value = 0;
        _progress = Tweens.To(_sliderSurrender, () => _sliderSurrender.Value, value => _sliderSurrender.Value = value,
                1, MobaGameSys.instance.BattleData.SURRENDER_COUNT_DOWN)
            .SetEase(Ease.Linear).OnComplete(() => ShowResultPanel(_nSurrenderCount, false));
    }

    private void EndCountDown() => _progress?.Kill();

    /// <summary>The last word on a vote stays for a moment; a new vote takes its place.</summary>
    private void Open(bool closesItself)
    {
        _close?.Kill();
        PanelManager.Inst.OpenPanel(Id);
        if (closesItself) _close = TimerTween.AddTimer(ResultTime, () => PanelManager.Inst.ClosePanel(Id));
    }
}
