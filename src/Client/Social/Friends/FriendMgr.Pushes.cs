using CsMsg;
using Change = CsMsg.s2c_onFriendInfoChange.Types.E_friendInfoChange;

namespace Valley.Client;

public sealed partial class FriendMgr
{
    [Push("onDelFriend", "//?OnDelFriend ")]
    private void OnDelFriend(s2c_onDelFriend push)
    {
        _friends.Remove(push.Uid);
        Tell("OnDelFriend", push.Uid);
        Tell("OnUpdateFriendList");
    }

    [Push("onFriendInfoChange", "//?OnFriendInfoChange ")]
    private void OnFriendInfoChange(s2c_onFriendInfoChange push)
    {
        if (!_friends.TryGetValue(push.Uid, out FriendClientInfo? friend)) return;
        switch (push.Type)
        {
            case Change.Nickname1: friend.nickname = push.Nickname; break;
            case Change.HeadId1: friend.headID = push.HeadId; break;
            case Change.Score1: friend.score = push.Score; break;
            case Change.FrameId1: friend.frameID = push.FrameId; break;
            case Change.TeamId1: friend.teamCode = push.TeamId; break;
            case Change.Time1: ChangePresence(friend, push.Time); break;
        }
        Tell("OnFriendInfoChange", friend);
    }

    [Push("onAskFriend", "//?OnAskFriend ")]
    private void OnAskFriend(s2c_onAskFriend push)
    {
        _friendRequests[push.Friend.Uid] = new FriendClientInfo(push.Friend);
        Tell("OnUpdateFriendRequest");
    }

    [Push("onAddFriend", "//?OnAddFriend ")]
    private void OnAddFriend(s2c_onAddFriend push)
    {
        _friends[push.Friend.Uid] = new FriendClientInfo(push.Friend);
        _friendRequests.Remove(push.Friend.Uid);
        Tell("OnAddFriend", push.Friend.Uid);
        Tell("OnUpdateFriendList");
        Tell("OnUpdateFriendRequest");
    }

    [Push("onNewRecommendFriends", "//?OnNewRecommendFriends ")]
    private void OnNewRecommendFriends(s2c_onNewRecommendFriends push)
    {
        foreach (friendInfo player in push.Friends.Where(player => _recommended.TrueForAll(known => known.uid != player.Uid)))
            AddRecommendInfo(new FriendClientInfo(player));
        Tell("OnUpdateFriendRecommend");
    }

    private void ChangePresence(FriendClientInfo friend, int time)
    {
        int before = friend.time;
        friend.time = time;
        if (before != 0 && time is 0 or 1) Tell("OnFriendOnline", friend);
        if (before == 0 && time is not (0 or 1)) Tell("OnFriendOffline", friend);
    }
}
