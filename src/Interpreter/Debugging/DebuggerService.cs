using System.Net;
using System.Net.Sockets;

namespace Valley.Interpreter;

/// <summary>Answers questions about the running module, a line each, to programs on this machine: "help" lists them.</summary>
public sealed class DebuggerService : IDisposable
{
    private readonly TcpListener _listener;
    private readonly DebuggerCommands _commands;

    internal DebuggerService(InterpreterDomain domain, int port)
    {
        _commands = new DebuggerCommands(domain);
        _listener = new TcpListener(IPAddress.Loopback, port);
        _listener.Start();
        _ = Accept();
    }

    public int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    public void Dispose() => _listener.Dispose();

    private async Task Accept()
    {
        try
        {
            while (true) _ = Serve(await _listener.AcceptTcpClientAsync().ConfigureAwait(false));
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // The service was closed.
        }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        using (StreamReader reader = new(client.GetStream()))
        using (StreamWriter writer = new(client.GetStream()) { AutoFlush = true })
        {
            try
            {
                while (await reader.ReadLineAsync().ConfigureAwait(false) is { } line)
                    await writer.WriteLineAsync($"{_commands.Answer(line)}\n").ConfigureAwait(false);
            }
            catch (IOException)
            {
                // The other side has gone.
            }
        }
    }
}
