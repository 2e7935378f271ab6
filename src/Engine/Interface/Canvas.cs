using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Draws the graphics on and below its node. A root canvas fills the view of its scene's "UICamera"; a canvas below
/// another is drawn in its place there, unless it sorts itself.
/// </summary>
public sealed partial class Canvas : Behaviour, ISorted
{
    private static readonly List<Canvas> _active = [];

    /// <summary>Only matters below another canvas.</summary>
    public bool OverrideSorting { get; set; }

    public string SortingLayer { get; set; } = SortingLayers.Default;
    public int SortingOrder { get; set; }

    /// <summary>How far before the camera a root canvas stands.</summary>
    public float PlaneDistance { get; set; } = 93.53f;

    /// <summary>Which further values the vertices carry: one bit each for uv1, uv2, uv3, normal and tangent.</summary>
    public int ExtraChannels { get; set; }

    /// <summary>The nearest canvas on the node or above it.</summary>
    public static Canvas? Of(Node node) => node.GetInParents<Canvas>();

    public Canvas Root
    {
        get
        {
            Canvas root = this;
            while (root.Node.Parent?.GetInParents<Canvas>() is { } above) root = above;
            return root;
        }
    }

    public bool IsRoot => Node.Parent?.GetInParents<Canvas>() is null;

    /// <summary>Whether it has a place of its own among canvases and renderers.</summary>
    internal bool SortsItself => OverrideSorting || IsRoot;

    protected internal override void OnEnabled()
    {
        _active.Add(this);
        DrawOrder.Add(this);
        if (IsRoot) Fit();
        TellAllBelow();
    }

    protected internal override void OnDisabled()
    {
        _active.Remove(this);
        DrawOrder.Remove(this);
        TellAllBelow();
    }

    private void TellAllBelow()
    {
        foreach (Behaviour behaviour in Node.GetAll<Behaviour>())
            if (behaviour.WasCreated && behaviour != this) Lifecycle.Call(behaviour, it => it.OnCanvasHierarchyChanged());
    }
}
