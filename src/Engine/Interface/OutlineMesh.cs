using System.Numerics;

namespace Valley.Engine;

/// <summary>
/// Draws what an outline effect has written into the mesh: triangles grown by the outline's width (normal z), the
/// picture's box (uv1, uv2) and the colour (uv3, tangent z and w). A shader would look around every pixel; the page of
/// letters holds each letter grown by that width instead, which costs one more rectangle.
/// </summary>
internal static class OutlineMesh
{
    public const string Shader = "MVK Shaders/UI/OutlineEx";

    private static readonly List<MeshVertex> _triangles = [];

    public static void Replace(MeshBuilder mesh, float pixelsPerUnit)
    {
        mesh.GetTriangles(_triangles);
        mesh.Clear();
        for (int i = 0; i + 5 < _triangles.Count; i += 6) AddOutline(mesh, i, pixelsPerUnit);
        for (int i = 0; i + 5 < _triangles.Count; i += 6) mesh.AddQuad(FindArea(i), BoxOf(_triangles[i]), _triangles[i].Color);
    }

    private static void AddOutline(MeshBuilder mesh, int first, float pixelsPerUnit)
    {
        MeshVertex corner = _triangles[first];
        float width = corner.Normal.Z * pixelsPerUnit;
        if (width <= 0 || !GlyphAtlas.TryFind(corner.Uv1, out GlyphKey letter)) return;
        Glyph plain = GlyphAtlas.Get(letter), grown = GlyphAtlas.Get(letter with { Spread = letter.Spread + (int)MathF.Round(width * 4) });
        Vector2 shift = (grown.Place.Min - plain.Place.Min) / pixelsPerUnit;
        Color color = new(corner.Uv3.X, corner.Uv3.Y, corner.Tangent.Z, corner.Tangent.W * corner.Color.A);
        mesh.AddQuad(new Area(FindArea(first).Min + shift, grown.Place.Size / pixelsPerUnit), grown.Uv, color);
    }

    /// <summary>The rectangle of two triangles as it was before it grew.</summary>
    private static Area FindArea(int first)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (int i = first; i < first + 6; i++)
        {
            Vector2 at = new(_triangles[i].Position.X, _triangles[i].Position.Y);
            min = Vector2.Min(min, at);
            max = Vector2.Max(max, at);
        }
        Vector2 width = new(_triangles[first].Normal.Z);
        return new Area(min + width, max - min - 2 * width);
    }

    private static Area BoxOf(in MeshVertex vertex) => new(vertex.Uv1, vertex.Uv2 - vertex.Uv1);
}
