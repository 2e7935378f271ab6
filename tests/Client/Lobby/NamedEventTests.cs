/*
 * Checks that typed events of the game and named data of a module reach each other in both
 * directions. The constructor loads the Festival module, whose Gossip class is called by name
 * through HotfixHelper.AppDomain. Dispose closes the module before the base class clears up the
 * hub.
 */
using CsMsg;
using Valley.Client;
using Valley.Foundation;

namespace Valley.Tests.Client;

/// <summary>Published modules know the events of the lobby by name.</summary>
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
        // Told before Gossip listens. It still comes first in the result, because the listener for
        // it is added with true and gets the earlier value at once.
        Hub.FriendMgr.PlayerFound.Dispatch(new s2c_info_friend_searchFriend { Uid = 5 });
        HotfixHelper.AppDomain!.Invoke("Gossip", "Listen");
        Hub.Pushes.Run(new s2c_onAddFriend { Friend = new friendInfo { Uid = 7 } });
        Hub.ChooseHeroData.LevelRaised.Dispatch((1003, 4));
        Assert.Equal("""found { "uid": 5 }, friend 7, level 4""", HotfixHelper.AppDomain.Invoke("Gossip", "get_Heard"));
    }

    [Fact]
    public void The_game_hears_what_a_module_tells()
    {
        List<string> heard = [];
        Hub.FriendMgr.FriendRemoved.AddListener(uid => heard.Add($"{uid}"));
        Hub.ChooseHeroData.LevelRaised.AddListener(risen => heard.Add($"{risen.Hero} {risen.Level}"));
        Hub.MoneyChanged.AddListener(() => heard.Add("money"));
        HotfixHelper.AppDomain!.Invoke("Gossip", "Spread");
        // The module sends the level as an int array of 1003 and 4, and the typed listener
        // receives it as a pair of Hero and Level.
        Assert.Equal(["7", "1003 4", "money"], heard);
    }

    [Fact]
    public void The_progress_of_an_update_is_told_both_ways()
    {
        List<(float, float)> heard = [];
        object? named = null;
        Windows_VersionUpdate.FilesLoaded.AddListener(heard.Add);
        DataListenerService service = DataListenerServer.GetService("Loading");
        service.AddListener("Loading", files => named = files, false);
        Windows_VersionUpdate.FilesLoaded.Dispatch((1, 3));
        // The pair (1, 3) reaches the named listener as a list of two floats; below, a list set by
        // name comes back as a pair. The typed listener hears both.
        Assert.Equal(new List<float> { 1, 3 }, named);
        service.SetData("Loading", new List<float> { 2, 3 }, true);
        Assert.Equal([(1, 3), (2, 3)], heard);
    }
}
