using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The player's friends, those who want to be one, and up to five recommended players.</summary>
[LobbyManager(22)]
public sealed partial class FriendMgr : IForgetsPlayer
{
    /// <summary>Counts those who want to be friends; the button in the lobby shows it too.</summary>
    public const string RequestBadge = "Request";

    private readonly Dictionary<int, FriendClientInfo> _friendListDic = [];
    private readonly Dictionary<int, FriendClientInfo> _friendRequestDic = [];

    public FriendMgr()
    {
        foreach (string key in (string[])
                 [
                     "OnFriendInfoChange", "OnFriendOnline", "OnFriendOffline", "OnAddFriend", "OnDelFriend", "OnSearchFriend",
                     "OnUpdateFriendList", "OnUpdateFriendRequest", "OnUpdateFriendRecommend",
                 ])
            Data.AddData(key);
        Hub.redPointMgr.RegisterRedPoint(Windows.Friend, RequestBadge);
        Data.AddListener("OnUpdateFriendRequest", _ => Hub.redPointMgr.SetRedPointNum(Windows.Friend, RequestBadge, _friendRequestDic.Count), false);
        Hub.Data.AddListener("UserInfo", entry => OnUserInfo((s2c_connector_main_enter)entry!), false);
    }

    /// <summary>The tabs of the friend window.</summary>
    public enum EFriendType
    {
        FriendList = 0,
        Recommend = 1,
        Request = 2,
        AddFriend = 3,
    }

    public ADataListener Data { get; } = new();

    /// <summary>Where the friend window opens.</summary>
    public EFriendType m_OpenType { get; set; }

    int IForgetsPlayer.ResetOrder => 5;

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public void ResetData()
    {
        _friendListDic.Clear();
        _friendRequestDic.Clear();
        _recommended.Clear();
        _refreshStamp = 0;
        _isRecommend = false;
    }

    public List<FriendClientInfo> GetFriendList() => [.. _friendListDic.Values];

    public List<FriendClientInfo> GetFriendRequestList() => [.. _friendRequestDic.Values];

    public bool IsMyFriendByUID(int uid) => _friendListDic.ContainsKey(uid);

    public int GetMaxFriendNum() => CommonTableTool.ValueOf(FriendConst.friendMaxNumID);

    public void OpenFriendUI(EFriendType type)
    {
        m_OpenType = type;
        UIManager.Inst.ShowWindow((int)Windows.Friend, UILayer.Bottom);
    }

    /// <summary>Everything is told anew, also after a lost link.</summary>
    private void OnUserInfo(s2c_connector_main_enter entry)
    {
        _friendListDic.Clear();
        _friendRequestDic.Clear();
        foreach (friendInfo friend in entry.Friends)
        {
            if (friend.State == friendInfo.Types.E_friendState.Ask) _friendRequestDic[friend.Uid] = new FriendClientInfo(friend);
            if (friend.State == friendInfo.Types.E_friendState.Friend) _friendListDic[friend.Uid] = new FriendClientInfo(friend);
        }
        Tell("OnUpdateFriendList");
        Tell("OnUpdateFriendRequest");
    }

    private void Tell(string key, object? value = null) => Data.SetData(key, value, true);
}

public static class FriendsOfPlayer
{
    extension(UserNetData data)
    {
        public FriendMgr FriendMgr => data.Get<FriendMgr>();
    }
}
