/*
 * Drives the lobby through its messages: TestClients log in to the World taken from WorldTest,
 * send c2s requests, and the tests check replies, pushes and the player's state on the server. Ask
 * hands back the reply to a request, Send ignores it, Push reads a pushed message and Routes names
 * what has arrived. Pass moves the world's clock forward or back, which is how days, trials and
 * seasons are made to end. Record keeps what login brought, so later totals are compared with it.
 * Held and Infos turn an activity list into the request of a client that already has it.
 */
using System.Globalization;
using CsMsg;
using Valley.Foundation;
using Valley.Servers;
using static CsMsg.I_mailInfo.Types;

namespace Valley.Tests.LocalServer;

public sealed class LobbyTest : WorldTest
{
    /// <summary>A client neither sends nor hears on one that is missing.</summary>
    [Fact]
    public void The_handshake_lists_every_route_that_clients_know() =>
        Assert.Empty(typeof(Cmd).GetFields().Select(field => (string)field.GetRawConstantValue()!).Except(Routes.All));

    [Fact]
    public void A_new_player_has_tasks_goods_and_a_season()
    {
        // Nothing is asked after login, so all of this must already be in the reply to entering.
        s2c_connector_main_enter record = new TestClient(World, "anna").Record;

        Assert.Equal(12, record.Role.TaskIdArr.Count);
        Assert.NotEmpty(record.Role.MinerInfo.IdArr);
        Assert.NotEmpty(record.ShopGoods.Goods);
        // Both times come from the same reply, so the comparison does not depend on the clock of
        // the test machine.
        Assert.True(record.Role.SeasonEndTime > record.Time);
        Assert.Contains(record.Role.Tasks, task => task is { TaskId: 1, Num: 1 });
    }

    [Fact]
    public void A_level_costs_fragments_and_gold_and_the_new_totals_are_pushed()
    {
        TestClient anna = new(World, "anna");
        // Row 1 prices the step from level 1 to level 2, the level that the reply names below.
        Herodebrisup cost = World.Tables.Get<Herodebrisup>(1);
        // Two more than the price: the push must then show 2, and those 2 must not pay for the
        // next level, or the refusal further down would not come.
        Heroes.Find(anna.Player, 1001)!.Piece = cost.Debris + 2;

        s2c_info_role_heroLvUp reply = anna.Ask<s2c_info_role_heroLvUp>(new c2s_info_role_heroLvUp { HeroId = 1001 });

        Assert.Equal((0, 2), (reply.Code, reply.Lv));
        Assert.Equal(2, anna.Push<s2c_onGetHeroPiece>().Num);
        // The push carries the new total and not the difference, hence the gold at login minus the
        // price.
        Assert.Equal(anna.Record.Role.Gold - cost.Gold, anna.Push<s2c_onMoneyChanged>().Num);
        Assert.Equal((int)Code.NotEnoughFragments, anna.Ask<s2c_info_role_heroLvUp>(new c2s_info_role_heroLvUp { HeroId = 1001 }).Code);
        // The one route left is the refusal's own reply, so a level that is refused pushes no
        // totals.
        Assert.Single(anna.Routes);
    }

    /// <summary>It would be written down with each of his requests, and everybody would wait.</summary>
    [Fact]
    public void Nobody_fills_his_record_with_what_no_message_knows()
    {
        TestClient anna = new(World, "anna");
        int size = anna.Player.Account.CalculateSize();
        // These 103 bytes parse as a field that IfaceVoice does not declare. Protobuf keeps such
        // fields and writes them out again, so storing the parsed message as it came would make
        // the account grow.
        byte[] unknownField = [0xC2, 0x3E, 100, .. new byte[100]];

        anna.Ask<s2c_info_role_heroFaceVoiceSet>(new c2s_info_role_heroFaceVoiceSet
        {
            HeroId = anna.Player.Role.HeroId, Arr = { roleInfo.Types.IfaceVoice.Parser.ParseFrom(unknownField) },
        });

        // The bounds are inclusive: the account may stay as large as it was or shrink, but not
        // gain a byte.
        Assert.InRange(anna.Player.Account.CalculateSize(), 0, size);
    }

