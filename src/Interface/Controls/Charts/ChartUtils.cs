/*
 * Turns simple shapes into triangles and quads for a mesh. Lines and doughnuts end in DrawPolygon,
 * full circles and sectors in DrawTriangle, and a circle's outline is a chain of lines. Points on
 * a rim come from RimPoint, and SegmentsOf decides how many pieces a curve gets when the caller
 * gives no number. All quads pass through one shared array, which is refilled for each.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Lines, polygons and parts of circles. Degrees grow clockwise from the top; lines are twice as wide as their size.</summary>
public static partial class ChartUtils
{
    /// <summary>Units of the rim for each piece of a circle.</summary>
    public const float CRICLE_SMOOTHNESS = 1;

    /// <summary>
    /// Spares an array for each quad. Its contents last only until the next polygon is drawn.
    /// </summary>
    private static readonly MeshVertex[] _corners = new MeshVertex[4];

    /// <summary>Nothing when both ends are one point.</summary>
    public static void DrawLine(MeshBuilder vh, Vector3 p1, Vector3 p2, float size, Color color)
    {
        Vector2 way = new(p2.X - p1.X, p2.Y - p1.Y);
        // A way without length cannot be normalized: the division by zero would put NaN into the
        // corners.
        if (way == Vector2.Zero) return;
        way = Vector2.Normalize(way) * size;
        // The way turned by a quarter. From (0, 0) to (10, 0) with size 2 it is (0, -2), so the
        // quad reaches from -2 to 2 and is 4 wide.
        Vector3 side = new(way.Y, -way.X, 0);
        DrawPolygon(vh, p1 + side, p2 + side, p2 - side, p1 - side, color);
    }

    public static void DrawPolygon(MeshBuilder vh, Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4, Color color) =>
        DrawPolygon(vh, p1, p2, p3, p4, color, color);

    /// <summary>From the colour of the first two corners to that of the others.</summary>
    public static void DrawPolygon(MeshBuilder vh, Vector3 p1, Vector3 p2, Vector3 p3, Vector3 p4, Color startColor, Color toColor)
    {
        _corners[0] = new MeshVertex(p1, startColor);
        _corners[1] = new MeshVertex(p2, startColor);
        _corners[2] = new MeshVertex(p3, toColor);
        _corners[3] = new MeshVertex(p4, toColor);
        vh.AddQuad(_corners);
    }

    public static void DrawTriangle(MeshBuilder vh, Vector3 p1, Vector3 p2, Vector3 p3, Color color)
    {
        // The mesh may already hold other shapes, so the corners are numbered from its present
        // count.
        int first = vh.VertexCount;
        vh.AddVertex(p1, color);
        vh.AddVertex(p2, color);
        vh.AddVertex(p3, color);
        vh.AddTriangle(first, first + 1, first + 2);
    }

    public static void DrawCricle(MeshBuilder vh, Vector3 p, float radius, Color color, int segments = 0) =>
        DrawSector(vh, p, radius, color, 0, 360, segments);

    public static void DrawSector(MeshBuilder vh, Vector3 p, float radius, Color color, float startDegree, float toDegree, int segments = 0)
    {
        segments = SegmentsOf(radius, segments);
        Vector3 last = RimPoint(p, radius, startDegree);
        for (int i = 0; i <= segments; i++)
        {
            // Worked out from the start each time, so rounding errors do not add up. A full circle
            // in 4 pieces gives 0, 90, 180, 270 and 360.
            Vector3 next = RimPoint(p, radius, startDegree + (toDegree - startDegree) / segments * i);
            DrawTriangle(vh, p, last, next, color);
            last = next;
        }
    }

    /// <summary>
    /// The lines run along the rim itself, so the outline reaches about one thickness inwards and
    /// one outwards.
    /// </summary>
    public static void DrawCicleNotFill(MeshBuilder vh, Vector3 p, float radius, float thickness, Color color, int segments = 0)
    {
        segments = SegmentsOf(radius, segments);
        Vector3 last = RimPoint(p, radius, 0);
        for (int i = 1; i <= segments; i++)
        {
            // The f matters: whole numbers would cut 360 / 7 to 51 and leave the circle open.
            Vector3 next = RimPoint(p, radius, 360f / segments * i);
            DrawLine(vh, last, next, thickness, color);
            last = next;
        }
    }

    public static void DrawDoughnut(MeshBuilder vh, Vector3 p, float insideRadius, float outsideRadius, float startDegree, float toDegree,
        Color color, int segments = 0)
    {
        // Without a hole the inner corners would all fall on the middle, so triangles do. The
        // innermost ring of a round radar comes this way.
        if (insideRadius <= 0)
        {
            DrawSector(vh, p, outsideRadius, color, startDegree, toDegree, segments);
            return;
        }
        // The longer rim sets the count, and both rims take the same steps so that their points
        // pair up.
        segments = SegmentsOf(outsideRadius, segments);
        Vector3 lastInside = RimPoint(p, insideRadius, startDegree), lastOutside = RimPoint(p, outsideRadius, startDegree);
        for (int i = 0; i <= segments; i++)
        {
            float degree = startDegree + (toDegree - startDegree) / segments * i;
            Vector3 inside = RimPoint(p, insideRadius, degree), outside = RimPoint(p, outsideRadius, degree);
            DrawPolygon(vh, lastInside, lastOutside, outside, inside, color);
            (lastInside, lastOutside) = (inside, outside);
        }
    }

    /// <summary>
    /// Sine goes to x and cosine to y, which makes 0 degrees point up and 90 to the right.
    /// </summary>
    public static Vector3 RimPoint(Vector3 p, float radius, float degree)
    {
        (float sin, float cos) = MathF.SinCos(degree * Angles.ToRadians);
        return p + new Vector3(radius * sin, radius * cos, 0);
    }

    /// <summary>
    /// Counts for the whole circle even when only a part is drawn. A radius of 10 gives 62 pieces;
    /// tiny ones get at least 3.
    /// </summary>
    private static int SegmentsOf(float radius, int segments) =>
        segments > 0 ? segments : Math.Max(3, (int)(radius * 2 * MathF.PI / CRICLE_SMOOTHNESS));
}
