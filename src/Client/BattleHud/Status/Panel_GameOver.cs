using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Says who has won and leads out of the battle: by a click, or by itself after a while.</summary>
[PanelTag(13, "MobaBattle/Windows/Panel_GameOver")]
public sealed class Panel_GameOver : BasePanel
{
    /// <summary>"Click to leave"</summary>
    private const int TableId_2503 = 2503;

    private const int VictorySound = 20001, DefeatSound = 20002;
    private const float LockTime = 2, PopTime = 0.4f;
    private const int Seconds = 6;

    private readonly Node m_tEffectVictory, m_tEffectDefeat;
    private readonly IButton btnMask;
    private readonly Text txtCountdown;
    private Tween? _lock, tweener;
    private bool _hasLeft;

    public Panel_GameOver(Node root) : base(root)
    {
        m_tEffectVictory = root.Find("Victory")!;
        m_tEffectDefeat = root.Find("Defeat")!;
        m_tEffectVictory.Active = m_tEffectDefeat.Active = false;
        btnMask = root.Find<IButton>("mask")!;
        btnMask.onClick.AddListener(OnGameEndClick);
        txtCountdown = root.Find<Text>("Text")!;
    }

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        AnalysisInTranslate.SetText(txtCountdown, TableId_2503);
        btnMask.interactable = false;
        bool isLost = MobaGameSys.instance.EndGameCamp == InputSys.instance.MainHeroEntity?.Camp;
        UIWindowEffect.ShowWindow_Scale(isLost ? m_tEffectDefeat : m_tEffectVictory, PopTime);
        ChooseHeroMgr.AudioClip(isLost ? DefeatSound : VictorySound, Music.bgm);
        _lock = TimerTween.AddTimer(LockTime, BeginCountdown);
    }

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        _lock?.Kill();
        tweener?.Kill();
    }

    private void BeginCountdown()
    {
        btnMask.interactable = true;
        tweener = PanelCountdown.Run(txtCountdown.Node, Seconds, ShowSecond, Ease.OutQuad).OnComplete(OnGameEndClick);
    }

    private void ShowSecond(int left)
    {
        string prompt = AnalysisInTranslate.GetTableInTranslate(TableId_2503);
        txtCountdown.text = left > 0 ? $"{prompt}({left})" : prompt;
    }

    private void OnGameEndClick()
    {
        if (_hasLeft) return;
        _hasLeft = true;
        tweener?.Kill();
        MobaGameSys.instance.QuitBattleScene();
    }
}
