/*
 * Checks how BagCells.Of turns the items of a bag into the cells of a tab: large stacks are split,
 * tabs filter by kind or age, and the result is ordered.
 */
using Valley.Client;
using static Valley.Client.Window_Bag;

namespace Valley.Tests.Client;

public sealed class BagCellTests : LobbyTest
{
    private const int Trial = 511003, Card = 700001, Cog = 900002, Now = 2_000_000, Week = 604800;

    [Theory]
    [InlineData(25, new[] { 10, 10, 5 })]
    [InlineData(20, new[] { 10, 10 })]
    [InlineData(7, new[] { 7 })]
    public void A_large_stack_takes_several_cells(int count, int[] cells) =>
        Assert.Equal(cells, BagCells.Of([Item(Trial, count, Now)], SortType.Total, Now).Select(cell => cell.num));

    /// <summary>
    /// At ten to a cell this stack would need 200,000 cells, so the list has to be capped.
    /// </summary>
    [Fact]
    public void An_enormous_stack_does_not_fill_the_memory() =>
        Assert.InRange(BagCells.Of([Item(Trial, 2_000_000, Now)], SortType.Total, Now).Count, 1, 1001);

    [Fact]
    public void Each_tab_has_its_own_items_and_order()
    {
        // The card is exactly a week old and still counts as recent, while the trial item is one
        // second older and doesn't. The expected order puts the newest first.
        ItemInfo[] bag = [Item(Trial, 1, Now - Week - 1), Item(Card, 1, Now - Week), Item(Cog, 1, Now - 5)];
        Assert.Equal([Cog, Card, Trial], Ids(SortType.Total));
        Assert.Equal([Cog, Card], Ids(SortType.Lately));
        Assert.Equal([Cog], Ids(SortType.Inside));
        Assert.Equal([Card, Trial], Ids(SortType.Normal));

        IEnumerable<int> Ids(SortType tab) => BagCells.Of(bag, tab, Now).Select(cell => cell.itemId);
    }

    private static ItemInfo Item(int id, int num, int time) => new() { itemId = id, num = num, getTime = time };
}
