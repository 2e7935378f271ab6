using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class ProfileWindowTests() : LobbyWindowTest("Window/800")
{
    private const int Banners = 1;

    [Fact]
    public void A_battle_that_begins_takes_the_hero_among_the_banners_away()
    {
        Node window = UIManager.Inst.GetWindow(Windows.PersonalDate)!.Transform, stage = window.Need("SubWindow_manifestation/showPanel/tran_Model");
        window.Need("ctrl_Tab").GetAll<IButton>().Where(button => button is { Node: { Name: "btn_Click", ActiveInTree: true } }).ElementAt(Banners).onClick.Invoke();
        RunFrames(2);
        Assert.NotEmpty(stage.Children);
        UIManager.Inst.CloseAllWindows();
        Assert.Empty(stage.Children);
    }
}
