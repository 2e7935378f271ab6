namespace Valley.Foundation;

/// <summary>One row per item of the bag, including items that stand for skins, heroes, pets and trial cards.</summary>
public sealed record Item : ITableRow
{
    public int Id { get; set; }
    public string sss { get; set; } = "";
    public string sss01 { get; set; } = "";
    [References<Translate>] public int ItemName { get; set; }

    /// <summary>1: bound.</summary>
    public int BindType { get; set; }

    /// <summary>Bag category.</summary>
    public int ItemBag { get; set; }

    /// <summary>Auto-use type.</summary>
    public int AutoItem { get; set; }

    public int OpenPanel { get; set; }

    /// <summary>Stack limit.</summary>
    public int MultiplyNum { get; set; }

    public int BePiece { get; set; }

    /// <summary>Recycle kind.</summary>
    public int ItemRecycleType { get; set; }

    public int ItemRecycle { get; set; }

    /// <summary>Validity text.</summary>
    public string Indate { get; set; } = "";

    /// <summary>Quality grade.</summary>
    public int ItemQuality { get; set; }

    [References<Translate>] public int ItemDes { get; set; }
    [References<Resourcetration>] public int ItemIcon { get; set; }

    /// <summary>Item type (for example 1 skin, 2 hero, 5 hero trial card, 6 skin trial card, 15 tower skin, 16 pet).</summary>
    public int ItemType { get; set; }

    /// <summary>Type arguments (for a skin: kind 1 hero or 2 pet, then the skin id; for a trial card: kind, then the id).</summary>
    public List<int> ItemTypeValue { get; set; } = [];

    /// <summary>Sound id played on use.</summary>
    public int UseMusic { get; set; }

    /// <summary>1: tradable.</summary>
    public int ItemTrade { get; set; }

    /// <summary>1: tagged.</summary>
    public int ItemTag { get; set; }
}
