/*
 * Checks who picks up a blueprint from its spot, how long he must stand there and when new ones
 * are laid out. The tests build a SmallBattle first, because the scene and the frame clock are
 * reached through statics, then move heroes with SetLogicPos and let simulated time run. Only the
 * test of the waves enters PaperGameCore; the others drive a single spot through OpenSpot.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

public class BlueprintTests
{
    private static readonly SVector3 _spot = new(20000, 0, 0);
    private static readonly SVector3 _outside = new(0, 0, 0);

    [Fact]
    public void TheFirstOnTheSpotTakesItAndTheNextBeginsToWaitWhenHeIsFirst()
    {
        using SmallBattle battle = new([SmallBattle.Element(ETileType.EDrawingBorn, 1, 0, _spot.x)]);
        HeroEntity first = battle.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity second = battle.AddHero(ECamp.ERed, 0, 0);
        AreaPaperPaper spot = OpenSpot();

        spot.AddPaper(NewPaper(2));
        first.SetLogicPos(_spot);
        second.SetLogicPos(_spot);
        battle.Run(2000);
        first.SetLogicPos(_outside);
        // The two seconds spent behind the first count for nothing: the second needs the full 3000
        // ms from the moment the spot is free, not the 1000 that would be left.
        Assert.Equal(3000, battle.RunUntil(() => !spot.HasPaper()));
        Assert.Equal([2], second.GetPaperList());
        Assert.Empty(first.GetPaperList());
    }

    [Fact]
    public void TheFallenLeaveItToWhoeverStillStands()
    {
        using SmallBattle battle = new([SmallBattle.Element(ETileType.EDrawingBorn, 1, 0, _spot.x)]);
        HeroEntity fallen = battle.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity rival = battle.AddHero(ECamp.ERed, 0, 0);
        AreaPaperPaper spot = OpenSpot();
        fallen.SetLogicPos(_spot);
        rival.SetLogicPos(_spot);
        spot.AddPaper(NewPaper(2));
        battle.Run(1000);
        fallen.Die(null);
        battle.RunUntil(() => !spot.HasPaper());
        Assert.Equal([2], rival.GetPaperList());
    }

    [Fact]
    public void TheyComeInTimeAndTheNextOnesWhenAllAreTaken()
    {
        using SmallBattle battle = new(Enumerable.Range(1, 3).Select(i => SmallBattle.Element(ETileType.EDrawingBorn, i, 0, i * 5000)));
        PaperGameCore core = Cores.Enter(new PaperGameCore());
        int Lying() => core.GetAllAreaPaperPapers.Count(spot => spot.HasPaper());
        Assert.Equal(30000, battle.RunUntil(() => Lying() > 0));
        Assert.Equal(2, Lying());

        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        foreach (AreaPaperPaper spot in core.GetAllAreaPaperPapers.FindAll(spot => spot.HasPaper()))
        {
            hero.SetLogicPos(spot.Area.LogicPos);
            // 3000 ms for the taking and one frame of 50 ms to spare.
            battle.Run(3050);
            hero.SetLogicPos(_outside);
        }

        Assert.Equal(2, hero.GetPaperList().Count);
        battle.RunUntil(() => Lying() > 0);
        // Counted from the start of the battle: 45000 ms after the first wave at 30000, although
        // the last paper was taken by about 36100 (30000 + 2 * 3050).
        Assert.Equal(75000, FrameSyncSys.time);
        Assert.InRange(Lying(), 1, 2);
    }

    [Fact]
    public void WhoHoldsThreeDoesNotQueue()
    {
        using SmallBattle battle = new([SmallBattle.Element(ETileType.EDrawingBorn, 1, 0, _spot.x)]);
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        for (int i = 0; i < 3; i++) hero.AddPaperId(1);
        AreaPaperPaper spot = OpenSpot();
        spot.AddPaper(NewPaper(2));
        hero.SetLogicPos(_spot);
        // Longer than the 3000 ms that are enough for a hero with room, so a paper still lying
        // there was refused and is not merely pending.
        battle.Run(5000);
        Assert.True(spot.HasPaper());
    }

    private static AreaPaperPaper OpenSpot()
    {
        AreaPaperPaper spot = new((AreaPaper)SmallBattle.Scene.GetAreaById(1)!);
        FrameSyncSys.instance.OnFrameSyncUpdate += spot.OnLogicFrame;
        return spot;
    }

    private static BattlePaper NewPaper(int id) => new(new Skillpagoda { Id = id }, _spot);
}
