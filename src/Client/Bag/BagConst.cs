using Valley.Foundation;

namespace Valley.Client;

public static class BagConst
{
    /// <summary>Code modules know the currencies by these names. Beware: the first is that of the diamonds.</summary>
    public const int goldItemID = Goods.Diamonds, coinItemID = Goods.Gold;
}
