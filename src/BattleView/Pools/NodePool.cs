using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A pool of nodes that parks them, out of sight, below one node of the battle scene.</summary>
public abstract class NodePool(string rootPath) : ResObjectPool<Node>
{
    private Node? _root;

    /// <summary>Made when the scene lacks it.</summary>
    protected Node Root
    {
        get
        {
            if (!EngineObject.Exists(_root)) _root = Scenes.Find(rootPath) ?? new Node(rootPath[(rootPath.LastIndexOf('/') + 1)..]);
            return _root;
        }
    }

    protected override Node Copy(Node template) => template.Copy();
}
