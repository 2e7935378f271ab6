using Valley.Engine;

namespace Valley.Interface;

public static class UIUtils
{
    /// <summary>A missing one is shown and hidden without harm.</summary>
    public static void SetActive(Node? node, bool isActive)
    {
        if (node) node.Active = isActive;
    }
}
