/*
 * Checks two helpers of VqTools: the text of a count-down and the copying of folders.
 */
using Valley.Interface;

namespace Valley.Tests.Interface;

public sealed class ToolTests
{
    /// <summary>
    /// 90061 seconds are 25 hours, a minute and a second; the hours go on past 24 and past two
    /// digits.
    /// </summary>
    [Theory]
    [InlineData(59, "00:00:59")]
    [InlineData(90061, "25:01:01")]
    [InlineData(360000, "100:00:00")]
    public void Count_downs_do_not_wrap_their_hours(long seconds, string text) => Assert.Equal(text, VqTools.GetTimeData(seconds));

    [Fact]
    public void A_folder_is_not_copied_into_itself()
    {
        string folder = Directory.CreateTempSubdirectory("valley-").FullName;
        File.WriteAllText(Path.Combine(folder, "a.txt"), "a");
        Assert.Throws<IOException>(() => VqTools.CopyDirectory(folder, Path.Combine(folder, "copy")));
        // Only a.txt is left, so the refusal must come before the target is created.
        Assert.Single(Directory.GetFileSystemEntries(folder));
        Directory.Delete(folder, recursive: true);
    }
}
