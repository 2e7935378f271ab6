/*
 * Packs a file and unpacks it again on disk, in a temporary folder that Dispose deletes. The two
 * calls of VqTools report their end through callbacks, so Wait blocks the test until one of them
 * sets the event.
 */
using Valley.Interface;

namespace Valley.Tests.Interface;

public sealed class PackedFileTests : IDisposable
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(20);

    private readonly string _folder = Directory.CreateTempSubdirectory("packed").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_file_becomes_smaller_and_comes_back_whole()
    {
        // Runs of 100 equal bytes, which start over after 256 values, shrink well below the tenth
        // asked for later.
        byte[] text = [.. Enumerable.Range(0, 300_000).Select(i => (byte)(i / 100))];
        File.WriteAllBytes($"{_folder}/log.txt", text);
        Wait(ended => VqTools.FileCompressAsync($"{_folder}/log.txt", $"{_folder}/log.lzma", (total, done) =>
        {
            // Packing has no callback for its end here, so it counts as finished when the progress
            // reaches the total. Unpacking has one of its own.
            if (done == total) ended.Set();
        }));
        Wait(ended => VqTools.FileDeCompressAsync($"{_folder}/log.lzma", $"{_folder}/back/log.txt", (_, _) => { }, ended.Set));
        Assert.InRange(new FileInfo($"{_folder}/log.lzma").Length, 1, text.Length / 10);
        Assert.Equal(text, File.ReadAllBytes($"{_folder}/back/log.txt"));
    }

    private static void Wait(Action<ManualResetEventSlim> start)
    {
        using ManualResetEventSlim ended = new();
        start(ended);
        // False after 20 seconds without a signal, so a callback that never comes fails the test
        // and doesn't hang it.
        Assert.True(ended.Wait(_patience));
    }
}
