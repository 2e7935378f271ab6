/*
 * Casts skills whose distance was raised to 8 m inside a closed square of static obstacles, and
 * checks after 3 s that the caster is still inside and both units beyond it are still outside.
 */
using Valley.Battle;

namespace Valley.Tests.Battle;

public class FenceTests
{
    private const int LeapOfPet = 1015;

    /// <summary>The fence stands around the caster, 2 m away and 1 m thick. Behind it wait an enemy and a friend.</summary>
    [Theory]
    [InlineData(30005)]
    [InlineData(30006)]
    [InlineData(30007)]
    [InlineData(100401)]
    [InlineData(100601)]
    [InlineData(LeapOfPet)]
    public void NoSkillTakesAnybodyOverAFence(int skillId)
    {
        using PracticeField field = new(skillId, change: row => row.SkillDistance = 8000);
        for (int row = 37; row <= 43; row++)
            for (int column = 37; column <= 43; column++)
                if (row is 37 or 43 || column is 37 or 43) SmallBattle.Scene.BattleMap[row, column]!.mFlagValue = ObstacleType.StaticObstacle;
        HeroEntity[] others = [field.Enemy("enemy", 0, 4000), field.Friend("friend", 0, 4000)];
        // They face the caster, so the spot behind their backs lies farther out: a skill like
        // 100401, which ends behind its target, would have to land beyond the fence.
        foreach (HeroEntity other in others) other.SetForward(SVector3.back, true);
        if (skillId == LeapOfPet) field.LearnFromPet(1);
        else field.Learn();
        field.Cast(range: 500);
        field.Run(3000);
        Assert.InRange(field.Caster.LogicPos.z, 0, 2000);
        Assert.All(others, other => Assert.InRange(other.LogicPos.z, 3000, 5000));
    }
}
