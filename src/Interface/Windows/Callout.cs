using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Puts a panel below the thing that it speaks of, or above it where no room is: the thing stays in view.</summary>
public static class Callout
{
    /// <summary>From the thing to the panel, and from the panel's side to the beak.</summary>
    private const float Gap = 26, Inset = 44;

    /// <param name="panel">The side on which its pivot lies is the one at the thing.</param>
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
        float left = Math.Clamp(at.X + Inset * (2 * panel.Pivot.X - 1) - panel.Width * panel.Pivot.X, screen.Min.X + margin, screen.Max.X - margin - panel.Width);
        float bottom = isAbove ? above : below;
        panel.Node.LocalPosition = new Vector3(left + panel.Width * panel.Pivot.X, bottom + panel.Height * panel.Pivot.Y, 0);
        float edge = isAbove ? bottom : bottom + panel.Height, way = isAbove ? -1 : 1;
        beak.LocalPosition = new Vector3(Math.Clamp(at.X, left + Inset, left + panel.Width - Inset), edge + way * beak.Rect!.Width * 0.4f, 0);
        beak.LocalEuler = new Vector3(0, 0, -way * 90);
    }
}
