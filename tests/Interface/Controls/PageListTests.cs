/*
 * Checks a scrolling list that has cells only for the rows in view, and the variants built on it
 * for dragging cells out, bending the list and sliding rows in. Build makes a list in a view of
 * 600 by 600, and its callbacks write to _told which rows were filled or taken away. A test sets
 * the layout options first, then calls Data with the number of rows, and after scrolling or
 * resizing runs a frame so that the list can catch up. Places follow from the pitch, cell plus
 * gap, which is 110 unless cells grow.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

/// <summary>A list of 600 units with cells of 100 and gaps of 10.</summary>
public sealed class PageListTests : InterfaceTest
{
    /// <summary>
    /// Holds "+row" for a cell that was filled and "-row" for one that was taken away. Tests clear
    /// it just before the step they look at.
    /// </summary>
    private readonly List<string> _told = [];

    [Fact]
    public void Only_rows_in_view_have_cells_and_those_are_used_again()
    {
        IPageList list = NewList();
        list.Data(20);
        // 20 rows of 110 each, so the gap after the last row counts too.
        Assert.Equal(2200, list.m_ContentHeight);
        Assert.Equal("0 1 2 3 4 5", Shown(list));
        _told.Clear();
        // The view now spans 150 to 750. Row 0 ended at 100 and is out, and row 6 starts at 660
        // and comes in.
        list.Content!.AnchoredPosition = new Vector2(0, 150);
        RunFrames(1);
        Assert.Equal("1 2 3 4 5 6", Shown(list));
        // The removal is told before the filling, because row 6 takes over the cell that row 0
        // gave back.
        Assert.Equal(["-0", "+6"], _told);
        Assert.Equal(-660, list.GetItemByIndex(6)!.LocalPosition.Y);
        // 1600 is the end of the way, 2200 less the view of 600. Row 14 spans 1540 to 1640 and is
        // still partly seen.
        list.Content.AnchoredPosition = new Vector2(0, 1600);
        RunFrames(1);
        Assert.Equal("14 15 16 17 18 19", Shown(list));
        // The template is one of them.
        Assert.Equal(6, list.Content.Node.Children.Count);
    }

    /// <summary>
    /// With 20 rows again the place stays at 150 and the rows in view are just filled anew. Any
    /// other count goes back to the start: with 21, row 6 still exists but is out of view, so its
    /// removal is told, while with 3 the rows from 3 on are gone and nothing is told of them.
    /// </summary>
    [Theory]
    [InlineData(20, 150, "+1 +2 +3 +4 +5 +6")]
    [InlineData(21, 0, "-6 +0 +1 +2 +3 +4 +5")]
    [InlineData(3, 0, "+0 +1 +2")]
    [InlineData(0, 0, "")]
    public void New_data_keeps_the_place_as_long_as_there_are_as_many_rows(int count, float place, string expected)
    {
        IPageList list = NewList();
        list.Data(20);
        list.Content!.AnchoredPosition = new Vector2(0, 150);
        RunFrames(1);
        _told.Clear();
        list.Data(count);
        Assert.Equal(place, list.Content.AnchoredPosition.Y);
        // Both sides are sorted, so the order of the calls doesn't matter here.
        Assert.Equal(expected.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(), _told.Order());
    }

    /// <summary>
    /// The content is 2200 long in a view of 600, so 0 is the beginning, 800 the middle and 1600
    /// the end. A horizontal list moves its content to the left, hence the negative places.
    /// </summary>
    [Theory]
    [InlineData(e_Direction.Vertical, 0, false, true)]
    [InlineData(e_Direction.Vertical, 800, true, true)]
    [InlineData(e_Direction.Vertical, 1600, true, false)]
    [InlineData(e_Direction.Horizontal, 0, false, true)]
    [InlineData(e_Direction.Horizontal, -800, true, true)]
    [InlineData(e_Direction.Horizontal, -1600, true, false)]
    public void Arrows_show_where_there_is_more(e_Direction direction, float place, bool before, bool after)
    {
        IPageList list = NewList(direction);
        (list.m_PointingFirstArrow, list.m_PointingEndArrow) = (new Node("first"), new Node("end"));
        list.Data(20);
        list.Content!.AnchoredPosition = direction == e_Direction.Vertical ? new Vector2(0, place) : new Vector2(place, 0);
        RunFrames(1);
        Assert.Equal((before, after), (list.m_PointingFirstArrow.Active, list.m_PointingEndArrow.Active));
        // Two rows fit into the view, so neither arrow has anything to point at.
        list.Data(2);
        Assert.False(list.m_PointingFirstArrow.Active || list.m_PointingEndArrow.Active);
    }

    [Fact]
    public void A_row_is_filled_anew_when_the_window_has_another_width()
    {
        IPageList list = NewList();
        (list.m_IsRowFull, list.m_SpacingY) = (true, 20);
        list.Data(20);
        // The number of columns is (width + 20) / 120 rounded down, but at least one. Width 600
        // gives 5, so row 5 starts the second line; 1000 gives 8 and leaves it in the first line
        // at 5 × 120; 480 gives 4 and puts it second in the second line; 50 is less than a cell
        // and gives a single column.
        foreach ((int width, Vector3 place) in new[] { (600, new Vector3(0, -110, 0)), (1000, new Vector3(600, 0, 0)), (480, new Vector3(120, -110, 0)), (50, new Vector3(0, -550, 0)) })
        {
            list.Rect.SetSize(Axis.Horizontal, width);
            RunFrames(1);
            Assert.Equal(place, list.GetItemByIndex(5)!.LocalPosition);
        }
    }

    [Theory]
    [InlineData(980)]
    [InlineData(350)]
    public void What_the_player_looks_at_stays_in_view_when_the_window_gets_another_shape(int side)
    {
        IPageList list = NewList();
        (list.m_IsRowFull, list.HasWholeLines, list.m_SpacingY) = (true, true, 10);
        list.Data(200);
        // In 600 units there are five columns, (600 + 10) / 110 rounded down, so scrolling by 12
        // lines puts row 60 first. The cells have grown to fill the view, which is why the height
        // is read from the list.
        list.Content!.AnchoredPosition = new Vector2(0, 12 * (list.m_CellObjectHeight + 10));
        RunFrames(1);
        string[] before = Shown(list).Split(' ');
        _told.Clear();
        // A side of 980 makes nine columns and 350 makes three. Row 60 then belongs to another
        // line, so the old scroll place alone wouldn't keep it in view.
        list.Rect.SizeDelta = new Vector2(side);
        RunFrames(1);
        string[] after = Shown(list).Split(' ');
        Assert.Contains("60", after);
        // The owner hears of rows that come or go, and of no other.
        Assert.Equal(before.Except(after).Select(row => $"-{row}").Concat(after.Except(before).Select(row => $"+{row}")).Order(), _told.Order());
    }

    [Fact]
    public void Cells_grow_until_the_lines_fill_the_view()
    {
        IPageList list = NewList();
        list.LinesInView = 4;
        // Four lines share the height less three gaps: (600 - 30) / 4 = 142.5, which puts row 1 at
        // -152.5. At a height of 300 they would get only 67.5, so the cells keep their 100 and
        // fewer lines fit.
        foreach ((int height, float y) in new[] { (600, -305f / 2), (1000, -505f / 2), (300, -110) })
        {
            list.Rect.SetSize(Axis.Vertical, height);
            list.Data(3);
            Assert.Equal(y, list.GetItemByIndex(1)!.LocalPosition.Y);
            Assert.Equal(-y - 10, list.GetItemByIndex(1)!.Rect!.Height);
        }
    }

    [Fact]
    public void No_line_is_cut_off_where_whole_ones_are_asked_for()
    {
        IPageList list = NewList();
        list.HasWholeLines = true;
        // Five lines fit into 600, and (600 - 4 × 10) / 5 makes cells of 112. At 540 five cells of
        // 100 fit exactly, and at 90 not even one does, so the size stays as it is.
        foreach ((int height, float cell) in new[] { (600, 112f), (540, 100), (90, 100) })
        {
            list.Rect.SetSize(Axis.Vertical, height);
            list.Data(20);
            Assert.Equal(cell, list.GetItemByIndex(0)!.Rect!.Height);
        }
    }

    [Fact]
    public void Whole_lines_of_full_rows_leave_no_gap_at_any_edge()
    {
        IPageList list = NewList();
        (list.HasWholeLines, list.m_IsRowFull, list.m_SpacingY) = (true, true, 10);
        // Four columns fit across: (520 - 30) / 4 = 122.5. Five lines of 100 would fit into 560,
        // but cells that have grown to 122.5 leave room for four, and these stretch to (560 - 30)
        // / 4 = 132.5.
        list.Rect.SizeDelta = new Vector2(520, 560);
        list.Data(20);
        Assert.Equal((4, new Vector2(122.5f, 132.5f)), (list.m_Row, list.GetItemByIndex(0)!.Rect!.Size));
    }

    /// <summary>
    /// Here 21 cells become 7 × 3 in a wide view, or five lines of which one has 5 cells and the
    /// others 4. m_Row reports the longest line, not the first one.
    /// </summary>
    [Theory]
    [InlineData(1100, 600, 7, 3)]
    [InlineData(620, 600, 5, 5)]
    [InlineData(600, 200, 5, 5)]
    public void Cells_spread_evenly_over_the_view(int width, int height, int row, int lines)
    {
        IPageList list = NewList();
        (list.FillsView, list.m_Row, list.m_SpacingY) = (true, 2, 20);
        (list.Rect.SizeDelta, Vector2 gaps) = (new Vector2(width, height), new Vector2(20, 10));
        list.Data(21);
        int first = 21 / lines;
        // In a view of 620 by 600 the first line has 21 / 5 = 4 cells, each (620 + 20) / 4 - 20 =
        // 140 wide and (600 + 10) / 5 - 10 = 112 high. Cells don't shrink below 100: a height of
        // 200 would leave them only 32.
        Vector2 size = Vector2.Max((new Vector2(width, height) + gaps) / new Vector2(first, lines) - gaps, new Vector2(100));
        Assert.Equal((row, size), (list.m_Row, list.GetItemByIndex(0)!.Rect!.Size));
        Assert.Equal(new Vector3(size.X + 20, -size.Y - 10, 0), list.GetItemByIndex(first + 1)!.LocalPosition);
        // In the low view the last line starts at 440, below the 200 that are seen, so row 20 has
        // no cell to look at.
        if (height < 600) return;
        Node last = list.GetItemByIndex(20)!;
        // A line of five has narrower cells than a line of four, so that it too ends at the edge
        // of the view.
        Assert.Equal(width, last.LocalPosition.X + last.Rect!.Width, 0.01);
    }

    /// <summary>
    /// Three rows take 3 × 100 + 2 × 10 = 320, which leaves 140 above them and puts row 1 at -250.
    /// Four rows take 430 and leave 85, hence -195.
    /// </summary>
    [Theory]
    [InlineData(3, 1, -250)]
    [InlineData(4, 1, -195)]
    public void A_short_list_lies_in_the_middle_also_when_it_is_filled_again(int count, int row, float y)
    {
        IPageList list = NewList();
        list.m_Mid = true;
        // The second pass makes sure that the offset to the middle isn't added again to one
        // already there.
        for (int i = 0; i < 2; i++)
        {
            list.Data(count);
            Assert.Equal(y, list.GetItemByIndex(row)!.LocalPosition.Y);
        }
        // More rows than the view can hold start at the top, without an offset.
        list.Data(20);
        Assert.Equal(0, list.GetItemByIndex(0)!.LocalPosition.Y);
    }

    [Fact]
    public void Cells_of_a_grid_keep_their_size_and_a_row_is_brought_into_view()
    {
        IPageList list = NewList();
        (list.m_Row, list.m_SpacingY) = (3, 20);
        list.Data(100);
        Assert.Equal(new Vector3(240, -110, 0), list.GetItemByIndex(5)!.LocalPosition);
        Assert.Equal(new Vector2(100, 100), list.GetItemByIndex(5)!.Rect!.Size);
        list.MoveToItemByIndex(30);
        Assert.Equal(1090, list.Content!.AnchoredPosition.Y);
        Assert.NotNull(list.GetItemByIndex(30));
        list.MoveToItemByIndex(99);
        Assert.Equal(34 * 110 - 600, list.Content.AnchoredPosition.Y);
        list.MoveToItemByIndex(0);
        Assert.Equal(0, list.Content.AnchoredPosition.Y);
    }

    [Fact]
    public void A_cell_is_pulled_out_of_a_list_and_comes_back()
    {
        IPageListDrag list = Build<IPageListDrag>(e_Direction.Horizontal);
        Node table = Box("table", 0, 0, 1920, 1080);
        list.SetDragParent(table);
        list.Data(20);
        Node cell = list.GetItemByIndex(1)!;
        Vector3 home = cell.LocalPosition;
        // The owner names the cell to be pulled out when a drag begins; the list then decides from
        // the movement whether the cell leaves it.
        list.RegisterDragBeginAction(_ => list.SetDragItem(cell));
        list.RegisterDragEndAction(pointer => _told.Add($"dropped at {pointer.Position.X}"));
        Press(250, 550);
        Move(250, 540);
        Move(250, 530);
        // After 20 units across the list the cell isn't loose yet; after 70 it is, and the list is
        // locked.
        Assert.False(list.GetLockState());
        Move(250, 480);
        Assert.True(list.GetLockState());
        Move(260, 470);
        Assert.Equal(table, cell.Parent);
        // Measured from here on, the cell follows the pointer one to one: from 260 to 400 and from
        // 470 to 400 makes 140 and -70. The content must not scroll meanwhile.
        Vector3 lifted = cell.LocalPosition;
        Move(400, 400);
        Assert.Equal(140, cell.LocalPosition.X - lifted.X, 0.01f);
        Assert.Equal(-70, cell.LocalPosition.Y - lifted.Y, 0.01f);
        Assert.Equal(0, list.Content!.AnchoredPosition.X);
        Release(400, 400);
        Assert.Contains("dropped at 400", _told);
        // Letting go gives the cell back to the content at the very place it came from.
        Assert.Equal((list.Content.Node, home), (cell.Parent, cell.LocalPosition));
    }

    [Fact]
    public void An_arc_bends_the_list_from_the_beginning()
    {
        IPageList list = NewList();
        SpecialRadianIPageList arc = list.Node.Add<SpecialRadianIPageList>();
        (arc.refMidY, arc.deltaradian) = (-220, 0.5f);
        list.Data(20);
        // A row is shifted by half its distance from -220: row 0 is 220 away and gets -110, row 2
        // lies right on it and gets 0, and row 3 is bent back again by 55.
        Assert.Equal([-110, -55, 0, -55], Enumerable.Range(0, 4).Select(row => (int)list.GetItemByIndex(row)!.Rect!.AnchoredPosition.X));
    }

    [Fact]
    public void Rows_slide_in_one_after_another()
    {
        IPageList list = NewList();
        SpecialRadianIPageListHor entry = list.Node.Add<SpecialRadianIPageListHor>();
        // Filling six rows and then four leaves two cells over, which the entry must not show.
        list.Data(6);
        list.Data(4);
        entry.SpecialIPageListAnim(eIPageListAnim.Horizontal, 3);
        Assert.Equal([true, false, false, false], Active());
        // Inertia is off as long as the rows slide in and comes back once they have arrived.
        Assert.False(list.Inertia);
        RunFrames(20);
        // Two cells are spare and stay hidden, the last row is not to be seen yet.
        Assert.Equal([true, true, true, false], Active());
        Assert.Equal(3, list.Content!.Node.Children.Count(cell => cell.Active));
        Assert.All(list.Content.Node.Children, cell => Assert.Equal(0, cell.LocalPosition.X));
        Assert.True(list.Inertia);

        bool[] Active() => [.. Enumerable.Range(0, 4).Select(row => list.GetItemByIndex(row)!.Active)];
    }

    [Fact]
    public void Whoever_comes_back_while_rows_slide_in_finds_each_in_its_place()
    {
        IPageList list = NewList();
        SpecialRadianIPageListHor entry = list.Node.Add<SpecialRadianIPageListHor>();
        list.Data(4);
        entry.SpecialIPageListAnim(eIPageListAnim.Horizontal, 4);
        RunFrames(1);
        // The rows are still on their way when the entry starts anew, so it must not take their
        // present places for the ones to end at.
        entry.SpecialIPageListAnim(eIPageListAnim.Horizontal, 4);
        RunFrames(40);
        Assert.All(Enumerable.Range(0, 4), row => Assert.Equal(new Vector3(0, -110 * row, 0), list.GetItemByIndex(row)!.LocalPosition));
    }

    private IPageList NewList(e_Direction direction = e_Direction.Vertical) => Build<IPageList>(direction);

    private T Build<T>(e_Direction direction) where T : IPageList, new()
    {
        Node node = Box("list", 100, 0, 600, 600);
        node.Add<Image>();
        Node view = Box("ViewPort", 0, 0, 0, 0, node), content = Box("Content", 0, 0, 0, 0, view);
        // View and content have no size of their own but stretch with the list, so a test that
        // resizes the list changes the view too.
        view.Rect!.AnchorMax = content.Rect!.AnchorMax = Vector2.One;
        Box("cell", 0, 0, 100, 100, content).Add<Image>();
        // The list is added last, when its view, content and template cell already exist below the
        // node.
        T list = node.Add<T>();
        (list.m_Direction, list.m_SpacingX) = (direction, 10);
        list.onItemUpdateAction = (row, _) => _told.Add($"+{row}");
        list.onItemRemoveAction = (row, _) => _told.Add($"-{row}");
        return list;
    }

    /// <summary>
    /// Lists the rows that have a cell at present; GetItemByIndex gives null for the others.
    /// </summary>
    private static string Shown(IPageList list) =>
        string.Join(' ', Enumerable.Range(0, list.m_MaxCount).Where(row => list.GetItemByIndex(row) is not null));
}
