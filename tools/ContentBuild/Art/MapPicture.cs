using System.Numerics;
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>A field from straight above, for the minimap: the same triangles that the game shows.</summary>
internal static class MapPicture
{
    private const int PixelsAMetre = 3, Corner = 21;
    private const float Softness = 1.4f;

    private static readonly Vector3 _light = Vector3.Normalize(new Vector3(-0.5f, 1.2f, 0.45f));
    private static readonly SKColor _water = new(0x46, 0xA9, 0xCC), _veil = new(0x10, 0x18, 0x38, 0x40);

    private readonly record struct Face(Vector3 A, Vector3 B, Vector3 C, SKColor Color)
    {
        public float Top => MathF.Max(A.Y, MathF.Max(B.Y, C.Y));
    }

    /// <param name="width">Metres.</param>
    /// <param name="height">Metres.</param>
    public static byte[] Paint(Land land, float width, float height)
    {
        using SKBitmap bitmap = new((int)(width * PixelsAMetre), (int)(height * PixelsAMetre), SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKCanvas canvas = new(bitmap);
        using SKRoundRect edge = new(new SKRect(0, 0, bitmap.Width, bitmap.Height), Corner);
        canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        // What stands higher covers what lies below it.
        List<Face> faces = [];
        foreach (Mesh piece in land.Pieces) faces.AddRange(FacesOf(piece, null));
        foreach (Mesh piece in land.Water) faces.AddRange(FacesOf(piece, _water));
        faces.Sort((a, b) => a.Top.CompareTo(b.Top));
        // Softened: icons have to stand out from it.
        using SKPaint soft = new() { ImageFilter = SKImageFilter.CreateBlur(Softness, Softness, SKShaderTileMode.Clamp) };
        canvas.SaveLayer(soft);
        Draw(canvas, faces, width, height);
        canvas.Restore();
        canvas.DrawColor(_veil, SKBlendMode.SrcOver);
        canvas.Flush();
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private static void Draw(SKCanvas canvas, List<Face> faces, float width, float height)
    {
        SKPoint[] corners = [.. faces.SelectMany(face => new[] { face.A, face.B, face.C })
            .Select(at => new SKPoint((at.X + width / 2) * PixelsAMetre, (height / 2 - at.Z) * PixelsAMetre))];
        SKColor[] colors = [.. faces.SelectMany(face => Enumerable.Repeat(face.Color, 3))];
        using SKPaint paint = new() { Color = SKColors.White };
        canvas.DrawVertices(SKVertexMode.Triangles, corners, colors, paint);
    }

    private static IEnumerable<Face> FacesOf(Mesh mesh, SKColor? color)
    {
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            WorldVertex a = mesh.Vertices[mesh.Indices[i]], b = mesh.Vertices[mesh.Indices[i + 1]], c = mesh.Vertices[mesh.Indices[i + 2]];
            Vector3 up = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            if (up.LengthSquared() < 1e-9f) continue;
            up = Vector3.Normalize(up);
            // Sides that stand upright are not seen from above.
            if (MathF.Abs(up.Y) < 0.05f) continue;
            yield return new Face(a.Position, b.Position, c.Position, color ?? Shade(a.Color, MathF.Abs(Vector3.Dot(up, _light))));
        }
    }

    private static SKColor Shade(uint color, float share)
    {
        float bright = 0.62f + 0.45f * share;
        return new SKColor(Part(0), Part(8), Part(16));

        byte Part(int shift) => (byte)Math.Min(255, (color >> shift & 255) * bright);
    }
}
