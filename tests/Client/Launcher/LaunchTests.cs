/*
 * Runs the launcher from the Start scene, once to its good end and otherwise into the message
 * window. Loading the scene sets the launch up, and RunFrames carries it on, so a test changes
 * settings or files between the two. FindMessage tells whether a message is shown. MessageBox and
 * the scaling of the interface are also checked on their own.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;
using Valley.Tests.Foundation;

namespace Valley.Tests.Client;

public sealed class LaunchTests : EngineTest
{
    public LaunchTests()
    {
        GameCode.Use();
    }

    public override void Dispose()
    {
        // The callback is static and would otherwise reach into the next test.
        SqliteLoder.CopyComplete = null;
        base.Dispose();
    }

    [Fact]
    public void The_chain_runs_from_the_first_scene_to_the_games_managers_behind_a_window()
    {
        Scenes.Load("Start");
        Assert.False(M_UIManager.Inst.GetWindowStatus(0));
        Assert.Equal(60, Application.TargetFrameRate);
        RunFrames(5);
        Assert.True(BResources.IsReady);
        Assert.NotNull(SqliteLoder.Connection);
        Assert.Null(FindMessage());
    }

    [Fact]
    public void Files_that_are_missing_end_in_a_sentence_and_a_way_out()
    {
        Scenes.Load("Start");
        // The failure is reported by hand, with the file's name that the sentence has to contain.
        QNLauncher.OnLaunchFailed!.Invoke("Local.db");
        // The first window is meant to go after a while; the sentence has to stay.
        RunFrames(100);
        Node message = FindMessage()!;
        Assert.Contains("Local.db", message.Need<Text>("txt_message").text);
        message.Need<Button>("btn_Sure").Clicked.Invoke();
        Assert.True(Application.IsQuitting);
    }

    [Theory]
    [InlineData("Local.db")]
    [InlineData("Art/Config.json")]
    public void Files_that_can_be_read_but_not_used_end_in_the_same_sentence(string damaged)
    {
        using FolderOfItsOwn folder = new();
        string file = $"{Folders.Persistent}/{damaged}";
        // The damage is done to a copy in the persistent folder, so the built content stays whole
        // for other tests.
        FileHelper.WriteAllBytes(file, File.ReadAllBytes($"{BuiltContent.Folder}/{damaged}"));
        Scenes.Load("Start");
        // The scene is loaded but no frame has run, so the roots set below still decide where the
        // files are read.
        Config config = QNLauncher.Inst!.Config;
        if (damaged == "Local.db")
        {
            config.SQLRoot = AssetLoadPath.Persistent;
            using TableConnection tables = TableConnection.Open(file, OpenFlags.ReadWrite, Keys.Database);
            // The database still opens; only the list in this column lacks its closing bracket and
            // cannot be read.
            tables.Execute("update Hero set HeroSkin = '[101,102'");
        }
        else
        {
            config.ArtRoot = AssetLoadPath.Persistent;
            // The file remains readable text, but the entries named Hash are gone from it.
            File.WriteAllText(file, File.ReadAllText(file).Replace("Hash", "Nothing"));
        }
        RunFrames(100);
        // The words ask the player to install the game again.
        Assert.Contains("重新安装", FindMessage()?.Need<Text>("txt_message").text);
        // The damage is meant to cause errors, so they are taken out of the log here.
        TakeErrors();
    }

    [Fact]
    public void What_a_press_sets_off_can_say_the_next_thing()
    {
        Scenes.Load("Start");
        MessageBox box = new();
        box.Init();
        // The second message is asked for while the first is still handling its press, so closing
        // the first must not take the second with it.
        box.ShowMessageBox("once", () => box.ShowMessageBox("again", null));
        Button sure = FindMessage()!.Need<Button>("btn_Sure");
        sure.Clicked.Invoke();
        RunFrames(20);
        Assert.Equal("again", FindMessage()!.Need<Text>("txt_message").text);
        // The same button serves both messages, and the second has no action of its own: pressing
        // it just closes the window.
        sure.Clicked.Invoke();
        RunFrames(20);
        Assert.Null(FindMessage());
    }

    /// <summary>
    /// The ratio decides: 2460 / 1080 is about 2.28 and gives 1, 2400 / 1080 is about 2.22 and
    /// still gives 0.3 like 16:9, and 4:3 gives 0.
    /// </summary>
    [Theory]
    [InlineData(2400, 1080, 0.3f)]
    [InlineData(2460, 1080, 1)]
    [InlineData(1024, 768, 0)]
    [InlineData(1920, 1080, 0.3f)]
    public void Wide_windows_keep_the_height_of_the_interface_and_narrow_ones_its_width(int width, int height, float match) =>
        Assert.Equal(match, UIUtils.MatchFor(width, height));

    /// <summary>
    /// The window stays in the tree when it is hidden, so only an active one counts as a message.
    /// </summary>
    private static Node? FindMessage() => Scenes.Find("UIRoot/Top/MessageWindow") is { ActiveInTree: true } shown ? shown : null;
}
