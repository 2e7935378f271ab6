using Valley.Foundation;

namespace Valley.Engine;

/// <summary>All loaded scenes. New root nodes go to the active one.</summary>
public static class Scenes
{
    private static readonly List<Scene> _loaded = [new("")];

    /// <summary>Holds what stays through scene changes.</summary>
    private static readonly Scene _kept = new("kept");

    public static Scene Active { get; private set; } = _loaded[0];

    public static IReadOnlyList<Scene> All => _loaded;

    /// <summary>Every root node, those of the active scene first.</summary>
    public static IEnumerable<Node> Roots =>
        Active.Roots.Concat(_loaded.Where(scene => scene != Active).SelectMany(scene => scene.Roots)).Concat(_kept.Roots);

    /// <summary>Scenes that were loaded later come after those that were there; what is kept comes last.</summary>
    internal static int IndexOf(Scene? scene) => scene == _kept ? _loaded.Count : _loaded.IndexOf(scene!);

    public static Scene Add(string name)
    {
        Scene scene = new(name);
        _loaded.Add(scene);
        return scene;
    }

    /// <summary>Builds the scene of this name from its file; the others go, unless it is loaded beside them.</summary>
    public static Scene? Load(string name, bool beside = false)
    {
        if (BuiltIn.LoadScene(name) is not { } file)
        {
            Log.Error($"There is no scene \"{name}\"");
            return null;
        }
        Scene[] before = beside ? [] : [.. _loaded];
        Scene scene = file.CopyScene(name);
        foreach (Scene other in before) Unload(other);
        return scene;
    }

    public static Scene? Get(string name) => _loaded.Find(scene => scene.Name == name);

    public static void MakeActive(Scene scene) => Active = scene;

    public static void Unload(Scene scene)
    {
        foreach (Node root in scene.Roots.ToArray()) root.DestroyNow();
        _loaded.Remove(scene);
        if (_loaded.Count == 0) _loaded.Add(new Scene(""));
        if (Active == scene) Active = _loaded[0];
    }

    /// <summary>By name or slash path in all scenes, inactive nodes too.</summary>
    public static Node? Find(string path)
    {
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        foreach (Node root in Roots)
        {
            if (root.Name != name) continue;
            if (slash < 0) return root;
            if (root.Find(path[(slash + 1)..]) is { } found) return found;
        }
        return slash < 0 ? FindBelow(name) : null;
    }

    public static T? Find<T>(string path) where T : class => Find(path)?.Get<T>();

    public static T Need<T>(string path) where T : class =>
        Find<T>(path) ?? throw new InvalidOperationException($"No scene has a {typeof(T).Name} at \"{path}\"");

    public static List<T> GetAll<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        foreach (Node root in Roots) root.Collect(found, includeInactive);
        return found;
    }

    /// <summary>Keeps a root node when its scene is unloaded.</summary>
    public static void Keep(Node node)
    {
        Node root = node.Root;
        root.Scene?.Roots.Remove(root);
        _kept.Add(root);
    }

    /// <summary>Back to one empty scene: the start of a program and of every test.</summary>
    public static void Reset()
    {
        foreach (Scene scene in _loaded.Append(_kept).ToArray())
            foreach (Node root in scene.Roots.ToArray()) root.DestroyNow();
        _loaded.Clear();
        _loaded.Add(new Scene(""));
        Active = _loaded[0];
    }

    private static Node? FindBelow(string name)
    {
        foreach (Node root in Roots)
            if (FindBelow(root, name) is { } found) return found;
        return null;
    }

    private static Node? FindBelow(Node node, string name)
    {
        foreach (Node child in node.ChildList)
        {
            if (child.Name == name) return child;
            if (FindBelow(child, name) is { } found) return found;
        }
        return null;
    }
}
