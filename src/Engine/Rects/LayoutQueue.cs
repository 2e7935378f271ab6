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

    private static readonly HashSet<Node> Waiting = [];
    private static readonly List<Node> Round = [];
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
        if (_arranging is null || !_arranging.IsBelow(node)) Waiting.Add(node);
        return true;
    }

    public static void Run()
    {
        for (int round = 0; round < MostRounds && Waiting.Count > 0; round++)
        {
            Round.AddRange(Waiting);
            Waiting.Clear();
            Round.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
            foreach (Node node in Round) RunNow(node);
            Round.Clear();
        }
    }

    /// <summary>Arranges one node at once, for callers that read the result in the same frame.</summary>
    public static void RunNow(Node node)
    {
        if (node.IsDestroyed) return;
        Node? outer = _arranging;
        _arranging = node;
        try
        {
            foreach (Component component in node.ComponentList)
                if (component is ILayout and not Behaviour { Enabled: false }) ((ILayout)component).Arrange();
        }
        finally
        {
            _arranging = outer;
        }
    }

    internal static void Reset() => Waiting.Clear();
}
