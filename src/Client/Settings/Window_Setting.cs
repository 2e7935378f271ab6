using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

[UI((int)Windows.Setting, "Windows/Setting/Window_Setting")]
public sealed class Window_Setting(string path) : AWindow(path)
{
    private const int LogOutQuestion = 90300111;

    [TransformPath("Panel/ctrl_Hor/clause_Button")] private readonly IButton clause_Button = null!;
    [TransformPath("Panel/ctrl_Hor/policy_Button")] private readonly IButton policy_Button = null!;
    [TransformPath("Panel/ctrl_Hor/logout_Button")] private readonly IButton logout_Button = null!;
    [TransformPath("Panel/ctrl_Hor/contact_Button")] private readonly IButton contact_Button = null!;
    [TransformPath("Panel/musicEffect_Toggle")] private readonly IButton musicEffect_Toggle = null!;
    [TransformPath("Panel/music_Toggle")] private readonly IButton music_Toggle = null!;
    [TransformPath("Panel/quality_Toggle")] private readonly IButton quality_Toggle = null!;
    [TransformPath("Panel/shieldingFriends_Toggle")] private readonly IButton shieldingFriends_Toggle = null!;
    [TransformPath("Panel/musicEffect_Slider")] private readonly Slider musicEffect_Slider = null!;
    [TransformPath("Panel/music_Slider")] private readonly Slider music_Slider = null!;
    [TransformPath("Panel/dropdown")] private readonly IButton dropdown = null!;
    [TransformPath("Panel/dropdown/Label")] private readonly Text label = null!;
    [TransformPath("Panel/dropdown/emnu")] private readonly Node emnu = null!;
    [TransformPath("Panel/btn_Close")] private readonly IButton btn_Close = null!;
    [TransformPath("bg")] private readonly IButton back_Button = null!;
    [TransformPath("Panel/conversion")] private readonly IButton conversionbut = null!;
    [TransformPath("Panel/InputField")] private readonly InputField InputField = null!;
    [TransformPath("Ani/animator")] private readonly VqAnimatorTotalCommander ani = null!;

    private static EGamePlatform? Platform => QNLauncher.Inst?.Config.gamePlatform;

    private static SettingMgr settingMgr => GameDataManager.Inst.UserData!.settingMgr;

    public override void Init()
    {
        base.Init();
        back_Button.onClick.AddListener(BackTrack);
        btn_Close.onClick.AddListener(BackTrack);
        InitSound();
        quality_Toggle.onClick.AddListener(() =>
        {
            SettingMgr.SetFullQuality(!DrawQuality.IsFull);
            ShowSwitch(quality_Toggle, DrawQuality.IsFull);
        });
        // The server answers with what holds from now on.
        shieldingFriends_Toggle.onClick.AddListener(() => settingMgr.ReqChangeAcceptFriend(accepts => ShowSwitch(shieldingFriends_Toggle, accepts)));
        InitLanguages();
        clause_Button.onClick.AddListener(Agreements.ShowTerms);
        policy_Button.onClick.AddListener(Agreements.ShowPrivacy);
        contact_Button.onClick.AddListener(() => Application.OpenLink(SettingMgr.GetConversion()));
        contact_Button.Node.Active = SettingMgr.GetConversion() != "" && Platform != EGamePlatform.QRTW;
        logout_Button.onClick.AddListener(() => Popups.Ask(LogOutQuestion, settingMgr.LogOut, () => BDebug.Log("取消登出", LogType.UI)));
        conversionbut.onClick.AddListener(Redeem);
        InputField.Submitted.AddListener(_ => Redeem());
    }

    public override void Open(WindowData? data)
    {
        InputField.text = "";
        LoadDateShow();
        ani.PlayAll();
        emnu.Active = false;
        UIManager.Inst.CloseWindow(Windows.Main);
        base.Open(data);
    }

    public override void BackTrack()
    {
        SettingMgr.SaveSettingPanel();
        base.BackTrack();
    }

    private void InitSound()
    {
        musicEffect_Toggle.onClick.AddListener(() =>
        {
            SettingMgr.SetMusicEffectIson(!SettingMgr.GetMusicEffectIson());
            ShowSwitch(musicEffect_Toggle, SettingMgr.GetMusicEffectIson());
        });
        music_Toggle.onClick.AddListener(() =>
        {
            SettingMgr.SetMusicIson(!SettingMgr.GetMusicIson());
            ShowSwitch(music_Toggle, SettingMgr.GetMusicIson());
        });
        musicEffect_Slider.ValueChanged.AddListener(SettingMgr.SetMusicEffectValue);
        music_Slider.ValueChanged.AddListener(SettingMgr.SetMusicValue);
    }

    private void InitLanguages()
    {
        dropdown.onClick.AddListener(() => emnu.Active = !emnu.Active);
        for (int i = 0; i < SettingMgr.Getlanguages().Count; i++)
        {
            int language = i;
            emnu.Find<Text>($"{i}/text")!.text = SettingMgr.Getlanguages()[i];
            emnu.Find<IButton>($"{i}")!.onClick.AddListener(() => Drop_select(language));
        }
        emnu.Find("1")!.Active = Platform != EGamePlatform.Drevlin;
    }

    private void LoadDateShow()
    {
        label.text = SettingMgr.Getlanguages()[SettingMgr.GetLastchoice()];
        ShowSwitch(shieldingFriends_Toggle, settingMgr.AcceptFriend);
        ShowSwitch(quality_Toggle, DrawQuality.IsFull);
        ShowSwitch(music_Toggle, SettingMgr.GetMusicIson());
        ShowSwitch(musicEffect_Toggle, SettingMgr.GetMusicEffectIson());
        music_Slider.Value = SettingMgr.GetMusicValue();
        musicEffect_Slider.Value = SettingMgr.GetMusicEffectValue();
    }

    private void Drop_select(int language)
    {
        emnu.Active = false;
        settingMgr.SetLastchoice(language);
        label.text = SettingMgr.Getlanguages()[language];
    }

    private void Redeem()
    {
        if (InputField.text.Trim() is { Length: > 0 } code) SettingMgr.CashGiftBag(code);
    }

    private static void ShowSwitch(IButton button, bool isOn) => button.Node.Find<Slider>("Slider")!.Value = isOn ? 1 : 0;
}
