using Valley.Battle;

namespace Valley.Tests.Battle;

public class UnitMoveTests
{
    /// <summary>A wall along x = 2000 to 3000.</summary>
    private static IEnumerable<CellData> Wall => Enumerable.Range(30, 20).Select(row => new CellData { x = row, z = 42, Obstacle = 255 });

    [Fact]
    public void AMoveTakesOneStepAFrameAndOneFrameAtLeastForEachPoint()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        List<string> steps = [];
        hero.SignalSet.OnBeginMoveSignal.AddListener(pos => steps.Add($"begin {pos.x}"));
        hero.SignalSet.OnMovingSignal.AddListener(pos => steps.Add($"{pos.x}"));
        hero.SignalSet.OnEndMoveSignal.AddListener(pos => steps.Add($"end {pos.x}"));

        Assert.False(hero.UnitMove.Move(new SVector3(0, 900, 0), 3600, true, EMoveType.ENormal));
        Assert.True(hero.UnitMove.Move([new(200, 0, 0), new(201, 0, 0), new(202, 0, 0)], 3600, true, EMoveType.ENormal));
        small.Run(300);
        Assert.Equal(["begin 0", "180", "200", "201", "202", "end 202"], steps);
    }

    [Theory]
    [InlineData(EMoveType.ENormal, 1980)]
    [InlineData(EMoveType.EHurtMove, 1980)]
    [InlineData(EMoveType.EHurtMoveIgnoreAll, 5000)]
    public void AWallStopsWhoDoesNotFlyOverIt(EMoveType type, int expected)
    {
        using SmallBattle small = new(blocked: Wall);
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.UnitMove.Move([new(5000, 0, 0), new(6000, 0, 0)], 5000, true, type);
        small.RunUntil(() => !hero.UnitMove.IsMoving() || hero.LogicPos.x >= 5000);
        Assert.Equal(expected, hero.LogicPos.x);
    }

    /// <summary>The goal may be the place of somebody who is in the air.</summary>
    [Fact]
    public void AMoveStaysOnTheGround()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.UnitMove.Move(new SVector3(1000, 2500, 0), 5000, false, EMoveType.EHurtMoveIgnoreAll);
        small.Run(500);
        Assert.Equal(new SVector3(1000, 0, 0), hero.LogicPos);
    }

    /// <summary>A blow can throw a hero into a wall.</summary>
    [Theory]
    [InlineData(2200, 1980)]
    [InlineData(2800, 3020)]
    public void WhoeverStandsInAWallComesOutOnTheNearSide(int start, int expected)
    {
        using SmallBattle small = new(blocked: Wall);
        HeroEntity hero = small.AddHero(ECamp.EBlue, start, 0);
        hero.UnitAttr.SetValue(EAttrType.MoveSpeedBase, 3500);
        hero.Move(0, 0);
        small.Run(1000);
        Assert.Equal(expected, hero.LogicPos.x);
    }

    [Fact]
    public void AStickAngleCountsFromTheBornForward()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.UnitAttr.SetValue(EAttrType.MoveSpeedBase, 3500);
        hero.SignalSet.OnSetMoveDirSignal.AddListener(way => way.Arg1 += 180);
        hero.Move(-90, 0);
        small.Run(50);
        Assert.Equal((175, 0), (hero.LogicPos.x, hero.LogicPos.z));
        hero.MoveEnd();
        small.Run(100);
        Assert.Equal((175, EFsmStateType.Idle), (hero.LogicPos.x, hero.GetCurrentState()));
    }
}
