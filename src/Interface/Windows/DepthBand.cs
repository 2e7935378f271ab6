using Valley.Engine;

namespace Valley.Interface;

/// <summary>Gives the canvases and renderers of a window orders of their own, in the order they have among themselves.</summary>
public static class DepthBand
{
    public const int SpacingNum = 1000;
    public const int AllChannels = 31;

    private const int Step = 2;
    private const int Band = 100;

    /// <param name="ownLayer">The sorting layer on which the window was made.</param>
    /// <param name="layer">The one on which it is shown.</param>
    /// <returns>The next hundred above the last order; 0 when there is nothing to number.</returns>
    public static int Number(IEnumerable<ISorted> parts, string ownLayer, string layer, int startOrder)
    {
        int own = SortingLayers.IndexOf(ownLayer);
        int next = startOrder;
        foreach (ISorted part in parts.OrderBy(it => (SortingLayers.IndexOf(it.SortingLayer) - own) * SpacingNum + it.SortingOrder).ToArray())
        {
            if (part is Canvas canvas) canvas.OverrideSorting = true;
            part.SortingLayer = layer;
            part.SortingOrder = next;
            next += Step;
        }
        int last = next - Step;
        return next == startOrder ? 0 : last - last % Band + Band;
    }
}
