/*
 * Keeps friendships and the requests that lead to them, and tells friends when a player's presence
 * changes. A friendship is stored twice, as a uid in the Account.Friends of both players, so Agree
 * and Delete have to touch both accounts. Ask leaves a request in the account of the player who is
 * asked, and Agree or Refuse takes it out there. The friendInfo that clients see is built by
 * Describe at the moment of sending, so a stored request needs no more than a uid and where it
 * came from.
 */
using CsMsg;
using Valley.Foundation;
using static CsMsg.friendInfo.Types;

namespace Valley.Servers;

internal sealed class Friends(World world) : Feature(world)
{
    /// <summary>
    /// Five is a count of players, but 17 is the key under which Tables.Common holds the limit, not
    /// the limit itself.
    /// </summary>
    private const int MostRecommended = 5, MostFriendsSetting = 17;
    private const int TakesRequests = 1;

    /// <summary>Friends and those who want to be.</summary>
    public IEnumerable<friendInfo> ListOf(Player player)
    {
        // The method is lazy: it reads the lists only while the caller enumerates, so neither list
        // may change before that is done. A uid for which no player is found is skipped and stays
        // in the account.
        foreach (int uid in player.Account.Friends)
        {
            if (World.Players.Find(uid) is { } friend) yield return Describe(friend, E_friendState.Friend);
        }
        foreach (friendInfo request in player.Account.Requests)
        {
            // Only the uid and FromT come from the stored request; name, score and presence are
            // those of now, not those of the day it was made.
            if (World.Players.Find(request.Uid) is { } other) yield return Describe(other, E_friendState.Ask, request.FromT);
        }
    }

    public s2c_info_friend_searchFriend Search(Player player, c2s_info_friend_searchFriend request)
    {
        // Case does not matter, so "ab12" finds "AB12". Nobody found ends in a refusal, never in
        // an empty reply.
        Player found = World.Players.All.FirstOrDefault(other => other.Role.UidCode.Equals(request.UidCode, StringComparison.OrdinalIgnoreCase)) ?? throw new Refusal(Code.NoSuchPlayer);
        return new s2c_info_friend_searchFriend
        {
            Uid = found.Uid, Nickname = found.Role.Nickname, HeadId = found.Role.HeadInfo.HeadId, FrameId = found.Role.HeadInfo.FrameId, Score = found.Role.Score,
        };
    }

    public s2c_info_friend_askFriend Ask(Player player, c2s_info_friend_askFriend request)
    {
        // Who fills an empty seat in a battle takes the request, and never answers.
        if (request.Uid < PlayerList.FirstUid) return new s2c_info_friend_askFriend();
        Player other = World.Players.Get(request.Uid);
        // The checks all come before the first change, so a refusal leaves both accounts as they
        // were.
        Refusal.If(other == player, Code.NotPossible);
        Refusal.If(AreFriends(player, other), Code.FriendsAlready);
        Refusal.If(other.Role.FriendAskOk != TakesRequests, Code.TakesNoRequests);
        // Looks only in the list of the player who is asked. If he has himself asked this player
        // earlier, both requests stand side by side until one of the two agrees.
        Refusal.If(HasAsked(other, player), Code.AskedAlready);
        RefuseFullLists(player, other);
        other.Account.Requests.Add(new friendInfo { Uid = player.Uid, FromT = request.FromT });
        // The request alters an account other than the caller's, so the change is marked on that
        // player here.
        other.IsChanged = true;
        other.Push(new s2c_onAskFriend { Friend = Describe(player, E_friendState.Ask, request.FromT) });
        return new s2c_info_friend_askFriend();
    }

    public s2c_info_friend_agreeFriend Agree(Player player, c2s_info_friend_agreeFriend request)
    {
        Player other = World.Players.Get(request.Uid);
        Refusal.If(!HasAsked(player, other), Code.NotPossible);
        // Asked again although Ask has checked it, since either list may have filled up in
        // between. It stands before DropRequest, so the request survives the refusal.
        RefuseFullLists(player, other);
        DropRequest(player, other.Uid);
        // Both may have asked each other; without this the opposite request would outlive the
        // friendship.
        DropRequest(other, player.Uid);
        Befriend(player, other);
        Befriend(other, player);
        return new s2c_info_friend_agreeFriend();
    }

