/*
 * Lets a test play one player directly against a World, with no gateway between them. The
 * constructor finds or registers the account and enters the game; after that Send passes a request
 * to World.Answer, and Ask also reads the reply. What the session is told lands in _heard, which
 * Send empties first, so Routes and Push see what has come since the last request or Forget.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Servers;

namespace Valley.Tests.LocalServer;

/// <summary>A client without sockets: it asks and keeps what it is told.</summary>
internal sealed class TestClient
{
    private readonly World _world;
    private readonly List<(string Route, byte[] Body)> _heard = [];

    public TestClient(World world, string name, int token = 7)
    {
        _world = world;
        Session = new Session((route, body) => _heard.Add((route, body)));
        Player = world.Players.FindByName(name) ?? world.Entry.Register(name, "secret");
        // Set before entering, because the request for the record has to carry the token that the
        // player has.
        Player.Token = token;
        Record = Ask<s2c_connector_main_enter>(new c2s_connector_main_enter { Uid = Player.Uid, Token = Player.Token });
        _heard.Clear();
    }

    public Session Session { get; }

    public Player Player { get; }

    public s2c_connector_main_enter Record { get; }

    public IEnumerable<string> Routes => _heard.Select(message => message.Route);

    public void Send(IMessage request)
    {
        _heard.Clear();
        _world.Answer(Session, MessageRoute.Of(request), request.ToByteArray());
        WaitForAnswers();
    }

    /// <summary>Where accounts are kept they come later.</summary>
    public void WaitForAnswers()
    {
        using ManualResetEventSlim isSaved = new();
        // The work is empty; what counts is the second callback, which ends the wait.
        _world.Do(() => { }, isSaved.Set);
        isSaved.Wait();
    }

    /// <summary>The reply must come first.</summary>
    public T Ask<T>(IMessage request) where T : IMessage<T>, new()
    {
        Send(request);
        Assert.Equal(MessageRoute.Of(request), _heard[0].Route);
        return Read<T>(_heard[0].Body);
    }

    /// <summary>The last push of this kind.</summary>
    public T Push<T>() where T : IMessage<T>, new()
    {
        string route = MessageRoute.OfPush(typeof(T).Name);
        // Throws when no such push has come since the list was last emptied.
        return Read<T>(_heard.Last(message => message.Route == route).Body);
    }

    public void Forget() => _heard.Clear();

    private static T Read<T>(byte[] body) where T : IMessage<T>, new() => new MessageParser<T>(() => new T()).ParseFrom(body);
}
