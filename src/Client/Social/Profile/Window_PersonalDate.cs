/*
 * Builds the three pages and the rename panel once, in Init, and shows one page at a time through
 * the tabs. The rename panel lies outside the tabs: the record page opens it, and after a success
 * it has that page redraw the player. Each opening begins at the record.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>The player's own profile, with the pages on which he chooses what others see of him.</summary>
[UIAttribute(Windows.PersonalDate, "Windows/PersonalDate/Window_PersonalDate")]
public sealed class Window_PersonalDate(string path) : LobbyWindow(path)
{
    /// <summary>
    /// Places in _pages, in the tab names and in the icons, whose orders must therefore agree.
    /// </summary>
    private const int Record = 0, Banners = 1, Portraits = 2;

    private static readonly int[] _tabNames = [90400121, 90400101, 90400111];

    [TransformPath("ctrl_Tab")] private readonly Node _tab = null!;
    [TransformPath("PersonalPanel")] private readonly Node _personalPanel = null!;
    [TransformPath("SubWindow_headPortrait")] private readonly Node _headPortrait = null!;
    [TransformPath("SubWindow_manifestation")] private readonly Node _manifestation = null!;
    [TransformPath("SubWindow_renamePanel")] private readonly Node _renamePanel = null!;

    private SubWindow[] _pages = [];
    private SubWindow_Renamepanel _rename = null!;
    private WindowTab _windowTab = null!;

    public override void Init()
    {
        base.Init();
        _rename = new SubWindow_Renamepanel(_renamePanel);
        // Both functions read their fields only when tapped, so they may name _windowTab, which is
        // made further down.
        SubWindow_Personal record = new(_personalPanel)
        {
            OnRename = () => _rename.Open(null),
            OnPortrait = () => _windowTab.OnTagClick(Portraits, isAnim: true),
        };
        // The page and the panel need each other, so this link is made once both exist.
        _rename.OnRenamed = record.ShowPlayer;
        _pages = [record, new SubWindow_manifestation(_manifestation), new SubWindow_headPortrait(_headPortrait)];
        // Each page starts closed and waits for its tab; the panel waits for OnRename.
        foreach (SubWindow page in (SubWindow[])[.. _pages, _rename])
        {
            page.Init();
            page.Close();
        }
        _windowTab = new WindowTab(this, _tab)
        {
            Names = _tabNames,
            Icons = ["Sign/trophy", "Sign/flag", "Sign/person"],
            OnClickTabEvent = ShowPage,
        };
        _windowTab.UpdateTab(_pages.Length);
        _windowTab.ShowBadge(Banners, "PersonalDate/manifestation");
        // This path lies above those of the portraits and the frames, as the page holds both.
        _windowTab.ShowBadge(Portraits, "PersonalDate/head");
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _windowTab.UpdateTab();
        // The click goes through ShowPage, which opens the record.
        _windowTab.OnTagClick(Record, isAnim: false);
    }

    /// <summary>Also when a battle begins: the pages have things that go on before a camera.</summary>
    public override void Close()
    {
        // The panel is added because _pages does not hold it and it may still be open.
        foreach (SubWindow page in (SubWindow[])[.. _pages, _rename])
            if (!page.IsClose) page.Close();
        base.Close();
    }

    private void ShowPage(int tab) => SubWindow.ShowOnly(_pages[tab], _pages);
}
