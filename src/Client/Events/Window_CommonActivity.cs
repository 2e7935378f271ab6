using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Every event that is open now has a tab, and each kind of event a page.</summary>
[UIAttribute((int)Windows.CommonActivity, "Windows/Activity/Window_CommonActivity")]
public sealed class Window_CommonActivity(string path) : AWindow(path)
{
    private const int Events = 90100108, TimeIsLeft = 91500122, rechargeName = 91500129;

    [TransformPath("ctrl_Tab")] private readonly Node ctrl_Tab = null!;
    [TransformPath("ctrl_Sub")] private readonly Node ctrl_Sub = null!;
    [TransformPath("btn_Mask")] private readonly Node btn_Mask = null!;
    [TransformPath("txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("time")] private readonly Node time = null!;
    [TransformPath("time/txt_Time")] private readonly Text txt_Time = null!;
    [TransformPath("nothing")] private readonly Node nothing = null!;

    private readonly Countdown countdown = new();
    private ActivityPage[] pages = [];
    private SubWindow? curPage;
    private WindowTab windowTab = null!;
    private Subwindow_Recharge recharge = null!;

    /// <summary>In the order of the tabs. Nothing stands for the gifts for topping up, which have no end.</summary>
    private List<ClientActivity?> infos = [];

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private static ActivityMgr m_Mgr => Hub.activityMgr;

    public override void Init()
    {
        base.Init();
        pages =
        [
            new Subwindow_DailyLuck(Page("Window_DailyLuck"), this), new Subwindow_SignSeven(Page("Window_SignSeven"), this),
            new Subwindow_Deposit(Page("Window_Deposit"), this), new Subwindow_LuckyWheel(Page("SubWindow_LuckyWheel"), this),
            new Subwindow_Exchange(Page("SubWindow_Exchange"), this),
        ];
        recharge = new Subwindow_Recharge(Page("Window_Recharge"));
        foreach (SubWindow page in (SubWindow[])[.. pages, recharge])
        {
            page.Init();
            page.Close();
        }
        windowTab = new WindowTab(this, ctrl_Tab, isBang: true) { OnUpdateTabEvent = ShowTab, OnClickTabEvent = ShowPage };
    }

    /// <summary>Shows at once what is known, and again when the server tells something new.</summary>
    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Open(data);
        OpenUI();
        m_Mgr.ReqActivityGetList(() =>
        {
            if (!IsClose) OpenUI();
        });
    }

    public override void Close()
    {
        countdown.Stop();
        curPage?.Close();
        curPage = null;
        base.Close();
    }

    /// <summary>Badges and names.</summary>
    public void UpdateTabs() => windowTab.UpdateTab(infos.Count);

    /// <summary>While the mask is there nothing can be pressed.</summary>
    public void SetRollMask(bool isShow) => btn_Mask.Active = isShow;

    private Node Page(string name) => ctrl_Sub.Find(name)!;

    private void OpenUI()
    {
        infos = Hub.rechargeMgr.InfoCount() > 0 ? [null, .. m_Mgr.GetActivityList()] : [.. m_Mgr.GetActivityList()];
        UpdateTabs();
        nothing.Active = infos.Count == 0;
        if (infos.Count > 0) windowTab.OnTagClick(Math.Max(0, infos.FindIndex(activity => activity?.id == m_Mgr.m_CurActivity)), isAnim: false);
        else ShowHead(AnalysisInTranslate.GetTableInTranslate(Events), 0);
    }

    private void ShowTab(int tab, Text name, Node cell)
    {
        name.text = NameOf(infos[tab]);
        int waiting = infos[tab]?.Waiting.Sum(badge => badge.Count) ?? Hub.redPointMgr.GetRedPointNum(Windows.Recharge);
        cell.Find("img_Red")!.Active = waiting > 0;
        cell.Find<Text>("img_Red/txt_Red")!.text = waiting.ToString();
    }

    private void ShowPage(int tab)
    {
        ClientActivity? activity = infos[tab];
        m_Mgr.m_CurActivity = activity?.id;
        curPage?.Close();
        curPage = activity is null ? recharge : pages.FirstOrDefault(page => page.Take(activity));
        ShowHead(NameOf(activity), activity?.SecondsLeft ?? 0);
        curPage?.Open(null);
    }

    private static string NameOf(ClientActivity? activity) => activity?.Name ?? AnalysisInTranslate.GetTableInTranslate(rechargeName);

    private void ShowHead(string name, long seconds)
    {
        txt_Name.text = name;
        time.Active = seconds > 0;
        countdown.Start(seconds, left => txt_Time.text = AnalysisInTranslate.GetTableInTranslate(TimeIsLeft) + TimeLeft.Tell(left));
    }
}
