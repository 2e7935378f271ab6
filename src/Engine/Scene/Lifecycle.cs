/*
 * Turns changes of the tree into calls on components. Additions, activity changes and Enabled all
 * end in Run or Stop, which keep IsRunning, _running and the three call lists in step. Each frame
 * pass first empties _notStarted, so OnStart comes before the behaviour's first frame call.
 * Destruction stops a whole tree before it ends any component of it. While _building is above zero
 * only flags and versions change, and the waking is left to BuildAll.
 */
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// Makes the calls that components get. An exception ends only the call that raised it; it is logged with the
/// path of the node.
/// </summary>
public static class Lifecycle
{
    /// <summary>
    /// FrameOrder(-10) moves the fixed and per-frame calls ahead, but leaves late ones at 0, since
    /// Late is a number of its own.
    /// </summary>
    private static readonly CallList _fixedUpdates = new(order => order.PerFrame, it => it.OnFixedUpdate());
    private static readonly CallList _updates = new(order => order.PerFrame, it => it.OnUpdate());
    private static readonly CallList _lateUpdates = new(order => order.Late, it => it.OnLateUpdate());
    private static readonly List<Behaviour> _running = [];
    private static readonly List<Behaviour> _notStarted = [];
    private static readonly List<Node> _doomed = [];
    private static int _building;

    /// <summary>Counts every change of the tree; whoever keeps a walk over it compares.</summary>
    public static int TreeVersion { get; private set; }

    /// <summary>Builds a whole tree before its first component is called.</summary>
    public static Node Build(Func<Node> build) => BuildAll(() => [build()])[0];

    /// <summary>
    /// Builds may nest: only the outermost wakes its roots, so what an inner one returns wakes when
    /// it hangs below those. If build throws, the count is still restored and nothing is woken.
    /// </summary>
    public static Node[] BuildAll(Func<Node[]> build)
    {
        Node[] roots;
        _building++;
        try
        {
            roots = build();
        }
        finally
        {
            _building--;
        }
        if (_building > 0) return roots;
        foreach (Node root in roots) WakeTree(root);
        return roots;
    }

    internal static void ComponentAdded(Component component)
    {
        TreeChanged();
        if (_building == 0 && component.Node.ActiveInTree) Wake(component);
    }

    internal static void TreeChanged() => TreeVersion++;

    /// <summary>
    /// A root counts as active unless it is a template. Switching on a node below an inactive
    /// parent changes nothing in effect and returns early, though the parent's layout has been told
    /// by then. The flags of the whole subtree are set before the first call, so callbacks see a
    /// settled tree.
    /// </summary>
    internal static void ActivityChanged(Node node)
    {
        TreeChanged();
        node.Parent?.Rect?.ChildrenChanged();
        bool active = node.Active && (node.Parent?.ActiveInTree ?? !node.IsTemplate);
        if (active == node.ActiveInTree) return;
        SetActiveInTree(node, active);
        if (_building > 0) return;
        if (active) WakeTree(node);
        else StopTree(node);
    }

    internal static void ParentChanged(Node node)
    {
        TreeChanged();
        ActivityChanged(node);
        foreach (Behaviour behaviour in node.GetAll<Behaviour>())
            if (behaviour.WasCreated) Call(behaviour, it => it.OnCanvasHierarchyChanged());
    }

    /// <summary>
    /// Before OnCreated there is nothing to do: Wake reads Enabled itself later.
    /// </summary>
    internal static void Refresh(Behaviour behaviour)
    {
        if (_building > 0 || !behaviour.WasCreated) return;
        if (behaviour.IsActiveAndEnabled) Run(behaviour);
        else Stop(behaviour);
    }

    internal static void DestroyLater(Node node)
    {
        if (!node.IsDestroyed && !_doomed.Contains(node)) _doomed.Add(node);
    }

    internal static void Destroying(Node node)
    {
        StopTree(node);
        EndTree(node);
    }

    internal static void RunStarts()
    {
        // Counted by index because OnStart may enable further behaviours; those join the end and
        // start in this same pass.
        for (int i = 0; i < _notStarted.Count; i++) StartNow(_notStarted[i]);
        _notStarted.Clear();
    }

    internal static void RunFixedUpdates()
    {
        RunStarts();
        _fixedUpdates.Run();
    }

