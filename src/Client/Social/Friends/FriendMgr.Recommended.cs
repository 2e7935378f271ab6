using CsMsg;

namespace Valley.Client;

public sealed partial class FriendMgr
{
    /// <summary>The latest first.</summary>
    private readonly List<FriendClientInfo> recommended = [];

    private int refreshStamp;
    private bool isRecommend;

    public List<FriendClientInfo> GetRecommendList() => [.. recommended];

    /// <summary>When the list is full, the newcomer takes the place of the latest one.</summary>
    public void AddRecommendInfo(FriendClientInfo player)
    {
        if (recommended.Count >= FriendConst.recommendFriendNum) recommended.RemoveAt(0);
        recommended.Insert(0, player);
    }

    public void RemoveRecommendInfo(int uid) => recommended.RemoveAll(player => player.uid == uid);

    /// <summary>Seconds.</summary>
    public int GetRefreshTime() => CommonTableTool.ValueOf(FriendConst.refreshTimeID);

    public bool CanRefresh() => Hub.mUserInfo.GetStampServerTime() - refreshStamp >= GetRefreshTime();

    public int GetRemainTime() => refreshStamp == 0
        ? 0
        : Math.Min(refreshStamp + GetRefreshTime() - Hub.mUserInfo.GetStampServerTime(), GetRefreshTime());

    public void ReqRefresh()
    {
        if (!CanRefresh()) return;
        ReqRecommendFriend();
        refreshStamp = Hub.mUserInfo.GetStampServerTime();
    }

    /// <summary>Once a login; it leaves the button for more free.</summary>
    public void RecommendOnce()
    {
        if (isRecommend) return;
        isRecommend = true;
        ReqRecommendFriend();
    }

    private void ReqRecommendFriend() =>
        Gateway.Request<s2c_info_friend_getRecommendFriends>("info.friend.getRecommendFriends", new c2s_info_friend_getRecommendFriends(), reply =>
        {
            recommended.Clear();
            foreach (friendInfo player in reply.Friends) AddRecommendInfo(new FriendClientInfo(player));
            Tell("OnUpdateFriendRecommend");
        });
}
