/*
 * Waits for a tutorial step by listening to signals. WaitFor picks the condition from the row's
 * EventType; the method for it stores the target, adds a listener and leaves in _release the
 * action that undoes the waiting. The handler checks each signal against the target and calls
 * NextGuideStep when it fits. Clicks differ: they stop the battle's time and go on through Click
 * and OnClick.
 */
using Valley.Foundation;

namespace Valley.Battle;

/// <summary>What a step waits for.</summary>
public sealed partial class NoviceGuideGameCore
{
    private const int PlaceRadius = 6000;
    private const int LookTime = 2000;
    private const int LookBackAfter = 3000;
    /// <summary>
    /// Both timers start at the capture: the camera turns back at 3000, and the next step is called
    /// at 7000.
    /// </summary>
    private const int GoOnAfterLook = 7000;
    private const int NumbersOfAPlace = 3;
    private const int NumbersOfAClick = 8;

    /// <summary>
    /// WaitFor casts the table's EventType to this, so the numbers must agree with the table.
    /// </summary>
    private enum EGuideEvent
    {
        ReachPlace = 1,
        ReachLevel = 2,
        ClickAnywhere = 3,
        ClickPlace = 4,
        Kill = 5,
        Capture = 6,
    }

    private bool _isWaitingForClick;
    private SVector3 _targetPos;
    private int _targetLevel;
    private int _templateId;

    /// <summary>The player has clicked where he was asked to. The battle stands still until then.</summary>
    public void Click()
    {
        // The flag falls with the first click, so further clicks neither send another input nor
        // touch the time scale.
        if (!_isWaitingForClick) return;
        _isWaitingForClick = false;
        ResumeWorld();
        // The step doesn't move on here; the click is sent as an input, and OnClick is what
        // advances the guide.
        InputSys.instance.ReqLocalInput(ELocalInput.GuideClick);
    }

    public void OnClick() => NextGuideStep();

    private static void StopWorld() => MobaGameSys.instance.TimeScale = 0;

    private static void ResumeWorld() => MobaGameSys.instance.TimeScale = 1;

    private static bool HasNumbers<T>(Novice step, List<T>? numbers, int needed)
    {
        // A missing list fails as well, because null compares as false.
        if (numbers?.Count >= needed) return true;
        Log.Error($"[策划]: Novice 表 id= {step.Id} 需要{needed}个数字, 跳过此步骤");
        return false;
    }

    private void WaitFor(Novice step)
    {
        // A row with too few numbers fails its guard and lands in the default branch: a ReachPlace
        // with two coordinates is logged and the guide goes straight on.
        switch ((EGuideEvent)step.EventType)
        {
            case EGuideEvent.ReachPlace when HasNumbers(step, step.TargetPos, NumbersOfAPlace):
                WaitForPlace(step);
                break;
            case EGuideEvent.ReachLevel:
                WaitForLevel(step);
                break;
            case EGuideEvent.ClickAnywhere:
                WaitForClick("任意");
                break;
            case EGuideEvent.ClickPlace when HasNumbers(step, step.ClickOnLocation, NumbersOfAClick):
                WaitForClick("指定");
                break;
            case EGuideEvent.Kill:
                WaitForKill(step);
                break;
            case EGuideEvent.Capture when HasNumbers(step, step.TargetPos, NumbersOfAPlace):
                WaitForCapture(step);
                break;
            default:
                BDebug.Log("引导任务: 无条件, 直接下一步", "yellow", LogType.UI);
                NextGuideStep();
                break;
        }
    }

    private void WaitForPlace(Novice step)
    {
        _targetPos = new SVector3(step.TargetPos![0], step.TargetPos[1], step.TargetPos[2]);
        BDebug.Log($"引导任务: 到达指定位置 [{_targetPos}]", "yellow", LogType.UI);
        _hero.SignalSet.OnMoveToSignal.AddListener(OnMoveTo);
        _release = () => _hero.SignalSet.OnMoveToSignal.RemoveListener(OnMoveTo);
        // The hero may be standing there already and send no move. The check comes after _release
        // is set, since it can end the step at once.
        OnMoveTo(_hero.LogicPos);
    }

    private void OnMoveTo(SVector3 pos)
    {
        // The hero's own radius counts too, so his edge has to reach the circle, not his centre.
        if (CPhysics.CheckCircleAndCircle(pos, _hero.Radius, _targetPos, PlaceRadius)) NextGuideStep();
    }

    private void WaitForLevel(Novice step)
    {
        _targetLevel = step.TargetLevel;
        BDebug.Log($"引导任务: 到达指定等级 [{_targetLevel}]", "yellow", LogType.UI);
        _hero.SignalSet.OnLevelUpSignal.AddListener(OnLevelUp);
        _release = () => _hero.SignalSet.OnLevelUpSignal.RemoveListener(OnLevelUp);
        // Covers a hero who has the level already; the old level isn't used, so 0 will do.
        OnLevelUp(0, _hero.UnitAttr.GetValue(EAttrType.Level));
    }

    private void OnLevelUp(int old, int level)
    {
        // At least, not exactly: a jump from 2 to 4 also fulfils a target of 3.
        if (level >= _targetLevel) NextGuideStep();
    }

    private void WaitForClick(string where)
    {
        // The place goes into the log alone; both kinds of click wait in the same way.
        BDebug.Log($"引导任务: 点击屏幕{where}位置", "yellow", LogType.UI);
        _isWaitingForClick = true;
        _release = () => _isWaitingForClick = false;
        StopWorld();
    }

    private void WaitForKill(Novice step)
    {
        _templateId = step.TemplateId;
        BDebug.Log($"引导任务: 击杀指定目标 [{_templateId}]", "yellow", LogType.UI);
        // Kills count from this moment on, with no look at earlier ones.
        _hero.SignalSet.OnKillSignal.AddListener(OnKill);
        _release = () => _hero.SignalSet.OnKillSignal.RemoveListener(OnKill);
    }

    private void OnKill(DamageInfo info)
    {
        if (info.Defenser?.TemplateId == _templateId) NextGuideStep();
    }

    private void WaitForCapture(Novice step)
    {
        BDebug.Log("引导任务: 占领机关塔", "yellow", LogType.UI);
        if (BattleScene.instance.FindMachine() is not { } machine) return;
        _targetPos = new SVector3(step.TargetPos![0], step.TargetPos[1], step.TargetPos[2]);
        machine.SignalSet.OnCaptureCompleteSignal.AddListener(OnCaptureComplete);
        _release = () => machine.SignalSet.OnCaptureCompleteSignal.RemoveListener(OnCaptureComplete);
    }

    /// <summary>Shows the player what he has won before the next step.</summary>
    private void OnCaptureComplete(ECamp camp)
    {
        // A capture by the other side leaves the listener in place, and the wait goes on.
        if (camp != _hero.Camp) return;
        // Released before the timers start, so that another capture during the look can't queue a
        // second NextGuideStep.
        _release?.Invoke();
        _release = null;
        Stage.Camera.Follow(null, _targetPos, LookTime);
        // The hero's position is read when the timer fires, as he may have moved by then.
        TimerFrameSys.instance.AddTimerAction(LookBackAfter, () => Stage.Camera.Follow(_hero, _hero.LogicPos, LookTime));
        TimerFrameSys.instance.AddTimerAction(GoOnAfterLook, NextGuideStep);
    }
}
