namespace Valley.Foundation;

/// <summary>Player portraits (head pictures).</summary>
public sealed record Portrait : ITableRow
{
    public int Id { get; set; }
    [References<Translate>] public int PortraitName { get; set; }
    public int ProtraitType { get; set; }
    public int Condition { get; set; }
    public int ConditionValue { get; set; }
    [References<Resourcetration>] public int PortraitResource { get; set; }
    [References<Translate>] public int PortraitDescription { get; set; }
}
