namespace Valley.Engine;

/// <summary>A component that arranges its own rectangle or those below it.</summary>
public interface ILayout
{
    void Arrange();
}

/// <summary>Remembers which layouts have to run again and runs them once a frame, from the top of the tree down.</summary>
public static class LayoutQueue
{
    private const int MostRounds = 16;

    private static readonly HashSet<Node> _waiting = [];
    private static readonly List<Node> _round = [];
    private static Node? _arranging;

    /// <summary>The size of a rectangle or what it holds changed: the layouts on it and above it may depend on that.</summary>
    public static void Changed(Rect rect)
    {
        if (rect.Node.IsTemplate) return;
        Mark(rect.Node);
        for (Node? above = rect.Node.Parent; above is not null && Mark(above); above = above.Parent) { }
    }

    /// <summary>False when there is no layout on the node.</summary>
    public static bool Mark(Node node)
    {
        if (node.Get<ILayout>() is null) return false;
        // What a layout does below itself must not start it again.
        if (_arranging is null || !_arranging.IsBelow(node)) _waiting.Add(node);
        return true;
    }

    public static void Run() => Run(null);

    /// <summary>Arranges a node and what waits below it at once, for callers that read the result in the same frame.</summary>
    public static void RunNow(Node node)
    {
        Mark(node);
        Run(node);
    }

    private static void Run(Node? top)
    {
        for (int round = 0; round < MostRounds && _waiting.Count > 0; round++)
        {
            foreach (Node node in _waiting)
                if (top is null || node.IsBelow(top)) _round.Add(node);
            if (_round.Count == 0) return;
            foreach (Node node in _round) _waiting.Remove(node);
            _round.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
            foreach (Node node in _round) Arrange(node);
            _round.Clear();
        }
    }

    private static void Arrange(Node node)
    {
        if (node.IsDestroyed) return;
        _arranging = node;
        foreach (Component component in node.ComponentList)
            if (component is ILayout layout and not Behaviour { Enabled: false }) Lifecycle.Call(component, _ => layout.Arrange());
        _arranging = null;
    }

    internal static void Reset() => _waiting.Clear();
}
