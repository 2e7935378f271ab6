namespace Valley.Engine;

/// <summary>Adds up rows of pixels until each square of them becomes one. What is clear has no say in the colour.</summary>
internal sealed class PixelMixer(int width, int square)
{
    private const int Parts = 5, Alpha = 3, Count = 4;

    private readonly int[] _sums = new int[width * Parts];

    public void Add(ReadOnlySpan<byte> row)
    {
        for (int pixel = 0; pixel * 4 < row.Length; pixel++)
        {
            ReadOnlySpan<byte> from = row.Slice(pixel * 4, 4);
            Span<int> sum = _sums.AsSpan(pixel / square * Parts, Parts);
            for (int part = 0; part < Alpha; part++) sum[part] += from[part] * from[Alpha];
            sum[Alpha] += from[Alpha];
            sum[Count]++;
        }
    }

    /// <summary>Writes one row and begins the next.</summary>
    public void Take(Span<byte> into)
    {
        for (int pixel = 0; pixel < width; pixel++)
        {
            Span<int> sum = _sums.AsSpan(pixel * Parts, Parts);
            Span<byte> mixed = into.Slice(pixel * 4, 4);
            for (int part = 0; part < Alpha; part++) mixed[part] = Share(sum[part], sum[Alpha]);
            mixed[Alpha] = Share(sum[Alpha], sum[Count]);
            sum.Clear();
        }

        static byte Share(int sum, int of) => of == 0 ? (byte)0 : (byte)((sum + of / 2) / of);
    }
}
