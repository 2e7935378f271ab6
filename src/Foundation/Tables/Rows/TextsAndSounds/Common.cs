namespace Valley.Foundation;

/// <summary>Global numeric settings by id.</summary>
public sealed record Common : ITableRow
{
    /// <summary>Setting id (for example 17 the maximum friend count, 36 the surrender time, 37 to 41 and 53 the attribute limits of the battle).</summary>
    public int Id { get; set; }

    public string sss { get; set; } = "";

    /// <summary>Setting value.</summary>
    public double Value { get; set; }
}
