/*
 * Drives the login window of a running client against the local server, pressing the buttons and
 * filling the fields a player would use, then checks which windows, messages and stored tokens
 * result. The base class leaves the login window open, and the tests name its controls by their
 * path below it. Press, Fill and Register put input in, RunUntil lets frames pass until the answer
 * has taken effect, and Message and Dialog read what the player is told. Each page must be on
 * screen before its buttons are pressed, so the order of the presses follows the pages.
 */
using CsMsg;
using Valley.Battle;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Net;

namespace Valley.Tests.Play;

using Windows = Valley.Interface.Windows;

public sealed class LoginTest : OnlineTest
{
    /// <summary>
    /// Serves as a key into the translation table, so the test compares with the text found there
    /// and doesn't depend on its wording.
    /// </summary>
    private const int WrongLogin = 1001;

    /// <summary>
    /// Looked up on each use and not kept, because the tests leave this window and come back to it.
    /// </summary>
    private static Node Window => UIManager.Inst.GetWindow(Windows.OtherLogin)!.Transform;

    [Fact]
    public void A_newcomer_registers_and_comes_back_with_one_press()
    {
        Press("subwindow_channel/ctrl_Hor/btn_loginAccount");
        Fill("subwindow_login", ("input_account", "anna"), ("input_pass", "secret"));
        Press("subwindow_login/btn_login");
        RunUntil(() => Message is not null);
        Assert.Equal(AnalysisInTranslate.GetTableInTranslate(WrongLogin), Message);
        Assert.True(Window.Need<InputField>("subwindow_login/input_pass").IsFocused);

        Register();
        Assert.True(IsOpen(Windows.Main));
        Assert.False(IsOpen(Windows.OtherLogin));
        int uid = Hub.mUserInfo.Uid;

        // Going out this way leads to the confirm page with the token still stored, which is what
        // makes one press enough. LogOut further down leads to the channel page instead, and no
        // token remains.
        Hub.netManager.NetLogoOut2Confirm();
        Assert.True(IsOpen(Windows.OtherLogin));
        Assert.False(Hub.OtherLoginData.IsEnteringGame);
        Press("subwindow_confirm/btn_login");
        // Impatience doesn't spend what is good for one login only.
        Hub.OtherLoginData.SubConfirm_login7Token(GameDataManager.Inst.LocalSetting.PlayerToken);
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        Assert.Equal(uid, Hub.mUserInfo.Uid);
        // A login must leave a token for the next one, so an empty setting here would mean that
        // the following start asks for the password.
        Assert.NotEqual("", GameDataManager.Inst.LocalSetting.PlayerToken);

        Hub.settingMgr.LogOut();
        Press("subwindow_channel/ctrl_Hor/btn_loginAccount");
        Assert.Equal(("anna", ""), (Window.Need<InputField>("subwindow_login/input_account").text, Window.Need<InputField>("subwindow_login/input_pass").text));
        // Reads the setting again, so that the check is about what was saved and not about what
        // was still in memory. The token is known only some time after Load, hence the wait.
        GameDataManager.Inst.LocalSetting.Load();
        RunUntil(() => GameDataManager.Inst.LocalSetting.IsTokenKnown);
        Assert.Equal("", GameDataManager.Inst.LocalSetting.PlayerToken);
    }

    [Fact]
    public void Whoever_is_sent_away_is_told_why_and_gets_back_to_the_login()
    {
        const int LoggedInElsewhere = 1011;
        Press("subwindow_channel/ctrl_Hor/btn_loginAccount");
        Register();
        S2CHTTPLoginData? second = null;
        // Logs the same account in a second time, past the client's windows, which yields the
        // token and address for a rival link.
        M_HttpNetwork.Login("anna", "secret", text => second = Json.Read<S2CHTTPLoginData>(text!));
        RunUntil(() => second is not null);
        using OtherPlayer other = new(second!);
        other.Enter();
        RunUntil(() =>
        {
            // The rival's link is read in each frame too, or it would never get through its own
            // entry and the first link would stay open.
            other.Read();
            return M_Network.Inst!.GetTcpNetState() == SocketOpenOrClose.close;
        });
        // The closed link raises no question of its own, and nothing takes the place of the reason.
        Popups.Say("news");
        Assert.Equal(AnalysisInTranslate.GetTableInTranslate(LoggedInElsewhere), Message);
        Assert.False(UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.DoubleSelect)!.IsOpen);
        Dialog.SureData();
        Assert.True(IsOpen(Windows.OtherLogin));
        Assert.False(IsOpen(Windows.Main));
        // The news must not come up afterwards either, once the reason has been confirmed.
        Assert.False(Dialog.IsOpen);

