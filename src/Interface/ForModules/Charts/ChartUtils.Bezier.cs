/*
 * Computes points on Bezier curves by repeated linear interpolation. GetBezier and GetBezier2 give
 * one point for one or two control points, the list methods sample them along t, and GetBezierN
 * takes any number of points through Reduce.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Interface;

/// <summary>Points on smooth curves.</summary>
public static partial class ChartUtils
{
    private const float SegmentLength = 0.3f;

    /// <summary>
    /// Here t is not clamped, so values outside 0 to 1 run past the ends.
    /// </summary>
    public static Vector3 GetBezier(float t, Vector3 sp, Vector3 cp, Vector3 ep) =>
        Vector3.Lerp(Vector3.Lerp(sp, cp, t), Vector3.Lerp(cp, ep, t), t);

    public static Vector3 GetBezier2(float t, Vector3 sp, Vector3 p1, Vector3 p2, Vector3 ep)
    {
        t = Math.Clamp(t, 0, 1);
        return Vector3.Lerp(GetBezier(t, sp, p1, p2), GetBezier(t, p1, p2, ep), t);
    }

    /// <summary>
    /// Gives segment + 1 points: with 4 segments t is 0, 0.25, 0.5 and 0.75, then ep itself. With 0
    /// segments only ep is left.
    /// </summary>
    public static List<Vector3> GetBezierList(Vector3 sp, Vector3 ep, int segment, Vector3 cp) =>
        [.. Enumerable.Range(0, segment).Select(i => GetBezier((float)i / segment, sp, cp, ep)), ep];

    public static List<Vector3> GetBezierList2(Vector3 sp, Vector3 ep, int segment, Vector3 cp, Vector3 cp2) =>
        [.. Enumerable.Range(0, segment).Select(i => GetBezier2((float)i / segment, sp, cp, cp2, ep)), ep];

    /// <param name="k">Where the control points lie: at one part of k from either end.</param>
    public static List<Vector3> GetBezierList(Vector3 sp, Vector3 ep, float k)
    {
        Vector3 way = ep - sp;
        // Both control points lie on the straight way, so k changes the spacing and not the shape;
        // it must not be zero. A way of length 1 gives 3 segments, one shorter than 0.3 just ep.
        return GetBezierList2(sp, ep, (int)(way.Length() / SegmentLength), sp + way / k, sp + way * ((k - 1) / k));
    }

    /// <summary>All points but the ends only draw the curve towards them.</summary>
    public static List<Vector3> GetBezierN(List<Vector3> points, float smoothness)
    {
        int count = (int)MathF.Round(Math.Max(smoothness, 1)) * points.Count;
        // Reduce overwrites its array, hence a fresh copy per sample. A single sample takes t = 0,
        // which avoids dividing by zero.
        return [.. Enumerable.Range(0, count).Select(i => Reduce([.. points], count > 1 ? i / (count - 1f) : 0))];
    }

    private static Vector3 Reduce(Vector3[] points, float t)
    {
        // Each pass leaves one point fewer: 0, 10, 20 at t = 0.5 become 5, 15 and then 10. Needs
        // at least one point.
        for (int last = points.Length - 1; last > 0; last--)
            for (int i = 0; i < last; i++) points[i] = Vector3.Lerp(points[i], points[i + 1], t);
        return points[0];
    }

    /// <summary>A square around a point.</summary>
    public static void DrawPolygon(MeshBuilder vh, Vector3 p, float size, Color color) => DrawPolygon(vh,
        p + new Vector3(-size, -size, 0), p + new Vector3(size, -size, 0), p + new Vector3(size, size, 0), p + new Vector3(-size, size, 0), color);
}
