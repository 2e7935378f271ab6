using Valley.Foundation;

namespace Valley.Client;

public static class BagConst
{
    /// <summary>Code modules know the currencies by these names. Beware: the first is that of the diamonds.</summary>
    public const int goldItemID = Goods.Diamonds, coinItemID = Goods.Gold;

    /// <param name="type">1 diamonds, 2 gold.</param>
    public static int CurrencyOf(int type) => type == 1 ? Goods.Diamonds : Goods.Gold;
}
