/*
 * Packs and unpacks single files with LZMA on pool threads and hands folders to UPKFolder. For a
 * file, Guard catches expected failures around an outer method, which calls an inner one that
 * opens the streams and runs Copy. Only when the inner one has returned, and its streams are
 * closed, does the outer one report the full total. TellEnd turns that last report into the
 * completion callback.
 */
using System.Buffers.Binary;
using SharpCompress.Common;
using SharpCompress.Compressors.LZMA;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Packing works on a thread of its own, where progress and end are told too.</summary>
public static partial class VqTools
{
    /// <summary>
    /// A window of 1 MiB, and pieces of 65536 bytes, which also set how often progress is told.
    /// </summary>
    private const int LzmaWindow = 1 << 20, PropertiesLength = 5, PieceSize = 64 << 10;

    /// <summary>
    /// Returns at once. The end shows only as a report in which both numbers are equal.
    /// </summary>
    public static void FileCompressAsync(string from, string to, ProgressDelegate progress) => Task.Run(() => Guard(() => Compress(from, to, progress)));

    public static void FileDeCompressAsync(string from, string to, ProgressDelegate progress, Action? onComplete = null) =>
        Task.Run(() => Guard(() => Decompress(from, to, TellEnd(progress, onComplete))));

    public static void FolderCompressAsync(string from, string to, ProgressDelegate progress, Action? onComplete = null) =>
        UPKFolder.PackFolderAsync(from, to, TellEnd(progress, onComplete));

    public static void FolderUnPackAsync(string from, string to, ProgressDelegate progress, Action? onComplete = null) =>
        UPKFolder.UnPackFolderAsync(from, to, TellEnd(progress, onComplete));

    private static ProgressDelegate TellEnd(ProgressDelegate progress, Action? onComplete) => (total, done) =>
    {
        progress(total, done);
        // Runs after the progress report. An empty file reports 0 of 0 and so completes as well.
        if (done >= total) onComplete?.Invoke();
    };

    private static void Guard(Action work)
    {
        try
        {
            work();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or SharpCompressException)
        {
            // Work that fails never reaches its final report, so the completion callback isn't
            // called.
            Log.Error("The file could not be packed or unpacked", fault);
        }
    }

    /// <summary>Five bytes of properties, the length, then the packed bytes: what other LZMA tools read too.</summary>
    private static void Compress(string from, string to, ProgressDelegate progress)
    {
        long total = new FileInfo(from).Length;
        // The inner method's streams are disposed when it returns, the packer before the file it
        // writes to. Reporting the end inside it would announce a file that is still open.
        Compress(from, to, total, progress);
        progress(total, total);
    }

    private static void Compress(string from, string to, long total, ProgressDelegate progress)
    {
        using FileStream input = File.OpenRead(from);
        // File.Create fails in a missing folder, so the folder is seen to first.
        FileHelper.CheckDirectory(to);
        using FileStream output = File.Create(to);
        using LzmaStream packer = LzmaStream.Create(new LzmaEncoderProperties(false, LzmaWindow), false, output);
        byte[] length = new byte[sizeof(long)];
        BinaryPrimitives.WriteInt64LittleEndian(length, total);
        // The header goes straight to the file, ahead of the packed bytes: 5 + 8 = 13 bytes, which
        // Unpack reads back in the same order.
        output.Write(packer.Properties);
        output.Write(length);
        Copy(input, packer, total, progress);
    }

    private static void Decompress(string from, string to, ProgressDelegate progress)
    {
        long total = Unpack(from, to, progress);
        progress(total, total);
    }

    private static long Unpack(string from, string to, ProgressDelegate progress)
    {
        using FileStream input = File.OpenRead(from);
        byte[] properties = new byte[PropertiesLength], length = new byte[sizeof(long)];
        // Throws if the file is shorter than its header, before the target is created or emptied.
        input.ReadExactly(properties);
        input.ReadExactly(length);
        long total = BinaryPrimitives.ReadInt64LittleEndian(length);
        using LzmaStream unpacker = LzmaStream.Create(properties, input, input.Length - input.Position, total);
        FileHelper.CheckDirectory(to);
        using FileStream output = File.Create(to);
        // The length from the header is the check: fewer unpacked bytes mean a damaged file. The
        // exception is an IOException, so Guard logs it.
        if (Copy(unpacker, output, total, progress) != total) throw new EndOfStreamException($"\"{from}\" was cut off");
        return total;
    }

    /// <summary>The end is told by the caller, when the file is closed.</summary>
    private static long Copy(Stream from, Stream to, long total, ProgressDelegate progress)
    {
        byte[] piece = new byte[PieceSize];
        long done = 0;
        for (int count = from.Read(piece); count > 0; count = from.Read(piece))
        {
            to.Write(piece, 0, count);
            done += count;
            // The last piece isn't reported here. With 150000 bytes in full pieces, 65536 and
            // 131072 are told and 150000 is left to the caller, so completion comes once.
            if (done < total) progress(total, done);
        }
        return done;
    }
}
