using Valley.Engine;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

public sealed class CountdownTests : EngineTest
{
    /// <param name="frame">Seconds; the last ones are of a game that loads, or stands still.</param>
    [Theory]
    [InlineData(0.3f, 1, "10 9 8 7 6 5 4 3 2 1 0 end")]
    [InlineData(4, 1, "10 6 2 0 end")]
    [InlineData(1, 0, "10 9 8 7 6 5 4 3 2 1 0 end")]
    public void It_ends_on_time_however_long_the_frames_are(float frame, float timeScale, string told)
    {
        new Node("runner").Add<RoutineRunner>();
        Clock.TimeScale = timeScale;
        List<string> heard = [];
        new Countdown().Start(10, left => heard.Add($"{left}"), () => heard.Add("end"));
        RunFrames((int)MathF.Ceiling(10 / frame), frame);
        RunFrames(1, 0);
        Assert.Equal(told, string.Join(' ', heard));
    }

    /// <summary>As for a guest whose time is over when he comes in.</summary>
    [Fact]
    public void Its_end_may_stop_it_also_when_there_was_nothing_to_count()
    {
        new Node("runner").Add<RoutineRunner>();
        Countdown countdown = new();
        countdown.Start(0, _ => { }, countdown.Stop);
        RunFrames(2);
        Assert.Empty(TakeErrors());
    }
}
