namespace Valley.Foundation;

/// <summary>Reinforcements of a learned battle skill.</summary>
public sealed record Skillreinforce : ITableRow
{
    /// <summary>Reinforcement id; (id mod 5, with 0 meaning 5) names the reinforcement slot 1 to 5 of the battle skill.</summary>
    public int Id { get; set; }

    /// <summary>Battle skill it belongs to.</summary>
    [References<Skillinfo>]
    public int Genera { get; set; }

    public string sss { get; set; } = "";
    [References<Translate>] public int SkillUpgradeName { get; set; }
    [References<Translate>] public int SkillUpgradeDes { get; set; }
    [References<Resourcetration>] public int BuffInfo { get; set; }

    /// <summary>Relative weight of the random pick.</summary>
    public int Weight { get; set; }
}
