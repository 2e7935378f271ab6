/*
 * Checks battles from the matching to the paid result, with clients that send routes over a
 * session and datagrams that are handed straight to World.Battles. A test usually begins with
 * StartDuel or with a ready and six seconds of waiting, goes on with Enter, which needs the
 * onGameStart pushed before it, and ends the battle by gameOver reports. Datagrams from the server
 * gather in _datagrams, where FramesFor finds the frames; pushes are read from the TestClient.
 * Pass moves the time, so the order of sends and passes decides what the server knows at each
 * moment.
 */
using System.Buffers.Binary;
using System.Net;
using CsMsg;
using Google.Protobuf;
using UdpMsg;
using Valley.Servers;

namespace Valley.Tests.LocalServer;

public sealed class BattlesTest : WorldTest
{
    private readonly List<string> _heard = [];
    /// <summary>
    /// In the order of sending, each with the route that its first two bytes name and the rest as
    /// body; cleared where only later ones count.
    /// </summary>
    private readonly List<(EndPoint To, string Route, byte[] Body)> _datagrams = [];

    public BattlesTest() => World.Battles.Datagrams = (to, datagram) =>
        _datagrams.Add((to, Routes.All[BinaryPrimitives.ReadUInt16BigEndian(datagram)], datagram[2..]));

    [Fact]
    public void Two_who_wait_for_a_duel_meet_and_the_frames_hold_their_operations()
    {
        (TestClient anna, TestClient ben) = StartDuel();
        s2c_onGameStart start = anna.Push<s2c_onGameStart>();
        Assert.Equal([1, 2], start.Players.Select(player => player.Camp));
        // Both must get the same seed, or their clients would play different battles.
        Assert.Equal(start.RandomSeed, ben.Push<s2c_onGameStart>().RandomSeed);

        EndPoint annas = Enter(anna), bens = Enter(ben);
        World.Tick();
        // The last of them comes late: it would turn her back.
        foreach ((int frame, int angle) in ((int, int)[])[(5, 80), (6, 90), (2, 10)])
            SendDatagram(annas, "game.main.frameMsg", new c2s_game_main_frameMsg { FrameId = frame, Optype = 3, Angle = angle });
        // Another kind of operation for the same frame stands beside the turn and doesn't replace
        // it.
        SendDatagram(annas, "game.main.frameMsg", new c2s_game_main_frameMsg { FrameId = 6, Optype = 40 });
        Pass(TimeSpan.FromMilliseconds(120));

        s2c_onFrame[] frames = [.. FramesFor(bens)];
        Assert.Equal([0, 1, 2], frames.Select(frame => frame.FrameId));
        // Of the turns only the one with the highest frame id is left: 90 replaces 80, and 10 from
        // frame 2 is dropped.
        Assert.Equal([(3, 90), (40, 0)], frames.SelectMany(frame => frame.Msg).Select(operation => (operation.Optype, operation.Angle)));
        Assert.Equal(anna.Player.Uid, frames[1].Msg[0].Uid);
    }

