/*
 * Applies what the server tells unasked about friends, requests and recommended players. A handler
 * changes the stored lists first and dispatches afterwards, because listeners read the manager's
 * lists again when they are called. Agreeing to a request or deleting a friend takes effect here
 * too, when the server's push arrives.
 */
using CsMsg;
using Change = CsMsg.s2c_onFriendInfoChange.Types.E_friendInfoChange;

namespace Valley.Client;

public sealed partial class FriendMgr
{
    [Push("//?OnDelFriend ")]
    private void OnDelFriend(s2c_onDelFriend push)
    {
        _friends.Remove(push.Uid);
        FriendRemoved.Dispatch(push.Uid);
        FriendsChanged.Dispatch();
    }

    [Push("//?OnFriendInfoChange ")]
    private void OnFriendInfoChange(s2c_onFriendInfoChange push)
    {
        // News about somebody who is not a friend is dropped. A friend's object is altered in
        // place, so a page that holds it finds it again by reference.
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
        FriendChanged.Dispatch(friend);
    }

    [Push("//?OnAskFriend ")]
    private void OnAskFriend(s2c_onAskFriend push)
    {
        _friendRequests[push.Friend.Uid] = new FriendClientInfo(push.Friend);
        RequestsChanged.Dispatch();
    }

    [Push("//?OnAddFriend ")]
    private void OnAddFriend(s2c_onAddFriend push)
    {
        _friends[push.Friend.Uid] = new FriendClientInfo(push.Friend);
        _friendRequests.Remove(push.Friend.Uid);
        FriendAdded.Dispatch(push.Friend.Uid);
        FriendsChanged.Dispatch();
        RequestsChanged.Dispatch();
    }

    [Push("//?OnNewRecommendFriends ")]
    private void OnNewRecommendFriends(s2c_onNewRecommendFriends push)
    {
        // The filter is lazy and runs after the player before has been added, so a repeat within
        // one push is skipped as well while its first entry is still listed.
        foreach (friendInfo player in push.Friends.Where(player => _recommended.TrueForAll(known => known.uid != player.Uid)))
            AddRecommendInfo(new FriendClientInfo(player));
        RecommendedChanged.Dispatch();
    }

    private void ChangePresence(FriendClientInfo friend, int time)
    {
        int before = friend.time;
        friend.time = time;
        // Going from 2 to 0 tells FriendCame, from 0 to 2 FriendLeft, and from 0 to 1 neither.
        if (before != 0 && time is 0 or 1) FriendCame.Dispatch(friend);
        if (before == 0 && time is not (0 or 1)) FriendLeft.Dispatch(friend);
    }
}
