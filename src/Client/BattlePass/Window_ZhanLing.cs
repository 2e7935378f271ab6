/*
 * Holds the level bar, the two tabbed pages, the level purchase and the question dialog that the
 * pages share. Init builds all of them, so it has to run before Open. Open refreshes the level bar
 * and picks the tab, which shows its page through ShowPage; later level changes reach the bar
 * through LevelChanged.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>The battle pass: its rewards, its tasks, and the purchase of levels.</summary>
[UIAttribute(Windows.ZhanLing, "Windows/ZhanLing/Window_ZhanLing")]
public sealed class Window_ZhanLing(string path) : LobbyWindow(path)
{
    /// <summary>
    /// Names, icons, badges and _pages are matched by index, so a new tab needs an entry at the
    /// same place in each.
    /// </summary>
    private static readonly int[] _tabName = [90901102, 90901103];

    [TransformPath("ctrl_Level/zlLv_Text")] private readonly Text _levelText = null!;
    [TransformPath("ctrl_Level/Slider")] private readonly Slider _slider = null!;
    [TransformPath("ctrl_Level/Slider/zlLvAt_Text")] private readonly Text _levelAtText = null!;
    [TransformPath("ctrl_Level/btn_BuyLevel")] private readonly IButton _buyLevelButton = null!;
    [TransformPath("Sub_Zhanling")] private readonly Node _passPage = null!;
    [TransformPath("Sub_task")] private readonly Node _taskPage = null!;
    [TransformPath("Sub_buyLv")] private readonly Node _levelPurchase = null!;
    [TransformPath("question")] private readonly Node _question = null!;
    [TransformPath("buts")] private readonly Node _tabRow = null!;

    private SubWindow[] _pages = [];
    private SubWindow_buyLv _purchase = null!;
    private WindowTab _windowTab = null!;

    /// <summary>The tab that shows when the window opens next.</summary>
    public int open { get; set; }

    internal PassQuestion Question { get; private set; } = null!;

    public override void Init()
    {
        base.Init();
        // Created before the pages, which are handed this window and reach the dialog through it.
        Question = new PassQuestion(_question);
        _purchase = new SubWindow_buyLv(_levelPurchase);
        _pages = [new SubWindow_ZhanLing(_passPage, this), new SubWindow_task(_taskPage, this)];
        foreach (SubWindow page in (SubWindow[])[.. _pages, _purchase])
        {
            page.Init();
            // Every page starts closed; the tab chosen in Open brings up the right one.
            page.Close();
        }
        _buyLevelButton.onClick.AddListener(() => _purchase.Open(null));
        _windowTab = new WindowTab(this, _tabRow)
        {
            Names = _tabName,
            Icons = ["Sign/pass", "Sign/tasks"],
            OnClickTabEvent = ShowPage,
        };
        _windowTab.UpdateTab(_tabName.Length);
        for (int tab = 0; tab < ZhanLingMgr.Badges.Length; tab++) _windowTab.ShowBadge(tab, (Windows.ZhanLing, ZhanLingMgr.Badges[tab]));
        Follow(Hub.zhanLingMgr.LevelChanged, SetWarMakesLevel);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        SetWarMakesLevel();
        _windowTab.UpdateTab();
        // Goes through the tab row rather than straight to ShowPage, so that the marked tab and
        // the visible page agree.
        _windowTab.OnTagClick(open, isAnim: false);
        // A requested tab counts for one opening only; after that the rewards come first again.
        open = 0;
    }

    public override void Close()
    {
        base.Close();
        // The dialog and the purchase lie outside the tabbed pages and have to be closed on their
        // own.
        Question?.Close();
        foreach (SubWindow page in (SubWindow[])[.. _pages, _purchase]) page?.Close();
    }

    /// <summary>
    /// The purchase is not among _pages, so switching tabs does not touch it.
    /// </summary>
    private void ShowPage(int tab) => SubWindow.ShowOnly(_pages[tab], _pages);

    private void SetWarMakesLevel()
    {
        ZhanLingDateInfo pass = Hub.zhanLingMgr.zhanLingDate;
        bool isHighest = pass.lv >= pass.MaxLevel;
        // At the highest level the bar is drawn full, whatever points were gathered: with 200 to a
        // level it reads 200/200.
        int points = isHighest ? pass.nextExp : pass.lvAt;
        _levelText.text = pass.lv.ToString();
        // The cast keeps the fraction: 68 of 200 gives 0.34, where whole numbers would give 0.
        _slider.Value = (float)points / pass.nextExp;
        _levelAtText.text = $"{points}/{pass.nextExp}";
        _buyLevelButton.Node.Active = !isHighest;
    }
}
