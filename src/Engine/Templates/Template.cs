namespace Valley.Engine;

/// <summary>A tree of nodes read from a file. It is never shown itself: callers copy it.</summary>
public sealed class Template : EngineObject
{
    internal Template(string path, IReadOnlyList<Node> roots, IReadOnlyList<TemplateUse> uses)
    {
        Name = path;
        Roots = roots;
        Uses = uses;
    }

    /// <summary>One for an object, several for a scene.</summary>
    public IReadOnlyList<Node> Roots { get; }

    public Node Root => Roots[0];

    /// <summary>Every asset, text and row that the file names.</summary>
    public IReadOnlyList<TemplateUse> Uses { get; }

    public Node Copy(Node? parent = null) => Root.Copy(parent);

    /// <summary>Builds the whole scene before the first of its components is called.</summary>
    public Scene CopyScene(string name)
    {
        Scene scene = Scenes.Add(name);
        Scene before = Scenes.Active;
        Scenes.MakeActive(scene);
        try
        {
            Lifecycle.BuildAll(() => [.. Roots.Select(root => root.Copy())]);
        }
        finally
        {
            if (before.Roots.Count > 0) Scenes.MakeActive(before);
        }
        return scene;
    }
}

/// <summary>Something that a template takes from elsewhere: an asset of this kind, the row of a table, or a text id written as "@" and number.</summary>
/// <param name="Copy">What another template has become here.</param>
public readonly record struct TemplateUse(Type Kind, string Name, int Line, int Column, Node? Copy);
