/*
 * Checks when the steps of a routine run, by noting them in a list or counter and advancing the
 * engine frame by frame. Routines.Start with null starts a routine that no node owns, while
 * StartRoutine ties it to its behaviour's node. RunFrames takes 0.05 seconds a frame unless told
 * otherwise, and the waits below are reckoned from that.
 */
using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Engine;

public class RoutineTests : EngineTest
{
    private sealed class Owner : Behaviour;

    /// <summary>Starts a routine in its first frame.</summary>
    private sealed class Starter : Behaviour
    {
        public List<long> Frames { get; } = [];

        protected override void OnUpdate()
        {
            // The first step runs within StartRoutine and fills Frames, so later updates do not
            // start a second routine.
            if (Frames.Count == 0) StartRoutine(Count());
        }

        private IEnumerator Count()
        {
            for (int i = 0; i < 3; i++)
            {
                Frames.Add(Clock.FrameCount);
                yield return null;
            }
        }
    }

    private readonly List<string> _steps = [];
    private bool _gate;

    private IEnumerator Inner()
    {
        _steps.Add("inner");
        yield return null;
    }

    private IEnumerator Steps()
    {
        _steps.Add("first");
        yield return null;
        _steps.Add("next frame");
        yield return Inner();
        _steps.Add("after inner");
        yield return Wait.Until(() => _gate);
        _steps.Add("gate");
    }

    [Fact]
    public void Each_yield_decides_when_the_next_step_runs()
    {
        Routine routine = Routines.Start(null, Steps());
        // Start itself runs the routine up to its first yield, before any frame.
        Assert.Equal(["first"], _steps);
        RunFrames(1);
        // The inner routine begins in the same frame in which it is yielded, while its own yield
        // costs one more frame.
        Assert.Equal(["first", "next frame", "inner"], _steps);
        RunFrames(3);
        Assert.Equal("after inner", _steps[^1]);
        _gate = true;
        RunFrames(1);
        Assert.Equal("gate", _steps[^1]);
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void A_routine_that_starts_in_a_frame_goes_on_in_the_next()
    {
        Starter starter = new Node("starter").Add<Starter>();
        RunFrames(3);
        // A frame number that came twice would mean that the routine went on in the frame that had
        // started it.
        Assert.Equal([1, 2, 3], starter.Frames);
    }

    [Fact]
    public void Scaled_waits_stand_still_with_the_time_scale_and_real_ones_go_on()
    {
        int scaled = 0, real = 0;
        IEnumerator WaitFor(Wait wait, Action done)
        {
            yield return wait;
            done();
        }
        Routines.Start(null, WaitFor(Wait.Seconds(1), () => scaled++));
        Routines.Start(null, WaitFor(Wait.RealSeconds(1), () => real++));
        Clock.TimeScale = 0;
        // Thirty frames are 1.5 real seconds, enough for the real wait, while scaled time stays at
        // 0.
        RunFrames(30);
        Assert.Equal((0, 1), (scaled, real));
        Clock.TimeScale = 2;
        // At double speed 11 frames are 1.1 scaled seconds, just past the wait of 1.
        RunFrames(11);
        Assert.Equal(1, scaled);
    }

    [Fact]
    public void A_routine_ends_with_its_node()
    {
        Owner owner = new Node("owner").Add<Owner>();
        owner.StartRoutine(Steps());
        owner.Node.DestroyNow();
        RunFrames(2);
        Assert.Equal(["first"], _steps);
    }
}
