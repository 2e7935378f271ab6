/*
 * Open looks only at the signature and header and leaves the pixels to a callback, while Read
 * unpacks them at once through PngRows. Both accept a picture only if IsOurs passes its PngHeader.
 * Write goes the other way and puts out three chunks: header, packed rows and end.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Valley.Engine;

/// <summary>Reads and writes PNG pictures with eight bits a channel, without any native library.</summary>
public static class PngFile
{
    /// <summary>Larger pictures are none of ours, and a broken size must not fill the memory.</summary>
    private const int LongestSide = 16384;

    internal static ReadOnlySpan<byte> Signature => [137, 80, 78, 71, 13, 10, 26, 10];

    /// <summary>A picture that is unpacked when it is drawn; nothing when the bytes are none.</summary>
    public static Texture? Open(ReadOnlySpan<byte> file, Func<byte[]?> readFile)
    {
        // The header's fields follow 8 bytes of signature, 4 of length and 4 of chunk type; with
        // their 13 bytes a file needs at least 29.
        const int headAt = 16;
        if (!file.StartsWith(Signature) || file.Length < headAt + 13) return null;
        PngHeader header = PngHeader.Read(file[headAt..]);
        return IsOurs(header) ? new Texture(header.Width, header.Height, readFile) : null;
    }

    /// <summary>Nothing when the bytes are no such picture.</summary>
    public static Texture? Read(byte[] file)
    {
        using PngRows? rows = PngRows.Open(file);
        if (rows is null) return null;
        // Left uncleared because rows.Read fills all of it or throws. IsOurs bounds each side by
        // 16384, so the size is at most 2^30 and fits an int.
        byte[] pixels = GC.AllocateUninitializedArray<byte>(rows.Width * rows.Height * 4);
        try
        {
            rows.Read(pixels);
            return new Texture(rows.Width, rows.Height, pixels);
        }
        catch (Exception fault) when (fault is InvalidDataException or EndOfStreamException)
        {
            // Only damaged or cut-off data ends here; other exceptions reach the caller.
            return null;
        }
    }

    /// <summary>
    /// Needs width * height * 4 bytes in rgba, rows from the top without gaps; a shorter span makes
    /// Slice throw.
    /// </summary>
    public static byte[] Write(int width, int height, ReadOnlySpan<byte> rgba)
    {
        using MemoryStream file = new();
        file.Write(Signature);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], height);
        // Eight bits a channel, then colour type 6, which is PngKind.Rgba. The last three bytes
        // stay zero: standard compression and filtering, not interlaced.
        header[8] = 8;
        header[9] = 6;
        WriteChunk(file, "IHDR"u8, header);
        using MemoryStream packed = new();
        // Closing the zip stream writes its last block and checksum, so this has to end before
        // packed.ToArray; leaveOpen keeps the memory stream usable.
        using (ZLibStream zip = new(packed, CompressionLevel.Optimal, leaveOpen: true))
        {
            for (int y = 0; y < height; y++)
            {
                // Filter 0 marks the row as stored unchanged; a row two pixels wide takes 1 + 8
                // bytes.
                zip.WriteByte(0);
                zip.Write(rgba.Slice(y * width * 4, width * 4));
            }
        }
        WriteChunk(file, "IDAT"u8, packed.ToArray());
        WriteChunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    internal static bool IsOurs(PngHeader header) => header.IsReadable && header.Width <= LongestSide && header.Height <= LongestSide;

    private static void WriteChunk(Stream file, ReadOnlySpan<byte> type, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(type);
        file.Write(data);
        // The check covers type and data but not the length. The running sum passes from one call
        // to the next and is inverted only at the end.
        uint check = Checksum(Checksum(uint.MaxValue, type), data) ^ uint.MaxValue;
        BinaryPrimitives.WriteUInt32BigEndian(number, check);
        file.Write(number);
    }

    private static uint Checksum(uint sum, ReadOnlySpan<byte> data)
    {
        foreach (byte value in data)
        {
            sum ^= value;
            // CRC-32 bit by bit, lowest bit first, with the reversed polynomial.
            for (int bit = 0; bit < 8; bit++) sum = (sum & 1) != 0 ? sum >> 1 ^ 0xEDB88320 : sum >> 1;
        }
        return sum;
    }
}

/// <summary>
/// The numbers are the colour types of the format, since the header byte is cast straight to this.
/// </summary>
internal enum PngKind { Grey = 0, Rgb = 2, Palette = 3, GreyAlpha = 4, Rgba = 6 }

internal readonly record struct PngHeader(int Width, int Height, int Depth, PngKind Kind, bool IsInterlaced)
{
    /// <summary>
    /// Too little data gives the default header, whose zero width makes IsReadable false.
    /// </summary>
    public static PngHeader Read(ReadOnlySpan<byte> data) => data.Length < 13 ? default : new PngHeader(
        BinaryPrimitives.ReadInt32BigEndian(data), BinaryPrimitives.ReadInt32BigEndian(data[4..]), data[8], (PngKind)data[9], data[12] != 0);

    public bool IsReadable => Width > 0 && Height > 0 && Depth == 8 && !IsInterlaced && Channels > 0;

    /// <summary>
    /// A palette pixel is a single index. An unknown kind gives 0, which IsReadable rejects.
    /// </summary>
    public int Channels => Kind switch
    {
        PngKind.Grey or PngKind.Palette => 1,
        PngKind.GreyAlpha => 2,
        PngKind.Rgb => 3,
        PngKind.Rgba => 4,
        _ => 0,
    };
}
