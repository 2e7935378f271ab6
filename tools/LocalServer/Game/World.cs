using Google.Protobuf;
using Valley.Foundation;

namespace Valley.Servers;

/// <summary>
/// The whole state of the game outside of its battles. It knows no sockets: what clients ask comes in through
/// <see cref="Answer"/>, what they are told goes out through their sessions. Whoever calls it holds <see cref="Gate"/>.
/// </summary>
internal sealed class World : IDisposable
{
    private readonly TimeProvider _time;
    private readonly Outbox _outbox;
    private readonly Feature[] _features;
    private readonly Dictionary<string, Handler> _handlers;
    private readonly Dictionary<string, Code> _refuseNext = [];
    private readonly HashSet<string> _cutNext = [];
    private readonly long _started;
    private int _lastSaved;
    private bool _isOver;

    public World(ServerSettings settings)
    {
        Settings = settings;
        Line = settings.Line;
        _time = settings.Time;
        _started = _time.GetTimestamp();
        Chance = settings.Seed is { } seed ? new Random(seed) : new Random();
        Accounts = settings.Accounts is { } folder ? new AccountStore(folder) : null;
        Tables = new GameTables(settings.Content);
        _outbox = new Outbox(Save);
        Players = new PlayerList(this, _outbox);
        Console = new GmConsole(this);
        _features =
        [
            Entry = new Entry(this), Wallet = new Wallet(this), Chests = new Chests(this), Belongings = new Belongings(this),
            Heroes = new Heroes(this), Pets = new Pets(this), Store = new Store(this), Offers = new Offers(this), Recharges = new Recharges(this),
            Trophies = new Trophies(this), Tasks = new Tasks(this), Pass = new Pass(this), Activities = new Activities(this), Deeds = new Deeds(this),
            Mailbox = new Mailbox(this), Friends = new Friends(this), Profile = new Profile(this), Notices = new Notices(this), PlayingTime = new PlayingTime(this),
            Teams = new Teams(this), Matching = new Matching(this), Battles = new Battles(this), Results = new Results(this),
        ];
        _handlers = _features.SelectMany(Handler.AllOf).ToDictionary(handler => handler.Route);
    }

    public Lock Gate { get; } = new();

    public ServerSettings Settings { get; }

    /// <summary>Read by the threads of all sockets.</summary>
    public Line Line { get; set; }

    public GameTables Tables { get; }

    /// <summary>None: all is forgotten with the server.</summary>
    public AccountStore? Accounts { get; }

    public PlayerList Players { get; }
    public Random Chance { get; }
    public int GatewayPort { get; set; }
    public int BattlePort { get; set; }

    public Entry Entry { get; }
    public Wallet Wallet { get; }
    public Chests Chests { get; }
    public Belongings Belongings { get; }
    public Heroes Heroes { get; }
    public Pets Pets { get; }
    public Store Store { get; }
    public Offers Offers { get; }
    public Recharges Recharges { get; }
    public Trophies Trophies { get; }
    public Tasks Tasks { get; }
    public Pass Pass { get; }
    public Activities Activities { get; }
    public Deeds Deeds { get; }
    public Mailbox Mailbox { get; }
    public Friends Friends { get; }
    public Profile Profile { get; }
    public Notices Notices { get; }
    public PlayingTime PlayingTime { get; }
    public Teams Teams { get; }
    public Matching Matching { get; }
    public Battles Battles { get; }
    public Results Results { get; }

    public GmConsole Console { get; }

    /// <summary>None: heroes of empty seats stand still.</summary>
    public IFighters? Fighters { get; set; }

    /// <summary>
    /// Moves the server's clock, so that midnights and the ends of trials can be tried. Clients count seconds in 32 bits, and
    /// need some of them for what lies ahead.
    /// </summary>
    public TimeSpan Shift
    {
        get;
        set
        {
            long then = _time.GetUtcNow().ToUnixTimeSeconds() + (long)value.TotalSeconds;
            Refusal.If(then < 0 || then > int.MaxValue - Seconds.PerDay * 365, Code.NotPossible);
            field = value;
        }
    }

    /// <summary>Seconds since 1970.</summary>
    public int Now => (int)Moment.ToUnixTimeSeconds();

    /// <summary>The clients' midnights are those of their own time zone.</summary>
    public int Today => (int)((Moment.ToUnixTimeSeconds() + Offset) / Seconds.PerDay);

    public int NextMidnight => Midnight(Today + 1);

    /// <summary>Runs evenly, whatever is done to the clock.</summary>
    public TimeSpan Uptime => _time.GetElapsedTime(_started);

    private long Offset => (long)_time.LocalTimeZone.GetUtcOffset(Moment).TotalSeconds;

    private DateTimeOffset Moment => _time.GetUtcNow() + Shift;

