namespace Valley.Foundation;

/// <summary>Trophy-road rewards.</summary>
public sealed record Cupreward : ITableRow
{
    /// <summary>Reward id (its taken flag is bit id mod 30 of word id / 30 of the season-award words).</summary>
    public int Id { get; set; }

    /// <summary>Trophies needed.</summary>
    public int Cuprewardscore { get; set; }

    [References<Item>] public int RewardItem { get; set; }

    /// <summary>Skill ids unlocked by the reward.</summary>
    [References<Skillinfo>]
    public List<int> RewardSkill { get; set; } = [];

    /// <summary>Count of the reward.</summary>
    public int RewardNum { get; set; }

    /// <summary>Model scale in thousandths.</summary>
    public int Scale2 { get; set; }

    /// <summary>Model position x, y, z in thousandths.</summary>
    public List<int> ScalePosition2 { get; set; } = [];
}
