namespace Valley.Foundation;

/// <summary>Tasks that bring what a market takes.</summary>
public sealed record Activitytask : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    [References<Activityinfo>] public int Activity { get; set; }

    /// <summary>1 logins, 13 chests opened, 14 hero levels gained, 17 heroes defeated.</summary>
    public int TaskType { get; set; }

    /// <summary>How many of them.</summary>
    public int TaskTypeValue { get; set; }

    [References<Item>] public List<int> Goods { get; set; } = [];
    public List<int> GoodsNum { get; set; } = [];

    /// <summary>Clients know further types, but nobody counts them.</summary>
    public static Deed DeedOf(int type) => type switch
    {
        1 => Deed.Login,
        13 => Deed.ChestOpened,
        14 => Deed.HeroLevel,
        17 => Deed.HeroDefeated,
        _ => Deed.None,
    };
}
