using CsMsg;
using Valley.Client;

namespace Valley.Tests.Client;

/// <summary>Published modules know the lobby's events by name.</summary>
public sealed class NamedEventTests : LobbyTest
{
    public NamedEventTests() => HotfixHelper.LoadHotfix(ModuleTest.PathOf("Festival"), true);

    public override void Dispose()
    {
        HotfixHelper.Close();
        base.Dispose();
    }

    [Fact]
    public void A_module_hears_what_the_game_tells_also_what_was_told_before()
    {
        Hub.FriendMgr.PlayerFound.Dispatch(new s2c_info_friend_searchFriend { Uid = 5 });
        HotfixHelper.AppDomain!.Invoke("Gossip", "Listen");
        Push("onAddFriend", new s2c_onAddFriend { Friend = new friendInfo { Uid = 7 } });
        Assert.Equal("""found { "uid": 5 }, new 7, """, HotfixHelper.AppDomain.Invoke("Gossip", "get_Heard"));
    }

    [Fact]
    public void The_game_hears_what_a_module_tells()
    {
        int removed = 0;
        Hub.FriendMgr.FriendRemoved.AddListener(uid => removed = uid);
        HotfixHelper.AppDomain!.Invoke("Gossip", "Spread", 7);
        Assert.Equal(7, removed);
    }
}
