namespace Valley.Engine;

/// <summary>The layers that sort canvases and renderers before their order counts, from back to front.</summary>
public static class SortingLayers
{
    public const string Default = "Default";

    private static readonly string[] _ordered = [Default, "Bottom", "Center", "ui_3", "Top"];

    public static IReadOnlyList<string> Names => _ordered;

    /// <summary>-1 for an unknown name.</summary>
    public static int IndexOf(string name) => Array.IndexOf(_ordered, name);
}
