using System.Numerics;

namespace Valley.Engine;

/// <summary>What lies above a node makes of it: how visible it is and where it is cut off, in pixels.</summary>
internal readonly record struct Surroundings(float Alpha, Area Clip);

internal interface IGraphicVisitor
{
    /// <summary>Whether invisible graphics matter too.</summary>
    bool SeesInvisible { get; }

    void Visit(Graphic graphic, in Surroundings around);
}

/// <summary>Walks over the graphics of a canvas from back to front, without those of canvases that sort themselves.</summary>
internal static class CanvasWalk
{
    /// <summary>Less than half a step of eight bits.</summary>
    private const float Invisible = 1 / 512f;

    private static readonly Area _everything = new(-1e6f, -1e6f, 2e6f, 2e6f);

    public static void Visit<T>(Canvas canvas, ref T visitor) where T : struct, IGraphicVisitor
    {
        Matrix4x4 view = canvas.WorldToPixels;
        Surroundings around = Above(canvas.Node.Parent, view);
        Visit(canvas.Node, canvas, view, around, ref visitor);
    }

    private static void Visit<T>(Node node, Canvas canvas, in Matrix4x4 view, Surroundings around, ref T visitor)
        where T : struct, IGraphicVisitor
    {
        Graphic? graphic = null;
        List<Component> components = node.ComponentList;
        for (int i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Graphic { Enabled: true } found: graphic = found; break;
                case Canvas { Enabled: true, OverrideSorting: true } inner when inner != canvas: return;
                default: around = Narrow(around, components[i], view); break;
            }
        }
        if (around.Alpha < Invisible && !visitor.SeesInvisible || around.Clip.Width <= 0 || around.Clip.Height <= 0) return;
        if (graphic is not null && node.Rect is not null) visitor.Visit(graphic, around);
        List<Node> children = node.ChildList;
        for (int i = 0; i < children.Count; i++)
            if (children[i].Active) Visit(children[i], canvas, view, around, ref visitor);
    }

    private static Surroundings Above(Node? node, in Matrix4x4 view)
    {
        if (node is null) return new Surroundings(1, _everything);
        Surroundings around = Above(node.Parent, view);
        List<Component> components = node.ComponentList;
        for (int i = 0; i < components.Count; i++) around = Narrow(around, components[i], view);
        return around;
    }

    private static Surroundings Narrow(Surroundings around, Component component, in Matrix4x4 view) => component switch
    {
        CanvasGroup { Enabled: true } group => around with { Alpha = around.Alpha * Math.Clamp(group.Alpha, 0, 1) },
        RectMask { Enabled: true } mask => around with { Clip = around.Clip.Intersect(PixelsOf(mask.Node, view)) },
        _ => around,
    };

    /// <summary>The upright rectangle around a node on the screen.</summary>
    private static Area PixelsOf(Node node, in Matrix4x4 view)
    {
        if (node.Rect is not { } rect) return _everything;
        Area area = rect.LocalArea;
        return Projection.Around(node.World * view, area.Min, area.Max);
    }
}
