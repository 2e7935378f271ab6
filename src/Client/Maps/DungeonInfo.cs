using CsMsg;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A map that is open to the player.</summary>
/// <param name="arrange">Its place in the list.</param>
/// <param name="IDChild">The row that tells its kind and its pictures.</param>
/// <param name="stopTime">The second in which it closes; 0 never.</param>
public sealed record DungeonInfo(int id, int arrange, int IDChild, int startTime = 0, int stopTime = 0)
{
    public DungeonInfo(I_map map) : this(map.Id, map.Arrange, map.IDChild, map.StartTime, map.EndTime) { }

    public DungeonInfo(Copy row) : this(row.Id, row.Arrange, row.IdChild) { }
}
