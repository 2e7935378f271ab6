using Valley.Engine;
using Valley.Foundation;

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
        but_Close.onClick.AddListener(Leave);
        windowTab = new WindowTab(this, contern, isBang: true)
        {
            OnInitTabEvent = (tab, cell) =>
            {
                if (tab == System) Hub.redPointMgr.RegisterRedPoint(Windows.Mail, MailMgr.SystemBadge, cell.Find("img_Red"), cell.Find<Text>("img_Red/txt_Red"));
            },
            OnUpdateTabEvent = (tab, name, _) => name.text = AnalysisInTranslate.GetTableInTranslate(MailConst.id[tab]),
            OnClickTabEvent = OpenTab,
            OnClickClose = Leave,
        };
        windowTab.UpdateTab(MailConst.id.Length);
    }

    public override void Open(WindowData? data)
    {
        ani.PlayAll();
        UIManager.Inst.CloseWindow(Windows.Main);
        UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.Gold)?.Hide();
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

    private void Leave()
    {
        BackTrack();
        Hub.uIWidgetGolDatedMgr.SetGoldMode([GoldDatedMgr.GoldTypeShow.Diamond, GoldDatedMgr.GoldTypeShow.Gold], GoldDatedMgr.GoldTypePoint.rightTop);
        UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.Gold)?.Show(null);
    }
}
