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

    private static readonly byte[] Beat = [0, 0, 0, 1, Heartbeat];

    private readonly Socket socket;
    private readonly World world;
    private readonly Channel<byte[]> sending = Channel.CreateBounded<byte[]>(MostWaiting);
    private readonly HashSet<int> unknown = [];
    private string[] routes = [];
    private long lastHeard;

    public GatewayLink(Socket socket, World world)
    {
        socket.NoDelay = true;
        this.socket = socket;
        this.world = world;
        lastHeard = TimeProvider.System.GetTimestamp();
        Session = new Session(Send, Close);
    }

    public Session Session { get; }

    public bool IsSilent
    {
        get
        {
            TimeSpan silence = TimeProvider.System.GetElapsedTime(Interlocked.Read(ref lastHeard));
            return silence > (routes.Length == 0 ? world.Settings.PatienceForHandshake : world.Settings.Heartbeat * BeatsMissed);
        }
    }

    public async Task Run()
    {
        Task writing = WriteAll();
        PipeReader reader = PipeReader.Create(new NetworkStream(socket));
        byte[] length = new byte[4];
        while (true)
        {
            if (!await Fill(reader, length).ConfigureAwait(false)) break;
            uint count = BinaryPrimitives.ReadUInt32BigEndian(length);
            if (count == 0) continue;
            if (count > LargestFrame) throw new InvalidDataException($"a frame of {count} bytes");
            byte[] frame = new byte[count];
            if (!await Fill(reader, frame).ConfigureAwait(false)) break;
            Interlocked.Exchange(ref lastHeard, TimeProvider.System.GetTimestamp());
            Take(frame);
        }
        sending.Writer.TryComplete();
        await writing.ConfigureAwait(false);
    }

    public void Close() => socket.Dispose();

    public void Dispose()
    {
        sending.Writer.TryComplete();
        socket.Dispose();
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
                Enqueue(Beat);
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
        if (index >= routes.Length)
        {
            if (unknown.Add(index)) Log.Warning($"A client uses route {index}, which there is not");
            return;
        }
        lock (world.Gate) world.Answer(Session, routes[index], body);
    }

    private void ShakeHands()
    {
        string[] order = [.. Routes.All];
        if (world.Settings.ShufflesRoutes) Random.Shared.Shuffle(order.AsSpan(Routes.LastingCount));
        routes = order;
        byte[] answer = System.Text.Encoding.UTF8.GetBytes(Json.Write(new { heartbeat = world.Settings.Heartbeat.TotalSeconds, route = order }));
        Enqueue(Frame(Handshake, answer));
    }

    private void Send(string route, byte[] body)
    {
        int index = Array.IndexOf(routes, route);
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
        if (!sending.Writer.TryWrite(frame)) Close();
    }

    private async Task WriteAll()
    {
        try
        {
            await foreach (byte[] frame in sending.Reader.ReadAllAsync().ConfigureAwait(false))
            {
                for (int sent = 0; sent < frame.Length;) sent += await socket.SendAsync(frame.AsMemory(sent)).ConfigureAwait(false);
            }
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException)
        {
            Close();
        }
    }
}