    /// <summary>What clients ask reaches the world here.</summary>
    public void Answer(Session session, string route, ReadOnlySpan<byte> body)
    {
        // It was on its way when the server ended.
        if (_isOver) return;
        if (session.IsKicked || session.Player is null && !route.StartsWith("connector.main.", StringComparison.Ordinal)) return;
        _outbox.Hold();
        IMessage? reply = ReplyTo(session, route, body);
        if (_cutNext.Remove(route)) session.Close();
        if (reply is not null) _outbox.Answer(session, route, reply);
        _outbox.Release();
    }

    /// <summary>For all that happens without a client's request.</summary>
    /// <param name="then">When it is saved; runs on another thread.</param>
    public void Do(Action change, Action? then = null)
    {
        _outbox.Hold();
        try
        {
            change();
        }
        finally
        {
            _outbox.Release(then);
        }
    }

    /// <summary>When this day begins, counted since 1970.</summary>
    public int Midnight(int day) => (int)(day * (long)Seconds.PerDay - Offset);

    public void Tick()
    {
        bool isNewSecond = _lastSaved != Now;
        _lastSaved = Now;
        Do(() =>
        {
            foreach (Feature feature in _features) Apart(feature.OnTick);
            if (!isNewSecond) return;
            foreach (Player player in Players.All.Where(player => player.IsOnline))
            {
                int season = player.Account.Season;
                StartDay(player);
                // There is no push for all that a new one changes: his client comes back for the whole record.
                if (player.Account.Season != season) player.Session!.Close();
            }
        });
        if (isNewSecond) Accounts?.Secure();
    }

    /// <summary>For work that others don't depend on: when it fails they go on.</summary>
    public static void Apart(Action work)
    {
        try
        {
            work();
        }
        catch (Exception fault)
        {
            Log.Error("The server stumbled", fault);
        }
    }

    public void Leave(Session session)
    {
        if (session.Player is not { } player || player.Session != session) return;
        player.Session = null;
        player.Account.LastSeen = Now;
        player.IsChanged = true;
        foreach (Feature feature in _features) feature.OnLeave(player);
    }

    public void Enter(Player player)
    {
        StartDay(player);
        foreach (Feature feature in _features) feature.OnEnter(player);
        player.IsChanged = true;
    }

    public void StartDay(Player player)
    {
        int day = Today, week = (day + 3) / 7, last = player.Account.Day;
        if (day == last) return;
        // A season begins some of the rest anew, and the login counts for the new tasks.
        Trophies.CheckSeason(player);
        // The clock may have been ahead when he came.
        player.Account.FirstDay = Math.Min(player.Account.FirstDay, day);
        // Tomorrow's tasks and gifts he has already. A clock that was further ahead must not keep him waiting for that long.
        if (day == last - 1) return;
        bool isNewWeek = player.Account.Week != week;
        (player.Account.Day, player.Account.Week, player.IsChanged) = (day, week, true);
        if (day < last) return;
        foreach (Feature feature in _features) feature.OnNewDay(player, isNewWeek);
        Deeds.Count(player, Deed.Login);
    }

    /// <summary>The next request on this route is refused: for whoever tries what a client does then.</summary>
    public void RefuseNext(string route, Code code) => _refuseNext[route] = code;

    /// <summary>The next request on this route is carried out, but the player never hears of it.</summary>
    public void CutNext(string route) => _cutNext.Add(route);

    public void Dispose()
    {
        _isOver = true;
        foreach (Player player in Players.All)
            if (player.Session is { } session) Leave(session);
        Save(null);
        Accounts?.Dispose();
        Tables.Dispose();
    }

    private void Save(Action? then)
    {
        if (Accounts is null) then?.Invoke();
        else Accounts.Save(Players.All, then);
    }

    private IMessage? ReplyTo(Session session, string route, ReadOnlySpan<byte> body)
    {
        if (!_handlers.TryGetValue(route, out Handler? handler)) return Refuse(session, route, null);
        try
        {
            if (_refuseNext.Remove(route, out Code wanted)) throw new Refusal(wanted);
            IMessage? reply = handler.Run(session, body);
            if (session.Player is { } player) player.IsChanged = true;
            return reply;
        }
        catch (Exception fault) when (fault is Refusal or InvalidProtocolBufferException)
        {
            return Refuse(session, route, fault as Refusal);
        }
        catch (Exception fault)
        {
            Log.Error($"{route} failed", fault);
            return Refuse(session, route, null);
        }
    }

    private IMessage? Refuse(Session session, string route, Refusal? refusal)
    {
        _outbox.Drop();
        if (refusal?.Push is { } push) session.Player?.Push(push);
        IMessage? reply = Routes.EmptyReply(route);
        if (reply is not null) Routes.SetCode(reply, refusal?.Code ?? Code.NotPossible);
        return reply;
    }
}
