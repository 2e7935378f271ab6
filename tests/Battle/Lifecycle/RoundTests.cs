/*
 * Checks the rounds of the one-against-one battle: how they follow each other, what decides them
 * and what a new one resets. ScriptedBattle.Begin starts a battle with a fixed seed and Step moves
 * it on, so the tests can steer by the clock: the first fight starts at 20000 ms. Between steps
 * they interfere with Die or Transmit, then read the outcome from Mode1v1GameCore, the heroes or
 * the captured point.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class RoundTests
{
    [Fact]
    public void TwoWonRoundsDecideAndEachRaisesTheHeroes()
    {
        using LogCatcher log = new();
        using Headless around = new();
        ScriptedBattle.Begin(EBattleMode.EServer1v1, ScriptedBattle.OneAgainstOne(seed: 3));
        Mode1v1GameCore rounds = (Mode1v1GameCore)MobaGameSys.instance.GameSystem!.GetGameCore(EGameCore.E1v1)!;
        List<ERoundState> states = [];
        List<string> atFight = [];
        // Read inside the listener, level and time are those of the moment the fight starts; after
        // the loop they would be those of the battle's end.
        rounds.SignalSet.OnChange1v1RoundStateSignal.AddListener(state =>
        {
            states.Add(state);
            if (state != ERoundState.ERoundStart) return;
            atFight.AddRange(rounds.GetAllHeroes.Select(hero => $"level {hero.UnitAttr.GetStored(EAttrType.Level)} at {FrameSyncSys.time}"));
        });

        while (ScriptedBattle.Step() && FrameSyncSys.time < 300000)
        {
        }

        ERoundState[] round = [ERoundState.ERoundBeforePrepare, ERoundState.ERoundPrepare, ERoundState.ERoundStart, ERoundState.ERoundEnd];
        // Each round passes through the four states in this order, and EGameEnd follows once: two
        // rounds make nine entries, three make thirteen.
        Assert.Equal([.. Enumerable.Repeat(round, rounds.GetCurRound).SelectMany(state => state), ERoundState.EGameEnd], states);
        Assert.Equal(["level 5 at 20000", "level 5 at 20000"], atFight.Take(2));
        // Both heroes add an entry per round, so index 2 is the first of the second round.
        Assert.StartsWith("level 10", atFight[2]);
        Assert.Equal(2, Math.Max(rounds.GetBlueWinRound, rounds.GetRedWinRound));
        Assert.Equal(rounds.GetWinCamp == 1 ? ECamp.ERed : ECamp.EBlue, MobaGameSys.instance.EndGameCamp);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void ATakenPointIsNobodysInTheNextRound()
    {
        using Headless around = new();
        ScriptedBattle.Begin(EBattleMode.EServer1v1, ScriptedBattle.OneAgainstOne(seed: 1));
        AreaMachine point = BattleScene.instance.FindMachine()!;
        while (FrameSyncSys.time < 20000) ScriptedBattle.Step();
        while (point.GetOccupyCamp == ECamp.ENone && FrameSyncSys.time < 50000)
        {
            // Repeated before each step, because the heroes would otherwise walk on. Blue is kept
            // on the point and red at his start, so only blue can take it; the limit of 50000 ends
            // the loop if he does not.
            foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities) hero.Transmit(hero.Camp == ECamp.EBlue ? point.LogicPos : hero.BornPos);
            ScriptedBattle.Step();
        }

        Assert.Equal(ECamp.EBlue, point.GetOccupyCamp);
        // The next round begins 3000 ms after one is decided, so 4000 ms reach safely into it.
        for (int end = FrameSyncSys.time + 4000; FrameSyncSys.time < end;) ScriptedBattle.Step();
        Assert.Equal(ECamp.ENone, point.GetOccupyCamp);
    }

    [Fact]
    public void ADeathBetweenTheRoundsDecidesNeither()
    {
        using Headless around = new();
        ScriptedBattle.Begin(EBattleMode.EServer1v1, ScriptedBattle.OneAgainstOne(seed: 1));
        Mode1v1GameCore rounds = (Mode1v1GameCore)MobaGameSys.instance.GameSystem!.GetGameCore(EGameCore.E1v1)!;
        HeroEntity blue = rounds.GetAllHeroes.Find(hero => hero.Camp == ECamp.EBlue)!, red = rounds.GetAllHeroes.Find(hero => hero.Camp == ECamp.ERed)!;
        while (FrameSyncSys.time < 20000) ScriptedBattle.Step();
        red.Die(null);
        ScriptedBattle.Step();
        // Red's death has decided the first round. The loop stops one frame before the next
        // begins, so blue dies at the last moment between the two, and the step after that opens
        // round 2.
        for (int nextRound = FrameSyncSys.time + 3000; FrameSyncSys.time < nextRound - 50;) ScriptedBattle.Step();
        blue.Die(null);
        ScriptedBattle.Step();
        // Blue's death gives red no point, and the new round has him alive again.
        Assert.Equal((2, 1, 0), (rounds.GetCurRound, rounds.GetBlueWinRound, rounds.GetRedWinRound));
        Assert.False(blue.IsDie);
    }

    [Fact]
    public void BeforeTheFightNobodyPassesTheWallsOrStrikes()
    {
        using Headless around = new();
        ScriptedBattle.Begin(EBattleMode.EServer1v1, ScriptedBattle.OneAgainstOne(seed: 1));
        HeroEntity hero = BattleScene.instance.AllHeroEntities[0];
        while (FrameSyncSys.time < 19900) ScriptedBattle.Step();
        // Shortly before 20000 he is still behind the wall at x = -10500 and may not even attack;
        // by 26000 he has to be past it.
        Assert.True(hero.LogicPos.x < -10500);
        Assert.False(hero.UnitSkill.CanCastSkill(0, 0, 0));
        while (FrameSyncSys.time < 26000) ScriptedBattle.Step();
        Assert.True(hero.LogicPos.x > -10500);
    }
}
