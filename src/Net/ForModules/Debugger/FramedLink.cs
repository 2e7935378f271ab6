/*
 * Carries byte messages over a TCP connection, each after a four-byte big-endian length. Compose
 * and TryTakeApart handle the inside of a message: a little-endian command number, then the
 * content. Several threads may call Send, but a link needs a single Read loop, as two would take
 * bytes from each other. The link owns the connection and closes it when disposed.
 */
using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;

namespace Valley.Net;

/// <summary>
/// Whole messages over one connection, each with its length before it. A message of the debugger begins with the
/// number of its command.
/// </summary>
internal sealed class FramedLink(TcpClient connection) : IDisposable
{
    /// <summary>
    /// The limit includes the command number, which leaves 16380 bytes for the content.
    /// </summary>
    private const int LongestMessage = 16384, IdLength = sizeof(int);

    private readonly Lock _writing = new();

    public bool IsConnected => connection.Connected;

    public static byte[] Compose(int id, ReadOnlySpan<byte> content)
    {
        byte[] message = new byte[IdLength + content.Length];
        // Command 5 with the text "ok" becomes 05 00 00 00 6F 6B, and Send puts 00 00 00 06 before
        // it.
        BinaryPrimitives.WriteInt32LittleEndian(message, id);
        content.CopyTo(message.AsSpan(IdLength));
        return message;
    }

    public static byte[] Compose(int id, string content) => Compose(id, Encoding.UTF8.GetBytes(content));

    /// <returns>False for a message without a number.</returns>
    public static bool TryTakeApart(byte[] message, out int id, out byte[] content)
    {
        // Four bytes are enough and give empty content.
        bool isWhole = message.Length >= IdLength;
        id = isWhole ? BinaryPrimitives.ReadInt32LittleEndian(message) : 0;
        content = isWhole ? message[IdLength..] : [];
        return isWhole;
    }

    public void Send(byte[] message)
    {
        if (message.Length > LongestMessage) throw new ArgumentException($"{message.Length} bytes are too many for one message");
        byte[] length = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(length, message.Length);
        // Length and message are two writes; bytes of another thread between them would be read as
        // part of the message.
        lock (_writing)
        {
            connection.GetStream().Write(length);
            connection.GetStream().Write(message);
        }
    }

    /// <summary>Hands on every message until the other side leaves.</summary>
    public async Task Read(Action<byte[]> handle)
    {
        byte[] length = new byte[sizeof(int)];
        try
        {
            NetworkStream stream = connection.GetStream();
            while (true)
            {
                // When the other side closes, this throws an EndOfStreamException, which is an
                // IOException and ends the loop through the catch below.
                await stream.ReadExactlyAsync(length);
                int count = BinaryPrimitives.ReadInt32BigEndian(length);
                // After an impossible length the start of the next message can't be found, so
                // reading ends. Zero is allowed and hands on an empty array.
                if (count is < 0 or > LongestMessage) return;
                byte[] message = new byte[count];
                await stream.ReadExactlyAsync(message);
                handle(message);
            }
        }
        catch (Exception fault) when (fault is IOException or ObjectDisposedException or InvalidOperationException) { }
    }

    public void Dispose() => connection.Dispose();
}
