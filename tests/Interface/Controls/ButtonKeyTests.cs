/*
 * Checks which button answers when Escape is tapped and several could. Each ButtonKey sits on a
 * child node of the button that it presses, and the tests tell the buttons apart by what their
 * click listeners do. With onlyInSight a key depends on whether its button can be seen, so
 * covering or moving a window decides who is next. TapEscape lets frames pass after pressing and
 * after releasing, so the press and the click can take their course.
 */
using Valley.Engine;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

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
                // Moves the area far off the canvas but leaves it active, so it is onlyInSight
                // that keeps its key from answering again.
                area.Rect!.AnchoredPosition = new(9999, 9999);
            });
            ButtonKey key = Box("key", 0, 0, 80, 80, button.Node).Add<ButtonKey>();
            (key.key, key.onlyInSight) = (Key.Escape, true);
        }
        InputField field = Box<Image>("field", 400, 400, 200, 80, window.Node).Node.Add<InputField>();
        RunFrames(1);
        TapEscape();
        Assert.Equal(["dialog"], pressed);
        // With the field in focus the next Escape just leaves the field; it takes a further one to
        // reach the window.
        field.Focus();
        TapEscape();
        Assert.Equal(["dialog"], pressed);
        TapEscape();
        Assert.Equal(["dialog", "window"], pressed);
    }

    [Fact]
    public void Escape_is_not_too_quick_for_a_dialog_that_still_pops_up()
    {
        Image dialog = Box<Image>("dialog", 0, 0, 1920, 1080);
        IButton button = Box<Image>("close", 800, 800, 80, 80, dialog.Node).Node.Add<IButton>();
        bool isPressed = false;
        button.onClick.AddListener(() => isPressed = true);
        ButtonKey key = Box("key", 0, 0, 80, 80, button.Node).Add<ButtonKey>();
        (key.key, key.onlyInSight) = (Key.Escape, true);
        UIWindowEffect.ShowWindow_Scale(dialog.Node);
        // No frame has passed since the window began to scale, so the key goes down while the
        // dialog is still growing.
        TapEscape();
        RunFrames(10);
        Assert.True(isPressed);
    }

    /// <summary>As in a battle: Escape opens the settings, and closes what lies above them.</summary>
    [Fact]
    public void Escape_closes_a_dialog_above_a_button_with_the_same_key()
    {
        IButton settings = Box<Image>("settings", 100, 100, 80, 80).Node.Add<IButton>();
        Box("key", 0, 0, 80, 80, settings.Node).Add<ButtonKey>().key = Key.Escape;
        Image dialog = Box<Image>("dialog", 0, 0, 1920, 1080);
        IButton close = Box<Image>("close", 800, 800, 80, 80, dialog.Node).Node.Add<IButton>();
        // Both buttons may be pressed while another press is held, so neither is refused because
        // of the other.
        settings.isMultiTouch = close.isMultiTouch = true;
        close.onClick.AddListener(() => dialog.Node.Active = false);
        ButtonKey key = Box("key", 0, 0, 80, 80, close.Node).Add<ButtonKey>();
        (key.key, key.onlyInSight) = (Key.Escape, true);
        RunFrames(1);
        TapEscape();
        Assert.False(dialog.Node.Active);
    }

    private static void TapEscape()
    {
        Input.KeyDown(Key.Escape);
        RunFrames(2);
        Input.KeyUp(Key.Escape);
        RunFrames(2);
    }
}
