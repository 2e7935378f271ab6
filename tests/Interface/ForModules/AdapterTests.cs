/*
 * Checks two layout helpers: one that picks the side by which a canvas scales, and one that lines
 * up a title, its ground and the things after it. Both are driven from outside, by the size of the
 * screen or by the words set.
 */
using Valley.Engine;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

public sealed class AdapterTests : InterfaceTest
{
    [Theory]
    [InlineData(2000, 1080, 1)]
    [InlineData(1920, 1080, 1)]
    [InlineData(1024, 768, 0)]
    public void A_canvas_keeps_its_height_on_wide_screens_and_its_width_on_others(int width, int height, float match)
    {
        // The screen gets its size before CanvasAuto is added. At 1920 × 1080 and wider the match
        // is 1, the height; 1024 × 768 is narrower and gives 0.
        Screen.Resize(width, height);
        Root.Add<CanvasAuto>();
        Assert.Equal(match, Root.Need<CanvasScaler>().Match);
    }

    [Fact]
    public void What_follows_a_title_moves_with_its_length()
    {
        FontTextUpdate title = Box<FontTextUpdate>("title", 0, 0, 10, 10);
        title.bgImg = Box("ground", 300, 300, 100, 50).Rect;
        title.artText = Box<Text>("text", 300, 300, 100, 50);
        title.follows = [Box("first", 0, 0, 40, 40).Rect!, Box("second", 0, 0, 40, 40).Rect!];
        // The short title comes second to show that the ground shrinks again and the followers
        // move back.
        foreach (string words in (string[])["六个字的标题", "短"])
        {
            title.Text = words;
            // For a text 100 wide the ground is 150, and the first follower stands at 8 - 75 + 100
            // = 33, the next one its width of 40 further on.
            float width = title.artText.PreferredWidth, x = 8 - (width + 50) / 2 + width;
            Assert.Equal(width + 50, title.bgImg!.Width);
            Assert.Equal([x, x + 40], title.follows.Select(follower => follower.Node.LocalPosition.X));
        }
    }
}
