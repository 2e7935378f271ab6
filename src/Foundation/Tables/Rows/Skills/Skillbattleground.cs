namespace Valley.Foundation;

/// <summary>Passive skills offered during a match.</summary>
public sealed record Skillbattleground : ITableRow
{
    /// <summary>Passive id; a passive taken more than four times is shown at layer 5.</summary>
    public int Id { get; set; }

    /// <summary>Classify.</summary>
    public int Variety { get; set; }

    /// <summary>Passive's buff (its level = times taken).</summary>
    [References<Buffinfo>]
    public int BuffId { get; set; }

    /// <summary>Relative weight of the random pick.</summary>
    public int Weight { get; set; }

    public int BuffUp { get; set; }
    public int MaxLevel { get; set; }
}
