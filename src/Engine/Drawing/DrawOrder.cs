namespace Valley.Engine;

/// <summary>All active canvases and renderers from back to front: by sorting layer, order, and place in the tree.</summary>
public static class DrawOrder
{
    private readonly record struct Entry(ISorted Item, int Layer, int Order);

    private static readonly List<Entry> _entries = [];
    private static int _treeVersion = -1;

    public static int Count => _entries.Count;

    public static ISorted At(int index) => _entries[index].Item;

    /// <summary>Called when the item becomes active.</summary>
    public static void Add(ISorted item)
    {
        _entries.Add(new Entry(item, 0, 0));
        _treeVersion = -1;
    }

    public static void Remove(ISorted item) => _entries.RemoveAll(entry => entry.Item == item);

    /// <summary>Brings the list up to date. It is nearly sorted at all times, so that one pass is enough for most frames.</summary>
    public static void Sort()
    {
        bool isTreeNew = _treeVersion != Lifecycle.TreeVersion;
        _treeVersion = Lifecycle.TreeVersion;
        bool isChanged = isTreeNew;
        for (int i = 0; i < _entries.Count; i++)
        {
            ISorted item = _entries[i].Item;
            Entry now = new(item, SortingLayers.IndexOf(item.SortingLayer), item.SortingOrder);
            isChanged |= now != _entries[i];
            _entries[i] = now;
        }
        if (!isChanged) return;
        for (int i = 1; i < _entries.Count; i++)
        {
            Entry entry = _entries[i];
            int at = i;
            for (; at > 0 && IsBehind(entry, _entries[at - 1]); at--) _entries[at] = _entries[at - 1];
            _entries[at] = entry;
        }
    }

    private static bool IsBehind(in Entry a, in Entry b)
    {
        if (a.Layer != b.Layer) return a.Layer < b.Layer;
        if (a.Order != b.Order) return a.Order < b.Order;
        return Node.CompareInTree(a.Item.Node, b.Item.Node) < 0;
    }
}
