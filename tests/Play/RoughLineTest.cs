/*
 * Checks what the player sees and keeps when the line is slow, breaks or swallows an answer. The
 * tests make the server cut, refuse or delay at a chosen moment, wait for the question that offers
 * to connect again, and answer it with SureData or CancelData. After that they look for state that
 * only the server can have supplied. Requests made through Ask write their outcome to a shared
 * list, whose order is part of what is checked. The server's line stays as set until the test
 * changes it.
 */
using CsMsg;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Net;
using Valley.Servers;

namespace Valley.Tests.Play;

using Windows = Valley.Interface.Windows;

public sealed class RoughLineTest : OnlineTest
{
    /// <summary>
    /// Holds the outcomes in the order they came, across all requests of the test.
    /// </summary>
    private readonly List<string> _ends = [];

    private static UIWidget_DoubleSelect Question => (UIWidget_DoubleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.DoubleSelect)!;

    [Fact]
    public void A_login_that_is_cut_off_ends_in_a_question_and_the_next_one_gets_in()
    {
        Server.CutNext("connector.main.enter");
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => Question.IsOpen);
        Assert.False(Hub.OtherLoginData.IsEnteringGame);
        // Declining leaves the player at the login, from where the stored token is tried again.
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
        // The first attempt to come back is cut as well, so the question has to appear a second
        // time before the return succeeds.
        Server.CutNext("connector.main.reconnectEnter");
        Question.SureData();
        RunUntil(() => Question.IsOpen);
        // A mark the server would not send: once the gold is no longer negative, the player's data
        // has been fetched anew.
        Hub.mUserInfo.Gold = -1;
        Question.SureData();
        RunUntil(() => Hub.mUserInfo.Gold >= 0);
        Ask("one");
        RunUntil(() => _ends.Count == 2);
        Assert.Equal("one: answer", _ends[0]);
    }

    [Fact]
    public void What_was_claimed_and_bought_as_the_line_broke_is_seen_when_it_is_back()
    {
        const int LoginTask = 1, Bundle = 4;
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main) && Hub.mailMgr.MaliInfos.Count == 1 && Hub.StoreMgrData.GetStoreActivity(Bundle) is not null);
        Server.Command(Hub.mUserInfo.Uid, "addmoney 1 500");
        RunUntil(() => Hub.mUserInfo.Diamond >= 500);
        UIManager.Inst.ShowWindow(Windows.Task);

        // All three are carried out, and no answer arrives.
        Server.Line = Line.Rough with { BreaksAfter = null };
        // The cut hangs on the last of the three requests, so the mail and the purchase are
        // already on their way when the line breaks.
        Server.CutNext("info.task.getTaskExp");
        Hub.mailMgr.Receive(Hub.mailMgr.MaliInfos[0], null);
        Hub.StoreMgrData.ReqBuyActivityGood(Bundle);
        Hub.TaskMgr.SendMsg_GetTaskExp(Hub.TaskMgr.taskDataInfo.Find(LoginTask)!);
        RunUntil(() => Question.IsOpen);
        // Without an answer the client must not count the bundle as bought. It learns of that only
        // after coming back.
        Assert.False(Hub.StoreMgrData.IsActivityBuyed(Bundle));
        Server.Line = Line.Good;
        Question.SureData();
        RunUntil(() => Hub.StoreMgrData.IsActivityBuyed(Bundle) && Hub.mailMgr.MaliInfos.All(mail => mail.state == False_data.Done));
        // The task window stayed open all the while, so its figure has to be refreshed in place.
        Assert.NotEqual("0", UIManager.Inst.GetWindow(Windows.Task)!.Transform.Need<Text>("panel/Award/daykLiveness/daykLivenumTex").text);
    }

    [Fact]
    public void Whoever_plays_the_tutorial_without_a_line_gets_its_present_later()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        WidgetWindow naming = UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.GiveName)!;
        naming.Transform.Need<IButton>("guide/btn_Sure").onClick.Invoke();
        RunUntil(() => Hub.battleWay.Step == BattleStep.Running);
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => Question.IsOpen);
        MobaGameSys.instance.ReqGameEnd(ECamp.ERed);
        RunUntil(() => !MobaGameSys.instance.IsRunning);
        MobaGameSys.instance.QuitBattleScene();
        RunUntil(() => naming.IsOpen);
        // A higher index lies further in front: the question must cover the naming window, and
        // that one the gold display.
        Assert.True(Question.Transform.SiblingIndex > naming.Transform.SiblingIndex);
        Assert.True(naming.Transform.SiblingIndex > UIWidgetManager.Inst.FindWidget(WidgetEnum.Gold)!.Transform.SiblingIndex);
        Question.SureData();
        // One mail is there after the first login, so the second is the present.
        RunUntil(() => Hub.mailMgr.MaliInfos.Count == 2);
        Assert.True(GuideMgr.IsOfferAnswered);
    }

    [Fact]
    public void A_newcomer_whose_name_was_accepted_is_not_asked_for_it_again()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        WidgetWindow naming = UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.GiveName)!;
        // Declining the tutorial leads straight to the naming panel.
        naming.Transform.Need<IButton>("guide/btn_Cancel").onClick.Invoke();
        Server.CutNext("info.role.changeNickname");
        naming.Transform.Need<InputField>("panel/name").text = "Anna";
        naming.Transform.Need<IButton>("panel/btn_Sure").onClick.Invoke();
        RunUntil(() => Question.IsOpen);
        Assert.True(naming.IsOpen);
        Question.SureData();
        // The window closes by itself after the return: the name was accepted before the cut and
        // isn't typed again.
        RunUntil(() => !naming.IsOpen);
        Assert.Equal("Anna", Hub.mUserInfo.Nickname);
    }

    [Fact]
    public void An_account_whose_answer_got_lost_is_not_taken()
    {
        string server = ServerAddresses.Only!;
        // Nothing is expected to listen on port 1, so the registration fails for the client.
        ServerAddresses.Only = "http://127.0.0.1:1";
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => Question.IsOpen);
        Question.CancelData();
        ServerAddresses.Only = server;
        bool isThere = false;
        // Creates the account behind the client's back, which leaves things as if only the answer
        // had been lost.
        M_HttpNetwork.Register("anna", "secret", _ => isThere = true);
        RunUntil(() => isThere);
        // Whoever presses twice asks once.
        for (int press = 0; press < 2; press++) Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        // No toast may say that the name is taken, since name and password match the existing
        // account.
        Assert.Null(Scenes.Find("UIRoot/Top/UIWidget_Tips")?.GetAll<Text>().FirstOrDefault());
    }

    /// <summary>Each step takes less than the time after which one is told.</summary>
    [Fact]
    public void Whoever_registers_over_a_slow_line_sees_that_he_has_to_wait()
    {
        // Equal bounds make each delay exactly 300 ms, so the test doesn't hang on chance.
        Server.Line = new Line { ShortestDelay = TimeSpan.FromMilliseconds(300), LongestDelay = TimeSpan.FromMilliseconds(300) };
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        WidgetWindow sign = UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.NetworkStatusBad)!;
        RunUntil(() => sign.IsOpen);
        Assert.False(Hub.OtherLoginData.IsEnteringGame);
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        // The sign gets one more frame to close after the entry.
        RunFrames(1);
        Assert.False(sign.IsOpen);
    }

    [Fact]
    public void Whoever_waits_for_an_answer_hears_of_a_lost_link()
    {
        LogIn();
        Server.Line = Line.Rough;
        Ask("one");
        Ask("two");
        RunUntil(() => _ends.Count == 4);
        // Each request ends on its own with the answer first and "over" after it, and the rough
        // line must not swap the two requests.
        Assert.Equal(["one: answer", "one: over", "two: answer", "two: over"], _ends);

        _ends.Clear();
        Ask("three");
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => _ends.Count == 2);
        Ask("four");
        // Request three was under way when the link went, four was made without one. No frame runs
        // after asking four, so it has to end at once.
        Assert.Equal(["three: none", "three: over", "four: none", "four: over"], _ends);
    }

    [Fact]
    public void A_link_on_which_nobody_is_let_back_in_counts_as_lost()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => Question.IsOpen);
        IGatewayLink link = Gateway.Link;
        Gateway.Link = new Unanswered(link, "connector.main.reconnectEnter");
        Question.SureData();
        // Makes sure the question is closed, or the next wait would be met by the old one.
        Assert.False(Question.IsOpen);
        RunUntil(() => Question.IsOpen);
        Gateway.Link = link;
        Hub.mUserInfo.Gold = -1;
        Question.SureData();
        RunUntil(() => Hub.mUserInfo.Gold >= 0);
    }

    [Fact]
    public void Whoever_is_back_in_the_lobby_keeps_his_line_although_his_battle_would_have_tried_once_more()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        LocalSettingData last = GameDataManager.Inst.LocalSetting.DataObj;
        int port = last.LastPort, failed = 0, opened = 0;
        // A wrong port makes the battle's own attempt to reconnect fail, which is counted in
        // failed.
        last.LastPort = 1;
        Hub.netManager.GameNowState = GameState.InBattle;
        Hub.netManager.InBattleOnEveryReConnect = _ => failed++;
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => failed == 1);

        // The right port is back before the player returns to the lobby, so an attempt left over
        // from the battle could now succeed and would be noticed.
        last.LastPort = port;
        Hub.PlayerEntered.AddListener(() => opened++);
        Hub.netManager.GameNowState = GameState.InHall;
        Hub.netManager.NetStateChange(SocketOpenOrClose.close);
        Question.SureData();
        RunUntil(() => opened == 1);
        bool isTimeOver = false;
        // Leaves time for such a late attempt. It would enter a second time and raise opened to 2.
        IEnumeratorTool.WaitingForExec(3, () => isTimeOver = true);
        RunUntil(() => isTimeOver);
        Assert.Equal(1, opened);
    }

    [Fact]
    public void Who_may_not_come_back_reads_why_and_gets_to_the_login()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        // The server answers here, but with a refusal, so the player gets a reason and not another
        // question.
        Server.RefuseNext("connector.main.reconnectEnter", NetManager.ReconnectFail);
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => Question.IsOpen);
        Question.SureData();
        UIWidget_SingleSelect reason = (UIWidget_SingleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.SingleSelect)!;
        RunUntil(() => reason.IsOpen);
        reason.SureData();
        Assert.True(IsOpen(Windows.OtherLogin));
        Assert.False(IsOpen(Windows.Main));
    }

    /// <summary>Whoever asks on this route has waited in vain.</summary>
    private sealed class Unanswered(IGatewayLink link, string silent) : IGatewayLink
    {
        public void Request(string route, byte[] body, Action<byte[]?> reply)
        {
            // The null is handed over at once, within the call. Other routes go to the real link
            // unchanged.
            if (route == silent) reply(null);
            else link.Request(route, body, reply);
        }

        public void Listen(string route, Action<byte[]?> handler) => link.Listen(route, handler);

        public void Forget(string route) => link.Forget(route);
    }

    /// <summary>
    /// Writes "answer" or "none", then "over". WhenOver is attached after the request was made, and
    /// still has to fire when the request has already ended.
    /// </summary>
    private void Ask(string name) =>
        Gateway.Request<s2c_connector_main_getTime>(new c2s_connector_main_getTime(), _ => _ends.Add($"{name}: answer"), () => _ends.Add($"{name}: none"))
            .WhenOver(() => _ends.Add($"{name}: over"));
}
