namespace Valley.Client;

/// <summary>The two faces of an item cell.</summary>
public enum EPropType
{
    /// <summary>With all marks, as in the bag.</summary>
    prop = 0,

    /// <summary>With the count alone, as among rewards.</summary>
    getProp = 1,
}
