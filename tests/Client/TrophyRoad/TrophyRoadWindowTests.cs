using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class TrophyRoadWindowTests() : LobbyWindowTest("Window/2400")
{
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
