using Valley.Engine;

namespace Valley.Interface.Util;

public static class SceneObjectX
{
    /// <summary>A copy beside it, in the same place.</summary>
    public static Node Clone(this Node obj)
    {
        Node copy = obj.Copy(obj.Parent);
        copy.CopyFrom(obj);
        return copy;
    }

    public static string GetPath(this Node obj) => obj.Path;
}
