/*
 * Checks how a battle is built from map elements, how its frames treat start and faults, and how
 * targets are chosen. Each test opens a SmallBattle, which fills SmallBattle.Scene, and then reads
 * the scene or the order of its signals. Because the scene is reached statically, a battle has to
 * be closed before the next one opens, which the using declarations see to.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class BattleSceneTests
{
    /// <summary>
    /// The order counts, since units get their ids in it. The numbers after the type are the
    /// element's id, its table row and its place along x and z.
    /// </summary>
    private static readonly ElementItemData[] _elements =
    [
        SmallBattle.Element(ETileType.EBase, 11, 5002, -20000, 0, ECamp.EBlue),
        SmallBattle.Element(ETileType.EBorn, 12, 1, -30000, 0, ECamp.EBlue),
        SmallBattle.Element(ETileType.EDefTower, 13, 5001, -10000, 0, ECamp.EBlue),
        SmallBattle.Element(ETileType.EWild, 14, 5005, 0, 20000),
        SmallBattle.Element(ETileType.EAtkTower, 15, 5003, 10000, 0, ECamp.ERed),
        SmallBattle.Element(ETileType.ENeutralGuard, 16, 5004, 0, 10000, ECamp.ERed),
        SmallBattle.Element(ETileType.EMachine, 17, 10, 0, 0),
    ];

    [Fact]
    public void TheWorldIsBuiltInTheOrderOfTheMapFileInEveryBattleAlike()
    {
        // Gives the machine one cell, which must appear in the battle map with the flag 1.
        _elements[^1].CellList = [new CellData { x = 39, z = 40 }];
        // The first battle runs for a second before the second is built, so an id counter or a
        // unit that outlived it would show in the second round.
        for (int battle = 0; battle < 2; battle++)
        {
            using SmallBattle small = new(_elements);
            Assert.Equal(1, NaturalEntity.Get().EntityId);
            // The natural entity has id 1, so the units count from 2. The birthplace and the
            // machine make no unit, the attack tower begins dead, and the guard is neutral
            // although its element says red.
            Assert.Equal(
                ["2 EBase EBlue", "3 ETower EBlue", "4 EWild ENeutral", "5 EAtkTower ERed dead", "6 EGuard ENeutral"],
                SmallBattle.Scene.AllEntitys.Select(unit => $"{unit.EntityId} {unit.UnitType} {unit.Camp}{(unit.IsDie ? " dead" : "")}"));
            Assert.Equal(12, SmallBattle.Scene.GetBattleCamp(ECamp.EBlue)!.BornArea!.Id);
            Assert.Null(SmallBattle.Scene.GetBattleCamp(ECamp.ENeutral));
            Assert.Empty(SmallBattle.Scene.GetAreasByType(EAreaType.EWildBorn));
            Assert.Equal(1, SmallBattle.Scene.BattleMap[39, 40]!.mFlagValue);
            small.Run(1000);
        }
    }

    [Fact]
    public void AFaultyElementIsNamedAndLeftOut()
    {
        using SmallBattle small = new(
            [SmallBattle.Element(ETileType.EDefTower, 1, 9999999, camp: ECamp.EBlue), _elements[0]], expectsErrors: true);
        // The faulty element stands first, so the one unit here is the base that came after it.
        Assert.Single(SmallBattle.Scene.AllEntitys);
        Assert.Contains("9999999", Assert.Single(small.Errors));
    }

    [Fact]
    public void TheGameStartsOnceBeforeAnybodyMovesInTheSecondFrame()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        List<string> order = [];
        SmallBattle.Scene.SignalSet.OnGameStartSignal.AddListener(() => order.Add($"start in {FrameSyncSys.instance.CurFrame}"));
        hero.SignalSet.OnMovingSignal.AddListener(_ => order.Add($"step in {FrameSyncSys.instance.CurFrame}"));
        hero.Move(0, 0);
        small.Run(150);
        // 150 ms are three frames, numbered from 0. The hero may walk before the game has started,
        // and in frame 1 the start is announced ahead of his step.
        Assert.Equal(["step in 0", "start in 1", "step in 1", "step in 2"], order);
    }

    [Fact]
    public void AFaultInOneUnitCostsNobodyElseTheFrame()
    {
        using SmallBattle small = new(expectsErrors: true);
        HeroEntity broken = small.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity next = small.AddHero(ECamp.EBlue, 3000, 0);
        BrokenState state = new();
        // BrokenState answers to BackHome, so the change to that type leads into it, and its
        // OnFrame throws in the single frame that is run.
        broken.UnitFsm.AddState(state);
        broken.ChangeState(state.StateType, true);
        next.Move(0, 0);
        small.Run(50);
        Assert.True(next.LogicPos.z > 0);
        Assert.Contains("broken on purpose", Assert.Single(small.Errors));
    }

    /// <summary>
    /// ENone accepts both sides and the asking hero himself. EOurAll includes him as well, while
    /// EOurUnit leaves him out, and the value 9 finds nobody. Only heroes are asked for, so the
    /// monster is in no answer.
    /// </summary>
    [Theory]
    [InlineData(ETargetType.ENone, "blue blue2 red")]
    [InlineData(ETargetType.ESelf, "blue")]
    [InlineData(ETargetType.EEnemyAll, "red")]
    [InlineData(ETargetType.EOurAll, "blue blue2")]
    [InlineData(ETargetType.EOurUnit, "blue2")]
    [InlineData((ETargetType)9, "")]
    public void TargetsAreFoundBySideAndKind(ETargetType type, string expected)
    {
        using SmallBattle small = new();
        Dictionary<BaseEntity, string> names = new()
        {
            [small.AddHero(ECamp.EBlue, 0, 0)] = "blue",
            [small.AddHero(ECamp.EBlue, 0, 0)] = "blue2",
            [small.AddHero(ECamp.ERed, 0, 0)] = "red",
            [small.AddMonster(EUnitType.EWild, ECamp.ENeutral, 0, 0, 5005)] = "monster",
        };
        BaseEntity asking = names.Keys.First();
        List<BaseEntity> found = SmallBattle.Scene.FindAllTargets(asking, type, (int)EUnitType.EHero);
        Assert.Equal(expected, string.Join(' ', found.Select(unit => names[unit])));
        // FindTarget has to give the first unit of the list, and null where the list is empty.
        Assert.Equal(found.FirstOrDefault(), SmallBattle.Scene.FindTarget(asking, type, (int)EUnitType.EHero));
    }

    private sealed class BrokenState : BaseFsmState
    {
        public override EFsmStateType StateType => EFsmStateType.BackHome;

        public override void OnFrame() => throw new InvalidOperationException("broken on purpose");
    }
}
