namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>Of equal elements the first stays.</summary>
    public static void DistinctList<T>(List<T> list)
    {
        HashSet<T> seen = [];
        list.RemoveAll(item => !seen.Add(item));
    }

    public static void DistinctIntList(List<int> list) => DistinctList(list);

    /// <summary>What a method would have to take to be called with these.</summary>
    public static List<Type> GetParams(IReadOnlyList<object>? values) => [.. (values ?? []).Select(value => value.GetType())];
}
