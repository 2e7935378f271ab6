namespace Valley.Foundation;

/// <summary>What the battle pass sells for diamonds.</summary>
/// <param name="common">Looks up a row of the table of common values.</param>
public sealed class PassPrices(Func<int, int> common)
{
    private const int MostDailySwaps = 21, MostWeeklySwaps = 22, DailySwap = 23, WeeklySwap = 24, Level = 32, SecondTrackKey = 33;

    public int SecondTrack => common(SecondTrackKey);

    public int Levels(int count) => checked(count * common(Level));

    public int MostSwaps(bool isDaily) => common(isDaily ? MostDailySwaps : MostWeeklySwaps);

    /// <summary>To have another task instead. The first swap of a day or week is free.</summary>
    public int Swap(bool isDaily, int used) => used == 0 ? 0 : common(isDaily ? DailySwap : WeeklySwap);
}
