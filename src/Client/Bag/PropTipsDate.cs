using System.Numerics;

namespace Valley.Client;

/// <summary>What the tooltip of an item shows.</summary>
/// <param name="position">The cell under the finger, in the world.</param>
/// <param name="atnumtex">The number on the count line; without one, -1; nothing for how many the player has.</param>
/// <param name="attexID">The words of the count line; the usual ones, -1.</param>
public sealed class PropTipsDate(Vector3 position, int itemID, int? atnumtex, int attexID)
{
    /// <summary>How many the player owns.</summary>
    public const int at_num = 92700101;

    public Vector3 screenPoint { get; } = position;

    public ItemConfig? config { get; } = Hub.BagMgr.GetItemConfigByID(itemID);

    public int? atnumtex { get; } = atnumtex;

    public int attexID { get; } = attexID == -1 ? at_num : attexID;
}
