using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Every event that is open now has a tab, and each kind of event a page.</summary>
[UIAttribute((int)Windows.CommonActivity, "Windows/Activity/Window_CommonActivity")]
public sealed class Window_CommonActivity(string path) : AWindow(path)
{
    private const int TimeIsLeft = 91500122;

    [TransformPath("ctrl_Tab")] private readonly Node ctrl_Tab = null!;
    [TransformPath("ctrl_Sub")] private readonly Node ctrl_Sub = null!;
    [TransformPath("btn_Mask")] private readonly Node btn_Mask = null!;
    [TransformPath("txt_Name")] private readonly Text txt_Name = null!;
    [TransformPath("time")] private readonly Node time = null!;
    [TransformPath("time/txt_Time")] private readonly Text txt_Time = null!;
    [TransformPath("nothing")] private readonly Node nothing = null!;

    private readonly Countdown countdown = new();
    private ActivityPage[] pages = [];
    private ActivityPage? curPage;
    private WindowTab windowTab = null!;
    private List<ClientActivity> infos = [];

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
        foreach (ActivityPage page in pages)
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
        infos = m_Mgr.GetActivityList();
        UpdateTabs();
        nothing.Active = infos.Count == 0;
        if (infos.Count > 0) windowTab.OnTagClick(Math.Max(0, infos.FindIndex(activity => activity.id == m_Mgr.m_CurActivity)), isAnim: false);
        else ShowHead("", 0);
    }

    private void ShowTab(int tab, Text name, Node cell)
    {
        ClientActivity activity = infos[tab];
        name.text = activity.Name;
        cell.Find("img_Red")!.Active = activity.Waiting.Any(waiting => waiting.Count > 0);
    }

    private void ShowPage(int tab)
    {
        ClientActivity activity = infos[tab];
        m_Mgr.m_CurActivity = activity.id;
        curPage?.Close();
        curPage = pages.FirstOrDefault(page => page.Take(activity));
        ShowHead(activity.Name, activity.SecondsLeft);
        UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.Gold)?.Hide();
        curPage?.Open(null);
    }

    private void ShowHead(string name, long seconds)
    {
        txt_Name.text = name;
        time.Active = seconds > 0;
        countdown.Start(seconds, left => txt_Time.text = AnalysisInTranslate.GetTableInTranslate(TimeIsLeft) + TimeLeft.Tell(left));
    }
}
