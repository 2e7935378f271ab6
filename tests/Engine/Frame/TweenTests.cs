/*
 * Checks tweens on the plain field _value, which they read and write through the two delegates
 * given to Tweens.To. Easing is linear in the tests that check values on the way, so these can be
 * reckoned from the frames, at 20 to the second. Where an exact end is asserted, a frame or more
 * is run beyond the reckoned time.
 */
using Valley.Engine;

namespace Valley.Tests.Engine;

public class TweenTests : EngineTest
{
    private float _value;

    private Tween Start(float goal, float seconds) => Tweens.To(this, () => _value, value => _value = value, goal, seconds).SetEase(Ease.Linear);

    [Fact]
    public void A_tween_begins_after_its_delay_from_the_value_of_that_moment_and_ends_on_its_goal()
    {
        bool isDone = false;
        Start(10, 1).SetDelay(0.5f).OnComplete(() => isDone = true);
        // The value changes after the tween was made but before its delay is over, so it must
        // start from 4. Half a second into its run it stands at 4 + 6 / 2 = 7.
        _value = 4;
        RunFrames(10);
        Assert.Equal(4, _value, 0.001);
        RunFrames(10);
        Assert.Equal(7, _value, 0.01);
        RunFrames(11);
        Assert.Equal(10, _value);
        Assert.True(isDone);
    }

    [Fact]
    public void A_tween_whose_target_is_gone_ends_silently()
    {
        Node node = new("node");
        Tweens.To(node, () => _value, value => _value = value, 1, 1).OnComplete(() => Assert.Fail("completed"));
        RunFrames(1);
        float before = _value;
        node.DestroyNow();
        RunFrames(30);
        Assert.Equal(before, _value);
    }

    [Fact]
    public void Loops_there_and_back_end_where_they_began()
    {
        // Each way takes 0.5 seconds or 10 frames, so 5 frames into the way back the value is half
        // of 8.
        Start(8, 0.5f).SetLoops(2, LoopKind.ThereAndBack);
        RunFrames(10);
        Assert.Equal(8, _value, 0.01);
        RunFrames(5);
        Assert.Equal(4, _value, 0.01);
        RunFrames(6);
        Assert.Equal(0, _value);
    }

    [Fact]
    public void A_sequence_plays_its_parts_in_order()
    {
        List<string> calls = [];
        Tweens.Sequence()
            .Append(Start(1, 0.2f).OnComplete(() => calls.Add("first")))
            .Append(Start(3, 0.2f).OnComplete(() => calls.Add("second")));
        // Each part takes 4 frames, so the fifth is already in the second part, on its way from 1
        // to 3.
        RunFrames(5);
        Assert.Equal(["first"], calls);
        Assert.InRange(_value, 1, 3);
        RunFrames(5);
        Assert.Equal(["first", "second"], calls);
        Assert.Equal(3, _value);
    }
}
