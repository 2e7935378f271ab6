/*
 * Runs the friends window: four pages behind a tab bar, and a row of up to three heroes. Init
 * builds pages and tabs; Open refreshes heroes and tabs, then selects the tab given by
 * Hub.FriendMgr.m_OpenType. A tab's number ends up in OnOpenSubWindow as the index into _pages, so
 * the pages, the tab names, the icons and the values of FriendMgr.EFriendType must keep the same
 * order.
 */
using Valley.Engine;

namespace Valley.Client;

[UIAttribute(Windows.Friend, "Windows/Friend/Window_Friend")]
public sealed class Window_Friend(string path) : LobbyWindow(path)
{
    /// <summary>
    /// The chosen hero takes the first place. The length also limits how many other heroes are
    /// picked.
    /// </summary>
    private static readonly string[] _places = ["middle", "left", "right"];

    [TransformPath("company")] private readonly Node _company = null!;
    [TransformPath("ctrl_SubWindow")] private readonly Node _subWindow = null!;
    [TransformPath("ctrl_Tab")] private readonly Node _tab = null!;

    private FriendPage[] _pages = [];
    private WindowTab _windowTab = null!;

    public override void Init()
    {
        base.Init();
        _pages =
        [
            new Subwindow_FriendList(Page("subwindow_FriendList")),
            new Subwindow_Recommend(Page("subwindow_Recommend")),
            new Subwindow_FriendRequest(Page("subwindow_FriendRequest")),
            new Subwindow_AddFriend(Page("subwindow_AddFriend")),
        ];
        // The pages start closed; the tab selected in Open is what brings one up.
        foreach (FriendPage page in _pages)
        {
            page.Init();
            page.Close();
        }
        _windowTab = new WindowTab(this, _tab)
        {
            Names = FriendConst.tabStringList,
            Icons = ["Sign/friends", "Sign/star", "Sign/mail", "Sign/search"],
            OnClickTabEvent = OnOpenSubWindow,
        };
        _windowTab.UpdateTab(_pages.Length);
        _subWindow.Need<IButton>("subwindow_FriendList/txt_Tip/go").onClick.AddListener(() => _windowTab.OnTagClick((int)FriendMgr.EFriendType.Recommend, isAnim: true));
        _windowTab.ShowBadge((int)FriendMgr.EFriendType.Request, (Windows.Friend, FriendMgr.RequestBadge));
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        ShowCompany();
        _windowTab.UpdateTab();
        _windowTab.OnTagClick((int)Hub.FriendMgr.m_OpenType, isAnim: false);
        Hub.FriendMgr.RecommendOnce();
    }

    /// <summary>The hero whom the player has chosen, and two others that he has.</summary>
    private void ShowCompany()
    {
        ChooseHeroMgr heroes = Hub.ChooseHeroData;
        // The chosen hero is filtered out of the owned ones, or he could appear twice. With 5
        // chosen and 3, 5, 7, 9 owned the result is 5, 3, 7. With only 5 owned it is 5 alone, and
        // the two side places are switched off below.
        int[] shown = [heroes.m_HeroID, .. heroes.OwnHeroes.Where(hero => hero != heroes.m_HeroID).Take(_places.Length - 1)];
        for (int i = 0; i < _places.Length; i++)
        {
            Node place = _company.Need(_places[i]);
            place.Active = i < shown.Length;
            if (place.Active) place.Need<Image>("figure").Sprite = heroes.HeroFigure(shown[i]);
        }
    }

    private Node Page(string name) => _subWindow.Need(name);

    private void OnOpenSubWindow(int type) => SubWindow.ShowOnly(_pages[type], _pages);
}
