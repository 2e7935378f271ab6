namespace Valley.Foundation;

/// <summary>Experience and growth values of monsters. The client does not read it.</summary>
public sealed record Monsterexperience : ITableRow
{
    public int Id { get; set; }
    public int Exp { get; set; }
    public int Grow { get; set; }
}
