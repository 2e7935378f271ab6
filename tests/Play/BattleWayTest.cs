/*
 * Puts a logged-in player through battles that break off, fall silent, finish or lose their line,
 * and checks that the client can go on afterwards. Load gets a battle from the server, Read
 * confirms a message box, and Fight plays a scripted offline battle whose digest shows whether
 * anything was left behind. The ways and tests work on shared client state and one server, so a
 * changed Server.Line, link or port has to be put back before a later step relies on it. Progress
 * is read from Way.Step, which moves on while RunUntil waits.
 */
using System.Net;
using System.Net.Sockets;
using CsMsg;
using Valley.Battle;
using Valley.Client;
using Valley.Foundation;
using Valley.Net;
using Valley.Servers;

namespace Valley.Tests.Play;

using Windows = Valley.Interface.Windows;

/// <summary>A battle ends in each of its steps and for each of its reasons, one after another in the same program.</summary>
public sealed class BattleWayTest : OnlineTest
{
    /// <summary>
    /// Duel is a map id. FramesOfAFight is the frame id at which Watcher takes its digest, and
    /// FramesOfALongSilence counts checks of a waiting condition, not seconds.
    /// </summary>
    private const int Duel = 2, FramesOfAFight = 300, FramesOfALongSilence = 2000;
    /// <summary>
    /// Read looks these numbers up in the translation table. MayNotReturn and LoggedInElsewhere are
    /// also sent as codes by the server, so there the code and the text id are the same number.
    /// </summary>
    private const int NotLoaded = 2517, NoAnswer = 2519, MayNotReturn = 1103, NoSuchRoom = 1201, LoggedInElsewhere = 1011;

    private static BattleWay Way => Hub.battleWay;

