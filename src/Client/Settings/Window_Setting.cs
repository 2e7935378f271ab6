using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

[UI(Windows.Setting, "Windows/Setting/Window_Setting")]
public sealed class Window_Setting(string path) : LobbyWindow(path)
{
    private const int LogOutQuestion = 90300111;

    [TransformPath("Panel/ctrl_Hor/clause_Button")] private readonly IButton _clause_Button = null!;
    [TransformPath("Panel/ctrl_Hor/policy_Button")] private readonly IButton _policy_Button = null!;
    [TransformPath("Panel/ctrl_Hor/logout_Button")] private readonly IButton _logout_Button = null!;
    [TransformPath("Panel/ctrl_Hor/contact_Button")] private readonly IButton _contact_Button = null!;
    [TransformPath("Panel/musicEffect_Toggle")] private readonly IButton _musicEffect_Toggle = null!;
    [TransformPath("Panel/music_Toggle")] private readonly IButton _music_Toggle = null!;
    [TransformPath("Panel/quality_Toggle")] private readonly IButton _quality_Toggle = null!;
    [TransformPath("Panel/shieldingFriends_Toggle")] private readonly IButton _shieldingFriends_Toggle = null!;
    [TransformPath("Panel/musicEffect_Slider")] private readonly Slider _musicEffect_Slider = null!;
    [TransformPath("Panel/music_Slider")] private readonly Slider _music_Slider = null!;
    [TransformPath("Panel/dropdown")] private readonly IButton _dropdown = null!;
    [TransformPath("Panel/dropdown/Label")] private readonly Text _label = null!;
    [TransformPath("Panel/dropdown/emnu")] private readonly Node _emnu = null!;
    [TransformPath("Panel/btn_Close")] private readonly IButton _btn_Close = null!;
    [TransformPath("bg")] private readonly IButton _back_Button = null!;
    [TransformPath("Panel/conversion")] private readonly IButton _conversionbut = null!;
    [TransformPath("Panel/InputField")] private readonly InputField _inputField = null!;
    [TransformPath("Ani/animator")] private readonly VqAnimatorTotalCommander _ani = null!;

    private static EGamePlatform? Platform => Game.Client.Config?.gamePlatform;

    private static SettingMgr settingMgr => Hub.settingMgr;

    public override void Init()
    {
        base.Init();
        _back_Button.onClick.AddListener(BackTrack);
        _btn_Close.onClick.AddListener(BackTrack);
        InitSound();
        _quality_Toggle.onClick.AddListener(() =>
        {
            SettingMgr.SetFullQuality(!DrawQuality.IsFull);
            Turn(_quality_Toggle, DrawQuality.IsFull);
        });
        // The server answers with what holds from now on.
        _shieldingFriends_Toggle.onClick.AddListener(() => settingMgr.ReqChangeAcceptFriend(accepts => Turn(_shieldingFriends_Toggle, accepts)));
        InitLanguages();
        _clause_Button.onClick.AddListener(Agreements.ShowTerms);
        _policy_Button.onClick.AddListener(Agreements.ShowPrivacy);
        _contact_Button.onClick.AddListener(() => Application.OpenLink(SettingMgr.GetConversion()));
        _contact_Button.Node.Active = SettingMgr.GetConversion() != "" && Platform != EGamePlatform.QRTW;
        _logout_Button.onClick.AddListener(() => Popups.Ask(LogOutQuestion, settingMgr.LogOut, () => BDebug.Log("取消登出", LogType.UI)));
        _conversionbut.onClick.AddListener(Redeem);
        _inputField.Submitted.AddListener(_ => Redeem());
    }

    public override void Open(WindowData? data)
    {
        _inputField.text = "";
        LoadDateShow();
        _ani.PlayAll();
        _emnu.Active = false;
        base.Open(data);
    }

    public override void BackTrack()
    {
        SettingMgr.SaveSettingPanel();
        base.BackTrack();
    }

    private void InitSound()
    {
        _musicEffect_Toggle.onClick.AddListener(() =>
        {
            SettingMgr.SetMusicEffectIson(!SettingMgr.GetMusicEffectIson());
            Turn(_musicEffect_Toggle, SettingMgr.GetMusicEffectIson());
        });
        _music_Toggle.onClick.AddListener(() =>
        {
            SettingMgr.SetMusicIson(!SettingMgr.GetMusicIson());
            Turn(_music_Toggle, SettingMgr.GetMusicIson());
        });
        _musicEffect_Slider.ValueChanged.AddListener(SettingMgr.SetMusicEffectValue);
        _music_Slider.ValueChanged.AddListener(SettingMgr.SetMusicValue);
    }

    private void InitLanguages()
    {
        _dropdown.onClick.AddListener(() => _emnu.Active = !_emnu.Active);
        for (int i = 0; i < SettingMgr.Getlanguages().Count; i++)
        {
            int language = i;
            _emnu.Find<Text>($"{i}/text")!.text = SettingMgr.Getlanguages()[i];
            _emnu.Find<IButton>($"{i}")!.onClick.AddListener(() => Drop_select(language));
        }
        _emnu.Find("1")!.Active = Platform != EGamePlatform.Drevlin;
    }

    private void LoadDateShow()
    {
        _label.text = SettingMgr.Getlanguages()[SettingMgr.GetLastchoice()];
        ShowSwitch(_shieldingFriends_Toggle, settingMgr.AcceptFriend);
        ShowSwitch(_quality_Toggle, DrawQuality.IsFull);
        ShowSwitch(_music_Toggle, SettingMgr.GetMusicIson());
        ShowSwitch(_musicEffect_Toggle, SettingMgr.GetMusicEffectIson());
        _music_Slider.Value = SettingMgr.GetMusicValue();
        _musicEffect_Slider.Value = SettingMgr.GetMusicEffectValue();
    }

    private void Drop_select(int language)
    {
        _emnu.Active = false;
        settingMgr.SetLastchoice(language);
        _label.text = SettingMgr.Getlanguages()[language];
    }

    private void Redeem() => SettingMgr.CashGiftBag(_inputField.text.Trim());

    private static void Turn(IButton button, bool isOn)
    {
        ShowSwitch(button, isOn);
        InterfaceSound.PlaySwitch(isOn);
    }

    private static void ShowSwitch(IButton button, bool isOn) => button.Node.Find<Slider>("Slider")!.Value = isOn ? 1 : 0;
}
