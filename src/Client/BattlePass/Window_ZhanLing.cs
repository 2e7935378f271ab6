using Valley.Engine;

namespace Valley.Client;

/// <summary>The battle pass: its rewards, its tasks, and the purchase of levels.</summary>
[UIAttribute((int)Windows.ZhanLing, "Windows/ZhanLing/Window_ZhanLing")]
public sealed class Window_ZhanLing(string path) : AWindow(path)
{
    private static readonly int[] tabName = [90901102, 90901103];

    [TransformPath("ctrl_Level/zlLv_Text")] private readonly Text zlLv_Text = null!;
    [TransformPath("ctrl_Level/Slider")] private readonly Slider slider = null!;
    [TransformPath("ctrl_Level/Slider/zlLvAt_Text")] private readonly Text zlLvAt_Text = null!;
    [TransformPath("ctrl_Level/btn_BuyLevel")] private readonly IButton btn_BuyLevel = null!;
    [TransformPath("Sub_Zhanling")] private readonly Node sub_zhanling = null!;
    [TransformPath("Sub_task")] private readonly Node sub_task = null!;
    [TransformPath("Sub_buyLv")] private readonly Node sub_buyLv = null!;
    [TransformPath("question")] private readonly Node question = null!;
    [TransformPath("buts")] private readonly Node buts = null!;

    private SubWindow[] pages = [];
    private SubWindow_buyLv purchase = null!;
    private WindowTab windowTab = null!;

    /// <summary>The tab that shows when the window opens next.</summary>
    public int open { get; set; }

    internal PassQuestion Question { get; private set; } = null!;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        base.Init();
        Question = new PassQuestion(question);
        purchase = new SubWindow_buyLv(sub_buyLv);
        pages = [new SubWindow_ZhanLing(sub_zhanling, this), new SubWindow_task(sub_task, this)];
        foreach (SubWindow page in (SubWindow[])[.. pages, purchase])
        {
            page.Init();
            page.Close();
        }
        btn_BuyLevel.onClick.AddListener(() => purchase.Open(null));
        windowTab = new WindowTab(this, buts, isBang: true)
        {
            Names = tabName,
            OnClickTabEvent = ShowPage,
        };
        windowTab.UpdateTab(tabName.Length);
        for (int tab = 0; tab < ZhanLingMgr.Badges.Length; tab++) windowTab.ShowBadge(tab, RedPointMgr.PathOf(Windows.ZhanLing, ZhanLingMgr.Badges[tab]));
        Hub.zhanLingMgr.date.AddListener("OnMinerExpChanged", _ => SetWarMakesLevel(), false);
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Open(data);
        SetWarMakesLevel();
        windowTab.UpdateTab();
        windowTab.OnTagClick(open, isAnim: false);
        open = 0;
    }

    public override void Close()
    {
        base.Close();
        Question?.Close();
        foreach (SubWindow page in (SubWindow[])[.. pages, purchase]) page?.Close();
    }

    private void ShowPage(int tab) => SubWindow.ShowOnly(pages[tab], pages);

    private void SetWarMakesLevel()
    {
        ZhanLingDateInfo pass = Hub.zhanLingMgr.zhanLingDate;
        bool isHighest = pass.lv >= pass.MaxLevel;
        int points = isHighest ? pass.nextExp : pass.lvAt;
        zlLv_Text.text = pass.lv.ToString();
        slider.Value = (float)points / pass.nextExp;
        zlLvAt_Text.text = $"{points}/{pass.nextExp}";
        btn_BuyLevel.Node.Active = !isHighest;
    }
}
