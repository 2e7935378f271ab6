/*
 * Turns a rectangle, a part of a texture and a colour into quads or triangles that are added to
 * the caller's mesh. Nothing is kept between calls. Positions count upwards while texture
 * coordinates count from the top of the picture, so each shape turns the vertical direction round
 * on its own.
 */
using System.Numerics;

namespace Valley.Engine;

/// <summary>The shapes that an image can take.</summary>
internal static class ImageMesh
{
    private const float FullTurn = MathF.PI * 2;

    public static Area UvOf(Texture texture, Area area)
    {
        Vector2 size = new(texture.Width, texture.Height);
        return new Area(area.Min / size, area.Size / size);
    }

    /// <summary>Corners keep their size, edges stretch along, the middle both ways. In too small a rectangle the corners shrink.</summary>
    public static void AddSliced(MeshBuilder mesh, Area area, Sprite sprite, Color color)
    {
        Insets border = sprite.Border;
        float scale = 1 / sprite.PixelsPerUnit;
        // One scale serves both directions, so corners keep their proportions. Borders of 20
        // pixels together in a width of 10 bring it down to 0.5 at most; the left and right
        // columns then meet and the middle has no width.
        if (border.Horizontal > 0) scale = Math.Min(scale, area.Width / border.Horizontal);
        if (border.Vertical > 0) scale = Math.Min(scale, area.Height / border.Vertical);
        Area part = sprite.Area;
        ReadOnlySpan<float> x = [area.X, area.X + border.Left * scale, area.X + area.Width - border.Right * scale, area.X + area.Width];
        // Runs from the top down, to pair with v row by row; the lower edge of a row is therefore
        // y[row + 1].
        ReadOnlySpan<float> y = [area.Y + area.Height, area.Y + area.Height - border.Top * scale, area.Y + border.Bottom * scale, area.Y];
        ReadOnlySpan<float> u = [part.X, part.X + border.Left, part.X + part.Width - border.Right, part.X + part.Width];
        ReadOnlySpan<float> v = [part.Y, part.Y + border.Top, part.Y + part.Height - border.Bottom, part.Y + part.Height];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                Area piece = new(x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]);
                Area shown = new(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]);
                if (piece.Width > 0 && piece.Height > 0) mesh.AddQuad(piece, UvOf(sprite.Texture, shown), color);
            }
    }

    /// <summary>
    /// Rectangle and texture part are cut by the same share, so the picture is uncovered and not
    /// squeezed.
    /// </summary>
    public static void AddFilled(MeshBuilder mesh, Area area, Area uv, Color color, FillMethod method, bool reversed, float fill)
    {
        if (fill <= 0) return;
        if (fill >= 1) mesh.AddQuad(area, uv, color);
        else if (method == FillMethod.Radial) AddWedge(mesh, area, uv, color, reversed, fill);
        else if (method == FillMethod.Horizontal) mesh.AddQuad(CutWidth(area, fill, reversed), CutWidth(uv, fill, reversed), color);
        // A picture counts from the top, so what grows from below keeps its end.
        else mesh.AddQuad(CutHeight(area, fill, reversed), CutHeight(uv, fill, !reversed), color);
    }

    private static Area CutWidth(Area area, float share, bool fromEnd) =>
        area with { X = fromEnd ? area.X + area.Width * (1 - share) : area.X, Width = area.Width * share };

    private static Area CutHeight(Area area, float share, bool fromEnd) =>
        area with { Y = fromEnd ? area.Y + area.Height * (1 - share) : area.Y, Height = area.Height * share };

    /// <summary>A fan from the middle to the rim of the rectangle, with a corner wherever the rim has one.</summary>
    private static void AddWedge(MeshBuilder mesh, Area area, Area uv, Color color, bool reversed, float fill)
    {
        float end = fill * FullTurn;
        int middle = Add(0.5f, 0.5f), last = AddRim(0);
        // The odd eighths of a turn point at the corners. A fill of 0.5 passes those at 45 and 135
        // degrees and ends at 180, which makes three triangles.
        for (int corner = 1; corner < 8; corner += 2)
        {
            float angle = corner * FullTurn / 8;
            // A corner exactly at the end is left to the last Join, which would otherwise add a
            // triangle without area.
            if (angle >= end) break;
            last = Join(angle);
        }
        Join(end);

        int Join(float angle)
        {
            int next = AddRim(angle);
            mesh.AddTriangle(middle, last, next);
            return next;
        }

        int AddRim(float angle)
        {
            float x = MathF.Sin(angle) * (reversed ? -1 : 1), y = MathF.Cos(angle);
            // Stretches the direction until its longer part is 0.5, the rim of a unit square: at
            // 45 degrees both parts become 0.5, the corner (1, 1).
            float reach = 0.5f / Math.Max(MathF.Abs(x), MathF.Abs(y));
            return Add(0.5f + x * reach, 0.5f + y * reach);
        }

        int Add(float x, float y)
        {
            Vector2 share = new(x, y);
            mesh.AddVertex(new Vector3(area.Min + area.Size * share, 0), color, uv.Min + uv.Size * new Vector2(x, 1 - y));
            return mesh.VertexCount - 1;
        }
    }
}
