using System.Diagnostics;

namespace Valley.Tests.Pictures;

/// <summary>
/// Nobody looks at every page after every change: these are held against how they last looked right. The program draws
/// them as for a person who asks for a preview.
/// </summary>
public sealed class PictureTests
{
    private const string Renewing = "RENEW_PICTURES";

    private static readonly string _drawn = Path.Combine(BuiltContent.ProjectRoot, "build", "pictures"),
        _good = Path.Combine(BuiltContent.ProjectRoot, "tests", "Pictures", "Good");

    private static readonly TimeSpan _patience = TimeSpan.FromMinutes(5);

    [Theory]
    [InlineData("lobby", "en", "--preview", "Window/500")]
    [InlineData("hero", "en", "--preview", "Window/1410")]
    [InlineData("mail", "en", "--preview", "Window/1000")]
    [InlineData("store", "zh", "--preview", "Window/1900")]
    [InlineData("settings", "zh", "--preview", "Window/600")]
    [InlineData("dialog", "zh", "--preview", "Widget/2900")]
    [InlineData("battle", "en", "--battle", "3v3", "--frames", "420")]
    public async Task A_page_looks_as_it_did(string page, string language, params string[] what)
    {
        // Those of the titles are packed where the system offers them: one font for each language.
        bool hasTitles = Directory.GetFiles(Path.Combine(BuiltContent.Folder, "Art"), "*.ttf").Length == 2;
        Assert.SkipUnless(OperatingSystem.IsLinux() && hasTitles, "Other systems have other letters.");
        Directory.CreateDirectory(_drawn);
        string drawn = Path.Combine(_drawn, $"{page}.png"), good = Path.Combine(_good, $"{page}.jpg"), difference = Path.Combine(_drawn, $"{page}-difference.png");
        File.Delete(drawn);
        await Draw(["--content", BuiltContent.Folder, "--quality", "low", "--language", language, .. what, "--png", drawn]);
        using Look now = Look.Of(drawn);
        using Look? before = Look.Read(good);
        int places = now.CountDifferences(before, difference);
        if (Environment.GetEnvironmentVariable(Renewing) is null)
            Assert.True(places == 0, $"The page \"{page}\" looks different in {places} places: see {difference}. If it is meant to, ./run pictures keeps the new look.");
        else if (places > 0) now.Write(good);
    }

    /// <summary>Nothing of this machine and its user may show: neither his settings nor his time zone.</summary>
    private static async Task Draw(string[] arguments)
    {
        DirectoryInfo home = Directory.CreateTempSubdirectory("valley-");
        ProcessStartInfo start = new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Valley.Desktop.dll"), .. arguments]) { RedirectStandardError = true, RedirectStandardOutput = true };
        (start.Environment["HOME"], start.Environment["XDG_DATA_HOME"], start.Environment["TZ"]) = (home.FullName, home.FullName, "UTC");
        using Process program = Process.Start(start)!;
        Task<string> words = program.StandardError.ReadToEndAsync(), more = program.StandardOutput.ReadToEndAsync();
        using CancellationTokenSource patience = new(_patience);
        try
        {
            await program.WaitForExitAsync(patience.Token);
        }
        finally
        {
            if (!program.HasExited) program.Kill();
            home.Delete(recursive: true);
        }
        Assert.True(program.ExitCode == 0, await words + await more);
    }
}
