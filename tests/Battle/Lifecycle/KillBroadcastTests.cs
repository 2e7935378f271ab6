/*
 * Checks which word is told for a kill, whom it names and what the statistics count. Trio puts one
 * hero on each side and notes every OneKillOtherSignal as the word and the killer's entity id. The
 * tests let battle time pass, cause deaths and compare the notes. As a side has a single hero, his
 * death also brings an Ace, which Told leaves out and ToldWithAces keeps.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class KillBroadcastTests
{
    /// <summary>Times in ms at which one hero kills; each victim comes back at once.</summary>
    [Theory]
    [InlineData("1000", "FirstBlood")]
    [InlineData("1000 7000", "FirstBlood KillingSpree")]
    [InlineData("1000 6000 11000", "FirstBlood DoubleKill TripleKill")]
    [InlineData("1000 6050", "FirstBlood KillingSpree")]
    [InlineData("1000 10000 14000 18000 22000", "FirstBlood KillingSpree DoubleKill DoubleKill TripleKill")]
    [InlineData("1000 7000 13000 19000 25000 31000 37000", "FirstBlood KillingSpree Rampage Dominating GodLike Legendary Legendary")]
    public void WordsFollowTheTimesBetweenKills(string times, string words)
    {
        using Trio trio = new();
        foreach (string time in times.Split(' '))
        {
            // The table holds points on the battle's clock, while Run takes a length of time. A
            // kill at 6000 is 5000 ms after the first and still a DoubleKill; at 6050, one frame
            // later, it only continues the streak.
            trio.Battle.Run(int.Parse(time) - FrameSyncSys.time);
            trio.Kill(trio.Blue, trio.Red);
            trio.Red.Revive();
        }

        Assert.Equal(words, string.Join(' ', trio.Told.Select(told => told.Split(' ')[0])));
    }

    /// <summary>
    /// The tower strikes last in both rows. A wound 4000 ms old still gives the kill to hero 2; at
    /// 4050 ms it goes to the tower, entity 4.
    /// </summary>
    [Theory]
    [InlineData(4000, "FirstBlood 2")]
    [InlineData(4050, "Defeat 4")]
    public void AHeroKeepsTheRightToAKillThatATowerFinishes(int hurtBefore, string told)
    {
        using Trio trio = new();
        BaseEntity tower = trio.Battle.AddMonster(EUnitType.ETower, ECamp.EBlue, 30000, 0, 5001);
        // Shots of its own would add hurts that the times in the table do not account for.
        tower.UnitState.SetState(EUnitState.ENormalAttackAbility, false);
        Assert.Equal(4, tower.EntityId);
        trio.Battle.Run(1000);
        SmallBattle.Hurt(trio.Blue, trio.Red, 100000);
        trio.Battle.Run(hurtBefore);
        trio.Red.Die(new DamageInfo { Attacker = tower, Defenser = trio.Red });
        Assert.Equal(told, trio.Told[0]);
    }

    [Fact]
    public void ABrokenStreakAndTheLastOfASide()
    {
        using Trio trio = new();
        trio.Battle.Run(1000);
        trio.Kill(trio.Red, trio.Blue);
        trio.Blue.Revive();
        trio.Battle.Run(6000);
        trio.Kill(trio.Red, trio.Blue);
        trio.Blue.Revive();
        trio.Battle.Run(6000);
        trio.Kill(trio.Blue, trio.Red);
        trio.Battle.Run(6000);
        trio.Blue.Die(null);

        // Gaps of 6000 ms are too long for a DoubleKill, so red's second kill is a KillingSpree,
        // and his death after it a ShutDown. The dash stands for a death without a killer.
        Assert.Equal(["FirstBlood 3", "Ace 3", "KillingSpree 3", "Ace 3", "ShutDown 2", "Ace 2", "Defeat -", "Ace -"], trio.ToldWithAces);
        BattleHeroData red = trio.Core.GetBattleHeroData(trio.Red.EntityId)!;
        Assert.Equal((2, 1, 0), (red.KillCount, red.DieCount, red.ContinuousKillCount));
    }

    /// <summary>Two heroes and the statistics.</summary>
    private sealed class Trio : IDisposable
    {
        /// <summary>
        /// The initializers of Battle and ToldWithAces have run before this body. Blue is added
        /// before red, which gives them the ids 2 and 3 that the tests expect. With automatic
        /// revival off, a victim returns only when a test revives him.
        /// </summary>
        public Trio()
        {
            Blue = Battle.AddHero(ECamp.EBlue, 0, 0);
            Red = Battle.AddHero(ECamp.ERed, 0, 30000);
            Red.SetHasAutoRevive(false);
            Blue.SetHasAutoRevive(false);
            Core = Cores.Enter(new BattleInfoGameCore());
            SmallBattle.Scene.SignalSet.OneKillOtherSignal.AddListener((type, killer, _) => ToldWithAces.Add($"{type} {killer?.EntityId.ToString() ?? "-"}"));
        }

        public SmallBattle Battle { get; } = new([SmallBattle.Element(ETileType.EMachine, 1, 10, -30000)]);

        public HeroEntity Blue { get; }

        public HeroEntity Red { get; }

        public BattleInfoGameCore Core { get; }

        public List<string> ToldWithAces { get; } = [];

        public List<string> Told => ToldWithAces.FindAll(told => !told.StartsWith("Ace", StringComparison.Ordinal));

        public void Kill(HeroEntity killer, HeroEntity victim) => SmallBattle.Hurt(killer, victim, 1_000_000_000);

        public void Dispose() => Battle.Dispose();
    }
}
