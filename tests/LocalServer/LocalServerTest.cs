/*
 * Starts a local server for the test at hand and drives its account, file and gateway ports over
 * loopback sockets. The usual path is Post, whose JSON answer holds uid, token, host and port,
 * then Connect, which opens the gateway named there, then Ask, which sends a protobuf message and
 * waits for the reply. Gateway callbacks are run by ReadTcpMsg, which Wait calls in a loop, so a
 * test that expects something from the gateway has to go through Wait. xUnit builds a new instance
 * for each test case, so the server, the links and the name "anna" start afresh.
 */
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using CsMsg;
using Google.Protobuf;
using Valley.Foundation;
using Valley.Net;
using Valley.Servers;
using HttpClient = System.Net.Http.HttpClient;

namespace Valley.Tests.LocalServer;

/// <summary>The whole way over real sockets, with the client's own side of the gateway.</summary>
public sealed class LocalServerTest : IDisposable
{
    /// <summary>
    /// Upper bound for a single wait, so that a server that stays silent fails the test instead of
    /// hanging it.
    /// </summary>
    private static readonly TimeSpan _patience = TimeSpan.FromSeconds(20);

    /// <summary>
    /// The settings name no ports, so the tests read them back from the server's properties.
    /// </summary>
    private readonly Servers.LocalServer _server = Servers.LocalServer.Start(new ServerSettings { Content = BuiltContent.Folder, EmptySeats = EmptySeats.Idle });
    private readonly HttpClient _http = new();
    private readonly SocketClient _gateway = new();

    public void Dispose()
    {
        _gateway.DisConnect();
        _http.Dispose();
        _server.Dispose();
    }

    /// <summary>
    /// One name goes through four states: unknown (1001), registered (0), taken even when written
    /// "Anna" (1002), and logged in. The uid and token of that last answer are what the gateway
    /// accepts.
    /// </summary>
    [Fact]
    public void A_new_player_registers_logs_in_and_gets_his_record()
    {
        Assert.Equal(1001, (int?)Post("/client/login/login", "anna", "secret")["code"]);
        Assert.Equal(0, (int?)Post("/client/login/register", "anna", "secret")["code"]);
        Assert.Equal(1002, (int?)Post("/client/login/register", "Anna", "other")["code"]);
        JsonObject login = Post("/client/login/login", "anna", "secret");
        Connect(login);

        s2c_connector_main_enter reply = Ask<s2c_connector_main_enter>(new c2s_connector_main_enter { Uid = (int)login["uid"]!, Token = (int)login["token"]! });

        Assert.Equal(0, reply.Code);
        Assert.Contains(reply.Role.Heros, hero => hero.HeroId == reply.Role.HeroId);
        Assert.Equal([0, 0], reply.Role.WinInfo.MapMain);
    }

    /// <summary>
    /// All 130 requests go out before the first answer is read. Together the answers must take at
    /// least a second, which on loopback shows that the server holds them back on purpose.
    /// </summary>
    [Fact]
    public void Whoever_asks_without_end_gets_his_answers_so_slowly_that_nobody_else_waits()
    {
        const int Many = 130;
        Connect(Post("/client/login/register", "anna", "secret"));
        int answered = 0;
        long start = TimeProvider.System.GetTimestamp();
        for (int i = 0; i < Many; i++) _gateway.Request("connector.main.getTime", [], _ => answered++);
        Wait(() => answered == Many);
        Assert.InRange(TimeProvider.System.GetElapsedTime(start), TimeSpan.FromSeconds(1), _patience);
    }

