using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The player's friends, those who want to be one, and up to five recommended players.</summary>
public sealed partial class FriendMgr : LobbyManager
{
    /// <summary>Counts those who want to be friends; the button in the lobby shows it too.</summary>
    public const string RequestBadge = "Request";

    private readonly Dictionary<int, FriendClientInfo> _friends = [];
    private readonly Dictionary<int, FriendClientInfo> _friendRequests = [];

    public FriendMgr()
    {
        Hub.redPointMgr.RegisterRedPoint((Windows.Friend, RequestBadge));
        RequestsChanged.AddListener(() => Hub.redPointMgr.SetRedPointNum((Windows.Friend, RequestBadge), _friendRequests.Count));
    }

    /// <summary>The tabs of the friend window.</summary>
    public enum EFriendType
    {
        FriendList = 0,
        Recommend = 1,
        Request = 2,
        AddFriend = 3,
    }

    /// <summary>His name, his looks, his team, or whether he is there.</summary>
    public LobbySignal<FriendClientInfo> FriendChanged { get; } = new();

    public LobbySignal<FriendClientInfo> FriendCame { get; } = new();

    public LobbySignal<FriendClientInfo> FriendLeft { get; } = new();

    /// <summary>Tells his number, as <see cref="FriendRemoved"/> does.</summary>
    public LobbySignal<int> FriendAdded { get; } = new();

    public LobbySignal<int> FriendRemoved { get; } = new();

    public LobbySignal FriendsChanged { get; } = new();

    public LobbySignal RequestsChanged { get; } = new();

    public LobbySignal RecommendedChanged { get; } = new();

    /// <summary>The player for whose code somebody has searched.</summary>
    public LobbySignal<s2c_info_friend_searchFriend> PlayerFound { get; } = new();

    /// <summary>Where the friend window opens.</summary>
    public EFriendType m_OpenType { get; set; }

    public override void ResetData()
    {
        _friends.Clear();
        _friendRequests.Clear();
        _recommended.Clear();
        _refreshStamp = 0;
        _hasAskedForRecommended = false;
    }

    public List<FriendClientInfo> GetFriendList() => [.. _friends.Values];

    public List<FriendClientInfo> GetFriendRequestList() => [.. _friendRequests.Values];

    public bool IsMyFriendByUID(int uid) => _friends.ContainsKey(uid);

    public int GetMaxFriendNum() => CommonTableTool.ValueOf(FriendConst.friendMaxNumID);

    public void OpenFriendUI(EFriendType type)
    {
        m_OpenType = type;
        UIManager.Inst.ShowWindow(Windows.Friend);
    }

    /// <summary>Everything is told anew, also after a lost link.</summary>
    public override void Enter(s2c_connector_main_enter entry)
    {
        _friends.Clear();
        _friendRequests.Clear();
        foreach (friendInfo friend in entry.Friends)
        {
            if (friend.State == friendInfo.Types.E_friendState.Ask) _friendRequests[friend.Uid] = new FriendClientInfo(friend);
            if (friend.State == friendInfo.Types.E_friendState.Friend) _friends[friend.Uid] = new FriendClientInfo(friend);
        }
        FriendsChanged.Dispatch();
        RequestsChanged.Dispatch();
    }
}

public sealed partial class UserNetData
{
    public FriendMgr FriendMgr => Get<FriendMgr>();
}
