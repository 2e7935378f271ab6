/*
 * Checks where layouts put their children and which sizes the fitters give. Each test builds a
 * small tree, changes a size, a text or a setting, and lets a frame run before it reads the
 * result, because layout happens in the frame. At runs that frame itself and then compares a
 * corner on the screen. Heights grow upwards, so a lower row has a smaller y.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public class LayoutTests : InterfaceTest
{
    /// <summary>
    /// The upper left corner, since Max.Y is the top edge.
    /// </summary>
    private static Vector2 Corner(Node node) => node.Rect!.LocalToScreen(new Vector2(node.Rect.LocalArea.X, node.Rect.LocalArea.Max.Y));

    private static void At(Node node, float x, float y)
    {
        RunFrames(1);
        Assert.True(Vector2.Distance(new Vector2(x, y), Corner(node)) < 0.05f, $"{node.Name} at {Corner(node)}, not {x} {y}");
    }

    [Fact]
    public void A_row_closes_up_when_children_hide_and_follows_spacing_and_padding()
    {
        Node row = Box("row", 100, 100, 500, 100);
        RowLayout layout = row.Add<RowLayout>();
        layout.Spacing = 10;
        layout.Padding = new Insets(20, 5, 0, 0);
        Node a = Box("a", 0, 0, 50, 40, row), b = Box("b", 0, 0, 60, 40, row), c = Box("c", 0, 0, 70, 40, row);
        // The row's top is at 200, less 5 of padding; its left is 100 plus 20. "c" then starts at
        // 120 + 50 + 10 + 60 + 10 = 250.
        At(a, 120, 195);
        At(c, 250, 195);
        b.Active = false;
        At(c, 180, 195);
        layout.Align = Align.BottomRight;
        // The right edge is 600, so "c" with its 70 starts at 530, and its top is 40 above the
        // bottom at 100.
        At(c, 530, 140);
        a.SetAsLast();
        layout.Spacing = 0;
        At(a, 550, 140);
    }

    [Fact]
    public void A_grid_breaks_at_its_columns_or_at_its_width()
    {
        Node grid = Box("grid", 0, 0, 350, 400);
        GridLayout layout = grid.Add<GridLayout>();
        layout.Spacing = new Vector2(10, 20);
        Node[] cells = [.. Enumerable.Range(0, 5).Select(i => Box($"{i}", 0, 0, 1, 1, grid))];
        // Three cells of 100 with two gaps of 10 need 320 of 350. The fourth begins the second
        // row, 120 below the top at 400.
        At(cells[3], 0, 280);
        layout.Columns = 2;
        At(cells[3], 110, 280);
        Assert.Equal(new Vector2(100, 100), cells[4].Rect!.Size);
        layout.Align = Align.Top;
        // The fifth cell is alone in its row and is centred by itself: (350 - 100) / 2 = 125.
        At(cells[4], 125, 160);
    }

    [Fact]
    public void A_column_grows_with_the_text_in_it_in_one_frame()
    {
        Node column = Box("column", 0, 500, 220, 10);
        ColumnLayout layout = column.Add<ColumnLayout>();
        (layout.Stretch, layout.Spacing) = (true, 10);
        ContentFitter outer = new() { FitWidth = false };
        column.Add(outer);
        Node paragraph = Box("paragraph", 0, 0, 10, 10, column), button = Box("button", 0, 0, 100, 50, column);
        Text text = paragraph.Add<Text>();
        text.Size = 100;
        paragraph.Add(new ContentFitter { FitWidth = false });
        text.text = "山谷";
        RunFrames(1);
        float line = text.PreferredHeight;
        // The text, the spacing of 10 and the button of 50.
        Assert.Equal(line + 60, column.Rect!.Height, 0.1f);
        text.text = "山谷山谷";
        RunFrames(1);
        // The longer text breaks into two lines. The paragraph must be measured before the column,
        // or the column would lag a frame behind.
        Assert.Equal(2 * line + 60, column.Rect.Height, 0.1f);
        Assert.Equal(column.Rect.LocalArea.Y, button.LocalPosition.Y + button.Rect!.LocalArea.Y, 0.1f);
        outer.Enabled = false;
        text.text = "";
        RunFrames(1);
        // Without its fitter the column keeps its last height, though the text is now empty.
        Assert.Equal(2 * line + 60, column.Rect.Height, 0.1f);
    }

    [Fact]
    public void The_height_controls_the_width_also_when_the_parent_stretches_it()
    {
        Node frame = Box("frame", 0, 0, 100, 100), picture = Box("picture", 0, 0, 10, 0, frame);
        // The height now follows the frame, so 200 gives a width of 200 * 1.5 = 300.
        picture.Rect!.AnchorMax = new Vector2(0, 1);
        picture.Add<AspectFitter>().Ratio = 1.5f;
        RunFrames(1);
        frame.Rect!.SetSize(Axis.Vertical, 200);
        RunFrames(1);
        Assert.Equal(300, picture.Rect.Width, 0.01f);
    }

    [Fact]
    public void A_picture_grows_within_its_margins_and_so_does_a_copy_of_it()
    {
        Node frame = Box("frame", 0, 0, 300, 140), picture = Box("picture", 0, 0, 0, 0, frame);
        (picture.Rect!.AnchorMin, picture.Rect.AnchorMax, picture.Rect.SizeDelta) = (Vector2.Zero, Vector2.One, new Vector2(-20, -40));
        picture.Add<InsideFitter>().Ratio = 2;
        RunFrames(1);
        // Margins leave 280 by 100, and the ratio of 2 makes that 200 by 100.
        Assert.Equal(new Vector2(200, 100), picture.Rect.Size);
        // Copied after the fitting, the copy must still know its margins: later it grows to 400 by
        // 200, too.
        Node copy = picture.Copy(frame);
        frame.Rect!.SetSize(new Vector2(220, 500));
        RunFrames(1);
        Assert.Equal(new Vector2(200, 100), picture.Rect.Size);
        frame.Rect.SetSize(new Vector2(420, 500));
        RunFrames(1);
        Assert.Equal(new Vector2(400, 200), picture.Rect.Size);
        Assert.Equal(new Vector2(400, 200), copy.Rect!.Size);
    }

    /// <summary>
    /// The room is 300 by 200 and the height 100, so the scale is at most 2. Four things are 200
    /// wide: 300 / 200 = 1.5. Eight would need 0.75 but stay at 1.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(4, 1.5f)]
    [InlineData(8, 1)]
    public void A_row_of_things_grows_with_its_parent_until_it_fills_it_and_so_does_a_copy_of_it(int things, float scale)
    {
        Node frame = Box("frame", 0, 0, 320, 200), row = Box("row", 0, 0, 0, 0, frame);
        (row.Rect!.AnchorMin, row.Rect.AnchorMax, row.Rect.SizeDelta) = (Vector2.Zero, Vector2.One, new Vector2(-20, 0));
        row.Add(new TallFitter { Height = 100, Most = 3 });
        row.Add<RowLayout>();
        for (int i = 0; i < things; i++) Box($"{i}", 0, 0, 50, 50, row);
        RunFrames(1);
        Node copy = row.Copy(frame);
        RunFrames(1);
        foreach (Node node in new[] { row, copy })
            Assert.Equal((scale, new Vector2(300, 200) / scale), (node.LocalScale.X, node.Rect!.Size));
    }
}