    [Fact]
    public void Lost_frames_come_again_and_then_each_four_times_until_the_line_is_good()
    {
        (TestClient anna, TestClient ben) = StartDuel();
        EndPoint annas = Enter(anna);
        EndPoint bens = Enter(ben);
        for (int i = 0; i < 100; i++) Pass(TimeSpan.FromMilliseconds(50));

        _datagrams.Clear();
        // The hundred steps above brought frames 0 to 99. So 3 and 7 can be sent again, while -4
        // does not exist and 99999 is not made yet, and both are passed over.
        SendDatagram(annas, "game.main.getLostFrame", new c2s_game_main_getLostFrame { Ids = { 3, 7, -4, 99999 } });
        for (int i = 0; i < 1250; i++)
        {
            if (i % 60 == 0) foreach (EndPoint client in (EndPoint[])[annas, bens]) SendDatagram(client, "game.main.heartbeat", new c2s_game_main_heartbeat());
            Pass(TimeSpan.FromMilliseconds(50));
        }

        int[] again = [.. FramesFor(annas).Select(frame => frame.FrameId)];
        // Frame 99 had gone out once before the list was cleared, so three more make its four;
        // from 100 on all four are seen.
        Assert.Equal([3, 7, 99, 99, 99, 100, 100, 100, 100, 101], again.Take(10));
        // By the end each frame goes out a single time: 1250 steps after frame 99 lead to 1349.
        Assert.Equal([1347, 1348, 1349], again.TakeLast(3));
        // Ben reported no loss, so his frames come once each while anna's are repeated.
        Assert.Equal(Enumerable.Range(100, 150), FramesFor(bens).Take(150).Select(frame => frame.FrameId));

        _datagrams.Clear();
        // One request must not draw 60,000 frames; the answers are cut off at 100 or sooner.
        SendDatagram(annas, "game.main.getLostFrame", new c2s_game_main_getLostFrame { Ids = { Enumerable.Repeat(3, 60_000) } });
        Assert.InRange(FramesFor(annas).Count(), 11, 100);
    }

    /// <summary>
    /// Each row spoils one of the three values and leaves the others right, so the code shows which
    /// check refused.
    /// </summary>
    [Theory]
    [InlineData(9, 0, 0, Code.NoSuchRoom)]
    [InlineData(0, 9, 0, Code.NotInRoom)]
    [InlineData(0, 0, 9, Code.WrongBattleToken)]
    public void A_stranger_does_not_get_into_the_room(int otherRoom, int otherUid, int otherToken, object refusal)
    {
        (TestClient anna, _) = StartDuel();
        s2c_onGameStart start = anna.Push<s2c_onGameStart>();

        SendDatagram(new IPEndPoint(1, 1), "game.main.enter",
            new c2s_game_main_enter { RoomId = start.RoomId + otherRoom, Uid = anna.Player.Uid + otherUid, Token = start.Token + otherToken });

        Assert.Equal((int)(Code)refusal, s2c_game_main_enter.Parser.ParseFrom(_datagrams[^1].Body).Code);
    }

    [Fact]
    public void The_result_comes_after_the_new_totals_and_is_kept()
    {
        (TestClient anna, TestClient ben) = StartDuel();
        Enter(anna);
        Enter(ben);
        anna.Forget();
        c2s_info_game_gameOver.Types.I_gameOverUserInfo stranger = new() { Uid = 99 };
        foreach (TestClient client in new[] { anna, ben }) client.Send(new c2s_info_game_gameOver { WinCamp = 1, MvpUid = anna.Player.Uid, UserArr = { stranger } });
        Pass(TimeSpan.FromMilliseconds(50));

        c2s_info_game_gameOver result = anna.Push<c2s_info_game_gameOver>();
        Assert.Equal("onGameOver", anna.Routes.Last());
        Assert.Contains("onMoneyChanged", anna.Routes);
        // The stranger with uid 99, whom both clients report, must not stand in the result without
        // a player behind him.
        Assert.All(result.UserArr, user => Assert.NotNull(user.PlayerInfo));
        Assert.Equal(result.UserArr[0].AddScore, anna.Push<s2c_onWinInfo>().Score);
        Assert.Null(anna.Player.Room);
        Assert.Equal(result, Assert.Single(anna.Ask<s2c_info_main_getGameRecordList>(new c2s_info_main_getGameRecordList()).List).Info);
    }

