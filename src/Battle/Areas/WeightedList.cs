namespace Valley.Battle;

/// <summary>Draws among entries by their weights.</summary>
public sealed class WeightedList
{
    private readonly List<int> _sums = [];
    private int _total;

    public int Count => _sums.Count;

    public void Add(int weight)
    {
        _total += weight;
        _sums.Add(_total);
    }

    /// <summary>The place of the drawn entry, or -1 when there is nothing to draw from.</summary>
    public int Draw()
    {
        if (_sums.Count == 0 || _total <= 0) return -1;
        int drawn = PvpTool.Random(0, _total);
        int index = _sums.FindIndex(sum => sum > drawn);
        return index < 0 ? 0 : index;
    }
}
