namespace Valley.Foundation;

/// <summary>Quality grades 1 to 7 of items, skins and pets.</summary>
public sealed record Quality : ITableRow
{
    /// <summary>Grade.</summary>
    public int Id { get; set; }

    [References<Translate>] public int QualityName { get; set; }
    [References<Translate>] public int QualityDescription { get; set; }
    public int QualityColor { get; set; }
}