    /// <summary>Whoever struck a tower for half a minute would else have nothing of it when a friend has the last blow.</summary>
    [Fact]
    public void The_towers_of_a_side_count_for_the_tasks_of_all_its_players()
    {
        TestClient anna = new(World, "anna");
        // The task with the highest demand leaves the most room to count.
        int task = World.Tables.All<Foundation.Taskgame>().Where(row => (Foundation.Deed)row.TaskType == Foundation.Deed.TowerDestroyed).MaxBy(row => row.TaskTypeValue[0])!.Id;
        anna.Player.Role.TaskIdArr.Add(task);
        anna.Send(new c2s_info_role_changeMap { MapId = 1 });
        anna.Send(new c2s_info_game_ready());
        Pass(TimeSpan.FromSeconds(6));
        Enter(anna);
        s2c_onGameStart start = anna.Push<s2c_onGameStart>();
        int own = start.Players.Single(player => player.Uid == anna.Player.Uid).Camp;

        // Anna reports no tower for herself, one for each fellow and five for each opponent: the
        // task must show 0 + 1 + 1 = 2, without the opponents' fives.
        anna.Send(new c2s_info_game_gameOver
        {
            WinCamp = own,
            UserArr = { start.Players.Select(player => new c2s_info_game_gameOver.Types.I_gameOverUserInfo { Uid = player.Uid, TowersCount = player.Uid == anna.Player.Uid ? 0 : player.Camp == own ? 1 : 5 }) },
        });
        Pass(TimeSpan.FromSeconds(4));

        Assert.Equal(2, anna.Player.Role.Tasks.Single(one => one.TaskId == task).Num);
    }

    /// <summary>Or to give up again and again would be the quickest way to gold.</summary>
    [Theory]
    [InlineData(3, 0, 0.05)]
    [InlineData(70, 0, 1)]
    [InlineData(70, -1, 1)]
    public void A_duel_that_is_given_up_pays_for_as_long_as_it_was_fought(int seconds, int hoursOnClock, double share)
    {
        const int LostDuel = 22;
        (TestClient anna, TestClient ben) = StartDuel();
        Enter(anna);
        Enter(ben);
        World.Tick();
        // A minute earns the full share: 3 of 60 seconds give 0.05, and 70 seconds are capped at
        // 1.
        Pass(TimeSpan.FromSeconds(seconds));
        // Set back by an hour, the clock must not shorten the fight, so its length can't come from
        // the time of day.
        World.Shift = TimeSpan.FromHours(hoursOnClock);
        ben.Send(new c2s_info_game_giveUpOrNot { IsGiveUp = 1 });
        foreach (TestClient client in new[] { anna, ben }) client.Send(new c2s_info_game_gameOver { WinCamp = 1 });
        Pass(TimeSpan.FromMilliseconds(50));

        // The full pay is drawn here for comparison, so the draw has to give the same gold for the
        // same player; after the share is taken the fraction is cut off, not rounded.
        int gold = World.Chests.DrawGold(ben.Player, LostDuel);
        Assert.Equal((int)(gold * share), anna.Push<c2s_info_game_gameOver>().UserArr.Single(user => user.Uid == ben.Player.Uid).GoldCount);
    }

    /// <summary>
    /// Reports are counted: camp 1 has one voice and camp 2 has two, though the first to report
    /// named camp 1.
    /// </summary>
    [Fact]
    public void One_client_that_has_seen_another_battle_does_not_decide_for_all()
    {
        TestClient[] clients = [new(World, "anna"), new(World, "ben"), new(World, "carl")];
        foreach (TestClient client in clients) client.Send(new c2s_info_game_ready());
        Pass(TimeSpan.FromSeconds(6));
        foreach (TestClient client in clients) Enter(client);
        for (int i = 0; i < clients.Length; i++) clients[i].Send(new c2s_info_game_gameOver { WinCamp = i == 0 ? 1 : 2 });
        Pass(TimeSpan.FromMilliseconds(50));
        Assert.Equal(2, clients[0].Push<c2s_info_game_gameOver>().WinCamp);
    }

