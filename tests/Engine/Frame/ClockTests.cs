using Valley.Engine;

namespace Valley.Tests.Engine;

public sealed class ClockTests : EngineTest
{
    /// <summary>What glides must not hurry on a quick machine, nor lag on a slow one.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(144)]
    public void Eased_motion_takes_as_long_at_any_frame_rate(int picturesASecond)
    {
        float way = 1;
        for (int i = 0; i < picturesASecond; i++)
        {
            RunFrames(1, 1f / picturesASecond);
            way -= way * Clock.Ease(0.5f);
        }
        Assert.Equal(0.135f, way, 0.001f);
    }
}
