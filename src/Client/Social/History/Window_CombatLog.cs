/*
 * Lists the battles that combatLogMgr holds, one row each. Open gives the page list a callback,
 * and ShowRow fills a row from its record, passing each side on to ShowTeam, ShowPlayer and
 * ShowMedals. Texts, pictures, visibility and listeners are set from the record on each call, so a
 * row can be filled again for another battle. From a row the player reaches the full numbers, and
 * from a picture the options for that player.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The list of battles fought: map, result, both teams with their medals, and a way to all numbers.</summary>
[UI(Windows.CombatLog, "Windows/CombatLog/Window_CombatLog")]
public sealed class Window_CombatLog(string path) : LobbyWindow(path)
{
    private const string Row = "Windows/CombatLog/item";

    /// <summary>So many medals have room below a name; the others are counted.</summary>
    private const int MostMedals = 3;

    private static readonly Color _won = Color.FromRgb(0x45B0FF), _lost = Color.FromRgb(0xFF5A4A);

    [TransformPath("PageList")] private readonly IPageList _pageList = null!;
    /// <summary>
    /// The space at the start is part of the path, as is the one after "trophy" in ShowRow;
    /// trimming it would ask for a different node name.
    /// </summary>
    [TransformPath(" background/close")] private readonly IButton _close = null!;
    [TransformPath(" background/title")] private readonly Text _title = null!;
    [TransformPath(" background/null")] private readonly Text _emptyText = null!;
    [TransformPath("Ani/Anim")] private readonly VqAnimatorTotalCommander _animator = null!;

    public override void Init()
    {
        base.Init();
        _close.onClick.AddListener(BackTrack);
    }

    public override void Open(WindowData? data)
    {
        _animator.PlayAll();
        base.Open(data);
        AnalysisInTranslate.SetText(_title, CombatLogConst.log);
        AnalysisInTranslate.SetText(_emptyText, CombatLogConst.nullinfo);
        // The callback keeps this list. Take puts a new list into the manager instead of changing
        // the old one, so the count and the rows stay in step until the window is opened again.
        List<CombatLog> logs = Hub.combatLogMgr.combatLogs;
        _pageList.Data(logs.Count, Row, (index, row) => ShowRow(logs[index], row));
        _emptyText.Node.Active = logs.Count == 0;
    }

    private static void ShowRow(CombatLog record, Node row)
    {
        Color side = record.result ? _won : _lost;
        row.Need<Image>("edge").Color = side;
        row.Need<Image>("wash").Color = side.WithAlpha(0.42f);
        Node info = row.Need("conbatInfo");
        Copyattribute map = DungeonMgr.AttributesOrUnknown(record.mapId_child);
        info.Need<Image>("textInfo/logo").Sprite = AnalysisInTranslate.GetResourceObj(map.LogoResourceId) as Sprite;
        AnalysisInTranslate.SetText(info.Find<Text>("textInfo/name"), map.TTranslateId);
        Image result = info.Need<Image>("textInfo/result");
        result.Sprite = AnalysisInTranslate.GetResourceObj(record.result ? CombatLogConst.p1 : CombatLogConst.p2) as Sprite;
        result.SetNativeSize();
        // Null if the viewer isn't in the record; then the trophy text is empty and the hero
        // picture is asked for with id 0.
        PlayerInfos? self = record.allInfos.Find(player => player.id == Hub.mUserInfo.Uid);
        info.Need<Text>("textInfo/trophy /number").text = self?.addScore ?? "";
        info.Need<Image>("hero").Sprite = ChooseHeroMgr.HeroPicture(self?.Picture ?? 0, EHeroIconType.IconRectangle);
        // An end time before the start gives a negative length, which is shown as 0.
        info.Need<Text>("show/vs/time").text = TimeLeft.Tell(Math.Max(0, record.time));
        AnalysisInTranslate.SetText(info.Find<Text>("particulars/Text"), CombatLogConst.particulars);
        info.Need<IButton>("particulars").onClick.SetListener(() => ShowDetails(record));
        ShowTeam(record, info.Need("show/lift"), record.left);
        ShowTeam(record, info.Need("show/right"), record.right);
    }

    private static void ShowTeam(CombatLog record, Node team, List<PlayerInfos> players)
    {
        // The slots in the layout set the limit: those without a player are hidden, and players
        // beyond the last slot aren't shown.
        for (int i = 0; i < team.Children.Count; i++)
        {
            team.Children[i].Active = i < players.Count;
            if (i < players.Count) ShowPlayer(record, team.Children[i], players[i]);
        }
    }

    private static void ShowPlayer(CombatLog record, Node slot, PlayerInfos player)
    {
        // Go by the values and not by the node names: PictureFrame carries the hero's picture, and
        // its child headPortrait carries the frame.
        slot.Need<Image>("PictureFrame").Sprite = ChooseHeroMgr.HeroPicture(player.Picture);
        slot.Need<Image>("PictureFrame/headPortrait").Sprite = AnalysisInTranslate.GetPictureFrameSprite(player.PictureFrame);
        slot.Need("PictureFrame/MVP").Active = player.id == record.mvpUid;
        slot.Need<Text>("name").ShowName(player.name);
        ShowMedals(record, player, slot.Need("achievement"));
        slot.Need<IButton>().onClick.SetListener(() => ShowOptions(player.id, slot));
    }

    private static void ShowMedals(CombatLog record, PlayerInfos player, Node row)
    {
        Text more = row.Need<Text>("more");
        int earned = 0;
        // The last child is left out because it is the place of the "more" text. Each child before
        // it stands for the mark with the same index in CombatLogMgr.Honor, so their order in the
        // layout matters.
        for (int i = 0; i < row.Children.Count - 1; i++)
        {
            bool isEarned = CombatLogMgr.Honor(record, player.id, i);
            if (isEarned) earned++;
            row.Children[i].Active = isEarned && earned <= MostMedals;
        }
        // With five marks earned, the first three are shown and the text says +2. With three or
        // fewer the text is hidden, so a "+0" or "+-1" is never seen.
        more.Node.Active = earned > MostMedals;
        more.text = $"+{earned - MostMedals}";
    }

    private static void ShowOptions(int uid, Node slot)
    {
        if (uid == Hub.mUserInfo.Uid) Popups.Toast(CombatLogConst.main);
        else UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.FriendOption)?.Show(
            new FriendOptionInfo(uid, slot, EOptionType.Check | EOptionType.Add, EFriendFrom.Game));
    }

    /// <summary>
    /// Left goes in first and right second, and myCamp follows that order as 0 or 1; it isn't an
    /// ECamp value. A viewer in neither team gets 0.
    /// </summary>
    private static void ShowDetails(CombatLog record) => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleDetail)?.Show(new BattleDetailInfo
    {
        teamPlayerList = [[.. record.left.Select(player => player.Data)], [.. record.right.Select(player => player.Data)]],
        myCamp = record.right.Exists(player => player.id == Hub.mUserInfo.Uid) ? 1 : 0,
    });
}
