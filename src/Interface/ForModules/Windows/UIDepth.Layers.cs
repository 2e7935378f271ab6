/*
 * Passes on the names and indexes of the engine's sorting layers, and reads MaxOrder or sets it
 * back to 0.
 */
using Valley.Engine;

namespace Valley.Interface;

public sealed partial class UIDepth
{
    public static IReadOnlyList<string> GetSortingLayerNames() => SortingLayers.Names;

    public static int LayerName2EnumLayers(string name) => SortingLayers.IndexOf(name);

    public int GetMaxOrder() => MaxOrder;

    public void ResetMaxOrder() => MaxOrder = 0;
}
