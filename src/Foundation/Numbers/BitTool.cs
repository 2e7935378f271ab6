namespace Valley.Foundation;

/// <summary>The server packs daily and stepwise flags into whole numbers. A bit beyond 31 counts from 0 again.</summary>
public static class BitTool
{
    private const int FlagsOfANumber = 30;

    public static void SetBit(ref int num, int n, bool is_1) => num = is_1 ? num | 1 << n : num & ~(1 << n);

    /// <returns>1 or 0, but -1 for bit 31 when it is set.</returns>
    public static int GetBit(int num, int n) => (num & 1 << n) >> n;

    /// <summary>The flags that are set in a list of numbers. Each holds thirty.</summary>
    public static IEnumerable<int> GetFlags(IEnumerable<int> numbers) => numbers.SelectMany((num, place) =>
        Enumerable.Range(0, FlagsOfANumber).Where(n => GetBit(num, n) != 0).Select(n => place * FlagsOfANumber + n));
}
