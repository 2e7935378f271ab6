/*
 * Casts role skills on placed units and checks whom they reach, where the caster ends up and when
 * things happen. The table test compares the sorted names in Seen; the others place their own
 * units and, where timing or distance matters, overwrite values of the skill's row while the field
 * is built. Learn creates the skill, so it comes before Cast and before any listener on the skill.
 * Time passes only in Run, which Learn also calls for its pause.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

/// <summary>The skills that heroes bring along.</summary>
public class RoleSkillTests
{
    /// <summary>Enemies stand 2.5 m and 3.3 m ahead and 2.5 m behind, a friend between them.</summary>
    [Theory]
    [InlineData(101, "far R1, far hurt, near R1, near hurt")]
    [InlineData(102, "far R1, far hurt, near R1, near hurt")]
    [InlineData(100601, "far R1, far hurt, near R1, near hurt")]
    [InlineData(104, "near buff 1042, near buff 1043, near hurt")]
    [InlineData(105, "caster buff 1052, caster buff 1053")]
    [InlineData(106, "behind R1, behind hurt, far R1, far hurt, near R1, near hurt")]
    [InlineData(107, "near buff 1072, near hurt")]
    [InlineData(100501, "caster buff 1005012, caster buff 1005013, caster healed, friend buff 1005012, friend buff 1005013, friend healed")]
    [InlineData(109, "near R1, near hurt")]
    [InlineData(100401, "caster R1, near R2, near hurt")]
    [InlineData(100101, "behind R1, behind hurt, far R1, far hurt, near R1, near hurt")]
    [InlineData(100201, "far R1, far hurt, near R1, near hurt")]
    [InlineData(113, "behind R1, behind hurt, far R1, far hurt, near R1, near hurt")]
    [InlineData(100301, "far R1, far hurt, near R1, near hurt")]
    public void EachSkillReachesWhomItShould(int skillId, string expected)
    {
        using PracticeField field = new(skillId);
        PlaceUnits(field);
        field.Learn();
        field.Cast(range: 400);
        field.Run(6000);
        Assert.Equal(expected, string.Join(", ", field.Seen.Keys));
    }

    [Fact]
    public void ASwingHurtsWhoWasThereAtItsStart()
    {
        using PracticeField field = new(101);
        HeroEntity enemy = field.Enemy("enemy", 0, 2000);
        HeroEntity late = field.Enemy("late", 0, 9000);
        field.Learn();
        field.Cast();
        // The two trade places after the cast but before the next frame. Only the one now 9 m away
        // may be hurt, which shows that the targets were settled by the cast.
        enemy.SetLogicPos(new SVector3(0, 0, 9000));
        late.SetLogicPos(new SVector3(0, 0, 2000));
        field.Run(1000);
        Assert.Equal(["enemy R1", "enemy hurt"], field.Seen.Keys);
    }

    [Theory]
    [InlineData(5000, 5000)]
    [InlineData(0, 0)]
    public void ADashHurtsEachUnitOnceAndMayBeBrokenAfterwards(int distance, int way)
    {
        using PracticeField field = new(100601, change: row =>
            (row.SkillDistance, row.BulletSpeed, row.SkillAtkTime, row.SkillActTotalTime) = (distance, 5000, 100, 3000));
        // Hits are counted here because Seen adds the hurts up and could not tell one hit from
        // two.
        int hits = 0;
        field.Enemy("enemy", 0, 2000).SignalSet.OnBeHurtSignal.AddListener(_ => hits++);
        field.Learn();
        field.Cast();
        field.Run(150);
        // At 150 ms the strike time of 100 has passed. A dash of no length is over and may be
        // broken, while 5000 at a speed of 5000 needs about a second more. Both are free at 1350
        // ms, long before the total time of 3000.
        Assert.Equal(distance == 0, field.Skill.CanBreakSkill());
        field.Run(1200);
        Assert.Equal((true, way, distance == 0 ? 0 : 1), (field.Skill.CanBreakSkill(), field.Caster.LogicPos.z, hits));
    }

    [Fact]
    public void WhoFallsInHisDashHurtsNobodyAnyMore()
    {
        using PracticeField field = new(100601, change: row =>
            (row.SkillDistance, row.BulletSpeed, row.SkillAtkTime, row.SkillActTotalTime) = (5000, 5000, 100, 3000));
        HeroEntity enemy = field.Enemy("enemy", 0, 4000);
        field.Learn();
        field.Cast();
        // About 200 ms of dashing at 5000 a second bring the caster to roughly z 1000, well short
        // of the enemy at 4000.
        field.Run(300);
        field.Kill(field.Caster, by: enemy);
        field.Run(1500);
        Assert.DoesNotContain("enemy hurt", field.Seen.Keys);
        // The lower bound proves that the dash had begun; without it a hero who never moved would
        // pass.
        Assert.InRange(field.Caster.LogicPos.z, 1, 2000);
    }

    [Fact]
    public void EveryThirdMatchStuns()
    {
        using PracticeField field = new(107);
        field.Enemy("enemy", 0, 2000);
        field.Learn();
        List<bool> stuns = [];
        for (int cast = 0; cast < 6; cast++)
        {
            long before = field.Seen.GetValueOrDefault("enemy buff 1073");
            field.Skill.ResetSkillCool();
            field.Cast();
            field.Run(1500);
            // Compares with the total before this cast, since Seen keeps growing. The stun must
            // also end within its own 1500 ms, or the fourth cast would count as a stun too.
            stuns.Add(field.Seen.GetValueOrDefault("enemy buff 1073") > before);
        }

        Assert.Equal([false, false, true, false, false, true], stuns);
    }

    [Fact]
    public void WhoSuffersIsFreedAndWhoDoesNotGetsAShield()
    {
        using PracticeField field = new(100501);
        HeroEntity friend = field.Friend("friend", 0, 1500);
        friend.Give(Trial.Buff(EBuffType.EUnmovable, 5000));
        friend.Give(Trial.Buff(EBuffType.ESilent, 5000));
        field.Learn();
        field.Cast();
        field.Run(1000);
        // Both buffs would last 5000 ms, so after 1000 they can only have been removed. A count of
        // 0 also means that the friend got no shield buff in their place.
        Assert.Equal((0, 0), (friend.UnitBuff.Count, friend.Get(EAttrType.Shield)));
        Assert.True(field.Caster.Get(EAttrType.Shield) > 0);
    }

    /// <summary>On the ground, even if the target is in the air just then.</summary>
    [Fact]
    public void AnAmbushEndsBehindItsTarget()
    {
        using PracticeField field = new(100401);
        HeroEntity enemy = field.Enemy("enemy", 3000, 3000);
        enemy.SetForward(SVector3.right, true);
        enemy.Give(Trial.Buff(EBuffType.EBeatFly, 1000, 0));
        // The pause lets the blow lift the enemy before the cast.
        field.Learn(pause: 300);
        field.Cast();
        // No frame runs after the cast, so the jump must happen inside it. The enemy looks right
        // from x 3000; 2000 behind it is x 1000.
        Assert.Equal((new SVector3(1000, 0, 3000), SVector3.right), (field.Caster.LogicPos, field.Caster.LogicForward));
    }

    [Fact]
    public void ALongArrowStunsWhoIsSlowAlready()
    {
        using PracticeField field = new(100201);
        // Set as an attribute and not through a buff, so that no further buff name gets into Seen.
        field.Enemy("slowed", 0, 3000).UnitAttr.SetValue(EAttrType.MoveSpeedRatio, -100);
        field.Enemy("quick", 0, 5000);
        field.Learn();
        field.Cast();
        field.Run(1500);
        Assert.Equal(["quick R1", "quick hurt", "slowed R2", "slowed hurt"], field.Seen.Keys);
    }

    [Fact]
    public void TheDrumSoundsTwice()
    {
        using PracticeField field = new(113, change: row => (row.BulletInterval, row.SkillAtkTime, row.SkillActTotalTime) = (500, 300, 2000));
        List<int> moments = [];
        field.Enemy("enemy", 0, 2000).SignalSet.OnAddBuffSignal.AddListener(_ => moments.Add(FrameSyncSys.time));
        int castOut = 0;
        field.Learn();
        field.Skill.SignalSet.OnSkillCastOutSignal.AddListener(() => castOut = FrameSyncSys.time);
        field.Cast();
        field.Run(2500);
        // These are absolute battle times, so a pause before the cast would shift them all. The
        // first beat falls on SkillAtkTime, the second follows after the interval of 500, and the
        // skill is cast out at 900 without waiting for the total of 2000.
        Assert.Equal([300, 850, 900], [.. moments, castOut]);
    }

    [Fact]
    public void AGrenadeBurstsWhereItWasAimedOrAtWhomItTouches()
    {
        using PracticeField field = new(100301);
        field.Enemy("aimed at", 1500, 6000);
        field.Learn();
        field.Cast(range: 800);
        field.Run(1000);
        Assert.Contains("aimed at hurt", field.Seen.Keys);

        // Placed only now, because on the line of flight it would have stopped the first grenade.
        // The other one stands on the same line, where a grenade that flew on would reach it.
        field.Enemy("in the way", 0, 2000);
        field.Enemy("beyond", 0, 6000);
        field.Skill.ResetSkillCool();
        field.Cast(range: 800);
        field.Run(1000);
        Assert.Contains("in the way hurt", field.Seen.Keys);
        Assert.DoesNotContain("beyond hurt", field.Seen.Keys);
    }

    /// <summary>
    /// PetSkillTests uses this line-up too: a changed name or place alters the expected texts of
    /// both classes. The friend stands between the caster and the nearest enemy, so a skill that
    /// wrongly strikes its own side shows up.
    /// </summary>
    internal static void PlaceUnits(PracticeField field)
    {
        field.Enemy("near", 0, 2500);
        field.Enemy("far", 300, 3300);
        field.Friend("friend", 0, 1500);
        field.Enemy("behind", 0, -2500);
    }
}
