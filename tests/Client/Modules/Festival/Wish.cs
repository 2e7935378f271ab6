/*
 * Describes festival wishes as classes with fixed words and a fixed picture, where the count of
 * votes alone can change. WishManager makes the instances from the class data it is given, shows
 * them by Votes and raises that number.
 */
using Valley.Foundation;

namespace Festival;

/// <summary>Marks a wish that players can vote for.</summary>
public sealed class WishAttribute(int id) : ManagerAtrribute(id);

public abstract class Wish
{
    public abstract string Title { get; }

    public abstract string Text { get; }

    public abstract int Picture { get; }

    /// <summary>
    /// Starts at what the wish's constructor sets, so a new instance knows nothing of votes cast on
    /// an older one. Whoever changes it must sort the list again, as WishManager.Vote does.
    /// </summary>
    public int Votes { get; set; }
}

[Wish(1)]
public sealed class CalmNights : Wish
{
    public override string Title => "Calm nights";

    public override string Text => "No monster leaves its camp until the lanterns are out.";

    public override int Picture => 1902000111;

    public CalmNights() => Votes = 3;
}

[Wish(2)]
public sealed class HighBridges : Wish
{
    public override string Title => "High bridges";

    public override string Text => "A second way across the clouds, for those who fight alone.";

    public override int Picture => 1902000121;

    public HighBridges() => Votes = 8;
}

[Wish(3)]
public sealed class WarmTea : Wish
{
    public override string Title => "Warm tea";

    public override string Text => "Whoever trains until late gets a cup.";

    public override int Picture => 1902000131;

    public WarmTea() => Votes = 5;
}
