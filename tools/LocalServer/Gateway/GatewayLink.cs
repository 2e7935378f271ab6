/*
 * Carries one client's messages between his socket and the world. Run reads one frame after
 * another and gives it to Take, which answers handshakes and heartbeats itself and passes messages
 * to the world under its gate. What the world writes comes back through Send. Whatever goes out is
 * queued by Enqueue and written by WriteAll alone, so that frames keep their order and never mix.
 * The handshake has to come first, as it fills the list that turns route numbers into names and
 * back.
 */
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
internal sealed class GatewayLink : ISessionLink, IDisposable
{
    private const byte Data = 1, Handshake = 2, Heartbeat = 3;
    private const int LargestFrame = 1 << 20;
    private const int MostWaiting = 4096;
    private const int BeatsMissed = 3;

    /// <summary>Requests. A client that has just come in asks for a dozen things, and nobody presses ten buttons a second.</summary>
    private const int MostAtOnce = 100, MostASecond = 25;

    /// <summary>
    /// The length counts the type but not its own four bytes, so a frame without content has length
    /// 1.
    /// </summary>
    private static readonly byte[] _beat = [0, 0, 0, 1, Heartbeat];

    private readonly Socket _socket;
    private readonly World _world;
    /// <summary>
    /// Due is the timestamp before which a frame is held back. When the queue is full, TryWrite
    /// fails at once instead of waiting.
    /// </summary>
    private readonly Channel<(byte[] Frame, long Due)> _sending = Channel.CreateBounded<(byte[], long)>(MostWaiting);
    /// <summary>
    /// Route numbers already warned of, so that each is logged once per link.
    /// </summary>
    private readonly HashSet<int> _unknown = [];
    /// <summary>
    /// Run waits here before it reads on, so past the first hundred a client is slowed to a frame
    /// every 40 ms.
    /// </summary>
    private readonly Pace _pace = new(MostAtOnce, MostASecond);
    private readonly long _opened = Now;
    private readonly TimeSpan? _lifetime;
    /// <summary>
    /// Empty until the handshake, which is also how IsSilent tells whether there has been one.
    /// </summary>
    private string[] _routes = [];
    private long _lastHeard = Now;
    private volatile bool _isSilent, _isLeaving;

    public GatewayLink(Socket socket, World world)
    {
        socket.NoDelay = true;
        _socket = socket;
        _world = world;
        _lifetime = world.Line.Lifetime();
        Session = new Session(Send, this);
    }

    public Session Session { get; }

    public bool IsSilent
    {
        get
        {
            TimeSpan silence = TimeProvider.System.GetElapsedTime(Interlocked.Read(ref _lastHeard));
            // A heartbeat of 10 seconds, for example, allows 30 seconds of silence once hands are
            // shaken.
            return silence > (_routes.Length == 0 ? _world.Settings.PatienceForHandshake : _world.Settings.Heartbeat * BeatsMissed);
        }
    }

    /// <summary>
    /// The socket stays open, but frames are dropped both ways. What is dropped doesn't count as
    /// heard, so IsSilent turns true in the end.
    /// </summary>
    private bool IsDeaf => _isSilent || _world.Line.IsSilent;

    private static long Now => TimeProvider.System.GetTimestamp();

