using CsMsg;
using Google.Protobuf;
using UdpMsg;

namespace Valley.Servers;

/// <summary>One battle: who takes part, its frames, and how it ends.</summary>
internal sealed class BattleRoom(World world, int id, BattleMap map, Seat[] seats)
{
    /// <summary>No client asks for more at once. An answer to thousands would keep the frames from everybody else.</summary>
    private const int MostSentAgain = 11;

    private const int MostCopies = 3;

    /// <summary>More than anybody can do in a battle.</summary>
    private const int MostDeeds = 1000;

    /// <summary>In bytes, and several times what a battle needs: all its people keep it.</summary>
    private const int LargestReport = 1 << 14;

    private static readonly TimeSpan _silence = TimeSpan.FromSeconds(15), _abandoned = TimeSpan.FromMinutes(5), _unsafe = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan _betweenCopies = TimeSpan.FromMilliseconds(10);

    private readonly TimeSpan _opened = world.Uptime;
    private TimeSpan _lastReport;
    private TimeSpan _lastPerson = world.Uptime, _lastSent;
    private int _copies;

    public int Id { get; } = id;

    public BattleMap Map { get; } = map;

    public Seat[] Seats { get; } = seats;

    public int RandomSeed { get; } = world.Chance.Next(1, int.MaxValue);

    public FrameStream Frames { get; } = new();

    public SurrenderVotes Votes { get; } = new(world);

    public int StartTime { get; } = world.Now;

    public IEnumerable<Seat> Persons => Seats.Where(seat => seat.Person is not null);

    /// <summary>Since when it has been decided; the room stays for those who ask once more.</summary>
    public TimeSpan? OverSince { get; private set; }

    public c2s_info_game_gameOver? Result { get; private set; }

    /// <summary>The same for everybody, but for the token.</summary>
    public s2c_onGameStart CreateStart(Seat seat) => new()
    {
        GameT = (int)Map.Mode, RoomId = Id, Token = seat.Token, RandomSeed = RandomSeed, Players = { Seats.Select(other => other.Info) },
        Host = "127.0.0.1", Port = world.BattlePort,
    };

    public Seat? Find(int uid) => Array.Find(Seats, seat => seat.Uid == uid);

    public void Push(IMessage message)
    {
        foreach (Seat seat in Persons) seat.Person!.Push(message);
    }

    public void Tick()
    {
        if (OverSince is not null) return;
        if (!Frames.IsRunning && IsComplete()) Frames.Start(world.Uptime);
        SendCopies();
        while (Frames.Next(world.Uptime) is { } frame) Send(frame);
        Votes.Tick(this);
        if (IsReported()) End();
        else if (Connected().Any()) _lastPerson = world.Uptime;
        else if (!Persons.Any() || world.Uptime - _lastPerson > _abandoned) Abandon();
    }

    /// <summary>A later report of the same client counts in place of its earlier one. After the end he only needs the result.</summary>
    public void TakeReport(Seat seat, c2s_info_game_gameOver report)
    {
        if (Result is not null)
        {
            seat.Person?.Push(Result);
            return;
        }
        if (!IsPossible(report)) return;
        if (seat.Report is null) _lastReport = world.Uptime;
        seat.Report = report;
    }

    public void SendAgain(Seat seat, IEnumerable<int> ids)
    {
        seat.LastLoss = world.Uptime;
        foreach (int id in ids.Take(MostSentAgain))
            if (id >= 0 && id < Frames.Count) world.Battles.Send(seat, Frames[id]);
    }

    private static bool IsPossible(c2s_info_game_gameOver report)
    {
        IEnumerable<int> deeds = report.UserArr.SelectMany(user => new[] { user.Kill, user.Kill2, user.Kill3, user.TowersCount });
        return report.CalculateSize() <= LargestReport && deeds.Append(report.ControlCamp1).Append(report.ControlCamp2).All(count => count is >= 0 and <= MostDeeds);
    }

    private bool IsComplete() =>
        Persons.All(seat => seat.Address is not null)
        || Persons.Any(seat => seat.Address is not null) && world.Uptime - _opened > world.Settings.PatienceForLoading;

    /// <summary>By all, or by half of them when the others take long: if it took more, the losers could keep the winners in it for ever.</summary>
    private bool IsReported()
    {
        int reports = Seats.Count(seat => seat.Report is not null), missing = Connected().Count(seat => seat.Report is null);
        return reports > 0 && (missing == 0 || (missing <= reports && world.Uptime - _lastReport > world.Settings.PatienceForReports));
    }

    private IEnumerable<Seat> Connected() => Persons.Where(seat => seat.Address is not null && world.Uptime - seat.LastHeard < _silence);

    private void Send(s2c_onFrame frame)
    {
        (_lastSent, _copies) = (world.Uptime, 0);
        foreach (Seat seat in Connected()) world.Battles.Send(seat, frame);
        world.Fighters?.Take(this, frame);
    }

    /// <summary>Whoever has to ask for a lost frame stands still until it comes: over a line that loses some, each is sent four times.</summary>
    private void SendCopies()
    {
        for (; Frames.Count > 0 && _copies < MostCopies && world.Uptime - _lastSent >= (_copies + 1) * _betweenCopies; _copies++)
        {
            foreach (Seat seat in Connected())
                if (world.Uptime - seat.LastLoss < _unsafe) world.Battles.Send(seat, Frames[Frames.Count - 1]);
        }
    }

    private void End()
    {
        OverSince = world.Uptime;
        try
        {
            Result = world.Results.Complete(this);
        }
        finally
        {
            // Even without a result: nobody stays in a battle that is over.
            world.Battles.Free(this);
        }
    }

    /// <summary>Nobody will ever ask who has won.</summary>
    private void Abandon()
    {
        OverSince = world.Uptime;
        world.Battles.Free(this);
    }
}
