namespace Valley.Foundation;

/// <summary>Levels of towers, guards and neutral monsters by elapsed battle time.</summary>
public sealed record Monsterupgrade : ITableRow
{
    /// <summary>Level of units that (re)appear from this time on.</summary>
    public int Level { get; set; }

    /// <summary>Battle time at which the level starts.</summary>
    public int Time { get; set; }
}
