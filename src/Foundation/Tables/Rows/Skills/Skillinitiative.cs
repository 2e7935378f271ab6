namespace Valley.Foundation;

/// <summary>Battle skills offered to a hero during a match (three at a time, picked by weight).</summary>
public sealed record Skillinitiative : ITableRow
{
    /// <summary>Offer id; the random pool is sorted by it.</summary>
    public int Id { get; set; }

    /// <summary>Skill classify of the offer.</summary>
    public int Variety { get; set; }

    [References<Skillinfo>] public int Skill { get; set; }

    /// <summary>Relative weight of the random pick.</summary>
    public int Weight { get; set; }
}
