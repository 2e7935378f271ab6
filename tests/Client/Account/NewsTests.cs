/*
 * Pushes a broadcast during a battle and checks whether its widget opens once the player is back
 * in the main scene.
 */
using CsMsg;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class NewsTests() : LobbyWindowTest("Window/500")
{
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void News_wait_until_the_battle_is_over_but_not_for_the_next_login(bool isLoggedOut, bool isShown)
    {
        Hub.netManager.GameNowState = GameState.InBattle;
        Hub.Pushes.Run(new s2c_onBroadcast { ContentLan = new() { Chinese = "新闻", English = "News" } });
        // Passing through None stands for a logout. News that were held back must be dropped
        // there, not shown to whoever logs in next.
        if (isLoggedOut) Hub.netManager.GameNowState = GameState.None;
        Hub.netManager.GameNowState = GameState.InHall;
        Hub.MainSceneMgr.MainSceneOpened.Dispatch();
        Assert.Equal(isShown, Widget(WidgetEnum.Broadcast).IsOpen);
    }
}
