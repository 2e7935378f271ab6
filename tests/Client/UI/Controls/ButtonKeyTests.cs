using Valley.Client;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

/// <summary>A window with a field, and a dialog over it; both have a button for Escape.</summary>
public sealed class ButtonKeyTests : InterfaceTest
{
    [Fact]
    public void Escape_leads_back_one_step_at_a_time()
    {
        List<string> pressed = [];
        Image window = Box<Image>("window", 0, 0, 1920, 1080), dialog = Box<Image>("dialog", 0, 0, 1920, 1080);
        foreach (Node area in (Node[])[window.Node, dialog.Node])
        {
            IButton button = Box<Image>("close", 100, 100, 80, 80, area).Node.Add<IButton>();
            button.onClick.AddListener(() =>
            {
                pressed.Add(area.Name);
                area.Rect!.AnchoredPosition = new(9999, 9999);
            });
            ButtonKey key = Box("key", 0, 0, 80, 80, button.Node).Add<ButtonKey>();
            (key.key, key.onlyInSight) = (Key.Escape, true);
        }
        InputField field = Box<Image>("field", 400, 400, 200, 80, window.Node).Node.Add<InputField>();
        RunFrames(1);
        TapEscape();
        Assert.Equal(["dialog"], pressed);
        field.Focus();
        TapEscape();
        Assert.Equal(["dialog"], pressed);
        TapEscape();
        Assert.Equal(["dialog", "window"], pressed);
    }

    private static void TapEscape()
    {
        Input.KeyDown(Key.Escape);
        RunFrames(2);
        Input.KeyUp(Key.Escape);
        RunFrames(2);
    }
}
