namespace Valley.Foundation;

/// <summary>Loading tips (translation ids). The client does not read it.</summary>
public sealed record Loadingtips : ITableRow
{
    public int Id { get; set; }
    public int TipsText { get; set; }
}
