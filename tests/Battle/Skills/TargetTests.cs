/*
 * Checks whom a skill reaches, in what order, and where it aims by itself. Some tests ask
 * FindTargets or IntelligentCasting directly, with rows made by Learn; the others cast skills from
 * the table and listen for who gets hurt. Angles are degrees, with 0 toward +z and 90 toward +x,
 * and ranges are thousandths of SkillDistance.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>Whom skills and basic attacks choose.</summary>
public class TargetTests
{
    /// <summary>
    /// The order counts: a kind named earlier is preferred.
    /// </summary>
    private static readonly int[] _heroesFirst = [(int)EUnitType.EHero, (int)EUnitType.ESummon1];

    /// <summary>Units A (2 m ahead), B (5 m ahead), C (3 m to the right), D (3 m behind); E is a friend.</summary>
    [Theory]
    [InlineData(ESkillIndicatorType.ELine, 0, 0, "A B")]
    [InlineData(ESkillIndicatorType.ELine, 90, 0, "C")]
    [InlineData(ESkillIndicatorType.ESector, 45, 0, "A C B")]
    [InlineData(ESkillIndicatorType.ESector, 180, 0, "D")]
    [InlineData(ESkillIndicatorType.EInnerCircleRange, 0, 900, "B")]
    [InlineData(ESkillIndicatorType.ECircle, 0, 0, "A C")]
    [InlineData(ESkillIndicatorType.EParaCurve, 0, 0, "A C D B")]
    public void TheShapeOfTheRowDecidesWhoIsReached(ESkillIndicatorType shape, int angle, int range, string expected)
    {
        using SmallBattle battle = new();
        // Targets come nearest first. The sector of 120 degrees aimed at 45 covers -15 to 105 and
        // so has A and B at 0 and C at 90. The inner circle at 900 lies 6000 * 900 / 1000 = 5400
        // ahead, where a radius of 2600 takes in B at 5000 but not A at 2000.
        BaseEntity[] units = AddUnits(battle, out HeroEntity hero);
        BaseSkillCtrl skill = hero.Learn(4, row =>
        {
            row.IndicatorType = (int)shape;
            row.SkillDistance = 6000;
            row.SkillRange = 120;
            row.SkillRadius = 2600;
            row.BulletSize = 1000;
        });
        // C at 3000 is still reached with a radius of 2600, so D, just as far away, would be too.
        // At 3100 it is out.
        if (shape == ESkillIndicatorType.ECircle) units[3].SetLogicPos(new SVector3(0, 0, -3100));
        Assert.Equal(expected, Names(units, skill.FindTargets(angle, range)));
    }

    [Fact]
    public void TheAttackTargetComesFirstThenTheKindThenTheNearest()
    {
        using SmallBattle battle = new();
        BaseEntity[] units = AddUnits(battle, out HeroEntity hero);
        HeroEntity far = battle.AddHero(ECamp.ERed, 0, 8000);
        BaseSkillCtrl skill = hero.Learn(4, row => row.TargetType2 = [.. _heroesFirst]);
        // He stands farther away than all the dummies, yet his kind comes first.
        Assert.Same(far, skill.FindTargets(0, 0)[0]);
        hero.SetAtkTargetEntity(units[3]);
        // The question mark is the hero, who isn't in units. The attack target goes before him,
        // and the others follow by distance.
        Assert.Equal("D ? A C B", Names(units, skill.FindTargets(0, 0)));
    }

    /// <summary>
    /// mag is the distance in thousandths of SkillDistance: A at 2000 of 6000 gives 333. It can
    /// pass 1000, as the inner circle reaches A with its distance and radius of 1000 each and gives
    /// 2000. The line of 1000 falls short of A, and the last two shapes don't aim even though A is
    /// within 6000. Without a target both results are 0.
    /// </summary>
    [Theory]
    [InlineData(ESkillIndicatorType.ESector, 6000, true, 0, 333)]
    [InlineData(ESkillIndicatorType.EInnerCircleRange, 1000, true, 0, 2000)]
    [InlineData(ESkillIndicatorType.ELine, 1000, false, 0, 0)]
    [InlineData(ESkillIndicatorType.ECircle, 6000, false, 0, 0)]
    [InlineData(ESkillIndicatorType.ENone, 6000, false, 0, 0)]
    public void TheButtonAimsAtTheBestTarget(ESkillIndicatorType shape, int distance, bool finds, int angle, int mag)
    {
        using SmallBattle battle = new();
        AddUnits(battle, out HeroEntity hero);
        BaseSkillCtrl skill = hero.Learn(4, row =>
        {
            row.IndicatorType = (int)shape;
            row.SkillDistance = distance;
            row.SkillRadius = 1000;
        });
        Assert.Equal(finds, skill.IntelligentCasting(out int aimed, out int share));
        Assert.Equal((angle, mag), (aimed, share));
    }

    /// <summary>A hero stands 3 m away, an equal one 2 m, a turret 1 m; the turret was made last.</summary>
    [Theory]
    [InlineData(16, EUnitType.EWild, ECamp.ENeutral, "hero 2")]
    [InlineData(17, EUnitType.EWild, ECamp.ENeutral, "hero 2")]
    [InlineData(15, EUnitType.EGuard, ECamp.ENeutral, "hero 3")]
    [InlineData(13, EUnitType.ETower, ECamp.ERed, "hero 3")]
    [InlineData(12, EUnitType.EBase, ECamp.ERed, "hero 3")]
    [InlineData(14, EUnitType.EAtkTower, ECamp.ERed, "turret")]
    [InlineData(11, EUnitType.EArtificialGun, ECamp.ERed, "hero 2")]
    public void EachKindOfAttackHasItsFavourites(int skillId, EUnitType attacker, ECamp camp, string expected)
    {
        using SmallBattle battle = new();
        List<string> hurt = [];
        // All three share these numbers, so health can't decide between the heroes. Hero 2 is
        // nearer and hero 3 was added first, so the result shows whether distance counts for the
        // attacker.
        AttrData strong = new() { Hp = 99000000, TemplateId = 1001 };
        (string Name, BaseEntity Unit)[] units =
        [
            ("hero 3", battle.AddHero(ECamp.EBlue, 3000, 0)),
            ("hero 2", battle.AddHero(ECamp.EBlue, -2000, 0)),
            ("turret", battle.Add(EUnitType.EArtificialGun, ECamp.EBlue, 0, 1000, strong)),
        ];
        foreach ((string name, BaseEntity unit) in units) unit.SignalSet.OnBeHurtSignal.AddListener(_ => hurt.Add(name));

        BaseEntity unitThatAttacks = battle.Add(attacker, camp, 0, 0, new AttrData { Hp = 99000000, Attack = 50000 });
        unitThatAttacks.UnitSkill.AddSkill(
            0, SkillManager.instance.CreateSkill(unitThatAttacks, TableBattleTool.GetSkillInfoDataById(skillId)!));
        unitThatAttacks.UnitSkill.CastSkill(0, 0, 0);
        // Time for one hit but not for a second, since the list must hold a single name.
        battle.Run(950);
        Assert.Equal([expected], hurt);
    }

    /// <summary>
    /// Skill 100100 hurts both dummies, at 1500 and 1800, while 100200 stops at the nearer one, at
    /// 3000. With a negative z both stand behind the hero and nobody is hurt, though the cast
    /// itself is allowed.
    /// </summary>
    [Theory]
    [InlineData(100100, 0, 1500, "A A2")]
    [InlineData(100100, 0, -1500, "")]
    [InlineData(100200, 0, 3000, "A")]
    [InlineData(100200, 0, -3000, "")]
    public void AHeroHitsWhoStandsBeforeHim(int skillId, int x, int z, string expected)
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        List<string> hurt = [];
        battle.AddDummy(ECamp.ERed, x, z).SignalSet.OnBeHurtSignal.AddListener(_ => hurt.Add("A"));
        battle.AddDummy(ECamp.ERed, x, z + 300).SignalSet.OnBeHurtSignal.AddListener(_ => hurt.Add("A2"));
        BaseSkillCtrl skill = SkillManager.instance.CreateSkill(hero, TableBattleTool.GetSkillInfoDataById(skillId)!)!;
        hero.UnitSkill.AddSkill(4, skill);
        Assert.True(skill.CanCastSkill(0, 0));
        skill.CastSkill(0, 0);
        battle.Run(1500);
        Assert.Equal(expected, string.Join(" ", hurt));
    }

    [Fact]
    public void AShotIntoTheAirHitsWhoWalksIntoIt()
    {
        using SmallBattle battle = new();
        HeroEntity hero = battle.AddHero(ECamp.EBlue, 0, 0);
        BaseEntity enemy = battle.AddDummy(ECamp.ERed, 9000, 4000);
        BaseSkillCtrl skill = SkillManager.instance.CreateSkill(hero, TableBattleTool.GetSkillInfoDataById(100200)!)!;
        hero.UnitSkill.AddSkill(4, skill);
        skill.CastSkill(0, 0);
        // The enemy may move only when the bullet is flying; before that, the cast itself could
        // find him as its target.
        battle.RunUntil(() => BulletManager.instance.Bullets.Count == 1, 1000);
        enemy.SetLogicPos(new SVector3(0, 0, 4000));
        battle.Run(1000);
        Assert.True(enemy.Get(EAttrType.Hp) < 1000000);
        Assert.Empty(BulletManager.instance.Bullets);
    }

    /// <summary>
    /// The place in the array decides the letter in Names. The friend at 1000, nearer than the
    /// others, isn't in the array and would show up as a question mark if a search took him.
    /// </summary>
    private static BaseEntity[] AddUnits(SmallBattle battle, out HeroEntity hero)
    {
        hero = battle.AddHero(ECamp.EBlue, 0, 0);
        BaseEntity[] units =
        [
            battle.AddDummy(ECamp.ERed, 0, 2000), battle.AddDummy(ECamp.ERed, 0, 5000),
            battle.AddDummy(ECamp.ERed, 3000, 0), battle.AddDummy(ECamp.ERed, 0, -3000),
        ];
        battle.AddDummy(ECamp.EBlue, 0, 1000);
        return units;
    }

    private static string Names(BaseEntity[] units, List<BaseEntity> found) =>
        string.Join(" ", found.Select(unit => Array.IndexOf(units, unit) is var i and >= 0 ? "ABCD"[i] : '?'));
}
