using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All skills, passives and blueprints of the battles, to read up on.</summary>
[UIAttribute((int)Windows.TuJian, "Windows/TuJian/Window_TuJian")]
public sealed class Window_TuJian(string path) : AWindow(path)
{
    private const string SkillCell = "Windows/TuJian/skill";

    private static readonly int[] tabNames = [92000101, 92000102, 92000103];
    private static readonly Color locked = new(0.45f, 0.45f, 0.55f);

    /// <summary>New skills that the player has opened during this visit.</summary>
    private readonly HashSet<int> seen = [];

    [TransformPath("PageList")] private readonly IPageList pageList = null!;
    [TransformPath("panel")] private readonly Node panel = null!;
    [TransformPath("ctrl_Tab")] private readonly Node ctrl_Tab = null!;

    private HandbookPanel details = null!;
    private WindowTab windowTab = null!;
    private List<Handbook> rows = [];
    private int chosen;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        base.Init();
        details = new HandbookPanel(panel);
        details.Init();
        windowTab = new WindowTab(this, ctrl_Tab, isBang: true)
        {
            Names = tabNames,
            OnClickTabEvent = tab => ShowPage((TuJianMgr.Page)(tab + 1)),
        };
        windowTab.UpdateTab(tabNames.Length);
        windowTab.ShowBadge(0, RedPointMgr.PathOf(Windows.TuJian, TuJianMgr.Badge));
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        Hub.uIWidgetGolDatedMgr.Hide();
        base.Open(data);
        windowTab.UpdateTab();
        windowTab.OnTagClick(0, isAnim: false);
    }

    public override void Close()
    {
        ForgetNew();
        base.Close();
    }

    /// <summary>Opens on the first new skill.</summary>
    private void ShowPage(TuJianMgr.Page page)
    {
        ForgetNew();
        rows = Hub.tuJianMgr.PageOf(page);
        chosen = Math.Max(0, rows.FindIndex(row => TuJianMgr.IsNew(row.SkillId)));
        pageList.Data(rows.Count, SkillCell, ShowCell);
        pageList.MoveToItemByIndex(chosen);
        Choose(chosen);
    }

    private void Choose(int index)
    {
        int before = chosen;
        chosen = index;
        pageList.UpdateItemByIndex(before);
        pageList.UpdateItemByIndex(index);
        if (index >= rows.Count) return;
        details.Show(rows[index]);
        if (TuJianMgr.IsNew(rows[index].SkillId)) seen.Add(rows[index].SkillId);
    }

    private void ShowCell(int index, Node cell)
    {
        Handbook row = rows[index];
        bool isUnlock = Hub.tuJianMgr.Unlock(row.SkillId);
        Image icon = cell.Find<Image>("Image")!;
        icon.Sprite = AnalysisInTranslate.GetResourceObj(row.Icon) as Sprite;
        icon.Color = isUnlock ? Color.White : locked;
        cell.Find("isLock")!.Active = !isUnlock;
        cell.Find("select")!.Active = index == chosen;
        VqTools.ShowChild(cell.Find("Type")!, row.TellType);
        cell.Find<Text>("Text")!.text = AnalysisInTranslate.GetTableInTranslate(row.Name);
        NewMark.Show(cell, TuJianMgr.IsNew(row.SkillId));
        cell.Get<IButton>()!.onClick.SetListener(() => Choose(index));
    }

    private void ForgetNew()
    {
        if (seen.Count == 0) return;
        Hub.tuJianMgr.MarkSeen(seen);
        seen.Clear();
    }
}
