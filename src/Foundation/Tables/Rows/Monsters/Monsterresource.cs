namespace Valley.Foundation;

/// <summary>Monster resources. The client does not read it.</summary>
public sealed record Monsterresource : ITableRow
{
    public int Id { get; set; }
    public int Name { get; set; }
    public int Back { get; set; }
    public int Animation { get; set; }
    public int Music { get; set; }
}
