namespace Valley.Foundation;

/// <summary>Drop groups (goods, count, weight). The client does not read it.</summary>
public sealed record Dropgroup : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public string sss1 { get; set; } = "";
    public int DropGroup { get; set; }
    [References<Item>] public int Goods { get; set; }
    public int GoodsNum { get; set; }
    public int Weight { get; set; }
}
