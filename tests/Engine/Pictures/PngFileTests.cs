/*
 * Checks that pixels survive writing and reading as PNG, that row filters are undone and that
 * damaged input ends in null. Pixels are compared as four bytes each, row by row. The damaged
 * headers go through PictureFile, the other files through PngFile.
 */
using Valley.Engine;

namespace Valley.Tests.Engine;

public class PngFileTests
{
    [Fact]
    public void What_is_written_reads_back()
    {
        // 37 is odd, so all 140 bytes differ and a swapped or shifted one shows.
        byte[] pixels = [.. Enumerable.Range(0, 7 * 5 * 4).Select(i => (byte)(i * 37))];
        Texture? read = PngFile.Read(PngFile.Write(7, 5, pixels));
        Assert.Equal((7, 5), (read!.Width, read.Height));
        Assert.Equal(pixels, read.Pixels);
    }

    /// <summary>Made by another program: three by five pixels without alpha, each row with another filter.</summary>
    [Fact]
    public void All_row_filters_are_undone()
    {
        const string file = "iVBORw0KGgoAAAANSUhEUgAAAAMAAAAFCAIAAAAPE8H1AAAAKklEQVR42mNg0AioWHDig4QDo6BlYgUYMAnCALOSmZerq+vRo0dZYEIVAF55DH+WnhvYAAAAAElFTkSuQmCC";
        Texture picture = PngFile.Read(Convert.FromBase64String(file))!;
        // Green of pixel 4, in column 1 and row 1, is 4 * 40 + 17 = 177.
        for (int i = 0; i < 15; i++)
            for (int channel = 0; channel < 3; channel++)
                Assert.Equal((i % 3 * 3 + channel) * 40 % 256 + i / 3 * 17 & 255, picture.Pixels![i * 4 + channel]);
        Assert.Equal(255, picture.Pixels![3]);
    }

    /// <summary>Lengths in them lead behind the end of the file.</summary>
    [Theory]
    [InlineData("FFD8FFE0FFFF000000000000")]
    [InlineData("FFD8FFE00010000000000000")]
    [InlineData("89504E470D0A1A0A0000000D49484452FFFFFFFF")]
    public async Task Damaged_pictures_of_others_end_at_once(string file)
    {
        CancellationToken end = TestContext.Current.CancellationToken;
        // On another thread, an endless loop fails after ten seconds instead of blocking the run.
        Assert.Null(await Task.Run(() => PictureFile.Read(Convert.FromHexString(file)), end).WaitAsync(TimeSpan.FromSeconds(10), end));
    }

    [Fact]
    public void Broken_files_give_nothing()
    {
        byte[] file = PngFile.Write(4, 4, new byte[64]);
        Assert.Null(PngFile.Read("no picture"u8.ToArray()));
        Assert.Null(PngFile.Read(file[..30]));
    }
}
