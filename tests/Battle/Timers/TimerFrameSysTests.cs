/*
 * Checks when timed actions run, by playing frames by hand and noting each action with the time at
 * which it ran. Add sets a timer that writes its name and the clock into _calls, Run plays the
 * frames, and the tests compare the list. A frame lasts 50 ms, so a wait ends at the first
 * multiple of 50 that reaches it.
 */
using UdpMsg;
using Valley.Battle;

namespace Valley.Tests.Battle;

public sealed class TimerFrameSysTests
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each opens a game of its own and may count on
    /// the clock starting at zero and the first timer getting id 1.
    /// </summary>
    private readonly TimerFrameSys _timers = MobaGameSys.Open().Timers;
    private readonly List<string> _calls = [];

    [Fact]
    public void TimersEndInTheFirstFrameThatReachesThemInTheOrderOfAdding()
    {
        Assert.Equal(1, Add("late", 101));
        Add("now", 0);
        Add("early", 100);
        Add("also late", 120);
        // 101 and 120 both end at 150, where the order of adding decides. A wait of 0 still needs
        // one frame and ends at 50.
        Run(4);
        Assert.Equal(["now 50", "early 100", "late 150", "also late 150"], _calls);
    }

    [Fact]
    public void ProgressRunsInEveryFrameUpToTheLast()
    {
        _timers.AddTimerAction(120, () => _calls.Add("end"), (elapsed, wait) => _calls.Add($"{elapsed}/{wait}"));
        Run(5);
        // The elapsed time is not cut to the wait: the third frame reports 150 of 120 before it
        // ends the timer.
        Assert.Equal(["50/120", "100/120", "150/120", "end"], _calls);
    }

    [Fact]
    public void ATimerAddedByATimerWaitsForTheNextFrame()
    {
        _timers.AddTimerAction(0, () => Add("second", 0));
        Run(3);
        Assert.Equal(["second 100"], _calls);
    }

    [Fact]
    public void ATimerCanBeTakenBackUntilItsFrameBegins()
    {
        int unstarted = Add("unstarted", 0);
        Assert.True(_timers.RemoveTimerAction(unstarted));
        Assert.False(_timers.RemoveTimerAction(unstarted));
        int running = Add("running", 100);
        int due = 0;
        // This timer was added before due, so it acts first. Taking due back answers true, yet its
        // action still runs, because the frame has begun.
        _timers.AddTimerAction(50, () => Assert.True(_timers.RemoveTimerAction(due)));
        due = Add("due in the same frame", 50);
        Run(1);
        Assert.True(_timers.RemoveTimerAction(running));
        Run(4);
        Assert.Equal(["due in the same frame 50"], _calls);
        Assert.False(_timers.RemoveTimerAction(due));
    }

    /// <summary>Two timers that shared one record would end together and forget one of their actions.</summary>
    [Fact]
    public void AnEndedTimerThatIsTakenBackOnceMoreIsUsedAgainOnlyOnce()
    {
        int ended = Add("ended", 0);
        _timers.AddTimerAction(100, () => Assert.True(_timers.RemoveTimerAction(ended)));
        Run(4);
        Add("first", 50);
        Add("second", 50);
        Run(1);
        // Four frames have passed, so both new waits start at 200 and end at 250.
        Assert.Equal(["ended 50", "first 250", "second 250"], _calls);
    }

    [Fact]
    public void ABrokenTimerCostsNobodyElseTheFrame()
    {
        using LogCatcher log = new();
        _timers.AddTimerAction(0, () => throw new InvalidOperationException("broken on purpose"));
        Add("next", 0);
        Run(2);
        Assert.Equal(["next 50"], _calls);
        // Just one error after two frames: a timer that threw is not tried again.
        Assert.Contains("broken on purpose", Assert.Single(log.Errors));
    }

    /// <summary>
    /// The clock is read when the action runs, not when the timer is added.
    /// </summary>
    private int Add(string name, int wait) => _timers.AddTimerAction(wait, () => _calls.Add($"{name} {FrameSyncSys.time}"));

    private void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            // The clock moves before the timers look at it, so an action in the first frame sees
            // 50 and not 0.
            FrameSyncSys.instance.RunOneFrame(new s2c_onFrame { FrameId = FrameSyncSys.instance.CurFrame });
            _timers.OnLogicFrame();
        }
    }
}
