/*
 * Lets the player switch sound and music and ask for a surrender, or leave when it is a lesson.
 * OnShow reads the words, the stored settings and the remaining surrender wait anew, and OnHide
 * saves the settings. LockSurrender is the one place that locks the surrender button and runs its
 * countdown; it is reached from OnShow and from the signal for a vote's result.
 */
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Sound and music, and the button with which a side asks to give up.</summary>
[PanelTag(PanelId.Settings, "MobaBattle/Windows/Panel_BattleSet")]
public sealed class Panel_BattleSet : BasePanel
{
    /// <summary>Title, sound, music, on, off, surrender.</summary>
    private const int Settings = 2504, Sound = 2505, Music = 2506, On = 2507, Off = 2508, Surrender = 2509;

    /// <summary>In the tutorial there is nobody to surrender to.</summary>
    private const int LeaveTutorial = 2522;

    private readonly IButton _surrenderButton;
    private readonly Text _surrenderText, _titleText, _soundText, _musicText;
    private readonly SoundSwitch _sound, _music;
    private readonly BattleListeners _listeners = new();
    /// <summary>
    /// The running countdown of the surrender button, null until a wait is first shown.
    /// </summary>
    private Tween? _timerTweener;

    public Panel_BattleSet(Node root) : base(root)
    {
        Node panel = root.Need("Panel");
        _surrenderButton = panel.Need<IButton>("btn_surrender");
        _surrenderText = _surrenderButton.Need<Text>("Text");
        _titleText = panel.Need<Text>("Text");
        _soundText = panel.Need<Text>("txt_sound");
        _musicText = panel.Need<Text>("txt_music");
        // The switch called Sound works on the MusicEffect settings and the one called Music on
        // the Music settings; OnShow must read the same pairs.
        _sound = new SoundSwitch(panel, "Sound", SettingMgr.SetMusicEffectIson, SettingMgr.SetMusicEffectValue);
        _music = new SoundSwitch(panel, "Music", SettingMgr.SetMusicIson, SettingMgr.SetMusicValue);
        root.Need<IButton>("mask").onClick.AddListener(OnBtnHideWindow);
        panel.Need<IButton>("btn_Close").onClick.AddListener(OnBtnHideWindow);
        _surrenderButton.onClick.AddListener(OnBtnSurrenderClick);
    }

    /// <summary>A vote may end while the settings are open.</summary>
    protected override void OnInit() => _listeners.Add(MobaGameSys.instance.SignalSet.OnShowResultPanelSignal,
        (_, _) => LockSurrender(MobaGameSys.instance.BattleData.SURRENDER_TIME_CD));

    protected override void OnShow()
    {
        AnalysisInTranslate.SetText(_titleText, Settings);
        AnalysisInTranslate.SetText(_soundText, Sound);
        AnalysisInTranslate.SetText(_musicText, Music);
        string on = AnalysisInTranslate.GetTableInTranslate(On), off = AnalysisInTranslate.GetTableInTranslate(Off);
        _sound.SetWords(on, off);
        _music.SetWords(on, off);
        _sound.Show(SettingMgr.GetMusicEffectIson(), SettingMgr.GetMusicEffectValue());
        _music.Show(SettingMgr.GetMusicIson(), SettingMgr.GetMusicValue());
        // Takes up a wait that began while the panel was closed, with the time that is left of it.
        LockSurrender(MobaGameSys.instance.BattleData.GetSurrenderRemainTime());
    }

    protected override void OnHide() => SettingMgr.SaveSettingPanel();

    protected override void OnDestroy()
    {
        _listeners.Clear();
        // A countdown left running would go on writing to the text of a destroyed panel.
        _timerTweener?.Kill();
        _surrenderButton.onClick.RemoveAllListeners();
    }

    /// <summary>After a vote the next one has to wait.</summary>
    private void LockSurrender(int seconds)
    {
        // Two countdowns would write the same text in turn, and the older one would unlock the
        // button too early.
        _timerTweener?.Kill();
        string surrender = AnalysisInTranslate.GetTableInTranslate(MobaGameSys.instance.IsLesson ? LeaveTutorial : Surrender);
        // With zero or fewer seconds the button is free at once and shows the plain word.
        _surrenderButton.interactable = seconds <= 0;
        _surrenderText.text = surrender;
        if (seconds <= 0) return;
        // With 12 seconds left the word is followed by (12s); at 0 the brackets go, and the button
        // is freed when the countdown completes.
        _timerTweener = PanelCountdown.Run(_surrenderText.Node, seconds, left => _surrenderText.text = left > 0 ? $"{surrender}({left}s)" : surrender)
            .OnComplete(() => _surrenderButton.interactable = true);
    }

    private void OnBtnHideWindow() => PanelManager.Inst.ClosePanel(PanelId.Settings);

    private void OnBtnSurrenderClick()
    {
        // The panel closes first on both paths, whether the click leaves the lesson or casts a
        // vote.
        OnBtnHideWindow();
        if (MobaGameSys.instance.IsLesson)
        {
            Stage.Host.BackToHall(abnormal: false);
            return;
        }
        BDebug.Log($"发起投降时的帧id: {FrameSyncSys.instance.CurFrame}", LogType.UI);
        // Asking for a vote is the same call as agreeing to one in Panel_Surrender: whoever asks
        // has thereby said yes.
        SurrenderVote.Give(true);
    }
}
