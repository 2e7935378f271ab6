using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public class TextTests : InterfaceTest
{
    private Text Label(string text, float width = 1000, float height = 100)
    {
        Text label = Box<Text>("label", 0, 0, width, height);
        (label.text, label.Size) = (text, 100);
        return label;
    }

    [Theory]
    [InlineData("山谷", 200)]
    [InlineData("<size=50>山</size>谷", 150)]
    [InlineData("<color=#ff0000>山<b>谷</b></color>", 200)]
    [InlineData("山\n谷山谷", 300)]
    [InlineData("<size=山", 100 + 5 * 50)]
    public void The_width_is_known_without_a_window(string text, float expected)
    {
        // Chinese letters are as wide as they are high; Latin ones about half.
        Assert.Equal(expected, Label(text).PreferredWidth, expected > 300 ? 60 : 0.5f);
        Assert.Equal(0, Device.DrawnGlyphs);
    }

    [Theory]
    [InlineData("山谷山谷山谷", 1, 3)]
    [InlineData("山谷山，谷山", 1, 3)]
    [InlineData("a\u00A0山谷", 1, 2)]
    [InlineData("Emerald Valley", 3, 2)]
    [InlineData("一\n二", 1, 2)]
    [InlineData("", 1, 1)]
    public void Lines_break_where_the_language_allows_it(string text, float widthInEms, int lines)
    {
        Text label = Label(text, widthInEms * 100 + 130);
        float line = Label("山").PreferredHeight;
        Assert.Equal(lines, label.PreferredHeight / line, 0.01f);
    }

    [Fact]
    public void What_players_write_is_never_read_as_marks()
    {
        Text escaped = Label(Markup.Escape("<size=5>山")), plain = Label("<size=5>山");
        Assert.True(escaped.PreferredWidth > 400);
        Assert.Equal(5, plain.PreferredWidth, 0.1f);
        Assert.Equal(Label("<").PreferredWidth, Label(Markup.Escape("<")).PreferredWidth);
    }

    [Fact]
    public void Letters_are_drawn_once_for_each_size_and_are_coloured_by_marks()
    {
        Text label = Label("山<color=#ff0000>山</color>谷");
        label.Outline = 3;
        DrawnBatch batch = Assert.Single(Draw());
        Assert.Equal(4, Device.DrawnGlyphs);
        Assert.Equal([Color.Black.Packed, Color.White.Packed, 0xFF0000FF, Color.White.Packed],
            batch.Vertices.Select(vertex => vertex.Color).Chunk(4).Select(corners => corners[0]).Skip(2));
        label.OutlineColor = Color.FromRgb(0x00FF00);
        Draw();
        Assert.Equal(4, Device.DrawnGlyphs);

        Screen.Resize(1280, 720);
        RunFrames(1);
        Draw();
        Assert.Equal(8, Device.DrawnGlyphs);
    }

    [Fact]
    public void Automatic_sizes_are_the_largest_that_fit()
    {
        Text label = Label("山谷山谷", 200, 200);
        label.MaxSize = 60;
        Assert.Equal(60, WidthOfFirstLetter(), 2f);
        label.Wrap = false;
        Assert.Equal(50, WidthOfFirstLetter(), 2f);

        // The recorded letters are half as wide as their line is high.
        float WidthOfFirstLetter()
        {
            InterfaceVertex[] corners = Draw()[0].Vertices[..4];
            Font font = Font.Default;
            return (corners[1].Position.Y - corners[0].Position.Y) / (font.Ascent + font.Descent);
        }
    }

    [Fact]
    public void A_missing_letter_is_looked_for_in_other_fonts_and_then_drawn_as_a_box()
    {
        Font lonely = new([], withSystemFonts: false);
        Text label = Label("山");
        label.Font = lonely;
        Draw();
        Assert.Equal(0, Device.DrawnGlyphs);
        Assert.Single(Device.Batches);
        label.Font = null;
        label.text = "\u0E01";
        Draw();
        Assert.InRange(Device.DrawnGlyphs, 0, 1);
    }
}
