namespace Valley.Foundation;

/// <summary>Words that bring each player a gift once. All players have this table: no place for secrets.</summary>
public sealed record Giftcode : ITableRow
{
    public int Id { get; set; }

    /// <summary>In capitals; players may type it as they like.</summary>
    public string Code { get; set; } = "";

    [References<Item>] public List<int> Goods { get; set; } = [];
    public List<int> GoodsNum { get; set; } = [];
}
