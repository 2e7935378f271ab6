/*
 * Shows a surrender vote in three states: the player is asked, he waits for the others, or the
 * result is known. Clicks just send the vote; the picture changes when a signal arrives or the
 * countdown runs out. Both waiting states go through BeginVote, which keeps the count, starts the
 * countdown and opens the panel. ShowResultPanel ends the countdown, starts the wait before the
 * next vote and lets the panel close itself after two seconds.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The vote of one's own side on giving up: asked, waiting for the others, decided.</summary>
[PanelTag(PanelId.Surrender, "MobaBattle/Windows/Panel_Surrender")]
public sealed class Panel_Surrender : BasePanel
{
    private const string PicturePath = "Img/Dynamic_MobaBattle/";
    private const string Waiting = "fighting_ui_surrender3";
    private const string Agreed = "fighting_ui_surrender1";
    private const string Refused = "fighting_ui_surrender2";

    /// <summary>Title and yes, no.</summary>
    private const int Surrender = 2510, FightOn = 2511;
    private const int WaitingForVotes = 2512, AllSurrender = 2513, NoSurrender = 2514;
    private const float ResultTime = 2;

    private readonly Node _buttons, _surrenderProgress, _votes;
    private readonly IButton _surrenderButton, _noSurrenderButton;
    private readonly Slider _sliderSurrender;
    private readonly Image[] _voteImages;
    private readonly Text _infoText, _titleText;
    private readonly BattleListeners _listeners = new();
    /// <summary>
    /// _progress is the time left to vote, _close the delayed closing after a result; each is
    /// stopped on its own.
    /// </summary>
    private Tween? _progress, _close;
    /// <summary>
    /// The latest number of votes for surrender, kept for the case that time runs out and no signal
    /// brings a count.
    /// </summary>
    private int _surrenderCount;

    public Panel_Surrender(Node root) : base(root)
    {
        Node panel = root.Need("Panel");
        _buttons = panel.Need("BtnGroup");
        _surrenderProgress = panel.Need("SurrenderProgress");
        _votes = panel.Need("SmallMan");
        _surrenderButton = _buttons.Need<IButton>("btn_surrender");
        _noSurrenderButton = _buttons.Need<IButton>("btn_nosurrender");
        _sliderSurrender = _surrenderProgress.Need<Slider>("Slider");
        _voteImages = [.. Enumerable.Range(0, 3).Select(i => _votes.Need<Image>($"img{i}"))];
        _infoText = panel.Need<Text>("txt_info");
        _titleText = panel.Need<Text>("Text");
        _surrenderButton.onClick.AddListener(OnSurrenderClick);
        _noSurrenderButton.onClick.AddListener(OnNoSurrenderClick);
    }

    /// <summary>
    /// False before the first vote and once the countdown has ended or been stopped, so that a new
    /// vote can start one.
    /// </summary>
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
        AnalysisInTranslate.SetText(_titleText, Surrender);
        AnalysisInTranslate.SetText(_surrenderButton.Node.Find<Text>("Text"), Surrender);
        AnalysisInTranslate.SetText(_noSurrenderButton.Node.Find<Text>("Text"), FightOn);
        AnalysisInTranslate.SetText(_surrenderProgress.Find<Text>("txt_progress"), WaitingForVotes);
    }

    /// <summary>A vote that the end of the battle has overtaken gets no result any more.</summary>
    protected override void OnHide() => EndCountDown();

    protected override void OnDestroy()
    {
        _listeners.Clear();
        EndCountDown();
        _close?.Kill();
        _surrenderButton.onClick.RemoveAllListeners();
        _noSurrenderButton.onClick.RemoveAllListeners();
    }

    /// <summary>
    /// Leaves the buttons as they are; they go when the signal for waiting or for the result comes.
    /// </summary>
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
        // No image has the index -1, so nobody is drawn as refusing while the vote is open.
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
        // Votes are drawn by number, not by person. With one yes and a failed vote, img0 agrees,
        // img1 refuses and img2 is still waiting.
        ShowMen(count, refused: all ? -1 : count);
        AnalysisInTranslate.SetText(_infoText, all ? AllSurrender : NoSurrender);
        // Must come before the panel stays open with the result, or the countdown would run out
        // later and replace an agreed surrender with a failed one.
        EndCountDown();
        Arrange(isAsked: false, hasMen: true, isCounting: false);
        // Starts the wait that Panel_BattleSet reads when it is shown; a vote that ran out of time
        // comes through here as well.
        MobaGameSys.instance.BattleData.StartSurrenderCountDown();
        Open(closesItself: true);
    }

    /// <summary>
    /// The progress bar and the info text exclude each other: one belongs to an open vote, the
    /// other to its result.
    /// </summary>
    private void Arrange(bool isAsked, bool hasMen, bool isCounting)
    {
        _buttons.Active = isAsked;
        _votes.Active = hasMen;
        _surrenderProgress.Active = isCounting;
        _infoText.Node.Active = !isCounting;
    }

    private void ShowMen(int agreed, int refused)
    {
        for (int i = 0; i < _voteImages.Length; i++)
        {
            // Agreement is tested first, so with a count of 3 all three images agree and a refusal
            // at index 3 has no image to appear on.
            string picture = i < agreed ? Agreed : i == refused ? Refused : Waiting;
            _voteImages[i].Sprite = BResources.Load<Sprite>(PicturePath + picture);
        }
    }

    private void BeginVote(int count)
    {
        // Stored even if the countdown is already running, so its end reports the newest count.
        _surrenderCount = count;
        StartCountDown();
        Open(closesItself: false);
    }

    private void StartCountDown()
    {
        // Each further vote comes through here too; without this test it would set the slider back
        // and give the voters more time.
        if (IsCounting) return;
        _sliderSurrender.Value = 0;
        // The slider fills evenly from 0 to 1, and reaching the end counts as a failed vote.
        _progress = Tweens.To(_sliderSurrender, () => _sliderSurrender.Value, value => _sliderSurrender.Value = value,
                1, MobaGameSys.instance.BattleData.SURRENDER_COUNT_DOWN)
            .SetEase(Ease.Linear).OnComplete(() => ShowResultPanel(_surrenderCount, false));
    }

    private void EndCountDown() => _progress?.Kill();

    /// <summary>The last word on a vote stays for a moment; a new vote takes its place.</summary>
    private void Open(bool closesItself)
    {
        // Otherwise the closing planned for the last result could shut a vote that began within
        // those two seconds.
        _close?.Kill();
        PanelManager.Inst.OpenPanel(PanelId.Surrender);
        if (closesItself) _close = TimerTween.AddTimer(ResultTime, () => PanelManager.Inst.ClosePanel(PanelId.Surrender));
    }
}
