using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;
using Valley.Foundation;

namespace Valley.Net;

/// <summary>
/// One link to the gateway: shakes hands, receives on threads of its own, gives signs of life and notices when none
/// come back. Once closed it is never used again.
/// </summary>
public class SocketClientChild : IDisposable
{
    private const byte DataFrame = 1, HandshakeFrame = 2, HeartbeatFrame = 3;
    private const int HeadLength = 7;
    private const int AnswerTime = 4000;

    private readonly Lock _writing = new();
    private readonly byte[] _data = new byte[1024];
    private readonly FrameReader _reader;
    private Socket? _mySocket;
    private Timer? _heartbeatTimer, _heartbeatTimeoutTimer;
    private Action<SocketMsg>? _pushMsgAction;
    private Action<List<string>>? _initRouteAction;
    private int _isClosed;
    private bool _disposed, _isAnswerDue;

    public SocketClientChild() => _reader = new FrameReader(HandleMsg);

    public void Init(Action<SocketMsg> push, Action<List<string>> initRoute) => (_pushMsgAction, _initRouteAction) = (push, initRoute);

    public void Connect(string host, int port) => _ = Run(host, port);

    public void Send(int index, ReadOnlySpan<byte> body) => Write(Encode(index, body));

    public static byte[] Encode(int index, ReadOnlySpan<byte> body)
    {
        byte[] frame = new byte[HeadLength + body.Length];
        BinaryPrimitives.WriteInt32BigEndian(frame, body.Length + 3);
        frame[4] = DataFrame;
        BinaryPrimitives.WriteUInt16BigEndian(frame.AsSpan(5), (ushort)index);
        body.CopyTo(frame.AsSpan(HeadLength));
        return frame;
    }

    public void DisConnect() => Dispose();

    public virtual void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing)
    {
        if (_disposed || !disposing) return;
        _disposed = true;
        _heartbeatTimer?.Dispose();
        _heartbeatTimeoutTimer?.Dispose();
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

    private async Task Run(string host, int port)
    {
        try
        {
            _mySocket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            await _mySocket.ConnectAsync(host, port).ConfigureAwait(false);
            WriteSignal(HandshakeFrame);
            while (await _mySocket.ReceiveAsync(_data).ConfigureAwait(false) is var count and > 0) _reader.Read(_data.AsSpan(0, count));
        }
        catch (Exception fault)
        {
            if (!_disposed) Log.Info(fault.Message);
        }
        SocketClose();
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
                _heartbeatTimeoutTimer?.Change(Timeout.Infinite, Timeout.Infinite);
                _isAnswerDue = false;
                break;
        }
    }

    private void DealHandshake(Proto_Handshake answer)
    {
        if (answer.route is null) throw new InvalidDataException("A handshake without routes");
        if (answer.heartbeat > 0)
        {
            TimeSpan beat = TimeSpan.FromSeconds(answer.heartbeat);
            _heartbeatTimeoutTimer = new Timer(_ => SocketClose());
            _heartbeatTimer = new Timer(_ => SendHeartbeat(), null, beat, beat);
        }
        _initRouteAction?.Invoke(answer.route);
        PushMsg(new SocketMsg((int)SocketOpenOrClose.open));
    }

    private void SendHeartbeat()
    {
        WriteSignal(HeartbeatFrame);
        // The clock runs from the first sign of life that was not answered.
        if (_isAnswerDue || _disposed) return;
        _isAnswerDue = true;
        _heartbeatTimeoutTimer?.Change(AnswerTime, Timeout.Infinite);
    }

    private void WriteSignal(byte type) => Write([0, 0, 0, 1, type]);

    private void Write(byte[] frame)
    {
        try
        {
            // Whole frames only: the main thread and the heartbeat write side by side.
            lock (_writing)
            {
                for (int sent = 0; sent < frame.Length;) sent += _mySocket!.Send(frame.AsSpan(sent));
            }
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException or NullReferenceException)
        {
            if (!_disposed) Log.Info(fault.Message);
            SocketClose();
        }
    }

    private void SocketClose()
    {
        if (Interlocked.Exchange(ref _isClosed, 1) == 1) return;
        PushMsg(new SocketMsg((int)SocketOpenOrClose.close));
        Dispose();
    }

    private void PushMsg(SocketMsg msg) => _pushMsgAction?.Invoke(msg);
}
