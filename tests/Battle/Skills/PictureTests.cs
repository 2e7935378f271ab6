/*
 * Checks which effects and sounds a shot and a buff ask for, and in what order. RecordingStage
 * takes the calls and turns them into text, which is compared line by line.
 */
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

public class PictureTests
{
    [Fact]
    public void AShotIsSeenAndHeardFromTheCastToTheHit()
    {
        using PracticeField field = new(109, change: row =>
        {
            (row.CastEffect, row.CastHangPointType, row.BulletEffect) = (11, (int)EHangPoint.EHeadPoint, 12);
            (row.BeHurtEffect, row.BeHurtHangPointType, row.ShootMusic, row.HitMusic) = (13, 3, 14, 15);
            (row.SkillDistance, row.BulletSpeed, row.FlyStartPoint) = (8000, 18000, [0, 1200, 600]);
        });
        int caster = field.Caster.EntityId;
        int enemy = field.Enemy("enemy", 0, 3000).EntityId;
        // It records from here on, so it has to exist before the cast.
        RecordingStage stage = new();
        field.Learn();
        field.Cast();
        field.Run(1000);
        // The bullet starts at FlyStartPoint and is sent the full SkillDistance of 8000, though
        // the enemy stands at 3000; the hit hides it. Effects whose id begins with 8 are left out.
        Assert.Equal(
            [
                $"show 11 on {caster} EHeadPoint for 2000", "play 14",
                "show 12 at 0, 1200, 600 for 0", "move 12 to 0, 1200, 8000 with 18000",
                $"show 13 on {enemy} EBeHitPoint for 2000", "play 15", "hide 12 after 0",
            ],
            stage.Calls.Where(call => !call.StartsWith("show 8", StringComparison.Ordinal)));
    }

    /// <summary>
    /// The 2 is the entity id of the dummy in a fresh battle, so a unit added before it would
    /// change the text.
    /// </summary>
    [Theory]
    [InlineData(EHangPoint.EFootPoint, "on 2 EFootPoint")]
    [InlineData(EHangPoint.ENoFollow, "at 1000, 0, 0")]
    public void ABuffShowsAsLongAsItRunsAndFades(EHangPoint point, string place)
    {
        using SmallBattle battle = new();
        RecordingStage stage = new();
        Buffinfo row = Trial.Buff(EBuffType.EImmune, 500);
        (row.BuffEffect, row.HangPoint, row.BuffDestroyDelayTime) = (21, (int)point, 300);
        battle.AddDummy(ECamp.EBlue, 1000, 0).Give(row);
        Assert.Equal([$"show 21 {place} for 0"], stage.Calls);
        battle.Run(500);
        // The buff ends after its 500 ms, and BuffDestroyDelayTime is the time its effect gets to
        // fade.
        Assert.Equal("hide 21 after 300", stage.Calls[^1]);
    }
}