    /// <summary>
    /// Two more servers want the ports of the running one. Neither may start while it lives, one of
    /// them must once it is gone, and the other goes on waiting until isGivenUp is set.
    /// </summary>
    [Fact]
    public async Task The_server_of_a_second_game_takes_the_place_of_the_first()
    {
        CancellationToken cancelled = TestContext.Current.CancellationToken;
        // Somebody is connected, and looks for the next server where this one was.
        Connect(Post("/client/login/register", "anna", "secret"));
        string accounts = Directory.CreateTempSubdirectory("valley-accounts").FullName;
        ServerSettings settings = new() { Content = BuiltContent.Folder, Accounts = accounts, AccountPort = _server.AccountPort, GatewayPort = _server.GatewayPort };
        using ManualResetEventSlim isGivenUp = new();
        // StartInTurn holds its caller until it has the ports or is given up, hence a task for
        // each call. The token only keeps a task from starting; a call under way ends through
        // isGivenUp.
        Task<Servers.LocalServer?> second = Task.Run(() => Servers.LocalServer.StartInTurn(settings, isGivenUp), cancelled);
        Task<Servers.LocalServer?> third = Task.Run(() => Servers.LocalServer.StartInTurn(settings, isGivenUp), cancelled);
        await Task.Delay(100, cancelled);
        Assert.False(second.IsCompleted || third.IsCompleted);

        // Frees both ports. The Dispose of this class calls it again at the end, so the server has
        // to bear being disposed twice.
        _server.Dispose();

        Task<Servers.LocalServer?> next = await Task.WhenAny(second, third).WaitAsync(_patience, cancelled);
        using (Servers.LocalServer? server = await next)
        {
            Assert.Equal((settings.AccountPort, settings.GatewayPort), (server?.AccountPort, server?.GatewayPort));
            // Set while the winner still holds the ports, so the other call cannot start a server
            // and has to return null.
            isGivenUp.Set();
            Assert.Null(await (next == second ? third : second).WaitAsync(_patience, cancelled));
        }
        // Comes after the using block, which has ended the server that was given this folder.
        Directory.Delete(accounts, recursive: true);
    }

    [Fact]
    public void A_program_that_listens_on_another_address_keeps_no_server_waiting()
    {
        // A Mac has only the first of its own addresses.
        if (OperatingSystem.IsMacOS()) return;
        using TcpListener other = new(IPAddress.Parse("127.0.0.2"), 0);
        other.Start();
        // Port 0 leaves the choice to the system, so the real number is known only after Start.
        int port = ((IPEndPoint)other.LocalEndpoint).Port;
        using ManualResetEventSlim isGivenUp = new();
        using Timer giveUp = new(_ => isGivenUp.Set(), null, _patience, Timeout.InfiniteTimeSpan);
        using Servers.LocalServer? server = Servers.LocalServer.StartInTurn(new ServerSettings { Content = BuiltContent.Folder, AccountPort = port }, isGivenUp);
        Assert.Equal(port, server?.AccountPort);
    }

    /// <summary>
    /// The link itself opens for anybody; the refusal is an ordinary reply with a code and without
    /// a Role.
    /// </summary>
    [Fact]
    public void A_wrong_token_does_not_open_the_gateway()
    {
        JsonObject login = Post("/client/login/register", "anna", "secret");
        Connect(login);

        s2c_connector_main_enter reply = Ask<s2c_connector_main_enter>(new c2s_connector_main_enter { Uid = (int)login["uid"]!, Token = 7 });

        Assert.Equal(1012, reply.Code);
        Assert.Null(reply.Role);
    }

    [Fact]
    public void Whoever_opens_links_without_end_loses_his_own_and_keeps_nobody_out()
    {
        // The constructor connects before it returns, so links[0] is the oldest link and all 300
        // are there before the player comes.
        List<TcpClient> links = [.. Enumerable.Range(0, 300).Select(_ => new TcpClient("127.0.0.1", _server.GatewayPort))];

        Connect(Post("/client/login/register", "anna", "secret"));

        // Sooner than the server ends a link on which nobody speaks.
        Assert.True(links[0].Client.Poll(TimeSpan.FromSeconds(5), SelectMode.SelectRead));
        links.ForEach(link => link.Dispose());
    }

    /// <summary>
    /// One client sends nothing, the other a request line without the empty line that ends the
    /// headers. Poll also reports a closed link as readable, so true means that the server has
    /// answered or hung up.
    /// </summary>
    [Fact]
    public void Whoever_says_nothing_on_a_web_port_or_does_not_come_to_an_end_soon_makes_way_for_others()
    {
        using TcpClient silent = new("127.0.0.1", _server.AccountPort), slow = new("127.0.0.1", _server.AccountPort);
        slow.Client.Send("POST /client/login/login HTTP/1.1\r\n"u8);

        Assert.All([silent, slow], link => Assert.True(link.Client.Poll(_patience, SelectMode.SelectRead)));
    }

    /// <summary>
    /// HttpClient folds a plain "../" before it sends, so the slash is written as %2F to bring the
    /// step upwards to the server unchanged.
    /// </summary>
    [Theory]
    [InlineData("/GameConfig.json", 200)]
    [InlineData("//_VersionConfig.json", 200)]
    [InlineData("//Art/Config.json", 200)]
    [InlineData("/Windows/Local.db", 200)]
    [InlineData("/Art/..%2FLocal.db", 404)]
    [InlineData("/packed.json", 404)]
    public async Task The_file_server_gives_what_was_packed_and_nothing_else(string path, int status)
    {
        HttpResponseMessage answer = await _http.GetAsync($"http://127.0.0.1:{_server.FilePort}{path}", TestContext.Current.CancellationToken);

        Assert.Equal(status, (int)answer.StatusCode);
    }

