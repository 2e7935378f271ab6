using System.Globalization;

namespace Valley.Interface.Util;

public static class CollectionX
{
    private static readonly Logger _log = new("CollectionX");

    public static string[] ToStringArray(this List<int> list) =>
        [.. list.Select(number => number.ToString(CultureInfo.InvariantCulture))];

    /// <summary>The value of the key; a missing one is reported and gives the type's default.</summary>
    /// <param name="assert">Whether the report tells the calls that led there.</param>
    public static V? RobustGet<K, V>(this Dictionary<K, V> dictionary, K key, bool assert) where K : notnull
    {
        if (dictionary.TryGetValue(key, out V? value)) return value;
        string message = $"No such key: {key}, in {dictionary.GetType().FullName}";
        if (assert) Assert.Fail(message);
        else _log.Error(message);
        return default;
    }
}