    [Fact]
    public void The_tutorial_brings_one_present()
    {
        TestClient anna = new(World, "anna");
        Assert.Equal(0, anna.Ask<s2c_info_role_getNewerGift>(new c2s_info_role_getNewerGift()).Code);
        Assert.NotEmpty(anna.Push<s2c_onNewMail>().Mail.Items);
        // The step is finished directly on the server between the two claims, so the second claim
        // must be refused even when the guide has moved on.
        World.Profile.FinishStep(anna.Player, new c2s_info_role_setGuideOk { Index = c2s_info_role_setGuideOk.Types.E_guide.Newzhanghao });
        Assert.Equal((int)Code.TakenAlready, anna.Ask<s2c_info_role_getNewerGift>(new c2s_info_role_getNewerGift()).Code);
    }

    [Fact]
    public void The_free_chest_opens_once_a_day_and_a_refusal_still_frees_the_window()
    {
        const int FreeChest = 1200001;
        TestClient anna = new(World, "anna");
        // Single throws unless exactly one row of the shop sells this chest, so a changed table
        // shows up here and not as a puzzling refusal later.
        int good = World.Tables.All<Foundation.Storegoods>().Single(good => good.ItemId == FreeChest).Id;

        Assert.Equal(0, anna.Ask<s2c_info_main_buyGood>(new c2s_info_main_buyGood { GoodsId = good }).Code);
        Assert.Equal(FreeChest, anna.Push<s2c_onGetGiftBag>().ItemId);
        Assert.Equal((int)Code.BoughtAlready, anna.Ask<s2c_info_main_buyGood>(new c2s_info_main_buyGood { GoodsId = good }).Code);
        // A refused purchase pushes onGetGiftBag as well, with an ItemId of 0 because no chest was
        // opened.
        Assert.Equal(0, anna.Push<s2c_onGetGiftBag>().ItemId);

        // A whole day crosses one change of date, whatever the hour at which the world started.
        Pass(TimeSpan.FromDays(1));
        Assert.Equal(0, anna.Ask<s2c_info_main_buyGood>(new c2s_info_main_buyGood { GoodsId = good }).Code);
    }

    /// <summary>
    /// With (1, 2) she draws on day 1, goes back to day 0, is refused there and on day 1, and may
    /// draw on day 2. With (5, 1) she draws on day 5, goes back to day 0 and may draw on day 1
    /// already, without waiting for day 5 to come round again.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(5, 1)]
    public void A_clock_that_was_ahead_brings_no_day_twice_and_soon_the_next(int daysAhead, int daysUntilNext)
    {
        TestClient anna = new(World, "anna");
        c2s_info_activity_dailyLuckGetAward draw = new() { Id = anna.Ask<s2c_info_activity_getList>(new c2s_info_activity_getList()).Changed.DailyLuck[0].Base.Id };
        Pass(TimeSpan.FromDays(daysAhead));
        Assert.Equal(0, anna.Ask<s2c_info_activity_dailyLuckGetAward>(draw).Code);
        // Going ahead may have refreshed the tasks too; without this, that push could be mistaken
        // for one sent after the clock went back.
        anna.Forget();

        Pass(TimeSpan.FromDays(-daysAhead));
        // Does not run at all when daysUntilNext is 1, since the very next day must then count as
        // new.
        for (int day = 1; day < daysUntilNext; day++) Pass(TimeSpan.FromDays(1));
        Assert.DoesNotContain("onTaskDailyRefresh", anna.Routes);
        Assert.Equal((int)Code.TakenAlready, anna.Ask<s2c_info_activity_dailyLuckGetAward>(draw).Code);

        Pass(TimeSpan.FromDays(1));
        Assert.Contains("onTaskDailyRefresh", anna.Routes);
        Assert.Equal(0, anna.Ask<s2c_info_activity_dailyLuckGetAward>(draw).Code);
    }

