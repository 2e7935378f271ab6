/*
 * Gives the made-up player three maps with map 1 chosen, and accepts a change of map with an empty
 * reply.
 */
using CsMsg;
using Google.Protobuf;

namespace Valley.Client;

/// <summary>The maps that are open to the made-up player.</summary>
public sealed class SampleMaps : ISamplePlayer
{
    private const int Valley = 1, Arena = 2, Camp = 3;

    public void Fill(s2c_connector_main_enter entry)
    {
        entry.Role.MapId = Valley;
        // Only the id is set; DungeonMgr fills in the rest from its table.
        foreach (int map in (int[])[Valley, Arena, Camp]) entry.Role.MapList.Add(new I_map { Id = map });
    }

    public IMessage? Answer(string route, byte[] request) => route == "info.role.changeMap" ? new s2c_info_role_changeMap() : null;
}
