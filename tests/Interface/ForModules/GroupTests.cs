/*
 * Checks controls that group others: a folding list, tabs with pages, a grid that reuses its
 * items, and the sense of rotation of a circling pointer. Except for the last, which is a plain
 * calculation, the tests work on the gallery's "Groups" page that the constructor opens. They tap
 * or refill a control and then count which of its children are active, since hidden ones stay
 * below it for later use.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Interface;

public sealed class GroupTests : PageTest
{
    private readonly Node _page;

    public GroupTests() => _page = Open("Groups", root => new GroupsPage(root)).Transform;

    [Fact]
    public void A_parent_opens_below_itself_and_the_next_click_on_any_closes_it()
    {
        IFoldList list = _page.Need<IFoldList>("Scroll View");
        Node content = list.Node.Need("Viewport/Content");
        // Measured while all parents are closed, to compare with after opening and closing.
        float height = content.Rect!.Height;
        Tap(content.Children[1]);
        Assert.Equal(5, Shown(content.Children[1]));
        // Five children of 64 make the content longer by 320. The next parent moves down by as
        // much, from -168 to -488, as each parent takes 84.
        Assert.Equal(height + 5 * 64, content.Rect.Height);
        Assert.Equal(-2 * 84 - 5 * 64, content.Children[2].Rect!.AnchoredPosition.Y);
        // While one parent is open, a tap on another only closes it; the one tapped stays shut.
        Tap(content.Children[0]);
        Assert.Equal((0, false, height), (Shown(content.Children[1]), list.isOpening, content.Rect.Height));

        list.Data([1, 2], "", "");
        // New data use the present parents again and hide those left over, so only active ones are
        // counted.
        Assert.Equal(2, content.Children.Count(cell => cell.Active));
        list.OnButtonClick(0);
        Assert.Equal(1, Shown(content.Children.First(cell => cell.Active)));

        // The button of the parent is one of its children.
        static int Shown(Node parent) => parent.Children.Count(child => child.Active) - 1;
    }

    [Fact]
    public void A_tab_shows_its_page_alone_and_can_only_be_added_once()
    {
        IMultiPage tabs = _page.Need<IMultiPage>("tabs");
        List<int> changes = [];
        tabs.OnPageChange = (_, index) => changes.Add(index);
        Tap(_page.Need("tabs/BtnList/three"));
        Tap(_page.Need("tabs/BtnList/two"));
        Assert.Equal([2, 1], changes);
        // Indexes start at 0, so the button "two" reports 1 and shows "page1".
        Assert.Equal("page1", Assert.Single(_page.Need("tabs/PageList").Children, page => page.Active).Name);
        // A button that is already there is refused with one error. Were it added, the tap below
        // would report twice; it reports once, though its tab is shown already.
        tabs.AddItem(_page.Find<IButton>("tabs/BtnList/two"), null);
        Tap(_page.Need("tabs/BtnList/two"));
        Assert.Equal([2, 1, 1], changes);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void The_grid_adds_its_lines_upwards_and_uses_items_again()
    {
        IGroupList list = _page.Need<IGroupList>("group");
        list.Data(5, "UI/TpItem");
        Node[] shown = [.. list.Node.Children.Where(item => item.Active)];
        Assert.Equal(5, shown.Length);
        // The fifth item is in a line above the first one, so its Y is positive.
        Assert.Equal(new Vector2(182, 122), shown[4].Rect!.AnchoredPosition);
        list.Data(0, "");
        Assert.DoesNotContain(list.Node.Children, item => item.Active);
        // Emptying the list only hides its items; they remain as children, ready for the next
        // filling.
        Assert.Equal(7, list.Node.Children.Count);
    }

    /// <summary>
    /// The result is the sign of x × dy - y × dx, with the place (x, y) seen from the middle and
    /// the movement (dx, dy). At (1, 1) a step of (-1, 1) gives 2 and so 1, against the clock,
    /// while (1, 1) leads straight outwards and gives 0. The method takes the movement first.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 0, -1)]
    [InlineData(1, 0, 0, 1, 1)]
    [InlineData(1, 1, -1, 1, 1)]
    [InlineData(1, 1, 1, 1, 0)]
    [InlineData(1, 1, 0, -1, -1)]
    [InlineData(1, -1, -1, 0, -1)]
    public void Circling_turns_the_same_way_all_around(float x, float y, float dx, float dy, int expected) =>
        Assert.Equal(expected, IRotateItem.CalculationDirection01(new Vector2(dx, dy), new Vector2(x, y)));
}