    [Fact]
    public void A_skin_on_trial_goes_when_its_time_is_over()
    {
        const int TrialOfSkin = 610102, Skin = 102;
        TestClient anna = new(World, "anna");
        World.Belongings.Give(anna.Player, TrialOfSkin, 1);
        Assert.Equal(0, anna.Ask<s2c_info_role_useItem>(new c2s_info_role_useItem { Id = TrialOfSkin, Num = 1 }).Code);
        Assert.Equal(0, anna.Ask<s2c_info_role_heroSkinChoose>(new c2s_info_role_heroSkinChoose { HeroId = 1001, SkinId = Skin }).Code);

        anna.Forget();
        // Long enough to outlast the trial, which the pushes below confirm.
        Pass(TimeSpan.FromHours(73));

        // The order counts: the skin goes, then the hero changes into another, then the item that
        // lent it goes. The filter leaves out whatever else three days bring, such as refreshed
        // tasks.
        Assert.Equal(["onDelHeroSkin", "onHeroSkinChoosed", "onDelTimeLimitItem"], anna.Routes.Where(route => route.Contains("Skin") || route.Contains("Limit")));
        Assert.Equal(101, anna.Push<s2c_onHeroSkinChoosed>().SkinId);
    }

    [Theory]
    [InlineData(610102)]
    [InlineData(620102)]
    public void A_skin_on_trial_comes_back_when_the_clock_was_only_ahead_and_with_the_next_card(int card)
    {
        TestClient anna = new(World, "anna");
        // Two cards, because one is used before the clock moves and the other after the first
        // trial.
        World.Belongings.Give(anna.Player, card, 2);
        c2s_info_role_useItem use = new() { Id = card, Num = 1 };
        int[] before = Skins();
        anna.Send(use);
        int[] lent = Skins();

        Pass(TimeSpan.FromDays(400));
        // An expired trial has to be hidden without being forgotten, or the step back in time
        // could not restore it.
        Assert.Equal(before, Skins());
        Pass(TimeSpan.FromDays(-400));
        Assert.Equal(lent, Skins());

        Pass(TimeSpan.FromHours(73));
        anna.Send(use);
        // Comparing whole lists also catches a skin that the second card would enter twice.
        Assert.Equal(lent, Skins());

        // Builds a new array at each call, so the lists kept in before and lent do not change with
        // the role. It covers heroes and pets alike, which lets one test serve both cards.
        int[] Skins() => [.. anna.Player.Role.Heros.SelectMany(hero => hero.Skins), .. anna.Player.Role.Pets.SelectMany(pet => pet.Skins)];
    }

    [Fact]
    public void Friends_in_a_team_see_who_comes_in_place_of_a_hero_on_trial()
    {
        const int Hero = 1003;
        TestClient anna = new(World, "anna"), ben = new(World, "ben");
        World.Heroes.Try(anna.Player, Hero, seconds: 60);
        anna.Send(new c2s_info_role_heroChoose { HeroId = Hero });
        anna.Send(new c2s_info_team_createTeam());
        // Ben has to join before the trial ends, since the push goes to those who are in the team
        // at that moment.
        ben.Send(new c2s_info_team_joinTeam { TeamId = anna.Player.Team!.Id });

        Pass(TimeSpan.FromSeconds(61));

        // The hero from anna's login record is the one expected to step in again.
        Assert.Equal(anna.Record.Role.HeroId, ben.Push<s2c_onTeamUserInfoChange>().HeroId);
    }

    [Fact]
    public void A_guest_plays_for_as_long_as_his_clock_says()
    {
        // The guest arrives 45 seconds after the world starts, so his minute and the world's first
        // minute do not end together.
        Pass(TimeSpan.FromSeconds(45));
        TestClient guest = new(World, "anna");
        World.Console.Run(guest.Player, "guest 1");
        Pass(TimeSpan.FromSeconds(30));
        // Reconnecting must not start his time anew: 30 seconds before it and 29 after make 59,
        // and one more second completes the minute.
        guest.Ask<s2c_connector_main_enter>(new c2s_connector_main_reconnectEnter { Uid = guest.Player.Uid, Token = guest.Player.Token });
        Pass(TimeSpan.FromSeconds(29));
        Assert.DoesNotContain("onPlayTimeLimit", guest.Routes);
        Pass(TimeSpan.FromSeconds(1));
        Assert.Contains("onPlayTimeLimit", guest.Routes);
    }

