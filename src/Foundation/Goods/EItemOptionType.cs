namespace Valley.Foundation;

/// <summary>How an item is used.</summary>
public enum EItemOptionType
{
    /// <summary>At once, when the player gets it.</summary>
    Auto = 1,
    InBag = 2,
    Not = 3,
    OpenPanel = 4,
}
