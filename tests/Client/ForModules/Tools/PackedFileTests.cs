/*
 * Packs a file and unpacks it again through VqTools, then compares sizes and contents. Both calls
 * report through callbacks, so Wait blocks the test until the matching callback sets its event.
 */
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class PackedFileTests : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly string folder = Directory.CreateTempSubdirectory("packed").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_file_becomes_smaller_and_comes_back_whole()
    {
        // Runs of 100 equal bytes; the cast wraps after 255, so the pattern repeats every 25,600
        // bytes and packs well.
        byte[] text = [.. Enumerable.Range(0, 300_000).Select(i => (byte)(i / 100))];
        File.WriteAllBytes($"{folder}/log.txt", text);
        // Packing is known to have ended when the progress reaches the total.
        Wait(ended => VqTools.FileCompressAsync($"{folder}/log.txt", $"{folder}/log.lzma", (total, done) =>
        {
            if (done == total) ended.Set();
        }));
        Wait(ended => VqTools.FileDeCompressAsync($"{folder}/log.lzma", $"{folder}/back/log.txt", (_, _) => { }, ended.Set));
        Assert.InRange(new FileInfo($"{folder}/log.lzma").Length, 1, text.Length / 10);
        Assert.Equal(text, File.ReadAllBytes($"{folder}/back/log.txt"));
    }

    private static void Wait(Action<ManualResetEventSlim> start)
    {
        using ManualResetEventSlim ended = new();
        start(ended);
        // A callback that never comes fails the test after Patience instead of hanging it.
        Assert.True(ended.Wait(Patience));
    }
}
