namespace Valley.Foundation;

public static class IPath
{
    /// <summary>With a forward slash on every system, and nothing else changed.</summary>
    public static string Combine(string a, string b) => a + "/" + b;
}
