/*
 * Lists the open events as tabs and shows the page of the chosen one. Open fills the window from
 * what the manager holds, and again when its reply comes; both go through OpenUI, which rebuilds
 * _infos, redraws the tabs and picks one. The tab control calls back ShowTab to draw a tab and
 * ShowPage to change the page, both by position in _infos, so that list must be set first. The
 * chosen activity is kept in the manager, so it outlasts the closing of the window.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Every event that is open now has a tab, and each kind of event a page.</summary>
[UIAttribute(Windows.CommonActivity, "Windows/Activity/Window_CommonActivity")]
public sealed class Window_CommonActivity(string path) : LobbyWindow(path)
{
    private const int Events = 90100108, TimeIsLeft = 91500122, Recharge = 91500129;

    [TransformPath("places")] private readonly Node _places = null!;
    [TransformPath("ctrl_Tab")] private readonly Node _tab = null!;
    [TransformPath("ctrl_Sub")] private readonly Node _sub = null!;
    [TransformPath("btn_Mask")] private readonly Node _mask = null!;
    [TransformPath("txt_Name")] private readonly Text _nameText = null!;
    [TransformPath("time")] private readonly Node _time = null!;
    [TransformPath("time/txt_Time")] private readonly Text _timeText = null!;
    [TransformPath("nothing")] private readonly Node _nothing = null!;

    private readonly Countdown _countdown = new();
    private ActivityPage[] _pages = [];
    private SubWindow? _curPage;
    private WindowTab _windowTab = null!;
    private Subwindow_Recharge _recharge = null!;

    /// <summary>In the order of the tabs. Nothing stands for the gifts for topping up, which have no end.</summary>
    private List<ClientActivity?> _infos = [];

    private static ActivityMgr m_Mgr => Hub.activityMgr;

    public override void Init()
    {
        base.Init();
        _pages =
        [
            new Subwindow_DailyLuck(Page("Window_DailyLuck"), this), new Subwindow_SignSeven(Page("Window_SignSeven"), this),
            new Subwindow_Deposit(Page("Window_Deposit"), this), new Subwindow_LuckyWheel(Page("SubWindow_LuckyWheel"), this),
            new Subwindow_Exchange(Page("SubWindow_Exchange"), this),
        ];
        _recharge = new Subwindow_Recharge(Page("Window_Recharge"));
        // Each page is made ready and then closed, so that none is up until ShowPage opens it.
        foreach (SubWindow page in (SubWindow[])[.. _pages, _recharge])
        {
            page.Init();
            page.Close();
        }
        _windowTab = new WindowTab(this, _tab) { OnUpdateTabEvent = ShowTab, OnClickTabEvent = ShowPage };
    }

    /// <summary>Shows at once what is known, and again when the server tells something new.</summary>
    public override void Open(WindowData? data)
    {
        base.Open(data);
        OpenUI();
        m_Mgr.ReqActivityGetList(() =>
        {
            // The reply may come after the window was closed; filling it then would open a page
            // and start the countdown again.
            if (!IsClose) OpenUI();
        });
    }

    public override void Close()
    {
        _countdown.Stop();
        _curPage?.Close();
        _curPage = null;
        base.Close();
    }

    /// <summary>Badges and names.</summary>
    public void UpdateTabs() => _windowTab.UpdateTab(_infos.Count);

    /// <summary>While the mask is there nothing can be pressed.</summary>
    public void SetRollMask(bool isShow) => _mask.Active = isShow;

    private Node Page(string name) => _sub.Need(name);

    private void OpenUI()
    {
        _infos = Hub.rechargeMgr.InfoCount() > 0 ? [null, .. m_Mgr.GetActivityList()] : [.. m_Mgr.GetActivityList()];
        UpdateTabs();
        _nothing.Active = _infos.Count == 0;
        // Keeps the chosen event through a refresh. A null id finds the tab of the gifts for
        // topping up, whose entry is null; an id that is gone gives -1, raised to 0, the first
        // tab.
        if (_infos.Count > 0) _windowTab.OnTagClick(Math.Max(0, _infos.FindIndex(activity => activity?.id == m_Mgr.m_CurActivity)), isAnim: false);
        else ShowHead(AnalysisInTranslate.GetTableInTranslate(Events), 0);
    }

    private void ShowTab(int tab, Text name, Node cell)
    {
        name.text = NameOf(_infos[tab]);
        WindowTab.ShowIcon(cell.Need<Image>("img_Icon"), _infos[tab]?.Icon ?? "Sign/gem");
        // An event's badges are summed, so 1 and 2 waiting show as 3; the null entry takes its
        // number from the red points.
        int waiting = _infos[tab]?.Waiting.Sum(badge => badge.Count) ?? Hub.redPointMgr.GetRedPointNum(Windows.Recharge);
        cell.Need("img_Red").Active = waiting > 0;
        cell.Need<Text>("img_Red/txt_Red").text = waiting.ToString();
    }

    private void ShowPage(int tab)
    {
        ClientActivity? activity = _infos[tab];
        m_Mgr.m_CurActivity = activity?.id;
        // Closed before the next is chosen, since the same page may serve the old tab and the new
        // one.
        _curPage?.Close();
        // The pages are asked in turn, and the first that takes the event is used. If none does,
        // _curPage is null, the places are all hidden and only the head is shown.
        _curPage = activity is null ? _recharge : _pages.FirstOrDefault(page => page.Take(activity));
        ShowHead(NameOf(activity), activity?.SecondsLeft ?? 0);
        foreach (Node place in _places.Children) place.Active = place.Name == _curPage?.Transform.Name;
        _curPage?.Open(null);
    }

    private static string NameOf(ClientActivity? activity) => activity?.Name ?? AnalysisInTranslate.GetTableInTranslate(Recharge);

    private void ShowHead(string name, long seconds)
    {
        _nameText.text = name;
        // With 0 seconds, as for the gifts or when there are no tabs, the time is hidden.
        _time.Active = seconds > 0;
        _countdown.Start(seconds, left => _timeText.text = AnalysisInTranslate.GetTableInTranslate2(TimeIsLeft, [TimeLeft.Tell(left)]));
    }
}
