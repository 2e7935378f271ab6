namespace Valley.Battle;

/// <summary>Skills that put their unit somewhere else at once.</summary>
public partial class BaseSkillCtrl
{
    /// <summary>How long the camera takes to follow, in ms: a little less after a jump that an obstacle cut short.</summary>
    protected const int GlideTime = 100;
    protected const int ShortGlideTime = 67;

    /// <summary>
    /// Free ground at the place or within the distance, else the point short of the first obstacle on the way. Answers
    /// the camera's time to follow, and 0 when there is nowhere to land.
    /// </summary>
    protected int FindLanding(ref SVector3 place, int distance)
    {
        place.y = 0; // it may be the place of somebody who is in the air
        PathFinding paths = BattleScene.instance.PathFinding;
        if (paths.SamplePosition(ref place, distance, ObstacleType.All) && Master.UnitMove.CanComeTo(place)) return GlideTime;
        return paths.GetReachablePosition(Master.LogicPos, ref place, false, ObstacleType.All) ? ShortGlideTime : 0;
    }

    /// <summary>The unit faces the way it went.</summary>
    protected void JumpTo(SVector3 place)
    {
        Master.SetForward((place - Master.LogicPos).normalizedXz, true);
        Master.SetLogicPos(place);
    }

    protected void BringPet() => (Master as HeroEntity)?.PetAvatar?.SetPos(Master.LogicPos, Master.LogicForward);

    /// <summary>The camera of the player who leads this unit glides after it.</summary>
    protected void LetCameraFollow(int time)
    {
        if (InputSys.instance.MainHeroEntity == Master) Stage.Camera.Follow(Master, Master.LogicPos, time);
    }
}
