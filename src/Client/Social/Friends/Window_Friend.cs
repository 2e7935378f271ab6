using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

[UIAttribute((int)Windows.Friend, "Windows/Friend/Window_Friend")]
public sealed class Window_Friend(string path) : AWindow(path)
{
    private const string Requests = "Request";

    [TransformPath("ctrl_SubWindow")] private readonly Node ctrl_SubWindow = null!;
    [TransformPath("ctrl_Tab")] private readonly Node ctrl_Tab = null!;

    private FriendPage[] pages = [];
    private WindowTab windowTab = null!;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        base.Init();
        pages =
        [
            new Subwindow_FriendList(Page("subwindow_FriendList")),
            new Subwindow_Recommend(Page("subwindow_Recommend")),
            new Subwindow_FriendRequest(Page("subwindow_FriendRequest")),
            new Subwindow_AddFriend(Page("subwindow_AddFriend")),
        ];
        foreach (FriendPage page in pages)
        {
            page.Init();
            page.Close();
        }
        windowTab = new WindowTab(this, ctrl_Tab, isBang: true)
        {
            OnInitTabEvent = (tab, cell) =>
            {
                if (tab == (int)FriendMgr.EFriendType.Request)
                    Hub.redPointMgr.RegisterRedPoint(Windows.Friend, Requests, cell.Find("img_Red"), cell.Find<Text>("img_Red/txt_Red"));
            },
            OnUpdateTabEvent = (tab, name, _) => name.text = AnalysisInTranslate.GetTableInTranslate(FriendConst.tabStringList[tab]),
            OnClickTabEvent = OnOpenSubWindow,
        };
        windowTab.UpdateTab(pages.Length);
        Hub.FriendMgr.Data.AddListener("OnUpdateFriendRequest", _ => CountRequests(), false);
        CountRequests();
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        UIWidgetManager.Inst.GetWidgetWindow((int)WidgetEnum.Gold)?.Hide();
        base.Open(data);
        windowTab.UpdateTab();
        windowTab.OnTagClick((int)Hub.FriendMgr.m_OpenType, isAnim: false);
        Hub.FriendMgr.RecommendOnce();
    }

    private Node Page(string name) => ctrl_SubWindow.Find(name)!;

    private static void CountRequests() => Hub.redPointMgr.SetRedPointNum(Windows.Friend, Requests, Hub.FriendMgr.GetFriendRequestList().Count);

    private void OnOpenSubWindow(int type)
    {
        for (int i = 0; i < pages.Length; i++)
        {
            if (i == type) pages[i].Open(null);
            else pages[i].Close();
        }
    }
}
