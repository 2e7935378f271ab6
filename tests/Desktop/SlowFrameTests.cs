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

    private static readonly TimeSpan _standstill = TimeSpan.FromSeconds(0.5);

    [Fact]
    public void A_name_that_is_typed_right_after_the_click_on_its_field_keeps_its_first_letter()
    {
        using Window window = new("Emerald Valley", (1280, 720));
        using Hands hands = new();
        GameLoop.Draw = null;
        Node canvas = new("UIRoot");
        canvas.Add<Rect>();
        canvas.Add<Canvas>();
        Node place = new("name", canvas);
        place.Add<Rect>().SizeDelta = new Vector2(400, 100);
        place.Add<Valley.Engine.Image>();
        InputField field = place.Add<InputField>();
        Live();

        hands.MoveTo(Raylib.GetWindowPosition() + Screen.Size / 2);
        foreach (string name in (string[])["arlene", "joe"])
        {
            field.Unfocus();
            field.text = "";
            hands.HoldButton();
            hands.LetButtonGo();
            hands.Type(name);
            Live();
            Assert.Equal(name, field.text);
        }

        void Live()
        {
            Thread.Sleep(_standstill);
            for (int frame = 0; frame < Frames; frame++) window.Live(0.016f);
        }
    }
}
