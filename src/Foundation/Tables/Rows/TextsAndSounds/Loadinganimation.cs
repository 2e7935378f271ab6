/*
 * Holds one table row: IconWord is stored as a JSON cell, IconName names a Translate row.
 */
namespace Valley.Foundation;

/// <summary>Pictures shown while matching.</summary>
public sealed record Loadinganimation : ITableRow
{
    public int Id { get; set; }
    public List<int> IconWord { get; set; } = [];
    public int IconShow { get; set; }
    [References<Translate>] public int IconName { get; set; }
}
