namespace Valley.Foundation;

/// <summary>Turret blueprints (papers) that appear on the battle map.</summary>
public sealed record Skillpagoda : ITableRow
{
    /// <summary>Blueprint id.</summary>
    public int Id { get; set; }

    /// <summary>Blueprint kind, 1, 2 or 3 (selects the skill-button picture).</summary>
    public int Variety { get; set; }

    [References<Buffinfo>] public int Buff { get; set; }

    /// <summary>Relative weight of the random pick.</summary>
    public int Weight { get; set; }

    public int BuffUp { get; set; }
    public int MaxLevel { get; set; }

    /// <summary>Pool key and resource id of the blueprint model.</summary>
    [References<Resourcetration>]
    public int Model { get; set; }
}