    [Fact]
    public void A_client_that_reports_an_end_alone_neither_ends_the_battle_of_the_others_nor_decides_it_later()
    {
        TestClient[] clients = [new(World, "anna"), new(World, "ben"), new(World, "carl")];
        foreach (TestClient client in clients) client.Send(new c2s_info_game_ready());
        Pass(TimeSpan.FromSeconds(6));
        foreach (TestClient client in clients) Enter(client);

        clients[0].Send(new c2s_info_game_gameOver { WinCamp = 1 });
        // Time enough for an end that one report could bring; the battle must go on, as two of
        // three have said nothing.
        Pass(TimeSpan.FromSeconds(4));
        Assert.All(clients, client => Assert.NotNull(client.Player.Room));

        foreach (TestClient client in clients[1..])
        {
            client.Send(new c2s_info_game_gameOver { WinCamp = 2 });
            Pass(TimeSpan.FromSeconds(1));
        }
        Assert.Equal(2, clients[0].Push<c2s_info_game_gameOver>().WinCamp);
    }

    /// <summary>Their sum would break off the end of the battle, and nobody could begin another one.</summary>
    [Fact]
    public void A_report_that_no_battle_can_end_with_holds_up_nobody()
    {
        TestClient[] clients = [new(World, "anna"), new(World, "ben")];
        foreach (TestClient client in clients) client.Send(new c2s_info_game_ready());
        Pass(TimeSpan.FromSeconds(6));
        foreach (TestClient client in clients) Enter(client);
        // The towers of two such players already overflow an int when they are added.
        IEnumerable<c2s_info_game_gameOver.Types.I_gameOverUserInfo> feats = clients[1].Push<s2c_onGameStart>().Players
            .Select(player => new c2s_info_game_gameOver.Types.I_gameOverUserInfo { Uid = player.Uid, TowersCount = int.MaxValue });

        clients[1].Send(new c2s_info_game_gameOver { WinCamp = 1, UserArr = { feats } });
        Pass(TimeSpan.FromSeconds(4));
        // Ben's report must not count, so anna's alone decides the winner after the wait.
        clients[0].Send(new c2s_info_game_gameOver { WinCamp = 2 });
        Pass(TimeSpan.FromSeconds(4));

        Assert.All(clients, client => Assert.Null(client.Player.Room));
        Assert.Equal(2, clients[0].Push<c2s_info_game_gameOver>().WinCamp);
    }

    [Fact]
    public void A_player_whose_record_is_damaged_keeps_nobody_from_his_result()
    {
        (TestClient anna, TestClient ben) = StartDuel();
        Enter(anna);
        Enter(ben);
        // Damages anna's record on purpose; ben still has to leave the room and get his
        // experience.
        anna.Player.Role.WinInfo.MapPk.Clear();
        foreach (TestClient client in new[] { anna, ben }) client.Send(new c2s_info_game_gameOver { WinCamp = 1 });
        Pass(TimeSpan.FromMilliseconds(50));

        Assert.Null(ben.Player.Room);
        Assert.True(ben.Push<c2s_info_game_gameOver>().UserArr.Single(user => user.Uid == ben.Player.Uid).AddHeroExp > 0);
    }

    /// <summary>A system may give the channel to the next battle the same port.</summary>
    [Fact]
    public void An_old_battle_that_is_forgotten_takes_nobody_out_of_his_next_one()
    {
        (TestClient anna, TestClient ben) = StartDuel();
        Enter(anna);
        ben.Send(new c2s_info_game_gameOver { WinCamp = 1 });
        Pass(TimeSpan.FromSeconds(4));
        Pass(TimeSpan.FromSeconds(1));
        // The same names give the same players and uids, from which Enter makes the address: the
        // new battle is entered from an address that the old one has used.
        EndPoint annas = Enter(StartDuel().Anna);

        // Long enough for the old battle to be forgotten, which must leave the address to the new
        // one.
        Pass(TimeSpan.FromSeconds(240));
        SendDatagram(annas, "game.main.heartbeat", new c2s_game_main_heartbeat());

        Assert.Equal((int)Code.Done, s2c_game_main_heartbeat.Parser.ParseFrom(_datagrams[^1].Body).Code);
    }

