/*
 * Fills the given size with 13 by 8 fields, each cut into two triangles. All corners get their
 * place and tone before anything is drawn, because neighbouring triangles share them and must meet
 * there.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>A dark field of triangles. The coloured light on it belongs to the window.</summary>
internal static class Backdrop
{
    private const int Columns = 13, Rows = 8;
    private const float MostShift = 0.4f;

    public static void Paint(SKCanvas canvas, int width, int height)
    {
        // The fixed seed repeats the same picture on each build; one more draw from it would
        // change all that follow.
        Random random = new(3);
        SKPoint[,] corners = new SKPoint[Columns + 1, Rows + 1];
        float[,] tones = new float[Columns + 1, Rows + 1];
        for (int x = 0; x <= Columns; x++)
            for (int y = 0; y <= Rows; y++)
            {
                // A shift below half a field keeps the corners in order: corner 3 reaches 3.4 at
                // most, corner 4 starts at 3.6.
                corners[x, y] = new SKPoint((x + Shift(x, Columns)) * width / Columns, (y + Shift(y, Rows)) * height / Rows);
                tones[x, y] = random.NextSingle();
            }
        for (int x = 0; x < Columns; x++)
            for (int y = 0; y < Rows; y++)
            {
                // The cut changes direction from field to field, as on a chessboard.
                bool falls = (x + y) % 2 == 0;
                Triangle((x, y), (x + 1, y), falls ? (x + 1, y + 1) : (x, y + 1));
                Triangle(falls ? (x, y) : (x + 1, y), (x + 1, y + 1), (x, y + 1));
            }

        // The outermost corners stay where they are.
        float Shift(int at, int last) => at == 0 || at == last ? 0 : (random.NextSingle() * 2 - 1) * MostShift;

        void Triangle((int X, int Y) a, (int X, int Y) b, (int X, int Y) c)
        {
            float tone = (tones[a.X, a.Y] + tones[b.X, b.Y] + tones[c.X, c.Y]) / 3 + random.NextSingle() * 0.35f;
            using SKPathBuilder shape = new();
            shape.AddPoly([corners[a.X, a.Y], corners[b.X, b.Y], corners[c.X, c.Y]], true);
            using SKPath path = shape.Detach();
            using SKPaint paint = new() { Color = Color.FromRgb(0x7C9BFF, tone * 0.12f).Sk() };
            canvas.DrawPath(path, paint);
        }
    }
}
