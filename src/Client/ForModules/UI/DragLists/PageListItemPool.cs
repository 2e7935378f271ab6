using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>Spare items of one template, shared by all lists that move their content themselves.</summary>
public sealed class PageListItemPool
{
    private static readonly Dictionary<string, PageListItemPool> pools = [];

    private readonly Queue<Node> pool = new();
    private readonly Template item;

    private PageListItemPool(string path)
    {
        item = BResources.Load<Template>(path) ?? throw new InvalidOperationException($"There is no item \"{path}\"");
        sizeDelta = item.Root.Rect!.SizeDelta;
    }

    /// <summary>The size of an item.</summary>
    public Vector2 sizeDelta { get; }

    public static PageListItemPool For(string path)
    {
        if (!pools.TryGetValue(path, out PageListItemPool? pool)) pools[path] = pool = new PageListItemPool(path);
        return pool;
    }

    public void Push(Node node)
    {
        node.Active = false;
        pool.Enqueue(node);
    }

    /// <summary>Items go with the window they lie in: those are no longer of use.</summary>
    public Node Pop(Node parent)
    {
        while (pool.TryDequeue(out Node? spare))
        {
            if (!spare) continue;
            spare.SetParent(parent);
            spare.Active = true;
            return spare;
        }
        return item.Copy(parent);
    }
}
