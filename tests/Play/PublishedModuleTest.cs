/*
 * Starts the client with a module placed in the persistent folder and run by the interpreter, then
 * checks that its parts work inside the game. BeforeLaunch lays out the module and its list before
 * the first frame, and the test then asks the module's classes by name and looks at its window. A
 * mailbox replaces the gateway for the last part, so both the link and the module are put back in
 * Dispose.
 */
using System.Security.Cryptography;
using CsMsg;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Play;

using Windows = Valley.Interface.Windows;

/// <summary>The whole start of the game with a module that the file server has published, where nothing may be loaded natively.</summary>
public sealed class PublishedModuleTest : OnlineTest
{
    /// <summary>
    /// The module must have been built in Debug beforehand, or reading it fails before the launch.
    /// </summary>
    private static readonly string _module = Path.Combine(BuiltContent.ProjectRoot, "tests/Client/Modules/Festival/bin/Debug/net10.0/hotfix.dll");

    /// <summary>
    /// Field initialisers run before the base constructor, so this holds the link as it was before
    /// the client started.
    /// </summary>
    private readonly IGatewayLink _link = Gateway.Link;

    public override void Dispose()
    {
        Gateway.Link = _link;
        HotfixHelper.Close();
        base.Dispose();
    }

    [Fact]
    public void Its_window_takes_the_place_of_the_games_and_its_manager_start_object_routine_and_message_work()
    {
        Assert.Equal("3 2 1 go", HotfixHelper.AppDomain!.Invoke("FestivalStart", "get_Countdown"));
        int before = Frames();
        RunFrames(5);
        // The module's routine has to count exactly one for each frame.
        Assert.Equal(before + 5, Frames());

        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        Hub.Pushes.Run(new s2c_onNewMap { Map = new I_map { Id = 7 } });
        Assert.Equal(7, HotfixHelper.AppDomain.Invoke("LanternsOfPlayer", "Lit"));
        Hub.ResetData();
        // Resetting the player's data must reach the manager in the module too, so the 7 from the
        // pushed map is gone.
        Assert.Equal(0, HotfixHelper.AppDomain.Invoke("LanternsOfPlayer", "Lit"));

        Mailbox mailbox = new();
        Gateway.Link = mailbox;
        UIManager.Inst.ShowWindow(Windows.NoviceGuide);
        Assert.Equal(["1. High bridges", "2. Warm tea", "3. Calm nights"], Titles());
        // The rows are fetched anew for each press, because a vote can change their order.
        for (int i = 0; i < 4; i++) Rows()[1].Need<IButton>().onClick.Invoke();
        Assert.Equal(["1. Warm tea", "2. High bridges", "3. Calm nights"], Titles());
        Assert.Equal("festival.wish.vote 0A085761726D207465611006", mailbox.Sent[0]);
    }

    protected override void BeforeLaunch(Config config)
    {
        byte[] code = File.ReadAllBytes(_module);
        string folder = $"{Folders.Persistent}/{QNUtils.GetPlatformPath()}";
        FileHelper.WriteAllBytes($"{folder}/Hotfix/hotfix.dll", code);
        // The digest is taken from the same bytes that were written, in lower-case hex.
        AssetConfig list = new() { CodeDigest = Convert.ToHexStringLower(SHA256.HashData(code)) };
        FileHelper.WriteAllText($"{folder}/{QNUtils.GetPlatformPath()}_VersionConfig.json", Json.Write(list));
        (config.CodeRoot, config.CodeRunMode) = (AssetLoadPath.Persistent, HotfixCodeRunMode.ByInterpreter);
    }

    private static int Frames() => (int)HotfixHelper.AppDomain!.Invoke("FestivalStart", "get_Frames")!;

    private static Node[] Rows() =>
        [.. UIManager.Inst.GetWindow(Windows.NoviceGuide)!.Transform.Need("PageList/ViewPort/Content").Children.Where(row => row.Active)];

    private static IEnumerable<string> Titles() => Rows().Select(row => row.Need<Text>("data/name/text").text);

    private sealed class Mailbox : IGatewayLink
    {
        public List<string> Sent { get; } = [];

        /// <summary>
        /// Notes route and body but never replies, so what the window shows afterwards comes from
        /// the client alone.
        /// </summary>
        public void Request(string route, byte[] body, Action<byte[]?> reply) => Sent.Add($"{route} {Convert.ToHexString(body)}");

        public void Listen(string route, Action<byte[]?> handler) { }

        public void Forget(string route) { }
    }
}
