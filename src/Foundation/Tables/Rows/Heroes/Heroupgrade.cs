namespace Valley.Foundation;

/// <summary>In-battle hero levels by experience.</summary>
public sealed record Heroupgrade : ITableRow
{
    /// <summary>Level reached.</summary>
    public int Level { get; set; }

    /// <summary>Experience needed for that level.</summary>
    public int Experience { get; set; }
}
