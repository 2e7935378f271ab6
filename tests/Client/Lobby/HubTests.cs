/*
 * Checks how the hub takes in a player's entry and the pushes that follow, and how it carries this
 * on to its rooms, the lobby managers. Tests feed it server messages directly and read the
 * player's data, the events and the badges. Two small managers defined here stand among the real
 * ones, one that throws on entry and one that notes who came. The last test reorders the managers
 * to show that their order does not matter.
 */
using System.Reflection;
using CsMsg;
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class HubTests : LobbyTest
{
    [Fact]
    public void An_answer_to_an_entry_fills_the_player_and_replaces_what_was_there()
    {
        int told = 0;
        Hub.PlayerEntered.AddListener(() => told++);
        s2c_connector_main_enter reply = new() { Time = 1_600_000_000, Role = new roleInfo { Uid = 1001, Nickname = "阿青", Gold = 30 } };
        reply.Role.Pets.Add(new roleInfo.Types.petInfo { PetId = 3001, Lv = 2 });
        Hub.NetSetBaseInfo(reply);
        // The same entry again: the event fires twice, but the pet list must still hold one pet,
        // not two.
        Hub.NetSetBaseInfo(reply);
        Assert.Equal((2, "阿青", 30, 1), (told, Hub.mUserInfo.Nickname, Hub.mUserInfo.Gold, Hub.mUserInfo.PetInfoList.Count));
        // The server's time runs on after the entry, so a few seconds are allowed for a slow run.
        Assert.InRange(Hub.mUserInfo.GetStampServerTime(), 1_600_000_000, 1_600_000_005);
    }

    /// <summary>
    /// The largest uint, 4294967295, does not fit an int, so the balances have to be long. With
    /// None neither balance moves, yet the event is still raised.
    /// </summary>
    [Theory]
    [InlineData(s2c_onMoneyChanged.Types.E_moneyType.Gold, uint.MaxValue, 0)]
    [InlineData(s2c_onMoneyChanged.Types.E_moneyType.Diamond, 0, uint.MaxValue)]
    [InlineData(s2c_onMoneyChanged.Types.E_moneyType.None, 0, 0)]
    public void A_new_balance_is_told(s2c_onMoneyChanged.Types.E_moneyType type, long gold, long diamond)
    {
        (Hub.mUserInfo.Gold, Hub.mUserInfo.Diamond) = (0, 0);
        bool isTold = false;
        Hub.MoneyChanged.AddListener(() => isTold = true);
        Hub.Pushes.Run(new s2c_onMoneyChanged { Type = type, Num = uint.MaxValue });
        Assert.Equal((true, gold, diamond), (isTold, Hub.mUserInfo.Gold, Hub.mUserInfo.Diamond));
    }

    [Fact]
    public void The_next_day_begins_at_midnight_of_the_servers_clock()
    {
        // With a clock that stands still, the server's time stays exactly where it is set.
        UserInfo player = new(new StoppedClock());
        player.SetD_ServieTime(86_400 * 3 - 1);
        // One second before the end of the third day, 259199, the next midnight is 259200.
        Assert.Equal((86_400 * 3 - 1, 86_400 * 3), (player.GetStampServerTime(), player.GetNextZeroTime()));
        player.SetD_ServieTime(86_400 * 3);
        // Midnight itself already belongs to the new day, so the next one is a full day later, at
        // 345600.
        Assert.Equal(86_400 * 4, player.GetNextZeroTime());
    }

    [Fact]
    public void A_room_in_disorder_keeps_nobody_from_coming_in()
    {
        Hub.Get<DisorderMgr>();
        Hub.Get<LaterMgr>();
        Enter(new roleInfo { Uid = 7 });
        // The exception in one room must not stop the player's data or the other room's entry; it
        // is only written as an error.
        Assert.Equal((7, 7), (Hub.mUserInfo.Uid, Hub.Get<LaterMgr>().Entered));
        Assert.Contains(nameof(DisorderMgr), Assert.Single(TakeErrors()));
    }

    /// <summary>A room that looks too early into another one finds the last player there.</summary>
    [Fact]
    public void In_whatever_order_the_rooms_hear_of_a_player_his_badges_are_the_same()
    {
        // Reaches a private field by its name, so renaming it breaks this test at run time and not
        // when compiling.
        FieldInfo field = typeof(UserNetData).GetField("_managers", BindingFlags.Instance | BindingFlags.NonPublic)!;
        Dictionary<Type, LobbyManager> managers = (Dictionary<Type, LobbyManager>)field.GetValue(Hub)!;
        Dictionary<Windows, int> badges = BadgesOfNext();
        KeyValuePair<Type, LobbyManager>[] order = [.. managers];
        managers.Clear();
        // Refills the same dictionary backwards; the hub then meets its managers in reverse, as
        // entries come out in the order they were added after a Clear.
        foreach ((Type type, LobbyManager manager) in order.Reverse()) managers.Add(type, manager);
        Assert.Equal(badges, BadgesOfNext());
    }

    private Dictionary<Windows, int> BadgesOfNext()
    {
        const int Skill = 10003;
        // An empty player goes in first, so leftovers of the one before would differ from the next
        // and show in the badges.
        Enter(new roleInfo());
        // The skill is marked as new locally and unlocked in the entry, to give the badges
        // something to count.
        GameDataManager.Inst.LocalSetting.DataObj.newSkill.Add(Skill);
        s2c_connector_main_enter player = Server.Entry();
        player.Role.UnlockedSkill.Add(Skill);
        Hub.NetSetBaseInfo(player);
        // Windows without a registered badge are left out, so the two results compare only those
        // that have one.
        return Enum.GetValues<Windows>().Where(window => Hub.redPointMgr.TryGetRedPointNum(window, out _)).ToDictionary(window => window, window => Hub.redPointMgr.GetRedPointNum(window));
    }

    public sealed class DisorderMgr : LobbyManager
    {
        public override void Enter(s2c_connector_main_enter entry) => throw new InvalidOperationException();
    }

    public sealed class LaterMgr : LobbyManager
    {
        public int Entered { get; private set; }

        public override void Enter(s2c_connector_main_enter entry) => Entered = entry.Role.Uid;
    }

    private sealed class StoppedClock : TimeProvider
    {
        /// <summary>
        /// Makes local midnight the same on every machine, whatever its own time zone.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new(2026, 1, 1, 8, 0, 0, TimeSpan.Zero);
    }
}
