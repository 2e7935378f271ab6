using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>
/// Closed windows stay active, so that they keep their state and open at once: they are made invisible and put where
/// no pointer can hit them.
/// </summary>
public static class Parking
{
    private static readonly Vector2 _farAway = new(9999, 9999);

    public static void Park(Node root) => Place(root, _farAway, 0);

    public static void Bring(Node root, Vector2 place) => Place(root, place, 1);

    /// <summary>Whether it lies in something that is closed.</summary>
    public static bool IsParked(Node? node) => node is not null && (node.Rect?.AnchoredPosition == _farAway || IsParked(node.Parent));

    private static void Place(Node root, Vector2 place, float alpha)
    {
        root.GetOrAdd<CanvasGroup>().Alpha = alpha;
        if (root.Rect is { } rect) rect.AnchoredPosition = place;
    }
}
