/*
 * Checks two settings: the switch for friend requests, which takes its state from the server's
 * answer, and the choice of language at the start.
 */
using Valley.Client;
using Valley.Foundation;

namespace Valley.Tests.Client;

public sealed class SettingTests : LobbyTest
{
    [Fact]
    public void The_friend_switch_follows_the_server()
    {
        List<bool> told = [];
        // Each request turns the switch over, so two lead from on to off and back.
        for (int i = 0; i < 2; i++) Hub.settingMgr.ReqChangeAcceptFriend(told.Add);
        Assert.Equal([false, true], told);
        Assert.True(Hub.settingMgr.AcceptFriend);
    }

    [Fact]
    public void The_players_language_comes_before_that_of_the_system()
    {
        // No language is asked for explicitly, which leaves the saved choice to decide when the
        // manager is constructed.
        Languages.Asked = null;
        GameDataManager.Inst.LocalSetting.AcountManagerData.Lastchoice = (int)ELanguage.English;
        _ = new SettingMgr();
        Assert.Equal(ELanguage.English, AnalysisInTranslate.Type);
        Languages.Use(ELanguage.Chinese);
    }
}
