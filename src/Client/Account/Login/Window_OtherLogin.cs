using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The first window with something to do: one page at a time leads into the game.</summary>
[UI(Windows.OtherLogin, "Windows/OtherLogin/Window_OtherLogin")]
public sealed class Window_OtherLogin(string path) : AWindow(path)
{
    /// <summary>To the left of the pages.</summary>
    private const float RoomForLogo = 940;

    [TransformPath("subwindow_login")] private readonly Node _subwindow_login = null!;
    [TransformPath("subwindow_confirm")] private readonly Node _subwindow_confirm = null!;
    [TransformPath("subwindow_register")] private readonly Node _subwindow_register = null!;
    [TransformPath("subwindow_channel")] private readonly Node _subwindow_channel = null!;
    [TransformPath("btn_notice")] private readonly IButton _btn_notice = null!;
    [TransformPath("btn_info")] private readonly IButton _btn_info = null!;
    [TransformPath("btn_language")] private readonly IButton _btn_language = null!;
    [TransformPath("img_Logo")] private readonly Image _img_Logo = null!;
    [TransformPath("txt_Version")] private readonly Text _txt_Version = null!;

    private Dictionary<LoginEnum, SubWindow> _pages = [];

    public enum LoginEnum { Chanel, AccountLogin, Register, Name, Confirm }

    public override void Init()
    {
        base.Init();
        _pages = new()
        {
            [LoginEnum.AccountLogin] = new SubWindow_OtherLogin(_subwindow_login),
            [LoginEnum.Register] = new SubWindow_Regsiter(_subwindow_register),
            [LoginEnum.Chanel] = new Subwindow_Channel(_subwindow_channel),
            [LoginEnum.Confirm] = new Subwindow_Confirm(_subwindow_confirm),
        };
        foreach (SubWindow page in _pages.Values) page.Init();
        Hub.OtherLoginData.Data.AddListener("OnChangeLgoinState", page => OnChangeLgoinState((LoginEnum)page!), false);
        _btn_notice.onClick.AddListener(Hub.announcementMgr.Ask);
        _btn_info.onClick.AddListener(Agreements.ShowTerms);
        _btn_language.onClick.AddListener(ChangeLanguage);
        _txt_Version.text = Application.Version;
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _img_Logo.Sprite = AnalysisInTranslate.GetResourceObj(OtherLoginConst.Logo) as Sprite;
        _img_Logo.SetNativeSize();
        _img_Logo.Node.LocalScale = new Vector3(Math.Min(1, RoomForLogo / _img_Logo.Rect.Width));
        Hub.OtherLoginData.ChangeLgoinState(LoginEnum.Chanel);
        Hub.announcementMgr.ShowIfAny();
    }

    public override void Close()
    {
        foreach (SubWindow page in _pages.Values) page.Close();
        base.Close();
    }

    /// <summary>Whoever can't read this window has to find the way to his own language on it.</summary>
    private void ChangeLanguage()
    {
        Hub.settingMgr.SetLastchoice((SettingMgr.GetLastchoice() + 1) % SettingMgr.Getlanguages().Count);
        SettingMgr.SaveSettingPanel();
        Open(null);
    }

    private void OnChangeLgoinState(LoginEnum shown)
    {
        foreach ((LoginEnum page, SubWindow window) in _pages)
        {
            if (page == shown) window.Open(null);
            else window.Close();
        }
    }
}
