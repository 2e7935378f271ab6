/*
 * Runs the end of a battle in steps, each started by the one before: a wait if a base has fallen,
 * the result with its sound, a locked pause, then a countdown. The click and the end of the
 * countdown both lead to OnGameEndClick, which quits the battle scene once. The tweens are kept in
 * fields so that OnDestroy can stop whichever still runs.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Says who has won and leads out of the battle: by a click, or by itself after a while. First one sees the base fall.
/// </summary>
[PanelTag(PanelId.End, "MobaBattle/Windows/Panel_GameOver")]
public sealed class Panel_GameOver : BasePanel
{
    /// <summary>"Click to leave"</summary>
    private const int ClickToLeave = 2503;

    private const int VictorySound = 20001, DefeatSound = 20002;
    private const float FallTime = 2, LockTime = 2, PopTime = 0.4f;
    private const int Seconds = 6;

    private readonly Node _victoryEffect, _defeatEffect;
    private readonly IButton _maskButton;
    private readonly Text _countDownText;
    private Tween? _fall, _lock, _tweener;
    private bool _hasLeft;

    public Panel_GameOver(Node root) : base(root)
    {
        _victoryEffect = root.Need("Victory");
        _defeatEffect = root.Need("Defeat");
        _victoryEffect.Active = _defeatEffect.Active = false;
        _maskButton = root.Need<IButton>("mask");
        _maskButton.onClick.AddListener(OnGameEndClick);
        _countDownText = root.Need<Text>("Text");
    }

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        AnalysisInTranslate.SetText(_countDownText, ClickToLeave);
        _maskButton.interactable = false;
        // EndGameCamp is the losing side: a match with the player's own camp means defeat. With no
        // main hero there is no camp to match, and victory is shown.
        bool isLost = MobaGameSys.instance.EndGameCamp == InputSys.instance.MainHeroEntity?.Camp;
        if (MobaGameSys.instance.FallenBase is null)
        {
            ShowResult(isLost);
            return;
        }
        // Hides the prompt and the mask for the 2 seconds of the fall, so nothing covers the view.
        _maskButton.Node.Active = _countDownText.Node.Active = false;
        _fall = TimerTween.AddTimer(FallTime, () =>
        {
            _maskButton.Node.Active = _countDownText.Node.Active = true;
            ShowResult(isLost);
        });
    }

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        // A timer left running would call back into a destroyed panel.
        _fall?.Kill();
        _lock?.Kill();
        _tweener?.Kill();
    }

    private void ShowResult(bool isLost)
    {
        UIWindowEffect.ShowWindow_Scale(isLost ? _defeatEffect : _victoryEffect, PopTime);
        InterfaceSound.Play(isLost ? DefeatSound : VictorySound);
        // Clicks count only after this lock: 2 seconds after opening without a fallen base, 2 + 2
        // = 4 with one.
        _lock = TimerTween.AddTimer(LockTime, BeginCountdown);
    }

    private void BeginCountdown()
    {
        _maskButton.interactable = true;
        _tweener = PanelCountdown.Run(_countDownText.Node, Seconds, ShowSecond, Ease.OutQuad).OnComplete(OnGameEndClick);
    }

    private void ShowSecond(int left)
    {
        string prompt = AnalysisInTranslate.GetTableInTranslate(ClickToLeave);
        // At 3 the prompt ends in "(3)"; at 0 it stands alone.
        _countDownText.text = left > 0 ? $"{prompt}({left})" : prompt;
    }

    private void OnGameEndClick()
    {
        // A click and the finished countdown can both arrive, and the scene must be quit just
        // once.
        if (_hasLeft) return;
        _hasLeft = true;
        _tweener?.Kill();
        MobaGameSys.instance.QuitBattleScene();
    }
}
