/*
 * Checks skills that a hero gets through a pet: whom they reach and how they change with the pet's
 * level. LearnFromPet equips a pet whose growth numbers are fixed in PracticeField, and the
 * expected ratios belong to those numbers. It also fetches the skill from the hero's slot, so it
 * must run before a test casts or inspects the skill.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class PetSkillTests
{
    /// <summary>Enemies stand 2.5 m and 3.3 m ahead and 2.5 m behind, a friend between them.</summary>
    [Theory]
    [InlineData(1001, "near B1, near hurt")]
    [InlineData(1002, "caster B1, caster B2")]
    [InlineData(1003, "far B1, far hurt, near B1, near hurt")]
    [InlineData(1004, "caster B1, caster B2")]
    [InlineData(1005, "near B1, near hurt")]
    [InlineData(1006, "caster hurt, friend hurt, near B1, near buff 3011, near hurt")]
    [InlineData(1007, "near B1, near hurt")]
    [InlineData(1008, "behind B2, caster B1, caster healed, far B2, friend B1, friend healed, near B2")]
    [InlineData(1010, "far B1, far hurt, near B1, near hurt")]
    [InlineData(1011, "behind B1, behind hurt, far B1, far hurt, near B1, near hurt")]
    [InlineData(1012, "caster B1")]
    [InlineData(1013, "caster B1")]
    [InlineData(1015, "")]
    [InlineData(1016, "behind B1, behind hurt, far B1, far hurt, near B1, near hurt")]
    [InlineData(1017, "far B1, far hurt, near B1, near hurt")]
    public void EachSkillReachesWhomItShould(int skillId, string expected)
    {
        using PracticeField field = new(skillId);
        RoleSkillTests.PlaceUnits(field);
        field.LearnFromPet(1);
        field.Cast(range: 500);
        field.Run(3000);
        Assert.Equal(expected, string.Join(", ", field.Seen.Keys));
        // A buff's key appears with 0 as soon as the buff is added and grows only when a frame
        // ends with the buff still carried. More than 0 therefore means that it outlasted at least
        // one frame.
        Assert.All(field.Seen.Where(seen => seen.Key.Contains(" B")), buff => Assert.True(buff.Value > 0, buff.Key));
    }

    [Fact]
    public void DamageAndBuffsGrowWithThePet()
    {
        int[] hurt = new int[2];
        int[] level = new int[2];
        foreach (int trial in new[] { 0, 1 })
        {
            using PracticeField field = new(1001);
            // With defence and physical attack at 0, neither blurs the ratio between the two
            // hurts.
            HeroEntity enemy = field.Enemy("enemy", 0, 2500).With(EAttrType.DefPhysic, 0).With(EAttrType.DefMagic, 0);
            field.Caster.With(EAttrType.AtkPhysic, 0);
            enemy.SignalSet.OnAddBuffSignal.AddListener(buff => level[trial] = buff.BuffLevel);
            field.LearnFromPet(1 + 4 * trial);
            field.Cast();
            field.Run(1000);
            // The indexer throws if the enemy was never hurt, so a miss cannot pass as two equal
            // zeros.
            hurt[trial] = (int)field.Seen["enemy hurt"];
        }

        Assert.Equal((hurt[0] * 1400L / 1000, 1, 5), (hurt[1], level[0], level[1]));
    }

    [Fact]
    public void SomeSkillsGrowInReachOrCoolDown()
    {
        using PracticeField leap = new(1015);
        leap.LearnFromPet(3);
        Assert.Equal(TableBattleTool.GetSkillInfoDataById(1015)!.SkillDistance * 8 / 10, leap.Skill.SkillDistance);
        Assert.True(leap.Skill.IntelligentCasting(out int angle, out int range));
        Assert.Equal((0, 1000), (angle, range));
        leap.Cast();
        leap.Run(500);
        // Cast() passes a range of 0, yet the leap must cover the whole shortened distance.
        Assert.Equal(leap.Skill.SkillDistance, leap.Caster.LogicPos.z);
    }

    /// <summary>
    /// Nothing is cast here: learning alone must put the buff on the hero.
    /// </summary>
    [Fact]
    public void ANapHelpsFromTheStart()
    {
        using PracticeField field = new(1014);
        field.LearnFromPet(1);
        Assert.Equal(1, field.Caster.UnitBuff.Count);
    }

    [Fact]
    public void ABreathOfFireHoldsItsHero()
    {
        using PracticeField field = new(1003, change: row => row.SummonTime = 1000);
        field.LearnFromPet(1);
        field.Cast();
        field.Run(800);
        Assert.False(field.Skill.CanBreakSkill());
        // Both runs add up to 1250 ms, past the SummonTime of 1000 that still held the hero at
        // 800.
        field.Run(450);
        Assert.True(field.Skill.CanBreakSkill());
    }
}
