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

    private static readonly TimeSpan _standstill = TimeSpan.FromSeconds(0.5);

    [Fact]
    public void A_name_that_is_typed_right_after_the_click_on_its_field_keeps_its_first_letter()
    {
        using Window window = new("Emerald Valley", (1280, 720));
        using Hands hands = new();
        Node canvas = new("UIRoot");
        canvas.Add<Rect>();
        canvas.Add<Canvas>();
        Node place = new("name", canvas);
        place.Add<Rect>().SizeDelta = new Vector2(400, 100);
        place.Add<Valley.Engine.Image>();
        InputField field = place.Add<InputField>();
        Live(window);

        hands.MoveTo(Raylib.GetWindowPosition() + Screen.Size / 2);
        foreach (string name in (string[])["arlene", "joe"])
        {
            field.Unfocus();
            field.text = "";
            hands.HoldButton();
            hands.LetButtonGo();
            hands.Type(name);
            Live(window);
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
        foreach (float place in (float[])[300, 900])
        {
            hands.MoveTo(Raylib.GetWindowPosition() + new Vector2(place, 400));
            hands.HoldButton();
            hands.LetButtonGo();
            StandStill(window);
        }
        for (int frame = 0; frame < Frames; frame++)
        {
            window.Live(Frame);
            pressed.AddRange(Input.Touches.Where(touch => touch.Phase == TouchPhase.Began).Select(touch => touch.Position.X));
        }

        Assert.Equal([300, 900], pressed);
    }

    private static void Live(Window window)
    {
        StandStill(window);
        for (int frame = 0; frame < Frames; frame++) window.Live(Frame);
    }

    /// <summary>A frame whose picture takes long: much can happen meanwhile.</summary>
    private static void StandStill(Window window)
    {
        GameLoop.Draw = () => Thread.Sleep(_standstill);
        window.Live(Frame);
        GameLoop.Draw = null;
    }
}
