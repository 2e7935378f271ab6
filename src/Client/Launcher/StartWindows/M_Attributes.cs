using Valley.Foundation;

namespace Valley.Client;

/// <summary>Marks a window of the start with its number and its template among the built-in ones.</summary>
public sealed class M_UIAttribute(int tag, string resPath) : M_ManagerAtrribute(tag.ToString())
{
    public string ResourcePath { get; } = resPath;
}

[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class M_TransformPath(string path) : Attribute, IChildPath
{
    public string Path { get; } = path;
}
