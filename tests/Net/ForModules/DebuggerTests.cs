/*
 * Checks the debugging channel over a real loopback connection: text goes out under a command
 * number, and the bytes that a handler makes of it come back to a listener. Handlers, listeners
 * and the log event are static, so they are shared by the whole process. The client first connects
 * while nobody listens, then again at the address that StartAndRead picks out of the log.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Tests.Net;

public sealed class DebuggerTests
{
    [Fact]
    public void A_command_is_answered_by_its_first_handler()
    {
        Debugger_NetworkServer.AddLogicProcess(5, text => Encoding.UTF8.GetBytes($"heard {text}"));
        Debugger_NetworkServer.AddLogicProcess(5, _ => "second"u8.ToArray());
        Debugger_NetworkServer.AddLogicProcess(6, _ => throw new InvalidOperationException("a fault of the handler"));
        int port = FreePort();
        Debugger_NetworkClient.Connect("127.0.0.1", port);
        Debugger_NetworkClient.Send(5, "nobody listens yet");
        using BlockingAnswer answer = new();
        Debugger_NetworkClient.AddListener(5, answer.Set);
        IPEndPoint told = StartAndRead(port);
        Debugger_NetworkClient.Connect(told.Address.ToString(), told.Port);
        // The handler of 6 throws, so the answer to 5 after it shows that the server outlives a
        // faulty handler.
        Debugger_NetworkClient.Send(6, "");
        Debugger_NetworkClient.Send(5, "你好");
        Assert.Equal("heard 你好", answer.Get());
    }

    /// <returns>The address that a developer finds in the log.</returns>
    private static IPEndPoint StartAndRead(int port)
    {
        string address = "";
        void Hear(LogLine line) => address = line.Text.Split("地址:") is [_, var told] ? told : address;
        // The log is heard only during Start, so the address has to be written before Start
        // returns; otherwise the text stays empty and Parse throws.
        Log.Written += Hear;
        Debugger_NetworkServer.Start(port);
        Log.Written -= Hear;
        return IPEndPoint.Parse(address);
    }

    private static int FreePort()
    {
        using TcpListener probe = new(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    private sealed class BlockingAnswer : IDisposable
    {
        private readonly ManualResetEventSlim _come = new();
        private byte[] _bytes = [];

        public void Set(byte[] answer)
        {
            // Stored before the signal, because Get reads the bytes as soon as it wakes.
            _bytes = answer;
            _come.Set();
        }

        public string Get() => _come.Wait(TimeSpan.FromSeconds(10)) ? Encoding.UTF8.GetString(_bytes) : "nothing";

        public void Dispose() => _come.Dispose();
    }
}
