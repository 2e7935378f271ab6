using System.Numerics;

namespace Valley.Engine;

/// <summary>A node under a point of the screen.</summary>
public readonly record struct PointerHit(Node Node, Canvas Canvas);

/// <summary>Finds what lies under a point of the screen.</summary>
public static class HitTest
{
    private static readonly List<PointerHit> _found = [];

    private struct Collector(Canvas canvas, Vector2 pixel) : IGraphicVisitor
    {
        private readonly Matrix4x4 _view = canvas.WorldToPixels;

        public readonly bool SeesInvisible => true;

        public readonly void Visit(Graphic graphic, in Surroundings around)
        {
            if (!graphic.RaycastTarget || !around.Clip.Contains(pixel)) return;
            if (!Projection.TryToPlane(graphic.Node.World * _view, pixel, out Vector2 local)) return;
            if (graphic.Rect.LocalArea.Contains(local)) _found.Add(new PointerHit(graphic.Node, canvas));
        }
    }

    /// <summary>All nodes that take the pointer, front to back.</summary>
    public static void All(Vector2 pixel, List<PointerHit> into)
    {
        into.Clear();
        Collect(pixel);
        for (int i = _found.Count - 1; i >= 0; i--) into.Add(_found[i]);
    }

    public static PointerHit? Foremost(Vector2 pixel)
    {
        Collect(pixel);
        return _found.Count > 0 ? _found[^1] : null;
    }

    /// <summary>Whether a press there reaches the node or what lies below it.</summary>
    public static bool Reaches(Node node, Vector2 pixel) => Foremost(pixel)?.Node.IsBelow(node) == true;

    /// <summary>Whether a touch began in this frame on anything but a node and what lies below it.</summary>
    public static bool WasPressedOutside(Node node)
    {
        foreach (Touch touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began && !Reaches(node, touch.Position)) return true;
        return false;
    }

    private static void Collect(Vector2 pixel)
    {
        _found.Clear();
        DrawOrder.Sort();
        for (int i = 0; i < DrawOrder.Count; i++)
        {
            if (DrawOrder.At(i) is not Canvas { SortsItself: true, IsShown: true } canvas) continue;
            Collector collector = new(canvas, pixel);
            CanvasWalk.Visit(canvas, ref collector);
        }
    }
}
