/*
 * Checks a carousel that is moved by arrows, by clicks on cells and by drags. Build makes one with
 * a given number of cells and records in _passed the indices that go through the middle. Movement
 * takes several frames, so the tests run six before they look at the cell in the middle and its
 * position. The expected cells rest on the width, factor and curve that Build sets.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Interface;

/// <summary>Cells of 200 units beside each other, the middle at x = 0.</summary>
public sealed class CarouselTests : PageTest
{
    private const string Cell = "Samples/Gallery/Skin";

    private readonly List<int> _passed = [];

    [Fact]
    public void Arrows_lead_around_and_a_click_on_a_cell_steers_its_own_carousel()
    {
        EnhanceScrollView carousel = Build(5, 700), other = Build(3, 300);
        List<int> centres = [];
        for (int i = 0; i < 6; i++)
        {
            // Read before each click, so the list starts with the untouched carousel, and the
            // sixth click leaves cell 1 in the middle.
            centres.Add(carousel.curCenterItem!.CurveOffSetIndex);
            carousel.OnBtnRightClick();
            RunFrames(6);
        }
        Assert.Equal([0, 1, 2, 3, 4, 0], centres);
        Tap(carousel.listEnhanceItems[2].Node);
        RunFrames(6);
        Assert.Equal(2, carousel.curCenterItem!.CurveOffSetIndex);
        Assert.Equal(0, carousel.curCenterItem.Node.LocalPosition.X, 0.1f);
        // The second carousel has cells of the same kind, and a click meant for the first must
        // leave it where it is.
        Assert.Equal(0, other.curCenterItem!.CurveOffSetIndex);
    }

    /// <summary>
    /// At 200 pixels a cell, -220 is 1.1 cells and settles on 1, and -760 is 3.8 and settles on 4.
    /// Drags of -900 and 300 would go beyond the ends and are held at the last and the first cell;
    /// the latter passes none.
    /// </summary>
    [Theory]
    [InlineData(-220, 1, new[] { 1 })]
    [InlineData(-760, 4, new[] { 1, 2, 3, 4 })]
    [InlineData(-900, 4, new[] { 1, 2, 3, 4 })]
    [InlineData(300, 0, new int[0])]
    public void Let_go_the_nearest_cell_comes_to_the_middle(float way, int expected, int[] passed)
    {
        EnhanceScrollView carousel = Build(5, 540);
        Drag(carousel.Node, new Vector2(way, 0));
        // Stays false from the release until the nearest cell has come to rest.
        Assert.False(carousel.canChangeItem);
        RunFrames(6);
        Assert.Equal((expected, true), (carousel.curCenterItem!.CurveOffSetIndex, carousel.canChangeItem));
        Assert.Equal(0, carousel.curCenterItem.Node.LocalPosition.X, 0.1f);
        Assert.Equal(passed, _passed);
    }

    [Fact]
    public void An_empty_carousel_is_harmless_and_cells_are_used_again()
    {
        EnhanceScrollView carousel = Build(0, 540);
        carousel.OnBtnRightClick();
        carousel.SetHorizontalTargetItemIndex(3, true);
        carousel.OnDragEnhanceViewMove(50, 0);
        carousel.OnDragEnhanceViewEnd();
        RunFrames(6);
        carousel.InitData(4, Cell);
        // Shrinking to one cell and growing to three makes no new nodes: the four from the first
        // call remain, and the one not needed is switched off.
        carousel.InitData(1, Cell);
        carousel.InitData(3, Cell);
        Assert.Equal(4, carousel.Content!.Children.Count);
        Assert.Equal(3, carousel.Content.Children.Count(cell => cell.Active));
    }

    /// <summary>With ends, and a cell further for each 200 pixels of a drag.</summary>
    private EnhanceScrollView Build(int count, float y)
    {
        Node node = Box("carousel", 960, y, 0, 0);
        EnhanceScrollView carousel = node.Add<EnhanceScrollView>();
        (carousel.Content, carousel.inputType, carousel.pass) = (node, DragSource.Interface, true);
        (carousel.cellWidth, carousel.yFixedPositionValue, carousel.factor) = (200, 0, 0.001f);
        // A straight line of slope 1 that crosses zero at 0.5. A drag of 200 pixels times the
        // factor 0.001 is 0.2, a fifth of the round, which is one cell out of five.
        carousel.positionCurve = new Curve(new CurveKey(-1, -1.5f, 1, 1), new CurveKey(2, 1.5f, 1, 1));
        carousel.onPassItem = (index, _) => _passed.Add(index);
        carousel.InitData(count, Cell);
        return carousel;
    }
}
