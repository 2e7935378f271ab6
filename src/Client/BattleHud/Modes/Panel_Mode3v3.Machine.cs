using System.Text;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The capture point: asleep, guarded, open, being taken, taken.</summary>
public sealed partial class Panel_Mode3v3
{
    private const string OwnFill = "Img/Dynamic_MobaBattle/jingdutiaolan", OtherFill = "Img/Dynamic_MobaBattle/jingdutiaohong";
    private const int TableId30306010 = 30306010, TableId30306011 = 30306011, TableId30306012 = 30306012;

    private static readonly Color BLUE_MACHINE_PROGRESS = new(0, 0.7921569f, 1, 0.39215687f);
    private static readonly Color RED_MACHINE_PROGRESS = new(1, 0, 0, 0.39215687f);

    private readonly StringBuilder strBuilder = new();
    private Node m_rtTimer = null!, m_rtMachine = null!, m_rtMachineTips = null!;
    private Text m_txtGameTimer = null!;
    private MachineIcons _icons = null!;
    private Image m_imgMachineTip = null!;
    private CaptureBar _capture = null!;
    private Sprite? m_sprite2, m_sprite3, m_sprite4;
    private AreaMachine? m_areaMachine;
    private ECamp lastOccupyCamp = ECamp.ENone;
    private bool m_bIsMachineStart, m_bIsTimerActive;
    private int m_nMachineActiveCount, _shownSeconds = -1;

    private void FindMachine(Node root)
    {
        m_rtTimer = root.Find("Timer")!;
        m_txtGameTimer = m_rtTimer.Find<Text>("Text")!;
        m_rtMachine = root.Find("Machine")!;
        _icons = new MachineIcons(m_rtMachine);
        m_rtMachineTips = root.Find("MachineTips")!;
        m_imgMachineTip = m_rtMachineTips.Find<Image>("img_tip")!;
        _capture = new CaptureBar(root.Find<Slider>("MachineProgress")!, OwnFill, OtherFill);
    }

    private void InitMachine(AreaMachine machine)
    {
        m_sprite2 = Words(TableId30306010);
        m_sprite3 = Words(TableId30306011);
        m_sprite4 = Words(TableId30306012);
        InitThresholds();
        BattleScene scene = BattleScene.instance;
        _listeners.Add(machine.SignalSet.OnChangeAreaEnableSignal, OnChangeAreaEnable);
        _listeners.Add(machine.SignalSet.OnUpdateCaptureProgressSignal, UpdateMachineProgress);
        _listeners.Add(scene.SignalSet.OnChangeMachineStateSignal, OnChangeMachineState);
        _listeners.Add(scene.SignalSet.OnMachineActiveCountDownSignal, OnMachineActiveCountDown);
        _icons.Follow(_listeners);
    }

    private static Sprite? Words(int resource) => AnalysisInTranslate.GetResourceObj(resource) as Sprite;

    private void OnChangeAreaEnable(bool isEnabled) => m_bIsMachineStart = isEnabled;

    /// <param name="progress">Thousandths.</param>
    private void UpdateMachineProgress(int progress)
    {
        if (!m_bIsMachineStart || m_areaMachine is not { } machine) return;
        float share = progress / 1000f;
        BroadcastProgress(share);
        // As long as its guards are shown the point is not open, although it reports its progress already.
        if (m_rtMachine.Active) return;
        if (CaptureBar.IsAtRest(machine, share))
        {
            ShowTip(m_sprite2);
            return;
        }
        _capture.Fill.Color = CaptureBar.IsOwnWay(share) ? BLUE_MACHINE_PROGRESS : RED_MACHINE_PROGRESS;
        _capture.Show(share);
        _capture.Shown = true;
        m_rtMachineTips.Active = false;
    }

    private void ShowTip(Sprite? words)
    {
        m_imgMachineTip.Sprite = words;
        m_imgMachineTip.SetNativeSize();
        m_rtMachineTips.Active = true;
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
        m_rtMachine.Active = true;
        m_rtMachineTips.Active = false;
        _capture.Shown = false;
        _icons.Fill(0);
        HideMachineActiveCountDown();
        if (m_nMachineActiveCount > 0) AddMachineBroadcastData(Sides.IsOwn(lastOccupyCamp) ? TableId30306023 : TableId30306032);
    }

    private void OnMachineState2()
    {
        HideMachineActiveCountDown();
        _icons.Fill(1);
        AddMachineBroadcastData(m_nMachineActiveCount == 0 ? TableId30306016 : TableId30306017);
        m_nMachineActiveCount++;
    }

    private void OnMachineState3()
    {
        m_rtMachine.Active = false;
        ShowTip(m_sprite2);
        AddMachineBroadcastData(TableId30306018);
    }

    private void OnMachineState4()
    {
        lastOccupyCamp = m_areaMachine?.GetOccupyCamp ?? ECamp.ENone;
        bool isOwn = Sides.IsOwn(lastOccupyCamp);
        ShowTip(isOwn ? m_sprite3 : m_sprite4);
        AddMachineBroadcastData(isOwn ? TableId30306021 : TableId30306022);
    }

    private void OnMachineActiveCountDown(int elapsed, int total)
    {
        int left = total - elapsed;
        if (left > MobaGameSys.instance.BattleData.TABLE_54) return;
        ShowMachineActiveCountDown();
        if (left / 1000 == _shownSeconds) return;
        _shownSeconds = left / 1000;
        strBuilder.Clear().Append($"{_shownSeconds / 60:00}:{_shownSeconds % 60:00}");
        m_txtGameTimer.text = strBuilder.ToString();
    }

    private void ShowMachineActiveCountDown()
    {
        if (m_bIsTimerActive) return;
        m_bIsTimerActive = m_rtTimer.Active = true;
    }

    private void HideMachineActiveCountDown() => m_bIsTimerActive = m_rtTimer.Active = false;
}
