/*
 * Decides by asking, not by listening, whether a step is done. RunStep asks IsDone when a step
 * begins and OnLogicFrame asks again in each frame while it is under way; GuideDeeds supplies what
 * happened earlier. LookAtPoint delays the next step after a capture.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>What the steps wait for.</summary>
public sealed partial class NoviceGuideGameCore
{
    private const int PlaceRadius = 6000;
    private const int LookTime = 2000;
    private const int LookBackAfter = 3000;
    /// <summary>
    /// Counted from the same moment as LookBackAfter: 3000 plus a LookTime of 2000.
    /// </summary>
    private const int GoOnAfterLook = 5000;

    /// <summary>
    /// RunStep clears it, so a click from an earlier step can't finish a later one.
    /// </summary>
    private bool _hasClicked;

    /// <summary>The player has clicked. The battle stands still until then.</summary>
    public void Click()
    {
        // _isUnderWay is set with a step at hand, which is why CurStep can't be null behind it.
        if (!_isUnderWay || (EGuideEvent)CurStep!.EventType != EGuideEvent.ClickAnywhere) return;
        ResumeWorld();
        InputSys.instance.ReqLocalInput(ELocalInput.GuideClick);
    }

    public void OnClick() => _hasClicked = true;

    private static void StopWorld() => MobaGameSys.instance.TimeScale = 0;

    private static void ResumeWorld() => MobaGameSys.instance.TimeScale = 1;

    /// <summary>
    /// A place without exactly three coordinates counts as reached, and an unknown event as done,
    /// so such rows don't hold up the guide.
    /// </summary>
    private bool IsDone(Novice step) => (EGuideEvent)step.EventType switch
    {
        EGuideEvent.ReachPlace => step.TargetPos is not [int x, int y, int z]
            || _hero.Overlaps(new SVector3(x, y, z), PlaceRadius) || _deeds.HasFallen(step.TemplateId),
        EGuideEvent.ReachLevel => _hero.UnitAttr.GetStored(EAttrType.Level) >= step.TargetLevel,
        EGuideEvent.ClickAnywhere => _hasClicked,
        EGuideEvent.UseSkill => _deeds.HasUsed(step.SkillSlot) || _deeds.HasFallen(step.TemplateId),
        EGuideEvent.Kill => _deeds.HasFallen(step.TemplateId),
        EGuideEvent.Capture => _deeds.HasCaptured,
        EGuideEvent.Choose => _hero.UnitSkill is { CurSelectSkill: UnitSkill.ESelectSkill.ENone } skills && skills.GetLearnSkillQueue().Count == 0,
        _ => true,
    };

    /// <summary>Shows the player what he has won before the next step.</summary>
    private void LookAtPoint(Novice step)
    {
        // Without a usable position the camera stays, but both timers still run and the guide goes
        // on.
        if (step.TargetPos is [int x, int y, int z]) Stage.Camera.Follow(null, new SVector3(x, y, z), LookTime);
        TimerFrameSys.instance.AddTimerAction(LookBackAfter, () => Stage.Camera.Follow(_hero, _hero.LogicPos, LookTime));
        TimerFrameSys.instance.AddTimerAction(GoOnAfterLook, NextGuideStep);
    }
}
