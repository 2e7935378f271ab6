using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Sound and music, and the button with which a side asks to give up.</summary>
[PanelTag(Id, "MobaBattle/Windows/Panel_BattleSet")]
public sealed class Panel_BattleSet : BasePanel
{
    private const int Id = 11;

    /// <summary>Title, sound, music, on, off, surrender.</summary>
    private const int TABLE_2504 = 2504, TABLE_2505 = 2505, TABLE_2506 = 2506, TABLE_2507 = 2507, TABLE_2058 = 2508, TABLE_2509 = 2509;

    private readonly IButton m_btnSurrender;
    private readonly Text m_txtSurrender, m_txtTitle, m_txtSound, m_txtMusic;
    private readonly SoundSwitch _sound, _music;
    private Tween? timerTweener;

    public Panel_BattleSet(Node root) : base(root)
    {
        Node panel = root.Find("Panel")!;
        m_btnSurrender = panel.Find<IButton>("btn_surrender")!;
        m_txtSurrender = m_btnSurrender.Node.Find<Text>("Text")!;
        m_txtTitle = panel.Find<Text>("Text")!;
        m_txtSound = panel.Find<Text>("txt_sound")!;
        m_txtMusic = panel.Find<Text>("txt_music")!;
        _sound = new SoundSwitch(panel, "Sound", SettingMgr.SetMusicEffectIson, SettingMgr.SetMusicEffectValue);
        _music = new SoundSwitch(panel, "Music", SettingMgr.SetMusicIson, SettingMgr.SetMusicValue);
        root.Find<IButton>("mask")!.onClick.AddListener(OnBtnHideWindow);
        panel.Find<IButton>("btn_Close")!.onClick.AddListener(OnBtnHideWindow);
        m_btnSurrender.onClick.AddListener(OnBtnSurrenderClick);
    }

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        AnalysisInTranslate.SetText(m_txtTitle, TABLE_2504);
        AnalysisInTranslate.SetText(m_txtSound, TABLE_2505);
        AnalysisInTranslate.SetText(m_txtMusic, TABLE_2506);
        string on = AnalysisInTranslate.GetTableInTranslate(TABLE_2507), off = AnalysisInTranslate.GetTableInTranslate(TABLE_2058);
        _sound.SetWords(on, off);
        _music.SetWords(on, off);
        _sound.Show(SettingMgr.GetMusicEffectIson(), SettingMgr.GetMusicEffectValue());
        _music.Show(SettingMgr.GetMusicIson(), SettingMgr.GetMusicValue());
        LockSurrender(MobaGameSys.instance.BattleData.GetSurrenderRemainTime());
    }

    protected override void OnHide() => SettingMgr.SaveSettingPanel();

    protected override void OnDestroy()
    {
        timerTweener?.Kill();
        m_btnSurrender.onClick.RemoveAllListeners();
    }

    /// <summary>After a vote the next one has to wait.</summary>
    private void LockSurrender(int seconds)
    {
        timerTweener?.Kill();
        string surrender = AnalysisInTranslate.GetTableInTranslate(TABLE_2509);
        m_btnSurrender.interactable = seconds <= 0;
        m_txtSurrender.text = surrender;
        if (seconds <= 0) return;
        timerTweener = PanelCountdown.Run(m_txtSurrender.Node, seconds, left => m_txtSurrender.text = left > 0 ? $"{surrender}({left}s)" : surrender)
            .OnComplete(() => m_btnSurrender.interactable = true);
    }

    private void OnBtnHideWindow() => PanelManager.Inst.ClosePanel(Id);

    private void OnBtnSurrenderClick()
    {
        OnBtnHideWindow();
        BDebug.Log($"发起投降时的帧id: {FrameSyncSys.instance.CurFrame}", LogType.UI);
        SurrenderVote.Give(true);
    }
}
