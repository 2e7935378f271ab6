/*
 * Listen gathers named news in Heard, and Spread sends news by name that the game's typed events
 * pick up.
 */
using Valley.Client;
using Valley.Foundation;

namespace Festival;

/// <summary>Hears and spreads the lobby's news by their names.</summary>
public static class Gossip
{
    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public static string Heard { get; private set; } = "";

    public static void Listen()
    {
        Hub.FriendMgr.Data.AddListener("OnAddFriend", uid => Heard += $"friend {uid}, ", false);
        // The true asks for a value told earlier as well; the other two listeners hear only what
        // comes after.
        Hub.FriendMgr.Data.AddListener("OnSearchFriend", found => Heard += $"found {found}, ", true);
        // The level comes as an int array of hero and level, so index 1 is the level.
        Hub.ChooseHeroData.Data.AddListener("OnHeroLevelUp", risen => Heard += $"level {((int[])risen!)[1]}", false);
    }

    public static void Spread()
    {
        Hub.FriendMgr.Data.SetData("OnDelFriend", 7, true);
        Hub.ChooseHeroData.Data.SetData("OnHeroLevelUp", new[] { 1003, 4 }, true);
        Hub.Data.SetData("MoneyChanged", null, true);
    }
}
