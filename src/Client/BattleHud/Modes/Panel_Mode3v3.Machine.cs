using System.Text;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The capture point: asleep, guarded, open, being taken, taken.</summary>
public sealed partial class Panel_Mode3v3
{
    private const string OwnFill = "Img/Dynamic_MobaBattle/jingdutiaolan", OtherFill = "Img/Dynamic_MobaBattle/jingdutiaohong";
    private const int TableId30306010 = 30306010, TableId30306011 = 30306011, TableId30306012 = 30306012;

    private static readonly Color _bLUE_MACHINE_PROGRESS = new(0, 0.7921569f, 1, 0.39215687f);
    private static readonly Color _rED_MACHINE_PROGRESS = new(1, 0, 0, 0.39215687f);

    private readonly StringBuilder _strBuilder = new();
    private Node _rtTimer = null!, _rtMachine = null!, _rtMachineTips = null!;
    private Text _txtGameTimer = null!;
    private MachineIcons _icons = null!;
    private Image _imgMachineTip = null!;
    private CaptureBar _capture = null!;
    private Sprite? _sprite2, _sprite3, _sprite4;
    private AreaMachine? _areaMachine;
    private ECamp _lastOccupyCamp = ECamp.ENone;
    private bool _bIsMachineStart, _bIsTimerActive;
    private int _nMachineActiveCount, _shownSeconds = -1;

    private void FindMachine(Node root)
    {
        _rtTimer = root.Find("Timer")!;
        _txtGameTimer = _rtTimer.Find<Text>("Text")!;
        _rtMachine = root.Find("Machine")!;
        _icons = new MachineIcons(_rtMachine);
        _rtMachineTips = root.Find("MachineTips")!;
        _imgMachineTip = _rtMachineTips.Find<Image>("img_tip")!;
        _capture = new CaptureBar(root.Find<Slider>("MachineProgress")!, OwnFill, OtherFill);
    }

    private void InitMachine(AreaMachine machine)
    {
        _sprite2 = Words(TableId30306010);
        _sprite3 = Words(TableId30306011);
        _sprite4 = Words(TableId30306012);
        InitThresholds();
        BattleScene scene = BattleScene.instance;
        _listeners.Add(machine.SignalSet.OnChangeAreaEnableSignal, OnChangeAreaEnable);
        _listeners.Add(machine.SignalSet.OnUpdateCaptureProgressSignal, UpdateMachineProgress);
        _listeners.Add(scene.SignalSet.OnChangeMachineStateSignal, OnChangeMachineState);
        _listeners.Add(scene.SignalSet.OnMachineActiveCountDownSignal, OnMachineActiveCountDown);
        _icons.Follow(_listeners);
    }

    /// <summary>A pupil has not heard of the point yet.</summary>
    private static bool IsLesson => MobaGameSys.instance.EBattleGameMode == EBattleMode.ENoviceGuide;

    private static Sprite? Words(int resource) => AnalysisInTranslate.GetResourceObj(resource) as Sprite;

    private void OnChangeAreaEnable(bool isEnabled) => _bIsMachineStart = isEnabled;

    /// <param name="progress">Thousandths.</param>
    private void UpdateMachineProgress(int progress)
    {
        if (!_bIsMachineStart || _areaMachine is not { } machine) return;
        float share = progress / 1000f;
        BroadcastProgress(share);
        // As long as its guards are shown the point is not open, although it reports its progress already.
        if (_rtMachine.Active) return;
        if (CaptureBar.IsAtRest(machine, share))
        {
            ShowTip(_sprite2);
            return;
        }
        _capture.Fill.Color = CaptureBar.IsOwnWay(share) ? _bLUE_MACHINE_PROGRESS : _rED_MACHINE_PROGRESS;
        _capture.Show(share);
        _capture.Shown = true;
        _rtMachineTips.Active = false;
    }

    private void ShowTip(Sprite? words)
    {
        _imgMachineTip.Sprite = words;
        _imgMachineTip.SetNativeSize();
        _rtMachineTips.Active = true;
        _capture.Shown = false;
    }

    private void OnChangeMachineState(EMachineState state)
    {
        switch (state)
        {
            case EMachineState.EUnMachineUnGuardUnOccupy:
                OnMachineState1();
                break;
            case EMachineState.EActMachineActGuardUnOccupy:
                OnMachineState2();
                break;
            case EMachineState.EActMachineUnGuardUnOccupy:
                OnMachineState3();
                break;
            case EMachineState.EActMachineUnGuardActOccupy:
                OnMachineState4();
                break;
        }
    }

    private void OnMachineState1()
    {
        _rtMachine.Active = true;
        _rtMachineTips.Active = false;
        _capture.Shown = false;
        _icons.Fill(0);
        HideMachineActiveCountDown();
        if (_nMachineActiveCount > 0) AddMachineBroadcastData(Sides.IsOwn(_lastOccupyCamp) ? TableId30306023 : TableId30306032);
    }

    private void OnMachineState2()
    {
        HideMachineActiveCountDown();
        _icons.Fill(1);
        if (!IsLesson) AddMachineBroadcastData(_nMachineActiveCount == 0 ? TableId30306016 : TableId30306017);
        _nMachineActiveCount++;
    }

    private void OnMachineState3()
    {
        _rtMachine.Active = false;
        ShowTip(_sprite2);
        AddMachineBroadcastData(TableId30306018);
    }

    private void OnMachineState4()
    {
        _lastOccupyCamp = _areaMachine?.GetOccupyCamp ?? ECamp.ENone;
        bool isOwn = Sides.IsOwn(_lastOccupyCamp);
        ShowTip(isOwn ? _sprite3 : _sprite4);
        AddMachineBroadcastData(isOwn ? TableId30306021 : TableId30306022);
    }

    private void OnMachineActiveCountDown(int elapsed, int total)
    {
        int left = total - elapsed;
        if (IsLesson || left > MobaGameSys.instance.BattleData.TABLE_54) return;
        ShowMachineActiveCountDown();
        if (left / 1000 == _shownSeconds) return;
        _shownSeconds = left / 1000;
        _strBuilder.Clear().Append($"{_shownSeconds / 60:00}:{_shownSeconds % 60:00}");
        _txtGameTimer.text = _strBuilder.ToString();
    }

    private void ShowMachineActiveCountDown()
    {
        if (_bIsTimerActive) return;
        _bIsTimerActive = _rtTimer.Active = true;
    }

    private void HideMachineActiveCountDown() => _bIsTimerActive = _rtTimer.Active = false;
}
