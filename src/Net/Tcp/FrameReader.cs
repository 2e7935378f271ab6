using System.Buffers.Binary;

namespace Valley.Net;

/// <summary>
/// Puts the frames of a stream together again, however they were cut on their way: four bytes of length, then as many
/// bytes, the first of which is the type.
/// </summary>
internal sealed class FrameReader(Action<byte[]> handle)
{
    /// <summary>No message comes near it; a broken length must not fill the memory.</summary>
    private const int LongestFrame = 16 << 20;

    private const int LengthBytes = 4;

    private readonly byte[] _length = new byte[LengthBytes];
    private byte[]? _frame;
    private int _filled;

    /// <summary>Throws an <see cref="InvalidDataException"/> when what arrives can be no frame.</summary>
    public void Read(ReadOnlySpan<byte> data)
    {
        while (data.Length > 0)
        {
            byte[] into = _frame ?? _length;
            int count = Math.Min(data.Length, into.Length - _filled);
            data[..count].CopyTo(into.AsSpan(_filled));
            data = data[count..];
            _filled += count;
            if (_filled == into.Length) Finish();
        }
    }

    private void Finish()
    {
        _filled = 0;
        if (_frame is { } frame)
        {
            _frame = null;
            handle(frame);
            return;
        }
        uint length = BinaryPrimitives.ReadUInt32BigEndian(_length);
        if (length > LongestFrame) throw new InvalidDataException($"A message of {length} bytes");
        // An empty frame carries nothing: the next length follows at once.
        if (length > 0) _frame = new byte[length];
    }
}
