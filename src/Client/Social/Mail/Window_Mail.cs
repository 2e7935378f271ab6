using Valley.Engine;

namespace Valley.Client;

[UIAttribute((int)Windows.Mail, "Windows/Mail/Window_Mail")]
public sealed class Window_Mail(string path) : AWindow(path)
{
    public const int System = 0, Players = 1;

    private const int None = -1;

    [TransformPath("Sub_Mail")] private readonly Node Sud_Mail = null!;
    [TransformPath("Sub_Mail/Mail_Type")] private readonly Node contern = null!;
    [TransformPath("But_Close")] private readonly IButton but_Close = null!;
    [TransformPath("Ani")] private readonly VqAnimatorTotalCommander ani = null!;

    private SubWindow_Mail subWindow_Mail = null!;
    private WindowTab windowTab = null!;

    /// <summary>The tab that is open.</summary>
    public int onOpenMail { get; private set; } = None;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        base.Init();
        subWindow_Mail = new SubWindow_Mail(Sud_Mail, this);
        subWindow_Mail.Init();
        but_Close.onClick.AddListener(BackTrack);
        windowTab = new WindowTab(this, contern, isBang: true)
        {
            Names = MailConst.id,
            OnClickTabEvent = OpenTab,
        };
        windowTab.UpdateTab(MailConst.id.Length);
        windowTab.ShowBadge(System, RedPointMgr.PathOf(Windows.Mail, MailMgr.SystemBadge));
    }

    public override void Open(WindowData? data)
    {
        ani.PlayAll();
        UIManager.Inst.CloseWindow(Windows.Main);
        Hub.uIWidgetGolDatedMgr.Hide();
        windowTab.UpdateTab();
        windowTab.OnTagClick(System, isAnim: false);
        base.Open(data);
    }

    public override void BackTrack()
    {
        Hub.mailMgr.Num();
        onOpenMail = None;
        subWindow_Mail.Close();
        base.BackTrack();
    }

    private void OpenTab(int tab)
    {
        if (tab == System && !subWindow_Mail.HasChoice) Hub.mailMgr.UpdateMail();
        onOpenMail = tab;
        subWindow_Mail.Open(null);
    }
}
