/*
 * Tests SocketClient and UdpConnection against a server that the test plays byte by byte. A TCP
 * frame is a four-byte length, high byte first, and a body whose first byte is its kind: 1 a
 * message, 2 the handshake, 3 a sign of life. A message goes on with two bytes for the place of
 * its route in the handshake's list. Connect shakes hands, Send and Receive act for the gateway,
 * and PlayUntil calls ReadTcpMsg, through which the client reports what came.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Valley.Net;

namespace Valley.Tests.Net;

/// <summary>Real sockets on the loopback address, against a gateway that the test plays itself.</summary>
public sealed class SocketClientTests : IDisposable
{
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(10);

    private readonly TcpListener _gateway = new(IPAddress.Loopback, 0);
    private readonly SocketClient _client = new();
    private readonly List<string> _events = [];
    /// <summary>
    /// The gateway's end of the connection. It stays null in tests that accept none, which is why
    /// Dispose asks first.
    /// </summary>
    private Socket _link = null!;

    public SocketClientTests() => _gateway.Start();

    public void Dispose()
    {
        _client.DisConnect();
        _link?.Dispose();
        _gateway.Dispose();
    }

    /// <summary>
    /// The client speaks first, with an empty frame of kind 2, and counts as open only after the
    /// answer. A heartbeat of 0 keeps signs of life out of the bytes that the tests compare.
    /// </summary>
    private void Connect(string handshake = """{"heartbeat":0,"route":["a.first","b.second"]}""")
    {
        _client.OnOpen(() => _events.Add("open"));
        _client.OnClose(() => _events.Add("close"));
        _client.Connect("127.0.0.1", ((IPEndPoint)_gateway.LocalEndpoint).Port);
        _link = _gateway.AcceptSocket();
        Assert.Equal([0, 0, 0, 1, 2], Receive(5));
        Send([2, .. Encoding.UTF8.GetBytes(handshake)]);
    }

    /// <summary>
    /// The length fills only the two low bytes, so a frame may have up to 65,535 bytes: 60,003 goes
    /// out as 0, 0, 0xEA, 0x63. The size of a piece is rounded up: 5 bytes and their prefix in 9
    /// pieces give single bytes.
    /// </summary>
    private void Send(byte[] frame, int pieces = 1)
    {
        byte[] all = [0, 0, (byte)(frame.Length >> 8), (byte)frame.Length, .. frame];
        foreach (byte[] piece in all.Chunk((all.Length + pieces - 1) / pieces)) _link.Send(piece);
    }

    private byte[] Receive(int count)
    {
        byte[] bytes = new byte[count];
        _link.ReceiveTimeout = (int)_patience.TotalMilliseconds;
        // TCP may hand over fewer bytes than asked for, so it reads on until the count is full.
        for (int read = 0; read < count;) read += _link.Receive(bytes, read, count - read, SocketFlags.None);
        return bytes;
    }

    /// <summary>Plays rendered frames until something has happened.</summary>
    private void PlayUntil(Func<bool> holds)
    {
        DateTime end = DateTime.UtcNow + _patience;
        // Conditions may ask for an exact count, because one call of ReadTcpMsg runs one message
        // and so does not jump past it.
        while (!holds() && DateTime.UtcNow < end)
        {
            _client.ReadTcpMsg();
            Thread.Yield();
        }
        Assert.True(holds());
    }

    [Fact]
    public void Requests_and_answers_travel_by_the_numbers_of_the_handshake()
    {
        // No link exists yet, so this message must vanish: neither the greeting that Connect reads
        // nor the nine bytes below may contain it.
        _client.SendMsg("b.second", [9]);
        Connect();
        PlayUntil(() => _events.Contains("open"));
        List<byte[]> answers = [];
        _client.AddHandler("b.second", body => answers.Add(body!));
        _client.SendMsg("b.second", [7, 8]);
        Assert.Equal([0, 0, 0, 5, 1, 0, 1, 7, 8], Receive(9));

        // Cut into single bytes, then empty frames and two messages at once.
        Send([1, 0, 1, 5, 6], pieces: 9);
        // An empty frame, then a message with an empty body, then one with the body 3. The empty
        // body must reach the handler as an empty array, not be left out.
        _link.Send([0, 0, 0, 0, 0, 0, 0, 3, 1, 0, 1, 0, 0, 0, 4, 1, 0, 1, 3]);
        PlayUntil(() => answers.Count == 3);
        Assert.Equal([[5, 6], [], [3]], answers);
    }

    /// <summary>
    /// Answers carry a route but no number of their request, so they are dealt out in the order of
    /// asking: 1 to the first, 2 to the second. The lasting handler gets neither. When the link
    /// ends, the third request gets null, which shows as "third ".
    /// </summary>
    [Fact]
    public void Each_of_two_requests_under_way_gets_its_own_answer_and_a_lost_link_ends_the_rest()
    {
        Connect();
        PlayUntil(() => _events.Contains("open"));
        List<string> answers = [];
        _client.AddHandler("b.second", _ => answers.Add("unasked"));
        foreach (string name in (string[])["first", "second", "third"]) _client.Request("b.second", [], body => answers.Add($"{name} {body?[0]}"));
        foreach (byte body in (byte[])[1, 2]) Send([1, 0, 1, body]);
        PlayUntil(() => answers.Count == 2);
        // Asked while the close is being told, with no link left; this request must end with null
        // as well.
        _client.OnClose(() => _client.Request("b.second", [], body => answers.Add($"late {body?[0]}")));
        _link.Close();
        PlayUntil(() => answers.Count == 4);
        Assert.Equal(["first 1", "second 2", "third ", "late "], answers);
    }

    [Fact]
    public void Pushes_keep_their_handlers_when_the_next_link_numbers_the_routes_otherwise()
    {
        Connect();
        PlayUntil(() => _events.Contains("open"));
        List<byte> heard = [];
        _client.AddHandler("b.second", body => heard.Add(body![0]));
        Connect("""{"heartbeat":0,"route":["b.second","a.first"]}""");
        PlayUntil(() => _events.Count == 2);
        // Number 1 was b.second on the first link and is a.first now. If handlers were kept by
        // number, this 5 would be heard instead of the 6.
        Send([1, 0, 1, 5]);
        Send([1, 0, 0, 6]);
        PlayUntil(() => heard.Count > 0);
        Assert.Equal([6], heard);
    }

    /// <summary>The routes of the last link are still known, but a socket that connects would hold whoever sends.</summary>
    [Fact]
    public void Nothing_is_sent_before_hands_are_shaken_anew()
    {
        Connect();
        PlayUntil(() => _events.Count == 1);
        _client.Connect("127.0.0.1", ((IPEndPoint)_gateway.LocalEndpoint).Port);
        _link.Dispose();
        _link = _gateway.AcceptSocket();
        Assert.Equal([0, 0, 0, 1, 2], Receive(5));
        // The hands are not shaken yet, so this is dropped; the eight bytes read at the end hold
        // only the later message with 7.
        _client.SendMsg("a.first", [9]);
        Send([2, .. """{"heartbeat":0,"route":["a.first"]}"""u8]);
        PlayUntil(() => _events.Count == 2);
        _client.SendMsg("a.first", [7]);
        Assert.Equal([0, 0, 0, 4, 1, 0, 0, 7], Receive(8));
    }

    [Fact]
    public void A_gateway_that_shakes_no_hands_is_given_up()
    {
        _client.PatienceForHandshake = TimeSpan.FromMilliseconds(50);
        _client.OnClose(() => _events.Add("no handshake"));
        // Nobody accepts the connection, but the listener's backlog completes it, so the client
        // has a link on which nothing ever comes.
        _client.Connect("127.0.0.1", ((IPEndPoint)_gateway.LocalEndpoint).Port);
        PlayUntil(() => _events.Contains("no handshake"));
    }

    /// <summary>
    /// The first request runs out of patience after 50 ms and gets null. The second, on the same
    /// route, must get 8 in both cases: when the late 7 comes before it and when the first answer
    /// never comes. The request for 9 then shows that answers and requests are in step again.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_late_answer_goes_to_nobody_else_and_a_missing_one_ends_only_the_wait_for_it(bool isLate)
    {
        Connect();
        PlayUntil(() => _events.Contains("open"));
        _client.PatienceForAnswers = TimeSpan.FromMilliseconds(50);
        _client.Request("a.first", [], body => _events.Add(body is null ? "no answer" : "answer"));
        PlayUntil(() => _events.Count == 2);
        _client.PatienceForAnswers = TimeSpan.FromSeconds(1);
        _client.Request("a.first", [], body => _events.Add($"answer {body?[0]}"));
        if (isLate) Send([1, 0, 0, 7]);
        Send([1, 0, 0, 8]);
        PlayUntil(() => _events.Count == 3);
        Assert.Equal(["open", "no answer", "answer 8"], _events);
        _client.Request("a.first", [], body => _events.Add($"answer {body?[0]}"));
        Send([1, 0, 0, 9]);
        PlayUntil(() => _events.Count == 4);
        Assert.Equal("answer 9", _events[3]);
    }

    /// <summary>
    /// Nothing is read while the messages pile up. The first case is 32,770 frames of 7 bytes,
    /// about 229 kB, so the number of messages is what ends it; the second is only 551 frames but
    /// about 33 MB, so there it is the size.
    /// </summary>
    [Theory]
    [InlineData(0, 32_770)]
    [InlineData(60_000, 551)]
    public void A_gateway_that_says_more_than_anybody_can_read_is_given_up(int length, int count)
    {
        Connect();
        PlayUntil(() => _events.Contains("open"));
        byte[] message = [1, 0, 1, .. new byte[length]];
        for (int i = 0; i < count; i++) Send(message);
        // The client must hang up before any frame is played, so the limit works without
        // ReadTcpMsg.
        Assert.True(_link.Poll(_patience, SelectMode.SelectRead));
        PlayUntil(() => _events.Contains("close"));
    }

    [Fact]
    public void One_frame_runs_one_message()
    {
        Connect();
        PlayUntil(() => _events.Count == 1);
        int count = 0;
        _client.AddHandler("a.first", _ => count++);
        for (int i = 0; i < 3; i++) Send([1, 0, 0]);
        // If one call ran all three messages, the count would jump from 0 to 3 and this wait would
        // fail.
        PlayUntil(() => count == 1);
        Assert.Equal(1, count);
        PlayUntil(() => count == 3);
    }

    [Fact]
    public void A_closed_link_and_a_broken_length_are_told_once()
    {
        Connect();
        PlayUntil(() => _events.Count == 1);
        // As a length, 0xff000000 is negative when signed and over four billion when not. The
        // client has to close; the end of the link afterwards must not be told a second time.
        _link.Send([0xff, 0, 0, 0, 1]);
        PlayUntil(() => _events.Count == 2);
        _link.Dispose();
        for (int i = 0; i < 5; i++) _client.ReadTcpMsg();
        Assert.Equal(["open", "close"], _events);
    }

    [Fact]
    public void Signs_of_life_go_out_after_the_handshake()
    {
        Connect("""{"heartbeat":0.05,"route":["a.first"]}""");
        // ReadTcpMsg is not called here, so the signs have to go out without the frame loop.
        Assert.Equal([0, 0, 0, 1, 3, 0, 0, 0, 1, 3], Receive(10));
    }

    [Fact]
    public void Datagrams_count_only_when_they_come_from_the_server()
    {
        using UdpClient server = new(new IPEndPoint(IPAddress.Loopback, 0)), stranger = new(new IPEndPoint(IPAddress.Loopback, 0));
        using UdpConnection channel = new("127.0.0.1", ((IPEndPoint)server.Client.LocalEndPoint!).Port);
        using SemaphoreSlim arrived = new(0);
        byte[] last = [];
        channel.OnData = bytes =>
        {
            last = bytes;
            arrived.Release();
        };
        // The channel speaks first so that the server learns from Receive which port to answer.
        channel.Send([1, 2, 3]);
        IPEndPoint from = new(IPAddress.Any, 0);
        Assert.Equal([1, 2, 3], server.Receive(ref from));
        // The stranger's datagram and the empty one go before the real one. If either were let
        // through, it would release the semaphore first and could be found in last instead of 4,
        // 5.
        stranger.Send([6], 1, from);
        server.Send([], 0, from);
        server.Send([4, 5], 2, from);
        Assert.True(arrived.Wait(_patience, TestContext.Current.CancellationToken));
        Assert.Equal([4, 5], last);
    }
}
