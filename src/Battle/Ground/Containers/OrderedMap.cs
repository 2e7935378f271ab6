namespace Valley.Battle;

/// <summary>
/// Entries in the order in which they were added. Walk it by position (<see cref="KeyAt"/>, <see cref="ValueAt"/>):
/// that allows changes on the way.
/// </summary>
public sealed class OrderedMap<TKey, TValue> : OrderedDictionary<TKey, TValue>
    where TKey : notnull
{
    public TKey KeyAt(int position) => GetAt(position).Key;

    public TValue ValueAt(int position) => GetAt(position).Value;
}
