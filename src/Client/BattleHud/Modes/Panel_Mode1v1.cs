using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The rounds of a duel: portraits, rounds won, the time to prepare, the calls between rounds, the capture point.</summary>
[PanelTag(3, "MobaBattle/Windows/Panel_Mode1v1")]
public sealed partial class Panel_Mode1v1 : BasePanel
{
    private const string PATH_BLUE_JINDUTIAO = "Img/Dynamic_MobaBattle/zhanglingkuang01";
    private const string PATH_RED_JINDUTIAOHONG = "Img/Dynamic_MobaBattle/zhanglingkuang02";
    private const int FirstTip = 39803009, SecondTip = 39803010;

    private readonly CaptureBar _capture;
    private readonly Text m_txtCountDown;
    private readonly Node m_rtTipParent, m_rtTip1, m_rtTip2;
    private readonly BattleListeners _listeners = new();
    private Mode1v1GameCore? m_cMode1v1GameCore;
    private AreaMachine? m_areaMachine;
    private int _shownSeconds = -1;

    public Panel_Mode1v1(Node root) : base(root)
    {
        Node middle = root.Find("Middle")!;
        _capture = new CaptureBar(middle.Find<Slider>("MachineProgress")!, PATH_BLUE_JINDUTIAO, PATH_RED_JINDUTIAOHONG);
        m_txtCountDown = middle.Find<Text>("txt_countdown")!;
        FindHeads(middle);
        m_rtTipParent = root.Find("TipParent")!;
        m_rtTip1 = m_rtTipParent.Find("Tip1")!;
        m_rtTip2 = m_rtTipParent.Find("Tip2")!;
        m_rtTipParent.Active = false;
        CreateEffects(root);
        SetTip(m_rtTip1, FirstTip);
        SetTip(m_rtTip2, SecondTip);
    }

    protected override void OnInit()
    {
        m_cMode1v1GameCore = MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.E1v1) as Mode1v1GameCore;
        if (m_cMode1v1GameCore is not { } core) return;
        _listeners.Add(core.SignalSet.OnChange1v1RoundStateSignal, OnChangeRoundState);
        _listeners.Add(core.SignalSet.OnCountDownProgress, OnCountDownProgress);
        if (core.MyHeroEntityData is { } own) _listeners.Add(own.OnAllSelectSkillSignal, OnAllSelectSkill);
        m_areaMachine = BattleScene.instance.FindMachine();
        if (m_areaMachine is null) BDebug.LogError("MachineGameCore 没有找到机关地形!", LogType.UI);
        else _listeners.Add(m_areaMachine.SignalSet.OnUpdateCaptureProgressSignal, UpdateMachineProgress);
    }

    protected override void OnShow() => UpdateHeadUI();

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        _listeners.Clear();
        m_cMode1v1GameCore = null;
        m_areaMachine = null;
    }

    private static void SetTip(Node tip, int resource)
    {
        Image words = tip.Find<Image>("img_text")!;
        words.Sprite = AnalysisInTranslate.GetResourceObj(resource) as Sprite;
        words.SetNativeSize();
    }

    /// <param name="progress">Thousandths.</param>
    private void UpdateMachineProgress(int progress)
    {
        float share = progress / 1000f;
        if (CaptureBar.IsAtRest(m_areaMachine!, share)) _capture.SetValue(0);
        else _capture.Show(share);
    }

    private void OnCountDownProgress(int elapsed, int total)
    {
        int seconds = (total - elapsed) / 1000;
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        m_txtCountDown.text = seconds.ToString();
    }

    /// <summary>Nothing is left to be chosen in this round.</summary>
    private void OnAllSelectSkill() => m_rtTip2.Active = false;
}
