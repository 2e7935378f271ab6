/*
 * A cast seeks a landing for the far point of the aim and jumps only if there is one; the base
 * cast runs either way.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>A jump along the aim; it reaches farther with each level of the pet.</summary>
[Skill((int)ESkillType.E1015)]
public sealed class Skill_Pet_1015(BaseEntity entity, Skillinfo skillInfoData) : BasePetSkillCtrl(entity, skillInfoData)
{
    private const int SearchDistance = 1000;

    public override void CastOutSkill()
    {
        SVector3 place = FarPoint(AimDirection(Angle));
        int glideTime = FindLanding(ref place, SearchDistance);
        // The glide time doubles as the answer: without a positive one there is no jump.
        if (glideTime > 0)
        {
            JumpTo(place);
            LetCameraFollow(glideTime);
        }
        base.CastOutSkill();
    }

    /// <summary>Straight ahead.</summary>
    public override bool IntelligentCasting(out int angle, out int mag)
    {
        angle = SVector3.SignedAngle(Master.BornForward, Master.LogicForward, SVector3.up);
        mag = 1000;
        return true;
    }

    /// <summary>
    /// At level 3 with 50 per level the factor is 2 * 50 + 1000 = 1100, so 5000 becomes 5500.
    /// </summary>
    protected override void SkillGrow2() => SkillDistance = Grow(SkillDistance, PetData.buffMultiple1);
}
