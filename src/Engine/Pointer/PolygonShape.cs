using System.Numerics;

namespace Valley.Engine;

/// <summary>The outline of something that is not a rectangle, in the space of its node.</summary>
public sealed class PolygonShape : Component
{
    public Vector2[] Points { get; set; } = [];

    /// <summary>Whether a point of the world lies inside. Depth does not count.</summary>
    public bool Contains(Vector3 world)
    {
        Vector3 local = Node.ToLocal(world);
        bool isInside = false;
        for (int i = 0, before = Points.Length - 1; i < Points.Length; before = i++)
        {
            Vector2 a = Points[i], b = Points[before];
            bool crosses = a.Y > local.Y != b.Y > local.Y;
            if (crosses && local.X < (b.X - a.X) * (local.Y - a.Y) / (b.Y - a.Y) + a.X) isInside = !isInside;
        }
        return isInside;
    }
}
