using Valley.BattleView;
using Valley.Client;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class BattleHostTests : EngineTest
{
    /// <summary>The scene may have gone meanwhile, and nobody is left who applies the pace of time in each picture.</summary>
    [Fact]
    public void A_battle_that_goes_on_does_so_at_the_pace_that_an_effect_has_asked_for()
    {
        object effect = new();
        BattleHost host = new();
        Node scene = new("time");
        scene.Add<TimeScaleProcessor>();
        TimeScaleManager.Instance.StartTimeScale(effect, 0.5f);
        host.TimeScale = 0;
        RunFrames(1);
        Assert.Equal(0, Clock.TimeScale);
        scene.DestroyNow();
        host.TimeScale = 1;
        Assert.Equal(0.5f, Clock.TimeScale);
        TimeScaleManager.Instance.Reset();
    }
}
