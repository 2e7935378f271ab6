using System.Buffers.Binary;
using System.IO.Compression;

namespace Valley.Engine;

/// <summary>Reads and writes PNG pictures with eight bits a channel, without any native library.</summary>
public static class PngFile
{
    /// <summary>Larger pictures are none of ours, and a broken size must not fill the memory.</summary>
    private const int LongestSide = 16384;

    private static ReadOnlySpan<byte> Signature => [137, 80, 78, 71, 13, 10, 26, 10];

    /// <summary>A picture that is unpacked when it is drawn; nothing when the bytes are none.</summary>
    public static Texture? Open(ReadOnlySpan<byte> file, Func<byte[]?> readFile)
    {
        const int headAt = 16;
        if (!file.StartsWith(Signature) || file.Length < headAt + 13) return null;
        PngHeader header = PngHeader.Read(file[headAt..]);
        return IsOurs(header) ? new Texture(header.Width, header.Height, () => Read(readFile())?.Pixels) : null;
    }

    /// <summary>Nothing when the bytes are no such picture.</summary>
    public static Texture? Read(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith(Signature)) return null;
        PngHeader header = default;
        ReadOnlySpan<byte> palette = default, transparency = default;
        MemoryStream packed = new(file.Length);
        for (int at = 8; at + 12 <= file.Length;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(file[at..]);
            if (length < 0 || at + 12 + (long)length > file.Length) return null;
            ReadOnlySpan<byte> data = file.Slice(at + 8, length);
            ReadOnlySpan<byte> type = file.Slice(at + 4, 4);
            if (type.SequenceEqual("IHDR"u8)) header = PngHeader.Read(data);
            else if (type.SequenceEqual("PLTE"u8)) palette = data;
            else if (type.SequenceEqual("tRNS"u8)) transparency = data;
            else if (type.SequenceEqual("IDAT"u8)) packed.Write(data);
            at += 12 + length;
        }
        if (!IsOurs(header)) return null;
        try
        {
            return new Texture(header.Width, header.Height, ToRgba(Unpack(packed, header), header, palette, transparency));
        }
        catch (Exception fault) when (fault is InvalidDataException or EndOfStreamException)
        {
            return null;
        }
    }

    public static byte[] Write(int width, int height, ReadOnlySpan<byte> rgba)
    {
        using MemoryStream file = new();
        file.Write(Signature);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], height);
        header[8] = 8;
        header[9] = 6;
        WriteChunk(file, "IHDR"u8, header);
        using MemoryStream packed = new();
        using (ZLibStream zip = new(packed, CompressionLevel.Optimal, leaveOpen: true))
        {
            for (int y = 0; y < height; y++)
            {
                zip.WriteByte(0);
                zip.Write(rgba.Slice(y * width * 4, width * 4));
            }
        }
        WriteChunk(file, "IDAT"u8, packed.ToArray());
        WriteChunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    private static bool IsOurs(PngHeader header) => header.IsReadable && header.Width <= LongestSide && header.Height <= LongestSide;

    private static byte[] Unpack(MemoryStream packed, PngHeader header)
    {
        int stride = header.Width * header.Channels;
        byte[] rows = GC.AllocateUninitializedArray<byte>(stride * header.Height);
        packed.Position = 0;
        using ZLibStream zip = new(packed, CompressionMode.Decompress);
        byte[] empty = new byte[stride];
        for (int y = 0; y < header.Height; y++)
        {
            int filter = zip.ReadByte();
            Span<byte> row = rows.AsSpan(y * stride, stride);
            zip.ReadExactly(row);
            Unfilter(filter, row, y == 0 ? empty : rows.AsSpan((y - 1) * stride, stride), header.Channels);
        }
        return rows;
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

    private static byte[] ToRgba(byte[] rows, PngHeader header, ReadOnlySpan<byte> palette, ReadOnlySpan<byte> transparency)
    {
        if (header.Kind == PngKind.Rgba) return rows;
        byte[] pixels = new byte[header.Width * header.Height * 4];
        for (int i = 0; i < header.Width * header.Height; i++)
        {
            ReadOnlySpan<byte> from = rows.AsSpan(i * header.Channels, header.Channels);
            Span<byte> to = pixels.AsSpan(i * 4, 4);
            to[3] = 255;
            switch (header.Kind)
            {
                case PngKind.Rgb:
                    from.CopyTo(to);
                    break;
                case PngKind.Palette:
                    palette.Slice(from[0] * 3, 3).CopyTo(to);
                    if (from[0] < transparency.Length) to[3] = transparency[from[0]];
                    break;
                default:
                    to[..3].Fill(from[0]);
                    if (header.Kind == PngKind.GreyAlpha) to[3] = from[1];
                    break;
            }
        }
        return pixels;
    }

    private static void WriteChunk(Stream file, ReadOnlySpan<byte> type, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(type);
        file.Write(data);
        uint check = Checksum(Checksum(uint.MaxValue, type), data) ^ uint.MaxValue;
        BinaryPrimitives.WriteUInt32BigEndian(number, check);
        file.Write(number);
    }

    private static uint Checksum(uint sum, ReadOnlySpan<byte> data)
    {
        foreach (byte value in data)
        {
            sum ^= value;
            for (int bit = 0; bit < 8; bit++) sum = (sum & 1) != 0 ? sum >> 1 ^ 0xEDB88320 : sum >> 1;
        }
        return sum;
    }
}

internal enum PngKind { Grey = 0, Rgb = 2, Palette = 3, GreyAlpha = 4, Rgba = 6 }

internal readonly record struct PngHeader(int Width, int Height, int Depth, PngKind Kind, bool IsInterlaced)
{
    public static PngHeader Read(ReadOnlySpan<byte> data) => data.Length < 13 ? default : new PngHeader(
        BinaryPrimitives.ReadInt32BigEndian(data), BinaryPrimitives.ReadInt32BigEndian(data[4..]), data[8], (PngKind)data[9], data[12] != 0);

    public bool IsReadable => Width > 0 && Height > 0 && Depth == 8 && !IsInterlaced && Channels > 0;

    public int Channels => Kind switch
    {
        PngKind.Grey or PngKind.Palette => 1,
        PngKind.GreyAlpha => 2,
        PngKind.Rgb => 3,
        PngKind.Rgba => 4,
        _ => 0,
    };
}
