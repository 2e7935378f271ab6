namespace Valley.Client;

/// <summary>Something to be done so many times for a reward.</summary>
public abstract class TaskGoal
{
    public const int Open = 0, Done = 1, Claimed = 2;

    public int id { get; protected init; }

    /// <summary>How often.</summary>
    public int rate { get; protected init; }

    public int rateAt { get; private set; }

    public int state { get; private set; }

    /// <summary>What waits to be claimed comes first, what is claimed last.</summary>
    public int Place => state switch { Done => 0, Open => 1, _ => 2 };

    /// <summary>What is claimed stays so, whatever the player does afterwards.</summary>
    public void Advance(int num, bool isClaimed = false)
    {
        rateAt = num;
        if (state != Claimed) state = isClaimed ? Claimed : num >= rate ? Done : Open;
    }

    public void Claim() => Advance(rate, isClaimed: true);
}
