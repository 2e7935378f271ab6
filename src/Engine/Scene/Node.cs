using System.Diagnostics.CodeAnalysis;

namespace Valley.Engine;

/// <summary>An object of a scene: a name, a place in the tree and in space, and components.</summary>
public sealed partial class Node : EngineObject
{
    private readonly List<Node> _children = [];
    private readonly List<Component> _components = [];
    private bool _active = true;

    public Node(string name = "", Node? parent = null)
    {
        Name = name;
        if (parent is null) Scenes.Active.Add(this);
        else parent.Adopt(this);
        ActiveInTree = parent is null || parent.ActiveInTree;
    }

    private Node(string name, bool isTemplate)
    {
        Name = name;
        IsTemplate = isTemplate;
    }

    /// <summary>The root of a template: it lies in no scene, and nothing on it or below it is ever called.</summary>
    internal static Node NewTemplate(string name) => new(name, isTemplate: true);

    /// <summary>A copy with all below it; inner references lead to the copied nodes.</summary>
    public Node Copy(Node? parent = null) => NodeCopier.Copy(this, parent);

    /// <summary>Which cameras see the node.</summary>
    public int Layer { get; set; }

    public Node? Parent { get; private set; }

    /// <summary>The scene a root node lies in; that of the root for all others.</summary>
    public Scene? Scene => Parent is null ? _scene : Parent.Scene;

    internal Scene? _scene;

    public IReadOnlyList<Node> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The lists themselves, for walks in every frame: an enumerator of the interface would allocate.</summary>
    internal List<Node> ChildList => _children;
    internal List<Component> ComponentList => _components;

    /// <summary>Set for the nodes of a loaded template, which are copied and never live themselves.</summary>
    internal bool IsTemplate { get; set; }

    public Node Root
    {
        get
        {
            Node node = this;
            while (node.Parent is { } parent) node = parent;
            return node;
        }
    }

    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || IsDestroyed) return;
            _active = value;
            Lifecycle.ActivityChanged(this);
        }
    }

    public bool ActiveInTree { get; internal set; }

    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
            if (component is T found) return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (Component component in _components)
            if (type.IsInstanceOfType(component)) return component;
        return null;
    }

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Node = this;
        _components.Add(component);
        if (component is Rect rect) TakeRect(rect);
        Lifecycle.ComponentAdded(component);
        return component;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>This node's components first, then those below, depth first.</summary>
    public List<T> GetAll<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        Collect(found, includeInactive);
        return found;
    }

    public void Collect<T>(List<T> into, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInTree) return;
        foreach (Component component in _components)
            if (component is T found) into.Add(found);
        foreach (Node child in _children) child.Collect(into, includeInactive);
    }

    /// <summary>The nearest component of this kind on the node itself or above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (Node? node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A child by its name or slash path, inactive ones too.</summary>
    public Node? Find(string path)
    {
        if (path.Length == 0) return this;
        int slash = path.IndexOf('/');
        ReadOnlySpan<char> name = slash < 0 ? path : path.AsSpan(0, slash);
        foreach (Node child in _children)
        {
            if (!name.SequenceEqual(child.Name)) continue;
            if (slash < 0) return child;
            if (child.Find(path[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }

    public T? Find<T>(string path) where T : class => Find(path)?.Get<T>();

    /// <summary>The place among its siblings; the last one is drawn in front.</summary>
    public int SiblingIndex
    {
        get => Parent is null ? _scene?.Roots.IndexOf(this) ?? 0 : Parent._children.IndexOf(this);
        set
        {
            List<Node>? siblings = Parent is null ? _scene?.Roots : Parent._children;
            if (siblings is null || !siblings.Remove(this)) return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Lifecycle.TreeChanged();
            Parent?.Rect?.ChildrenChanged();
        }
    }

    public void SetAsLast() => SiblingIndex = int.MaxValue;

    public bool IsBelow(Node other)
    {
        for (Node? node = this; node is not null; node = node.Parent)
            if (node == other) return true;
        return false;
    }

    /// <summary>The names from the root down, for log lines.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Hangs the node elsewhere. With <paramref name="keepWorld"/> it stays where it is in the world.</summary>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (IsDestroyed || parent == Parent) return;
        if (parent is not null && parent.IsBelow(this)) throw new ArgumentException($"{parent.Path} lies below {Path}");
        (System.Numerics.Vector3 position, System.Numerics.Quaternion rotation, System.Numerics.Vector3 scale) = keepWorld ? (Position, Rotation, LossyScale) : default;
        Detach();
        if (parent is null) Scenes.Active.Add(this);
        else parent.Adopt(this);
        if (Rect is null) InvalidatePlace();
        else Rect.Invalidate();
        if (keepWorld) SetWorldPlace(position, rotation, scale);
        Lifecycle.ParentChanged(this);
    }

    private void Adopt(Node child)
    {
        child.Parent = this;
        child.IsTemplate = IsTemplate;
        _children.Add(child);
        Rect?.ChildrenChanged();
    }

    private void Detach()
    {
        if (Parent is { } parent)
        {
            parent._children.Remove(this);
            parent.Rect?.ChildrenChanged();
        }
        _scene?.Roots.Remove(this);
        _scene = null;
        Parent = null;
    }

    /// <summary>Marks for removal late in the frame; until then the node is alive and found.</summary>
    public void Destroy() => Lifecycle.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        Lifecycle.Destroying(this);
        Detach();
        MarkDestroyed();
        Lifecycle.TreeChanged();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (Component component in _components) component.IsDestroyed = true;
        foreach (Node child in _children) child.MarkDestroyed();
    }

    public static implicit operator bool([NotNullWhen(true)] Node? node) => Exists(node);
}
