/*
 * Checks that clicks and letters which arrive during one long frame are neither lost nor mixed up.
 * StandStill makes a frame long by a GameLoop.Draw that first moves the mouse or keys through
 * Hands and then sleeps. Quick frames follow, in which the window can tell what came in, and the
 * tests read it from Input.Touches or from the text of a field. GameLoop.Draw is shared by the
 * whole program, so StandStill clears it again after its frame.
 */
using System.Numerics;
using Raylib_cs;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Desktop;

using Window = Valley.Desktop.Window;

/// <summary>What somebody does while the program stands still must arrive whole and in its order.</summary>
public sealed class SlowFrameTests : EngineTest
{
    private const int Frames = 30;
    private const float Frame = 0.016f;

    /// <summary>
    /// Long enough for xdotool, a process of its own, to carry out the commands before the frame
    /// ends.
    /// </summary>
    private static readonly TimeSpan _standstill = TimeSpan.FromSeconds(0.5);

    [Fact]
    public void A_name_that_is_typed_right_after_the_click_on_its_field_keeps_its_first_letter()
    {
        using Window window = new("Emerald Valley", (1280, 720));
        using Hands hands = new();
        // The smallest scene in which a field can be clicked: a canvas and on it an image with an
        // input field.
        Node canvas = new("UIRoot");
        canvas.Add<Rect>();
        canvas.Add<Canvas>();
        Node place = new("name", canvas);
        place.Add<Rect>().SizeDelta = new Vector2(400, 100);
        place.Add<Valley.Engine.Image>();
        InputField field = place.Add<InputField>();
        // The mouse stays in the middle from here on, so the field has to lie there.
        Live(window, () => hands.MoveTo(Raylib.GetWindowPosition() + Screen.Size / 2));
        foreach (string name in (string[])["arlene", "joe"])
        {
            // The second name starts like the first, without cursor and text, so its click has to
            // give the field the cursor anew.
            field.Unfocus();
            field.text = "";
            // Click and letters fall into the same slow frame: if the letters were handled before
            // the click, "arlene" would lose its "a".
            Live(window, () =>
            {
                hands.HoldButton();
                hands.LetButtonGo();
                hands.Type(name);
            });
            Assert.Equal(name, field.text);
        }
    }

    [Fact]
    public void Two_clicks_in_two_slow_frames_are_both_told_each_at_its_place()
    {
        using Window window = new("Emerald Valley", (1280, 720));
        using Hands hands = new();
        Live(window);

        List<float> pressed = [];
        // The places lie 600 pixels apart, so a click told at the place of the other is noticed.
        foreach (float place in (float[])[300, 900])
        {
            StandStill(window, () =>
            {
                hands.MoveTo(Raylib.GetWindowPosition() + new Vector2(place, 400));
                hands.HoldButton();
                hands.LetButtonGo();
            });
        }
        for (int frame = 0; frame < Frames; frame++)
        {
            window.Live(Frame);
            // The x is enough, since both clicks have the same height.
            pressed.AddRange(Input.Touches.Where(touch => touch.Phase == TouchPhase.Began).Select(touch => touch.Position.X));
        }

        Assert.Equal([300, 900], pressed);
    }

    /// <summary>"+" presses the button, "-" lets it go, and at each "|" a slow frame ends.</summary>
    [Theory]
    [InlineData("+-+-")]
    [InlineData("+|-+-")]
    [InlineData("+-+|-")]
    [InlineData("+|-+|-")]
    public void Wherever_frames_end_between_two_clicks_both_are_told(string clicks)
    {
        using Window window = new("Emerald Valley", (1280, 720));
        using Hands hands = new();
        Live(window, () => hands.MoveTo(Raylib.GetWindowPosition() + Screen.Size / 2));

        List<TouchPhase> told = [];
        // "+-+|-" gives two slow frames: one with a click and the second press, and one with the
        // last release.
        foreach (string frame in clicks.Split('|'))
        {
            StandStill(window, () =>
            {
                foreach (char move in frame)
                    if (move == '+') hands.HoldButton();
                    else hands.LetButtonGo();
            });
            // Touches may be told in the slow frame itself, so it is read here as well as after
            // the quick ones.
            Listen();
        }
        for (int frame = 0; frame < Frames; frame++)
        {
            window.Live(Frame);
            Listen();
        }

        // The same four phases are expected for each row, wherever its frames end.
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended], told);

        // Other phases are left out, so it doesn't matter how many frames a press lasts.
        void Listen() => told.AddRange(Input.Touches.Select(touch => touch.Phase).Where(phase => phase is TouchPhase.Began or TouchPhase.Ended));
    }

    /// <summary>
    /// One slow frame, during which "meanwhile" happens, then thirty quick ones to work through
    /// what came of it.
    /// </summary>
    private static void Live(Window window, Action? meanwhile = null)
    {
        StandStill(window, meanwhile);
        for (int frame = 0; frame < Frames; frame++) window.Live(Frame);
    }

    /// <summary>A frame whose picture takes long: much can happen meanwhile.</summary>
    private static void StandStill(Window window, Action? meanwhile = null)
    {
        // Runs inside window.Live. The sleep comes after the action, so its events arrive while
        // the frame still lasts.
        GameLoop.Draw = () =>
        {
            meanwhile?.Invoke();
            Thread.Sleep(_standstill);
        };
        window.Live(Frame);
        // Otherwise the following frames would be slow too and repeat the action.
        GameLoop.Draw = null;
    }
}