    private static WidgetWindow Result => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleOver)!;

    private static WidgetWindow Matching => UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleMatching)!;

    private static UIWidget_SingleSelect Message => (UIWidget_SingleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.SingleSelect)!;

    /// <summary>
    /// Fight runs before and after the whole list, and both digests must be equal. A way that
    /// leaves state behind therefore fails either its own checks below or the last comparison.
    /// </summary>
    [Fact]
    public void However_a_battle_ends_the_next_one_is_fought_as_the_first()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        Ask<s2c_info_role_changeMap>(new c2s_info_role_changeMap { MapId = Duel });
        ulong first = Fight();

        // The ways run in this order without a new login between them, so each has to leave a
        // state from which the next can load a battle.
        Action[] ways =
        [
            BreakOffWhileLoading, SeeTheResultWhileLoading, BeRefusedByTheRoom, MeetAnUnknownMode, HearNothing, WaitForTheServer, HearOfTheEndInSilence, BeginTwice, LeaveALesson, GiveUp, GiveUpOverABadLine,
        ];
        foreach (Action way in ways)
        {
            way();
            // The step is checked without waiting: a way may return only when the battle is
            // already over for the client. The method's name is in the message because all ways
            // share one test.
            Assert.True(Way.Step == BattleStep.None, $"{way.Method.Name} ends in {Way.Step}");
            Assert.Equal(GameState.InHall, Hub.netManager.GameNowState);
            Assert.False(UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad)!.IsOpen);
            // Some ways end with the result still open. It has to be closed first, because
            // LeaveResult is what shows the main window that is checked next.
            if (Result.IsOpen) LeaveResult();
            Assert.True(IsOpen(Windows.Main), way.Method.Name);
        }
        Assert.Equal(first, Fight());
    }

    [Fact]
    public void Whoever_comes_back_finds_his_battle_or_the_lobby()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        Ask<s2c_info_role_changeMap>(new c2s_info_role_changeMap { MapId = Duel });

        // One player of two is a match that still waits, so the matching window opens and no
        // battle starts. The link is then cut in that state.
        Server.Push(Hub.mUserInfo.Uid, new s2c_onStartMatch { UserNum = 1, NeedNum = 2 });
        RunUntil(() => Matching.IsOpen);
        Server.CutLink(Hub.mUserInfo.Uid);
        UIWidget_DoubleSelect question = (UIWidget_DoubleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.DoubleSelect)!;
        RunUntil(() => question.IsOpen);
        question.SureData();
        RunUntil(() => !Matching.IsOpen);
        Assert.True(IsOpen(Windows.Main));

        // The others have ended the battle, and he has not heard of it.
        Load();
        RunUntil(() => Way.Step == BattleStep.Running);
        // Set up before the request is sent, as it acts on the next message of this route.
        Server.CutNext("info.game.gameOver");
        Gateway.Send(new c2s_info_game_gameOver { WinCamp = (int)ECamp.ERed });
        RunUntil(() => Way.Step == BattleStep.Over);
        MobaGameSys.instance.QuitBattleScene();
        LeaveResult();

        // He leaves as the line breaks, and can fight again once it is back.
        Load();
        RunUntil(() => Way.Step == BattleStep.Running);
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => M_Network.Inst!.GetTcpNetState() == SocketOpenOrClose.close);
        // No real amount is negative, so -1 serves as a mark: once Gold is 0 or more, the player's
        // data has come from the server again.
        Hub.mUserInfo.Gold = -1;
        Way.Leave(isAbnormal: true);
        // Checked without running a frame: leaving with a closed line has to ask at once.
        Assert.True(question.IsOpen);
        question.SureData();
        RunUntil(() => Hub.mUserInfo.Gold >= 0);

        Load();
        RunUntil(() => Way.Step == BattleStep.Running);
        // The first login during the battle leads back to Running. The second is refused, so the
        // client must show the reason and stand in the lobby with step None.
        LogInAgain();
        RunUntil(() => Way.Step == BattleStep.Running);
        Server.RefuseNext("info.game.reconnectGame", MayNotReturn);
        LogInAgain();
        Read(MayNotReturn);
        Assert.Equal((BattleStep.None, GameState.InHall), (Way.Step, Hub.netManager.GameNowState));
        Assert.True(IsOpen(Windows.Main));
    }

    /// <summary>
    /// Both the battle's datagrams and the lobby link are gone here. The player returns once by
    /// reconnecting in the battle, and once by way of the lobby after BreakOff.
    /// </summary>
    [Fact]
    public void Whoever_loses_the_whole_line_while_he_loads_comes_back_into_his_battle()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        Load();
        int room = Hub.battleOverMgr.BattleDataInfo!.RoomId;
        Server.Line = new Line { Lost = 100 };
        M_Network.Inst!.TcpDisConnect();
        // The server's clock stands still while 2001 checks pass, so the client lives through a
        // long silence and the server's own time limits don't run out meanwhile.
        Time.IsStopped = true;
        int frames = 0;
        RunUntil(() => ++frames > FramesOfALongSilence);
        Time.IsStopped = false;

        Server.Line = Line.Good;
        Hub.netManager.ReConnectInBattle();

        // The battle's own line may be back before that to the lobby.
        RunUntil(() => Way.Step == BattleStep.Running && M_Network.Inst!.GetTcpNetState() == SocketOpenOrClose.open);
        // The same room number shows that he is back in his old battle and not in a new one.
        Assert.Equal(room, Hub.battleOverMgr.BattleDataInfo!.RoomId);
        Way.Leave(isAbnormal: true);

        // So long that the lobby comes before the line.
        Load();
        // The message about the broken battle is confirmed first, then the question about the
        // line. Only after both answers can the battle come back.
        M_Network.Inst!.TcpDisConnect();
        Way.BreakOff();
        Message.SureData();
        ((UIWidget_DoubleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.DoubleSelect)!).SureData();
        RunUntil(() => Way.Step == BattleStep.Running);
    }

    /// <summary>The server would take a second word for one about his next battle.</summary>
    [Fact]
    public void Whoever_leaves_just_as_his_line_is_back_says_so_once()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        Load();
        RunUntil(() => Way.Step == BattleStep.Running);
        Server.CutLink(Hub.mUserInfo.Uid);
        // The closed state is awaited before the open one: just after the cut the line may still
        // read as open, and the second wait would then end too early.
        RunUntil(() => M_Network.Inst!.GetTcpNetState() == SocketOpenOrClose.close);
        RunUntil(() => M_Network.Inst!.GetTcpNetState() == SocketOpenOrClose.open);

        IGatewayLink link = Gateway.Link;
        Sent sent = new(link);
        // From here requests pass through Sent, which notes their routes. Load is inside this
        // stretch, so a second word sent along with the next battle would be noted too.
        Gateway.Link = sent;
        Way.Leave(isAbnormal: true);
        Load();
        Gateway.Link = link;

        // Counts only this route: the list also holds the other requests made meanwhile, such as
        // those of Load.
        Assert.Single(sent.Routes, "info.game.playAgainLeave");
    }

    [Fact]
    public void Whoever_is_sent_away_while_he_loads_reads_why_at_the_login()
    {
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        Load();
        Server.Push(Hub.mUserInfo.Uid, new s2c_onKicked { Code = LoggedInElsewhere });
        Read(LoggedInElsewhere);
        Assert.True(IsOpen(Windows.OtherLogin));
        // Being sent away has to leave exactly one error, and TakeErrors collects it here.
        Assert.Single(TakeErrors());
    }

    /// <summary>The tries that his battle has begun may take the place of his own.</summary>
    [Fact]
    public void Whoever_has_left_a_battle_without_a_line_is_asked_until_it_is_back()
    {
        // Nothing is expected to listen on this port, so a try to connect there fails quickly. The
        // silent listener is the other case: its port takes a connection, but no answer ever
        // comes.
        const int Closed = 1;
        using TcpListener silent = new(IPAddress.Loopback, 0);
        silent.Start();
        UIWidget_DoubleSelect question = (UIWidget_DoubleSelect)UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.DoubleSelect)!;
        Hub.OtherLoginData.ReqRegisterAccount("anna", "secret");
        RunUntil(() => IsOpen(Windows.Main));
        LocalSettingData gateway = GameDataManager.Inst.LocalSetting.DataObj;
        int port = gateway.LastPort;

        Load();
        RunUntil(() => Way.Step == BattleStep.Running);
        bool hasTried = false;
        // Tells that the battle has begun its own tries, which must be under way before he leaves.
        Hub.netManager.InBattleOnEveryReConnect = _ => hasTried = true;
        gateway.LastPort = Closed;
        Server.CutLink(Hub.mUserInfo.Uid);
        RunUntil(() => hasTried);
        Way.Leave(isAbnormal: true);
        // The silent port is set only while SureData runs. A try that begins there hangs without
        // an answer, whereas later ones read Closed and fail. In either case the question has to
        // open again.
        gateway.LastPort = ((IPEndPoint)silent.LocalEndpoint).Port;
        question.SureData();
        gateway.LastPort = Closed;
        RunUntil(() => question.IsOpen);

        // The true port is back before he answers, so this try can succeed. Gold is the mark for
        // it: -1 until the server's data replaces it.
        gateway.LastPort = port;
        Hub.mUserInfo.Gold = -1;
        question.SureData();
        RunUntil(() => Hub.mUserInfo.Gold >= 0);
    }

    /// <summary>
    /// Logs out and waits until the game is being entered again. The condition also acts: at check
    /// 200, 400 and so on it presses the login button. A caller who needs the battle must still
    /// wait for Running, or for the message that refuses it.
    /// </summary>
    private static void LogInAgain()
    {
        Hub.netManager.NetLogoOut2Confirm();
        int frames = 0;
        RunUntil(() =>
        {
            // The button doesn't let everybody through who is that quick.
            if (++frames % 200 == 0) UIManager.Inst.GetWindow(Windows.OtherLogin)!.Transform.Need<IButton>("subwindow_confirm/btn_login").onClick.Invoke();
            return Hub.OtherLoginData.IsEnteringGame;
        });
    }

    /// <summary>
    /// Leaves after 0, 6, 12 and so on up to 84 frames, fifteen times in all, to meet the loading
    /// at different points. Five frames later the battle scene must be gone, even if its loading
    /// was still under way.
    /// </summary>
    private void BreakOffWhileLoading()
    {
        for (int frames = 0; frames < 90; frames += 6)
        {
            Load();
            RunFrames(frames);
            Way.Leave(isAbnormal: true);
            RunFrames(5);
            Assert.Null(Valley.Engine.Scenes.Get("MobaBattleScene"));
        }
    }

    /// <summary>
    /// The end arrives before the battle has been awaited as Running. ReqPlayLeave is called before
    /// returning because the caller checks for step None at once.
    /// </summary>
    private void SeeTheResultWhileLoading()
    {
        Load();
        Server.Push(Hub.mUserInfo.Uid, new c2s_info_game_gameOver { WinCamp = 1 });
        RunUntil(() => Result.IsOpen);
        Hub.battleOverMgr.ReqPlayLeave();
    }

    /// <summary>
    /// StartOf gives a room number that the server doesn't know but its real battle port, so a
    /// refusal comes back instead of silence.
    /// </summary>
    private void BeRefusedByTheRoom()
    {
        Server.Push(Hub.mUserInfo.Uid, StartOf((int)EBattleMode.EServer1v1));
        Read(NoSuchRoom);
    }

    /// <summary>
    /// The client can't load mode 7: the player reads a message, and exactly one error is noted,
    /// which TakeErrors removes before the next way.
    /// </summary>
    private void MeetAnUnknownMode()
    {
        Server.Push(Hub.mUserInfo.Uid, StartOf(mode: 7));
        Read(NotLoaded);
        Assert.Single(TakeErrors());
    }

    private void HearNothing()
    {
        // Load still gets its room with Lost at 100, so this loss doesn't touch the lobby link.
        // Only the battle stays silent, until the client gives up by itself.
        Server.Line = new Line { Lost = 100 };
        Load();
        Read(NoAnswer);
        Server.Line = Line.Good;
    }

    /// <summary>In the middle of a battle the player decides, until the server is there again.</summary>
    private void WaitForTheServer()
    {
        Load();
        RunUntil(() => Way.Step == BattleStep.Running);
        UIWidget_DoubleSelect question = MobaGameSys.instance.WidgetDoubleSelect!;
        Server.Line = new Line { Lost = 100 };
        // The first silence ends by itself: when datagrams pass again, the question must close
        // without an answer.
        RunUntil(() => question.IsOpen);
        Server.Line = Line.Good;
        RunUntil(() => !question.IsOpen);
        Server.Line = new Line { Lost = 100 };
        RunUntil(() => question.IsOpen);
        // In the second silence he answers, while the line is still dead. That alone has to end
        // the battle, since the caller checks the step right afterwards.
        question.SureData();
        Server.Line = Line.Good;
    }

    /// <summary>The question whether he wants to wait on must not cover the result, or lead past it.</summary>
    private void HearOfTheEndInSilence()
    {
        Load();
        RunUntil(() => Way.Step == BattleStep.Running);
        UIWidget_DoubleSelect question = MobaGameSys.instance.WidgetDoubleSelect!;
        Server.Line = new Line { Lost = 100 };
        RunUntil(() => question.IsOpen);
        // This goes over the lobby link, so the end is heard although the battle's datagrams are
        // still lost.
        Server.Push(Hub.mUserInfo.Uid, new c2s_info_game_gameOver { WinCamp = 1 });
        RunUntil(() => Way.Step == BattleStep.Over);
        Server.Line = Line.Good;
        Assert.False(question.IsOpen);
        MobaGameSys.instance.QuitBattleScene();
        Assert.True(Result.IsOpen);
        Hub.battleOverMgr.ReqPlayLeave();
    }

    private void BeginTwice()
    {
        Load();
        // Kept for comparison: the second start carries the same mode, room and token, so the room
        // number can't show that it has arrived. The wait looks for other BattleData instead.
        BattleOverMgr.BattleData room = Hub.battleOverMgr.BattleDataInfo!;
        Server.Push(Hub.mUserInfo.Uid, StartOf(room.GameT, room.RoomId, room.Token));
        RunUntil(() => Hub.battleOverMgr.BattleDataInfo != room);
        RunUntil(() => Way.Step == BattleStep.Running);
        Way.Leave(isAbnormal: true);
    }

    /// <summary>Others wait in the battle that begins now.</summary>
    private void LeaveALesson()
    {
        UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad)!.Show(new BattleLoadData(EBattleMode.ENoviceGuide));
        RunUntil(() => Way.Step == BattleStep.Running);
        Load();
        RunUntil(() => Way.Step == BattleStep.Running);
        // Running was also the lesson's step, so the mode has to prove that the battle from the
        // server has taken its place.
        Assert.Equal(EBattleMode.EServer1v1, MobaGameSys.instance.EBattleGameMode);
        Way.Leave(isAbnormal: true);
    }

    private void GiveUp()
    {
        Load();
        // The vote is sent only after the opening time has passed. GiveUpOverABadLine waits for
        // the same moment.
        RunUntil(() => Way.Step == BattleStep.Running && FrameSyncSys.time > MobaGameSys.OpeningTime);
        Gateway.Send(new c2s_info_game_giveUpOrNot { IsGiveUp = 1 });
        RunUntil(() => Way.Step == BattleStep.Over);
        MobaGameSys.instance.QuitBattleScene();
        Assert.True(Result.IsOpen);
    }

    /// <summary>The link breaks before he hears that his side has given up: he says it again.</summary>
    private void GiveUpOverABadLine()
    {
        Load();
        RunUntil(() => Way.Step == BattleStep.Running && FrameSyncSys.time > MobaGameSys.OpeningTime);
        // The cut is set up before the vote. The two waits below then see the line go and return;
        // without the first, the second could end while the old line still reads as open.
        Server.CutNext("info.game.giveUpOrNot");
        SurrenderVote.Give(true);
        RunUntil(() => M_Network.Inst!.GetTcpNetState() != Valley.Net.SocketOpenOrClose.open);
        RunUntil(() => M_Network.Inst!.GetTcpNetState() == Valley.Net.SocketOpenOrClose.open);
        RunFrames(50);
        SurrenderVote.Give(true);
        RunUntil(() => Way.Step == BattleStep.Over);
        MobaGameSys.instance.QuitBattleScene();
        Assert.True(Result.IsOpen);
    }

    /// <summary>The same battle by scripts each time: what another has left behind would change it.</summary>
    private static ulong Fight()
    {
        // Script, seed and mode are the same in each call, so two digests differ only if something
        // outside the match has an influence.
        OfflineMatch match = new(ScriptedBattle.ThreeAgainstThree(1), IsWatched: true);
        UIWidgetManager.Inst.GetWidgetWindow(WidgetEnum.BattleLoad)!.Show(new BattleLoadData(EBattleMode.ESever3v3, Offline: match));
        Watcher watcher = new();
        RunUntil(() => MobaGameSys.instance.IsRunning);
        // The witness has to be in place before frame 300, or the digest would never be taken. A
        // digest of 0 means not yet taken.
        FrameSyncSys.instance.Witness = watcher;
        RunUntil(() => watcher.Digest != 0);
        Way.Leave(isAbnormal: true);
        return watcher.Digest;
    }

    /// <summary>
    /// Asks for a battle and returns as soon as its room is known, not when it runs. With no
    /// earlier battle, before is null, and any room number differs from it. If the last room was 5,
    /// the wait goes on until the number is no longer 5.
    /// </summary>
    private static void Load()
    {
        int? before = Hub.battleOverMgr.BattleDataInfo?.RoomId;
        Ask<s2c_info_game_ready>(new c2s_info_game_ready());
        RunUntil(() => Hub.battleOverMgr.BattleDataInfo?.RoomId != before);
    }

    /// <summary>
    /// Builds the message by which a battle starts. The default room is made up; BeginTwice passes
    /// the values of a real one.
    /// </summary>
    private s2c_onGameStart StartOf(int mode, int room = 999_999, int token = 1)
    {
        s2c_onGameStart start = new() { GameT = mode, RoomId = room, Token = token, RandomSeed = 1, Host = "127.0.0.1", Port = Server.BattlePort };
        start.Players.AddRange(ScriptedBattle.OneAgainstOne(1).PlayerInfos.Select(player => player.ToMessage()));
        return start;
    }

    /// <summary>
    /// Waits for the message box, compares its text with the table entry and confirms it, so that
    /// the box is closed for whoever reads the next message.
    /// </summary>
    private static void Read(int text)
    {
        RunUntil(() => Message.IsOpen);
        Assert.Equal(AnalysisInTranslate.GetTableInTranslate(text), Message.Transform.Need<Valley.Engine.Text>("panel/txt_Content").text);
        Message.SureData();
    }

    private static void LeaveResult()
    {
        Result.Hide();
        UIManager.Inst.ShowWindow(Windows.Main);
    }

    /// <summary>
    /// Stands between the gateway and its link and passes everything on. Only requests are noted;
    /// Listen and Forget leave no trace in Routes.
    /// </summary>
    private sealed class Sent(IGatewayLink link) : IGatewayLink
    {
        public List<string> Routes { get; } = [];

        public void Request(string route, byte[] body, Action<byte[]?> reply)
        {
            Routes.Add(route);
            link.Request(route, body, reply);
        }

        public void Listen(string route, Action<byte[]?> handler) => link.Listen(route, handler);

        public void Forget(string route) => link.Forget(route);
    }

    private sealed class Watcher : IFrameWitness
    {
        public ulong Digest { get; private set; }

        public void OnLocalInput(ELocalInput input, int arg1, int arg2) { }

        public void OnFrameDone(UdpMsg.s2c_onFrame frame)
        {
            // Other frames are skipped, so the state is taken once and at the same point of both
            // fights: 299 returns here, 300 is measured.
            if (frame.FrameId != FramesOfAFight) return;
            BattleState state = new();
            state.Take();
            Digest = state.Digest;
        }
    }
}
