/*
 * Runs the server as a console program: it parses the options, starts the server and then holds
 * the main thread on one event, which a signal or the end of the partner process sets. Leaving the
 * block disposes of the server first, then of the signal registrations and the event. The exit
 * code is 0 after an orderly end and 1 when one of the expected exceptions comes up.
 */
using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Valley.Foundation;
using Valley.Servers;

Log.Written += line =>
{
    if (line.Level != LogLevel.Info) Console.Error.WriteLine($"server: {line.Text}");
};
try
{
    ServerOptions options = ServerOptions.Parse(args);
    using ManualResetEventSlim end = new();
    using PosixSignalRegistration interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
    using PosixSignalRegistration terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
    // Has to run before the server starts: StartInTurn may wait long for its ports, and only this
    // thread tells it that the partner is gone.
    if (options.Partner is { } partner) new Thread(() => EndWith(partner)) { IsBackground = true }.Start();
    using LocalServer? server = options.Partner is null ? LocalServer.Start(options.Settings) : LocalServer.StartInTurn(options.Settings, end);
    if (server is null) return 0;
    Console.WriteLine($"server: files {server.FilePort}, accounts {server.AccountPort}, notices {server.NoticePort}, logs {server.LogPort}, gateway {server.GatewayPort}, battles {server.BattlePort}");
    // A background thread, since one blocked in ReadLine would otherwise keep the process alive
    // after the end.
    if (!Console.IsInputRedirected) new Thread(() => ReadCommands(server)) { IsBackground = true }.Start();
    end.Wait();
    return 0;

    // Without looking only now and then: a game that is started again at once needs the same ports.
    void EndWith(int process)
    {
        try
        {
            Process.GetProcessById(process).WaitForExit();
        }
        catch (ArgumentException)
        {
            // It has ended already.
        }
        end.Set();
    }

    void Stop(PosixSignalContext signal)
    {
        // Keeps the runtime from ending the process at once, so that the main thread can still
        // dispose of the server.
        signal.Cancel = true;
        end.Set();
    }
}
catch (Exception fault) when (fault is FormatException or IOException or UnauthorizedAccessException or SocketException or DatabaseException)
{
    Console.Error.WriteLine($"server: {fault.Message}");
    return 1;
}

static void ReadCommands(LocalServer server)
{
    Console.WriteLine($"UID COMMAND:\n{GmConsole.Help}");
    while (Console.ReadLine() is { } line)
    {
        // Cuts at the first space only: "7 a b" is the command "a b" for player 7.
        string[] parts = line.Split(' ', 2);
        bool isDone = parts.Length == 2 && int.TryParse(parts[0], out int uid) && server.Command(uid, parts[1]);
        Console.WriteLine(isDone ? "done" : "This is no command, or there is no such player.");
    }
}
