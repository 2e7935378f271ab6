using Valley.Client;
using Valley.Foundation;

namespace Festival;

/// <summary>Hears and spreads the lobby's news by their names.</summary>
public static class Gossip
{
    private static ADataListener Friends => GameDataManager.Inst.UserData!.FriendMgr.Data;

    public static string Heard { get; private set; } = "";

    public static void Listen()
    {
        Friends.AddListener("OnAddFriend", uid => Heard += $"new {uid}, ", false);
        Friends.AddListener("OnSearchFriend", found => Heard += $"found {found}, ", true);
    }

    public static void Spread(int uid) => Friends.SetData("OnDelFriend", uid, true);
}
