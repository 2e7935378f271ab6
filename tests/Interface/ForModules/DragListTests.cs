/*
 * Drags the lists of the gallery's "DragLists" page and looks at where they come to rest. The
 * constructor opens the page anew for each test, which then finds its list by name and moves it
 * with Drag. Rows and AssertFilled read the index from the cells that a list has made, and so tell
 * which rows it really shows.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Interface;

public sealed class DragListTests : PageTest
{
    private readonly Node _page;

    public DragListTests() => _page = Open("DragLists", root => new DragListsPage(root)).Transform;

    [Fact]
    public void The_wheel_comes_to_rest_on_a_row_and_shows_every_row_on_the_way()
    {
        SelectPageList wheel = _page.Need<SelectPageList>("wheel");
        List<int> picked = [];
        // Called with the row on which the wheel has come to rest, so the last entry is the row
        // now picked.
        wheel.onItemEndAction = (row, _) => picked.Add(row);
        for (int i = 0; i < 3; i++)
        {
            Drag(wheel.Node, new Vector2(0, 200));
            // At rest there must be cells for the picked row and for two on either side of it.
            AssertFilled(wheel, picked[^1] - 2, 5);
        }
        Assert.True(picked[0] > 4 && picked[1] > picked[0] && picked[2] > picked[1], string.Join(' ', picked));
        // More than enough to get back from three drags, so the wheel is stopped by its beginning.
        for (int i = 0; i < 12; i++) Drag(wheel.Node, new Vector2(0, -200));
        Assert.Equal(0, picked[^1]);
        // Nothing comes before row 0, so only it and the two after it are asked for.
        AssertFilled(wheel, 0, 3);
    }

    [Fact]
    public void Before_the_first_row_of_an_endless_list_comes_the_last()
    {
        IUnlimitedList list = _page.Need<IUnlimitedList>("endless");
        Drag(list.Node, new Vector2(0, -80));
        int first = list.m_CreatedItems[0].Need<IPageListItem>().index;
        Assert.InRange(first, 13, 19);
        // The rows go on past the end, as in 18, 19, 0, 1, so the count from the first one is
        // taken modulo 20.
        Assert.Equal(Enumerable.Range(first, list.m_CreatedItems.Count).Select(row => row % 20), Rows(list));
    }

    /// <summary>
    /// A page is 820 wide and its half 410: a drag of 420 goes on to the next page, and one of 400
    /// falls back. Before the first page there is none, so dragging the other way changes nothing.
    /// </summary>
    [Theory]
    [InlineData(-420, 1)]
    [InlineData(-400, 0)]
    [InlineData(300, 0)]
    public void A_page_that_is_more_than_half_in_view_stays(float way, int expected)
    {
        SwitchPageList pages = _page.Need<SwitchPageList>("pages");
        Drag(pages.Node, new Vector2(way, 0));
        Assert.Equal(-820 * expected, pages.Node.Need<Rect>("ViewPort/Content").AnchoredPosition.X, 0.1f);
        Assert.Equal(expected, _page.Need("points").GetAll<Toggle>().FindIndex(dot => dot.IsOn));
    }

    [Fact]
    public void An_emote_is_pulled_out_of_its_list_into_a_slot()
    {
        IPageListDrag emotes = _page.Need<IPageListDrag>("emotes");
        Node cell = emotes.GetItemByIndex(1)!, slot = _page.Need("slot2");
        // The way is the distance between both middles, so the pointer is released right over the
        // slot.
        Drag(cell, PlaceOf(slot) - PlaceOf(cell));
        Assert.True(slot.Need("face").Active);
        // The slot shows a face of its own; the cell goes back to its list.
        Assert.Equal(emotes.Content!.Node, cell.Parent);
    }

    private static IEnumerable<int> Rows(DragList list) => list.m_CreatedItems.Select(item => item.Need<IPageListItem>().index);

    /// <summary>
    /// Looks for the wanted rows among those present; further cells outside the view are allowed.
    /// </summary>
    private static void AssertFilled(DragList list, int first, int count) =>
        Assert.Superset(Enumerable.Range(first, count).ToHashSet(), Rows(list).ToHashSet());
}
