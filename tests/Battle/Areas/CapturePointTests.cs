/*
 * Checks the capture bar of the machine point and the cycle of guards, capture, tower and
 * reopening. The bar starts at 1000; blue pushes it down towards 0 and red pushes it up. The tests
 * of the bar open the point by hand through Open, while the last one enters MachineGameCore and
 * lets its states do so.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>By its row the point opens after 30 s and again 5 s after the last attack tower, 25 s after the capture at the earliest.</summary>
public class CapturePointTests
{
    private const int Middle = 1000;

    private static readonly ElementItemData[] _elements =
    [
        SmallBattle.Element(ETileType.EMachine, 1, 10),
        SmallBattle.Element(ETileType.EAtkTower, 2, 5003, 20000, 0, ECamp.EBlue),
        SmallBattle.Element(ETileType.ENeutralGuard, 3, 5004, 0, 20000),
        SmallBattle.Element(ETileType.ENeutralGuard, 4, 5004, 0, -20000),
    ];

    /// <summary>
    /// Looked up at each use, because every test builds a battle with a scene of its own.
    /// </summary>
    private static AreaMachine Point => (AreaMachine)SmallBattle.Scene.GetAreaById(1)!;

    [Theory]
    [InlineData(1, 0, 993)]
    [InlineData(2, 0, 990)]
    [InlineData(0, 3, 1013)]
    [InlineData(2, 1, 1000)]
    [InlineData(4, 0, 1000)]
    public void WhoStandsThereAlonePushesTheBar(int blue, int red, int progress)
    {
        using SmallBattle battle = new(_elements);
        Open();
        for (int i = 0; i < blue + red; i++) StepInside(battle.AddHero(i < blue ? ECamp.EBlue : ECamp.ERed, -12000, 0));
        battle.Run(50);
        // One frame of 50 ms moves the bar by 7 for one hero, 10 for two and 13 for three. Both
        // sides together, or four of one side, leave it at 1000.
        Assert.Equal(progress, Point.Progress);
    }

    [Fact]
    public void LeftAloneTheBarGoesBackAndTheDeadDontPush()
    {
        using SmallBattle battle = new(_elements);
        Open();
        HeroEntity hero = battle.AddHero(ECamp.ERed, -12000, 0);
        StepInside(hero);
        battle.Run(1000);
        // 20 frames of 7 each.
        Assert.Equal(Middle + 140, Point.Progress);
        // Must come before the death, so that nobody stands up again in the 4000 ms measured
        // below.
        hero.SetHasAutoRevive(false);
        hero.Die(null);
        battle.Run(1000);
        Assert.Equal(Middle + 100, Point.Progress);
        battle.Run(3000);
        // It falls back by 2 a frame, so 3000 ms would take off 120; only 100 are left, and it
        // stops at the middle.
        Assert.Equal(Middle, Point.Progress);
    }

    [Fact]
    public void WhoTookItDoesntPushItWhenItOpensAgain()
    {
        using SmallBattle battle = new(_elements);
        Open();
        HeroEntity hero = battle.AddHero(ECamp.ERed, -12000, 0);
        StepInside(hero);
        battle.Run(50);
        Point.SetEnable(false);
        // He leaves while the point is closed, and must not be remembered as standing inside.
        hero.SetLogicPos(new SVector3(-12000, 0, 0));
        Open();
        Assert.Equal(0, Point.GetRedSpeed);
    }

    [Theory]
    [InlineData(10000, 25000)]
    [InlineData(80000, 85000)]
    public void GuardsThenCaptureThenTowersThenAgain(int towerLostAfter, int openAgainAfter)
    {
        using SmallBattle battle = new(_elements);
        MachineGameCore core = Cores.Enter(new MachineGameCore());
        List<BaseEntity> guards = SmallBattle.Scene.AllEntitys.FindAll(unit => unit.UnitType == EUnitType.EGuard);
        BaseEntity tower = SmallBattle.Scene.GetBattleCamp(ECamp.EBlue)!.AtkTowerEntities[0];
        Assert.All(guards, guard => Assert.True(guard.IsDie));
        Assert.Equal(30000, battle.RunUntil(() => core.MachineState == EMachineState.EActMachineActGuardUnOccupy, 70000));

        HeroEntity hero = battle.AddHero(ECamp.EBlue, -12000, 0);
        StepInside(hero);
        battle.Run(500);
        // The guards still live, so 500 ms of standing there move nothing.
        Assert.Equal(Middle, Point.Progress);
        foreach (BaseEntity guard in guards) guard.Die(null);
        // 1000 down to 0 at 7 a frame takes 143 frames of 50 ms, as 142 make only 994.
        Assert.Equal(7150, battle.RunUntil(() => core.MachineState == EMachineState.EActMachineUnGuardActOccupy));
        Assert.Equal(ECamp.EBlue, Point.GetOccupyCamp);
        Assert.False(tower.IsDie);

        hero.SetLogicPos(new SVector3(-30000, 0, 0));
        battle.Run(towerLostAfter);
        tower.Die(null);
        int rest = battle.RunUntil(() => core.MachineState == EMachineState.EActMachineActGuardUnOccupy, 120000);
        // The later of two times counts, from the capture on: 10000 + 5000 is below the minimum of
        // 25000, while 80000 + 5000 is above it. One frame of delay is allowed.
        Assert.InRange(towerLostAfter + rest, openAgainAfter, openAgainAfter + 50);
    }

    private static void Open()
    {
        Point.IsAllGuardDie = true;
        Point.SetEnable(true);
    }

    private static void StepInside(HeroEntity hero) => hero.SetLogicPos(new SVector3(3000, 0, 0));
}
