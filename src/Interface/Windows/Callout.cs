using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Puts a panel below the thing that it speaks of, or above it where no room is: the thing stays in view.</summary>
public static class Callout
{
    /// <summary>From the thing to the panel, and from the panel's side to the beak.</summary>
    private const float Gap = 26, Inset = 44;

    /// <param name="panel">It opens to the right while there is room: at the left lies what one has read already.</param>
    /// <param name="beak">Beside the panel, and drawn pointing to the left.</param>
    /// <param name="reach">Half the height of the thing.</param>
    /// <param name="margin">What stays free at every edge.</param>
    public static void Place(Rect panel, Node beak, Vector3 thing, float reach, float margin)
    {
        LayoutQueue.RunNow(panel.Node);
        Node space = panel.Node.Parent!;
        Area screen = space.Rect!.LocalArea;
        Vector3 at = space.ToLocal(thing);
        float above = at.Y + reach + Gap, below = at.Y - reach - Gap - panel.Height;
        bool isAbove = below < screen.Min.Y + margin;
        bool isAtRight = at.X - Inset + panel.Width <= screen.Max.X - margin;
        float left = Math.Clamp(isAtRight ? at.X - Inset : at.X + Inset - panel.Width, screen.Min.X + margin, screen.Max.X - margin - panel.Width);
        float bottom = isAbove ? above : below;
        panel.Node.LocalPosition = new Vector3(left + panel.Width * panel.Pivot.X, bottom + panel.Height * panel.Pivot.Y, 0);
        Point(panel, beak, thing);
    }

    /// <summary>Puts the beak at that side of a panel which looks at the thing.</summary>
    public static void Point(Rect panel, Node beak, Vector3 thing)
    {
        Vector3 at = panel.Node.Parent!.ToLocal(thing), place = panel.Node.LocalPosition;
        Area covered = new(panel.LocalArea.Min + new Vector2(place.X, place.Y), panel.Size);
        float reach = beak.Rect!.Width * 0.4f;
        bool isBeside = at.Y > covered.Min.Y && at.Y < covered.Max.Y, isBefore = isBeside ? at.X < covered.Min.X : at.Y < covered.Min.Y;
        float edge = isBeside
            ? isBefore ? covered.Min.X - reach : covered.Max.X + reach
            : isBefore ? covered.Min.Y - reach : covered.Max.Y + reach;
        beak.LocalPosition = isBeside
            ? new Vector3(edge, Math.Clamp(at.Y, covered.Min.Y + Inset, covered.Max.Y - Inset), 0)
            : new Vector3(Math.Clamp(at.X, covered.Min.X + Inset, covered.Max.X - Inset), edge, 0);
        beak.LocalEuler = new Vector3(0, 0, (isBeside, isBefore) switch { (true, true) => 0, (true, false) => 180, (false, true) => 90, _ => -90 });
    }
}
