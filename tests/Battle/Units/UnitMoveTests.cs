/*
 * Checks how a unit walks, is pushed and stops at walls, on a map of 80 × 80 cells whose middle is
 * the origin. A cell is 1000 wide and a frame lasts 50 ms, so a speed of 3500 makes 175 a frame.
 * Tests hand UnitMove one goal or a list of points together with an EMoveType, which decides
 * whether obstacles count. They then run the battle, or call OnLogicFrame themselves, and compare
 * LogicPos.
 */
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

        // This goal differs from the hero's place only in height, so there is no way to go and
        // Move answers false.
        Assert.False(hero.UnitMove.Move(new SVector3(0, 900, 0), 3600, true, EMoveType.ENormal));
        Assert.True(hero.UnitMove.Move([new(200, 0, 0), new(201, 0, 0), new(202, 0, 0)], 3600, true, EMoveType.ENormal));
        small.Run(300);
        // 3600 makes 180 a frame. The second frame covers the 20 left to the first point, and the
        // points 201 and 202 take a frame each although they are only 1 apart. What is left of a
        // step is not carried over.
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
        // A blocked hero ends the wait by no longer moving, one who flies by reaching 5000. At 250
        // a frame he lands on that number exactly. The blocked ones end 20 before the face of the
        // wall.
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
        // At 250 a frame the way takes four frames, so ten leave time to spare. The height of 2500
        // has to be dropped from the goal.
        small.Run(500);
        Assert.Equal(new SVector3(1000, 0, 0), hero.LogicPos);
    }

    /// <summary>From both sides, at each half degree, from before the wall and from the lines between its cells.</summary>
    [Theory]
    [InlineData(EMoveType.ENormal, 3500)]
    [InlineData(EMoveType.ESkillMove, 14000)]
    [InlineData(EMoveType.EHurtMove, 50000)]
    public void NobodyGetsThroughAWall(EMoveType type, int speed)
    {
        using SmallBattle small = new(blocked: Wall);
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        // The wall fills 2000 to 2999, so 1999 and 3000 are the last free places on either side.
        // The values of z lie on, just beside and between the lines of the cells.
        foreach (int x in new[] { 1700, 1999, 3000, 3020 })
        foreach (int z in new[] { 0, 1, 500, 999 })
        for (int half = 0; half < 720; half++)
        {
            (double sin, double cos) = Math.SinCos(half * Math.PI / 360);
            // 720 steps of half a degree make the full circle. The way is 4000 long, so it can
            // reach across the wall, which is 1000 thick.
            SVector3 way = new((int)(4000 * cos), 0, (int)(4000 * sin));
            hero.SetLogicPos(new SVector3(x, 0, z));
            for (int frame = 0; frame < 3; frame++)
            {
                hero.UnitMove.Move(hero.LogicPos + way, speed, true, type);
                // Moves the hero alone, without the rest of the battle, which keeps the many
                // thousand steps quick. At 50000 one step is 2500, more than the wall is thick, so
                // testing just the end of a step would not be enough.
                hero.UnitMove.OnLogicFrame();
                Assert.True(x < 2000 ? hero.LogicPos.x < 2000 : hero.LogicPos.x >= 3000, $"{half / 2.0} degrees from {x}, {z}: {hero.LogicPos}");
            }
        }
    }

    /// <summary>A blow can end a pull while he is above a wall.</summary>
    [Theory]
    [InlineData(1500, 3500)]
    [InlineData(3500, 1500)]
    public void WhoeverIsThrownIntoAWallComesOutOnTheSideFromWhichHeCame(int start, int end)
    {
        using SmallBattle small = new(blocked: Wall);
        HeroEntity hero = small.AddHero(ECamp.EBlue, start, 0);
        hero.UnitMove.Move(new SVector3(end, 0, 0), 16000, false, EMoveType.EHurtMoveIgnoreAll);
        // At 16000 a step is 800, so the first frame puts him at 2300 or 2700, inside the wall.
        small.RunUntil(() => hero.LogicPos.x is > 2000 and < 3000);
        // The new move has the same goal but heeds walls. Within one frame he must stand 20
        // outside the face by which he came in, and not at the side he was heading for.
        hero.UnitMove.Move(new SVector3(end, 0, 0), 3500, false, EMoveType.EHurtMove);
        small.Run(50);
        Assert.Equal(start < end ? 1980 : 3020, hero.LogicPos.x);
    }

    /// <summary>Rounded steps would lead him into it, where he would stay.</summary>
    [Fact]
    public void ALongWayPastALanternEndsAtItsGoal()
    {
        using SmallBattle small = new(blocked: [new CellData { x = 27, z = 37, Obstacle = 255 }]);
        HeroEntity hero = small.AddHero(ECamp.EBlue, -26500, 12500);
        SVector3 goal = new(19500, 0, 11500);
        List<SVector3> way = [];
        Assert.True(SmallBattle.Scene.PathFinding.CalculatePath(hero.LogicPos, goal, way, 0, ObstacleType.All));
        // The way drops 1000 in z over 46000 in x, about 3.8 for each step of 175. Cutting that to
        // 3 in each step would put him some 100 off after 134 steps, about where the blocked cell
        // begins.
        hero.UnitMove.Move(way, 3500, true, EMoveType.ENormal);
        small.RunUntil(() => !hero.UnitMove.IsMoving());
        Assert.Equal(goal, hero.LogicPos);
    }

    [Fact]
    public void AStickAngleCountsFromTheBornForward()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.UnitAttr.SetValue(EAttrType.MoveSpeedBase, 3500);
        // The hook turns the angle of -90 into 90, which from the born forward along z points
        // along x. One frame at 3500 then gives 175.
        hero.SignalSet.OnSetMoveDirSignal.AddListener(way => way.Arg1 += 180);
        hero.Move(-90, 0);
        small.Run(50);
        Assert.Equal((175, 0), (hero.LogicPos.x, hero.LogicPos.z));
        hero.MoveEnd();
        // Two more frames show that he keeps his place after MoveEnd and has gone back to Idle.
        small.Run(100);
        Assert.Equal((175, EFsmStateType.Idle), (hero.LogicPos.x, hero.GetCurrentState()));
    }
}
