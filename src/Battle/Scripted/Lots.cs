namespace Valley.Battle;

/// <summary>Deals heroes or pets: nobody comes again before all others have had their turn.</summary>
internal sealed class Lots(IReadOnlyList<int> all, SeededRandom random)
{
    private readonly List<int> _left = [];

    /// <summary>So many different ones.</summary>
    public int[] Deal(int count)
    {
        List<int> hand = [];
        while (hand.Count < count)
        {
            if (_left.Count == 0) _left.AddRange(all);
            List<int> open = _left.FindAll(one => !hand.Contains(one));
            int drawn = open[random.Next(open.Count)];
            _left.Remove(drawn);
            hand.Add(drawn);
        }

        return [.. hand];
    }
}
