using System.IO.Compression;
using Valley.ContentBuild;
using Valley.Engine;

namespace Valley.Tests.ContentBuild;

public sealed class FilmTests : IDisposable
{
    private const int Size = 16, Pictures = 24;

    private readonly ContentFolder _folder = new();

    public FilmTests()
    {
        GameLoop.Reset();
        Background.IsStepped = true;
    }

    public void Dispose()
    {
        Background.IsStepped = false;
        _folder.Dispose();
    }

    /// <summary>A second: first white, then black.</summary>
    [Fact]
    public void A_folder_of_pictures_is_seen_as_a_film_and_ends()
    {
        for (int i = 0; i < Pictures; i++) _folder.Write($"content/films/dawn/{i:00}.png", Picture(i < Pictures / 2 ? (byte)255 : (byte)0));
        Assert.Empty(_folder.Builder(new FilmPacker()).Build());
        byte[] file = Packed();
        Assert.Null(Film.Read("torn", file[..^1]));

        Node node = new("film");
        node.Add<Rect>();
        FilmPlayer player = node.Add<FilmPlayer>();
        player.Screen = node.Add<RawImage>();
        player.Film = Film.Read("dawn", file);
        player.Play();
        List<bool> isBright = [];
        for (int frame = 0; frame < 100 && player.IsPlaying; frame++)
        {
            GameLoop.Run(0.02f);
            if (player.Screen.Texture?.Pixels is { } pixels) isBright.Add(pixels[0] > 127);
        }
        Assert.False(player.IsPlaying);
        Assert.Equal([true, false], isBright.Where((bright, i) => i == 0 || bright != isBright[i - 1]));
    }

    [Fact]
    public void A_file_that_is_no_picture_is_named()
    {
        _folder.Write("content/films/dawn/01.png", [1, 2, 3]);
        Assert.Equal("content/films/dawn/01.png(1,1): error this is no picture", _folder.Builder(new FilmPacker()).Build()[0].ToString());
    }

    private static byte[] Picture(byte tone)
    {
        byte[] pixels = new byte[Size * Size * 4];
        Array.Fill(pixels, tone);
        for (int i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return PngFile.Write(Size, Size, pixels);
    }

    private byte[] Packed()
    {
        using ZipArchive bundle = ZipFile.OpenRead(Directory.GetFiles(_folder.Output, "*", SearchOption.AllDirectories).First(file => file.Contains("Art")));
        using MemoryStream bytes = new();
        using Stream film = bundle.Entries[0].Open();
        film.CopyTo(bytes);
        return bytes.ToArray();
    }
}
