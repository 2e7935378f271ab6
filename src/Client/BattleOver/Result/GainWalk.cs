namespace Valley.Client;

/// <summary>The way of a bar that a battle has moved: where it starts, and the length of every level that it fills or ends in.</summary>
public sealed record GainWalk(int Start, int Gain, IReadOnlyList<int> Levels)
{
    /// <param name="points">Those within the level that has been reached.</param>
    /// <param name="lengthOf">What a level takes; nothing for one that doesn't exist.</param>
    public static GainWalk BackFrom(int level, int points, int gain, Func<int, int?> lengthOf)
    {
        List<int> levels = [lengthOf(level) ?? points];
        int start = points - gain;
        while (start < 0 && lengthOf(--level) is { } length)
        {
            levels.Insert(0, length);
            start += length;
        }
        return new GainWalk(Math.Max(0, start), Math.Min(gain, points + levels.SkipLast(1).Sum()), levels);
    }

    /// <param name="points">All that were ever won.</param>
    /// <param name="lengths">Of all levels, beginning with the first.</param>
    public static GainWalk UpTo(int points, int gain, IReadOnlyList<int> lengths)
    {
        int level = 0, rest = points;
        while (level < lengths.Count - 1 && rest >= lengths[level]) rest -= lengths[level++];
        return BackFrom(level, rest, gain, at => at >= 0 && at < lengths.Count ? lengths[at] : null);
    }
}
