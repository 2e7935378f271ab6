namespace Valley.Engine;

public sealed partial class Node
{
    /// <summary>How many nodes lie above.</summary>
    internal int Depth
    {
        get
        {
            int depth = 0;
            for (Node? above = Parent; above is not null; above = above.Parent) depth++;
            return depth;
        }
    }

    /// <summary>Below 0 when the first node comes before the second in a walk over all scenes, parents first.</summary>
    internal static int CompareInTree(Node a, Node b)
    {
        int deeper = a.Depth - b.Depth;
        Node first = Above(a, deeper), second = Above(b, -deeper);
        if (first == second) return deeper;
        while (first.Parent != second.Parent) (first, second) = (first.Parent!, second.Parent!);
        return first.Parent is null && first._scene != second._scene
            ? Scenes.IndexOf(first._scene).CompareTo(Scenes.IndexOf(second._scene))
            : first.SiblingIndex.CompareTo(second.SiblingIndex);
    }

    private static Node Above(Node node, int levels)
    {
        for (; levels > 0; levels--) node = node.Parent!;
        return node;
    }
}
