/*
 * Checks how Config takes its settings from a file server and what holds when the server's answer
 * is of no use. Fetch makes a new Config each time, points it at the local FileServer, runs frames
 * until the callback comes and returns the outcome as one line. The first word tells whether fresh
 * settings were found; the rest are the values in force.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;
using Valley.Tests.Foundation;

namespace Valley.Tests.Client;

public sealed class ConfigTests : EngineTest
{
    /// <summary>
    /// It leaves out the debug window, which has to keep its default, and names another file
    /// server, which must not replace the address in use.
    /// </summary>
    private const string Settings = "{\"IsNeedNet\":false,\"defultLanguage\":1,\"FileServerUrl\":\"elsewhere\"}";

    private readonly FolderOfItsOwn _folder = new();
    private readonly FileServer _server = new();

    /// <summary>What the program is started with would go before the server's language.</summary>
    public ConfigTests() => Languages.Asked = null;

    public override void Dispose()
    {
        _server.Dispose();
        _folder.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// The same settings have to give the same result plain and enciphered. The empty object shows
    /// the defaults.
    /// </summary>
    [Theory]
    [InlineData("{}", false, "True Chinese AlwaysClose")]
    [InlineData(Settings, false, "False English AlwaysClose")]
    [InlineData(Settings, true, "False English AlwaysClose")]
    public void What_the_server_leaves_out_stays_and_without_a_server_its_last_settings_hold(string settings, bool isEnciphered, string expected)
    {
        _server.Files["GameConfig.json"] = isEnciphered ? EncodeTools.Encrypt(settings) : settings;
        Assert.Equal($"True {expected}", Fetch());
        // Broken text counts as no answer. The new Config still has the earlier values, so they
        // come from what was kept on disk.
        _server.Files["GameConfig.json"] = "half a fi";
        Assert.Equal($"False {expected}", Fetch());
        Assert.NotEmpty(TakeErrors());
    }

    [Fact]
    public void Settings_that_cannot_be_kept_count_all_the_same()
    {
        // A folder with the file's name makes it impossible to save the settings.
        Directory.CreateDirectory($"{Folders.Persistent}//GameConfig.json");
        _server.Files["GameConfig.json"] = Settings;
        Assert.Equal("True False English AlwaysClose", Fetch());
    }

    private string Fetch()
    {
        Node frame = new("QNFrame");
        frame.Add<RoutineRunner>();
        Config config = frame.Add<Config>();
        config.FileServerUrl = _server.Address;
        bool? isFresh = null;
        config.UseServerConfig(found => isFresh = found);
        // Yields between frames so that the download can proceed. After ten seconds isFresh is
        // still null, which makes the line begin with a blank and fail the comparison.
        for (DateTime end = DateTime.UtcNow.AddSeconds(10); isFresh is null && DateTime.UtcNow < end; Thread.Yield()) RunFrames(1);
        Assert.Equal(_server.Address, config.FileServerUrl);
        return $"{isFresh} {config.IsNeedNet} {config.defultLanguage} {config.DebugWindowType}";
    }
}