    internal static void RunUpdates()
    {
        RunStarts();
        _updates.Run();
    }

    internal static void RunLateUpdates()
    {
        RunStarts();
        _lateUpdates.Run();
    }

    internal static void RunDestroys()
    {
        for (int i = 0; i < _doomed.Count; i++) _doomed[i].DestroyNow();
        _doomed.Clear();
    }

    internal static void TellFocus(bool hasFocus)
    {
        // Walks a copy, as a handler may start or stop behaviours and so change _running.
        foreach (Behaviour behaviour in _running.ToArray()) Call(behaviour, it => it.OnFocus(hasFocus));
    }

    internal static void Call<T>(T component, Action<T> call) where T : Component
    {
        try
        {
            call(component);
        }
        catch (Exception fault)
        {
            Log.Error($"{component.GetType().Name} on \"{component.Node.Path}\"", fault);
        }
    }

    private static void SetActiveInTree(Node node, bool active)
    {
        node.ActiveInTree = active;
        // A child switched off itself is already inactive in the tree, as is all below it.
        foreach (Node child in node.ChildList)
            if (child.Active) SetActiveInTree(child, active);
    }

    /// <summary>
    /// Callbacks may add components or children, or switch the node off, hence the index loops and
    /// the test at each node. Something woken twice is harmless: WasCreated and IsRunning let the
    /// second pass through without a call.
    /// </summary>
    private static void WakeTree(Node node)
    {
        if (!node.ActiveInTree) return;
        for (int i = 0; i < node.Components.Count; i++) Wake(node.Components[i]);
        for (int i = 0; i < node.Children.Count; i++) WakeTree(node.Children[i]);
    }

    private static void Wake(Component component)
    {
        if (!component.WasCreated)
        {
            component.WasCreated = true;
            Call(component, it => it.OnCreated());
        }
        // Asked only after OnCreated, which may have disabled the component. A disabled behaviour
        // is thus created but not run.
        if (component is Behaviour { IsActiveAndEnabled: true } behaviour) Run(behaviour);
    }

    private static void Run(Behaviour behaviour)
    {
        if (behaviour.IsRunning) return;
        behaviour.IsRunning = true;
        _running.Add(behaviour);
        ComponentCalls calls = ComponentCalls.Of(behaviour.GetType());
        if (calls.FixedUpdate) _fixedUpdates.Add(behaviour);
        if (calls.Update) _updates.Add(behaviour);
        if (calls.LateUpdate) _lateUpdates.Add(behaviour);
        // One switched off and on before its start is listed twice; HasStarted lets only the first
        // entry through.
        if (calls.Start && !behaviour.HasStarted) _notStarted.Add(behaviour);
        Call(behaviour, it => it.OnEnabled());
    }

    internal static void StartNow(Behaviour behaviour)
    {
        // One stopped before its start is skipped here and listed again by its next Run.
        if (behaviour.HasStarted || !behaviour.IsRunning) return;
        behaviour.HasStarted = true;
        Call(behaviour, it => it.OnStart());
    }

    private static void StopTree(Node node)
    {
        for (int i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is Behaviour behaviour) Stop(behaviour);
        for (int i = 0; i < node.Children.Count; i++) StopTree(node.Children[i]);
    }

    private static void Stop(Behaviour behaviour)
    {
        if (!behaviour.IsRunning) return;
        behaviour.IsRunning = false;
        _running.Remove(behaviour);
        ComponentCalls calls = ComponentCalls.Of(behaviour.GetType());
        if (calls.FixedUpdate) _fixedUpdates.Remove(behaviour);
        if (calls.Update) _updates.Remove(behaviour);
        if (calls.LateUpdate) _lateUpdates.Remove(behaviour);
        Call(behaviour, it => it.OnDisabled());
    }

    private static void EndTree(Node node)
    {
        for (int i = 0; i < node.Components.Count; i++) End(node.Components[i]);
        for (int i = 0; i < node.Children.Count; i++) EndTree(node.Children[i]);
    }

    private static void End(Component component)
    {
        if (component is Behaviour behaviour) Routines.StopAll(behaviour);
        // OnDestroyed answers only an earlier OnCreated, and clearing the flag keeps it from
        // coming twice.
        if (!component.WasCreated) return;
        component.WasCreated = false;
        Call(component, it => it.OnDestroyed());
    }
}
