namespace Valley.Servers;

/// <summary>Who plays for those that are missing in a battle.</summary>
public enum EmptySeats
{
    /// <summary>Matching waits for people.</summary>
    Wait,

    /// <summary>Heroes that stand still.</summary>
    Idle,

    /// <summary>Heroes that a script plays. None beside a client in the same process: they open the tables anew.</summary>
    Scripted,
}

/// <summary>Ports that are 0 become free ones.</summary>
public sealed record ServerSettings
{
    /// <summary>What `./run content` packs: the table database and the art.</summary>
    public required string Content { get; init; }

    /// <summary>Where the accounts are kept; none: only as long as the server runs.</summary>
    public string? Accounts { get; init; }

    /// <summary>A file with the news that every client gets; none: there are no news.</summary>
    public string? Notice { get; init; }

    public int FilePort { get; init; }
    public int AccountPort { get; init; }

    /// <summary>Notices and purchases.</summary>
    public int NoticePort { get; init; }
    public int LogPort { get; init; }
    public int GatewayPort { get; init; }
    public int BattlePort { get; init; }

    public EmptySeats EmptySeats { get; init; } = EmptySeats.Idle;

    /// <summary>How long a person waits for others before the empty seats are filled.</summary>
    public TimeSpan PatienceInMatching { get; init; } = TimeSpan.FromSeconds(5);

    /// <summary>How long a battle waits for those who still load.</summary>
    public TimeSpan PatienceForLoading { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>How long a battle's result waits for the reports of the others.</summary>
    public TimeSpan PatienceForReports { get; init; } = TimeSpan.FromSeconds(3);

    public TimeSpan PatienceForHandshake { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>Between two signs of life on the gateway's links.</summary>
    public TimeSpan Heartbeat { get; init; } = TimeSpan.FromSeconds(2.5);

    /// <summary>How good the way to the clients is at the start.</summary>
    public Line Line { get; init; } = Line.Good;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    public int? Seed { get; init; }
}
