/*
 * Checks how bases, towers, guards and turrets pick their targets, take damage and change with the
 * time of the battle. Each test sets up its own SmallBattle, places units by table row or by hand,
 * then hurts or moves them and runs frames. Hurt and SetLogicPos are called between frames, while
 * a change of target is awaited through Run or RunUntil. Positions are in thousandths of a map
 * cell.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class StructureTests
{
    [Fact]
    public void ABaseIsSafeUntilTheFirstOfItsTowersFalls()
    {
        using SmallBattle small = new();
        BaseEntity mainBase = small.AddMonster(EUnitType.EBase, ECamp.EBlue, -20000, 0, 5002);
        BaseEntity tower = small.AddMonster(EUnitType.ETower, ECamp.EBlue, 0, 0, 5001);
        small.AddMonster(EUnitType.ETower, ECamp.EBlue, 0, 20000, 5001);
        HeroEntity enemy = small.AddHero(ECamp.ERed, 30000, 0);
        ECamp lost = ECamp.ENone;
        SmallBattle.Scene.GetBattleCamp(ECamp.EBlue)!.SignalSet.OnMainBaseEntityDieSignal.AddListener(camp => lost = camp);

        // The base is struck once before any frame has run and once after the first, as its
        // protection has to hold in both cases. Hurt negates the damage, and int.MaxValue can be
        // negated without overflow.
        SmallBattle.Hurt(enemy, mainBase, int.MaxValue);
        small.Run(50);
        SmallBattle.Hurt(enemy, mainBase, int.MaxValue);
        Assert.False(mainBase.IsDie);
        // No frame runs between these two blows, so the fall of the tower has to open the base at
        // once. The second tower still stands.
        SmallBattle.Hurt(enemy, tower, int.MaxValue);
        SmallBattle.Hurt(enemy, mainBase, int.MaxValue);
        Assert.Equal((true, ECamp.EBlue), (mainBase.IsDie, lost));
    }

    [Fact]
    public void ATowerShootsWhoComesNearAndTurnsOnWhoHurtsItsHeroes()
    {
        using SmallBattle small = new();
        BaseEntity tower = small.AddMonster(EUnitType.ETower, ECamp.EBlue, 0, 0, 5001);
        HeroEntity own = small.AddHero(ECamp.EBlue, -3000, 0);
        HeroEntity near = small.AddHero(ECamp.ERed, 3000, 0);
        HeroEntity bully = small.AddHero(ECamp.ERed, 5000, 0);
        // Waits for lost health and not just for a target, so a shot has really landed. Both
        // enemies are present, at 3000 and 5000, and the nearer one is chosen.
        small.RunUntil(() => near.UnitAttr.GetValue(EAttrType.Hp) < near.UnitAttr.GetValue(EAttrType.HpLimit), 3000);
        Assert.Same(near, tower.TargetEntity);

        SmallBattle.Hurt(bully, own, 8000);
        small.RunUntil(() => tower.TargetEntity == bully, 3000);
        // Both enemies have to leave. If near stayed at 3000, the tower would have somebody to aim
        // at and its target would not become null.
        bully.SetLogicPos(new SVector3(30000, 0, 0));
        near.SetLogicPos(new SVector3(30000, 0, 0));
        small.RunUntil(() => tower.TargetEntity is null, 3000);

        near.SetLogicPos(new SVector3(3000, 0, 0));
        // RunUntil counts whole frames of 50 ms, so 550 means that the tower takes the newcomer in
        // the eleventh frame.
        Assert.Equal(550, small.RunUntil(() => tower.TargetEntity == near));
    }

    [Fact]
    public void AGuardFightsBackAndCalmsDown()
    {
        using SmallBattle small = new();
        BaseEntity guard = small.AddMonster(EUnitType.EGuard, ECamp.ENeutral, 0, 0, 5004);
        HeroEntity hero = small.AddHero(ECamp.EBlue, 3000, 0);
        // The guard dies and returns with the hero only 3000 away. His full health afterwards
        // shows that neither event makes it start a fight.
        guard.Die(null);
        small.Run(5000);
        guard.Revive();
        small.Run(5000);
        Assert.Equal(hero.UnitAttr.GetValue(EAttrType.HpLimit), hero.UnitAttr.GetValue(EAttrType.Hp));

        SmallBattle.Hurt(hero, guard, 8000);
        small.RunUntil(() => hero.UnitAttr.GetValue(EAttrType.Hp) < hero.UnitAttr.GetValue(EAttrType.HpLimit), 3000);
        hero.SetLogicPos(new SVector3(30000, 0, 0));
        // The guard counts as calm once it faces its born direction again. Only then does the hero
        // come back, and his nearness alone must not renew the fight.
        small.RunUntil(() => guard.LogicForward == guard.BornForward, 6000);
        hero.SetLogicPos(new SVector3(3000, 0, 0));
        small.Run(3000);
        Assert.Null(guard.TargetEntity);
    }

    [Fact]
    public void GuardsReturnAtTheLevelOfTheBattle()
    {
        using SmallBattle small = new();
        BaseEntity guard = small.AddMonster(EUnitType.EGuard, ECamp.ENeutral, 0, 0, 5004);
        guard.Die(null);
        Foundation.Monsterupgrade row = TableBattleTool.GetMonsterUpgradeTable().Find(row => row.Level == 2)!;
        // The battle runs as long as the row of level 2 demands while the guard is dead, so the
        // new level has to be there when Revive is done.
        small.Run(row.Time);
        guard.Revive();
        Assert.Equal(2, guard.UnitAttr.GetValue(EAttrType.Level));
    }

    [Fact]
    public void ABaseThatGrowsWeakerStaysAsBadlyHurt()
    {
        using SmallBattle small = new();
        UnitAttr life = small.AddMonster(EUnitType.EBase, ECamp.EBlue, 0, 0, 5002).UnitAttr;
        UnitAttr lastPoint = small.AddMonster(EUnitType.ETower, ECamp.EBlue, 20000, 0, 5001).UnitAttr;
        int whole = life.GetValue(EAttrType.HpLimit);
        // Dividing before multiplying keeps the product within an int. The base is left with three
        // quarters of its health, the share that is compared at the end.
        life.SetValue(EAttrType.Hp, whole / 4 * 3);
        // The tower stands at the least health a unit can have here. Scaling with a shrinking
        // limit must not push it lower.
        lastPoint.SetValue(EAttrType.Hp, UnitAttrMediator.LeastHp);
        new TowerGrowUpGameCore().EnterFinish();
        // Runs up to the Time of the last row of the table, so the limit has come down to half or
        // less before the shares are compared.
        small.Run(TableBattleTool.GetMonsterUpgradeTable()[^1].Time);
        Assert.InRange(life.GetValue(EAttrType.HpLimit), 1, whole / 2);
        Assert.Equal(0.75, (double)life.GetValue(EAttrType.Hp) / life.GetValue(EAttrType.HpLimit), 0.001);
        Assert.Equal(UnitAttrMediator.LeastHp, lastPoint.GetValue(EAttrType.Hp));
    }

    [Fact]
    public void ATurretFightsMonstersOnlyWithItsHero()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, -3000);
        ArtificialGunEntity gun = (ArtificialGunEntity)small.Add(
            EUnitType.EArtificialGun, ECamp.EBlue, 0, 0, new AttrData { Hp = 1000000, Attack = 1000, SkillId1 = 11 });
        // The master is set before the gun is built up, and the hero's later blow is what draws
        // the gun to the monster.
        gun.SetHeroMaster(hero);
        gun.ReBuild(SVector3.zero, SVector3.forward);
        BaseEntity monster = small.AddMonster(EUnitType.EWild, ECamp.ENeutral, 0, 4000, 5005);
        small.Run(2000);
        Assert.Null(gun.TargetEntity);

        SmallBattle.Hurt(hero, monster, 8000);
        // Two frames are enough for the gun to follow its hero, after 2000 ms in which it left the
        // same monster alone.
        small.Run(100);
        Assert.Same(monster, gun.TargetEntity);
    }
}
