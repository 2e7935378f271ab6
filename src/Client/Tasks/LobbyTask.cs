using Valley.Foundation;

namespace Valley.Client;

/// <summary>A task of the day, the week or the season.</summary>
public abstract partial class LobbyTask : TaskGoal, IComparable<LobbyTask>
{
    public const int DayTask = 1, WeekTask = 2, SeasonTask = 3;

    /// <summary>How long it stays.</summary>
    public int type { get; protected init; }

    /// <summary>What is to be done: chooses the words of its name and the way there.</summary>
    public Deed jumpPanel { get; protected init; } = Deed.None;

    /// <summary>The goal first, then whom or what it is about.</summary>
    public List<int> jumpPanelId { get; protected init; } = [];

    public int tabletaskName { get; protected init; }

    /// <summary>What it is worth.</summary>
    public int exp { get; protected init; }

    /// <summary>Newer tasks before older ones.</summary>
    public int CompareTo(LobbyTask? other) =>
        other is null ? 1 : Place != other.Place ? Place.CompareTo(other.Place) : other.id.CompareTo(id);
}
