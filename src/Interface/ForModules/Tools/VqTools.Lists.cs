namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>Of equal elements the first stays.</summary>
    public static void DistinctList<T>(List<T> list)
    {
        HashSet<T> seen = [];
        list.RemoveAll(item => !seen.Add(item));
    }
}
