namespace Valley.Client;

/// <summary>A task of the day, the week or the season: how far it is, and where it stands in its list.</summary>
public abstract partial class LobbyTask : IComparable<LobbyTask>
{
    public const int Open = 0, Done = 1, Claimed = 2;

    public const int DayTask = 1, WeekTask = 2, SeasonTask = 3;

    public int id { get; protected init; }

    /// <summary>How long it stays.</summary>
    public int type { get; protected init; }

    /// <summary>What is to be done: chooses the words of its name and the way there.</summary>
    public ETaskKind jumpPanel { get; protected init; } = ETaskKind.None;

    /// <summary>The goal first, then whom or what it is about.</summary>
    public List<int> jumpPanelId { get; protected init; } = [];

    public int tabletaskName { get; protected init; }

    /// <summary>What it is worth.</summary>
    public int exp { get; protected init; }

    /// <summary>The goal.</summary>
    public int rate { get; protected init; }

    public int rateAt { get; private set; }

    public int state { get; private set; }

    private int Place => state switch { Done => 0, Open => 1, _ => 2 };

    public void Advance(int num, bool isClaimed = false)
    {
        rateAt = num;
        state = isClaimed ? Claimed : num >= rate ? Done : Open;
    }

    public void Claim() => Advance(rate, isClaimed: true);

    /// <summary>What waits to be claimed comes first, what is claimed last; newer tasks before older ones.</summary>
    public int CompareTo(LobbyTask? other) =>
        other is null ? 1 : Place != other.Place ? Place.CompareTo(other.Place) : other.id.CompareTo(id);
}
