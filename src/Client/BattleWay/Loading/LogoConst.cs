namespace Valley.Client;

/// <summary>The texts of the loading window.</summary>
public static class LogoConst
{
    /// <summary>In the order in which they are shown.</summary>
    public static readonly int[] logotips = [.. Enumerable.Range(130100101, 13)];

    public const int logo = 91600102;
}
