namespace Valley.Foundation;

/// <summary>Hero proficiency points. The client does not read it.</summary>
public sealed record Herosld : ITableRow
{
    public string sss { get; set; } = "";
    public int Id { get; set; }
    public int ProficiencyExp { get; set; }
}
