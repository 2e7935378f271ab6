namespace Valley.Engine;

/// <summary>A component that arranges the rectangles below its own.</summary>
public interface ILayout
{
    void Arrange();
}

/// <summary>Remembers which layouts have to run again and runs them once a frame, the deepest first.</summary>
public static class LayoutQueue
{
    private static readonly HashSet<Node> Waiting = [];
    private static bool _isRunning;

    /// <summary>Something about a rectangle changed that the layouts on it and above it may depend on.</summary>
    public static void Changed(Rect rect)
    {
        if (_isRunning || rect.Node.IsTemplate) return;
        Mark(rect.Node);
        if (rect.Node.Parent is { } parent) Mark(parent);
    }

    public static void Mark(Node node)
    {
        if (node.Get<ILayout>() is not null) Waiting.Add(node);
    }

    public static void Run()
    {
        while (Waiting.Count > 0)
        {
            List<Node> nodes = [.. Waiting];
            Waiting.Clear();
            nodes.Sort((a, b) => Depth(b).CompareTo(Depth(a)));
            foreach (Node node in nodes) RunNow(node);
        }
    }

    /// <summary>Arranges one node at once, for callers that read the result in the same frame.</summary>
    public static void RunNow(Node node)
    {
        if (node.IsDestroyed) return;
        _isRunning = true;
        try
        {
            foreach (Component component in node.Components)
                if (component is ILayout layout) layout.Arrange();
        }
        finally
        {
            _isRunning = false;
        }
    }

    private static int Depth(Node node)
    {
        int depth = 0;
        for (Node? above = node.Parent; above is not null; above = above.Parent) depth++;
        return depth;
    }
}
