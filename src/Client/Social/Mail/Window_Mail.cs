/*
 * Puts two tabs and a close button around a single mail page that serves both tabs. A tab click
 * runs OpenTab, which records the tab in onOpenMail and then opens the page, and the page reads
 * onOpenMail to pick its list.
 */
using Valley.Engine;

namespace Valley.Client;

[UIAttribute(Windows.Mail, "Windows/Mail/Window_Mail")]
public sealed class Window_Mail(string path) : LobbyWindow(path)
{
    public const int System = 0, Players = 1;

    private const int None = -1;

    [TransformPath("Sub_Mail")] private readonly Node _mailPage = null!;
    [TransformPath("Sub_Mail/Mail_Type")] private readonly Node _tabRow = null!;
    [TransformPath("But_Close")] private readonly IButton _closeButton = null!;
    [TransformPath("Ani")] private readonly VqAnimatorTotalCommander _animator = null!;

    private SubWindow_Mail _mail = null!;
    private WindowTab _windowTab = null!;

    /// <summary>The tab that is open.</summary>
    public int onOpenMail { get; private set; } = None;

    public override void Init()
    {
        base.Init();
        _mail = new SubWindow_Mail(_mailPage, this);
        _mail.Init();
        _closeButton.onClick.AddListener(BackTrack);
        _windowTab = new WindowTab(this, _tabRow)
        {
            Names = MailConst.id,
            Icons = ["Sign/gear", "Sign/friends"],
            OnClickTabEvent = OpenTab,
        };
        _windowTab.UpdateTab(MailConst.id.Length);
        _windowTab.ShowBadge(System, (Windows.Mail, MailMgr.SystemBadge));
        _mail.Close();
    }

    public override void Open(WindowData? data)
    {
        _animator.PlayAll();
        _windowTab.UpdateTab();
        // Each opening starts at the system mail; this click is what opens the page, through
        // OpenTab.
        _windowTab.OnTagClick(System, isAnim: false);
        base.Open(data);
    }

    /// <summary>What comes while nobody looks stays unread.</summary>
    public override void Close()
    {
        onOpenMail = None;
        _mail.Close();
        base.Close();
    }

    /// <summary>
    /// The close button comes here too, so Num runs when the player goes back, but not when Close
    /// is called by itself.
    /// </summary>
    public override void BackTrack()
    {
        Hub.mailMgr.Num();
        base.BackTrack();
    }

    private void OpenTab(int tab)
    {
        // The page is closed only before the first tab click of an opening, so coming back from
        // the players' tab does not ask again.
        if (tab == System && _mail.IsClose) Hub.mailMgr.UpdateMail();
        // Set before Open, which draws from it at once.
        onOpenMail = tab;
        _mail.Open(null);
    }
}
