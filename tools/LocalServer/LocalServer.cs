using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// File server, account service, gateway and battle server in one, on the loopback address. Stops when it is disposed of.
/// </summary>
public sealed class LocalServer : IDisposable
{
    private const int TickMilliseconds = 5;

    private readonly World world;
    private readonly Gateway gateway;
    private readonly BattleServer battles;
    private readonly WebServer web;
    private readonly ScriptedFighters? fighters;
    private readonly Thread ticking;
    private volatile bool isStopped;

    private LocalServer(ServerSettings settings)
    {
        world = new World(settings);
        gateway = new Gateway(world, settings.GatewayPort);
        battles = new BattleServer(world, settings.BattlePort);
        (world.GatewayPort, world.BattlePort) = (gateway.Port, battles.Port);
        if (settings.EmptySeats == EmptySeats.Scripted) world.Fighters = fighters = new ScriptedFighters(world);
        web = new WebServer(world, settings.FilePort, settings.AccountPort, settings.NoticePort, settings.LogPort);
        ticking = new Thread(Tick) { IsBackground = true, Name = "server" };
        ticking.Start();
    }

    public int FilePort => web.Ports[0];
    public int AccountPort => web.Ports[1];
    public int NoticePort => web.Ports[2];
    public int LogPort => web.Ports[3];
    public int GatewayPort => gateway.Port;
    public int BattlePort => battles.Port;

    public static LocalServer Start(ServerSettings settings) => new(settings);

    /// <summary>Tells a player something that he did not ask for.</summary>
    public void Push(int uid, IMessage message)
    {
        lock (world.Gate) world.Players.Find(uid)?.Push(message);
    }

    /// <summary>The next request on this route is refused with this code.</summary>
    public void RefuseNext(string route, int code)
    {
        lock (world.Gate) world.RefuseNext(route, (Code)code);
    }

    /// <summary>Ends the player's link, as a bad line would.</summary>
    public void CutLink(int uid)
    {
        lock (world.Gate) world.Players.Find(uid)?.Session?.Close();
    }

    /// <summary>How many of a hundred datagrams get lost on their way to the clients.</summary>
    public int LostDatagrams
    {
        set => battles.IsLost = () => Random.Shared.Next(100) < value;
    }

    /// <summary>One of the commands of <see cref="GmConsole"/>; false when it is none.</summary>
    public bool Command(int uid, string text)
    {
        lock (world.Gate) return world.Players.Find(uid) is { } player && world.Console.Run(player, text);
    }

    /// <summary>Moves the server's clock on.</summary>
    public void ShiftClock(TimeSpan by)
    {
        lock (world.Gate) world.Shift += by;
    }

    public void Dispose()
    {
        isStopped = true;
        ticking.Join();
        fighters?.Dispose();
        web.Dispose();
        gateway.Dispose();
        battles.Dispose();
        lock (world.Gate) world.Dispose();
    }

    private void Tick()
    {
        while (!isStopped)
        {
            gateway.CloseSilent();
            lock (world.Gate)
            {
                try
                {
                    world.Tick();
                }
                catch (Exception fault)
                {
                    Log.Error("The server stumbled", fault);
                }
            }
            Thread.Sleep(TickMilliseconds);
        }
    }
}
