using Valley.Engine;

namespace Valley.Client;

/// <summary>Numbers the canvases and renderers inside a panel anew, so that they stay in front of its own canvas and behind the next panel.</summary>
public sealed class PanelDepth : Component
{
    public const int SpacingNum = 1000;

    private const int Step = 2;
    private const int Band = 100;

    /// <summary>-1 before the first numbering.</summary>
    [NotSaved] public int StartOrder { get; private set; } = -1;

    /// <summary>The next hundred above the last order handed out.</summary>
    [NotSaved] public int MaxOrder { get; private set; }

    public static IReadOnlyList<string> GetSortingLayerNames() => SortingLayers.Names;

    public static int LayerName2EnumLayers(string LayerName) => SortingLayers.IndexOf(LayerName);

    public void ResetDepth(int Startorder)
    {
        if (Startorder == StartOrder) return;
        StartOrder = Startorder;
        Canvas own = Get<Canvas>()!;
        int layer = LayerName2EnumLayers(own.SortingLayer);
        // In the order they had in the template: first the layer, then the order on it. Equal ones keep their places.
        ISorted[] inner = [.. Node.GetAll<ISorted>(includeInactive: true).Where(it => it != own)
            .OrderBy(it => (LayerName2EnumLayers(it.SortingLayer) - layer) * SpacingNum + it.SortingOrder)];
        for (int i = 0; i < inner.Length; i++) Place(inner[i], own.SortingLayer, Startorder + Step * i);
    }

    private void Place(ISorted it, string layer, int order)
    {
        if (it is Canvas canvas) canvas.OverrideSorting = true;
        it.SortingLayer = layer;
        it.SortingOrder = order;
        MaxOrder = order - order % Band + Band;
    }
}
