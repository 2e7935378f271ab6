/*
 * Holds the login pages and shows one of them at a time, next to the logo, the version and the
 * buttons for notices, terms and language. Init builds the pages and subscribes ShowPage to the
 * login manager's PageChanged signal; from then on a page change travels through that manager, not
 * from page to page. Open therefore needs Init to have run. It fits the logo, asks for the channel
 * page and shows a notice if one is there.
 */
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

    [TransformPath("subwindow_login")] private readonly Node _loginPage = null!;
    [TransformPath("subwindow_confirm")] private readonly Node _confirmPage = null!;
    [TransformPath("subwindow_register")] private readonly Node _registerPage = null!;
    [TransformPath("subwindow_channel")] private readonly Node _channelPage = null!;
    [TransformPath("btn_notice")] private readonly IButton _noticeButton = null!;
    [TransformPath("btn_info")] private readonly IButton _infoButton = null!;
    [TransformPath("btn_language")] private readonly IButton _languageButton = null!;
    [TransformPath("img_Logo")] private readonly Image _logoImage = null!;
    [TransformPath("txt_Version")] private readonly Text _versionText = null!;

    /// <summary>
    /// Filled in Init; the key is the login state in which the page is visible.
    /// </summary>
    private Dictionary<LoginEnum, SubWindow> _pages = [];

    public enum LoginEnum { Chanel, AccountLogin, Register, Name, Confirm }

    public override void Init()
    {
        base.Init();
        _pages = new()
        {
            [LoginEnum.AccountLogin] = new SubWindow_OtherLogin(_loginPage),
            [LoginEnum.Register] = new SubWindow_Regsiter(_registerPage),
            [LoginEnum.Chanel] = new Subwindow_Channel(_channelPage),
            [LoginEnum.Confirm] = new Subwindow_Confirm(_confirmPage),
        };
        foreach (SubWindow page in _pages.Values) page.Init();
        Hub.OtherLoginData.PageChanged.AddListener(ShowPage);
        _noticeButton.onClick.AddListener(Hub.announcementMgr.Ask);
        _infoButton.onClick.AddListener(Agreements.ShowTerms);
        _languageButton.onClick.AddListener(ChangeLanguage);
        _versionText.text = Application.Version;
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _logoImage.Sprite = AnalysisInTranslate.GetResourceObj(OtherLoginConst.Logo) as Sprite;
        _logoImage.SetNativeSize();
        // The width is read after SetNativeSize, so the sprite has to be set and sized first. Wide
        // logos shrink and small ones are not enlarged: 1880 units give 940 / 1880 = 0.5, while
        // 470 would give 2 and stay at 1.
        _logoImage.Node.LocalScale = new Vector3(Math.Min(1, RoomForLogo / _logoImage.Rect.Width));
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
        // Steps to the next language and wraps at the end: with two languages, choice 1 gives (1 +
        // 1) % 2 = 0.
        Hub.settingMgr.SetLastchoice((SettingMgr.GetLastchoice() + 1) % SettingMgr.Getlanguages().Count);
        SettingMgr.SaveSettingPanel();
        // Opening again, after the new choice is set, loads the logo anew. It also returns to the
        // channel page and shows a waiting notice once more.
        Open(null);
    }

    private void ShowPage(LoginEnum shown)
    {
        // A state without an entry, such as Name, matches no page and so closes them all.
        foreach ((LoginEnum page, SubWindow window) in _pages)
        {
            if (page == shown) window.Open(null);
            else window.Close();
        }
    }
}
