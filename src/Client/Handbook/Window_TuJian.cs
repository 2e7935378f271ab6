/*
 * Lists the battle skills on three tabs, with a details panel for the chosen row. A tab event
 * reaches ShowPage, which reads the rows from TuJianMgr, fills that page's list through ShowCell
 * and passes the start row to Choose. A click on a cell also leads to Choose, which redraws the
 * old and the new cell and fills the panel. New skills whose details were shown gather in _seen,
 * and ForgetNew reports them on a page change or on closing, so a mark outlasts the click that
 * opened it.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>All skills, passives and blueprints of the battles, to read up on.</summary>
[UIAttribute(Windows.TuJian, "Windows/TuJian/Window_TuJian")]
public sealed class Window_TuJian(string path) : LobbyWindow(path)
{
    private const string SkillCell = "Windows/TuJian/skill";

    /// <summary>The list of each page. The cells of the later ones lie in the window, because they are larger.</summary>
    private static readonly string[] _listNames = ["PageList", "passives", "blueprints"];

    /// <summary>
    /// Entry i belongs to the page with the value i + 1, in step with _listNames and the icons. The
    /// length also sets the number of tabs.
    /// </summary>
    private static readonly int[] _tabNames = [92000101, 92000102, 92000103];
    private static readonly Color _locked = new(0.55f, 0.55f, 0.65f);

    /// <summary>New skills that the player has opened during this visit.</summary>
    private readonly HashSet<int> _seen = [];

    [TransformPath("turret")] private readonly Node _turret = null!;
    [TransformPath("turret/picture")] private readonly Image _turretPicture = null!;
    [TransformPath("panel")] private readonly Node _panel = null!;
    [TransformPath("ctrl_Tab")] private readonly Node _tab = null!;

    private HandbookPanel _details = null!;
    private WindowTab _windowTab = null!;
    private IPageList[] _lists = [];
    private IPageList _pageList = null!;
    private List<Handbook> _rows = [];
    private int _chosen;

    public override void Init()
    {
        base.Init();
        _lists = [.. _listNames.Select(name => Transform.Need<IPageList>(name))];
        _details = new HandbookPanel(_panel);
        _details.Init();
        _windowTab = new WindowTab(this, _tab)
        {
            Names = _tabNames,
            Icons = ["Sign/book", "Sign/spark", "Sign/tower"],
            OnClickTabEvent = tab => ShowPage((TuJianMgr.Page)(tab + 1)),
        };
        _windowTab.UpdateTab(_tabNames.Length);
        _windowTab.ShowBadge(0, (Windows.TuJian, TuJianMgr.Badge));
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _windowTab.UpdateTab();
        _windowTab.OnTagClick(0, isAnim: false);
    }

    public override void Close()
    {
        ForgetNew();
        base.Close();
    }

    /// <summary>Opens on the first new skill.</summary>
    private void ShowPage(TuJianMgr.Page page)
    {
        // Comes before the search for a new skill below, so that skills read on the page being
        // left don't count as new again.
        ForgetNew();
        _rows = Hub.tuJianMgr.PageOf(page);
        // Page values start at 1 and the lists at 0: Blueprint, 3, takes _lists[2].
        _pageList = _lists[(int)page - 1];
        foreach (IPageList list in _lists) list.Node.Active = list == _pageList;
        _turret.Active = page == TuJianMgr.Page.Blueprint;
        // FindIndex gives -1 when nothing on the page is new, which Max turns into the first row.
        // It is set before the list is filled because ShowCell compares with it.
        _chosen = Math.Max(0, _rows.FindIndex(row => Hub.tuJianMgr.New.Has(row.SkillId)));
        // The first page names a cell to load. The others pass null and use the cells that lie in
        // the window.
        _pageList.Data(_rows.Count, page == TuJianMgr.Page.Active ? SkillCell : null, ShowCell);
        _pageList.MoveToItemByIndex(_chosen);
        Choose(_chosen);
    }

    private void Choose(int index)
    {
        int before = _chosen;
        _chosen = index;
        // ShowCell decides on the selection by _chosen, so the new index has to be stored before
        // both redraws: the first clears the old frame, the second sets the new one.
        _pageList.UpdateItemByIndex(before);
        _pageList.UpdateItemByIndex(index);
        // On an empty page ShowPage still passes 0, and 0 >= 0 ends here before a row is read.
        if (index >= _rows.Count) return;
        // The turret node doubles as the flag for the blueprint page, so ShowPage has to switch it
        // before it calls Choose.
        _details.Show(_rows[index], isBlueprint: _turret.Active);
        if (_turret.Active) _turretPicture.Sprite = TurretOf(_rows[index]);
        if (Hub.tuJianMgr.New.Has(_rows[index].SkillId)) _seen.Add(_rows[index].SkillId);
    }

    /// <summary>What the blueprint makes of it. The picture has the name of the blueprint's sign.</summary>
    private static Sprite? TurretOf(Handbook blueprint) =>
        BResources.Load<Sprite>($"Img/Dynamic_Stage/turret_{AnalysisInTranslate.GetResourcePath(blueprint.Icon)?.Split('_')[^1]}");

    private void ShowCell(int index, Node cell)
    {
        Handbook row = _rows[index];
        bool isUnlock = Hub.tuJianMgr.Unlock(row.SkillId);
        Image icon = cell.Need<Image>("Image");
        icon.Sprite = AnalysisInTranslate.GetResourceObj(row.Icon) as Sprite;
        icon.Color = isUnlock ? Color.White : _locked;
        cell.Need("Image/isLock").Active = cell.Need("locked").Active = !isUnlock;
        cell.Need("select").Active = index == _chosen;
        VqTools.ShowChild(cell.Need("Type"), row.TellType);
        cell.Need<Text>("Text").text = AnalysisInTranslate.GetTableInTranslate(row.Name);
        NewMark.Show(cell, Hub.tuJianMgr.New.Has(row.SkillId));
        cell.Need<IButton>().onClick.SetListener(() => Choose(index));
    }

    private void ForgetNew()
    {
        // The set is handed over before it is emptied. The other order would report nothing as
        // seen.
        Hub.tuJianMgr.New.MarkSeen(_seen);
        _seen.Clear();
    }
}
