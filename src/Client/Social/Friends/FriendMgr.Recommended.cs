/*
 * Keeps the recommended players, with the newest at index 0, and the wait between two refreshes.
 * RecommendOnce and ReqRefresh both end in ReqRecommendFriend, whose reply replaces the list, but
 * ReqRefresh alone starts the wait. Pushes add to the same list.
 */
using CsMsg;

namespace Valley.Client;

public sealed partial class FriendMgr
{
    /// <summary>The latest first.</summary>
    private readonly List<FriendClientInfo> _recommended = [];

    private int _refreshStamp;
    private bool _hasAskedForRecommended;

    public List<FriendClientInfo> GetRecommendList() => [.. _recommended];

    /// <summary>When the list is full, the newcomer takes the place of the latest one.</summary>
    public void AddRecommendInfo(FriendClientInfo player)
    {
        if (_recommended.Count >= FriendConst.recommendFriendNum) _recommended.RemoveAt(0);
        _recommended.Insert(0, player);
    }

    public void RemoveRecommendInfo(int uid) => _recommended.RemoveAll(player => player.uid == uid);

    /// <summary>Seconds.</summary>
    public int GetRefreshTime() => CommonTableTool.ValueOf(FriendConst.refreshTimeID);

    public bool CanRefresh() => Hub.mUserInfo.GetStampServerTime() - _refreshStamp >= GetRefreshTime();

    /// <summary>
    /// Zero before the first refresh, and zero or less once the wait is over. The minimum keeps it
    /// within one full wait even if the server's time falls behind the stamp.
    /// </summary>
    public int GetRemainTime() => _refreshStamp == 0
        ? 0
        : Math.Min(_refreshStamp + GetRefreshTime() - Hub.mUserInfo.GetStampServerTime(), GetRefreshTime());

    public void ReqRefresh()
    {
        if (!CanRefresh()) return;
        ReqRecommendFriend();
        // Stamped on sending, not on the reply, so a second click in between is already refused.
        _refreshStamp = Hub.mUserInfo.GetStampServerTime();
    }

    /// <summary>Once a login; it leaves the button for more free.</summary>
    public void RecommendOnce()
    {
        if (_hasAskedForRecommended) return;
        _hasAskedForRecommended = true;
        ReqRecommendFriend();
    }

    /// <summary>
    /// Without an answer the flag is cleared, and the next RecommendOnce asks again.
    /// </summary>
    private void ReqRecommendFriend() =>
        Gateway.Request<s2c_info_friend_getRecommendFriends>(new c2s_info_friend_getRecommendFriends(), reply =>
        {
            _recommended.Clear();
            // Players go in at the front, so a reply of 2201, 2202, 2203 is listed as 2203, 2202,
            // 2201.
            foreach (friendInfo player in reply.Friends) AddRecommendInfo(new FriendClientInfo(player));
            RecommendedChanged.Dispatch();
        }, noAnswer: () => _hasAskedForRecommended = false);
}
