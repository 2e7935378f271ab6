using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Matrices that take a point to pixels: x and y are to be divided by w, which is the depth of a perspective view.
/// </summary>
internal static class Projection
{
    /// <param name="half">Half the width and height of what is seen: everywhere, or at depth 1 of a perspective view.</param>
    public static Matrix4x4 ToPixels(Vector3 eye, Quaternion rotation, Vector2 half, bool isOrthographic, Vector2 pixels)
    {
        Vector2 center = pixels / 2, scale = center / half;
        Matrix4x4 seen = Matrix4x4.CreateTranslation(-eye) * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(rotation));
        Matrix4x4 shown = isOrthographic
            ? new Matrix4x4(scale.X, 0, 0, 0, 0, scale.Y, 0, 0, 0, 0, 1, 0, center.X, center.Y, 0, 1)
            : new Matrix4x4(scale.X, 0, 0, 0, 0, scale.Y, 0, 0, center.X, center.Y, 1, 1, 0, 0, 0, 0);
        return seen * shown;
    }

    public static Vector2 ToPixels(in Matrix4x4 matrix, Vector3 point)
    {
        Vector4 seen = Vector4.Transform(point, matrix);
        return new Vector2(seen.X, seen.Y) / seen.W;
    }

    /// <summary>The upright rectangle that holds all corners of a flat one.</summary>
    public static Area Around(in Matrix4x4 matrix, Vector2 min, Vector2 max)
    {
        Vector2 a = ToPixels(matrix, new Vector3(min, 0)), b = ToPixels(matrix, new Vector3(max, 0));
        Vector2 c = ToPixels(matrix, new Vector3(min.X, max.Y, 0)), d = ToPixels(matrix, new Vector3(max.X, min.Y, 0));
        Vector2 low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        return new Area(low, Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) - low);
    }

    /// <summary>The point of the plane z = 0 that is seen at a pixel.</summary>
    public static bool TryToPlane(in Matrix4x4 m, Vector2 pixel, out Vector2 point)
    {
        // Two equations for x and y: each row says that the point projects onto the pixel.
        float a = m.M11 - pixel.X * m.M14, b = m.M21 - pixel.X * m.M24, c = pixel.X * m.M44 - m.M41;
        float d = m.M12 - pixel.Y * m.M14, e = m.M22 - pixel.Y * m.M24, f = pixel.Y * m.M44 - m.M42;
        float determinant = a * e - b * d;
        point = new Vector2(c * e - b * f, a * f - c * d) / determinant;
        if (MathF.Abs(determinant) < 1e-12f || !float.IsFinite(point.X) || !float.IsFinite(point.Y)) return false;
        return point.X * m.M14 + point.Y * m.M24 + m.M44 > 0;
    }
}
