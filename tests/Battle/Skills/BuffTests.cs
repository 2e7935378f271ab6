/*
 * Checks the rules by which a unit takes, holds and loses buffs: stacking within a group, levels,
 * running time, slot order, end conditions and faulty rows. Rows come from Trial.Buff or, for
 * buffs that share a group, from Grouped; Give returns the new buff, or null when it is refused.
 * battle.Run advances the time in passes of 50 ms, and buffs run out during these. Each test has a
 * SmallBattle of its own.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

public class BuffTests
{
    /// <summary>
    /// Shared by all names but C, which gets the next id, so a group can hold both equal and
    /// different ids.
    /// </summary>
    private const int SameId = 8000106;

    /// <summary>A unit holds two buffs of a group, the first with 4000 ms left; a third comes for 3000 ms.</summary>
    [Theory]
    [InlineData(0, 1, "A4000 B1000")]
    [InlineData(1, 1, "C3000 x1")]
    [InlineData(1, 2, "C3000 x2")]
    [InlineData(2, 2, "C4000 x2")]
    [InlineData(3, 2, "A4000 B1000 C3000 x2")]
    [InlineData(4, 1, "C3000 x1")]
    [InlineData(5, 1, "A4000 B1000")]
    [InlineData(7, 2, "A4000 B1000 C3000 x1")]
    public void TheNewBuffOfAGroupMeetsThoseItHolds(int stackType, int maxStack, string expected)
    {
        using SmallBattle battle = new();
        BaseEntity unit = battle.AddDummy(ECamp.EBlue, 0, 0);
        // ESplitAB lets the two stand side by side although they share group and id.
        unit.Give(Grouped("A", 4000, EBuffStackType.ESplitAB));
        unit.Give(Grouped("B", 1000, EBuffStackType.ESplitAB));

        Buffinfo row = Grouped("C", 3000, (EBuffStackType)stackType);
        row.BuffMaxStack = maxStack;
        BaseBuff? given = unit.Give(row);
        // Name and time run together, as in A4000. A refused buff leaves only the list of those
        // held; an accepted one adds its stack, as in C3000 x2.
        string held = string.Join(" ", unit.UnitBuff.GetBuffList(EBuffType.EImmune).Select(buff => buff.BuffInfo.sss1 + buff.BuffTime));
        Assert.Equal(expected, given is null ? held : $"{held} x{given.BuffStack}");
        // With stack type 2 the longer time of A, 4000, is written into the row itself, not only
        // into the buff.
        Assert.Equal(stackType == 2 ? 4000 : 3000, row.BuffTime);
    }

    [Fact]
    public void OnlyAStrongerBuffReplacesTheSameOne()
    {
        using SmallBattle battle = new();
        BaseEntity unit = battle.AddDummy(ECamp.EBlue, 0, 0);
        Buffinfo row = Grouped("A", 3000, EBuffStackType.EEffectMaxAndTimeA);
        Assert.NotNull(unit.Give(row));
        // The same level isn't stronger, so the second one is refused.
        Assert.Null(unit.Give(row));
        // The level is raised on a clone, so that the row given before keeps its own.
        row = row.Clone();
        row.BuffLevel = 2;
        Assert.Equal(2, unit.Give(row)!.BuffLevel);

        Buffinfo safe = Trial.Buff(EBuffType.EInvincible);
        safe.BuffStackType = (int)EBuffStackType.EEffectMaxAndTimeA;
        unit.Give(safe);
        safe = safe.Clone();
        // A different id doesn't help: the second EInvincible is refused while the first is held.
        safe.Id++;
        Assert.Null(unit.Give(safe));
    }

    /// <summary>
    /// Growth counts from level 1, so level 3 adds two steps: 2000 + 2 * 500 = 3000 and 100 + 2 *
    /// 20 = 140. Levels 1 and 0 add nothing. A time of -1 becomes int.MaxValue and 0 stays 0,
    /// though the arguments still grow.
    /// </summary>
    [Theory]
    [InlineData(3, 2000, 3000, 140)]
    [InlineData(1, 2000, 2000, 100)]
    [InlineData(0, 2000, 2000, 100)]
    [InlineData(3, -1, int.MaxValue, 140)]
    [InlineData(3, 0, 0, 140)]
    public void TheLevelScalesArgumentsAndTime(int level, int time, int expectedTime, int expectedArgument)
    {
        using SmallBattle battle = new();
        BaseEntity unit = battle.AddDummy(ECamp.EBlue, 0, 0);
        Buffinfo row = Trial.Buff(EBuffType.E115, time, 100, 5);
        row.AddBuffArgs = [20, 0];
        row.AddBuffTime = 500;
        row.BuffLevel = level;
        BaseBuff buff = unit.Give(row)!;
        Assert.Equal((expectedTime, expectedArgument, 5), (buff.BuffTime, buff.Args[0], buff.Args[1]));
    }

    [Fact]
    public void ABuffOfOneSecondEndsInTheTwentiethPass()
    {
        using SmallBattle battle = new();
        BaseEntity unit = battle.AddDummy(ECamp.EBlue, 0, 0);
        List<string> order = [];
        BaseBuff buff = unit.Give(Trial.Buff(EBuffType.EVertigo, 1000))!;
        // The three listeners write into one list, so it shows their order as well as the moment.
        buff.SignalSet.OnBuffEndSignal.AddListener(() => order.Add($"end {FrameSyncSys.time}"));
        buff.SignalSet.OnBuffEnd2Signal.AddListener(ended => order.Add($"end2 {ended.Uid}"));
        unit.SignalSet.OnRemoveBuffSignal.AddListener(_ => order.Add("removed"));
        Assert.False(unit.UnitState.GetState(EUnitState.ESkillAbility));
        // 19 passes of 50 ms: the buff must still be there, and the next pass ends it.
        battle.Run(950);
        Assert.Empty(order);
        battle.Run(50);
        Assert.Equal(["end 1000", $"end2 {buff.Uid}", "removed"], order);
        Assert.True(unit.UnitState.GetState(EUnitState.ESkillAbility));
    }

    [Fact]
    public void BuffsRunInSlotOrder()
    {
        using SmallBattle battle = new();
        BaseEntity unit = battle.AddDummy(ECamp.EBlue, 0, 0);
        BaseBuff[] first = [.. "ABC".Select(name => unit.Give(Grouped(name.ToString(), -1, EBuffStackType.ESplitAB))!)];
        // Frees the middle slot, which D then takes; that is why D comes before C though it was
        // given later.
        first[1].RemoveSelf();
        BaseBuff fourth = unit.Give(Grouped("D", -1, EBuffStackType.ESplitAB))!;
        Assert.Equal(["A", "D", "C"], unit.UnitBuff.GetBuffList(EBuffGain.EReduction).Select(buff => buff.BuffInfo.sss1));
        // Removing the same buff a second time must not hit D, which now sits in its slot.
        first[1].RemoveSelf();
        Assert.False(fourth.IsEnd);
    }

    [Theory]
    [InlineData(EBuffEndCondition.EMove, "move")]
    [InlineData(EBuffEndCondition.EUseSkill, "skill")]
    [InlineData(EBuffEndCondition.EUseNormalSkill, "attack")]
    [InlineData(EBuffEndCondition.EBeHurt, "be hurt")]
    [InlineData(EBuffEndCondition.EHitTarget, "hurt")]
    [InlineData(EBuffEndCondition.EKillOne, "kill")]
    [InlineData(EBuffEndCondition.EBeKilled, "die")]
    public void AnEndConditionEndsItBeforeItsTime(EBuffEndCondition condition, string ending)
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        BaseEntity other = battle.AddDummy(ECamp.ERed, 1000, 0);
        Buffinfo row = Trial.Buff(EBuffType.EImmune);
        row.EndConditions = [(int)condition];
        BaseBuff buff = hero.Give(row)!;
        // The deeds come in a fixed order up to the one that should end the buff. For "be hurt"
        // the hero first moves, casts and attacks, and the buff must outlast all three. Being
        // actions, they happen only when their turn comes; death is last because nothing could
        // follow it.
        foreach ((string name, Action happen) in new (string, Action)[]
                 {
                     ("move", () => hero.UnitMove.Move(new SVector3(0, 0, 100), 3000, true, EMoveType.ENormal)),
                     ("skill", () => hero.Learn(4, _ => { }).CastSkill(0, 0)),
                     ("attack", () => hero.UnitSkill.GetSkill(0)!.CastSkill(0, 0)),
                     ("be hurt", () => SmallBattle.Hurt(other, hero, 8000)),
                     ("hurt", () => SmallBattle.Hurt(hero, other, 8000)),
                     ("kill", () => SmallBattle.Hurt(hero, battle.AddDummy(ECamp.ERed, 0, 0), 99999999)),
                     ("die", () => hero.Die(null)),
                 })
        {
            Assert.False(buff.IsEnd, "ended before " + name);
            happen();
            if (name == ending) break;
        }

        Assert.True(buff.IsEnd);
    }

    [Fact]
    public void AFaultyRowIsNamedAndGivesNothing()
    {
        using SmallBattle battle = new(expectsErrors: true);
        BaseEntity unit = battle.AddDummy(ECamp.EBlue, 0, 0);
        // Four arguments, where the other rows of this kind have five.
        Assert.Null(unit.Give(Trial.Buff(EBuffType.EChangeAttr, 1000, 1, 2, 3, 4)));
        Assert.Null(unit.Give(Trial.Buff((EBuffType)999)));
        Assert.Null(BuffManager.instance.AddBuff(unit, unit, 999999999));
        Assert.Equal(0, unit.UnitBuff.Count);
        // Each of the three faults must be named in some line of the errors, in any order.
        Assert.All(["5]个", "[999]", "999999999"], part => Assert.Contains(battle.Errors, line => line.Contains(part)));
    }

    private static Buffinfo Grouped(string name, int time, EBuffStackType stackType)
    {
        Buffinfo row = Trial.Buff(EBuffType.EImmune, time);
        row.Id = name == "C" ? SameId + 1 : SameId;
        row.sss1 = name;
        row.GroupId = 5;
        row.BuffStackType = (int)stackType;
        return row;
    }
}
