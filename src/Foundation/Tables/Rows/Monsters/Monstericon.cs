namespace Valley.Foundation;

/// <summary>Monster pictures. The client does not read it.</summary>
public sealed record Monstericon : ITableRow
{
    public int Id { get; set; }
    public int IconRectangle { get; set; }
    public int IconRound { get; set; }
}
