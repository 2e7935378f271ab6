namespace Valley.Engine;

/// <summary>A part of a node. Components without calls of their own (a rectangle, a mesh) derive from here.</summary>
public abstract class Component : EngineObject
{
    internal bool WasCreated;

    public Node Node { get; internal set; } = null!;

    public override string Name
    {
        get => Node is null ? "" : Node.Name;
        set => Node.Name = value;
    }

    /// <summary>The node's rectangle; only valid on interface nodes.</summary>
    public Rect Rect => Node.Rect!;

    public T? Get<T>() where T : class => Node.Get<T>();

    public T Need<T>(string path = "") where T : class => Node.Need<T>(path);

    /// <summary>Once, at the first moment the node is active in the tree.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Once, and only if the component had been created.</summary>
    protected internal virtual void OnDestroyed() { }
}