    /// <summary>After a duel its two may have become a team, and a side has room for one of them.</summary>
    [Fact]
    public void Opponents_who_make_friends_fight_their_next_duel_against_each_other()
    {
        (TestClient anna, TestClient ben) = StartDuel();
        Enter(anna);
        Enter(ben);
        foreach (TestClient client in new[] { anna, ben }) client.Send(new c2s_info_game_gameOver { WinCamp = 1 });
        Pass(TimeSpan.FromMilliseconds(50));
        anna.Send(new c2s_info_team_createTeam());
        ben.Send(new c2s_info_team_joinTeam { TeamId = anna.Player.Team!.Id });

        foreach (TestClient client in new[] { anna, ben }) client.Send(new c2s_info_game_playAgainReady());
        Pass(TimeSpan.FromMilliseconds(50));
        World.Tick();

        Assert.Equal([anna.Player, ben.Player], anna.Player.Room!.Persons.Select(seat => seat.Person));
    }

    /// <summary>Nobody would save it any more.</summary>
    [Fact]
    public void What_is_asked_while_the_server_ends_is_not_carried_out()
    {
        TestClient anna = new(World, "anna");
        World.Dispose();
        // The world has ended already, so the request must leave no trace: no matching is begun.
        anna.Send(new c2s_info_game_ready());
        Assert.Null(anna.Player.Matching);
    }

    [Fact]
    public void Whoever_waits_alone_gets_opponents_of_the_server()
    {
        TestClient anna = new(World, "anna");
        anna.Send(new c2s_info_game_ready());
        Assert.Equal((1, 6), (anna.Push<s2c_onStartMatch>().UserNum, anna.Push<s2c_onStartMatch>().NeedNum));

        Pass(TimeSpan.FromSeconds(6));

        s2c_onGameStart start = anna.Push<s2c_onGameStart>();
        Assert.Equal(6, start.Players.DistinctBy(player => player.Uid).Count());
        Assert.Equal(3, start.Players.Count(player => player.Camp == 1));
    }

    [Fact]
    public void A_client_that_lost_its_line_hears_how_the_battle_ended_when_it_reports_its_own_end()
    {
        (TestClient anna, TestClient ben) = StartDuel();
        Enter(anna);
        Enter(ben);
        // Ben's report alone has to end the battle while she is away, so the result can't reach
        // her when it is made.
        World.Leave(anna.Session);
        ben.Send(new c2s_info_game_gameOver { WinCamp = 2 });
        Pass(TimeSpan.FromSeconds(4));

        Session back = new((route, _) => _heard.Add(route));
        // Goes straight through World.Answer, because the TestClient belongs to the session that
        // has left.
        World.Answer(back, "connector.main.reconnectEnter", new c2s_connector_main_reconnectEnter { Uid = anna.Player.Uid, Token = 7 }.ToByteArray());

        // The battle is over, so her own report is answered with its result.
        World.Answer(back, "info.game.gameOver", new c2s_info_game_gameOver { WinCamp = 2 }.ToByteArray());

        Assert.Equal(["connector.main.reconnectEnter", "onGameOver"], _heard);
    }

    [Fact]
    public void A_side_gives_up_when_its_people_agree_and_the_servers_heroes_have_no_hope()
    {
        DoggedFighters fighters = new();
        World.Fighters = fighters;
        TestClient[] team = [new(World, "anna"), new(World, "ben")];
        foreach (TestClient client in team) client.Send(new c2s_info_game_ready());
        Pass(TimeSpan.FromSeconds(6));
        // The two are opponents: each of them is alone with heroes of the server.
        team[0].Send(new c2s_info_game_giveUpOrNot { IsGiveUp = 1 });
        // The refusal names anna alone: no other person is on her side, and the server's heroes
        // still have hope.
        s2c_onGiveUpMsg refusal = team[0].Push<s2c_onGiveUpMsg>();
        Assert.Equal((2, team[0].Player.Uid), (refusal.Type, Assert.Single(refusal.Uids)));

        fighters.HaveHope = false;
        team[0].Send(new c2s_info_game_giveUpOrNot { IsGiveUp = 1 });
        int camp = team[0].Push<s2c_onGiveUpSuccess>().Camp;
        Assert.Equal(team[0].Player.Room!.Find(team[0].Player.Uid)!.Camp, camp);
        // The opponents hear of it too, with the camp that gave up, not their own.
        Assert.Equal(camp, team[1].Push<s2c_onGiveUpSuccess>().Camp);
    }

