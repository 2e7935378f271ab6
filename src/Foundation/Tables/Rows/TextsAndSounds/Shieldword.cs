namespace Valley.Foundation;

/// <summary>Blocked words, one text column. The client does not read it.</summary>
public sealed record Shieldword : ITableRow
{
    public string ShieldWord { get; set; } = "";
}
