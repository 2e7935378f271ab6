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
    private readonly Text _txtCountDown;
    private readonly Node _rtTipParent, _rtTip1, _rtTip2;
    private readonly BattleListeners _listeners = new();
    private Mode1v1GameCore? _cMode1v1GameCore;
    private AreaMachine? _areaMachine;
    private int _shownSeconds = -1;

    public Panel_Mode1v1(Node root) : base(root)
    {
        Node middle = root.Find("Middle")!;
        _capture = new CaptureBar(middle.Find<Slider>("MachineProgress")!, PATH_BLUE_JINDUTIAO, PATH_RED_JINDUTIAOHONG);
        _txtCountDown = middle.Find<Text>("txt_countdown")!;
        FindHeads(middle);
        _rtTipParent = root.Find("TipParent")!;
        _rtTip1 = _rtTipParent.Find("Tip1")!;
        _rtTip2 = _rtTipParent.Find("Tip2")!;
        _rtTipParent.Active = false;
        CreateEffects(root);
        SetTip(_rtTip1, FirstTip);
        SetTip(_rtTip2, SecondTip);
    }

    protected override void OnInit()
    {
        _cMode1v1GameCore = MobaGameSys.instance.GameSystem?.GetGameCore(EGameCore.E1v1) as Mode1v1GameCore;
        if (_cMode1v1GameCore is not { } core) return;
        _listeners.Add(core.SignalSet.OnChange1v1RoundStateSignal, OnChangeRoundState);
        _listeners.Add(core.SignalSet.OnCountDownProgress, OnCountDownProgress);
        if (core.MyHeroEntityData is { } own) _listeners.Add(own.OnAllSelectSkillSignal, OnAllSelectSkill);
        _areaMachine = BattleScene.instance.FindMachine();
        if (_areaMachine is null) BDebug.LogError("MachineGameCore 没有找到机关地形!", LogType.UI);
        else _listeners.Add(_areaMachine.SignalSet.OnUpdateCaptureProgressSignal, UpdateMachineProgress);
    }

    protected override void OnShow() => UpdateHeadUI();

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        _listeners.Clear();
        _cMode1v1GameCore = null;
        _areaMachine = null;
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
        if (CaptureBar.IsAtRest(_areaMachine!, share)) _capture.SetValue(0);
        else _capture.Show(share);
    }

    private void OnCountDownProgress(int elapsed, int total)
    {
        int seconds = (total - elapsed) / 1000;
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        _txtCountDown.text = seconds.ToString();
    }

    /// <summary>Nothing is left to be chosen in this round.</summary>
    private void OnAllSelectSkill() => _rtTip2.Active = false;
}
