/*
 * Checks that a hero who waits in a portal comes out at the one that shares its row, here from 1
 * to 3 and never at 2, and that a fence prevents it. PortalAreaGameCore does the work once
 * entered, driven by the frames and by the heroes' moves.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>By its row a portal wants 3 s of patience and rests for 20 s.</summary>
public class PortalTests
{
    private static readonly ElementItemData[] _elements =
    [
        SmallBattle.Element(ETileType.EPortal, 1, 20, -20000),
        SmallBattle.Element(ETileType.EPortal, 2, 21, 0, 20000),
        SmallBattle.Element(ETileType.EPortal, 3, 20, 20000),
    ];

    [Fact]
    public void WhoWaitsIsTakenToThePartnerAndNotStraightBack()
    {
        using SmallBattle battle = new(_elements);
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        // Handed to nobody, so it has to exist before the portals begin to show anything.
        RecordingStage stage = new();
        List<string> told = [];
        hero.SignalSet.OnEnterPortalSignal.AddListener((_, usable) => told.Add($"enters {usable}"));
        hero.SignalSet.OnTransmitSuccessSignal.AddListener(_ => told.Add($"leaves at {FrameSyncSys.time}"));
        SmallBattle.Scene.GetAreaById(1)!.SignalSet.OnPortalTransmit50PercentSignal
            .AddListener((_, _) => told.Add($"half-way at {FrameSyncSys.time}"));
        Cores.Enter(new PortalAreaGameCore());

        hero.SetLogicPos(new SVector3(-20000, 0, 0));
        battle.Run(2950);
        hero.SetLogicPos(new SVector3(0, 0, 0));
        hero.SetLogicPos(new SVector3(-20000, 0, 0));
        battle.Run(3000);
        Assert.Equal(new SVector3(20000, 0, 0), hero.LogicPos);
        // Leaving at 2950, 50 ms too early, starts the wait anew: half-way at 2950 + 1500, gone at
        // 2950 + 3000. The last entry is his arrival in the partner, which is at rest.
        Assert.Equal(
            ["enters True", "half-way at 1500", "enters True", "half-way at 4450", "leaves at 5950", "enters False"], told);

        Assert.Equal([$"show 20337001 on {hero.EntityId} EBeHitPoint for 2000"], stage.Calls);

        // He stays where he arrived: 20000 ms of rest, then 3000 of patience.
        Assert.Equal(23000, battle.RunUntil(() => hero.LogicPos.x < 0), 50.0);
    }

    [Fact]
    public void NoPortalLeadsOutOfAFence()
    {
        using SmallBattle battle = new(_elements, Enumerable.Range(0, 80).Select(row => new CellData { x = row, z = 40, Obstacle = 1 }));
        HeroEntity hero = battle.AddHero(ECamp.EBlue, -25000, 0);
        Cores.Enter(new PortalAreaGameCore());
        hero.SetLogicPos(new SVector3(-20000, 0, 0));
        // More than twice the patience needed.
        battle.Run(7000);
        Assert.Equal(-20000, hero.LogicPos.x);
    }
}
