using System.Text;
using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class ArchiveTests : IDisposable
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(10);

    private readonly FolderOfItsOwn _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void A_folder_comes_out_of_its_archive_as_it_went_in()
    {
        string root = Folders.Persistent;
        FileHelper.WriteAllBytes($"{root}/Logs/a.txt", new byte[2500]);
        FileHelper.WriteAllText($"{root}/Logs/sub/日志.txt", "second");
        FileHelper.WriteAllText($"{root}/Logs/a.txt.meta", "left out");
        FileHelper.WriteAllText($"{root}/Logs/logs.upk", "an earlier archive");
        List<long> steps = Run("打包完成", progress => UPKFolder.PackFolderAsync($"{root}/Logs", $"{root}/Logs/logs.upk", progress));
        Assert.Equal((4, 2506L), (steps.Count, steps[^1]));
        Run("解包完成", progress => UPKFolder.UnPackFolderAsync($"{root}/Logs/logs.upk", $"{root}/out/", progress));
        Assert.Equal(2500, new FileInfo($"{root}/out/Logs/a.txt").Length);
        Assert.Equal("second", File.ReadAllText($"{root}/out/Logs/sub/日志.txt"));
        Assert.Equal(2, Directory.GetFiles($"{root}/out", "*", SearchOption.AllDirectories).Length);
    }

    [Theory]
    [InlineData("../evil.txt", 11)]
    [InlineData("evil.txt", int.MaxValue)]
    [InlineData("ev\0il.txt", 9)]
    public void A_bad_archive_is_refused_and_writes_nowhere_but_below_its_folder(string name, int length)
    {
        string root = Folders.Persistent;
        byte[] path = Encoding.UTF8.GetBytes(name);
        int[] numbers = [1, 0, 20 + path.Length, 3, length];
        FileHelper.WriteAllBytes($"{root}/bad.upk", [.. numbers.SelectMany(BitConverter.GetBytes), .. path, 1, 2, 3]);
        Run("The archive could not be finished", progress => UPKFolder.UnPackFolderAsync($"{root}/bad.upk", $"{root}/out/", progress));
        Assert.Empty(Directory.GetFiles(root, "*.txt", SearchOption.AllDirectories));
    }

    /// <summary>Until the log tells the end.</summary>
    private static List<long> Run(string end, Action<ProgressDelegate> start)
    {
        using ManualResetEventSlim ended = new();
        List<long> steps = [];
        void Watch(LogLine line)
        {
            if (line.Text.StartsWith(end, StringComparison.Ordinal)) ended.Set();
        }
        Log.Written += Watch;
        start((_, done) => steps.Add(done));
        Assert.True(ended.Wait(_patience));
        Log.Written -= Watch;
        return steps;
    }
}
