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

    private readonly IButton _btnSurrender;
    private readonly Text _txtSurrender, _txtTitle, _txtSound, _txtMusic;
    private readonly SoundSwitch _sound, _music;
    private Tween? _timerTweener;

    public Panel_BattleSet(Node root) : base(root)
    {
        Node panel = root.Find("Panel")!;
        _btnSurrender = panel.Find<IButton>("btn_surrender")!;
        _txtSurrender = _btnSurrender.Node.Find<Text>("Text")!;
        _txtTitle = panel.Find<Text>("Text")!;
        _txtSound = panel.Find<Text>("txt_sound")!;
        _txtMusic = panel.Find<Text>("txt_music")!;
        _sound = new SoundSwitch(panel, "Sound", SettingMgr.SetMusicEffectIson, SettingMgr.SetMusicEffectValue);
        _music = new SoundSwitch(panel, "Music", SettingMgr.SetMusicIson, SettingMgr.SetMusicValue);
        root.Find<IButton>("mask")!.onClick.AddListener(OnBtnHideWindow);
        panel.Find<IButton>("btn_Close")!.onClick.AddListener(OnBtnHideWindow);
        _btnSurrender.onClick.AddListener(OnBtnSurrenderClick);
    }

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        AnalysisInTranslate.SetText(_txtTitle, TABLE_2504);
        AnalysisInTranslate.SetText(_txtSound, TABLE_2505);
        AnalysisInTranslate.SetText(_txtMusic, TABLE_2506);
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
        _timerTweener?.Kill();
        _btnSurrender.onClick.RemoveAllListeners();
    }

    /// <summary>After a vote the next one has to wait.</summary>
    private void LockSurrender(int seconds)
    {
        _timerTweener?.Kill();
        string surrender = AnalysisInTranslate.GetTableInTranslate(TABLE_2509);
        _btnSurrender.interactable = seconds <= 0;
        _txtSurrender.text = surrender;
        if (seconds <= 0) return;
        _timerTweener = PanelCountdown.Run(_txtSurrender.Node, seconds, left => _txtSurrender.text = left > 0 ? $"{surrender}({left}s)" : surrender)
            .OnComplete(() => _btnSurrender.interactable = true);
    }

    private void OnBtnHideWindow() => PanelManager.Inst.ClosePanel(Id);

    private void OnBtnSurrenderClick()
    {
        OnBtnHideWindow();
        BDebug.Log($"发起投降时的帧id: {FrameSyncSys.instance.CurFrame}", LogType.UI);
        SurrenderVote.Give(true);
    }
}
