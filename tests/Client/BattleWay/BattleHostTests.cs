/*
 * Checks how the battle's own time scale meets one that an effect has asked for: a battle at 0
 * stands still regardless, and at 1 the effect's 0.5 comes through.
 */
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class BattleHostTests : EngineTest
{
    [Fact]
    public void A_battle_that_goes_on_keeps_the_pace_that_an_effect_has_asked_for_and_the_lobby_does_not()
    {
        object effect = new();
        BattleHost host = new();
        Node scene = new("time");
        scene.Add<TimeScaleProcessor>();
        TimeScaleManager.Instance.StartTimeScale(effect, 0.5f);
        host.TimeScale = 0;
        RunFrames(1);
        Assert.Equal(0, Clock.TimeScale);
        host.TimeScale = 1;
        RunFrames(1);
        Assert.Equal(0.5f, Clock.TimeScale);
        // No frame runs afterwards: destroying the processor must itself restore the clock.
        scene.DestroyNow();
        Assert.Equal(1, Clock.TimeScale);
    }
}
