using CsMsg;
using Google.Protobuf;

namespace Valley.Servers;

/// <summary>A player as long as the server runs, logged in or not.</summary>
internal sealed class Player(Account account, Outbox outbox)
{
    public Account Account { get; } = account;

    public roleInfo Role => Account.Role;

    public int Uid => Role.Uid;

    /// <summary>Not in any log, not in any file: a new one at each login.</summary>
    public int Token { get; set; }

    /// <summary>To check a password takes a while.</summary>
    public Pace Logins { get; } = new(atOnce: 10, aSecond: 1);

    public Session? Session { get; set; }

    public bool IsOnline => Session is not null;

    public Team? Team { get; set; }

    /// <summary>As long as he waits for a battle.</summary>
    public MatchEntry? Matching { get; set; }

    /// <summary>As long as he takes part in one.</summary>
    public BattleRoom? Room { get; set; }

    /// <summary>His account differs from what is written of it.</summary>
    public bool IsChanged { get; set; }

    /// <summary>Reaches the player only while he is connected.</summary>
    public void Push(IMessage message, object? total = null)
    {
        if (Session is { IsKicked: false } session) outbox.Send(session, message, total);
    }
}
