/*
 * Shows the ranking of everybody or of the friends as a podium, a scrolling list and a line at the
 * foot for the player. Open picks the first tab and asks RankingMgr for the ranking; tab clicks
 * and the answer both lead to ShowList. That sets _rows, from which the podium, the cells and
 * OwnRow read, so it comes before the drawing. While the list scrolls, ShowRow and the list's
 * removal callback switch the foot line off and on.
 */
using System.Globalization;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The ranking by trophies: of everybody, and of one's friends.</summary>
[UIAttribute(Windows.Ranking, "Windows/Ranking/Window_Ranking")]
public sealed class Window_Ranking(string path) : LobbyWindow(path)
{
    private const string NoRank = "--";

    private static readonly string[] _steps = ["first", "second", "third"];
    private static readonly int[] _tabNames = [90901501, 90901502];
    private static readonly Color[] _medalColors = [Color.FromRgb(0xFFD45A), Color.FromRgb(0xDCE6FF), Color.FromRgb(0xE79A5B)];

    [TransformPath("ctrl_Tab")] private readonly Node _tab = null!;
    [TransformPath("Sub_trophy/podium")] private readonly Node _podium = null!;
    [TransformPath("Sub_trophy/list/PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("Sub_trophy/DataIsNone")] private readonly Node _dataIsNone = null!;
    [TransformPath("Sub_trophy/list/titleBar")] private readonly Node _titleBar = null!;
    [TransformPath("Sub_trophy/list/mydateObj")] private readonly Node _ownRow = null!;

    private WindowTab _windowTab = null!;
    private List<TrophyDateItem> _rows = [];
    private int _list;

    /// <summary>
    /// Searched anew at each use, so it fits whichever list is shown; -1 if the player is not in
    /// it.
    /// </summary>
    private int OwnRow => _rows.FindIndex(row => row.uid == Hub.mUserInfo.Uid);

    public override void Init()
    {
        base.Init();
        _windowTab = new WindowTab(this, _tab)
        {
            Names = _tabNames,
            Icons = ["Sign/ranking", "Sign/friends"],
            OnClickTabEvent = ShowList,
        };
        _windowTab.UpdateTab(_tabNames.Length);
        // OwnRow is read at the click, not here, so the jump fits the tab of that moment.
        // ShowOwnRow disables the button while it is -1.
        _ownRow.Need<IButton>().onClick.AddListener(() => _pageList.MoveToItemByIndex(OwnRow));
        _pageList.onItemRemoveAction = (index, _) =>
        {
            if (index == OwnRow) ShowAtFoot(isShown: true);
        };
        Follow(Hub.personalDateMgr.LooksChanged, ShowOwnRow);
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        _windowTab.UpdateTab();
        _windowTab.OnTagClick(0, isAnim: false);
        // The answer may come after another tab was chosen, so the callback reads _list only then.
        // If the last ranking still serves, it runs at once.
        Hub.RankingMgr.SendMsg_GetTrophy(() => ShowList(_list));
    }

    private void ShowList(int tab)
    {
        _list = tab;
        // Without a ranking only the choice of tab is kept, for the answer to draw.
        if (Hub.RankingMgr.s_Trophy is not { } ranking) return;
        _rows = tab == 0 ? ranking.TrophyDates : ranking.friendTrophyDates;
        _dataIsNone.Active = _rows.Count == 0;
        _titleBar.Active = !_dataIsNone.Active;
        ShowOwnRow();
        ShowPodium();
        // The list gets its full height before its cells are made. Only afterwards can the next
        // check tell whether the player's row has a cell; if not, the foot line comes back.
        ShowAtFoot(isShown: false);
        _pageList.Data(_rows.Count, "Windows/Ranking/Item_trophy", ShowRow);
        if (OwnRow < 0 || _pageList.GetItemByIndex(OwnRow) is null) ShowAtFoot(isShown: true);
    }

    /// <summary>The line at the foot stands in for the player's own one while that is out of view, and takes the last line's room.</summary>
    private void ShowAtFoot(bool isShown)
    {
        _ownRow.Active = isShown;
        Rect list = _pageList.Rect;
        float line = _pageList.m_CellObjectHeight, foot = list.AnchoredPosition.Y - list.SizeDelta.Y / 2;
        // Moves the lower edge and leaves the upper one: with a line of 100 and a spacing of 10,
        // an edge at 0 gives a change of 110, so the list gets 110 shorter and its middle rises by
        // 55. A second call finds the edge at 110 and changes nothing, so repeated calls don't add
        // up.
        float change = (isShown ? line + _pageList.m_SpacingX : 0) - foot;
        list.SizeDelta -= new Vector2(0, change);
        list.AnchoredPosition += new Vector2(0, change / 2);
        if (isShown) _ownRow.Rect!.SetSize(Axis.Vertical, line);
    }

    private void ShowOwnRow()
    {
        if (Hub.RankingMgr.s_Trophy is not { } ranking) return;
        // The rank in the shown list replaces the one among everybody: seventh of all but second
        // among friends shows 2. In no row, -1 + 1 gives 0, which Fill writes as NoRank.
        Fill(_ownRow, ranking.my with { rankingNum = OwnRow + 1 });
        // Who is in no row can't be led to it.
        _ownRow.Need<IButton>().interactable = OwnRow >= 0;
    }

    private void ShowPodium()
    {
        for (int i = 0; i < _steps.Length; i++)
        {
            Node place = _podium.Need(_steps[i]);
            place.Active = i < _rows.Count;
            if (place.Active) ShowPlayer(place, _rows[i]);
        }
    }

    private void ShowRow(int index, Node cell)
    {
        ShowPlayer(cell, _rows[index]);
        if (index == OwnRow) ShowAtFoot(isShown: false);
    }

    private static void ShowPlayer(Node cell, TrophyDateItem row)
    {
        Fill(cell, row);
        IButton button = cell.Need<IButton>();
        // Nobody needs his own card.
        button.interactable = row.uid != Hub.mUserInfo.Uid;
        button.onClick.SetListener(() => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.UserInfo)?.Show(row.uid));
    }

    private static void Fill(Node cell, TrophyDateItem row)
    {
        // The lower bound matters, as rank 0 stands for no rank and would read _medalColors at -1.
        bool isOwn = row.uid == Hub.mUserInfo.Uid, hasMedal = row.rankingNum > 0 && row.rankingNum <= _steps.Length;
        PersonalDateInfo own = Hub.personalDateMgr.personalDateInfo;
        cell.Need("own").Active = isOwn;
        Image medal = cell.Need<Image>("UserRank");
        medal.Node.Active = hasMedal;
        if (hasMedal) medal.Color = _medalColors[row.rankingNum - 1];
        cell.Need<Image>("shine").Color = medal.Color.WithAlpha(hasMedal ? 0.6f : 0);
        cell.Need<Text>("RanNum").text = row.rankingNum > 0 ? row.rankingNum.ToString() : NoRank;
        // The player's looks come from his own data, so a change shows without a new ranking.
        int head = isOwn ? own.headAt : row.headId;
        if (cell.Find<Image>("figure") is { } figure) figure.Sprite = AnalysisInTranslate.GetPlayerHeadFigure(head);
        else
        {
            cell.Need<Image>("UserHead").Sprite = AnalysisInTranslate.GetPlayerHeadSprite(head);
            cell.Need<Image>("UserHead/Userframe").Sprite = AnalysisInTranslate.GetPictureFrameSprite(isOwn ? own.frameAt : row.frameId);
        }
        cell.Need<Text>("UserName").text = Markup.Escape(row.name);
        cell.Need<Text>("UserTrophy/UserTrophytext").text = row.TrophyNum.ToString("N0");
        if (cell.Find<Text>("UserWin/UserWinText") is { } wins) wins.text = row.winNum.ToString("0.##", CultureInfo.InvariantCulture) + "%";
    }
}
