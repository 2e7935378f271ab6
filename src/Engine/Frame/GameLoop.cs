using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// One rendered frame from input to drawing, always in this order. It needs no window: a program hands in what
/// its window reports, a test what it makes up.
/// </summary>
public static class GameLoop
{
    private static float _fixedTime;

    /// <summary>Draws what the scene holds now. Without a back end nothing is drawn and all else works.</summary>
    public static Action? Draw { get; set; }

    public static void Run(float realSeconds)
    {
        Input.BeginFrame();
        Clock.Advance(realSeconds);
        Log.Frame = Clock.FrameCount;
        RunFixedSteps(Math.Min(realSeconds, Clock.LongestFrame));
        Canvas.FitAll();
        Pointers.Run();
        Joystick.ReportAll();
        Lifecycle.RunUpdates();
        Routines.RunDue();
        Tweens.Advance();
        Animator.AdvanceAll();
        Lifecycle.RunLateUpdates();
        ScrollView.MoveAll();
        Lifecycle.RunDestroys();
        Canvas.FitAll();
        LayoutQueue.Run();
        Draw?.Invoke();
        Routines.RunEndOfFrame();
        Voices.Advance(realSeconds);
    }

    public static void TellFocus(bool hasFocus) => Lifecycle.TellFocus(hasFocus);

    /// <summary>Everything as in a program that has just started.</summary>
    public static void Reset()
    {
        Scenes.Reset();
        Routines.Reset();
        IEnumeratorTool.Reset();
        Managers.Forget();
        Tweens.Reset();
        Voices.Reset();
        Clock.Reset();
        Screen.Reset();
        Application.Reset();
        Input.Reset();
        Pointers.Reset();
        LayoutQueue.Reset();
        Painter.LeaveScene();
        _fixedTime = 0;
    }

    private static void RunFixedSteps(float seconds)
    {
        for (_fixedTime += seconds; _fixedTime >= Clock.FixedStep; _fixedTime -= Clock.FixedStep)
            Lifecycle.RunFixedUpdates();
    }
}
