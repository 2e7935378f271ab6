using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;
using Valley.Foundation;

namespace Valley.Net;

/// <summary>
/// One link to the gateway: shakes hands, receives on threads of its own, gives signs of life and notices when none
/// come back. It closes once, whoever notices first, and is never used again.
/// </summary>
public class SocketClientChild : IDisposable
{
    private const byte DataFrame = 1, HandshakeFrame = 2, HeartbeatFrame = 3;
    private const int HeadLength = 7;

    /// <summary>Milliseconds.</summary>
    private const int AnswerTime = 4000;

    /// <summary>Guards all that ends with the link. The owner's own lock may be taken under it, never the other way round.</summary>
    private readonly Lock _state = new();
    private readonly Lock _writing = new();
    private readonly byte[] _data = new byte[1024];
    private readonly FrameReader _reader;
    private Socket? _mySocket;
    private Timer? _heartbeatTimer, _heartbeatTimeoutTimer;
    private Action<SocketMsg>? _pushMsgAction;
    private Action<List<string>>? _initRouteAction;
    private bool _isAnswerDue;
    private volatile bool _isOpen, _disposed;

    public SocketClientChild() => _reader = new FrameReader(HandleMsg);

    /// <summary>Hands have been shaken, and nothing has ended the link since.</summary>
    public bool IsOpen => _isOpen;

    public void Init(Action<SocketMsg> push, Action<List<string>> initRoute) => (_pushMsgAction, _initRouteAction) = (push, initRoute);

    /// <param name="patience">For connecting and shaking hands together.</param>
    public void Connect(string host, int port, TimeSpan patience)
    {
        _mySocket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        _heartbeatTimeoutTimer = new Timer(_ => SocketClose("The gateway is silent"), null, patience, Timeout.InfiniteTimeSpan);
        // Looking a name up may take seconds.
        _ = Task.Run(() => Run(_mySocket, host, port));
    }

    /// <summary>Does nothing before hands are shaken: a socket that still connects would hold the sender for seconds.</summary>
    public void Send(int index, ReadOnlySpan<byte> body)
    {
        if (_isOpen) Write(Encode(index, body));
    }

    public static byte[] Encode(int index, ReadOnlySpan<byte> body)
    {
        byte[] frame = new byte[HeadLength + body.Length];
        BinaryPrimitives.WriteInt32BigEndian(frame, body.Length + 3);
        frame[4] = DataFrame;
        BinaryPrimitives.WriteUInt16BigEndian(frame.AsSpan(5), (ushort)index);
        body.CopyTo(frame.AsSpan(HeadLength));
        return frame;
    }

    /// <summary>Ends the link and says so, as for a lost one.</summary>
    public void SocketClose(string reason)
    {
        lock (_state)
        {
            if (_disposed) return;
            PushMsg(new SocketMsg((int)SocketOpenOrClose.close));
            Dispose();
        }
        Log.Info(reason);
    }

    /// <summary>Ends the link without a word.</summary>
    public void DisConnect() => Dispose();

    public virtual void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (!disposing) return;
        lock (_state)
        {
            if (_disposed) return;
            (_disposed, _isOpen) = (true, false);
            _heartbeatTimer?.Dispose();
            _heartbeatTimeoutTimer?.Dispose();
        }
        try
        {
            if (_mySocket is { Connected: true }) _mySocket.Shutdown(SocketShutdown.Both);
        }
        catch (SocketException fault)
        {
            Log.Info(fault.Message);
        }
        _mySocket?.Dispose();
    }

    private async Task Run(Socket socket, string host, int port)
    {
        try
        {
            await socket.ConnectAsync(host, port).ConfigureAwait(false);
            WriteSignal(HandshakeFrame);
            while (await socket.ReceiveAsync(_data).ConfigureAwait(false) is var count and > 0) _reader.Read(_data.AsSpan(0, count));
            SocketClose("The gateway has closed the link");
        }
        catch (Exception fault)
        {
            SocketClose(fault.Message);
        }
    }

    /// <summary>An answer that can't be read ends the link, because nothing that follows could be understood.</summary>
    private void HandleMsg(byte[] frame)
    {
        switch (frame[0])
        {
            case DataFrame when frame.Length < 3:
                throw new InvalidDataException("A message without a route");
            case DataFrame:
                PushMsg(new SocketMsg(BinaryPrimitives.ReadUInt16BigEndian(frame.AsSpan(1)), frame[3..]));
                break;
            case HandshakeFrame:
                DealHandshake(Json.Read<Proto_Handshake>(Encoding.UTF8.GetString(frame.AsSpan(1)))!);
                break;
            case HeartbeatFrame:
                WaitForAnswer(isDue: false);
                break;
        }
    }

    private void DealHandshake(Proto_Handshake answer)
    {
        if (answer.route is null) throw new InvalidDataException("A handshake without routes");
        lock (_state)
        {
            if (_disposed) return;
            WaitForAnswer(isDue: false);
            if (answer.heartbeat > 0)
            {
                TimeSpan beat = TimeSpan.FromSeconds(answer.heartbeat);
                _heartbeatTimer?.Dispose();
                _heartbeatTimer = new Timer(_ => SendHeartbeat(), null, beat, beat);
            }
            _initRouteAction?.Invoke(answer.route);
            _isOpen = true;
            PushMsg(new SocketMsg((int)SocketOpenOrClose.open));
        }
    }

    private void SendHeartbeat()
    {
        // The answer may be here before the writing has returned.
        WaitForAnswer(isDue: true);
        WriteSignal(HeartbeatFrame);
    }

    /// <summary>The clock runs from the first sign of life that was not answered.</summary>
    private void WaitForAnswer(bool isDue)
    {
        lock (_state)
        {
            if (_disposed || isDue && _isAnswerDue) return;
            _isAnswerDue = isDue;
            _heartbeatTimeoutTimer?.Change(isDue ? AnswerTime : Timeout.Infinite, Timeout.Infinite);
        }
    }

    private void WriteSignal(byte type) => Write([0, 0, 0, 1, type]);

    private void Write(byte[] frame)
    {
        if (_disposed || _mySocket is not { } socket) return;
        try
        {
            // Whole frames only: the main thread and the heartbeat write side by side.
            lock (_writing)
            {
                for (int sent = 0; sent < frame.Length;) sent += socket.Send(frame.AsSpan(sent));
            }
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
        {
            SocketClose(fault.Message);
        }
    }

    /// <summary>A link that has ended has nothing more to say.</summary>
    private void PushMsg(SocketMsg msg)
    {
        lock (_state)
        {
            if (!_disposed) _pushMsgAction?.Invoke(msg);
        }
    }
}
