using Valley.Engine;

namespace Valley.Interface;

public static class UIUtils
{
    /// <summary>A missing one is shown and hidden without harm.</summary>
    public static void SetActive(Node? node, bool isActive)
    {
        if (node) node.Active = isActive;
    }

    /// <summary>Wide windows keep the height of the canvas, narrow ones its width.</summary>
    public static float MatchFor(double width, double height)
    {
        double ratio = Math.Round(width / height, 4);
        if (ratio > 20.0 / 9) return 1;
        return ratio < Math.Round(16.0 / 9, 4) ? 0 : 0.3f;
    }
}