    /// <summary>
    /// One clip fits, one is too long, and a short one names a foreign page in Origin, as browsers
    /// do for requests across sites. A refused clip must not be stored either, so asking for it
    /// afterwards gives 404.
    /// </summary>
    [Theory]
    [InlineData(900_000, null, 200)]
    [InlineData(2_000_000, null, 400)]
    [InlineData(3, "http://elsewhere.example", 400)]
    public async Task Half_a_minute_of_a_players_voice_comes_back_by_its_name_and_nothing_else_is_kept(int length, string? page, int status)
    {
        byte[] clip = new byte[length];
        // The other bytes are zero, so a buffer of the right length that was not filled to its end
        // does not compare equal.
        clip[^1] = 7;
        using HttpRequestMessage upload = new(HttpMethod.Post, $"http://127.0.0.1:{_server.FilePort}/FileHandler.Upload")
        {
            Content = new MultipartFormDataContent { { new StringContent("clip-1"), "fileName" }, { new ByteArrayContent(clip), "file", "clip-1.wav" } },
        };
        // The headers go first and the body follows when the server agrees or a short wait is
        // over. So a refusal can arrive as a status, where a server that hangs up amid two million
        // bytes could make SendAsync throw.
        upload.Headers.ExpectContinue = true;
        if (page is not null) upload.Headers.Add("Origin", page);

        Assert.Equal(status, (int)(await _http.SendAsync(upload, TestContext.Current.CancellationToken)).StatusCode);

        // The clip is found by the form field fileName, not by clip-1.wav, the name of the file
        // part.
        HttpResponseMessage kept = await _http.GetAsync($"http://127.0.0.1:{_server.FilePort}/files/clip-1", TestContext.Current.CancellationToken);
        if (status == 200) Assert.Equal(clip, await kept.Content.ReadAsByteArrayAsync(TestContext.Current.CancellationToken));
        else Assert.Equal(404, (int)kept.StatusCode);
    }

    /// <summary>
    /// The HTTP status is not looked at: callers judge by the field "code" of the JSON answer.
    /// </summary>
    private JsonObject Post(string path, string name, string password)
    {
        using DES cipher = DES.Create();
        // DES takes a key of exactly 8 bytes; a text of another length throws here.
        cipher.Key = Encoding.UTF8.GetBytes(Keys.Application);
        // Padding fills the last block: the 6 bytes of "secret" become 8 and go out as 16 hex
        // digits. The IV has to be the same text as the field iv below.
        string secret = Convert.ToHexString(cipher.EncryptCbc(Encoding.UTF8.GetBytes(password), "12345678"u8));
        using HttpRequestMessage request = new(HttpMethod.Post, $"http://127.0.0.1:{_server.AccountPort}{path}");
        request.Headers.Add("sKey", Keys.Access);
        request.Content = new StringContent(Json.Write(new { username = name, password = secret, iv = "12345678", channelId = 0 }), Encoding.UTF8, "application/json");
        using HttpResponseMessage answer = _http.Send(request);
        using StreamReader text = new(answer.Content.ReadAsStream());
        return JsonNode.Parse(text.ReadToEnd())!.AsObject();
    }

    /// <summary>
    /// Takes the answer to a login or to a registration, since both carry host and port. OnOpen is
    /// set first so that the opening cannot be missed.
    /// </summary>
    private void Connect(JsonObject login)
    {
        bool isOpen = false;
        _gateway.OnOpen(() => isOpen = true);
        _gateway.Connect((string)login["host"]!, (int)login["port"]!);
        Wait(() => isOpen);
    }

    private T Ask<T>(IMessage request) where T : class, IMessage<T>, new()
    {
        T? reply = null;
        _gateway.Request(MessageRoute.Of(request), request.ToByteArray(), body => reply = new MessageParser<T>(() => new T()).ParseFrom(body));
        Wait(() => reply is not null);
        return reply!;
    }

    /// <summary>
    /// Plays the part of the game's frame loop. Yield leaves the processor to the server's threads,
    /// which run in this same process.
    /// </summary>
    private void Wait(Func<bool> isDone)
    {
        long start = TimeProvider.System.GetTimestamp();
        while (!isDone())
        {
            Assert.True(TimeProvider.System.GetElapsedTime(start) < _patience, "The server doesn't answer");
            _gateway.ReadTcpMsg();
            Thread.Yield();
        }
    }
}
