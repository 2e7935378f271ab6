namespace Valley.Foundation;

/// <summary>How the cells of an item are to be read.</summary>
public static class Goods
{
    /// <summary>The items that stand for the two currencies.</summary>
    public const int Gold = 30100107, Diamonds = 30200108;

    extension(Currency currency)
    {
        /// <summary>The item that stands for it.</summary>
        public int Item => currency == Currency.Diamonds ? Diamonds : Gold;
    }

    extension(Item item)
    {
        public ItemType Type => (ItemType)item.ItemType;

        public EItemOptionType Use => (EItemOptionType)item.AutoItem;

        public Validity Validity => Validity.Of(item.Indate);

        public ItemOwner Owner => item.Type switch
        {
            ItemType.Hero => ItemOwner.Hero,
            ItemType.Pet => ItemOwner.Pet,
            _ when item.HasOwner => (ItemOwner)item.Value(0),
            _ => ItemOwner.Nobody,
        };

        /// <summary>The hero, the skin or whatever else it stands for.</summary>
        public int Subject => item.Value(item.HasOwner ? 1 : 0);

        /// <summary>What is in a purse.</summary>
        public Currency Currency => (Currency)item.Value(0);

        /// <summary>What is paid for it.</summary>
        public Currency SaleCurrency => (Currency)item.ItemRecycleType;

        /// <summary>How much is in one of them: coins in a purse, fragments in a pouch.</summary>
        public int Content => item.Type switch
        {
            ItemType.Money => item.Value(1),
            ItemType.Fragment => item.Value(2),
            _ => 1,
        };

        /// <summary>Its first value tells whose it is.</summary>
        private bool HasOwner => item.Type is ItemType.Skin or ItemType.Fragment or ItemType.RoleExperienceCard or ItemType.SkinExperienceCard;

        private int Value(int index) => item.ItemTypeValue.ElementAtOrDefault(index);
    }
}