    public void Refuse(Player player, c2s_info_friend_refuseFriend request) => DropRequest(player, request.Uid);

    public void Delete(Player player, c2s_info_friend_delFriend request)
    {
        Player other = World.Players.Get(request.Uid);
        // Remove gives false when the two are not friends, so a repeated deletion ends here and
        // pushes nothing.
        if (!player.Account.Friends.Remove(other.Uid)) return;
        other.Account.Friends.Remove(player.Uid);
        other.IsChanged = true;
        player.Push(new s2c_onDelFriend { Uid = other.Uid });
        other.Push(new s2c_onDelFriend { Uid = player.Uid });
    }

    public s2c_info_friend_getRecommendFriends Recommend(Player player, c2s_info_friend_getRecommendFriends request)
    {
        // Collects into an array of its own, so that the shuffle leaves the order of World.Players
        // alone.
        Player[] strangers = [.. World.Players.All.Where(other => other != player && !AreFriends(player, other) && other.Role.FriendAskOk == TakesRequests)];
        World.Chance.Shuffle(strangers);
        return new s2c_info_friend_getRecommendFriends { Friends = { strangers.Take(MostRecommended).Select(other => Describe(other, E_friendState.None)) } };
    }

    /// <summary>To all friends, with the one field that has changed.</summary>
    public void Tell(Player player, s2c_onFriendInfoChange change)
    {
        change.Uid = player.Uid;
        foreach (int uid in player.Account.Friends) World.Players.Find(uid)?.Push(change);
    }

    /// <summary>
    /// Presence is read at the time of the call, so whoever changes Room or Matching must do so
    /// first and call this afterwards.
    /// </summary>
    public void TellPresence(Player player) =>
        Tell(player, new s2c_onFriendInfoChange { Type = s2c_onFriendInfoChange.Types.E_friendInfoChange.Time1, Time = Presence(player) });

    public override void OnEnter(Player player) => TellPresence(player);

    public override void OnLeave(Player player) => TellPresence(player);

    private static bool AreFriends(Player player, Player other) => player.Account.Friends.Contains(other.Uid);

    private static bool HasAsked(Player player, Player other) => player.Account.Requests.Any(request => request.Uid == other.Uid);

    private static void DropRequest(Player player, int from)
    {
        if (player.Account.Requests.FirstOrDefault(request => request.Uid == from) is { } request) player.Account.Requests.Remove(request);
    }

    /// <summary>
    /// One number carries two meanings: 0 to 2 say what an online player is doing, and for an
    /// offline one it is LastSeen. A battle counts before matching, so an online player with a room
    /// gives 2 whatever Matching holds.
    /// </summary>
    private static int Presence(Player player)
    {
        const int Online = 0, InMatching = 1, InBattle = 2;
        if (!player.IsOnline) return player.Account.LastSeen;
        if (player.Room is not null) return InBattle;
        return player.Matching is null ? Online : InMatching;
    }

    /// <summary>
    /// A player without a team gets an empty TeamId, since a protobuf string field does not accept
    /// null.
    /// </summary>
    private static friendInfo Describe(Player player, E_friendState state, E_friendFromT from = E_friendFromT.None1) => new()
    {
        Uid = player.Uid, Nickname = player.Role.Nickname, HeadId = player.Role.HeadInfo.HeadId, FrameId = player.Role.HeadInfo.FrameId,
        Score = player.Role.Score, Time = Presence(player), State = state, FromT = from, TeamId = player.Team?.Id ?? "",
    };

    private void RefuseFullLists(Player player, Player other)
    {
        // A new friendship adds to both lists, so both need room. With a limit of 50, a list of 49
        // passes and one of 50 is refused.
        int most = Tables.Common(MostFriendsSetting);
        Refusal.If(player.Account.Friends.Count >= most, Code.OwnListFull);
        Refusal.If(other.Account.Friends.Count >= most, Code.OtherListFull);
    }

    private void Befriend(Player player, Player friend)
    {
        // Handles one direction only, so Agree calls it twice with the players swapped. The test
        // keeps a uid from being stored twice; the push and the deed follow in either case.
        if (!AreFriends(player, friend)) player.Account.Friends.Add(friend.Uid);
        player.IsChanged = true;
        player.Push(new s2c_onAddFriend { Friend = Describe(friend, E_friendState.Friend) });
        World.Deeds.Count(player, Deed.NewFriend);
    }
}
