namespace Valley.Foundation;

/// <summary>Hero proficiency levels.</summary>
public sealed record Herodegree : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";

    /// <summary>Proficiency points of that level.</summary>
    public int ProficiencyExp { get; set; }
}
