using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Spare items of one template, shared by all lists that move their content themselves.</summary>
public sealed class PageListItemPool
{
    private static readonly Dictionary<string, PageListItemPool> _pools = [];

    private readonly Queue<Node> _pool = new();
    private readonly Template _item;

    private PageListItemPool(string path)
    {
        _item = BResources.Load<Template>(path) ?? throw new InvalidOperationException($"There is no item \"{path}\"");
        sizeDelta = _item.Root.Rect!.SizeDelta;
    }

    /// <summary>The size of an item.</summary>
    public Vector2 sizeDelta { get; }

    public static PageListItemPool For(string path)
    {
        if (!_pools.TryGetValue(path, out PageListItemPool? pool)) _pools[path] = pool = new PageListItemPool(path);
        return pool;
    }

    public void Push(Node node)
    {
        node.Active = false;
        _pool.Enqueue(node);
    }

    /// <summary>Items go with the window they lie in: those are no longer of use.</summary>
    public Node Pop(Node parent)
    {
        while (_pool.TryDequeue(out Node? spare))
        {
            if (!spare) continue;
            spare.SetParent(parent);
            spare.Active = true;
            return spare;
        }
        return _item.Copy(parent);
    }
}
