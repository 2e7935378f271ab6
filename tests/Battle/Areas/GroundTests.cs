/*
 * Checks the areas that act on whoever enters them or on the map itself: traps, fountains, items,
 * air walls, born areas and bushes. Each test places its areas when it builds the SmallBattle and
 * steps heroes in and out with SetLogicPos. Effects that need time are measured by running frames;
 * the others must show at once, without one.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class GroundTests
{
    private static readonly SVector3 _inside = new(20000, 0, 0);

    /// <summary>First after half a second of staying, then every second.</summary>
    [Fact]
    public void ATrapHurtsWhoStays()
    {
        using SmallBattle battle = new([SmallBattle.Element(ETileType.ESpikeTrap, 1, 30, _inside.x)]);
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        List<int> hurtAt = [];
        hero.SignalSet.OnHpChangeSignal.AddListener((_, _) => hurtAt.Add(FrameSyncSys.time));
        battle.Run(800);
        hero.SetLogicPos(_inside);
        battle.Run(3500);
        // The hits fall on whole seconds of battle time. He enters at 800, so at 1000 he has
        // stayed for only 200 ms and is spared; the first hit comes at 2000, and the run ends at
        // 4300.
        Assert.Equal([2000, 3000, 4000], hurtAt);
    }

    [Theory]
    [InlineData(ECamp.EBlue, 1)]
    [InlineData(ECamp.ERed, -1)]
    public void AFountainHealsItsOwnAndHurtsTheOthers(ECamp camp, int sign)
    {
        using SmallBattle battle = new([SmallBattle.Element(ETileType.EBorn, 1, 1, _inside.x, 0, ECamp.EBlue)]);
        HeroEntity hero = battle.AddHero(camp, 0, 0);
        // Half health leaves room both ways: at the limit, healing would not show.
        hero.UnitAttr.SetValue(EAttrType.Hp, hero.UnitAttr.GetValue(EAttrType.HpLimit) / 2);
        int before = hero.UnitAttr.GetValue(EAttrType.Hp);
        hero.SetLogicPos(_inside);
        battle.Run(250);
        Assert.Equal(sign, Math.Sign(hero.UnitAttr.GetValue(EAttrType.Hp) - before));
    }

    /// <summary>20 s after the second frame, and 20 s after each that is taken.</summary>
    [Fact]
    public void ItemsComeOneAfterAnother()
    {
        using SmallBattle battle = new([SmallBattle.Element(ETileType.EProp, 1, 40, _inside.x)]);
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        battle.RunUntil(() => SmallBattle.Scene.AllProps.Count > 0);
        Assert.Equal(20100, FrameSyncSys.time);
        hero.SetLogicPos(_inside);
        // No frame runs after the step inside, so the move alone must leave him with something to
        // use.
        Assert.True(hero.CanUseProp());
        hero.SetLogicPos(new SVector3(0, 0, 0));
        // The first item must be gone by now, or this wait would end at 0. The tolerance is one
        // frame.
        Assert.Equal(20000, battle.RunUntil(() => SmallBattle.Scene.AllProps.Count > 0), 50.0);
    }

    [Fact]
    public void AnAirWallClosesItsCellsWhileItStands()
    {
        ElementItemData wall = SmallBattle.Element(ETileType.EAirWall, 1, 0);
        // The second cell lies far off and is never looked at; the wall only has to open and close
        // without failing over it.
        wall.CellList = [new CellData { x = 10, z = 12 }, new CellData { x = 500, z = 500 }];
        using SmallBattle battle = new([wall]);
        Cell cell = SmallBattle.Scene.BattleMap[10, 12]!;
        Assert.True(cell.IsObstacle());
        SmallBattle.Scene.GetAreaById(1)!.SetEnable(false);
        Assert.False(cell.IsObstacle());
    }

    [Fact]
    public void SeatsLieAroundTheMiddleOfTheBornArea()
    {
        using SmallBattle battle = new([SmallBattle.Element(ETileType.EBorn, 1, 1, _inside.x, 0, ECamp.ERed)]);
        AreaBorn born = SmallBattle.Scene.GetBattleCamp(ECamp.ERed)!.BornArea!;
        // Only x is compared: seat 0 is in the middle, seats 1 and 2 lie 3000 to either side, and
        // seats 3 and 4 repeat the x of 0 and 1.
        Assert.Equal([20000, 17000, 23000, 20000, 17000], Enumerable.Range(0, 5).Select(seat => born.GetBornPos(seat).x));
    }

    [Fact]
    public void ABushHidesUntilSomebodyOfTheOtherSideEntersIt()
    {
        using SmallBattle battle = new([SmallBattle.Element(ETileType.EGrass, 1, 0, _inside.x), SmallBattle.Element(ETileType.EGrass, 2, 0)]);
        HeroEntity hidden = battle.AddHero(ECamp.EBlue, -10000, 0);
        HeroEntity hunter = battle.AddHero(ECamp.ERed, -12000, 0);
        FieldViewGameCore sight = Cores.Enter(new FieldViewGameCore());
        bool IsSeen() => sight.IsExposeCampTarget(ECamp.ERed, hidden);

        Assert.True(IsSeen());
        hidden.SetLogicPos(_inside);
        // This is the other bush: standing in one does not help to see into another.
        hunter.SetLogicPos(new SVector3(0, 0, 0));
        Assert.False(IsSeen());
        // His own side sees him all the time.
        Assert.True(sight.IsExposeCampTarget(ECamp.EBlue, hidden));
        hunter.SetLogicPos(_inside);
        Assert.True(IsSeen());
        // Invisibility outweighs the hunter in the same bush.
        hidden.SignalSet.OnEnterInvisibleSignal.Dispatch(hidden);
        Assert.False(IsSeen());
    }
}
