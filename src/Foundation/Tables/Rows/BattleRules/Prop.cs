namespace Valley.Foundation;

/// <summary>Pick-up items of the battle map.</summary>
public sealed record Prop : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";

    /// <summary>Pool key and resource id of the model.</summary>
    [References<Resourcetration>]
    public int Model { get; set; }

    [References<Buffinfo>] public int BuffId { get; set; }
    [References<Resourcetration>] public int Icon { get; set; }
}
