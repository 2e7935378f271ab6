using NVorbis;

namespace Valley.Engine;

/// <summary>Decodes while it plays: music would fill tens of megabytes otherwise.</summary>
internal sealed class OggReader(byte[] file, OggTake take) : SampleReader
{
    private VorbisReader _decoder = Open(file, take);
    private int _left = take.Length * take.Channels;

    /// <summary>The decoder may hand out a little more than the file holds, which would be heard at the seam of a loop.</summary>
    public override int Read(Span<float> into)
    {
        int count = Math.Min(into.Length, _left);
        if (count == 0) return 0;
        int read = _decoder.ReadSamples(into[..count]);
        _left = read == 0 ? 0 : _left - read;
        return read;
    }

    /// <summary>Opens anew: the decoder's own way back to the start is not exact in short files.</summary>
    public override void Rewind()
    {
        _decoder.Dispose();
        _decoder = Open(file, take);
        _left = take.Length * take.Channels;
    }

    public override void Dispose() => _decoder.Dispose();

    private static VorbisReader Open(byte[] file, OggTake take) =>
        new(new MemoryStream(file, take.Start, take.Bytes, writable: false), closeOnDispose: true);
}
