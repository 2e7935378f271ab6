namespace Valley.Interface;

/// <summary>Fills a field with the component of its type on the child at this path, before the window's Init.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class TransformPath(string path) : Attribute, IChildPath
{
    public string Path { get; } = path;
}
