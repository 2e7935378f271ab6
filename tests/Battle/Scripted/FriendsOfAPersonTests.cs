/*
 * Plays scripted three-against-three battles in which one hero gets no commands, and judges the
 * others by where they stand. xUnit makes a new instance for each test, so the constructor begins
 * a fresh battle and Dispose ends its surroundings. The tests then call ScriptedBattle.Step in
 * loops and read the outcome from static state, BattleScene.instance and FrameSyncSys.time, which
 * counts milliseconds. Heroes that must hold a place are put back before each step, because a step
 * may move them.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>The person never leaves the place where he was born.</summary>
public sealed class FriendsOfAPersonTests : IDisposable
{
    private const int Person = 1001;
    private const int TheEnd = 590000;

    /// <summary>
    /// The initializer runs before the constructor's body, so this exists when the battle begins.
    /// </summary>
    private readonly Headless _around = new();

    public FriendsOfAPersonTests() =>
        ScriptedBattle.Begin(EBattleMode.ESever3v3, ScriptedBattle.ThreeAgainstThree(seed: 3), uidOfPerson: Person);

    public void Dispose() => _around.Dispose();

    [Fact]
    public void NobodyStandsAboutAndWaitsForHim()
    {
        // The counters are made once, before the loop, so each follows the same hero through the
        // whole battle.
        List<IdleCount> machines = BattleScene.instance.AllHeroEntities.FindAll(static hero => hero.ServerId != Person).ConvertAll(static hero => new IdleCount(hero));
        while (ScriptedBattle.Step() && FrameSyncSys.time < 2 * TheEnd) machines.ForEach(static hero => hero.Look());
        Assert.All(machines, static hero => Assert.InRange(hero.Longest, 0, 4000));
    }

    [Fact]
    public void NoTwoOfASidePushEachOtherOffAPad()
    {
        PaperGameCore papers = (PaperGameCore)MobaGameSys.instance.GameSystem!.GetGameCore(EGameCore.EPaperGame)!;
        // since is the last moment without a crowd. Free at 1000 and crowded at the looks up to
        // 1200, it stays 1000 and longest becomes 200.
        int since = 0, longest = 0;
        while (ScriptedBattle.Step() && FrameSyncSys.time < TheEnd)
        {
            // Two living heroes of one camp within 2000 of a pad that holds a paper make a crowd;
            // two of different camps don't, and the person isn't counted.
            bool isCrowded = papers.GetAllAreaPaperPapers.Exists(static pad => pad.HasPaper() && BattleScene.instance.AllHeroEntities
                .FindAll(hero => hero.ServerId != Person && !hero.IsDie && (hero.LogicPos - pad.Area.LogicPos).magnitudeXz < 2000).CountBy(static hero => hero.Camp).Any(static side => side.Value > 1));
            since = isCrowded ? since : FrameSyncSys.time;
            longest = Math.Max(longest, FrameSyncSys.time - since);
        }
        Assert.InRange(longest, 0, 5000);
    }

    [Fact]
    public void NobodyHuntsWhileHeStrikesATowerCloseBy()
    {
        // Steps until an attack tower lives in either camp, since the scene below is set only from
        // then on.
        BattleCamp own = BattleScene.instance.GetBattleCamp(ECamp.EBlue)!, enemy = BattleScene.instance.GetBattleCamp(ECamp.ERed)!;
        while (!own.AtkTowerEntities.Concat(enemy.AtkTowerEntities).Any(static tower => !tower.IsDie)) ScriptedBattle.Step();
        HeroEntity person = own.HeroEntities.Find(static hero => hero.ServerId == Person)!;
        HeroEntity friend = own.HeroEntities.Find(hero => hero != person && !hero.IsDie)!;
        friend.UnitAttr.SetValue(EAttrType.Hp, friend.UnitAttr.GetValue(EAttrType.HpLimit));
        // With the third hero dead, only the person and this friend are left on their side.
        own.HeroEntities.Find(hero => hero != person && hero != friend)!.Die(null);
        TowerEntity tower = enemy.TowerEntities.Find(static tower => !tower.IsDie)!;
        friend.Transmit(tower.LogicPos + SVector3.left * 15);
        // For 15 seconds the person is held at the tower and living foes at their birthplaces; the
        // friend is placed once and then moves freely.
        for (int end = FrameSyncSys.time + 15000; FrameSyncSys.time < end; ScriptedBattle.Step())
        {
            person.Transmit(tower.LogicPos + SVector3.left * 8);
            foreach (HeroEntity foe in enemy.HeroEntities.FindAll(static foe => !foe.IsDie)) foe.Transmit(foe.BornPos);
        }
        Assert.InRange((friend.LogicPos - tower.LogicPos).magnitudeXz, 0, 10000);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheyDefendHisBaseToTheEndAlsoAgainstALonelyTurret(bool isTurret)
    {
        // Foes are kept at home until TheEnd, then one threat is set beside the main tower for 13
        // seconds.
        BattleCamp own = BattleScene.instance.GetBattleCamp(ECamp.EBlue)!, enemy = BattleScene.instance.GetBattleCamp(ECamp.ERed)!;
        List<HeroEntity> friends = own.HeroEntities.FindAll(static hero => hero.ServerId != Person);
        SVector3 home = own.MainTowerEntity!.LogicPos;
        while (FrameSyncSys.time < TheEnd) StepWith(static hero => hero.BornPos);
        foreach (HeroEntity friend in friends) friend.Transmit(own.TowerEntities[^1].LogicPos + SVector3.right * 5);
        if (isTurret)
        {
            // StepWith moves only living foes, so while this one is dead his turret stands there
            // without him.
            enemy.HeroEntities[0].Die(null);
            enemy.HeroEntities[0].ArtificialGunEntity!.ReBuild(home + SVector3.right * 6, SVector3.left);
        }
        // A set, filled after each step: whoever came within 12000 once counts, even if he leaves
        // again.
        HashSet<HeroEntity> defenders = [];
        for (int end = FrameSyncSys.time + 13000; FrameSyncSys.time < end;)
        {
            StepWith(hero => hero == enemy.HeroEntities[0] ? home + SVector3.right * 6 : hero.BornPos);
            defenders.UnionWith(friends.FindAll(friend => (friend.LogicPos - home).magnitudeXz < 12000));
        }
        Assert.InRange(defenders.Count, isTurret ? 1 : friends.Count, friends.Count); // one may have broken it before the other arrives

        void StepWith(Func<HeroEntity, SVector3> placeOf)
        {
            foreach (HeroEntity foe in enemy.HeroEntities.FindAll(static foe => !foe.IsDie)) foe.Transmit(placeOf(foe));
            // Both main towers are filled up before each step, so damage can't add up and bring
            // one down.
            foreach (BattleCamp camp in (BattleCamp[])[own, enemy]) camp.MainTowerEntity!.UnitAttr.SetValue(EAttrType.Hp, camp.MainTowerEntity.UnitAttr.GetValue(EAttrType.HpLimit));
            ScriptedBattle.Step();
        }
    }
}
