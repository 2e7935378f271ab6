using Valley.Foundation;

namespace Valley.Client;

public static class BagConst
{
    /// <summary>The items that stand for the two currencies.</summary>
    public const int goldItemID = Goods.Diamonds, coinItemID = Goods.Gold;

    /// <param name="type">1 diamonds, 2 gold.</param>
    public static int CurrencyOf(int type) => type == 1 ? goldItemID : coinItemID;
}
