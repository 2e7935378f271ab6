namespace Valley.Foundation;

/// <summary>Experience given to every hero over time.</summary>
public sealed record Expautomatic : ITableRow
{
    public int Id { get; set; }

    /// <summary>Wait before the grant.</summary>
    public int Time { get; set; }

    /// <summary>Experience granted.</summary>
    public int AutoExp { get; set; }
}
