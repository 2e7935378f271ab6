/*
 * Checks the rules by which a unit's attributes are stored, bounded and derived. Most tests use
 * the unit from MakeUnit, whose round numbers are the base of the expected values; heroes take
 * theirs from the tables. A write can pass through a hook, be bounded and change other attributes,
 * and a read can pass through a hook of its own.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class UnitAttrTests
{
    /// <summary>
    /// The unit's health limit is 1000000, hence the first row. Health and its limit also come down
    /// to a multiple of 8: 12345 gives 12344 and 5007 gives 5000. Move speed stays within 500 and
    /// 8000, attack speed within 100 and 3000, while Damage keeps its negative value.
    /// </summary>
    [Theory]
    [InlineData(EAttrType.Hp, 99999999, 1000000)]
    [InlineData(EAttrType.Hp, -5, 0)]
    [InlineData(EAttrType.Hp, 12345, 12344)]
    [InlineData(EAttrType.HpLimit, 5007, 5000)]
    [InlineData(EAttrType.AtkPhysic, 0, 1000)]
    [InlineData(EAttrType.DefPhysic, 5000, 800)]
    [InlineData(EAttrType.DefMagic, -10, 0)]
    [InlineData(EAttrType.MoveSpeed, 100000, 8000)]
    [InlineData(EAttrType.MoveSpeed, 0, 500)]
    [InlineData(EAttrType.AtkSpeed, 100000, 3000)]
    [InlineData(EAttrType.AtkSpeed, -200, 100)]
    [InlineData(EAttrType.Damage, -200, -200)]
    public void WritesAreBounded(EAttrType key, int written, int expected)
    {
        using SmallBattle small = new();
        UnitAttr attr = MakeUnit(small).UnitAttr;
        attr.SetValue(key, written);
        Assert.Equal(expected, attr.GetValue(key));
    }

    [Fact]
    public void ADerivedAttributeFollowsItsPartsAndHealthFollowsItsLimit()
    {
        using SmallBattle small = new();
        BaseEntity unit = MakeUnit(small);
        List<string> changes = [];
        unit.SignalSet.OnHpChangeSignal.AddListener((old, now) => changes.Add($"{old} {now}"));

        // Ratios count in thousandths: 1000000 × 1.5 + 800 = 1500800, and with a ratio of -500 it
        // is 1000000 × 0.5 + 800 = 500800. The unit is at full health, so its health moves along
        // with the limit each time.
        unit.UnitAttr.SetValue(EAttrType.HpLimitRatio, 500);
        unit.UnitAttr.SetValue(EAttrType.HpLimitAdd, 800);
        // Writing the same value again changes nothing, so the list has three entries for four
        // writes.
        unit.UnitAttr.SetValue(EAttrType.HpLimitAdd, 800);
        Assert.Equal(1500800, unit.UnitAttr.GetValue(EAttrType.HpLimit));
        unit.UnitAttr.SetValue(EAttrType.HpLimitRatio, -500);
        Assert.Equal(["1000000 1500000", "1500000 1500800", "1500800 500800"], changes);

        // The result is 2000000000 × 10 / 1000 = 20000000. The product before the division exceeds
        // an int, so this guards against overflow.
        unit.UnitAttr.SetValue(EAttrType.AtkPhysicBase, 2000000000);
        unit.UnitAttr.SetValue(EAttrType.AtkPhysicRatio, -990);
        Assert.Equal(20000000, unit.UnitAttr.GetValue(EAttrType.AtkPhysic));
    }

    [Fact]
    public void ALevelGivesADeadHeroNoHealthUntilHeReturns()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        SmallBattle.Hurt(small.AddDummy(ECamp.ERed, 0, 0), hero, 99999999);
        // The level rises while the hero is dead. It must not lift his health above 0, yet after
        // Revive he has the full limit.
        hero.UnitAttr.SetValue(EAttrType.Level, 5);
        Assert.Equal((true, 0), (hero.IsDie, hero.Get(EAttrType.Hp)));
        hero.Revive();
        Assert.Equal(hero.Get(EAttrType.HpLimit), hero.Get(EAttrType.Hp));
    }

    [Fact]
    public void HooksRewriteWhatIsReadAndWritten()
    {
        using SmallBattle small = new();
        BaseEntity unit = MakeUnit(small);
        // The hooks see each attribute, so they add 0 or multiply by 1 for others than Exp. The
        // write stores 4 + 1 = 5, the read gives 5 × 10 = 50, and GetStored goes past the read
        // hook.
        unit.SignalSet.OnPreSetAttrSignal.AddListener(write => write.Value += write.AttrType == EAttrType.Exp ? 1 : 0);
        unit.SignalSet.OnPreGetAttrSignal.AddListener(read => read.Value *= read.AttrType == EAttrType.Exp ? 10 : 1);
        unit.UnitAttr.SetValue(EAttrType.Exp, 4);
        Assert.Equal(50, unit.UnitAttr.GetValue(EAttrType.Exp));
        Assert.Equal(5, unit.UnitAttr.GetStored(EAttrType.Exp));
    }

    [Fact]
    public void AMonsterGrowsByItsRowAndAHeroByHisTable()
    {
        using SmallBattle small = new();
        BaseEntity unit = MakeUnit(small);
        unit.UnitAttr.SetValue(EAttrType.Level, 3);
        // Level 3 is two steps above the first: 1000000 + 2 × 100000 of health and 50 + 2 × 10 of
        // experience for the kill.
        Assert.Equal(1200000, unit.UnitAttr.GetValue(EAttrType.HpLimitBase));
        Assert.Equal(70, unit.UnitAttr.GetValue(EAttrType.KilledExp));

        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        // Set before the level, so that the 8000 comes on top of the row's health when the level
        // writes the base.
        hero.UnitAttr.SetValue(EAttrType.HpLimitUp, 8000);
        hero.UnitAttr.SetValue(EAttrType.Level, 5);
        Foundation.Heroattribute row = TableBattleTool.GetHeroAttribute(1001, 5)!;
        Assert.Equal(row.Hp + 8000, hero.UnitAttr.GetValue(EAttrType.HpLimitBase));
        Assert.Equal(row.Speed, hero.UnitAttr.GetValue(EAttrType.MoveSpeed));
    }

    [Fact]
    public void AnUnknownKeyIsReportedAndReadsZero()
    {
        using SmallBattle small = new(expectsErrors: true);
        UnitAttr attr = MakeUnit(small).UnitAttr;
        attr.SetValue(1004, 5);
        Assert.Equal(0, attr.GetValue(1004));
        // One line comes from the write and one from the read.
        Assert.Equal(2, small.Errors.Count);
    }

    /// <summary>
    /// The tests above count on these numbers; changing Hp, BattleHpUp, KilledExp or
    /// BattleKilledExUp changes what they have to expect.
    /// </summary>
    private static BaseEntity MakeUnit(SmallBattle small) => small.Add(EUnitType.EWild, ECamp.ENeutral, 0, 0, new AttrData
    {
        Hp = 1000000, BattleHpUp = 100000, Attack = 50000, MoveSpeed = 3000, KilledExp = 50, BattleKilledExUp = 10,
    });
}
