using CsMsg;

namespace Valley.Servers;

internal static class Bundle
{
    /// <summary>What stands in two cells: the goods and how many of each.</summary>
    public static IEnumerable<Ibag> Of(List<int> goods, List<int> counts) => goods.Zip(counts, (id, count) => new Ibag { Id = id, Num = count });
}