    [Fact]
    public void A_battle_that_nobody_comes_back_to_is_left_by_the_servers_heroes_too()
    {
        DoggedFighters fighters = new();
        World.Fighters = fighters;
        TestClient anna = new(World, "anna");
        anna.Send(new c2s_info_game_ready());
        Pass(TimeSpan.FromSeconds(6));
        Enter(anna);
        World.Tick();
        // She leaves the old battle for good; its heroes have to leave as well, or Rooms would
        // hold two battles at the end.
        anna.Send(new c2s_info_game_playAgainLeave());
        World.Tick();
        anna.Send(new c2s_info_game_ready());
        Pass(TimeSpan.FromSeconds(6));

        Assert.Equal([anna.Player.Room!], fighters.Rooms);
    }

    [Fact]
    public void Scripted_heroes_fight_battles_side_by_side_to_their_ends()
    {
        using ScriptedFighters fighters = new(World);
        World.Fighters = fighters;
        TestClient[] players = [new(World, "anna"), new(World, "ben")];
        foreach ((TestClient client, int map) in players.Zip([1, 2]))
        {
            client.Send(new c2s_info_role_changeMap { MapId = map });
            client.Send(new c2s_info_game_ready());
        }
        Pass(TimeSpan.FromSeconds(6));
        EndPoint[] addresses = [.. players.Select(Enter)];

        // At most 40,000 steps of 50 ms, about 33 minutes of battle: the limit ends the loop even
        // if a battle never does.
        for (int frame = 0; frame < 40_000 && players.Any(client => client.Player.Room is not null); frame++)
        {
            if (frame % 60 == 0) foreach (EndPoint address in addresses) SendDatagram(address, "game.main.heartbeat", new c2s_game_main_heartbeat());
            // The step runs under the world's gate, and WaitForWork lets the fighters catch up
            // before the next one, so battle time doesn't run ahead of them.
            lock (World.Gate) Pass(TimeSpan.FromMilliseconds(50));
            fighters.WaitForWork();
        }

        // The two people only send heartbeats, so a hero that fights must be rated above them.
        Assert.All(players, client => Assert.NotEqual(client.Player.Uid, client.Push<c2s_info_game_gameOver>().MvpUid));
    }

    [Fact]
    public void Another_battle_is_like_the_last_one()
    {
        TestClient anna = new(World, "anna");
        // The first is forgotten when the third begins, and the second is still kept.
        Fight(map: 2, TimeSpan.FromSeconds(150));
        // The rests set the ages at the third ready: about 280 seconds since the first ended (150
        // + 6 + 4 + 120) and about 120 since the second.
        Fight(map: 1, TimeSpan.FromSeconds(120));
        Fight(map: 2, TimeSpan.FromSeconds(2));

        // Asks for a battle like the last one, which was on map 2, the duel.
        anna.Send(new c2s_info_game_playAgainReady());
        Pass(TimeSpan.FromSeconds(1));
        Pass(TimeSpan.FromSeconds(6));

        Assert.True(anna.Player.Room!.Map.IsDuel);

        void Fight(int map, TimeSpan rest)
        {
            anna.Send(new c2s_info_role_changeMap { MapId = map });
            anna.Send(new c2s_info_game_ready());
            Pass(TimeSpan.FromSeconds(6));
            Enter(anna);
            anna.Send(new c2s_info_game_gameOver { WinCamp = 1 });
            Pass(TimeSpan.FromSeconds(4));
            Assert.Null(anna.Player.Room);
            for (int i = 0; i < rest.TotalSeconds; i++) Pass(TimeSpan.FromSeconds(1));
        }
    }

