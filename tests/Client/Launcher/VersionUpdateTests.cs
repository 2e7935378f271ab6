/*
 * Checks the updater against a local file server and a temporary folder: which files it asks for,
 * in what order, and what lies on disk afterwards. Offer publishes a version list together with
 * the files it names, and Update runs one whole update and returns the requests and faults of that
 * run. Tests call the two in turn, since what one update leaves in the folder decides what the
 * next one fetches. Some alter the served files in between to play a loss, a cut or a damaged
 * list.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class VersionUpdateTests : EngineTest
{
    private readonly string _local = Directory.CreateTempSubdirectory("update").FullName;
    private readonly FileServer _server = new();
    /// <summary>
    /// The server's own dictionary, not a copy: what a test changes here is served from then on.
    /// </summary>
    private readonly Dictionary<string, string> _files;

    public VersionUpdateTests()
    {
        _files = _server.Files;
        new Node("QNFrame").Add<RoutineRunner>();
    }

    public override void Dispose()
    {
        _server.Dispose();
        Directory.Delete(_local, recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// Publishes a version. Code 2 gives the manifest "[2]" and the module "code 2", with digests
    /// that match, and each picture's name serves as its content. Pictures of earlier offers stay
    /// on the server and are merely no longer listed. If one hash comes twice, the later name
    /// becomes the content.
    /// </summary>
    private void Offer(double code, params (string Hash, string Name)[] assets)
    {
        (string manifest, string module) = ($"[{code}]", $"code {code}");
        AssetConfig config = new()
        {
            CodeVersion = code, LocalDBVersion = code, CodeDigest = FileServer.DigestOf(module), ManifestDigest = FileServer.DigestOf(manifest),
            Assets = [.. assets.Select(it => new AssetItem { Hash = it.Hash, Name = it.Name })],
        };
        _files["_VersionConfig.json"] = Json.Write(config);
        foreach ((string hash, string name) in assets) _files[$"Art/{hash}"] = name;
        (_files["Art/Config.json"], _files["Hotfix/hotfix.dll"], _files["Local.db"]) = (manifest, module, "tables");
    }

    /// <summary>
    /// Runs one update to its end or its first fault. Faults returned here must also have been
    /// written as errors; a run without a fault may still have written one, for something it passed
    /// over. More than one in either case fails the test.
    /// </summary>
    private (string[] Asked, string[] Errors) Update()
    {
        bool isDone = false;
        List<string> errors = [];
        // Forgets requests of an earlier run, so that only those of this one are returned.
        _server.TakeAsked();
        VersionContorller.OnServerVersionConfigDownComponlete = null;
        VersionContorller.OnComponlete = () => isDone = true;
        VersionContorller.Start(UpdateMode.Repair, _server.Address, _local, (_, _) => { }, fault =>
        {
            errors.Add(fault);
            isDone = true;
        });
        // The updater advances only while the loop runs, so frames are turned here, for at most
        // ten seconds of real time.
        for (DateTime end = DateTime.UtcNow.AddSeconds(10); !isDone && DateTime.UtcNow < end; Thread.Yield()) GameLoop.Run(0.01f);
        Assert.True(isDone);
        // What is only passed over is written too.
        Assert.InRange(TakeErrors().Length, errors.Count, 1);
        return (_server.TakeAsked(), [.. errors]);
    }

    [Fact]
    public void Only_what_is_new_or_lost_is_fetched_and_what_is_no_longer_listed_goes()
    {
        Offer(1, ("h1", "one"), ("h2", "two"));
        // The order matters: pictures and module come before the manifest that stands for them,
        // and the tables come last.
        Assert.Equal(["_VersionConfig.json", "Art/h1", "Art/h2", "Hotfix/hotfix.dll", "Art/Config.json", "Local.db"], Update().Asked);
        Assert.Equal("one", File.ReadAllText($"{_local}/Art/h1"));

        File.Delete($"{_local}/Art/h2");
        // Same code as before, so module and tables stay untouched. h2 is fetched because its file
        // is gone, h3 because it is new, and h1 is dropped from the list and so from the disk.
        Offer(1, ("h2", "two"), ("h3", "three"));
        Assert.Equal(["_VersionConfig.json", "Art/h2", "Art/h3", "Art/Config.json"], Update().Asked);
        Assert.False(File.Exists($"{_local}/Art/h1"));
    }

    /// <summary>
    /// Each case takes one kind of file off the server, so the update breaks off at a different
    /// step.
    /// </summary>
    [Theory]
    [InlineData("Art/h2")]
    [InlineData("Hotfix/hotfix.dll")]
    [InlineData("Art/Config.json")]
    [InlineData("Local.db")]
    public void Update_that_breaks_off_has_changed_nothing_and_goes_on_the_next_time(string lost)
    {
        Offer(1, ("h1", "one"));
        Update();
        Offer(2, ("h2", "two"));
        _files.Remove(lost, out string? kept);
        Assert.Single(Update().Errors);
        // The old picture and the old manifest are still there, even when the break came as late
        // as the tables.
        Assert.Equal("one", File.ReadAllText($"{_local}/Art/h1"));
        Assert.Equal("[1]", File.ReadAllText($"{_local}/Art/Config.json"));

        _files[lost] = kept!;
        Assert.Empty(Update().Errors);
        Assert.Equal("two", File.ReadAllText($"{_local}/Art/h2"));
        Assert.Equal("[2]", File.ReadAllText($"{_local}/Art/Config.json"));
        // What the new list no longer names is deleted only by the update that completes.
        Assert.False(File.Exists($"{_local}/Art/h1"));
    }

    [Fact]
    public void Files_cut_short_on_their_way_are_refused_and_those_that_have_arrived_do_not_come_again()
    {
        // Named by the first 32 characters of their digest, so the content can be checked against
        // the name.
        string first = FileServer.DigestOf("one")[..32], second = FileServer.DigestOf("two")[..32];
        Offer(1, (first, "one"), (second, "two"));
        foreach (string cut in new[] { $"Art/{second}", "Art/Config.json" })
        {
            string whole = _files[cut];
            // Drops the last character, for instance "two" becomes "tw"; the digest no longer fits
            // and the update must report it.
            _files[cut] = whole[..^1];
            Assert.Single(Update().Errors);
            _files[cut] = whole;
        }
        // "one" arrived whole in the first, failed round and is kept through all that follow.
        Assert.DoesNotContain($"Art/{first}", Update().Asked);
        Assert.Equal("two", File.ReadAllText($"{_local}/Art/{second}"));
        // As long as "two" but with other letters, so a comparison of lengths would not notice;
        // the file has to be fetched again.
        File.WriteAllText($"{_local}/Art/{second}", "tow");
        Assert.Equal(["_VersionConfig.json", $"Art/{second}", "Art/Config.json"], Update().Asked);
    }

    [Fact]
    public void Pictures_that_do_not_come_keep_nobody_out_whose_rules_are_those_of_the_server()
    {
        Offer(1, ("h1", "one"));
        Update();
        // The code stays 1, so module and tables already match the server. The missing picture is
        // therefore no fault, whereas with a raised code the same loss breaks the update off.
        Offer(1, ("h2", "two"));
        _files.Remove("Art/h2", out string? kept);
        Assert.Empty(Update().Errors);
        // The old picture is kept as long as the new list has not been fulfilled.
        Assert.True(File.Exists($"{_local}/Art/h1"));
        _files["Art/h2"] = kept!;
        Update();
        Assert.Equal("two", File.ReadAllText($"{_local}/Art/h2"));
    }

    [Fact]
    public void Of_two_games_in_one_folder_one_waits_until_the_other_has_updated_it()
    {
        Offer(1, ("h1", "one"));
        string[]? before = null;
        // Holds the lock file open and shares it with nobody, as another running game would.
        FileStream other = new($"{_local}//Update.lock", FileMode.Create, FileAccess.Write, FileShare.None);
        IEnumeratorTool.WaitingForExec(1, () =>
        {
            // Takes what was asked while the lock was held, which must be nothing, and only then
            // lets go.
            before = _server.TakeAsked();
            other.Dispose();
        });
        Assert.NotEmpty(Update().Asked);
        Assert.Empty(before!);
    }

    [Fact]
    public void List_that_nobody_can_follow_is_told_and_the_next_one_counts()
    {
        Offer(1, ("h1", "one"));
        string list = _files["_VersionConfig.json"];
        // Leaves valid JSON in which a picture has no hash; the fault then names the list itself,
        // and nothing else is asked for.
        _files["_VersionConfig.json"] = list.Replace("\"h1\"", "null");
        Assert.Equal(["_VersionConfig.json"], Update().Errors);
        _files["_VersionConfig.json"] = list;
        Assert.Empty(Update().Errors);
    }

    [Fact]
    public void File_that_goes_on_under_another_name_stays()
    {
        string hash = FileServer.DigestOf("one")[..32];
        Offer(1, (hash, "one"));
        Update();
        Offer(2, (hash, "one"), (hash, "two"));
        // Offer has written the content twice under the one hash, last as "two"; "one" is what the
        // digest fits.
        _files[$"Art/{hash}"] = "one";
        Update();
        Offer(3, (hash, "two"));
        Update();
        // The third list drops the name "one", but the hash is still in use under "two", so
        // deletion has to go by hash and not by name.
        Assert.True(File.Exists($"{_local}/Art/{hash}"));
    }

    [Fact]
    public void Tables_that_got_lost_are_fetched_again()
    {
        Offer(1);
        Update();
        // The offer is unchanged, so only the missing file itself can tell the updater to fetch
        // it.
        File.Delete($"{_local}/Local.db");
        Assert.Contains("Local.db", Update().Asked);
    }

    [Fact]
    public void Publisher_can_go_back_to_an_earlier_module()
    {
        Offer(2);
        Update();
        // The code falls from 2 to 1, so the updater must follow a version that differs, not just
        // a higher one.
        Offer(1);
        Update();
        Assert.Equal("code 1", File.ReadAllText($"{_local}/Hotfix/hotfix.dll"));
    }

    [Fact]
    public void Names_that_lead_elsewhere_are_never_written()
    {
        // An entry that points out of the picture folder is passed over, and the others of the
        // same list still arrive.
        Offer(1, ("../outside", "trap"), ("fine", "ok"));
        Assert.DoesNotContain("outside", string.Join(' ', Update().Asked));
        Assert.True(File.Exists($"{_local}/Art/fine"));
    }

    [Fact]
    public void New_program_comes_in_place_of_all_else_and_is_offered_until_it_is_installed()
    {
        Offer(1, ("h1", "one"));
        // Replaces the list but leaves the other files on the server, so their absence from the
        // requests shows that the program comes alone.
        _files["_VersionConfig.json"] = Json.Write(new AssetConfig { APKVersion = "next" });
        _files["Morvelwind.apk"] = "program";
        Device device = new();
        VqTools.Plugin = device;
        Assert.Equal(["_VersionConfig.json", "Morvelwind.apk"], Update().Asked);
        for (int i = 0; i < 4; i++) GameLoop.Run(1);
        // Plays the player's return to the game; by now the package must have been handed to the
        // installer exactly twice.
        device.Resumed!();
        Assert.Equal([$"{_local}//Morvelwind.apk", $"{_local}//Morvelwind.apk"], device.Installed);

        // If the package can not be had, the update goes on with the other files.
        _files.Remove("Morvelwind.apk");
        Assert.Contains("Art/Config.json", Update().Asked);
        // With no platform plugin there is nothing to install with, so the package is not even
        // asked for. This also clears the static field.
        VqTools.Plugin = null;
        Assert.DoesNotContain("Morvelwind.apk", Update().Asked);
    }

    /// <summary>A device that has an installer and nothing else.</summary>
    private sealed class Device : IPlatformPlugin
    {
        public List<string> Installed { get; } = [];
        /// <summary>
        /// Null until the updater has called WatchActivity.
        /// </summary>
        public Action? Resumed { get; private set; }
        public string? DeviceId => null;

        public int Install(string package)
        {
            Installed.Add(package);
            return 0;
        }

        public int WatchActivity(Action? resumed, Action? stopped)
        {
            Resumed = resumed;
            return 1;
        }

        /// <summary>
        /// This and the calls below drop their callbacks, so code that waits for an answer from
        /// them would wait for ever.
        /// </summary>
        public void SignInByPublisher(Action<int, string> completed) { }
        public void SignInByStore(string clientId, Action<int, string?, GoogleSinInData> completed) { }
        public void AskForProducts(IReadOnlyList<string> products, ESkuType type, Action<int, string?, GooglePlaySkuData> completed) { }
        public void WatchPurchases(Action<int, string?, List<GooglePlayOnPurchasesUpdatedata>> changed) { }
        public void AskForPurchases(Action<int, string?, List<GooglePlayOnPurchasesUpdatedata>> completed) { }
        public int Buy(string product) => 0;
    }
}
