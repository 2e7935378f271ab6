using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class TrophyRoadWindowTests() : LobbyWindowTest("Window/2400")
{
    [Fact]
    public void Escape_closes_the_word_about_the_season_and_only_then_the_window()
    {
        Node window = UIManager.Inst.GetWindow(Windows.CupReward)!.Transform, words = window.Need("btn_TimeTip/ctrl_Grid");
        Press(window, "btn_TimeTip");
        RunFrames(30);
        Assert.Equal(1, words.LocalScale.X);
        PressEscape();
        Assert.Equal((0, false), (words.LocalScale.X, UIManager.Inst.GetWindow(Windows.CupReward)!.IsClose));
        PressEscape();
        Assert.True(UIManager.Inst.GetWindow(Windows.CupReward)!.IsClose);

        static void PressEscape()
        {
            Input.KeyDown(Key.Escape);
            RunFrames(10);
            Input.KeyUp(Key.Escape);
            RunFrames(20);
        }
    }

    [Fact]
    public void A_pet_that_is_granted_after_the_window_has_closed_stands_before_no_camera()
    {
        Node window = UIManager.Inst.GetWindow(Windows.CupReward)!.Transform;
        Node card = window.GetAll<IButton>().First(button => button.Node is { Name: "btn_Get", ActiveInTree: true }).Node.Parent!;
        Assert.NotNull(card.Find<RawImage>("model/RawImage"));
        DelayedGateway line = new(Gateway.Link);
        Gateway.Link = line;
        Press(card, "btn_Get");
        UIManager.Inst.CloseAllWindows();
        line.LetThrough();
        Assert.Empty(window.GetAll<RawImage>());
    }
}
