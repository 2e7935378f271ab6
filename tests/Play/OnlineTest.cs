/*
 * Sets up a client and a local server in one process and offers the steps the online tests share.
 * The constructor starts the server, points the client at its account port and runs frames until
 * the login window is open; Dispose undoes this. Nothing moves by itself: RunUntil advances the
 * frames and the battle, and the other helpers wait through it. LogIn, Ask and Register go
 * straight to the network and leave the windows aside.
 */
using System.Runtime.CompilerServices;
using CsMsg;
using Google.Protobuf;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Net;
using Valley.Servers;
using Valley.Tests.Engine;
using Valley.Tests.Foundation;

namespace Valley.Tests.Play;

using Windows = Valley.Interface.Windows;

/// <summary>The client and the local server together, over real sockets. The login window is open.</summary>
public abstract class OnlineTest : EngineTest
{
    /// <summary>
    /// Counted in the time that LivedTime reports, not in frames.
    /// </summary>
    private const float Patience = 60;

    private readonly FolderOfItsOwn _folder = new();

    /// <param name="patience">How long the server waits for more players before it fills the empty seats.</param>
    protected OnlineTest(TimeSpan patience = default)
    {
        // The server comes first because its port is needed for the address, and the address must
        // stand before the start scene loads.
        Server = LocalServer.Start(new ServerSettings
        {
            Content = BuiltContent.Folder,
            Time = Time,
            PatienceInMatching = patience,
            // A machine that has much else to do must not look like a lost line.
            Heartbeat = TimeSpan.FromMinutes(10),
        });
        ServerAddresses.Only = $"http://127.0.0.1:{Server.AccountPort}";
        GameCode.Use();
        Scenes.Load("Start");
        BeforeLaunch(QNLauncher.Inst!.Config);
        RunUntil(() => IsOpen(Windows.OtherLogin));
    }

    protected LocalServer Server { get; }

    /// <summary>The server's.</summary>
    private protected FastTime Time { get; } = new(10);

    protected static UserNetData Hub => GameDataManager.Inst.UserData!;

    /// <summary>The launcher waits for the first frame.</summary>
    protected virtual void BeforeLaunch(Config config) { }

    public override void Dispose()
    {
        MobaGameSys.instance.UnLoadGame();
        Stage.Clear();
        M_Network.Inst?.TcpDisConnect();
        ServerAddresses.Only = null;
        Server.Dispose();
        _folder.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// A missing manager or window counts as not open, so this can be asked at any time.
    /// </summary>
    protected static bool IsOpen(Windows window) => UIManager.Inst?.GetWindow((int)window) is { IsLoad: true, IsClose: false };

    /// <summary>
    /// The text of the condition is passed along by the compiler, so a test that runs out of time
    /// names what it waited for.
    /// </summary>
    protected static void RunUntil(Func<bool> isDone, [CallerArgumentExpression(nameof(isDone))] string awaited = "")
    {
        for (float lived = 0; !isDone(); lived += LivedTime.Pass())
        {
            Assert.True(lived < Patience, $"This took too long: {awaited}");
            RunFrames(1, 0.016f);
            MobaGameSys.instance.OnFrameUpdate(16_000);
            // Gives the server's threads and the sockets real time to work between two frames.
            Thread.Sleep(1);
        }
    }

    protected static void LogIn()
    {
        S2CHTTPLoginData? login = null;
        M_HttpNetwork.Register("anna", "secret", text => login = Json.Read<S2CHTTPLoginData>(text!));
        RunUntil(() => login is not null);
        Assert.Equal(0, login!.code);
        bool isOpen = false;
        M_Network.Inst!.TcpConnect(login.host!, login.port, state => isOpen = state == SocketOpenOrClose.open);
        RunUntil(() => isOpen);
        // The routes are registered before entering, so that pushes which follow the entry find
        // their handlers.
        Hub.RegisterRoute();
        s2c_connector_main_enter reply = Ask<s2c_connector_main_enter>(new c2s_connector_main_enter { Uid = login.uid, Token = login.token });
        Hub.NetSetBaseInfo(reply);
        Assert.Equal(login.uid, Hub.mUserInfo.Uid);
    }

    /// <summary>
    /// Holds the test until the answer is there. An answer of null doesn't end the wait, so a lost
    /// request fails after the time limit.
    /// </summary>
    protected static T Ask<T>(IMessage request) where T : class, IMessage<T>, new()
    {
        T? reply = null;
        Gateway.Request<T>(request, answer => reply = answer);
        RunUntil(() => reply is not null);
        return reply!;
    }

    /// <summary>Somebody else comes into the lobby.</summary>
    private protected static OtherPlayer Register(string name)
    {
        S2CHTTPLoginData? login = null;
        M_HttpNetwork.Register(name, "secret", text => login = Json.Read<S2CHTTPLoginData>(text!));
        RunUntil(() => login is not null);
        OtherPlayer player = new(login!);
        player.Enter();
        // His link is read only inside this wait, and later only where a test calls Read or
        // RunWith.
        RunWith(player, () => player.IsIn);
        return player;
    }

    private protected static void RunWith(OtherPlayer player, Func<bool> isDone, [CallerArgumentExpression(nameof(isDone))] string awaited = "") => RunUntil(() =>
    {
        player.Read();
        return isDone();
    }, awaited);
}
