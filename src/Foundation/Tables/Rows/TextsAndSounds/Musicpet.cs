namespace Valley.Foundation;

/// <summary>Sounds of a pet skin.</summary>
public sealed record Musicpet : ITableRow
{
    /// <summary>Sound set id.</summary>
    public int Id { get; set; }

    [References<Resourcetration>] public int SkillLine { get; set; }
    [References<Resourcetration>] public List<int> Interaction01Line01 { get; set; } = [];
}
