/*
 * Checks how the player's map list and match state follow the server. Maps come with the entry
 * data and then change through pushes, which Hub.Pushes.Run delivers as if they had just arrived.
 */
using CsMsg;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class MapTests : LobbyTest
{
    /// <summary>
    /// The tables describe map 1, with child 11, but have no entry for map 90.
    /// </summary>
    private const int Valley = 1, ValleyChild = 11, Unknown = 90;

    private static DungeonMgr Maps => Hub.dungeonMgr;

    [Fact]
    public void The_server_opens_maps_and_the_tables_describe_them()
    {
        s2c_connector_main_enter entry = Server.Entry();
        entry.Role.MapList.Clear();
        entry.Role.MapList.Add([new I_map { Id = Valley, Arrange = 9, IDChild = 77, EndTime = 5 }, new I_map { Id = Unknown, Arrange = 0, IDChild = 78, EndTime = 6 }]);
        Hub.NetSetBaseInfo(entry);
        // For the known map the tables win: Arrange 9 and child 77 become 1 and 11. The unknown
        // one keeps the server's 0, 78 and 6. It comes first although sent second, as the lower
        // Arrange leads; map 91 does the same below.
        Assert.Equal([new DungeonInfo(Unknown, 0, 78, stopTime: 6), new DungeonInfo(Valley, 1, ValleyChild)], Maps.dungeonInfos);
        Assert.Null(Maps.GetCopyAttrByMapID(Unknown));
        Hub.Pushes.Run(new s2c_onDelMap { MapId = Unknown });
        Hub.Pushes.Run(new s2c_onNewMap { Map = new I_map { Id = 91, Arrange = 0 } });
        Assert.Equal([91, Valley], Maps.dungeonInfos.Select(map => map.id));
    }

    [Fact]
    public void A_search_for_players_moves_the_player_out_of_the_hall_and_back()
    {
        Hub.Pushes.Run(new s2c_onStartMatch { UserNum = 2, NeedNum = 6 });
        Assert.Equal(GameState.InMatch, Hub.netManager.GameNowState);
        Assert.Equal(new BattleMatchingMgr.StartMatch(2, 6), Hub.battleMatchingMgr.startMatch);
        Hub.Pushes.Run(new s2c_onCancelMatch { Uid = 5 });
        Assert.Equal(GameState.InHall, Hub.netManager.GameNowState);
    }
}