    /// <summary>He grows up in the year in which he plays, but not yet.</summary>
    [Fact]
    public void A_minor_whose_hour_is_over_is_told_so_again_until_the_next_day()
    {
        TestClient minor = new(World, "anna");
        Assert.Equal((int)Code.DayUsedUp, minor.Ask<s2c_info_role_idcardSet>(new c2s_info_role_idcardSet { Name = "Anna", Idcard = "110101201212311234" }).Code);
        // Entering again is let through as a request, but the limit is pushed once more with the
        // same code.
        Assert.Equal((int)Code.DayUsedUp, ComeIn().Push<s2c_onPlayTimeLimit>().Code);
        Pass(TimeSpan.FromDays(1));
        Assert.DoesNotContain("onPlayTimeLimit", ComeIn().Routes);

        // Enters with the same uid and token and returns the client, so that a check can be
        // chained to the call.
        TestClient ComeIn()
        {
            minor.Ask<s2c_connector_main_enter>(new c2s_connector_main_enter { Uid = minor.Player.Uid, Token = minor.Player.Token });
            return minor;
        }
    }

    [Fact]
    public void Whoever_comes_in_as_somebody_else_leaves_first()
    {
        TestClient anna = new(World, "anna"), ben = new(World, "ben");
        // Anna's connection presents ben's uid and token, so one session changes from one player
        // to another.
        anna.Ask<s2c_connector_main_enter>(new c2s_connector_main_enter { Uid = ben.Player.Uid, Token = ben.Player.Token });
        // The check needs anna.Player to go on meaning the player she first came as, who must now
        // be offline.
        Assert.Equal((false, true), (anna.Player.IsOnline, ben.Player.IsOnline));
    }

    /// <summary>
    /// A code of 0 means success in these tests, so a request that the server does not carry out
    /// must answer with something else.
    /// </summary>
    [Fact]
    public void What_nobody_carries_out_is_not_called_done() =>
        Assert.Equal((int)Code.NotPossible, new TestClient(World, "anna").Ask<s2c_info_mail_sendMail>(new c2s_info_mail_sendMail { GetUid = 1 }).Code);

    [Fact]
    public void A_request_waits_until_there_is_room_for_another_friend()
    {
        TestClient anna = new(World, "anna"), ben = new(World, "ben");
        anna.Send(new c2s_info_friend_askFriend { Uid = ben.Player.Uid });
        int[] others = [.. Enumerable.Range(1, 1000)];
        // The uids go straight into the account, without a thousand players behind them; the list
        // only has to count as full.
        ben.Player.Account.Friends.Add(others);
        c2s_info_friend_agreeFriend agree = new() { Uid = anna.Player.Uid };
        Assert.Equal((int)Code.OwnListFull, ben.Ask<s2c_info_friend_agreeFriend>(agree).Code);
        ben.Player.Account.Friends.Clear();
        // The same request succeeds once there is room, so the refusal must leave anna's question
        // in place.
        Assert.Equal(0, ben.Ask<s2c_info_friend_agreeFriend>(agree).Code);
    }

    [Fact]
    public void Friends_are_made_by_asking_and_agreeing()
    {
        TestClient anna = new(World, "anna"), ben = new(World, "ben");

        // The code is sent in lower case on purpose: the search has to find ben regardless of
        // case.
        s2c_info_friend_searchFriend found = anna.Ask<s2c_info_friend_searchFriend>(new c2s_info_friend_searchFriend { UidCode = ben.Record.Role.UidCode.ToLowerInvariant() });
        anna.Ask<s2c_info_friend_askFriend>(new c2s_info_friend_askFriend { Uid = found.Uid, FromT = friendInfo.Types.E_friendFromT.Search });
        Assert.Equal(friendInfo.Types.E_friendFromT.Search, ben.Push<s2c_onAskFriend>().Friend.FromT);
        anna.Forget();
        ben.Send(new c2s_info_friend_agreeFriend { Uid = anna.Player.Uid });

        Assert.Equal(ben.Player.Uid, anna.Push<s2c_onAddFriend>().Friend.Uid);
        // Logging in again under the same name fetches a fresh record, which shows that the
        // friendship is kept and not merely pushed.
        Assert.Equal(friendInfo.Types.E_friendState.Friend, Assert.Single(new TestClient(World, "anna").Record.Friends).State);
    }

