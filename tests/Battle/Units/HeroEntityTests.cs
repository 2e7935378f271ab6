/*
 * Checks what a hero gains and carries: experience and levels, props, areas and a pet. Each test
 * sets up a SmallBattle, moves or hurts units and compares signals and attributes. Expected
 * amounts are computed from the same tables that the game reads, so new table values don't break
 * the tests as long as the rules stay. SetLogicPos also triggers what lies at the new place, which
 * is how props are picked up and areas entered.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class HeroEntityTests
{
    [Fact]
    public void ExperienceRaisesEveryLevelOnItsWayAndTheLastOneStays()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        List<Foundation.Heroupgrade> table = TableBattleTool.GetHeroUpgradeExTable();
        List<int> levels = [];
        (int, int) bar = default;
        hero.SignalSet.OnLevelUpSignal.AddListener((_, level) => levels.Add(level));
        hero.SignalSet.OnUpdateExp2Signal.AddListener((exp, span) => bar = (exp, span));

        // The table holds total experience, and row 3 is the threshold of level 4. One write
        // passes three thresholds, and each level must be announced by itself.
        hero.UnitAttr.SetValue(EAttrType.Exp, table[3].Experience + 7);
        Assert.Equal([2, 3, 4], levels);
        // The bar counts from the threshold just passed: 7 points towards the distance between
        // rows 3 and 4.
        Assert.Equal((7, table[4].Experience - table[3].Experience), bar);

        hero.UnitAttr.SetValue(EAttrType.Exp, int.MaxValue);
        // The last level has no next threshold, so experience stops at the last row's total, and
        // the bar shows that total on both sides.
        Assert.Equal((table[^1].Experience, table[^1].Experience), bar);
        Assert.Equal(table[^1].Level, hero.UnitAttr.GetValue(EAttrType.Level));
    }

    [Fact]
    public void AMonstersExperienceIsSharedAmongTheHeroesNearIt()
    {
        using SmallBattle small = new();
        HeroEntity killer = small.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity ally = small.AddHero(ECamp.EBlue, 2000, 0);
        // Too far away to take part: he gets nothing and must not count as an ally when the row of
        // shares is chosen.
        HeroEntity far = small.AddHero(ECamp.EBlue, 35000, 0);
        HeroEntity enemy = small.AddHero(ECamp.ERed, 0, 5000);
        BaseEntity monster = small.AddMonster(EUnitType.EWild, ECamp.ENeutral, 0, 2000, 5005);
        // The row depends on who is near: besides the killer there are one ally and one enemy.
        Foundation.Experienceallocation share = TableBattleTool.GetExperienceAllocationTable()
            .Find(row => row.ExperienceAny == "Monster" && row.CostarQuantity == 1 && row.EnemyQuantity == 1)!;
        int exp = monster.UnitAttr.GetValue(EAttrType.KilledExp);

        SmallBattle.Hurt(killer, monster, int.MaxValue);
        // If these were 0, the comparison below would hold even when nothing is paid.
        Assert.True(exp > 0 && share.CostarExp > 0);
        // Shares are thousandths, rounded down: a share of 600 in 55 experience pays 33.
        Assert.Equal(
            [share.ProtagonistExp * exp / 1000, share.CostarExp * exp / 1000, 0, share.EnemyExp * exp / 1000],
            new[] { killer, ally, far, enemy }.Select(hero => hero.UnitAttr.GetValue(EAttrType.Exp)));
    }

    [Fact]
    public void AKillOfAHeroPaysEvenADeadKillerAndCountsForTurretAndTotem()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity victim = small.AddHero(ECamp.ERed, 30000, 0);
        ArtificialGunEntity gun = (ArtificialGunEntity)small.Add(EUnitType.EArtificialGun, ECamp.EBlue, 0, 0, new AttrData { Hp = 10000 });
        gun.SetHeroMaster(hero);
        // Keeps the hero dead, so the payment reaches a dead master for what his gun did, 30000
        // away from him.
        hero.SetHasAutoRevive(false);
        hero.Die(null);

        SmallBattle.Hurt(gun, victim, int.MaxValue);
        // The victim has level 1, hence the first row. A missing row for equal levels or for a
        // kill without allies counts as 1000, the full amount.
        int base1 = TableBattleTool.GetExpKillPeopleTable()[0].ExpKillPeople;
        int percent = TableBattleTool.GetExperienceLevelTable().Find(row => row.LevelDifference == 0)?.ExpPercent ?? 1000;
        int own = TableBattleTool.GetExperienceAllocationTable()
            .Find(row => row.ExperienceAny == "Enemy" && row.CostarQuantity == 0)?.ProtagonistExp ?? 1000;
        // Each division rounds down before the next factor, so the order matters: 55 at 1000 and
        // then 900 thousandths gives 55, then 49.
        Assert.Equal(base1 * percent / 1000 * own / 1000, hero.UnitAttr.GetValue(EAttrType.Exp));
    }

    [Fact]
    public void AHeroCarriesOnePropAndLosesItWithHisLife()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        // The places test a reach of 2000. The first prop is within it from 0; the second is 2100
        // away from 1900 and is left, but exactly 2000 away from 2000 and is taken.
        BattleProp first = AddProp(1900), second = AddProp(4000);

        hero.SetLogicPos(SVector3.zero);
        Assert.Same(first, hero.PlayerProp);
        hero.SetLogicPos(new SVector3(1900, 0, 0));
        Assert.Same(first, hero.PlayerProp);
        hero.SetLogicPos(new SVector3(2000, 0, 0));
        Assert.Same(second, hero.PlayerProp);
        // The new prop replaces the old one, which is used up and not put back on the ground.
        Assert.True(first.IsUsed);

        // If he returned, he could pick the prop up again before its time is over.
        hero.SetHasAutoRevive(false);
        hero.Die(null);
        // The prop falls where he died and lies there for 15000 ms, which the two runs below reach
        // to the last frame.
        Assert.Equal((false, hero.LogicPos), (hero.CanUseProp(), second.LogicPos));
        small.Run(14950);
        Assert.False(second.IsUsed);
        small.Run(50);
        Assert.True(second.IsUsed);
    }

    [Fact]
    public void UsingAPropGivesItsBuff()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        BattleProp prop = AddProp(0);
        hero.SetLogicPos(SVector3.zero);
        List<int> buffs = [];
        hero.SignalSet.OnAddBuffSignal.AddListener(buff => buffs.Add(buff.BuffId));
        // Without the ability the order does nothing, and the prop stays with him for the next
        // try.
        hero.UnitState.SetState(EUnitState.EUsePropAbility, false);
        hero.UseProp();
        Assert.Empty(buffs);
        hero.UnitState.SetState(EUnitState.EUsePropAbility, true);
        hero.UseProp();
        hero.UseProp();
        // Only the first buff is compared, as it may bring others with it. The second UseProp
        // finds no prop and must do no harm.
        Assert.Equal(prop.BuffId, buffs[0]);
        Assert.False(hero.CanUseProp());
    }

    [Fact]
    public void AreasAreLeftBeforeNewOnesAreEntered()
    {
        using SmallBattle small = new(
        [
            SmallBattle.Element(ETileType.EGrass, 1, 0, -3000),
            SmallBattle.Element(ETileType.EGrass, 2, 0, 0),
            SmallBattle.Element(ETileType.EGrass, 3, 0, 1000),
        ]);
        HeroEntity hero = small.AddHero(ECamp.EBlue, -9000, 0);
        List<string> order = [];
        hero.SignalSet.OnEnterAreaSignal.AddListener(area => order.Add($"in {area.Id}"));
        hero.SignalSet.OnLeaveAreaSignal.AddListener(area => order.Add($"out {area.Id}"));
        foreach (int x in new[] { -3000, -1500, 1500, 3001 }) hero.SetLogicPos(new SVector3(x, 0, 0));
        // -1500 lies in both the first and the second area. The step to 1500 leaves the first
        // before it enters the third, and 3001 is outside both that remain.
        Assert.Equal(["in 1", "in 2", "out 1", "in 3", "out 2", "out 3"], order);
    }

    [Fact]
    public void APetBringsItsSkillEvenWithoutAModel()
    {
        using SmallBattle small = new(expectsErrors: true);
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        hero.SetPetAvatar(new PetAvatar(TableBattleTool.GetPetDataById(1001)!, Stage.Art.CreatePetView(101), petLevel: 3));
        // The art can't make this pet's view, but the failure arrives as one logged error and not
        // as an exception, so the hero still gets the pet and its skill in slot 2.
        Assert.Contains("CreatePetView", Assert.Single(small.Errors));
        Assert.Equal(ESkillClassify.EPetSkill, hero.UnitSkill.GetSkill(2)!.SkillClassify);
    }

    /// <summary>
    /// Puts a prop of table row 1 on the x axis. It gets its row and place before it joins the
    /// scene, so the scene never holds an unfinished one.
    /// </summary>
    private static BattleProp AddProp(int x)
    {
        BattleProp prop = new();
        prop.Init(TableBattleTool.GetPropDataById(1)!);
        prop.SetPos(new SVector3(x, 0, 0));
        SmallBattle.Scene.AddProp(prop);
        return prop;
    }
}
