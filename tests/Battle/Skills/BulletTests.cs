/*
 * Checks when bullets and areas hit units, let them go and end. Most tests create the bullet
 * through Watch, which turns its signals into a list of words with the milliseconds since the
 * shot, and compare that list after battle.Run. Speed, size, radius and duration come from the
 * skill row filled in through Learn, so they must be set before the bullet is made. Ending a
 * bullet doesn't remove it from BulletManager by itself here: the listener in Watch does that.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

public class BulletTests
{
    /// <summary>Frames after the shot in which units are hit, and in which it ends.</summary>
    [Theory]
    [InlineData(EBulletObjType.EBulletForward, 10000, "hit 400, end 600, hit 600")]
    [InlineData(EBulletObjType.EBulletForward, 6000, "hit 600, hit 950, end 1000")]
    [InlineData(EBulletObjType.EBulletTarget, 10000, "hit 400, end 400")]
    public void AShotHitsOnItsWay(EBulletObjType kind, int speed, string expected)
    {
        using SmallBattle battle = new();
        BaseEntity shooter = battle.AddDummy(ECamp.EBlue, 0, 0);
        BaseEntity near = battle.AddDummy(ECamp.ERed, 4500, 0);
        // Of the shooter's own camp and in the line of fire; it adds no hit to the expected lists.
        battle.AddDummy(ECamp.EBlue, 5000, 0);
        battle.AddDummy(ECamp.ERed, 6500, 0);
        BaseSkillCtrl skill = shooter.Learn(1, row => { row.BulletSpeed = speed; row.BulletSize = 500; });
        List<string> order = [];
        // The target is set after the listeners are in place, and each cast below applies only to
        // the matching kind. The way of 6000 takes 600 ms at speed 10000 and 1000 ms at 6000,
        // which gives the ends of the forward shots.
        BaseBulletObjEntity bullet = Watch(skill, kind, order);
        (bullet as BulletForwardObj)?.SetTargetPos(new SVector3(6000, 0, 0));
        (bullet as BulletTargetObj)?.SetTarget(near);
        battle.Run(2000);
        Assert.Equal(expected, string.Join(", ", order));
        Assert.Empty(BulletManager.instance.Bullets);
    }

    /// <summary>
    /// The enemy is moved away at 300 and back at 500, and the area notices at its next look. With
    /// an interval of 100 the circle looks at 50, 150 and so on, hence 350 and 550; the rectangle
    /// looks at 100, 200 and so on, hence 400 and 600.
    /// </summary>
    [Theory]
    [InlineData(EBulletObjType.EBulletCircleAoe, 100, "in 50, out 350, in 550")]
    [InlineData(EBulletObjType.EBulletRectangleAoe, 100, "in 100, out 400, in 600")]
    [InlineData(EBulletObjType.EBulletCircleAoe, 0, "in 50, out 350, in 550")]
    public void AnAreaTellsWhoComesAndGoes(EBulletObjType kind, int interval, string expected)
    {
        using SmallBattle battle = new();
        BaseEntity caster = battle.AddDummy(ECamp.EBlue, 0, 0);
        BaseEntity enemy = battle.AddDummy(ECamp.ERed, 0, 1000);
        BaseSkillCtrl skill = caster.Learn(1, row =>
        {
            row.BulletInterval = interval;
            row.SkillRadius = 2000;
            row.SkillDistance = 4000;
            row.SummonTime = 1000;
        });
        List<string> order = [];
        // Passing the skill only changes the word for a hit to "in".
        Watch(skill, kind, order, skill: skill);
        battle.Run(300);
        enemy.SetLogicPos(new SVector3(9000, 0, 0));
        battle.Run(200);
        enemy.SetLogicPos(new SVector3(0, 0, 500));
        battle.Run(450);
        Assert.Equal(expected, string.Join(", ", order));
        // The last pass brings the time to 1000, the SummonTime, and the end must be the final
        // entry.
        battle.Run(50);
        Assert.Equal("end 1000", order[^1]);
    }

    [Fact]
    public void BodiesCircleTheCasterAndStrikeEachUnitOnce()
    {
        using SmallBattle battle = new();
        BaseEntity caster = battle.AddDummy(ECamp.EBlue, 0, 0);
        battle.AddDummy(ECamp.ERed, 2000, 0);
        battle.AddDummy(ECamp.ERed, -2000, 0);
        BaseSkillCtrl skill = caster.Learn(1, row => { row.BulletSize = 300; row.SummonTime = 8000; });
        int hits = 0;
        BaseBulletObjEntity bullet = BulletManager.instance.Create(EBulletObjType.EBulletSurround, skill, SVector3.zero, SVector3.forward)!;
        ((BulletSurroundObj)bullet).SetInitState(0, 2000);
        // Writes the size of each signal's list as a decimal digit: first 1, then 1 * 10 + 2 = 12.
        // A further strike would add a third digit, so 12 after several seconds means that no unit
        // was struck again.
        bullet.SignalSet.HitTargetsSignal.AddListener((_, all) => hits = hits * 10 + all.Count);
        battle.Run(900);
        Assert.Equal(1, hits);
        battle.Run(6000);
        Assert.Equal(12, hits);
        // The body must keep to its circle of 2000, with a little room for rounding.
        Assert.InRange(bullet.CurPos.magnitudeXz, 1985, 2005);
        // Goes beyond the 8000 ms of SummonTime, 8900 in all.
        battle.Run(2000);
        Assert.True(bullet.IsEnd);
    }

    [Fact]
    public void ABulletEndsWithItsCaster()
    {
        using SmallBattle battle = new();
        BaseEntity caster = battle.AddDummy(ECamp.EBlue, 0, 0);
        battle.AddDummy(ECamp.ERed, 500, 0);
        BaseSkillCtrl skill = caster.Learn(1, row => { row.BulletSpeed = 1000; row.BulletSize = 500; });
        List<string> order = [];
        ((BulletForwardObj)Watch(skill, EBulletObjType.EBulletForward, order)).SetTargetPos(new SVector3(6000, 0, 0));
        // He dies before the first pass. The enemy at 500 is within the bullet's size from the
        // start, yet the list must hold the end alone.
        caster.Die(null);
        battle.Run(50);
        Assert.Equal(["end 50"], order);
        Assert.Empty(BulletManager.instance.Bullets);
    }

    /// <summary>
    /// Creates the bullet at the origin, facing forward, and writes its signals into order until it
    /// ends.
    /// </summary>
    private static BaseBulletObjEntity Watch(BaseSkillCtrl owner, EBulletObjType kind, List<string> order, BaseSkillCtrl? skill = null)
    {
        int begin = FrameSyncSys.time;
        // Writes one entry for each unit, so two units hit at once give two equal entries and an
        // empty list gives none.
        void Tell(string what, int count) => order.AddRange(Enumerable.Repeat($"{what} {FrameSyncSys.time - begin}", count));
        string hit = skill is null ? "hit" : "in";
        BaseBulletObjEntity bullet = BulletManager.instance.Create(kind, owner, SVector3.zero, SVector3.forward)!;
        bullet.SignalSet.HitTargetsSignal.AddListener((_, units) => Tell(hit, units.Count));
        bullet.SignalSet.LeaveTargetsSignal.AddListener((_, units) => Tell("out", units.Count));
        bullet.SignalSet.BulletEndSignal.AddListener(ended =>
        {
            Tell("end", 1);
            // Without this the bullet would stay listed, and the checks for an empty Bullets would
            // fail.
            BulletManager.instance.DestroyBullet(ended);
        });
        return bullet;
    }
}
