using System.Buffers.Binary;
using System.IO.Pipelines;
using System.Net.Sockets;
using System.Threading.Channels;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// One client's link. A frame is four bytes of length, one of type, and what belongs to the type; a message begins with
/// the number of its route, which the handshake has told.
/// </summary>
internal sealed class GatewayLink : IDisposable
{
    private const byte Data = 1, Handshake = 2, Heartbeat = 3;
    private const int LargestFrame = 1 << 20;
    private const int MostWaiting = 4096;
    private const int BeatsMissed = 3;

    private static readonly byte[] _beat = [0, 0, 0, 1, Heartbeat];

    private readonly Socket _socket;
    private readonly World _world;
    private readonly Channel<byte[]> _sending = Channel.CreateBounded<byte[]>(MostWaiting);
    private readonly HashSet<int> _unknown = [];
    private string[] _routes = [];
    private long _lastHeard;

    public GatewayLink(Socket socket, World world)
    {
        socket.NoDelay = true;
        _socket = socket;
        _world = world;
        _lastHeard = TimeProvider.System.GetTimestamp();
        Session = new Session(Send, Close);
    }

    public Session Session { get; }

    public bool IsSilent
    {
        get
        {
            TimeSpan silence = TimeProvider.System.GetElapsedTime(Interlocked.Read(ref _lastHeard));
            return silence > (_routes.Length == 0 ? _world.Settings.PatienceForHandshake : _world.Settings.Heartbeat * BeatsMissed);
        }
    }

    public async Task Run()
    {
        Task writing = WriteAll();
        PipeReader reader = PipeReader.Create(new NetworkStream(_socket));
        byte[] length = new byte[4];
        while (true)
        {
            if (!await Fill(reader, length).ConfigureAwait(false)) break;
            uint count = BinaryPrimitives.ReadUInt32BigEndian(length);
            if (count == 0) continue;
            if (count > LargestFrame) throw new InvalidDataException($"a frame of {count} bytes");
            byte[] frame = new byte[count];
            if (!await Fill(reader, frame).ConfigureAwait(false)) break;
            Interlocked.Exchange(ref _lastHeard, TimeProvider.System.GetTimestamp());
            Take(frame);
        }
        _sending.Writer.TryComplete();
        await writing.ConfigureAwait(false);
    }

    public void Close() => _socket.Dispose();

    public void Dispose()
    {
        _sending.Writer.TryComplete();
        _socket.Dispose();
    }

    private static async ValueTask<bool> Fill(PipeReader reader, byte[] into)
    {
        ReadResult read = await reader.ReadAtLeastAsync(into.Length).ConfigureAwait(false);
        if (read.Buffer.Length < into.Length) return false;
        var part = read.Buffer.Slice(0, into.Length);
        System.Buffers.BuffersExtensions.CopyTo(part, into);
        reader.AdvanceTo(part.End);
        return true;
    }

    private void Take(byte[] frame)
    {
        switch (frame[0])
        {
            case Handshake:
                ShakeHands();
                break;
            case Heartbeat:
                Enqueue(_beat);
                break;
            case Data when frame.Length < 3:
                throw new InvalidDataException("a message without a route");
            case Data:
                TakeMessage(BinaryPrimitives.ReadUInt16BigEndian(frame.AsSpan(1)), frame.AsSpan(3));
                break;
        }
    }

    private void TakeMessage(int index, ReadOnlySpan<byte> body)
    {
        if (index >= _routes.Length)
        {
            if (_unknown.Add(index)) Log.Warning($"A client uses route {index}, which there is not");
            return;
        }
        lock (_world.Gate) _world.Answer(Session, _routes[index], body);
    }

    private void ShakeHands()
    {
        string[] order = [.. Routes.All];
        if (_world.Settings.ShufflesRoutes) Random.Shared.Shuffle(order.AsSpan(Routes.LastingCount));
        _routes = order;
        byte[] answer = System.Text.Encoding.UTF8.GetBytes(Json.Write(new { heartbeat = _world.Settings.Heartbeat.TotalSeconds, route = order }));
        Enqueue(Frame(Handshake, answer));
    }

    private void Send(string route, byte[] body)
    {
        int index = Array.IndexOf(_routes, route);
        if (index < 0) throw new InvalidOperationException($"There is no route {route}");
        Enqueue(Frame(Data, [(byte)(index >> 8), (byte)index, .. body]));
    }

    private static byte[] Frame(byte type, byte[] content)
    {
        byte[] frame = new byte[5 + content.Length];
        BinaryPrimitives.WriteInt32BigEndian(frame, content.Length + 1);
        frame[4] = type;
        content.CopyTo(frame, 5);
        return frame;
    }

    /// <summary>A client that doesn't read must not fill the memory.</summary>
    private void Enqueue(byte[] frame)
    {
        if (!_sending.Writer.TryWrite(frame)) Close();
    }

    private async Task WriteAll()
    {
        try
        {
            await foreach (byte[] frame in _sending.Reader.ReadAllAsync().ConfigureAwait(false))
            {
                for (int sent = 0; sent < frame.Length;) sent += await _socket.SendAsync(frame.AsMemory(sent)).ConfigureAwait(false);
            }
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
        {
            Close();
        }
    }
}
