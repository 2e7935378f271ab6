namespace Valley.Foundation;

/// <summary>Penalty by level. The client does not read it.</summary>
public sealed record Experiencepunishment : ITableRow
{
    public int Level { get; set; }
    public int Penalty { get; set; }
}
