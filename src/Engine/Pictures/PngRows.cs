using System.Buffers.Binary;
using System.IO.Compression;

namespace Valley.Engine;

/// <summary>Unpacks a picture row by row: a large one need not lie in memory as a whole.</summary>
internal sealed class PngRows : IDisposable
{
    private readonly PngHeader _header;
    private readonly byte[] _palette, _transparency;
    private readonly ZLibStream _packed;

    /// <summary>Each begins with the byte that names its filter.</summary>
    private byte[] _row, _above;

    private PngRows(PngHeader header, Stream packed, byte[] palette, byte[] transparency)
    {
        _header = header;
        (_palette, _transparency) = (palette, transparency);
        _packed = new ZLibStream(packed, CompressionMode.Decompress);
        (_row, _above) = (new byte[1 + header.Width * header.Channels], new byte[1 + header.Width * header.Channels]);
    }

    public int Width => _header.Width;

    public int Height => _header.Height;

    /// <summary>Nothing when the bytes are no picture with eight bits a channel.</summary>
    public static PngRows? Open(byte[]? file)
    {
        if (file is null || !file.AsSpan().StartsWith(PngFile.Signature)) return null;
        PngHeader header = default;
        byte[] palette = [], transparency = [];
        MemoryStream? packed = null;
        for (int at = 8; at + 12 <= file.Length;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(at));
            if (length < 0 || at + 12 + (long)length > file.Length) return null;
            ReadOnlySpan<byte> type = file.AsSpan(at + 4, 4), data = file.AsSpan(at + 8, length);
            if (type.SequenceEqual("IHDR"u8)) header = PngHeader.Read(data);
            else if (type.SequenceEqual("PLTE"u8)) palette = data.ToArray();
            else if (type.SequenceEqual("tRNS"u8)) transparency = data.ToArray();
            else if (type.SequenceEqual("IDAT"u8)) packed = Join(packed, file, at + 8, length);
            at += 12 + length;
        }
        if (!PngFile.IsOurs(header) || packed is null) return null;
        packed.Position = 0;
        // A damaged picture may name colours that its palette lacks.
        Array.Resize(ref palette, 256 * 3);
        return new PngRows(header, packed, palette, transparency);
    }

    /// <summary>Fills as many whole rows as there is room for, as red, green, blue and alpha. Throws when the file was cut off or is damaged.</summary>
    public void Read(Span<byte> pixels)
    {
        for (int line = Width * 4; pixels.Length >= line; pixels = pixels[line..])
        {
            (_row, _above) = (_above, _row);
            _packed.ReadExactly(_row);
            Unfilter(_row[0], _row.AsSpan(1), _above.AsSpan(1), _header.Channels);
            ToRgba(_row.AsSpan(1), pixels[..line]);
        }
    }

    public void Dispose() => _packed.Dispose();

    /// <summary>Most files have one part: it is read where it lies.</summary>
    private static MemoryStream Join(MemoryStream? before, byte[] file, int at, int length)
    {
        if (before is null) return new MemoryStream(file, at, length, writable: false);
        MemoryStream joined = before.CanWrite ? before : new MemoryStream(file.Length);
        if (joined != before) before.CopyTo(joined);
        joined.Write(file, at, length);
        return joined;
    }

    private static void Unfilter(int filter, Span<byte> row, ReadOnlySpan<byte> above, int step)
    {
        switch (filter)
        {
            case 1:
                for (int i = step; i < row.Length; i++) row[i] += row[i - step];
                break;
            case 2:
                for (int i = 0; i < row.Length; i++) row[i] += above[i];
                break;
            case 3:
                for (int i = 0; i < row.Length; i++) row[i] += (byte)(((i < step ? 0 : row[i - step]) + above[i]) / 2);
                break;
            case 4:
                for (int i = 0; i < row.Length; i++)
                    row[i] += i < step ? above[i] : Nearest(row[i - step], above[i], above[i - step]);
                break;
        }
    }

    /// <summary>Of the left, upper and upper left value the one nearest to left + upper - upper left.</summary>
    private static byte Nearest(byte left, byte upper, byte corner)
    {
        int guess = left + upper - corner;
        int toLeft = Math.Abs(guess - left), toUpper = Math.Abs(guess - upper), toCorner = Math.Abs(guess - corner);
        if (toLeft <= toUpper && toLeft <= toCorner) return left;
        return toUpper <= toCorner ? upper : corner;
    }

    private void ToRgba(ReadOnlySpan<byte> row, Span<byte> pixels)
    {
        if (_header.Kind == PngKind.Rgba)
        {
            row.CopyTo(pixels);
            return;
        }
        for (int i = 0; i < Width; i++)
        {
            ReadOnlySpan<byte> from = row.Slice(i * _header.Channels, _header.Channels);
            Span<byte> to = pixels.Slice(i * 4, 4);
            to[3] = 255;
            switch (_header.Kind)
            {
                case PngKind.Rgb:
                    from.CopyTo(to);
                    break;
                case PngKind.Palette:
                    _palette.AsSpan(from[0] * 3, 3).CopyTo(to);
                    if (from[0] < _transparency.Length) to[3] = _transparency[from[0]];
                    break;
                default:
                    to[..3].Fill(from[0]);
                    if (_header.Kind == PngKind.GreyAlpha) to[3] = from[1];
                    break;
            }
        }
    }
}