    [Fact]
    public void A_mail_gives_its_items_once()
    {
        TestClient anna = new(World, "anna");
        World.Mailbox.Send(anna.Player, new I_cfg_language(), new I_cfg_language(), new I_item { Id = Goods.Diamonds, Num = 50 });
        I_mailInfo mail = anna.Push<s2c_onNewMail>().Mail;

        // A mail cannot be deleted while its items are still to be taken, and this refusal must
        // leave them takeable for the next request.
        Assert.Equal((int)Code.MailHoldsRewards, anna.Ask<s2c_info_mail_delMail>(new c2s_info_mail_delMail { Id = mail.Id, Uid = mail.Uid }).Code);
        Assert.Equal(0, anna.Ask<s2c_info_mail_getMailAward>(new c2s_info_mail_getMailAward { Id = mail.Id, Uid = mail.Uid }).Code);
        Assert.Equal(anna.Record.Role.Diamond + 50, anna.Push<s2c_onMoneyChanged>().Num);
        Assert.Equal((int)Code.TakenAlready, anna.Ask<s2c_info_mail_getMailAward>(new c2s_info_mail_getMailAward { Id = mail.Id, Uid = mail.Uid }).Code);
    }

    [Fact]
    public void A_full_mailbox_drops_what_is_done_once_the_client_asks_anew_and_never_a_reward()
    {
        TestClient anna = new(World, "anna");
        I_item prize = new() { Id = Goods.Diamonds, Num = 50 };
        for (int i = 0; i < 100; i++) World.Mailbox.Send(anna.Player, new I_cfg_language(), new I_cfg_language(), prize);
        // The loop sends 100 mails but 101 ids are expected, because one mail is in the box from
        // the start.
        int[] all = [.. Enumerable.Range(1, 101)];
        // Uid is left unset here: the Id alone has to be enough to find the mail.
        c2s_info_mail_getMailAward first = new() { Id = all[0] }, last = new() { Id = all[^1] };

        Assert.Equal(all, ListedIds());
        Assert.Equal(0, anna.Ask<s2c_info_mail_getMailAward>(last).Code);
        // Taking the reward makes mail 101 done, and it disappears with the next listing, while
        // the hundred unclaimed ones stay although the box is full.
        Assert.Equal(all[..^1], ListedIds());
        // Mail 1 is the oldest and would be the first to go if age decided; its reward can still
        // be taken.
        Assert.Equal(0, anna.Ask<s2c_info_mail_getMailAward>(first).Code);

        IEnumerable<int> ListedIds() => anna.Ask<s2c_info_mail_getMails>(new c2s_info_mail_getMails()).Mails.Select(mail => mail.Id);
    }

    [Fact]
    public void An_activity_comes_once_and_again_after_a_change()
    {
        TestClient anna = new(World, "anna");
        s2c_info_activity_getList.Types.I_activityObj first = anna.Ask<s2c_info_activity_getList>(new c2s_info_activity_getList()).Changed;
        c2s_info_activity_getList held = Held(first);
        // A protobuf message of size 0 has no field set, so nothing is reported as new, changed or
        // gone.
        Assert.Equal(0, anna.Ask<s2c_info_activity_getList>(held).CalculateSize());

        int sign = first.Sign7[0].Base.Id;
        Assert.Equal(0, anna.Ask<s2c_info_activity_sign7GetAward>(new c2s_info_activity_sign7GetAward { Id = sign, PicIndex = 1 }).Code);
        Assert.Equal((int)Code.ConditionNotMet, anna.Ask<s2c_info_activity_sign7GetAward>(new c2s_info_activity_sign7GetAward { Id = sign, PicIndex = 2 }).Code);

        // Asks with the list from before the claim. The changed activity therefore comes back
        // twice: its id among the deleted ones and its new state among the changed ones.
        s2c_info_activity_getList changes = anna.Ask<s2c_info_activity_getList>(held);
        Assert.Contains(sign, changes.DelIds);
        // Get holds one bit for each PicIndex: taking 1 sets bit 1, which is 0b10, and the refused
        // 2 leaves bit 2 clear.
        Assert.Equal(0b10, Assert.Single(changes.Changed.Sign7).Get);
    }

