using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Google.Protobuf;
using Microsoft.AspNetCore.Connections;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// File server, account service, gateway and battle server in one, on the loopback address. Stops when it is disposed of.
/// </summary>
public sealed class LocalServer : IDisposable
{
    private const int TickMilliseconds = 5, LookMilliseconds = 500;

    /// <summary>Whoever listens on one of these has the port on the loopback address too.</summary>
    private static readonly IPAddress[] _own = [IPAddress.Loopback, IPAddress.Any, IPAddress.IPv6Any];

    private readonly World _world;
    private readonly Gateway _gateway;
    private readonly BattleServer _battles;
    private readonly WebServer _web;
    private readonly ScriptedFighters? _fighters;
    private readonly Thread _ticking;
    private volatile bool _isStopped;

    private LocalServer(ServerSettings settings)
    {
        _world = new World(settings);
        try
        {
            _gateway = new Gateway(_world, settings.GatewayPort);
            _battles = new BattleServer(_world, settings.BattlePort);
            (_world.GatewayPort, _world.BattlePort) = (_gateway.Port, _battles.Port);
            if (settings.EmptySeats == EmptySeats.Scripted) _world.Fighters = _fighters = new ScriptedFighters(_world);
            _web = new WebServer(_world, settings.FilePort, settings.AccountPort, settings.NoticePort, settings.LogPort);
        }
        catch (Exception fault) when (fault is IOException or SocketException)
        {
            CloseAllButWeb();
            throw;
        }
        _ticking = new Thread(Tick) { IsBackground = true, Name = "server" };
        _ticking.Start();
    }

    public int FilePort => _web.Ports[0];
    public int AccountPort => _web.Ports[1];
    public int NoticePort => _web.Ports[2];
    public int LogPort => _web.Ports[3];
    public int GatewayPort => _gateway.Port;
    public int BattlePort => _battles.Port;

    public static LocalServer Start(ServerSettings settings) => new(settings);

    /// <summary>
    /// Two games on one machine share the server that came first. It ends with its own game: then that of the other game
    /// takes its place.
    /// </summary>
    /// <returns>None when it was given up before its turn came.</returns>
    public static LocalServer? StartInTurn(ServerSettings settings, ManualResetEventSlim isGivenUp)
    {
        int[] ports = [settings.FilePort, settings.AccountPort, settings.NoticePort, settings.LogPort, settings.GatewayPort];
        bool isTold = false;
        while (!isGivenUp.IsSet)
        {
            try
            {
                if (!IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Any(taken => ports.Contains(taken.Port) && _own.Contains(taken.Address))) return new(settings);
            }
            catch (Exception fault) when (fault is IOException { InnerException: AddressInUseException } or SocketException { SocketErrorCode: SocketError.AddressAlreadyInUse } or DatabaseException { Code: AccountDatabase.Busy })
            {
                // Another one was started at the same moment.
            }
            if (!isTold) Log.Warning($"Another program has the accounts or one of the ports {string.Join(", ", ports)}: waiting for it to end");
            isTold = true;
            isGivenUp.Wait(LookMilliseconds);
        }
        return null;
    }

    /// <summary>Tells a player something that he did not ask for.</summary>
    public void Push(int uid, IMessage message)
    {
        lock (_world.Gate) _world.Players.Find(uid)?.Push(message);
    }

    /// <summary>The next request on this route is refused with this code.</summary>
    public void RefuseNext(string route, int code)
    {
        lock (_world.Gate) _world.RefuseNext(route, (Code)code);
    }

    /// <summary>Ends the player's link, as a bad line would.</summary>
    public void CutLink(int uid)
    {
        lock (_world.Gate) _world.Players.Find(uid)?.Session?.Close();
    }

    /// <summary>The next request on this route is carried out, but its link is cut before the answer.</summary>
    public void CutNext(string route)
    {
        lock (_world.Gate) _world.CutNext(route);
    }

    /// <summary>How good the way to the clients is from now on.</summary>
    public Line Line
    {
        set => _world.Line = value;
    }

    /// <summary>One of the commands of <see cref="GmConsole"/>; false when it is none.</summary>
    public bool Command(int uid, string text)
    {
        lock (_world.Gate) return _world.Players.Find(uid) is { } player && _world.Console.Run(player, text);
    }

    public void Dispose()
    {
        _isStopped = true;
        _ticking.Join();
        CloseAllButWeb();
        // Last, because the next server reads the accounts as soon as these ports are free.
        _web.Dispose();
    }

    private void CloseAllButWeb()
    {
        _fighters?.Dispose();
        _gateway?.Dispose();
        _battles?.Dispose();
        lock (_world.Gate) _world.Dispose();
    }

    private void Tick()
    {
        while (!_isStopped)
        {
            _gateway.CloseSilent();
            lock (_world.Gate) World.Apart(_world.Tick);
            Thread.Sleep(TickMilliseconds);
        }
    }
}
