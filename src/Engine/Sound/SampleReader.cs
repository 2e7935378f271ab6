namespace Valley.Engine;

/// <summary>Hands out the samples of a sound from start to end. Only the mixer's thread reads.</summary>
internal abstract class SampleReader : IDisposable
{
    /// <summary>Fills as much as there is, in whole frames; 0 at the end.</summary>
    public abstract int Read(Span<float> into);

    public abstract void Rewind();

    public virtual void Dispose() { }
}
