/*
 * Checks the timing, looping and blending of animators, groups of them, and animators built from
 * templates. Most tests use a Recorder, which writes the values it is given to _told together with
 * the stop and finish calls, so one list shows their order. Play applies the first value at once,
 * the frame that ends the delay adds none, and later frames move on by an eighth of a second at
 * most. The frame counts in the tests rest on this.
 */
using System.Globalization;
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

/// <summary>A frame lasts an eighth of a second.</summary>
public sealed class AnimatorTests : EngineTest
{
    /// <summary>
    /// An eighth is exact in binary, so sums of frames hit values such as 0.25 and 0.5 without
    /// rounding errors.
    /// </summary>
    private const float Frame = 0.125f;

    private readonly List<string> _told = [];
    private readonly StyleSheet _styles = Templates.Styles;

    public override void Dispose()
    {
        Templates.Styles = _styles;
        base.Dispose();
    }

    /// <summary>Tells every value that it is to apply.</summary>
    private sealed class Recorder() : VqAnimator(1)
    {
        /// <summary>
        /// Replaced in Add by the list of the test, so that values and callbacks end up in one
        /// order.
        /// </summary>
        public List<string> Told = [];

        protected override void OnStop() => Told.Add("stop");

        protected override void Interpolate(float[] args) => Told.Add(args[0].ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// With a length of 0.5 a frame moves the value by 0.125 / 0.5 = 0.25. A loop goes on from 1 to
    /// 0.25 without telling 0, and ping-pong turns at both ends without telling them twice.
    /// </summary>
    [Theory]
    [InlineData(ELoopMode.ONCE, "0 0.25 0.5 0.75 1 stop finish")]
    [InlineData(ELoopMode.LOOP, "0 0.25 0.5 0.75 1 0.25 0.5 0.75 1")]
    [InlineData(ELoopMode.PINGPONG, "0 0.25 0.5 0.75 1 0.75 0.5 0.25 0 0.25")]
    public void The_value_runs_over_the_curve_in_the_way_of_its_loop(ELoopMode mode, string expected)
    {
        Recorder animator = Add(length: 0.5f);
        (animator.LoopMode, animator.AnimationDelay) = (mode, 0.25f);
        animator.DisposableOnFinish = _ => _told.Add("finish");
        animator.Play();
        // The delay ends with the first frame that goes beyond it.
        RunFrames(3, Frame);
        Assert.Equal(["0"], _told);
        RunFrames(10, Frame);
        // The looping modes tell more values than are listed, hence the comparison of the
        // beginning.
        Assert.StartsWith(expected, string.Join(' ', _told));
        Assert.Equal(mode != ELoopMode.ONCE, animator.IsPlaying());
    }

    [Fact]
    public void A_paused_game_holds_the_animation_and_a_stall_does_not_skip_it()
    {
        Recorder animator = Add(length: 0.5f);
        animator.Play();
        Clock.TimeScale = 0;
        RunFrames(5, Frame);
        Assert.Equal((EState.DELAY, "0"), (animator.State, string.Join(' ', _told)));
        Clock.TimeScale = 1;
        RunFrames(1, Frame);
        // The frame before ended the delay. This one lasts ten seconds but is cut to maxDeltaTime,
        // so the value moves to 0.125 / 0.5 = 0.25 and not to the end.
        RunFrames(1, 10);
        Assert.Equal("0 0.25", string.Join(' ', _told));
    }

    /// <summary>
    /// Switching brings the running animation to its last value, with stop and finish, before the
    /// new one starts at 0. THROW_EXCEPTION throws nothing at the caller here: Play returns false
    /// and two errors are logged.
    /// </summary>
    [Theory]
    [InlineData(EBlendingMode.IGNORE_LATTER, false, "0", 0)]
    [InlineData(EBlendingMode.SWITCH_TO_LATTER, true, "0 1 stop finish 0", 0)]
    [InlineData(EBlendingMode.THROW_EXCEPTION, false, "0", 2)]
    public void A_second_play_does_what_the_animator_says(EBlendingMode mode, bool accepted, string expected, int errors)
    {
        Recorder animator = Add(length: 1);
        animator.BlendingMode = mode;
        animator.DisposableOnFinish = _ => _told.Add("finish");
        animator.Play();
        Assert.Equal(accepted, animator.Play());
        Assert.Equal(expected, string.Join(' ', _told));
        Assert.Equal(errors, TakeErrors().Length);
    }

    [Fact]
    public void A_group_ends_with_its_longest_animation_and_may_start_the_next_one_then()
    {
        Node group = new("group");
        VqAnimatorTotalCommander commander = group.Add<VqAnimatorTotalCommander>();
        foreach (float length in (float[])[0.25f, 0.5f, 0.5f]) Add(length, new Node("part", group));
        Assert.Equal(0.5f, commander.GetAnimationLength());
        commander.PlayAll(() =>
        {
            _told.Add("first");
            commander.PlayAll(() => _told.Add("second"));
        });
        // Four frames are one too few: the first ends the delay, and a length of 0.5 takes four
        // more.
        RunFrames(4, Frame);
        Assert.DoesNotContain("first", _told);
        RunFrames(1, Frame);
        Assert.Contains("first", _told);
        // The callback has started the next round, so the commander must not be marked as finished
        // after calling it.
        Assert.True(commander.IsPlaying);
        RunFrames(6, Frame);
        Assert.Contains("second", _told);
    }

    [Fact]
    public void Without_an_animation_the_callback_comes_at_once()
    {
        VqAnimatorTotalCommander? none = null;
        // Works on null, where the callback comes at once; a commander without animators logs an
        // error and does not call back.
        none.PlayAllSafely(() => _told.Add("done"));
        Assert.Equal(["done"], _told);
        new Node("empty").Add<VqAnimatorTotalCommander>().PlayAll(() => _told.Add("never"));
        Assert.Single(_told);
        Assert.Equal(["Cannot find criticle VqAnimator: empty"], TakeErrors());
    }

    [Fact]
    public void Templates_give_curves_by_style_and_copies_play_on_their_own_node()
    {
        OwnCode.Add(typeof(VqAnimator).Assembly);
        List<TemplateFault> faults = [];
        Templates.Styles = StyleSheet.Read("styles", "<Styles><Style name=\"steady\" curve=\"0 0 1 1\" /></Styles>", faults);
        Template template = TemplateReader.Read("box", "box.xml", """
            <Node>
              <Node name="card" place="center 0 0 100 100" />
              <Node name="move"><Add type="VqScalingAnimator" style="steady" target="card" targetScale="3 5 1" autoPlay="true" animationLength="0.25" maxDeltaTime="0.125" /></Node>
            </Node>
            """, faults)!;
        Assert.Empty(faults);
        Node first = template.Copy(), second = template.Copy();
        // Switched off before the first frame, so autoPlay cannot start it. If the copies shared
        // their target, the second card would grow as well.
        second.Need<VqScalingAnimator>("move").Enabled = false;
        // The first frame ends the delay and the second covers 0.125 of 0.25, which is half the
        // way from 1 to (3, 5, 1).
        RunFrames(2, Frame);
        Assert.Equal(new Vector3(2, 3, 1), first.Need("card").LocalScale);
        Assert.Equal(Vector3.One, second.Need("card").LocalScale);
    }

    [Fact]
    public void Whole_units_are_rounded_to_even_for_depths_and_cut_for_sizes()
    {
        Node node = new("image");
        node.Add<Rect>();
        node.Add<Image>();
        VqPanelDepthAnimator depth = node.Add<VqPanelDepthAnimator>();
        (depth.InitDepth, depth.TargetDepth, depth.curve) = (1, 4, Level(0.5f));
        depth.Play();
        // Halfway from 1 to 4 is 2.5, which rounds to the even 2. The Canvas is not added by the
        // test; it comes with the animator.
        Assert.Equal(2, node.Need<Canvas>().PlaneDistance);
        VqWidgetDimenAnimator size = node.Add<VqWidgetDimenAnimator>();
        (size.TargetDimension, size.curve) = (new Vector2(199.4f, -7.2f), Level(0.5f));
        size.Play();
        // Half of the target is (99.7, -3.6). Cutting towards zero gives 99 and -3, where rounding
        // would give 100 and -4.
        Assert.Equal(new Vector2(99, -3), node.Rect!.Size);

        // A curve with a single key has the same value everywhere, so Play alone applies the
        // halfway point and no frames are needed.
        static Curve Level(float value) => new(new CurveKey(0, value));
    }

    private Recorder Add(float length, Node? node = null)
    {
        Recorder animator = (node ?? new Node("animator")).Add<Recorder>();
        (animator.AnimationLength, animator.maxDeltaTime, animator.curve, animator.Told) = (length, Frame, Curve.Linear(), _told);
        return animator;
    }
}
