namespace Valley.Foundation;

/// <summary>Extra experience by number of kills.</summary>
public sealed record Expkillpeople : ITableRow
{
    public int Id { get; set; }

    /// <summary>Extra experience.</summary>
    public int ExpKillPeople { get; set; }
}
