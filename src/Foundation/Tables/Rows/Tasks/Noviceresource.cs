namespace Valley.Foundation;

/// <summary>Air walls of the tutorial battle.</summary>
public sealed record Noviceresource : ITableRow
{
    /// <summary>Wall id.</summary>
    public int Id { get; set; }

    /// <summary>First grid cell (column, row).</summary>
    public List<int> Initial { get; set; } = [];

    /// <summary>Last grid cell (column, row).</summary>
    public List<int> Destination { get; set; } = [];

    [References<Resourcetration>] public int Wall { get; set; }
}
