/*
 * Checks when behaviours are created, enabled, started, called each frame and destroyed, and how
 * nodes are copied, moved and turned. Recorder writes each call with its node's name into the
 * static _calls, and the tests compare the list with the full order. Creation and enabling happen
 * as soon as a node is active, while start and frame calls need RunFrames. The list is static and
 * is emptied by the constructor before each test.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Engine;

public class LifecycleTests : EngineTest
{
    private static readonly List<string> _calls = [];

    public LifecycleTests() => _calls.Clear();

    public class Recorder : Behaviour
    {
        /// <summary>
        /// A node and a component to point at, so that a test can see where the references of a
        /// copy lead.
        /// </summary>
        public Node? Friend;
        public Recorder? Twin;

        protected override void OnCreated() => _calls.Add($"{Name} created");
        protected override void OnEnabled() => _calls.Add($"{Name} enabled");
        protected override void OnStart() => _calls.Add($"{Name} start");
        protected override void OnUpdate() => _calls.Add($"{Name} frame");
        protected override void OnDisabled() => _calls.Add($"{Name} disabled");
        protected override void OnDestroyed() => _calls.Add($"{Name} destroyed");
    }

    /// <summary>
    /// A lower number than that of a plain Recorder, so its frame comes first.
    /// </summary>
    [FrameOrder(-1)]
    public sealed class EarlyRecorder : Recorder;

    private sealed class Faulty : Behaviour
    {
        protected override void OnUpdate() => throw new InvalidOperationException("broken");
    }

    private sealed class Listener : Behaviour
    {
        public void Hear() => _calls.Add("heard");
    }

    /// <summary>
    /// Makes another node in each frame, so its test runs just one.
    /// </summary>
    private sealed class Maker : Behaviour
    {
        protected override void OnUpdate() => new Node("made").Add<Recorder>();
    }

    [Fact]
    public void A_tree_is_called_parent_first_and_starts_before_its_first_frame()
    {
        Lifecycle.Build(() =>
        {
            Node root = new("root");
            // The child gets its Recorder before the root does, yet the root is called first:
            // Build holds the calls back until the tree is complete.
            new Node("child", root).Add<Recorder>();
            root.Add<Recorder>();
            return root;
        });
        Assert.Equal(["root created", "root enabled", "child created", "child enabled"], _calls);
        _calls.Clear();
        RunFrames(1);
        // All starts come before the first frame call, not in pairs for each node.
        Assert.Equal(["root start", "child start", "root frame", "child frame"], _calls);
    }

    [Fact]
    public void A_component_that_is_gone_hears_nothing_more()
    {
        LobbySignal signal = new();
        Node node = new("listener");
        signal.AddListener(node.Add<Listener>().Hear);
        signal.Dispatch();
        // Takes effect at the end of the frame, so one has to run before the signal is sent again.
        node.Destroy();
        RunFrames(1);
        signal.Dispatch();
        Assert.Equal(["heard"], _calls);
    }

    [Fact]
    public void What_a_frame_makes_starts_before_its_own_first_frame()
    {
        new Node("maker").Add<Maker>();
        RunFrames(1);
        // All four happen in the one frame in which Maker runs.
        Assert.Equal(["made created", "made enabled", "made start", "made frame"], _calls);
    }

    [Fact]
    public void Activity_above_switches_all_below_without_creating_twice()
    {
        // Nothing below an inactive node is created, so the list stays empty until the root is
        // switched on.
        Node root = new("root") { Active = false };
        Node child = new("child", root);
        child.Add<Recorder>();
        Assert.Empty(_calls);
        root.Active = true;
        root.Active = false;
        root.Active = true;
        // Already disabled here, the component is not told so a second time by DestroyNow, only
        // that it is destroyed.
        child.Need<Recorder>().Enabled = false;
        child.DestroyNow();
        Assert.Equal(["child created", "child enabled", "child disabled", "child enabled", "child disabled", "child destroyed"], _calls);
    }

    [Fact]
    public void Stated_order_beats_order_of_creation_and_a_fault_ends_only_its_own_call()
    {
        // Made first, so a fault that stopped the round would keep "late" from its frame. The
        // fault ends up among the errors.
        new Node("broken").Add<Faulty>();
        new Node("late").Add<Recorder>();
        new Node("early").Add<EarlyRecorder>();
        RunFrames(1);
        Assert.Equal(["early frame", "late frame"], _calls.Where(call => call.EndsWith("frame")));
        Assert.Contains("broken", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Copies_point_at_their_own_parts()
    {
        Node outside = new("outside");
        Node root = new("root");
        Node child = new("child", root) { Active = false };
        // Three references: down to a node inside the tree, up to a component inside it, and out
        // of it. A copy redirects the first two to its own parts and keeps the third.
        root.Add<Recorder>().Friend = child;
        child.Add<Recorder>().Twin = root.Get<Recorder>();
        child.Need<Recorder>().Friend = outside;

        Node copy = root.Copy();

        Node inner = copy.Need("child");
        Assert.Same(inner, copy.Need<Recorder>().Friend);
        Assert.Same(copy.Get<Recorder>(), inner.Need<Recorder>().Twin);
        Assert.Same(outside, inner.Need<Recorder>().Friend);
        Assert.False(inner.Active);
    }

    [Fact]
    public void A_destroyed_node_lives_to_the_end_of_its_frame()
    {
        Node node = new("node");
        node.Destroy();
        // Destroy only marks the node; it can be found until the frame ends.
        Assert.Same(node, Scenes.Find("node"));
        RunFrames(1);
        Assert.Null(Scenes.Find("node"));
        Assert.False(EngineObject.Exists(node));
    }

    [Fact]
    public void Changing_the_parent_can_keep_the_place_in_the_world()
    {
        Node parent = new("parent") { LocalPosition = new Vector3(1, 2, 3), LocalScale = new Vector3(2), LocalEuler = new Vector3(0, 90, 0) };
        Node node = new("node") { LocalPosition = new Vector3(5, 0, 0) };
        // The local values are worked out anew against the parent's move, scale of 2 and quarter
        // turn, so place and direction in the world stay the same.
        node.SetParent(parent, keepWorld: true);
        Assert.Equal(0, Vector3.Distance(new Vector3(5, 0, 0), node.Position), 0.0001);
        Assert.Equal(0, Vector3.Distance(Vector3.UnitZ, node.Forward), 0.0001);
        // The parent's own scale does not stretch its own move, so the child goes from 5 to 6 and
        // not to 7.
        parent.LocalPosition += Vector3.UnitX;
        Assert.Equal(6, node.Position.X, 0.0001);
    }

    /// <summary>
    /// For 30 and 200 degrees, forward is (sin 200 * cos 30, -sin 30, cos 200 * cos 30) = (-0.2962,
    /// -0.5, -0.8138).
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, -1, 0)]
    [InlineData(30, 200, 0, -0.2962f, -0.5f, -0.8138f)]
    public void Positive_turns_take_forward_to_right_and_down(float x, float y, float z, float forwardX, float forwardY, float forwardZ)
    {
        Node node = new("node") { LocalEuler = new Vector3(x, y, z) };
        Assert.Equal(0, Vector3.Distance(new Vector3(forwardX, forwardY, forwardZ), node.Forward), 0.001);
        // Different angles can describe the same turn, so the angles read back are judged by the
        // direction they give.
        Node same = new("same") { LocalEuler = node.LocalEuler };
        Assert.Equal(0, Vector3.Distance(same.Up, node.Up), 0.001);
    }
}
