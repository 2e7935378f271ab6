using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>The outline of something that is not rectangular, in the space of its node.</summary>
public sealed class PolygonShape : Component
{
    public List<Vector2> Points { get; set; } = [];

    public bool Contains(Vector3 world)
    {
        Vector3 local = Node.ToLocal(world);
        bool isInside = false;
        for (int i = 0, last = Points.Count - 1; i < Points.Count; last = i++)
        {
            Vector2 a = Points[i], b = Points[last];
            if (a.Y > local.Y == b.Y > local.Y) continue;
            // Each side to the right of the point turns outside into inside and back.
            if (local.X < (b.X - a.X) * (local.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
        }
        return isInside;
    }
}
