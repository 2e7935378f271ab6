namespace Valley.Engine;

/// <summary>A set of root nodes that are loaded and unloaded together.</summary>
public sealed class Scene(string name)
{
    public string Name { get; } = name;

    public List<Node> Roots { get; } = [];

    internal void Add(Node node)
    {
        node._scene = this;
        Roots.Add(node);
    }
}
