namespace Valley.Client;

/// <summary>The tab of the bag that lists an item.</summary>
public enum EItemBag
{
    Common = 1,
    Inside = 2,
    Gift = 3,
}
