namespace Valley.Engine;

public sealed partial class Node
{
    /// <summary>The template whose root this is, also where another one uses it.</summary>
    internal string? Template { get; set; }

    /// <summary>What must be at a path, or on the node itself. Whoever took it out of a template is told which one.</summary>
    public T Need<T>(string path = "") where T : class => Find<T>(path) ?? throw Missing(typeof(T).Name, path);

    public Component Need(Type type, string path) => Find(path)?.Get(type) ?? throw Missing(type.Name, path);

    public Node Need(string path) => Find(path) ?? throw Missing(nameof(Node), path);

    private InvalidOperationException Missing(string kind, string path)
    {
        // The path may lead into another template: it is told from the last node that is there.
        string[] names = path.Split('/', 2);
        if (path.Length > 0 && Find(names[0]) is { } child) return child.Missing(kind, names.Length > 1 ? names[1] : "");
        Node root = this;
        for (; root.Template is null && root.Parent is { } parent; root = parent) path = path.Length > 0 ? $"{root.Name}/{path}" : root.Name;
        string template = root.Template ?? root.Name;
        // Once packed it goes by the name of its asset, which nobody has written.
        if (template.StartsWith(BResources.ResourcePath, StringComparison.OrdinalIgnoreCase))
            template = template[BResources.ResourcePath.Length..template.LastIndexOf('.')];
        return new InvalidOperationException($"The template \"{template}\" has no {kind} at \"{(path.Length > 0 ? path : ".")}\"");
    }
}
