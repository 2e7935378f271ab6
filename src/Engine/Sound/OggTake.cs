using System.Buffers.Binary;

namespace Valley.Engine;

/// <summary>
/// One of the streams that lie behind each other in an Ogg file. Only the page heads are read: that gives the length of
/// a sound without decoding it.
/// </summary>
internal readonly record struct OggTake(int Start, int Bytes, int Channels, int Rate, int Length)
{
    private const int HeadBytes = 27;
    private const int FirstPage = 2;

    /// <summary>Nothing for a file that is no Ogg Vorbis file or was cut off.</summary>
    public static List<OggTake> ReadAll(ReadOnlySpan<byte> file)
    {
        List<OggTake> takes = [];
        OggTake take = default;
        int at = 0;
        while (at < file.Length)
        {
            ReadOnlySpan<byte> page = file[at..];
            if (page.Length < HeadBytes || !page.StartsWith("OggS"u8)) return [];
            int head = HeadBytes + page[26];
            if (page.Length < head) return [];
            int length = head;
            foreach (byte segment in page[HeadBytes..head]) length += segment;
            if (page.Length < length) return [];
            if ((page[5] & FirstPage) != 0)
            {
                if (take.Bytes > 0) takes.Add(take);
                if (!page[head..length].StartsWith("\x01vorbis"u8) || length - head < 16) return [];
                take = new OggTake(at, 0, page[head + 11], BinaryPrimitives.ReadInt32LittleEndian(page[(head + 12)..]), 0);
            }
            long end = BinaryPrimitives.ReadInt64LittleEndian(page[6..]);
            take = take with { Bytes = take.Bytes + length, Length = (int)Math.Max(take.Length, end) };
            at += length;
        }
        if (take.Bytes > 0) takes.Add(take);
        return takes.TrueForAll(it => it is { Channels: 1 or 2, Rate: > 0, Length: > 0 }) ? takes : [];
    }
}
