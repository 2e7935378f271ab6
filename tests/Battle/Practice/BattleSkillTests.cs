/*
 * Pins single rules of the battle skills to exact numbers. Each test opens a PracticeField with a
 * skill's tag, the reinforcements it needs and a change to the table row, so the result hangs on
 * values written in the test. Rows and tunings are set before Learn, then the skill is cast or
 * damage is dealt directly with Change. Hits and bullets are read off the battle frame by frame,
 * so a shift of one frame is enough to fail.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>The exact numbers and moments of the battle skills, whatever the tables say today.</summary>
public class BattleSkillTests
{
    [Fact]
    public void ABurstLeavesShotByShotAndTellsNobodyOfItsEnd()
    {
        using PracticeField field = new(10001, change: row => (row.BulletNum, row.SkillAtkTime, row.SkillActTotalTime) = (3, 100, 600));
        field.Learn();
        int told = 0;
        field.Caster.SignalSet.OutSkillSignal.AddListener(_ => told++);
        field.Cast();
        // Nothing flies after the first frame, then one more shot leaves in each of the next
        // three, and the fifth adds none because the row allows three.
        Assert.Equal([0, 1, 2, 3, 3], CountBullets(field, 5));
        Assert.True(field.Skill.CanBreakSkill());
        Assert.Equal(0, told);
    }

    [Fact]
    public void AVolleyKeepsItsInterval()
    {
        using PracticeField field = new(10002, change: row => (row.BulletInterval, row.SkillAtkTime, row.BulletSpeed) = (120, 50, 100));
        field.Enemy("enemy", 0, 5000);
        field.Learn();
        // The counter runs on through all battles, so only its growth from here on means anything.
        int draws = PvpTool.DrawCount;
        field.Cast();
        // The first shot shows in the third frame and the second three frames later, as an
        // interval of 120 does not end on a frame. Two shots have then cost two random draws.
        Assert.Equal([0, 0, 1, 1, 1, 2], CountBullets(field, 6));
        Assert.Equal(2, PvpTool.DrawCount - draws);
    }

    [Fact]
    public void EachHitOnTheOneTargetIsWeaker()
    {
        using PracticeField field = new(10002, [2], row => row.BulletNum = 4);
        HeroEntity enemy = BeginVolley(field, shots: 1);
        List<int> hits = RecordHits(enemy);
        // The blows are dealt directly and stand for the shots. Each keeps 800 thousandths of the
        // one before: 1000, 800, 640, 512. The fifth is full again, because the volley has only
        // four shots.
        for (int i = 0; i < 5; i++) field.Change(enemy, -1000, field.Caster);
        Assert.Equal([-1000, -800, -640, -512, -1000], hits);
    }

    [Fact]
    public void WhoDiesInTheVolleyIsHurtInFullAfterwards()
    {
        using PracticeField field = new(10002, [2], row => row.BulletNum = 4);
        HeroEntity enemy = BeginVolley(field, shots: 1);
        field.Change(enemy, -1000, field.Caster);
        // Death wipes out what the enemy has already suffered from this volley. Otherwise the next
        // blows would be 800 and 640; both are full, so the count does not start again after the
        // return either.
        enemy.Die(null);
        enemy.Revive();
        List<int> hits = RecordHits(enemy);
        for (int i = 0; i < 2; i++) field.Change(enemy, -1000, field.Caster);
        Assert.Equal([-1000, -1000], hits);
    }

    /// <summary>Two shots are on their way; those of a dead caster never come.</summary>
    [Theory]
    [InlineData(false, new[] { -1000, -800, -1000 })]
    [InlineData(true, new[] { -1000, -1000, -1000 })]
    public void AfterABrokenVolleyOnlyItsOwnShotsAreWeaker(bool dies, int[] expected)
    {
        using PracticeField field = new(10002, [2], row => (row.BulletNum, row.BulletSpeed) = (4, 100));
        HeroEntity enemy = BeginVolley(field, shots: 2);
        if (dies) field.Caster.Die(null);
        // The volley had four shots but only two have left. With the caster alive, two blows count
        // as its own, 1000 and 800, and the third is full; with him dead, none is weakened.
        field.Skill.BreakSkill();
        List<int> hits = RecordHits(enemy);
        for (int i = 0; i < 3; i++) field.Change(enemy, -1000);
        Assert.Equal(expected, hits);
    }

    [Fact]
    public void BladesStartAroundTheCasterAndHitTheSameUnitHarder()
    {
        using PracticeField field = new(
            10005, [5], row => (row.BulletNum, row.SkillRadius, row.SummonTime, row.SkillMultiple, row.SkillValue) = (4, 2000, 4000, 1000, 0));
        // With no defence and a multiple of 1000, a hit is worth exactly the caster's attack of
        // 8000.
        HeroEntity enemy = field.Enemy("enemy", 0, 2500).With(EAttrType.AtkPhysic, 0).With(EAttrType.DefPhysic, 0);
        field.Caster.With(EAttrType.AtkPhysic, 8000);
        // Each further hit on the same unit adds 100 thousandths of the first, at most twice:
        // 8000, 8800, 9600 and again 9600.
        field.Tune(5, 100, 2);
        field.Learn();
        List<int> hits = RecordHits(enemy);
        field.Cast();
        while (BulletManager.instance.Bullets.Count == 0) field.Run(50);
        // Four blades start a quarter turn apart at the radius of 2000. They are read in the first
        // frame that has bullets, before they travel on, and rounded since a turned direction is
        // not exact.
        Assert.Equal(
            [new(0, 0, 2000), new(2000, 0, 0), new(0, 0, -2000), new(-2000, 0, 0)],
            BulletManager.instance.Bullets.Select(blade => Rounded(blade.CurPos)));
        field.Run(4000);
        Assert.Equal([-8000, -8800, -9600, -9600], hits);
    }

    [Fact]
    public void TheLastPointOfHealthHolds()
    {
        using PracticeField field = new(10006, [3], row => row.SummonTime = 3000);
        HeroEntity enemy = field.Enemy("enemy", 0, 2000);
        field.Learn();
        field.Cast();
        field.Run(500);
        field.Kill(field.Caster, enemy);
        // A blow that would kill leaves 1000, which is the last point.
        Assert.Equal(1000, field.Caster.Get(EAttrType.Hp));
        Assert.Contains("caster R3", field.Seen.Keys);
        field.Run(500);
        field.Change(field.Caster, 1000);
        long carried = field.Seen["caster R3"];
        field.Run(500);
        // The effect was carried for the 500 up to the healing and no longer, as the number stands
        // still through the 500 after it.
        Assert.Equal((500, carried), (carried, field.Seen["caster R3"]));
    }

    [Fact]
    public void AShowerOfMeteorsLandsWhereItWasAimed()
    {
        using PracticeField field = new(10007, [1], row =>
            (row.SkillDistance, row.SkillRadius, row.BulletInterval, row.BulletSpeed, row.SkillValue, row.SkillMultiple) = (8000, 1500, 300, 800, 8000, 0));
        // The shower is aimed at 4000 on the x axis. This enemy is 400 outside the radius of 1500
        // and the other 600, so a unit's own size decides that only the first is hit.
        HeroEntity enemy = field.Enemy("enemy", 4000, 1900).With(EAttrType.DefMagic, 0);
        field.Enemy("outside", 4000, 2100);
        field.Tune(1, 500);
        field.Learn();
        List<int> moments = [];
        List<int> hits = RecordHits(enemy);
        enemy.SignalSet.OnBeHurtSignal.AddListener(_ => moments.Add(FrameSyncSys.time));
        // An angle of 90 points along x, and 500 thousandths of the distance of 8000 make 4000.
        field.Cast(angle: 90, range: 500);
        field.Run(3000);
        // The cast lies before the first frame, whose end lets the first meteor go.
        Assert.Equal([850, 1100, 1400, 1700, 2000], moments);
        // The tuning of 500 halves the row's value of 8000, and there is neither a multiple nor
        // any defence to change it.
        Assert.All(hits, hit => Assert.Equal(-4000, hit));
        Assert.DoesNotContain("outside hurt", field.Seen.Keys);
    }

    [Fact]
    public void ThePoolRaisesTheHealthAndPaysForOneReturn()
    {
        using PracticeField field = new(20001, change: row => row.SkillRadius = 8000);
        // Nine enemies lie within the radius of 8000; the far one at 9000 lies outside, and its
        // death must add nothing.
        List<BaseEntity> enemies = [.. Enumerable.Range(0, 9).Select(_ => field.Dummy(ECamp.ERed, 0, 7000))];
        BaseEntity far = field.Dummy(ECamp.ERed, 0, 9000);
        field.Learn();
        int limit = field.Caster.Get(EAttrType.HpLimit);
        field.Kill(far, field.Caster);
        Assert.Equal(limit, field.Caster.Get(EAttrType.HpLimit));
        foreach (BaseEntity enemy in enemies) field.Kill(enemy, field.Caster);
        Assert.Equal(limit + 600000, field.Caster.Get(EAttrType.HpLimit));
        field.Kill(field.Caster, field.Caster);
        field.Run(50);
        // The return costs 500000 of the 600000 gained. The 100000 left do not pay for another, so
        // the second death lasts.
        Assert.Equal((false, limit + 100000), (field.Caster.IsDie, field.Caster.Get(EAttrType.HpLimit)));
        field.Kill(field.Caster, field.Caster);
        field.Run(50);
        Assert.True(field.Caster.IsDie);
    }

    /// <summary>
    /// The fur adds 2000000 to the limit, and healing stops at the limit without it. With 3000000
    /// missing, only 1000000 gets through; with 2000000 missing, nothing does. Reinforcement 1 lets
    /// half of the rest through: 1000000 and half of the other 2000000 make 2000000. With 5000000
    /// missing, a heal of 500000 stays below the mark and counts in full.
    /// </summary>
    [Theory]
    [InlineData(0, 3000000, 3000000, 1000000)]
    [InlineData(0, 2000000, 500000, 0)]
    [InlineData(1, 2000000, 500000, 250000)]
    [InlineData(1, 3000000, 3000000, 2000000)]
    [InlineData(1, 5000000, 500000, 500000)]
    public void HealingStopsWhereTheHealthWouldEndWithoutTheFur(int reinforcement, int missing, int heal, int expected)
    {
        using PracticeField field = new(20003, reinforcement == 0 ? [] : [reinforcement]);
        HeroEntity friend = field.Friend("friend", 1000, 0);
        field.Tune(1, 500);
        field.TuneCastBuff(1, 2000000);
        field.Caster.UnitAttr.SetValue(EAttrType.HpLimitAdd, 10000000);
        field.Learn();
        // Set only after Learn, because learning raises the limit from which the missing health is
        // counted.
        field.Caster.UnitAttr.SetValue(EAttrType.Hp, field.Caster.Get(EAttrType.HpLimit) - missing);
        int before = field.Caster.Get(EAttrType.Hp);
        field.Change(field.Caster, heal, friend);
        Assert.Equal(expected, field.Caster.Get(EAttrType.Hp) - before);
    }

    [Fact]
    public void HealthInAmberIsPaidBackAtTheEnd()
    {
        using PracticeField field = new(20004, [5], row => row.SummonTime = 3000);
        HeroEntity enemy = field.Enemy("enemy", 0, 2000);
        field.Tune(5, 500);
        field.Learn();
        // Makes room below the limit, so that a gain at the end is not cut off.
        field.Change(field.Caster, -800000, enemy);
        int before = field.Caster.Get(EAttrType.Hp);
        field.Cast();
        field.Change(field.Caster, -8000, enemy);
        field.Change(field.Caster, 80000, enemy);
        field.Change(field.Caster, -8000, enemy);
        field.Run(2950);
        // Just before the 3000 are over, neither blows nor healing have touched the health.
        Assert.Equal(before, field.Caster.Get(EAttrType.Hp));
        field.Run(50);
        // Half of the two blows of 8000 comes back, which makes 8000. The healing of 80000 adds
        // nothing.
        Assert.Equal(before + 8000, field.Caster.Get(EAttrType.Hp));
    }

    [Fact]
    public void WhoLeavesTheBannerLosesItsBuffsAndGetsThemBackOnReturn()
    {
        using PracticeField field = new(20007, change: row => (row.SkillDistance, row.SkillRadius, row.SummonTime, row.BulletInterval) = (6000, 2000, 5000, 50));
        HeroEntity friend = field.Friend("friend", 0, 3000);
        field.Learn();
        // Half of the distance of 6000 puts the banner where the friend stands. At 8000 he is 5000
        // from it, well beyond its radius of 2000.
        field.Cast(range: 500);
        field.Run(1000);
        Assert.Equal(2, friend.UnitBuff.Count);
        friend.SetLogicPos(new(0, 0, 8000));
        field.Run(50);
        Assert.Equal(0, friend.UnitBuff.Count);
        friend.SetLogicPos(new(0, 0, 3000));
        field.Run(50);
        Assert.Equal(2, friend.UnitBuff.Count);
        // By the end 6100 have passed since the cast, so the banner with its 5000 is gone and the
        // buffs with it.
        field.Run(5000);
        Assert.Equal(0, friend.UnitBuff.Count);
    }

    /// <summary>Some skills hear no more of a shot that has reached its end, not even whom it touches there.</summary>
    [Theory]
    [InlineData(10001, true)]
    [InlineData(20002, true)]
    [InlineData(109, false)]
    public void WhoStandsWhereAShotEnds(int tag, bool isHit)
    {
        using PracticeField field = new(tag, change: row =>
            (row.FlyStartPoint, row.SkillDistance, row.BulletSpeed, row.BulletSize) = ([], 3000, 20000, 100));
        HeroEntity enemy = field.Enemy("enemy", 0, 0);
        // Made first and moved afterwards, since the place depends on his radius. His near edge
        // lies 50 beyond the end of the flight at 3000, so a shot of size 100 touches him only
        // where it stops.
        enemy.SetLogicPos(new(0, 0, 3000 + enemy.Radius + 50));
        field.Learn();
        field.Cast();
        field.Run(2000);
        Assert.Equal(isHit, field.Seen.ContainsKey("enemy hurt"));
    }

    /// <summary>At one enemy, each hit weaker by a fifth; so many shots are on their way.</summary>
    private static HeroEntity BeginVolley(PracticeField field, int shots)
    {
        // Stands far enough off that the shots waited for are still flying when the caller starts
        // to record hits.
        HeroEntity enemy = field.Enemy("enemy", 0, 6000);
        field.Tune(2, 200);
        field.Learn();
        field.Cast();
        while (BulletManager.instance.Bullets.Count < shots) field.Run(50);
        return enemy;
    }

    /// <summary>
    /// Counts the bullets in the air after each frame and not the shots fired, so one that has
    /// ended is no longer counted.
    /// </summary>
    private static int[] CountBullets(PracticeField field, int frames)
    {
        int[] counts = new int[frames];
        for (int i = 0; i < frames; i++)
        {
            field.Run(FrameSyncSys.LOGIC_FRAME_DELTA);
            counts[i] = BulletManager.instance.Bullets.Count;
        }
        return counts;
    }

    /// <summary>
    /// Hears only hits that come after the call. The list goes on filling after it is returned, and
    /// damage is entered as a negative number.
    /// </summary>
    private static List<int> RecordHits(BaseEntity unit)
    {
        List<int> hits = [];
        unit.SignalSet.OnBeHurtSignal.AddListener(damage => hits.Add(damage.DamageRealValue));
        return hits;
    }

    /// <summary>A turned direction is a few thousandths off.</summary>
    private static SVector3 Rounded(SVector3 pos) => new((pos.x + 3050) / 100 * 100 - 3000, pos.y, (pos.z + 3050) / 100 * 100 - 3000);
}
