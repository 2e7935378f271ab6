/*
 * Finds the nearest triangle for each pixel by means of a depth buffer. Draw asks for the corners
 * of one face after another, and Fill writes the face's number and depth wherever it beats what is
 * there. Both arrays run row by row, at y * width + x. OpenAt only reads the depths, so whatever
 * shall hide a place has to be drawn before the question.
 */
using System.Numerics;

namespace Valley.ContentBuild;

/// <summary>Which face is nearest in each pixel, and how near.</summary>
internal sealed class Raster
{
    private readonly int _width, _height;

    public Raster(int width, int height)
    {
        (_width, _height) = (width, height);
        Hits = new int[width * height];
        Depths = new float[width * height];
        // Zero is the number of a real face, so emptiness needs -1. Depths start at 0, hence only
        // what lies above 0 gets drawn.
        Array.Fill(Hits, -1);
    }

    /// <summary>-1 where there is nothing.</summary>
    public int[] Hits { get; }

    /// <summary>Larger is nearer.</summary>
    public float[] Depths { get; }

    public void Draw(int faces, Func<int, (Vector3 A, Vector3 B, Vector3 C)> corners)
    {
        for (int face = 0; face < faces; face++)
        {
            (Vector3 a, Vector3 b, Vector3 c) = corners(face);
            Fill(face, a, b, c);
        }
    }

    /// <summary>How much of a place is not hidden by something nearer, with soft edges.</summary>
    public float OpenAt(Vector3 point, float gap)
    {
        float open = 0;
        // Nine samples, 1.8 pixels apart, give steps of a ninth. Those beyond the picture count as
        // open.
        for (int i = 0; i < 9; i++)
        {
            int x = (int)(point.X + (i % 3 - 1) * 1.8f), y = (int)(point.Y + (i / 3 - 1) * 1.8f);
            bool isOpen = x < 0 || y < 0 || x >= _width || y >= _height || Depths[y * _width + x] < point.Z + gap;
            if (isOpen) open += 1 / 9f;
        }
        return open;
    }

    private void Fill(int face, Vector3 a, Vector3 b, Vector3 c)
    {
        // Twice the area, signed by the winding. Dividing by it cancels the sign, so faces turned
        // either way are filled.
        float area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-6f) return;
        int left = Math.Max(0, (int)MathF.Min(a.X, MathF.Min(b.X, c.X))), right = Math.Min(_width - 1, (int)MathF.Max(a.X, MathF.Max(b.X, c.X)) + 1);
        int top = Math.Max(0, (int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y))), bottom = Math.Min(_height - 1, (int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) + 1);
        for (int y = top; y <= bottom; y++)
            for (int x = left; x <= right; x++)
            {
                float px = x + 0.5f, py = y + 0.5f;
                float u = ((b.X - px) * (c.Y - py) - (b.Y - py) * (c.X - px)) / area;
                float v = ((c.X - px) * (a.Y - py) - (c.Y - py) * (a.X - px)) / area, w = 1 - u - v;
                if (u < 0 || v < 0 || w < 0) continue;
                float depth = u * a.Z + v * b.Z + w * c.Z;
                int at = y * _width + x;
                // Of two faces equally near, the one drawn first stays.
                if (depth <= Depths[at]) continue;
                (Depths[at], Hits[at]) = (depth, face);
            }
    }
}
