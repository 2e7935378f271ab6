/*
 * Connects the controls of the settings window to SettingMgr, DrawQuality and the agreements. Init
 * adds the listeners once; each Open reads the current values back into the controls, so changes
 * made elsewhere show up. Changes act while the window is open, and Close saves the local ones.
 * The friend switch differs: it moves only when the server has replied.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

[UI(Windows.Setting, "Windows/Setting/Window_Setting")]
public sealed class Window_Setting(string path) : LobbyWindow(path)
{
    private const int LogOutQuestion = 90300111;

    [TransformPath("Panel/ctrl_Hor/clause_Button")] private readonly IButton _clauseButton = null!;
    [TransformPath("Panel/ctrl_Hor/policy_Button")] private readonly IButton _policyButton = null!;
    [TransformPath("Panel/ctrl_Hor/logout_Button")] private readonly IButton _logoutButton = null!;
    [TransformPath("Panel/ctrl_Hor/contact_Button")] private readonly IButton _contactButton = null!;
    [TransformPath("Panel/musicEffect_Toggle")] private readonly IButton _musicEffectToggle = null!;
    [TransformPath("Panel/music_Toggle")] private readonly IButton _musicToggle = null!;
    [TransformPath("Panel/quality_Toggle")] private readonly IButton _qualityToggle = null!;
    [TransformPath("Panel/shieldingFriends_Toggle")] private readonly IButton _shieldingFriendsToggle = null!;
    [TransformPath("Panel/musicEffect_Slider")] private readonly Slider _musicEffectSlider = null!;
    [TransformPath("Panel/music_Slider")] private readonly Slider _musicSlider = null!;
    [TransformPath("Panel/dropdown")] private readonly IButton _dropdown = null!;
    [TransformPath("Panel/dropdown/Label")] private readonly Text _label = null!;
    [TransformPath("Panel/dropdown/emnu")] private readonly Node _languageMenu = null!;
    [TransformPath("Panel/btn_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("bg")] private readonly IButton _backButton = null!;
    [TransformPath("Panel/conversion")] private readonly IButton _redeemButton = null!;
    [TransformPath("Panel/InputField")] private readonly InputField _inputField = null!;
    [TransformPath("Ani/animator")] private readonly VqAnimatorTotalCommander _animator = null!;

    /// <summary>
    /// Null while the client has no config.
    /// </summary>
    private static EGamePlatform? Platform => Game.Client.Config?.gamePlatform;

    private static SettingMgr settingMgr => Hub.settingMgr;

    public override void Init()
    {
        base.Init();
        _backButton.onClick.AddListener(BackTrack);
        _closeButton.onClick.AddListener(BackTrack);
        InitSound();
        _qualityToggle.onClick.AddListener(() =>
        {
            // Flips the value in force, then the switch is drawn from what holds afterwards, not
            // from its own position.
            SettingMgr.SetFullQuality(!DrawQuality.IsFull);
            Turn(_qualityToggle, DrawQuality.IsFull);
        });
        // The server answers with what holds from now on.
        _shieldingFriendsToggle.onClick.AddListener(() => settingMgr.ReqChangeAcceptFriend(accepts => Turn(_shieldingFriendsToggle, accepts)));
        InitLanguages();
        _clauseButton.onClick.AddListener(Agreements.ShowTerms);
        _policyButton.onClick.AddListener(Agreements.ShowPrivacy);
        _contactButton.onClick.AddListener(() => Application.OpenLink(SettingMgr.GetConversion()));
        // Decided once in Init; opening the window again does not check it anew.
        _contactButton.Node.Active = SettingMgr.HasContact;
        // LogOut runs only if the player agrees; declining just writes a log line.
        _logoutButton.onClick.AddListener(() => Popups.Ask(LogOutQuestion, settingMgr.LogOut, () => BDebug.Log("取消登出", LogType.UI)));
        _redeemButton.onClick.AddListener(Redeem);
        // Submitting the text field does the same as the button.
        _inputField.Submitted.AddListener(_ => Redeem());
    }

    public override void Open(WindowData? data)
    {
        _inputField.text = "";
        // Fills the controls before the base class opens the window.
        LoadDateShow();
        _animator.PlayAll();
        _languageMenu.Active = false;
        base.Open(data);
    }

    public override void Close()
    {
        // The setters only change the settings object, so dragging a slider does not save at every
        // step. Without this call, the sound and quality changes of this visit would not be saved
        // here.
        SettingMgr.SaveSettingPanel();
        base.Close();
    }

    private void InitSound()
    {
        _musicEffectToggle.onClick.AddListener(() =>
        {
            SettingMgr.SetMusicEffectIson(!SettingMgr.GetMusicEffectIson());
            Turn(_musicEffectToggle, SettingMgr.GetMusicEffectIson());
        });
        _musicToggle.onClick.AddListener(() =>
        {
            SettingMgr.SetMusicIson(!SettingMgr.GetMusicIson());
            Turn(_musicToggle, SettingMgr.GetMusicIson());
        });
        _musicEffectSlider.ValueChanged.AddListener(SettingMgr.SetMusicEffectValue);
        _musicSlider.ValueChanged.AddListener(SettingMgr.SetMusicValue);
    }

    /// <summary>
    /// The menu needs a child named after each index, "0" and "1" for the two languages, each
    /// holding a "text" label.
    /// </summary>
    private void InitLanguages()
    {
        _dropdown.onClick.AddListener(() => _languageMenu.Active = !_languageMenu.Active);
        for (int i = 0; i < SettingMgr.Getlanguages().Count; i++)
        {
            // A copy for each turn, because the listeners would otherwise share i and all pass its
            // final value, 2, which lies outside the list.
            int language = i;
            _languageMenu.Need<Text>($"{i}/text").text = SettingMgr.Getlanguages()[i];
            _languageMenu.Need<IButton>($"{i}").onClick.AddListener(() => Drop_select(language));
        }
        // Hides the second language, English, on one platform. With no config the platform is
        // null, and the entry stays.
        _languageMenu.Need("1").Active = Platform != EGamePlatform.Drevlin;
    }

    private void LoadDateShow()
    {
        // The current language is used as an index, so the list must keep the order of ELanguage
        // and have an entry for each language in use.
        _label.text = SettingMgr.Getlanguages()[SettingMgr.GetLastchoice()];
        // ShowSwitch and not Turn: opening the window should not sound like switches being
        // pressed.
        ShowSwitch(_shieldingFriendsToggle, settingMgr.AcceptFriend);
        ShowSwitch(_qualityToggle, DrawQuality.IsFull);
        ShowSwitch(_musicToggle, SettingMgr.GetMusicIson());
        ShowSwitch(_musicEffectToggle, SettingMgr.GetMusicEffectIson());
        _musicSlider.Value = SettingMgr.GetMusicValue();
        _musicEffectSlider.Value = SettingMgr.GetMusicEffectValue();
    }

    private void Drop_select(int language)
    {
        _languageMenu.Active = false;
        // Takes effect and informs the listeners of LanguageChanged at once; the label is set here
        // because LoadDateShow runs only on opening.
        settingMgr.SetLastchoice(language);
        _label.text = SettingMgr.Getlanguages()[language];
    }

    /// <summary>
    /// Spaces around the code are cut off, so " AB12 " is sent as "AB12". An empty field is sent as
    /// well, and the reply's code decides.
    /// </summary>
    private void Redeem() => SettingMgr.CashGiftBag(_inputField.text.Trim());

    /// <summary>
    /// For a change the player made: moves the switch and plays the sound for on or off.
    /// </summary>
    private static void Turn(IButton button, bool isOn)
    {
        ShowSwitch(button, isOn);
        InterfaceSound.PlaySwitch(isOn);
    }

    /// <summary>
    /// A switch is a slider with two positions, 1 for on and 0 for off.
    /// </summary>
    private static void ShowSwitch(IButton button, bool isOn) => button.Need<Slider>("Slider").Value = isOn ? 1 : 0;
}
