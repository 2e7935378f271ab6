/*
 * Runs the real start scene against a local file server and checks what is asked of it, what the
 * player is told and whether play begins. Offer publishes a version list, Open starts the game as
 * if anew, and RunUntil turns frames until the message box or the loaded logo window appears.
 * TakeAsked hands over the requests since the last call, so each start is judged by its own.
 * Persistent files stay between the starts of one test, which is how an interrupted update can go
 * on.
 */
using System.Security.Cryptography;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;
using Valley.Tests.Engine;
using Valley.Tests.Foundation;

namespace Valley.Tests.Client;

using Windows = Valley.Interface.Windows;

/// <summary>The whole start of a game that gets its settings and files from a server.</summary>
public sealed class UpdatedStartTests : EngineTest
{
    private const string Settings = "GameConfig.json", List = "_VersionConfig.json", Manifest = "Art/Config.json", Tables = "Local.db";

    private readonly FolderOfItsOwn _folder = new();
    private readonly FileServer _server = new() { Folder = BuiltContent.Folder };

    public UpdatedStartTests()
    {
        GameCode.Use();
        _server.Files[Settings] = "{\"CodeRoot\":1,\"SQLRoot\":1,\"ArtRoot\":1}";
    }

    public override void Dispose()
    {
        // A static callback, cleared so that it does not reach into the next test.
        SqliteLoder.CopyComplete = null;
        _server.Dispose();
        _folder.Dispose();
        base.Dispose();
    }

    [Fact]
    public void An_update_that_was_cut_short_goes_on_at_the_next_start_and_then_needs_no_server()
    {
        string picture = FileServer.DigestOf("picture")[..32];
        Offer(new AssetConfig { APKVersion = Application.Version, Assets = [new AssetItem { Hash = picture, Name = "new" }] });
        _server.Files[$"Art/{picture}"] = "picture";
        // The server now has only what is in Files: the picture arrives, the manifest does not,
        // and the update stops there.
        _server.Folder = "nowhere";
        Open();
        RunUntil(() => Message is not null);
        Assert.Equal([Settings, List, $"Art/{picture}", Manifest], _server.TakeAsked());
        TakeErrors();

        _server.Folder = BuiltContent.Folder;
        Open();
        RunUntil(() => IsPlaying);
        // The picture came in the first attempt and is not asked for again; the next start drops
        // the tables as well.
        Assert.Equal([Settings, List, Manifest, Tables], _server.TakeAsked());
        Open();
        RunUntil(() => IsPlaying);
        Assert.Equal([Settings, List, Manifest], _server.TakeAsked());
        Assert.Null(Message);

        // Without settings and list the player is told of the missing network, yet the files
        // already fetched are enough to play.
        _server.Files.Clear();
        Open();
        RunUntil(() => IsPlaying);
        Assert.Equal(VersionUpdateConst.NoNetworkTipChinese, Message);
        TakeErrors();
    }

    [Fact]
    public void Who_retries_in_vain_can_only_leave()
    {
        Offer(new AssetConfig { APKVersion = Application.Version });
        _server.Folder = "nowhere";
        Open();
        for (int i = 0; i < 5; i++)
        {
            // Checked before each press, so the first four presses must not quit and the fifth
            // must.
            Assert.False(Application.IsQuitting);
            RunUntil(() => Message is not null);
            Press();
        }
        Assert.True(Application.IsQuitting);
        TakeErrors();
    }

    [Fact]
    public void Who_has_what_the_server_offers_plays_also_where_nothing_can_be_written()
    {
        // An ordinary file takes the place of the persistent folder, so nothing can be created
        // beneath it.
        File.WriteAllText($"{Folders.Persistent}/file", "");
        Folders.Persistent += "/file";
        // The digest of the tables that come with the build; as the offer matches them, nothing
        // needs to be written.
        string tables = Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes($"{BuiltContent.Folder}/{Tables}")));
        Offer(new AssetConfig { APKVersion = Application.Version, LocalDBDigest = tables });
        Open();
        RunUntil(() => IsPlaying);
        Assert.Null(Message);
        TakeErrors();
    }

    [Fact]
    public void An_old_program_hears_of_the_new_one_and_plays_on_without_its_module()
    {
        Offer(new AssetConfig { APKVersion = "next", CodeDigest = FileServer.DigestOf("module") });
        Open();
        RunUntil(() => IsPlaying);
        Assert.Contains("新版本", Message);
        // A module is offered too, but with another program version the start asks for nothing
        // after the list.
        Assert.Equal([Settings, List], _server.TakeAsked());
    }

    private void Offer(AssetConfig list) => _server.Files[List] = Json.Write(list);

    /// <summary>
    /// The logo window counts only once it has finished loading.
    /// </summary>
    private static bool IsPlaying => UIManager.Inst.GetWindow((int)Windows.Logo) is { IsLoad: true };

    /// <summary>
    /// A box that exists but is hidden counts as none, so Message is null then.
    /// </summary>
    private static Node? Box => Scenes.Find("UIRoot/Top/MessageWindow") is { ActiveInTree: true } shown ? shown : null;

    private static string? Message => Box?.Need<Text>("txt_message").text;

    private static void Press()
    {
        Box!.Need<Button>("btn_Sure").Clicked.Invoke();
        // Gives the box time to close; if it still stood, the next wait for a message would end at
        // once.
        RunFrames(20);
    }

    /// <summary>As a program that has just been started does it, with updates switched on in its first scene.</summary>
    private void Open()
    {
        // The first round only serves to load the start scene from the built content. The loader
        // is then dropped and the loop reset, so the scene has to start without them.
        GameLoop.Reset();
        new Node("QNFrame").Add<RoutineRunner>();
        BResources.Init(BuiltContent.Folder, null);
        RunFrames(1);
        Template scene = BResources.Load<Template>("Scenes/Start")!;
        BResources.Loader = null;
        GameLoop.Reset();
        // The switches are set on the template, since the copy takes its values from there, and
        // are put back once the copy is made.
        Config settings = scene.Roots.Single(root => root.Name == "QNFrame").Need<Config>();
        (settings.IsHotfix, settings.FileServerUrl) = (true, _server.Address);
        scene.CopyScene("Start");
        (settings.IsHotfix, settings.FileServerUrl) = (false, "");
    }

    private static void RunUntil(Func<bool> isDone)
    {
        // The limit is 20 seconds of real time, because the server answers in real time however
        // many frames go by.
        for (DateTime end = DateTime.UtcNow.AddSeconds(20); !isDone(); Thread.Yield())
        {
            Assert.True(DateTime.UtcNow < end, "It takes too long");
            RunFrames(1);
        }
    }
}
