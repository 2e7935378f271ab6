/*
 * Checks how competing requests for a time scale are settled and when they reach the Clock.
 * Requests go to the shared TimeScaleManager, and a TimeScaleProcessor in the scene carries the
 * result over when a frame runs. Since the manager is a single instance, it is reset both before
 * and after a test.
 */
using Valley.BattleView;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.BattleView;

public sealed class TimeScaleTests : EngineTest
{
    private readonly TimeScaleManager _time = TimeScaleManager.Instance;

    public TimeScaleTests()
    {
        _time.Reset();
        new Node("TimeScale").Add<TimeScaleProcessor>();
    }

    public override void Dispose()
    {
        _time.Reset();
        base.Dispose();
    }

    /// <summary>"a0.5" asks for a half, "-a" withdraws that, "p" pauses, "g" goes on.</summary>
    [Theory]
    [InlineData("a0.5 b0.2", 0.2f)]
    [InlineData("a0.5 b0.2 -b", 0.5f)]
    [InlineData("a0.5 b0.2 a0.8", 0.8f)]
    [InlineData("a0.5 b0.2 -a", 0.2f)]
    [InlineData("a0.5 -a", 1)]
    [InlineData("a0.5 p", 0)]
    [InlineData("a0.5 p g", 0.5f)]
    public void The_newest_request_counts_and_a_pause_above_all(string steps, float expected)
    {
        // Requests are told apart by their owner. A second one from the same owner counts as the
        // newest: "a0.5 b0.2 a0.8" ends at 0.8, not at 0.2.
        Dictionary<char, object> owners = new() { ['a'] = new object(), ['b'] = new object() };
        foreach (string step in steps.Split(' '))
        {
            if (step is "p" or "g") _time.DoPause(step == "p");
            else if (step[0] == '-') _time.StopTimeScale(owners[step[1]]);
            else _time.StartTimeScale(owners[step[0]], float.Parse(step[1..]));
        }
        RunFrames(1);
        Assert.Equal(expected, Clock.TimeScale);
    }

    [Fact]
    public void An_effect_can_hold_time_and_lets_it_go_by_itself()
    {
        // The node stays inactive until its list of holds is filled, so that the effect starts
        // with it.
        Node effect = new("hit") { Active = false };
        effect.Add<ScaleFrameTime>().frameTimeScale = [new ScaleFrameTimeInfo { frame = 1, scale = 0, frameCount = 10 }];
        effect.Active = true;
        RunFrames(5, 0.02f);
        Assert.Equal(0, Clock.Delta);
        // Fifteen frames are past the hold of ten. It has to be counted in something that runs on
        // while Clock.Delta is 0, or it would never end.
        RunFrames(10, 0.02f);
        Assert.Equal(0.02f, Clock.Delta);
    }
}
