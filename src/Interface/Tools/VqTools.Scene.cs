using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>The nearest child first: direct ones, then those below each child in turn.</summary>
    public static Node? FindChaildByName(Node? tf, string childName)
    {
        if (tf is null)
        {
            BDebug.LogError("不存在搜索的目标物", LogType.UI);
            return null;
        }
        return Search(tf);

        Node? Search(Node root) => root.Find(childName) ?? root.Children.Select(Search).FirstOrDefault(found => found is not null);
    }

    public static void DestoryChildren(Node? parent)
    {
        for (int i = (parent?.Children.Count ?? 0) - 1; i >= 0; i--) parent!.Children[i].Destroy();
    }

    /// <summary>Of children that are named by numbers one is seen, or none.</summary>
    public static void ShowChild(Node parent, int number)
    {
        foreach (Node child in parent.Children) child.Active = child.Name == number.ToString();
    }

    /// <summary>Whether a second finger counts while the first is down.</summary>
    public static void AllowMultiTouch(bool isAllow) => Input.IsMultiTouch = isAllow;
}
