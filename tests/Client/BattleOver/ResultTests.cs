/*
 * Checks the sums behind the result screen without opening it: who earns which honour, which marks
 * the battle history sets, and how a bar of points walks through the levels. Player builds the
 * least that a battle report needs, and all values not given stay zero, so they must earn nothing.
 */
using CsMsg;
using Valley.Client;
using static Valley.Client.UIWidget_BattleOver;
using User = CsMsg.c2s_info_game_gameOver.Types.I_gameOverUserInfo;

namespace Valley.Tests.Client;

public sealed class ResultTests : LobbyTest
{
    [Fact]
    public void Equals_share_an_honour_and_nobody_has_one_for_nothing()
    {
        c2s_info_game_gameOver end = new() { FirstBlood = 3 };
        end.UserArr.Add([Player(1, gold: 500, doubles: 2, triples: 1), Player(2, gold: 500, doubles: 1), Player(3, gold: 20)]);
        Dictionary<int, List<EIconType>> honours = Honours.Of(new BattleOverMgr.BattleGameEndData(end));
        // The triple kill hides the two double kills here, while the 500 gold tie with player 2
        // gives both the honour.
        Assert.Equal([EIconType.Triplekill, EIconType.MostGold], honours[1]);
        Assert.Equal([EIconType.DoubleKill, EIconType.MostGold], honours[2]);
        Assert.Equal([EIconType.FirstBlood], honours[3]);
    }

    [Fact]
    public void The_history_marks_a_double_kill_beside_a_triple_one()
    {
        c2s_info_game_gameOver end = new() { FirstBlood = 2 };
        end.UserArr.Add([Player(1, gold: 500, doubles: 2, triples: 1), Player(2, gold: 20)]);
        CombatLog record = new(new s2c_info_main_getGameRecordList.Types.record_simple { Info = end }, Hub.mUserInfo);
        // Unlike the honours above, the history sets a mark for the double kill as well, so player
        // 1 has three. Mark 8 is the first blood, the only thing player 2 has.
        Assert.Equal([0, 1, 3], MarksOf(1));
        Assert.Equal([8], MarksOf(2));

        IEnumerable<int> MarksOf(int uid) => Enumerable.Range(0, 9).Where(mark => CombatLogMgr.Honor(record, uid, mark));
    }

    [Theory]
    [InlineData(5, 30, 50, 60, new[] { 80, 100 })]
    [InlineData(5, 70, 50, 20, new[] { 100 })]
    [InlineData(5, 10, 200, 50, new[] { 80, 80, 80, 100 })]
    [InlineData(1, 10, 50, 0, new[] { 80 })]
    public void A_bar_starts_where_the_battle_began_even_levels_ago(int level, int points, int gain, int start, int[] levels)
    {
        // Level 0 has no size, which ends the walk back. With 10 points at level 5 and a gain of
        // 200, 190 go into lower levels: 80, 80 and 30 of the next 80, so the bar starts at 50. At
        // level 1 with 10 points a gain of 50 is cut to 10.
        GainWalk walk = GainWalk.BackFrom(level, points, gain, at => at switch { 5 => 100, >= 1 => 80, _ => null });
        Assert.Equal(start, walk.Start);
        Assert.Equal(levels, walk.Levels);
        Assert.Equal(points, walk.Start + walk.Gain - walk.Levels.SkipLast(1).Sum());
    }

    [Fact]
    public void Points_that_fill_a_level_belong_to_the_next_one()
    {
        // The gain began at 150, which is 50 into the second level, and fills it exactly. The
        // third level is therefore listed too, with nothing in it yet.
        GainWalk walk = GainWalk.UpTo(points: 200, gain: 50, [100, 100, 100]);
        Assert.Equal((50, 50), (walk.Start, walk.Gain));
        Assert.Equal([100, 100], walk.Levels);
    }

    private static User Player(int uid, int gold = 0, int doubles = 0, int triples = 0) => new()
    {
        Uid = uid, GoldCount = gold, Kill2 = doubles, Kill3 = triples, PlayerInfo = new s2c_onGameStart.Types.playerInfo { Uid = uid },
    };
}
