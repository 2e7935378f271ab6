/*
 * Supplies made-up battles: a result that has just come in, a history of five, and subjects for
 * the widgets that show battles. Experience puts the first two into their managers, and Answer
 * builds the history again whenever its route is requested. Battle makes a record and Player each
 * person in it, from tables and arithmetic on the index rather than by chance. The subject for
 * BattleDetail is read back from battleOverMgr, so a result must have been set there first, as
 * Experience does.
 */
using CsMsg;
using Google.Protobuf;
using Valley.Battle;
using Valley.Foundation;
using User = CsMsg.c2s_info_game_gameOver.Types.I_gameOverUserInfo;

namespace Valley.Client;

/// <summary>The battles of the made-up player. The last one has just ended.</summary>
public sealed class SampleBattles : ISamplePlayer
{
    private const int BigMap = 11, SmallMap = 12;

    /// <summary>
    /// Names and heroes are paired by the player's index, so both arrays need an entry for each
    /// index that Battle uses, 0 to 5.
    /// </summary>
    private static readonly string[] _names = ["铁壁阿诚", "星落之刃Zoë", "南风", "RedFang", "鸦羽", "Mirabel of the Moonwell"];
    private static readonly int[] _heroes = [1001, 1003, 1002, 1006, 1004, 1005];

    public void Experience(UserNetData hub)
    {
        hub.battleOverMgr.SetGameOverData(Battle(BigMap, winner: 1, seconds: 734));
        hub.combatLogMgr.Take(Record());
    }

    public object? SubjectOf(WidgetEnum widget) => widget switch
    {
        WidgetEnum.BattleLoad => new BattleLoadData(EBattleMode.ESever3v3, Offline: new OfflineMatch(ScriptedBattle.ThreeAgainstThree(1), IsWatched: true)),
        WidgetEnum.BattleDetail => Details(),
        WidgetEnum.BattleGuide1 => Lesson(2),
        WidgetEnum.BattleGuide2 => Lesson(3),
        WidgetEnum.BattleGuide3 => Lesson(1),
        _ => null,
    };

    public IMessage? Answer(string route, byte[] request) => route == "info.main.getGameRecordList" ? Record() : null;

    private static BattleDetailInfo Details()
    {
        // A lookup gives an empty group for a camp without players, so both teams are there in
        // either case.
        ILookup<int, PlayerBattleData> players = Hub.battleOverMgr.BattleGameEndInfo!.PlayerBattleList.ToLookup(player => player.PlayerInfoData.Camp);
        return new BattleDetailInfo { teamPlayerList = [[.. players[1]], [.. players[2]]] };
    }

    private static Novice? Lesson(int step) => SqliteHelper.DB.FindRow<Novice>(step);

    private static s2c_info_main_getGameRecordList Record()
    {
        // Lengths run from 59 seconds to 3,660, so the list has times below a minute and above an
        // hour to lay out.
        s2c_info_main_getGameRecordList reply = new();
        (int Map, int Winner, int Seconds)[] battles = [(BigMap, 1, 734), (BigMap, 2, 1_205), (SmallMap, 1, 182), (BigMap, 1, 59), (SmallMap, 2, 3_660)];
        // The id is taken from the count before the record is added, which numbers them 1 to 5.
        foreach ((int map, int winner, int seconds) in battles)
            reply.List.Add(new s2c_info_main_getGameRecordList.Types.record_simple { Id = reply.List.Count + 1, Info = Battle(map, winner, seconds) });
        return reply;
    }

    private static c2s_info_game_gameOver Battle(int map, int winner, int seconds)
    {
        // On the small map it is one against one, index 1 of camp 1 against index 4 of camp 2;
        // otherwise three a side.
        int[] players = map == SmallMap ? [1, 4] : [0, 1, 2, 3, 4, 5];
        c2s_info_game_gameOver end = new() { WinCamp = winner, MapIdChild = map, StartTime = 1, EndTime = 1 + seconds };
        foreach (int player in players) end.UserArr.Add(Player(player, winner));
        // The best killer of the winning side. If camp 1 wins on the big map, its kills are 1, 8
        // and 5, so index 1 is chosen. The winner must be a camp that has players, or MaxBy gives
        // null and this throws.
        end.MvpUid = end.UserArr.Where(player => player.PlayerInfo.Camp == winner).MaxBy(player => player.Kill)!.Uid;
        end.FirstBlood = end.UserArr[^1].Uid;
        return end;
    }

    private static User Player(int index, int winner)
    {
        // Index 1 is the sample player himself, 0 has the uid that also sends the friend's mail in
        // SampleMail, and 2 to 5 become 3002 to 3005.
        int uid = index switch { 0 => 2001, 1 => SamplePlayer.Uid, _ => 3001 + index }, camp = index < 3 ? 1 : 2;
        bool hasWon = camp == winner;
        return new User
        {
            Uid = uid, Kill = index == 1 ? 8 : 1 + index * 5 % 6, Die = 1 + index, Kill2 = index % 3, Kill3 = index == 1 ? 1 : 0, TowersCount = hasWon ? index : 0,
            Damage = 9_400 + 700 * (index * 5 % 6), TakeDamage = 8_000 + 900 * (index * 7 % 6), GoldCount = 300 + 10 * index,
            AddScore = hasWon ? 28 : -12, AddMinerExp = 50, AddHeroExp = 36,
            PaperList = { 1, 2 }, ActiveSkill = { 10001, 1, 2 }, PassiveSkill = { 1, 1, 2 },
            PlayerInfo = new s2c_onGameStart.Types.playerInfo
            {
                Uid = uid, Nickname = _names[index], HeroId = _heroes[index], HeroSkinId = LocalPlayers.FirstSkinOf(_heroes[index]), Camp = camp,
                PetId = 1001 + index % 4, FrameId = 1 + index % 4,
            },
        };
    }
}
