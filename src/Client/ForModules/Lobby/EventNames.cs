using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The names by which published modules know the events of the lobby: a contract with those that are out there, whatever
/// the game itself calls them.
/// </summary>
internal static class EventNames
{
    public static NamedSignals Of(object teller) => teller switch
    {
        FriendMgr it => new NamedSignals
        {
            { "OnFriendInfoChange", it.FriendChanged }, { "OnFriendOnline", it.FriendCame }, { "OnFriendOffline", it.FriendLeft },
            { "OnAddFriend", it.FriendAdded }, { "OnDelFriend", it.FriendRemoved }, { "OnSearchFriend", it.PlayerFound },
            { "OnUpdateFriendList", it.FriendsChanged }, { "OnUpdateFriendRequest", it.RequestsChanged },
            { "OnUpdateFriendRecommend", it.RecommendedChanged },
        },
        _ => [],
    };
}