    [Fact]
    public void Whoever_came_while_the_clock_was_ahead_keeps_his_activities()
    {
        TestClient anna = new(World, "anna");
        // Anna's arrival now lies a year in the future, and her activities must still be listed
        // with ids and times that stay the same from one request to the next.
        Pass(TimeSpan.FromDays(-365));
        s2c_info_activity_getList.Types.I_activityObj first = anna.Ask<s2c_info_activity_getList>(new c2s_info_activity_getList()).Changed;
        Assert.Equal(0, anna.Ask<s2c_info_activity_getList>(Held(first)).CalculateSize());
    }

    [Fact]
    public void A_clock_that_was_wrong_ends_no_season_and_brings_its_gift_only_once()
    {
        TestClient anna = new(World, "anna");
        roleInfo role = anna.Player.Role;
        World.Trophies.Set(anna.Player, 1500);
        World.Pass.AddExperience(anna.Player, 5000);
        int level = role.MinerInfo.Lv, sign = anna.Ask<s2c_info_activity_getList>(new c2s_info_activity_getList()).Changed.Sign7[0].Base.Id;
        anna.Send(new c2s_info_role_getCupReward { Id = 1 });
        anna.Send(new c2s_info_activity_sign7GetAward { Id = sign, PicIndex = 1 });

        // The clock stands at +10 years, at the start, at -10 years and at the start again, so
        // seasons are crossed in both directions before anything is compared.
        foreach (int years in (int[])[10, -10, -10, 10]) Pass(TimeSpan.FromDays(years * 365));

        Assert.Equal((int)Code.TakenAlready, anna.Ask<s2c_info_activity_sign7GetAward>(new c2s_info_activity_sign7GetAward { Id = sign, PicIndex = 1 }).Code);
        Assert.Equal((1500, level), (role.Score, role.MinerInfo.Lv));
        Assert.Equal((int)Code.TakenAlready, anna.Ask<s2c_info_role_getCupReward>(new c2s_info_role_getCupReward { Id = 1 }).Code);
        // This time the season really ends: the score drops without reaching zero and the level of
        // the pass returns to 1.
        Pass(TimeSpan.FromDays(60));
        Assert.InRange(role.Score, 1, 1499);
        Assert.Equal(1, role.MinerInfo.Lv);
        // One mail with items for the one true end of a season; the journeys through time must not
        // have added another.
        Assert.Single(anna.Player.Account.Mails, mail => mail.TopicLan.English == "Season reward" && mail.Items.Count > 0);
    }

    [Fact]
    public void What_somebody_reaches_while_the_clock_is_behind_stays_his()
    {
        Player anna = new TestClient(World, "anna").Player;
        // She logs in first, so the season she came in lies ahead of the clock when the experience
        // is earned.
        Pass(TimeSpan.FromDays(-365));
        // As it comes back from the disk.
        anna.Account.OtherSeason = anna.Account.OtherSeason.Clone();
        // Clone has put an equal but separate object into the account, so this works only if the
        // server looks the season up there and does not rely on the former object.
        World.Pass.AddExperience(anna, 5000);
        int level = anna.Role.MinerInfo.Lv;

        Pass(TimeSpan.FromDays(365));

        Assert.Equal(level, anna.Role.MinerInfo.Lv);
    }