        // Before he is in, too.
        Hub.Pushes.Run(new s2c_onKicked { Code = LoggedInElsewhere });
        Dialog.SureData();
        Assert.True(IsOpen(Windows.OtherLogin));
        // Two errors are expected by now, after one kick in the game and one at the login.
        Assert.Equal(2, TakeErrors().Length);
    }

    [Fact]
    public void A_guest_whose_time_is_over_registers_his_name_and_is_in()
    {
        Press("subwindow_channel/ctrl_Hor/btn_loginAccount");
        Register();
        // Uses up the guest's time on the server while he is in. He learns of it at the next
        // login.
        Server.Command(Hub.mUserInfo.Uid, "guest 0");
        Hub.netManager.NetLogoOut2Confirm();
        string used = GameDataManager.Inst.LocalSetting.PlayerToken;
        Press("subwindow_confirm/btn_login");
        RunUntil(() => Message == AnalysisInTranslate.GetTableInTranslate(AntiAddictionConst.GuestTimeUsedUp));
        // The refused login has still replaced the stored token, so the old one must not be kept
        // for another try.
        Assert.NotEqual(used, GameDataManager.Inst.LocalSetting.PlayerToken);
        Dialog.SureData();
        Assert.False(Hub.OtherLoginData.IsEnteringGame);

        UIWidget_AntiAddiction form = (UIWidget_AntiAddiction)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.AntiAddiction)!;
        form.Transform.Need<InputField>("ctrl_Main/input_Name").text = "安娜";
        // Digits 7 to 14 of the number are the date of birth. Here they read 1990-02-30, a day
        // that doesn't exist, so the form stays open. The second number has 1990-02-28 and is
        // accepted.
        form.Transform.Need<InputField>("ctrl_Main/input_ID").text = "11010519900230123X";
        form.OnCommit();
        Assert.True(form.IsOpen);
        form.Transform.Need<InputField>("ctrl_Main/input_ID").text = "11010519900228123X";
        form.OnCommit();
        // Nobody presses login again: the accepted registration itself has to lead into the game.
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        Assert.True(Hub.AntiAddictionMgr.isAuthentication);
    }

    [Fact]
    public void A_minor_whose_hour_is_over_reads_so_whenever_he_comes_in()
    {
        Press("subwindow_channel/ctrl_Hor/btn_loginAccount");
        Register();
        Server.Command(Hub.mUserInfo.Uid, "guest 0");
        // The date of birth in this number is 2019-01-01, which makes the player a child.
        Hub.AntiAddictionMgr.ReqRoleIDCardSet("Anna", "110101201901011234", registered: null);
        // The first round sees the message that follows the registration, the second the one that
        // answers a new login. Both must read the same.
        for (int login = 0; login < 2; login++)
        {
            RunUntil(() => Dialog.IsOpen);
            // The dialog has to outlast these frames with its text unchanged, so a later message
            // that replaced or closed it would be noticed.
            RunFrames(30);
            Assert.Equal((true, AnalysisInTranslate.GetTableInTranslate(AntiAddictionConst.DayUsedUp)), (Dialog.IsOpen, Dialog.Transform.Need<Text>("panel/txt_Content").text));
            Dialog.SureData();
            Assert.False(Dialog.IsOpen);
            Assert.True(IsOpen(Windows.OtherLogin));
            RunFrames(2);
            Press("subwindow_confirm/btn_login");
        }
    }

    [Fact]
    public void A_newcomer_plays_the_tutorial_and_then_gives_himself_a_name()
    {
        Press("subwindow_channel/ctrl_Hor/btn_loginAccount");
        Register();
        Node steps = UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.GiveName)!.Transform;
        steps.Need<IButton>("guide/btn_Sure").onClick.Invoke();
        RunUntil(() => MobaGameSys.instance.IsRunning);
        // Breaks the tutorial off without a result. Leaving the scene must lead to the naming
        // panel all the same.
        MobaGameSys.instance.UnLoadGame();
        MobaGameSys.instance.QuitBattleScene();
        Assert.True(IsOpen(Windows.Main));

        Assert.True(steps.Need("panel").ActiveInTree);
        InputField name = steps.Need<InputField>("panel/name");
        name.Unfocus();
        // The field takes the focus back as long as nothing else needs the keys. With the popup
        // open, the same call does take it away.
        Assert.True(name.IsFocused);
        Popups.Say("A message wants the key that closes it.");
        name.Unfocus();
        Assert.False(name.IsFocused);
        Dialog.SureData();
        name.text = "Anna";
        steps.Need<IButton>("panel/btn_Sure").onClick.Invoke();
        RunUntil(() => !GuideMgr.IsNewcomer);
        Assert.False(name.IsFocused);
        Assert.Equal("Anna", Hub.mUserInfo.Nickname);
    }

    [Fact]
    public void The_store_of_a_device_vouches_for_its_player()
    {
        // Platform and plugin are in place before the login state changes, so the channel button
        // finds the store it is to ask.
        QNLauncher.Inst!.Config.gamePlatform = EGamePlatform.Google;
        VqTools.Plugin = new Store();
        Hub.OtherLoginData.ChangeLgoinState(Window_OtherLogin.LoginEnum.Chanel);
        Press("subwindow_channel/ctrl_Hor/btn_loginChanel");
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
        VqTools.Plugin = null;
    }

    /// <summary>Answers on a thread of its own, as devices do.</summary>
    private sealed class Store : IPlatformPlugin
    {
        public string DeviceId => "phone";

        /// <summary>
        /// Reports code 0 with a token, from a pool thread, so the client has to cope with an
        /// answer that arrives outside its frames.
        /// </summary>
        public void SignInByStore(string clientId, Action<int, string?, GoogleSinInData> completed) =>
            Task.Run(() => completed(0, null, new GoogleSinInData { tokenId = "proof" }));

        /// <summary>
        /// Never calls back, so a test that signed in this way would wait until RunUntil gives up.
        /// </summary>
        public void SignInByPublisher(Action<int, string> completed) { }

        public void AskForProducts(IReadOnlyList<string> products, ESkuType type, Action<int, string?, GooglePlaySkuData> completed) { }

        public void WatchPurchases(Action<int, string?, List<GooglePlayOnPurchasesUpdatedata>> changed) { }

        public void AskForPurchases(Action<int, string?, List<GooglePlayOnPurchasesUpdatedata>> completed) { }

        public int Buy(string product) => 0;

        public int Install(string package) => 0;

        public int WatchActivity(Action? resumed, Action? stopped) => 0;
    }

    private static UIWidget_SingleSelect Dialog => (UIWidget_SingleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.SingleSelect)!;

    /// <summary>
    /// Needs the login page on screen, and an account that doesn't exist yet. Returns once the
    /// client is entering the game.
    /// </summary>
    private static void Register()
    {
        Press("subwindow_login/btn_register");
        Fill("subwindow_register", ("input_account", "anna"), ("input_pass", "secret"), ("input_confirmPass", "secret"));
        Press("subwindow_register/btn_register");
        RunUntil(() => Hub.OtherLoginData.IsEnteringGame);
    }

    /// <summary>What a toast or a dialog says.</summary>
    private static string? Message =>
        Scenes.Find("UIRoot/Top/UIWidget_Tips")?.GetAll<Text>().FirstOrDefault()?.text
        ?? (Dialog.IsOpen ? Dialog.Transform.Need<Text>("panel/txt_Content").text : null);

    /// <summary>
    /// A hidden button fails the test with its path as the message, so no test can go on through a
    /// page the player doesn't see.
    /// </summary>
    private static void Press(string button)
    {
        IButton found = Window.Need<IButton>(button);
        Assert.True(found.Node.ActiveInTree, button);
        found.onClick.Invoke();
    }

    /// <summary>
    /// Joins page and field to a path: "subwindow_login" and "input_account" give
    /// "subwindow_login/input_account". Unlike Press it doesn't check that the page is visible.
    /// </summary>
    private static void Fill(string page, params (string Field, string Text)[] values)
    {
        foreach ((string field, string text) in values) Window.Need<InputField>($"{page}/{field}").text = text;
    }
}
