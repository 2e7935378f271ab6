using CsMsg;
using Valley.Client;
using Valley.Foundation;
using Valley.Servers;

namespace Valley.Tests.Play;

using Windows = Valley.Client.Windows;

public sealed class RoughLineTest : OnlineTest
{
    private readonly List<string> _ends = [];

    private static UIWidget_DoubleSelect Question => (UIWidget_DoubleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.DoubleSelect)!;

    [Fact]
    public void A_login_that_is_cut_off_ends_in_a_question_and_the_next_one_gets_in()
    {
        Server.CutNext("connector.main.enter");
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => Question.IsOpen);
        Assert.False(Hub.OtherLoginData.IsEnteringGame);
        Question.CancelData();
        Hub.OtherLoginData.SubConfirm_login7Token(GameDataManager.Inst.LocalSetting.PlayerToken);
        RunUntil(() => IsOpen(Windows.Main));
    }

    [Fact]
    public void Who_loses_his_line_in_the_lobby_is_asked_and_comes_back()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        Server.Line = Line.Rough;
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => Question.IsOpen);
        Server.CutNext("connector.main.reconnectEnter");
        Question.SureData();
        RunUntil(() => Question.IsOpen);
        Hub.mUserInfo.Gold = -1;
        Question.SureData();
        RunUntil(() => Hub.mUserInfo.Gold >= 0);
        Ask("one");
        RunUntil(() => _ends.Count == 2);
        Assert.Equal("one: answer", _ends[0]);
    }

    [Fact]
    public void Whoever_waits_for_an_answer_hears_of_a_lost_link()
    {
        LogIn();
        Server.Line = Line.Rough;
        Ask("one");
        Ask("two");
        RunUntil(() => _ends.Count == 4);
        Assert.Equal(["one: answer", "one: over", "two: answer", "two: over"], _ends);

        _ends.Clear();
        Ask("three");
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => _ends.Count == 2);
        Ask("four");
        Assert.Equal(["three: none", "three: over", "four: none", "four: over"], _ends);
    }

    [Fact]
    public void Who_may_not_come_back_reads_why_and_gets_to_the_login()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        Server.RefuseNext("connector.main.reconnectEnter", NetManager.ReconnectFail);
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => Question.IsOpen);
        Question.SureData();
        var reason = (UIWidget_SingleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.SingleSelect)!;
        RunUntil(() => reason.IsOpen);
        reason.SureData();
        Assert.True(IsOpen(Windows.OtherLogin));
        Assert.False(IsOpen(Windows.Main));
    }

    private void Ask(string name) =>
        Gateway.Request<s2c_connector_main_getTime>("connector.main.getTime", new c2s_connector_main_getTime(), _ => _ends.Add($"{name}: answer"), () => _ends.Add($"{name}: none"))
            .WhenOver(() => _ends.Add($"{name}: over"));
}
