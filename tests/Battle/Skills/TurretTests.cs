/*
 * Checks the skill that builds a turret: the cast, the cool-down, the blueprints and the place it
 * needs. AddOwner links a hero and a dead turret in both directions and teaches him the skill. A
 * cast then revives the turret at the aimed place, and the next cast kills it, so the tests have
 * to keep count of which of the two is due.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>The skill that builds a hero's turret and takes it down.</summary>
public class TurretTests
{
    private const int Slot = 4;
    private const int BuildSkill = 9;

    [Fact]
    public void ACastBuildsItAndTheNextTakesItDown()
    {
        using SmallBattle battle = new();
        HeroEntity hero = AddOwner(battle, out ArtificialGunEntity gun);
        BaseSkillCtrl skill = hero.UnitSkill.GetSkill(Slot)!;
        List<string> told = [];
        skill.SignalSet.OnChangeSkillStateSignal.AddListener(state => told.Add($"state {state}"));
        skill.SignalSet.OnChangeSkillIndicatorTypeSignal.AddListener(type => told.Add(type.ToString()));

        hero.UnitAttr.SetValue(EAttrType.Level, 3);
        hero.UnitSkill.CastSkill(Slot, 90, 500);
        // Angle 90 points to +x, and 500 thousandths of a distance of 4000 make 2000. The turret
        // also takes over the hero's level.
        Assert.Equal((false, 2000, 3), (gun.IsDie, gun.LogicPos.x, gun.Get(EAttrType.Level)));
        Assert.Equal(["state 0", "ENone"], told);
        // After building, the skill stays blocked for more than 150 ms and at most 350, so the
        // next cast can't take the turret down at once.
        battle.Run(150);
        Assert.False(hero.UnitSkill.CanCastSkill(Slot, 0, 0));
        battle.RunUntil(() => hero.UnitSkill.CanCastSkill(Slot, 0, 0), 200);

        hero.UnitSkill.CastSkill(Slot, 0, 0);
        Assert.True(gun.IsDie);
        // The cool-down starts when the turret goes, not when it is built.
        Assert.False(skill.CanCastSkill(0, 0));
        battle.RunUntil(() => skill.CanCastSkill(0, 0), skill.SkillInfoData.SkillCooling + 1000);
        hero.UnitSkill.CastSkill(Slot, 0, 500);
        Assert.False(gun.IsDie);

        // The casts above have told their changes too, and only those of the turret's death count
        // here. A death without a cast also brings back the indicator and starts the cool-down.
        told.Clear();
        battle.Run(1000);
        gun.Die(null);
        Assert.Equal(["EInnerCircleRange", "state 1"], told);
        Assert.False(skill.CanCastSkill(0, 0));
    }

    [Fact]
    public void WhoBuildsOnHisWayStandsStillAfterwards()
    {
        using SmallBattle battle = new();
        HeroEntity hero = AddOwner(battle, out _);
        hero.ChangeState(EFsmStateType.Idle, true);
        hero.Move(0, 0);
        battle.Run(200);
        // He is on the move when he casts, and building has to end the walk instead of resuming
        // it.
        hero.UnitSkill.CastSkill(Slot, 90, 500);
        battle.Run(400);
        Assert.Equal(EFsmStateType.Idle, hero.GetCurrentState());
    }

    [Fact]
    public void EachBlueprintIsAppliedOnceAndTheSameAgainIsStronger()
    {
        using SmallBattle battle = new();
        HeroEntity hero = AddOwner(battle, out ArtificialGunEntity gun);
        CreateArtificialGunBaseSkillCtrl skill = (CreateArtificialGunBaseSkillCtrl)hero.UnitSkill.GetSkill(Slot)!;
        int[] papers = [.. TableBattleTool.GetSkillPagodaList().Select(row => row.Id)];
        hero.AddPaperId(papers[0]);
        hero.AddPaperId(papers[0]);
        List<int> levels = [];
        // The listener must come before the cast, because the buffs arrive while the turret is
        // built. The same blueprint twice gives levels 1 and 2.
        gun.SignalSet.OnAddBuffSignal.AddListener(buff => levels.Add(buff.BuffLevel));
        skill.CastSkill(0, 500);
        Assert.Equal([papers[0], papers[0]], skill.PaperIds);
        Assert.Equal([1, 2], levels);

        hero.AddPaperId(papers[1]);
        // The first cast takes the turret down and the second builds it again. Only papers[1] is
        // new by then, so papers[0] must not be added a third time.
        skill.CastSkill(0, 500);
        skill.CastSkill(0, 500);
        Assert.Equal([papers[0], papers[0], papers[1]], skill.PaperIds);
    }

    [Fact]
    public void AHeroWithoutATurretGoesOn()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        Teach(hero);
        hero.UnitSkill.CastSkill(Slot, 0, 500);
        // There is nothing to build, yet the hero must be free again without any time passing.
        Assert.Equal((null, EFsmStateType.Idle), (hero.UnitSkill.CurSkill, hero.GetCurrentState()));
    }

    [Fact]
    public void AWallIsNoPlaceForIt()
    {
        // An unbroken row of 80 cells that crosses the way toward +z.
        CellData[] wall = [.. Enumerable.Range(0, 80).Select(column => new CellData { x = 37, z = column, Obstacle = 1 })];
        using SmallBattle battle = new(blocked: wall);
        HeroEntity hero = AddOwner(battle, out ArtificialGunEntity gun);
        // Ranges of 625 and 1000 mean 2500 and 4000 ahead, and both are refused. The same 2500
        // behind the hero is free.
        Assert.False(hero.UnitSkill.CanCastSkill(Slot, 0, 625));
        Assert.False(hero.UnitSkill.CanCastSkill(Slot, 0, 1000));
        Assert.True(hero.UnitSkill.CanCastSkill(Slot, 180, 625));

        SVector3 place = new(0, 0, 2500);
        // A blocked place isn't given up: it is moved, through the ref argument, to one that can
        // be reached.
        Assert.True(CreateArtificialGunBaseSkillCtrl.SampleBuildPos(SVector3.zero, ref place));
        Assert.True(SmallBattle.Scene.BattleMap.IsReachable(place, ObstacleType.All));

        // A cast that had to wait aims from where the hero stands by then.
        hero.UnitSkill.GetSkill(Slot)!.CastSkill(0, 625);
        Assert.True(SmallBattle.Scene.BattleMap.IsReachable(gun.LogicPos, ObstacleType.All));
    }

    private static HeroEntity AddOwner(SmallBattle battle, out ArtificialGunEntity gun)
    {
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        gun = (ArtificialGunEntity)battle.Add(EUnitType.EArtificialGun, ECamp.EBlue, 0, 0, new AttrData { Hp = 1000000, SkillId1 = 11 });
        gun.SetHeroMaster(hero);
        // It has to start dead, as the first cast would otherwise take it down instead of building
        // it.
        gun.SetDie(true);
        hero.SetArtificialGunEntity(gun);
        Teach(hero);
        return hero;
    }

    private static void Teach(HeroEntity hero) =>
        hero.UnitSkill.AddSkill(Slot, SkillManager.instance.CreateSkill(hero, TableBattleTool.GetSkillInfoDataById(BuildSkill)!));
}
