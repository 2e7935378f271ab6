/*
 * Shows a duel by listening to the 1v1 core and to the capture point's machine. The constructor
 * finds the nodes and makes the effects, and OnInit subscribes. From then on round states go to
 * OnChangeRoundState, capture progress to the bar, and the countdown to its text. Who is taking
 * the point is asked anew each frame instead. OnDestroy detaches all of it before letting go of
 * core and machine.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The rounds of a duel: portraits, rounds won, the time to prepare, the calls between rounds, the capture point.</summary>
[PanelTag(PanelId.Duel, "MobaBattle/Windows/Panel_Mode1v1")]
public sealed partial class Panel_Mode1v1 : BasePanel
{
    private const string BlueBar = "Img/Dynamic_MobaBattle/zhanglingkuang01";
    private const string RedBar = "Img/Dynamic_MobaBattle/zhanglingkuang02";
    private const int GoalTip = 39803009, ChoiceTip = 39803010;
    private const int OwnWay = 2533, RivalsWay = 2534, Contested = 2535;

    private readonly CaptureBar _capture;
    private readonly Text _countDownText, _taker;
    private readonly BattleClock _clock;
    private readonly Node _tipRoot, _goalTip, _choiceTip, _verdict;
    private readonly BattleListeners _listeners = new();
    private Mode1v1GameCore? _core;
    private AreaMachine? _areaMachine;
    /// <summary>
    /// The countdown starts at -1 so that even a first value of 0 is written; for the taker, 0
    /// means no words.
    /// </summary>
    private int _shownSeconds = -1, _shownTaker;

    public Panel_Mode1v1(Node root) : base(root)
    {
        Node middle = root.Need("Middle");
        _capture = new CaptureBar(middle.Need<Slider>("MachineProgress"), BlueBar, RedBar);
        _taker = middle.Need<Text>("MachineProgress/whose");
        _countDownText = middle.Need<Text>("txt_countdown");
        _clock = middle.Need<BattleClock>("clock");
        FindHeads(middle);
        _fallen = root.Need("Fallen");
        _tipRoot = root.Need("TipParent");
        _goalTip = _tipRoot.Need("Tip1");
        _choiceTip = _tipRoot.Need("Tip2");
        _verdict = root.Need("Verdict");
        _tipRoot.Active = false;
        CreateEffects(root);
        // Comes after CreateEffects, whose copies go under the same root, so that the fallen's
        // picture stands behind them in the order of children.
        _fallen.SetAsLast();
        SetTip(_goalTip, GoalTip);
        SetTip(_choiceTip, ChoiceTip);
    }

    protected override void OnInit()
    {
        // May run without a machine: ShowTaker then finds no match and comes to 0, no words.
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate += ShowTaker;
        _core = MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.E1v1) as Mode1v1GameCore;
        // In a battle without a 1v1 core no signals are followed, and the methods that need _core
        // are not reached through them.
        if (_core is not { } core) return;
        _listeners.Add(core.SignalSet.OnChange1v1RoundStateSignal, OnChangeRoundState);
        _listeners.Add(core.SignalSet.OnCountDownProgress, OnCountDownProgress);
        if (core.MyHeroEntityData is { } own) _listeners.Add(own.OnAllSelectSkillSignal, OnAllSelectSkill);
        _areaMachine = BattleScene.instance.FindMachine();
        // The rounds still work without a machine; only the bar gets no progress.
        if (_areaMachine is null) BDebug.LogError("MachineGameCore 没有找到机关地形!", LogType.UI);
        else _listeners.Add(_areaMachine.SignalSet.OnUpdateCaptureProgressSignal, UpdateMachineProgress);
    }

    protected override void OnShow() => UpdateHeadUI();

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        MobaGameSys.instance.MobaLauncher.OnFrameUpdate -= ShowTaker;
        _listeners.Clear();
        _leftLife.Leave();
        _rightLife.Leave();
        Tweens.Kill(_tipRoot);
        _core = null;
        _areaMachine = null;
    }

    private static void SetTip(Node tip, int resource)
    {
        Image words = tip.Need<Image>("img_text");
        words.Sprite = AnalysisInTranslate.GetResourceObj(resource) as Sprite;
        words.SetNativeSize();
    }

    /// <param name="progress">Thousandths.</param>
    private void UpdateMachineProgress(int progress)
    {
        // 250 becomes 0.25, on blue's side of the middle, and Show fills the bar to (0.5 - 0.25) *
        // 2, that is 50%.
        float share = progress / 1000f;
        // At 0.505 the bar is hidden if neither side has any speed, but shown as soon as one has.
        // The machine can't be null here, as this handler is only added once it was found.
        bool isTaken = !CaptureBar.IsAtRest(_areaMachine!, share);
        _capture.Shown = isTaken;
        if (isTaken) _capture.Show(share);
    }

    /// <summary>Says what the bar means, or a round is lost to it unnoticed. While both stand on the point nothing else tells so.</summary>
    private void ShowTaker()
    {
        // The case with both speeds must stay first, or a contested point would be put down to
        // blue.
        int words = _areaMachine switch
        {
            { GetBlueSpeed: > 0, GetRedSpeed: > 0 } => Contested,
            { GetBlueSpeed: > 0 } => Sides.IsOwn(ECamp.EBlue) ? OwnWay : RivalsWay,
            { GetRedSpeed: > 0 } => Sides.IsOwn(ECamp.ERed) ? OwnWay : RivalsWay,
            _ => 0,
        };
        if (words == _shownTaker) return;
        _shownTaker = words;
        _taker.text = words == 0 ? "" : AnalysisInTranslate.GetTableInTranslate(words);
    }

    private void OnCountDownProgress(int elapsed, int total)
    {
        // Whole seconds, rounded down: with 10000 in total and 500 elapsed it shows 9.
        int seconds = (total - elapsed) / 1000;
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        _countDownText.text = seconds.ToString();
    }

    /// <summary>Nothing is left to be chosen in this round.</summary>
    private void OnAllSelectSkill()
    {
        // If the choice tip isn't on screen nothing is forced; the delayed call in OnRoundPrepare
        // picks the right tip by itself.
        if (_choiceTip.ActiveInTree) ShowTip(_goalTip);
    }
}
