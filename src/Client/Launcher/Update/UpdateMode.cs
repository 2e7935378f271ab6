namespace Valley.Client;

public enum UpdateMode
{
    /// <summary>Trusts that every listed file is still there.</summary>
    CompareVersionConfig,

    /// <summary>Fetches what is missing or damaged as well.</summary>
    Repair,
}
