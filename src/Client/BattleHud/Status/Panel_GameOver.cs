using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Says who has won and leads out of the battle: by a click, or by itself after a while. First one sees the base fall.
/// </summary>
[PanelTag(13, "MobaBattle/Windows/Panel_GameOver")]
public sealed class Panel_GameOver : BasePanel
{
    /// <summary>"Click to leave"</summary>
    private const int TableId_2503 = 2503;

    private const int VictorySound = 20001, DefeatSound = 20002;
    private const float FallTime = 2, LockTime = 2, PopTime = 0.4f;
    private const int Seconds = 6;

    private readonly Node _tEffectVictory, _tEffectDefeat;
    private readonly IButton _btnMask;
    private readonly Text _txtCountdown;
    private Tween? _fall, _lock, _tweener;
    private bool _hasLeft;

    public Panel_GameOver(Node root) : base(root)
    {
        _tEffectVictory = root.Find("Victory")!;
        _tEffectDefeat = root.Find("Defeat")!;
        _tEffectVictory.Active = _tEffectDefeat.Active = false;
        _btnMask = root.Find<IButton>("mask")!;
        _btnMask.onClick.AddListener(OnGameEndClick);
        _txtCountdown = root.Find<Text>("Text")!;
    }

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        AnalysisInTranslate.SetText(_txtCountdown, TableId_2503);
        _btnMask.interactable = false;
        bool isLost = MobaGameSys.instance.EndGameCamp == InputSys.instance.MainHeroEntity?.Camp;
        if (MobaGameSys.instance.FallenBase is null)
        {
            ShowResult(isLost);
            return;
        }
        _btnMask.Node.Active = _txtCountdown.Node.Active = false;
        _fall = TimerTween.AddTimer(FallTime, () =>
        {
            _btnMask.Node.Active = _txtCountdown.Node.Active = true;
            MobaGameSys.LookAtTheMiddle();
            ShowResult(isLost);
        });
    }

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        _fall?.Kill();
        _lock?.Kill();
        _tweener?.Kill();
    }

    private void ShowResult(bool isLost)
    {
        UIWindowEffect.ShowWindow_Scale(isLost ? _tEffectDefeat : _tEffectVictory, PopTime);
        InterfaceSound.Play(isLost ? DefeatSound : VictorySound);
        _lock = TimerTween.AddTimer(LockTime, BeginCountdown);
    }

    private void BeginCountdown()
    {
        _btnMask.interactable = true;
        _tweener = PanelCountdown.Run(_txtCountdown.Node, Seconds, ShowSecond, Ease.OutQuad).OnComplete(OnGameEndClick);
    }

    private void ShowSecond(int left)
    {
        string prompt = AnalysisInTranslate.GetTableInTranslate(TableId_2503);
        _txtCountdown.text = left > 0 ? $"{prompt}({left})" : prompt;
    }

    private void OnGameEndClick()
    {
        if (_hasLeft) return;
        _hasLeft = true;
        _tweener?.Kill();
        MobaGameSys.instance.QuitBattleScene();
    }
}
