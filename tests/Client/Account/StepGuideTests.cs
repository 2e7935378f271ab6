/*
 * Lays overlays of two kinds over buttons and checks who hears a tap. EventPermeate passes a press
 * on to what the step allows and reports it through OnClick, while EventPermeate2 lets whatever
 * lies below hear it too.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>Two buttons under the overlay of a guide.</summary>
public sealed class StepGuideTests : InterfaceTest
{
    /// <summary>
    /// The buttons cover x from 0 to 100 and from 200 to 300. A forced step accepts the wanted
    /// button alone. An unforced one counts a tap anywhere, even at 900, where nothing lies below.
    /// </summary>
    [Theory]
    [InlineData(true, 50, "wanted", true)]
    [InlineData(true, 250, null, false)]
    [InlineData(false, 250, "other", true)]
    [InlineData(false, 900, null, true)]
    public void A_press_reaches_only_what_the_step_allows(bool isForced, float x, string? pressed, bool isCounted)
    {
        string? heard = null;
        IButton[] buttons = [Box<Image>("wanted", 0, 0, 100, 100).Node.Add<IButton>(), Box<Image>("other", 200, 0, 100, 100).Node.Add<IButton>()];
        foreach (IButton button in buttons) button.onClick.AddListener(() => heard = button.Node.Name);
        bool isOver = false;
        Image cover = Box<Image>("overlay", 0, 0, 1920, 1080);
        EventPermeate overlay = cover.Node.Add<EventPermeate>();
        (overlay.TriggerGameObject, overlay.OnClick) = (isForced ? buttons[0].Node : null, () => isOver = true);
        RunFrames(1);
        Tap(x, 50);
        Assert.Equal((pressed, isCounted), (heard, isOver));
    }

    [Fact]
    public void A_cover_that_is_in_nobodys_way_lets_all_below_it_hear_a_press()
    {
        List<string> heard = [];
        foreach (string name in (string[])["lower", "upper", "cover"])
            Box<Image>(name, 0, 0, 100, 100).Node.Add<IButton>().onClick.AddListener(() => heard.Add(name));
        Root.Need("cover").Add<EventPermeate2>();
        RunFrames(1);
        Tap(50, 50);
        // The names are sorted because the order in which the buttons hear the press doesn't
        // matter.
        Assert.Equal(["cover", "lower", "upper"], heard.Order());
    }
}
