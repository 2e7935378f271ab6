/*
 * Shows how the capture point stands through one of three pieces: the guard icons, a tip in words
 * or the progress bar. InitMachine loads the words and subscribes to the machine and the scene,
 * and from then on their signals drive the display. The state signal picks one of the Show
 * methods, while progress reports swap tip and bar only once ShowOpen has hidden the icons.
 * ShowGuarded counts the activations and ShowTaken keeps the occupying camp; ShowClosed reads both
 * to choose its broadcast.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The capture point: asleep, guarded, open, being taken, taken.</summary>
public sealed partial class Panel_Mode3v3
{
    private const string OwnFill = "Img/Dynamic_MobaBattle/jingdutiaolan", OtherFill = "Img/Dynamic_MobaBattle/jingdutiaohong";
    private const int OpenWords = 30306010, OursWords = 30306011, TheirsWords = 30306012;

    private static readonly Color _blueProgress = new(0, 0.7921569f, 1, 0.39215687f);
    private static readonly Color _redProgress = new(1, 0, 0, 0.39215687f);

    private Node _timer = null!, _machine = null!, _machineTips = null!;
    private Text _gameTimerText = null!;
    private MachineIcons _icons = null!;
    private Image _machineTipImage = null!;
    private CaptureBar _capture = null!;
    private Sprite? _openWords, _oursWords, _theirsWords;
    private AreaMachine? _areaMachine;
    private ECamp _lastOccupyCamp = ECamp.ENone;
    private bool _isMachineActive, _isTimerRunning;
    /// <summary>
    /// The seconds start at -1, so that a countdown whose first number is 0 still writes its text.
    /// </summary>
    private int _activations, _shownSeconds = -1;

    private void FindMachine(Node root)
    {
        _timer = root.Need("Timer");
        _gameTimerText = _timer.Need<Text>("Text");
        _machine = root.Need("Machine");
        _icons = new MachineIcons(_machine);
        _machineTips = root.Need("MachineTips");
        _machineTipImage = _machineTips.Need<Image>("img_tip");
        _capture = new CaptureBar(root.Need<Slider>("MachineProgress"), OwnFill, OtherFill);
    }

    private void InitMachine(AreaMachine machine)
    {
        _openWords = Words(OpenWords);
        _oursWords = Words(OursWords);
        _theirsWords = Words(TheirsWords);
        InitThresholds();
        BattleScene scene = BattleScene.instance;
        _listeners.Add(machine.SignalSet.OnChangeAreaEnableSignal, OnChangeAreaEnable);
        _listeners.Add(machine.SignalSet.OnUpdateCaptureProgressSignal, UpdateMachineProgress);
        _listeners.Add(scene.SignalSet.OnChangeMachineStateSignal, OnChangeMachineState);
        _listeners.Add(scene.SignalSet.OnMachineActiveCountDownSignal, OnMachineActiveCountDown);
        _icons.Follow(_listeners);
    }

    /// <summary>
    /// Yields null when the resource is not a Sprite.
    /// </summary>
    private static Sprite? Words(int resource) => AnalysisInTranslate.GetResourceObj(resource) as Sprite;

    private void OnChangeAreaEnable(bool isEnabled) => _isMachineActive = isEnabled;

    /// <param name="progress">Thousandths.</param>
    private void UpdateMachineProgress(int progress)
    {
        if (!_isMachineActive || _areaMachine is not { } machine) return;
        float share = progress / 1000f;
        // Stands before the check of the icons, so that the broadcast hears of progress even while
        // the bar stays hidden.
        BroadcastProgress(share);
        // As long as its guards are shown the point is not open, although it reports its progress already.
        if (_machine.Active) return;
        if (CaptureBar.IsAtRest(machine, share))
        {
            ShowTip(_openWords);
            return;
        }
        _capture.Fill.Color = CaptureBar.IsOwnWay(share) ? _blueProgress : _redProgress;
        _capture.Show(share);
        _capture.Shown = true;
        _machineTips.Active = false;
    }

    /// <summary>
    /// Tip and bar exclude each other: this hides the bar, and UpdateMachineProgress hides the tip
    /// when it shows the bar. The sprite is set first because the native size is taken from it.
    /// </summary>
    private void ShowTip(Sprite? words)
    {
        _machineTipImage.Sprite = words;
        _machineTipImage.SetNativeSize();
        _machineTips.Active = true;
        _capture.Shown = false;
    }

    /// <summary>
    /// A state without a case leaves the display as it stands.
    /// </summary>
    private void OnChangeMachineState(EMachineState state)
    {
        switch (state)
        {
            case EMachineState.EUnMachineUnGuardUnOccupy:
                ShowClosed();
                break;
            case EMachineState.EActMachineActGuardUnOccupy:
                ShowGuarded();
                break;
            case EMachineState.EActMachineUnGuardUnOccupy:
                ShowOpen();
                break;
            case EMachineState.EActMachineUnGuardActOccupy:
                ShowTaken();
                break;
        }
    }

    private void ShowClosed()
    {
        _machine.Active = true;
        _machineTips.Active = false;
        _capture.Shown = false;
        _icons.Fill(0);
        HideMachineActiveCountDown();
        // OnInit comes through here before any activation; the count of 0 then keeps the broadcast
        // silent.
        if (_activations > 0) AddMachineBroadcastData(Sides.IsOwn(_lastOccupyCamp) ? OurTowersDown : TheirTowersDown);
    }

    private void ShowGuarded()
    {
        HideMachineActiveCountDown();
        _icons.Fill(1);
        // A pupil has not heard of the point yet.
        if (!MobaGameSys.instance.IsLesson) AddMachineBroadcastData(_activations == 0 ? Wakes : WakesAgain);
        // Raised after the words are picked, so 0 selects Wakes and anything higher WakesAgain. It
        // rises in a lesson too, which lets the next ShowClosed broadcast.
        _activations++;
    }

    private void ShowOpen()
    {
        _machine.Active = false;
        ShowTip(_openWords);
        AddMachineBroadcastData(GuardsDown);
    }

    private void ShowTaken()
    {
        // Outlives this state, because ShowClosed later picks its words by it.
        _lastOccupyCamp = _areaMachine?.GetOccupyCamp ?? ECamp.ENone;
        bool isOwn = Sides.IsOwn(_lastOccupyCamp);
        ShowTip(isOwn ? _oursWords : _theirsWords);
        AddMachineBroadcastData(isOwn ? TakenByUs : TakenByThem);
    }

    /// <summary>
    /// Works in thousandths of a second and writes the text only when the whole second changes:
    /// with 4999 left it shows 4, with 4000 still 4, with 3999 it shows 3.
    /// </summary>
    private void OnMachineActiveCountDown(int elapsed, int total)
    {
        int left = total - elapsed;
        if (MobaGameSys.instance.IsLesson || left > MobaGameSys.instance.BattleData.TABLE_54) return;
        ShowMachineActiveCountDown();
        if (left / 1000 == _shownSeconds) return;
        _shownSeconds = left / 1000;
        _gameTimerText.text = BattleClock.Format(_shownSeconds);
    }

    /// <summary>
    /// The flag spares the node a write at each signal. It has to be cleared together with the
    /// node, or the next countdown would stay invisible.
    /// </summary>
    private void ShowMachineActiveCountDown()
    {
        if (_isTimerRunning) return;
        _isTimerRunning = _timer.Active = true;
    }

    private void HideMachineActiveCountDown() => _isTimerRunning = _timer.Active = false;
}
