using Valley.Client;
using Valley.Engine;

namespace Valley.Tests.Client;

public sealed class LateAnswerTests : LobbyWindowTest, IGatewayLink
{
    private readonly IGatewayLink _player;
    private Action? _answer;

    public LateAnswerTests() : base("Window/500") => (_player, Gateway.Link) = (Gateway.Link, this);

    /// <param name="way">What he presses one after another; the last press asks the server.</param>
    [Theory]
    [InlineData(Windows.ChooseHero, "ctrl_subwindow/subwindow_Attr/ctrl_Level/btn_Select")]
    [InlineData(Windows.Main, "ctrl_brode/ranking_Button")]
    [InlineData(Windows.PetSelectUi, "PetList/PageList/ViewPort/Content/1", "Sub_SkillAndSkin/Select")]
    public void Whoever_has_gone_on_to_the_store_is_not_called_back_by_an_answer(Windows window, params string[] way)
    {
        if (UIManager.Inst.GetWindow(window)!.IsClose) UIManager.Inst.ShowWindow(window);
        foreach (string button in way) Press(UIManager.Inst.GetWindow(window)!.Transform, button);
        Action late = _answer!;
        Hub.StoreMgrData.OpenStoreUI(StoreMgr.StoreType.None);
        late();
        Assert.Equal((false, true), (UIManager.Inst.GetWindow(Windows.Store)!.IsClose, UIManager.Inst.GetWindow(Windows.Main)!.IsClose));
    }

    void IGatewayLink.Request(string route, byte[] body, Action<byte[]?> reply) => _answer = () => _player.Request(route, body, reply);

    void IGatewayLink.Listen(string route, Action<byte[]?> handler) { }

    void IGatewayLink.Forget(string route) { }
}