    [Fact]
    public void Whoever_has_played_is_greeted_by_one_poster_of_the_first_event_where_something_waits()
    {
        TestClient anna = new(World, "anna");
        // Before the first battle there are no posters, although events are already waiting.
        Assert.Empty(Posters());
        // An empty battle record is enough to count as having played.
        anna.Player.Account.Battles.Add(new s2c_info_main_getGameRecordList.Types.record_simple());
        s2c_info_activity_getList.Types.I_activityObj events = anna.Ask<s2c_info_activity_getList>(new c2s_info_activity_getList()).Changed;
        int sign = events.Sign7[0].Base.Id, wheel = events.TurnTable[0].Base.Id, luck = events.DailyLuck[0].Base.Id, fund = events.InvestDiamond[0].Base.Id;
        // Each claim moves the poster on to the next event: sign, wheel, luck, then fund. The fund
        // is never claimed, so it stays last in line, and on the second day the other three come
        // before it again.
        for (int day = 1; day <= 2; day++)
        {
            Assert.Equal(sign, Advertised());
            anna.Ask<s2c_info_activity_sign7GetAward>(new c2s_info_activity_sign7GetAward { Id = sign, PicIndex = day });
            Assert.Equal(wheel, Advertised());
            anna.Ask<s2c_info_activity_turnTableGetAward>(new c2s_info_activity_turnTableGetAward { Id = wheel });
            Assert.Equal(luck, Advertised());
            anna.Ask<s2c_info_activity_dailyLuckGetAward>(new c2s_info_activity_dailyLuckGetAward { Id = luck });
            Assert.Equal(fund, Advertised());
            Pass(TimeSpan.FromDays(1));
        }

        // Single also proves that there is exactly one poster; its UiId is text and has to be read
        // as a number to match the activity's id.
        int Advertised() => int.Parse(Assert.Single(Posters()).UiPanel.UiId, CultureInfo.InvariantCulture);

        IEnumerable<s2c_info_main_getActivityPic.Types.IactivityPic> Posters() => anna.Ask<s2c_info_main_getActivityPic>(new c2s_info_main_getActivityPic()).List;
    }

    [Fact]
    public void Whoever_draws_each_day_of_his_first_weeks_gets_the_last_prize_whenever_he_came()
    {
        // All three share one world, arriving on days 5, 23 and 41: 13 days of drawing and 5 of
        // waiting lie between them. A prize tied to the calendar and not to each player's own
        // arrival would fail for some of them.
        foreach (string late in (string[])["anna", "bert", "cleo"])
        {
            Pass(TimeSpan.FromDays(5));
            TestClient player = new(World, late);
            int luck = player.Ask<s2c_info_activity_getList>(new c2s_info_activity_getList()).Changed.DailyLuck[0].Base.Id;
            // Runs for days 1 to 13, which bring no big item; the draw after the loop is the
            // fourteenth.
            for (int day = 1; day < 14; day++)
            {
                Assert.Null(Draw().BigItem);
                Pass(TimeSpan.FromDays(1));
            }
            Assert.NotNull(Draw().BigItem);

            s2c_info_activity_dailyLuckGetAward Draw() => player.Ask<s2c_info_activity_dailyLuckGetAward>(new c2s_info_activity_dailyLuckGetAward { Id = luck });
        }
    }

    [Fact]
    public void A_gift_code_brings_its_goods_once()
    {
        TestClient anna = new(World, "anna");
        uint before = anna.Record.Role.Gold;
        // One letter short: a code must match in full, and the beginning of a valid one is not
        // enough.
        Assert.Equal((int)Code.UnknownGiftCode, anna.Ask<s2c_info_role_useGiftCode>(new c2s_info_role_useGiftCode { CodeStr = "TURRE" }).Code);
        // The leading space and the small letters are deliberate, as the code has to be accepted
        // however it was typed.
        Assert.Equal(Goods.Gold, Assert.Single(anna.Ask<s2c_info_role_useGiftCode>(new c2s_info_role_useGiftCode { CodeStr = " turret" }).Items).Id);
        Assert.Equal(before + 500, anna.Push<s2c_onMoneyChanged>().Num);
        Assert.Equal((int)Code.GiftCodeUsed, anna.Ask<s2c_info_role_useGiftCode>(new c2s_info_role_useGiftCode { CodeStr = "TURRET" }).Code);
    }