    [Fact]
    public void A_battle_that_stumbles_stops_neither_the_others_nor_the_day()
    {
        (TestClient anna, TestClient ben) = StartDuel();
        (TestClient carl, TestClient dora) = StartDuel("carl", "dora");
        EndPoint[] addresses = [.. new[] { anna, ben, carl, dora }.Select(Enter)];
        Action<EndPoint, byte[]> send = World.Battles.Datagrams;
        // Sending to anna now throws in the midst of her battle; the room of carl and dora and the
        // change of day must still be reached in the same Pass.
        World.Battles.Datagrams = (to, datagram) =>
        {
            if (to.Equals(addresses[0])) throw new InvalidOperationException();
            send(to, datagram);
        };

        World.Shift = TimeSpan.FromDays(1);
        Pass(TimeSpan.FromMilliseconds(50));

        Assert.NotEmpty(FramesFor(addresses[3]));
        Assert.Contains("onTaskDailyRefresh", dora.Routes);
    }

    /// <summary>
    /// Stands in for the server's heroes without playing: it keeps the rooms it has been called
    /// into and not yet out of, and answers each question of fighting on with HaveHope.
    /// </summary>
    private sealed class DoggedFighters : IFighters
    {
        public bool HaveHope { get; set; } = true;

        public List<BattleRoom> Rooms { get; } = [];

        public void Enter(BattleRoom room) => Rooms.Add(room);

        public void Take(BattleRoom room, s2c_onFrame frame) { }

        public void Leave(BattleRoom room) => Rooms.Remove(room);

        public bool FightOn(BattleRoom room, int camp) => HaveHope;
    }

    /// <summary>
    /// Map 2 is a duel that needs only two, so a single Tick brings them together without the six
    /// seconds after which the server fills the places.
    /// </summary>
    private (TestClient Anna, TestClient Ben) StartDuel(string first = "anna", string second = "ben")
    {
        TestClient anna = new(World, first), ben = new(World, second);
        foreach (TestClient client in new[] { anna, ben })
        {
            client.Send(new c2s_info_role_changeMap { MapId = 2 });
            client.Send(new c2s_info_game_ready());
        }
        World.Tick();
        return (anna, ben);
    }

    /// <summary>
    /// Needs a pushed onGameStart for room and token. The uid serves as port, so each player has an
    /// address of his own by which FramesFor can tell them apart.
    /// </summary>
    private EndPoint Enter(TestClient client)
    {
        s2c_onGameStart start = client.Push<s2c_onGameStart>();
        IPEndPoint address = new(IPAddress.Loopback, client.Player.Uid);
        SendDatagram(address, "game.main.enter", new c2s_game_main_enter { RoomId = start.RoomId, Uid = client.Player.Uid, Token = start.Token });
        return address;
    }

    /// <summary>
    /// Two bytes give the place of the route in Routes.All, high byte first, so place 300 would be
    /// 1 and 44; the message follows.
    /// </summary>
    private void SendDatagram(EndPoint from, string route, IMessage message)
    {
        int index = Routes.All.ToList().IndexOf(route);
        World.Battles.Receive(from, [(byte)(index >> 8), (byte)index, .. message.ToByteArray()]);
    }

    /// <summary>
    /// Looks through _datagrams anew each time it is enumerated, so a Clear before that takes
    /// effect; repeated frames stay in.
    /// </summary>
    private IEnumerable<s2c_onFrame> FramesFor(EndPoint address) =>
        _datagrams.Where(datagram => datagram.To.Equals(address) && datagram.Route == "onFrame").Select(datagram => s2c_onFrame.Parser.ParseFrom(datagram.Body));
}
