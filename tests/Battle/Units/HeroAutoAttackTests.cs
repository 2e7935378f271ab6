/*
 * Checks the state in which a hero picks an enemy, walks up to him and strikes without further
 * orders. Attack puts a hero into this state and plays one frame; the tests then look at his
 * state, his place, the enemy's health or the blows counted by UseSkillSignal. HeroAutoAttack as
 * the current state means that he is chasing, Skill that he struck where he stood. Once a blow is
 * done he is Idle again, so tests that need more than one try ask for the state again.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class HeroAutoAttackTests
{
    [Fact]
    public void AnEnemyOutOfReachIsChasedAndStruck()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity enemy = small.AddHero(ECamp.ERed, 0, 4000);
        Attack(small, hero);
        Assert.Equal(EFsmStateType.HeroAutoAttack, hero.GetCurrentState());

        // The end of a move order must not end the chase, which walks by itself.
        hero.MoveEnd();
        Assert.Equal(EFsmStateType.HeroAutoAttack, hero.GetCurrentState());
        small.RunUntil(() => enemy.UnitAttr.GetValue(EAttrType.Hp) < enemy.UnitAttr.GetValue(EAttrType.HpLimit));
        // The enemy stands at 4000 and the arm reaches 2000, so the blow should fall when the hero
        // is at about 2000.
        Assert.InRange(hero.LogicPos.z, 1000, 3000);
    }

    /// <summary>His arm reaches two metres, and he notices whoever is two metres farther.</summary>
    [Theory]
    [InlineData(4400, true)]
    [InlineData(4600, false)]
    public void OnlyWhomHeNoticesIsChased(int distance, bool isChased)
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        small.AddHero(ECamp.ERed, 0, distance);
        Attack(small, hero);
        // Nobody noticed means no chase, but still a blow: he strikes on the spot and is in Skill.
        Assert.Equal(isChased ? EFsmStateType.HeroAutoAttack : EFsmStateType.Skill, hero.GetCurrentState());
    }

    /// <summary>He breaks a tower when a rival comes: heroes come first.</summary>
    [Fact]
    public void ARivalWhomHeNoticesComesBeforeATowerInReach()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity rival = small.AddHero(ECamp.ERed, 3900, 0);
        small.AddMonster(EUnitType.ETower, ECamp.ERed, 0, -2500, 5001);
        Attack(small, hero);
        // The rival stands along x and the tower along z, so a single step with x above 0 shows
        // whom he chose.
        Assert.Equal((EFsmStateType.HeroAutoAttack, true), (hero.GetCurrentState(), hero.LogicPos.x > 0));
    }

    [Fact]
    public void AScarecrowIsNeverChased()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        small.AddMonster(EUnitType.EScarecrow, ECamp.ENeutral, 0, 3900, 5007);
        Attack(small, hero);
        // At 3900 an enemy hero would be chased. For the scarecrow he strikes at once where he
        // stands, and z is still 0 when the blow is over.
        Assert.Equal(EFsmStateType.Skill, hero.GetCurrentState());
        small.Run(2000);
        Assert.Equal((0, EFsmStateType.Idle), (hero.LogicPos.z, hero.GetCurrentState()));
    }

    /// <summary>With his back to it he would strike the air for ever.</summary>
    [Fact]
    public void AScarecrowBesideTheHeroIsStruck()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        // The scarecrow stands behind him to the left, about 1580 away and so within his reach of
        // 2000. He can hit it only if he turns first.
        small.AddMonster(EUnitType.EScarecrow, ECamp.ENeutral, -1500, -500, 5007);
        Attack(small, hero);
        small.Run(2000);
        // A scarecrow pays experience for each hit, so any gain proves that the blow landed.
        Assert.True(hero.UnitAttr.GetValue(EAttrType.Exp) > 0);
    }

    /// <summary>Who shoots sees his target from the corner, while he still looks along the wall: his first shot shall hit.</summary>
    [Theory]
    [InlineData(1001, 2000)]
    [InlineData(1002, 1000)]
    public void AWallBetweenThemIsWalkedAround(int heroId, int detour)
    {
        using SmallBattle small = new(blocked: Enumerable.Range(38, 4).Select(column => new CellData { x = 38, z = column, Obstacle = 255 }));
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 500, heroId);
        HeroEntity enemy = small.AddHero(ECamp.ERed, 0, 2500);
        int farthest = 0;
        int blows = 0;
        hero.SignalSet.UseSkillSignal.AddListener(_ => blows++);
        hero.SignalSet.OnMovingSignal.AddListener(pos => farthest = Math.Max(farthest, Math.Abs(pos.x)));
        Attack(small, hero);
        small.RunUntil(() =>
        {
            // A blow that missed would leave him Idle. Asking again lets the test go on to a hit,
            // and the count of blows then tells of the miss.
            if (hero.GetCurrentState() == EFsmStateType.Idle) hero.ChangeState(EFsmStateType.HeroAutoAttack, false);
            return enemy.UnitAttr.GetValue(EAttrType.Hp) < enemy.UnitAttr.GetValue(EAttrType.HpLimit);
        });
        // The one with the short arm has to go 2000 to the side, past the end of the bar. The
        // shooter needs only 1000, as he can shoot past the corner.
        Assert.True(farthest >= detour);
        Assert.Equal(1, blows);
    }

    /// <summary>The cells under a building are blocked, and it is struck from beside them. A lantern stands before it.</summary>
    [Theory]
    [InlineData(EUnitType.ETower, 5001)]
    [InlineData(EUnitType.EAtkTower, 5003)]
    public void ABuildingIsWalkedUpToAndStruckAgainAndAgain(EUnitType type, int rowId)
    {
        // Sixteen cells in a square of four by four around the building: i = 6 gives x 39 and z
        // 40. The lantern's cell at x 43 lies on the hero's way from z -4500.
        IEnumerable<CellData> ground = Enumerable.Range(0, 16).Select(i => new CellData { x = 38 + i / 4, z = 38 + i % 4, Obstacle = 255 });
        using SmallBattle small = new(blocked: [.. ground, new CellData { x = 43, z = 40, Obstacle = 255 }]);
        BaseEntity building = small.AddMonster(type, ECamp.ERed, 0, 0, rowId);
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, -4500);
        // Replaces the value in each write of his health before it is stored, so a tower that
        // shoots back can't end the test by killing him. Other attributes pass unchanged.
        hero.SignalSet.OnPreSetAttrSignal.AddListener(write => write.Value = write.AttrType == EAttrType.Hp ? 1000000 : write.Value);
        int hits = 0;
        building.SignalSet.OnBeHurtSignal.AddListener(_ => hits++);
        for (int time = 0; time < 10000; time += 50)
        {
            if (hero.GetCurrentState() != EFsmStateType.HeroAutoAttack) hero.ChangeState(EFsmStateType.HeroAutoAttack, false);
            small.Run(50);
        }

        // 200 frames make ten seconds. 8 to 16 hits mean one in every 625 to 1250 ms, with the
        // walk included; a hero stuck at the lantern or after his first blow would fall short.
        Assert.InRange(hits, 8, 16);
    }

    /// <summary>The enemy has come near enough to be struck in the moment in which the hero has to do something else.</summary>
    [Theory]
    [InlineData("stun")]
    [InlineData("push")]
    [InlineData("death")]
    [InlineData("skill")]
    public void WhoLeavesAChaseStrikesNoBlowAndIsFreeAfterwards(string cause)
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity enemy = small.AddHero(ECamp.ERed, 0, 4000);
        BaseSkillCtrl skill = hero.Learn(4, _ => { });
        List<BaseSkillCtrl> cast = [];
        hero.SignalSet.UseSkillSignal.AddListener(cast.Add);
        Attack(small, hero);
        // Puts the enemy 1000 ahead, within reach, so the next frame of the chase would strike if
        // the cause below did not end it.
        enemy.SetLogicPos(hero.LogicPos + new SVector3(0, 0, 1000));
        switch (cause)
        {
            case "stun": hero.Give(Trial.Buff(EBuffType.EVertigo, time: 500)); break;
            // The push comes from the enemy in front, so it drives the hero 2000 back towards
            // negative z. He had walked a little forward, hence the range from -2000 to -1500
            // below.
            case "push": hero.Give(Trial.Buff(EBuffType.EBeatBack, time: 500, 2000), from: enemy); break;
            case "death": hero.Die(null); break;
            case "skill": hero.UnitSkill.CastSkill(4, 0, 0); break;
        }

        // 800 ms outlast the stun and the push of 500 ms each, so nothing but a leftover of the
        // chase could still hold him.
        small.Run(800);
        // The learned skill is the only cast allowed, and only where it was ordered; a normal blow
        // would stand in this list too.
        Assert.Equal(cause == "skill" ? [skill] : [], cast);
        if (cause == "push") Assert.InRange(hero.LogicPos.z, -2000, -1500);
        if (cause == "death") hero.Revive();
        // A move order that is obeyed shows that he is free. The dead hero has to be revived first
        // to be able to follow it.
        hero.Move(0, 0);
        Assert.Equal(EFsmStateType.Move, hero.GetCurrentState());
    }

    [Fact]
    public void WhoseFoeFallsBeforeHeReachesHimIsFreeAtOnceAndStrikesNoCorpse()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity enemy = small.AddHero(ECamp.ERed, 0, 4000);
        int blows = 0;
        hero.SignalSet.UseSkillSignal.AddListener(_ => blows++);
        Attack(small, hero);
        enemy.Die(null);
        small.Run(100);
        // Two frames are enough to notice the death. The second that follows gives a delayed blow
        // time to show itself.
        Assert.Equal(EFsmStateType.Idle, hero.GetCurrentState());
        small.Run(1000);
        Assert.Equal(0, blows);
    }

    /// <summary>His player holds the button from the moment in which he returns.</summary>
    [Fact]
    public void WhoReturnsStunnedStrikesWhenHeCanWalkAgain()
    {
        using SmallBattle small = new();
        HeroEntity hero = small.AddHero(ECamp.EBlue, 0, 0);
        HeroEntity enemy = small.AddHero(ECamp.ERed, 0, 4000);
        hero.Give(Trial.Buff(EBuffType.EVertigo, time: 500));
        hero.Die(null);
        hero.Revive();
        small.RunUntil(() =>
        {
            // Asks again at each check, without force, as a held button would. Requests made
            // during the stun must not keep a later one from working.
            hero.ChangeState(EFsmStateType.HeroAutoAttack, false);
            return enemy.UnitAttr.GetValue(EAttrType.Hp) < enemy.UnitAttr.GetValue(EAttrType.HpLimit);
        }, atMost: 5000);
    }

    /// <summary>
    /// Idle is forced, so the hero starts free whatever he did before. The attack is only
    /// requested, as a player would, and the one frame lets him choose a target and take his first
    /// step or begin his blow.
    /// </summary>
    private static void Attack(SmallBattle small, HeroEntity hero)
    {
        hero.ChangeState(EFsmStateType.Idle, true);
        hero.ChangeState(EFsmStateType.HeroAutoAttack, false);
        small.Run(50);
    }
}
