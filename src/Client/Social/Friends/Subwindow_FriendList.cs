/*
 * Lists the friends by score, with their number and presence. FriendsChanged rebuilds the list,
 * while FriendChanged redraws a single row. Rows are drawn from _friendList by index, so that copy
 * and the count given to the page list must be set together.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class Subwindow_FriendList(Node transform) : FriendPage(transform)
{
    /// <summary>
    /// Whole division drops the rest: 1500 seconds are 25 minutes and 90000 seconds one day. Less
    /// than a minute counts as 1, and from 604800 seconds on the text keeps to 7 days.
    /// </summary>
    private const int Minute = 60, Hour = 3600, Day = 86400;

    private static readonly Color _onlineColor = Color.FromRgb(0x7FEA9B), _matchingColor = Color.FromRgb(0xFFE08A), _playingColor = Color.FromRgb(0xFF7A70);

    /// <summary>A row that is only darker, not clear: one reads it on any ground.</summary>
    private static readonly Color _offlineRow = Color.FromRgb(0x8A92B4);

    [TransformPath("img_Bg/txt_OnlineNum")] private readonly Text _onlineNumText = null!;
    [TransformPath("ipagelist_Friend")] private readonly IPageList _shownFriends = null!;
    [TransformPath("txt_Tip")] private readonly Text _tipText = null!;

    private List<FriendClientInfo> _friendList = [];

    public override void Init()
    {
        base.Init();
        Follow(m_Mgr.FriendsChanged, UpdateUI);
        Follow(m_Mgr.FriendChanged, friend =>
        {
            // The list holds the manager's own objects, so the search by reference succeeds;
            // somebody not listed gives -1 and nothing is drawn. The row keeps its place even if
            // the score has changed, until the next UpdateUI sorts again.
            int row = _friendList.IndexOf(friend);
            if (row >= 0) _shownFriends.UpdateItemByIndex(row);
        });
    }

    /// <summary>How long somebody has been away, in the largest unit that fits.</summary>
    public static string OfflineText(int seconds) => seconds switch
    {
        >= FriendConst.offlineMaxShowTime => Words(FriendConst.OfflineLong, FriendConst.offlineMaxShowTime / Day),
        >= Day => Words(FriendConst.OfflineDays, seconds / Day),
        >= Hour => Words(FriendConst.OfflineHours, seconds / Hour),
        _ => Words(FriendConst.OfflineMinutes, Math.Max(1, seconds / Minute)),
    };

    protected override void UpdateUI()
    {
        // The sort is stable: friends with equal scores stay in the order in which the manager
        // gives them.
        _friendList = [.. m_Mgr.GetFriendList().OrderByDescending(friend => friend.score)];
        _onlineNumText.text = $"{AnalysisInTranslate.GetTableInTranslate(FriendConst.FriendCount)}   {_friendList.Count}/{m_Mgr.GetMaxFriendNum()}";
        _shownFriends.Data(_friendList.Count, "Windows/Friend/FriendItem", ShowRow);
        _tipText.Node.Active = _friendList.Count == 0;
    }

    private static string Words(int id, int number) => AnalysisInTranslate.GetTableInTranslate2(id, [number.ToString()]);

    private void ShowRow(int index, Node row)
    {
        FriendClientInfo friend = _friendList[index];
        ShowPlayer(row, friend.nickname, friend.score, friend.headID, friend.frameID);
        // The rank is the place in the sorted list, counted from 1.
        row.Need<Text>("txt_Num").text = (index + 1).ToString();
        (string state, Color color) = StateOf(friend);
        Text label = row.Need<Text>("img_State/txt_State");
        (label.text, label.Color) = (state, color);
        row.Need<Image>("img_State/img_Point").Color = color;
        row.Need<Image>("img_Bg").Color = friend.IsOffline ? _offlineRow : Color.White;
        // Captures the friend, not the index, so the menu keeps to this person.
        OnClick(row, "img_Bg", () => OpenOptions(row, friend.uid, EOptionType.Check | EOptionType.Delete));
    }

    /// <summary>
    /// A time other than 0, 1 or 2 is the second of going offline, so the absence is the server's
    /// present time less that. It is worked out when the row is drawn and does not run on by
    /// itself.
    /// </summary>
    private static (string, Color) StateOf(FriendClientInfo friend) => friend switch
    {
        { IsOnline: true } => (AnalysisInTranslate.GetTableInTranslate(FriendConst.Online), _onlineColor),
        { IsMatching: true } => (AnalysisInTranslate.GetTableInTranslate(FriendConst.Matching), _matchingColor),
        { IsPlaying: true } => (AnalysisInTranslate.GetTableInTranslate(FriendConst.Playing), _playingColor),
        _ => (OfflineText(Hub.mUserInfo.GetStampServerTime() - friend.time), Color.White.WithAlpha(0.7f)),
    };
}