    /// <summary>On a bad line a link doesn't last: it is cut, or nothing gets through any more.</summary>
    public void Break()
    {
        if (_isSilent || _lifetime is not { } lifetime || TimeProvider.System.GetElapsedTime(_opened) < lifetime) return;
        if (Random.Shared.Next(2) == 0) Close();
        else _isSilent = true;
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
            // Such a frame has not even a type, and Take reads the first byte unchecked.
            if (count == 0) continue;
            // Checked before the array is made, or four bytes from a client could claim gigabytes.
            if (count > LargestFrame) throw new InvalidDataException($"a frame of {count} bytes");
            byte[] frame = new byte[count];
            if (!await Fill(reader, frame).ConfigureAwait(false)) break;
            if (IsDeaf) continue;
            Interlocked.Exchange(ref _lastHeard, Now);
            // Whoever asks for more waits in his own line.
            await _pace.Wait().ConfigureAwait(false);
            Take(frame);
        }
        // Lets WriteAll send what is still queued and then end; without it the next line would
        // wait forever.
        _sending.Writer.TryComplete();
        await writing.ConfigureAwait(false);
    }

    public void Close() => _socket.Dispose();

    public void CloseAfterwards()
    {
        // Must come before the queue is completed: a later Enqueue would fail to write and close
        // the socket on the frames still waiting.
        _isLeaving = true;
        _sending.Writer.TryComplete();
    }

    public void Dispose()
    {
        _sending.Writer.TryComplete();
        _socket.Dispose();
    }

    private static async ValueTask<bool> Fill(PipeReader reader, byte[] into)
    {
        ReadResult read = await reader.ReadAtLeastAsync(into.Length).ConfigureAwait(false);
        // Fewer bytes than asked for come only when the client has ended the stream.
        if (read.Buffer.Length < into.Length) return false;
        System.Buffers.ReadOnlySequence<byte> part = read.Buffer.Slice(0, into.Length);
        System.Buffers.BuffersExtensions.CopyTo(part, into);
        // Uses up just this part; what was read beyond it stays buffered for the next call.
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
            // One byte of type and two of route are the least; the body may be empty.
            case Data when frame.Length < 3:
                throw new InvalidDataException("a message without a route");
            case Data:
                TakeMessage(BinaryPrimitives.ReadUInt16BigEndian(frame.AsSpan(1)), frame.AsSpan(3));
                break;
        }
    }

    private void TakeMessage(int index, ReadOnlySpan<byte> body)
    {
        // Before the handshake the list is empty, so every number ends here.
        if (index >= _routes.Length)
        {
            if (_unknown.Add(index)) Log.Warning($"A client uses route {index}, which there is not");
            return;
        }
        lock (_world.Gate) _world.Answer(Session, _routes[index], body);
    }

    private void ShakeHands()
    {
        // A copy, as the shuffle works in place and the list of all routes is shared.
        string[] order = [.. Routes.All];
        // No client may rely on the numbers that an earlier link has told.
        Random.Shared.Shuffle(order.AsSpan(Routes.DatagramCount));
        _routes = order;
        byte[] answer = System.Text.Encoding.UTF8.GetBytes(Json.Write(new { heartbeat = _world.Settings.Heartbeat.TotalSeconds, route = order }));
        Enqueue(Frame(Handshake, answer));
    }

    private void Send(string route, byte[] body)
    {
        int index = Array.IndexOf(_routes, route);
        if (index < 0) throw new InvalidOperationException($"There is no route {route}");
        // The route number goes high byte first, as Take reads it: 258 becomes 1, 2.
        Enqueue(Frame(Data, [(byte)(index >> 8), (byte)index, .. body]));
    }

    private static byte[] Frame(byte type, byte[] content)
    {
        // Four bytes of length and one of type: ten bytes of content make an array of 15 and a
        // length of 11.
        byte[] frame = new byte[5 + content.Length];
        BinaryPrimitives.WriteInt32BigEndian(frame, content.Length + 1);
        frame[4] = type;
        content.CopyTo(frame, 5);
        return frame;
    }

    /// <summary>A client that doesn't read must not fill the memory.</summary>
    private void Enqueue(byte[] frame)
    {
        long due = Now + (long)(_world.Line.Delay().TotalSeconds * TimeProvider.System.TimestampFrequency);
        if (!_isLeaving && !_sending.Writer.TryWrite((frame, due))) Close();
    }

    private async Task WriteAll()
    {
        try
        {
            await foreach ((byte[] frame, long due) in _sending.Reader.ReadAllAsync().ConfigureAwait(false))
            {
                // Frames leave in the order of the queue, so one that is due earlier still waits
                // for those before it.
                if (due > Now) await Task.Delay(TimeProvider.System.GetElapsedTime(Now, due)).ConfigureAwait(false);
                if (IsDeaf) continue;
                // A send may take only part of the frame, so it goes on from where the last one
                // stopped.
                for (int sent = 0; sent < frame.Length;) sent += await _socket.SendAsync(frame.AsMemory(sent)).ConfigureAwait(false);
            }
            // The client may still be writing; a socket that is closed now would take back what it has not read yet.
            _socket.Shutdown(SocketShutdown.Send);
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
        {
            Close();
        }
    }
}
