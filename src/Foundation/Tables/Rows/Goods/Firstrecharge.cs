namespace Valley.Foundation;

/// <summary>First-recharge reward tiers.</summary>
public sealed record Firstrecharge : ITableRow
{
    /// <summary>Tier id (its claimed flag is a bit of the player record).</summary>
    public int Id { get; set; }

    /// <summary>Money threshold of the tier.</summary>
    public int RechargeMoney { get; set; }

    [References<Resourcetration>] public int ArtResourceid { get; set; }

    /// <summary>Price shown.</summary>
    public int Diamond { get; set; }

    [References<Translate>] public int ExplainRelevance { get; set; }
    [References<Item>] public int Awards { get; set; }

    /// <summary>Count of the reward.</summary>
    public int AwardsNum { get; set; }

    [References<Translate>] public int AwardsDis { get; set; }
}
