/*
 * Checks the outcome of the one battle that the collection shares. The tests only read what the
 * fixture has gathered, so their order does not matter.
 */
using CsMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

[Collection<WholeBattles>]
public class WholeBattleTests(WholeBattle battle)
{
    [Fact]
    public void ScriptsFightToTheFallOfABaseWithoutAFault()
    {
        Assert.Empty(battle.Errors);

        // Most battles take 8 to 12 minutes, but a small change of the tables sends this one another way.
        Assert.InRange(battle.Length, 6 * 60 * 1000, 18 * 60 * 1000);
        // The comparison below would also hold if both were ENone, so this line proves that a base
        // fell.
        Assert.NotEqual(ECamp.ENone, battle.FallenBase);
        Assert.Equal(battle.FallenBase, battle.Loser);
    }

    [Theory]
    [InlineData("EHero dies")]
    [InlineData("ETower dies")]
    [InlineData("EWild dies")]
    [InlineData("EGuard dies")]
    [InlineData("EArtificialGun dies")]
    [InlineData("EActMachineUnGuardActOccupy")]
    [InlineData("EGrass entered")]
    [InlineData("blueprint taken")]
    [InlineData("item taken")]
    [InlineData("turret built")]
    public void TheMapIsPlayed(string what) => Assert.Contains(what, battle.Seen);

    [Fact]
    public void TheReportNamesWinnerAndBestPlayer()
    {
        c2s_info_game_gameOver report = battle.Report;
        Assert.Equal((int)CampTool.GetEnemyCamp(battle.Loser), report.WinCamp);
        // The order counts too: the first three are blue and the last three red, which the choice
        // of winners below relies on.
        Assert.Equal([1001, 1002, 1003, 1004, 1005, 1006], report.UserArr.Select(user => user.Uid));
        Assert.Contains(report.FirstBlood, report.UserArr.Where(user => user.Kill > 0).Select(user => user.Uid));

        IEnumerable<c2s_info_game_gameOver.Types.I_gameOverUserInfo> winners = report.WinCamp == (int)ECamp.EBlue ? report.UserArr.Take(3) : report.UserArr.Skip(3);
        // Compares kills and not players, since two winners may share the highest number.
        Assert.Equal(winners.MaxBy(user => user.Kill)!.Kill, report.UserArr.Single(user => user.Uid == report.MvpUid).Kill);
        Assert.All(report.UserArr, user => Assert.True(user.Damage > 0 && user.Lv > 5 && user.ActiveSkill.Count > 0));
        // What the six dealt and what they took must agree to within 6 over the whole battle.
        Assert.Equal(report.UserArr.Sum(user => user.Damage), report.UserArr.Sum(user => user.TakeDamage), tolerance: 6);
    }
}
