/*
 * Makes the nodes that surround a chart, or takes those already there. Each maker looks for a
 * child of the given name, wakes it, places it and adds the components it lacks, so repeated calls
 * with one name reuse one node. Names must therefore differ among the children of a parent.
 * Callers set the words and the final position afterwards.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Finds or makes the texts, buttons and cards around a chart.</summary>
public static partial class ChartUtils
{
    /// <summary>
    /// Taken by the texts of buttons and tooltips, which name no size.
    /// </summary>
    private const float SmallText = 14;
    private static readonly Vector2 _upperLeft = new(0, 1);

    /// <summary>
    /// Every call puts the word "Text" back, also on a label found again, so callers must set their
    /// own words after it.
    /// </summary>
    public static Text AddTextObject(string name, Node parent, Font? font, Color color, Align anchor, Vector2 anchorMin, Vector2 anchorMax,
        Vector2 pivot, Vector2 sizeDelta, float fontSize = SmallText)
    {
        Node node = FindOrMake(name, parent);
        Place(node, anchorMin, anchorMax, pivot, sizeDelta);
        node.LocalPosition = Vector3.Zero;
        Text label = node.GetOrAdd<Text>();
        (label.Font, label.Size, label.text, label.Align, label.Wrap, label.Color) = (font, fontSize, "Text", anchor, false, color);
        return label;
    }

    /// <summary>
    /// The colour is that of the words; the image keeps its own until the caller paints it.
    /// </summary>
    public static Button AddButtonObject(string name, Node parent, Font? font, Color color, Vector2 anchorMin, Vector2 anchorMax,
        Vector2 pivot, Vector2 sizeDelta)
    {
        Node node = FindOrMake(name, parent);
        Place(node, anchorMin, anchorMax, pivot, sizeDelta);
        node.GetOrAdd<Image>();
        // With anchors and pivot in the lower left corner and the size of the button, the label
        // covers it exactly.
        AddTextObject("Text", node, font, color, Align.Center, Vector2.Zero, Vector2.Zero, Vector2.Zero, sizeDelta).Rect.AnchoredPosition = Vector2.Zero;
        return node.GetOrAdd<Button>();
    }

    public static Node AddTooltipObject(string name, Node parent, Font? font)
    {
        Node node = FindOrMake(name, parent);
        // Only a first size; ShowTooltip fits the card to its words.
        Vector2 size = new(100);
        Place(node, _upperLeft, _upperLeft, _upperLeft, size);
        Image ground = node.GetOrAdd<Image>();
        (ground.Color, ground.RaycastTarget) = (Color.Black, false);
        Text label = AddTextObject("Text", node, font, Color.White, Align.TopLeft, _upperLeft, _upperLeft, _upperLeft, size);
        label.Rect.AnchoredPosition = new Vector2(3, -3);
        return node;
    }

    private static Node FindOrMake(string name, Node parent)
    {
        Node node = parent.Find(name) ?? new Node(name, parent);
        // A node found again may have been hidden by HideChild.
        node.Active = true;
        return node;
    }

    private static void Place(Node node, Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 sizeDelta)
    {
        Rect rect = node.GetOrAdd<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta) = (anchorMin, anchorMax, pivot, sizeDelta);
    }
}
