/*
 * Hands out already decoded samples from an array, moving a cursor on.
 */
namespace Valley.Engine;

internal sealed class MemoryReader(float[] samples) : SampleReader
{
    private int _at;

    public override int Read(Span<float> into)
    {
        // Gives 0 once all is read, which Refill takes as the end.
        int count = Math.Min(into.Length, samples.Length - _at);
        samples.AsSpan(_at, count).CopyTo(into);
        _at += count;
        return count;
    }

    public override void Rewind() => _at = 0;
}