    [Fact]
    public void Another_login_takes_the_player_over()
    {
        TestClient first = new(World, "anna"), second = new(World, "anna", token: 8);

        Assert.Equal((int)Code.LoggedInElsewhere, first.Push<s2c_onKicked>().Code);
        first.Send(new c2s_info_mail_getMails());
        // The replaced connection gets nothing at all, not even a reply to its request.
        Assert.Empty(first.Routes);
        Assert.Equal(0, second.Record.Code);
    }

    /// <summary>
    /// A null row expects complete silence: an amount is missing, the message does not exist, or,
    /// as with roleInfo, the type exists but is no message to push.
    /// </summary>
    [Theory]
    [InlineData("additem 30200108 5", "onMoneyChanged")]
    [InlineData("setscore 400", "onWinInfo")]
    [InlineData("push s2c_onBroadcast {\"contentLan\":{\"english\":\"Hi\"}}", "onBroadcast")]
    [InlineData("additem 5", null)]
    [InlineData("push s2c_nothing {}", null)]
    [InlineData("push roleInfo {}", null)]
    public void A_command_of_the_developers_panel_does_what_it_says(string command, string? push)
    {
        TestClient anna = new(World, "anna");

        anna.Send(new c2s_info_main_gmCommit { Gm = command });

        Assert.Equal(push, anna.Routes.FirstOrDefault());
    }

    [Theory]
    [InlineData("additem 1200001 2000000000")]
    [InlineData("shift 200000000")]
    [InlineData("shift 200000")]
    [InlineData("shift -200000000")]
    public void A_command_that_asks_for_too_much_keeps_the_server_from_nobody(string command)
    {
        TestClient anna = new(World, "anna");
        Assert.False(World.Console.Run(anna.Player, command));
        // Read after the refused command, so what is checked is that the clock still advances
        // second by second and that requests are still answered.
        int before = World.Now;
        Pass(TimeSpan.FromSeconds(1));
        Assert.Equal(before + 1, anna.Ask<s2c_connector_main_getTime>(new c2s_connector_main_getTime()).Time);
    }

    [Fact]
    public void Nobody_loses_the_cards_of_which_he_uses_too_many()
    {
        const int GoldCard = 700001;
        TestClient anna = new(World, "anna");
        // She owns exactly as many cards as she uses, so the refusal cannot come from having too
        // few.
        World.Belongings.Give(anna.Player, GoldCard, 1_000_000);
        c2s_info_role_useItem all = new() { Id = GoldCard, Num = 1_000_000 };
        Assert.Equal((int)Code.NotPossible, anna.Ask<s2c_info_role_useItem>(all).Code);
        // The refusal has to come before any card is taken from the bag.
        Assert.Equal(all.Num, World.Belongings.CountInBag(anna.Player, GoldCard));
    }

    [Fact]
    public void A_body_that_nobody_can_read_is_refused()
    {
        TestClient anna = new(World, "anna");
        anna.Forget();

        // Goes past the client, whose requests are well-formed messages, to hand over a body that
        // breaks off in the middle of a field.
        World.Answer(anna.Session, "info.role.heroChoose", [0x08]);

        // The client still gets one answer on the route it used, so it is not left waiting.
        Assert.Equal(["info.role.heroChoose"], anna.Routes);
    }

    /// <summary>A client asks with what it has got before.</summary>
    private static c2s_info_activity_getList Held(s2c_info_activity_getList.Types.I_activityObj all) =>
        new() { List = { Infos(all).Select(info => new c2s_info_activity_getList.Types.I_activityOne { Id = info.Id, Time = info.Time }) } };

    /// <summary>
    /// Gathers the common part of all five kinds of activity. A kind that is missing here would not
    /// be reported as held, the server would send it again, and the checks for an empty reply would
    /// fail.
    /// </summary>
    private static IEnumerable<s2c_info_activity_getList.Types.I_activityInfo> Infos(s2c_info_activity_getList.Types.I_activityObj all) =>
        [.. all.Sign7.Select(one => one.Base), .. all.DailyLuck.Select(one => one.Base), .. all.InvestDiamond.Select(one => one.Base), .. all.TurnTable.Select(one => one.Base), .. all.Exchange.Select(one => one.Base)];
}
