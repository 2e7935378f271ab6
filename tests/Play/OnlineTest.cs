using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Servers;
using Valley.Tests.Engine;
using Valley.Tests.Foundation;

namespace Valley.Tests.Play;

using Windows = Valley.Client.Windows;

/// <summary>The client and the local server together, over real sockets. The login window is open.</summary>
public abstract class OnlineTest : EngineTest
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    private readonly FolderOfItsOwn folder = new();

    protected OnlineTest()
    {
        ServerAddresses.Only = $"http://127.0.0.1:{Server.AccountPort}";
        OwnCode.Add(typeof(Node).Assembly, typeof(MobaGameSys).Assembly, typeof(QNLauncher).Assembly);
        Scenes.Load("Start");
        RunUntil(() => IsOpen(Windows.OtherLogin));
    }

    protected LocalServer Server { get; } =
        LocalServer.Start(new ServerSettings { Content = BuiltContent.Folder, Time = new FastTime(10), PatienceInMatching = TimeSpan.Zero });

    protected static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Dispose()
    {
        MobaGameSys.instance.UnLoadGame();
        Stage.Clear();
        M_Network.Inst?.TcpDisConnect();
        ServerAddresses.Only = null;
        Server.Dispose();
        BResources.Loader = null;
        folder.Dispose();
        base.Dispose();
    }

    protected static bool IsOpen(Windows window) => UIManager.Inst?.GetWindow((int)window) is { IsLoad: true, IsClose: false };

    protected static void RunUntil(Func<bool> isDone)
    {
        long start = TimeProvider.System.GetTimestamp();
        while (!isDone())
        {
            Assert.True(TimeProvider.System.GetElapsedTime(start) < Patience, "It takes too long");
            RunFrames(1, 0.016f);
            MobaGameSys.instance.OnFrameUpdate(16_000);
            Thread.Sleep(1);
        }
    }
}
