using Valley.Engine;

namespace Valley.Client;

[UIAttribute((int)Windows.Friend, "Windows/Friend/Window_Friend")]
public sealed class Window_Friend(string path) : AWindow(path)
{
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
            Names = FriendConst.tabStringList,
            OnClickTabEvent = OnOpenSubWindow,
        };
        windowTab.UpdateTab(pages.Length);
        windowTab.ShowBadge((int)FriendMgr.EFriendType.Request, RedPointMgr.PathOf(Windows.Friend, FriendMgr.RequestBadge));
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Open(data);
        windowTab.UpdateTab();
        windowTab.OnTagClick((int)Hub.FriendMgr.m_OpenType, isAnim: false);
        Hub.FriendMgr.RecommendOnce();
    }

    private Node Page(string name) => ctrl_SubWindow.Find(name)!;

    private void OnOpenSubWindow(int type) => SubWindow.ShowOnly(pages[type], pages);
}
