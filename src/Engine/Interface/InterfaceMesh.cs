using System.Numerics;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>The mesh of a graphic in the form in which it is drawn.</summary>
internal sealed class InterfaceMesh
{
    private InterfaceVertex[] _vertices = [];
    private ushort[] _indices = [];
    private int _vertexCount, _indexCount;
    private int _builtFor = -1;

    /// <summary>A picture that lies on no page. Asking for it tells that it is still seen.</summary>
    private Texture? _large;

    public ReadOnlySpan<InterfaceVertex> Vertices => _vertices.AsSpan(0, _vertexCount);
    public ReadOnlySpan<ushort> Indices => _indices.AsSpan(0, _indexCount);

    public Vector2 Min { get; private set; }
    public Vector2 Max { get; private set; }

    /// <summary>0 when only letters and plain colours are drawn: such a mesh goes with every picture.</summary>
    public int Picture { get; private set; }

    public Material? Material { get; private set; }

    /// <summary>The part of the picture that is shown.</summary>
    public Area Part { get; private set; }

    /// <summary>The page of letters that it was built for; 0 when it needs none.</summary>
    public int Letters { get; private set; }

    /// <summary>False once the pages that its pictures lay on have been filled anew, or a large one has left the graphics card.</summary>
    public bool IsCurrent => _builtFor == Painter.PageVersion && (_large is null || _large.Handle == Picture);

    public void Take(MeshBuilder mesh, Graphic graphic)
    {
        bool hasOutline = graphic.Material?.Shader == OutlineMesh.Shader;
        if (hasOutline) OutlineMesh.Replace(mesh, graphic.PixelsPerUnit);
        if (mesh.VertexCount > ushort.MaxValue)
        {
            Log.Error($"\"{graphic.Node.Path}\" is not drawn: {mesh.VertexCount} vertices are too many for one mesh");
            mesh.Clear();
        }
        Material = hasOutline ? null : graphic.Material;
        PicturePlace place = PlaceOf(graphic);
        if (place == PicturePlace.Coming)
        {
            (_vertexCount, _indexCount, _builtFor) = (0, 0, -1);
            return;
        }
        Picture = place.Page;
        _large = place.IsWholeTexture ? graphic.MainTexture : null;
        // Without a picture the corner of the page of letters gives the colour; a material gets a white picture.
        bool isOnLetters = Picture == 0 && (Material is null || graphic.HasLetters);
        Letters = isOnLetters ? GlyphAtlas.Texture : 0;
        Part = graphic is { MainTexture: { } texture, PictureArea: { Width: > 0 } area } ? ImageMesh.UvOf(texture, area) : new Area(0, 0, 1, 1);
        _builtFor = place.IsForNow ? -1 : Painter.PageVersion;
        float kind = isOnLetters ? 1 : 0;
        Reserve(mesh.VertexCount, mesh.Indices.Length);
        for (int i = 0; i < _vertexCount; i++)
        {
            ref readonly MeshVertex vertex = ref mesh.Vertices[i];
            _vertices[i] = new InterfaceVertex
            {
                Position = vertex.Position,
                Uv = place.Offset + vertex.Uv0 * place.Scale,
                Kind = kind,
                Color = vertex.Color.Packed,
            };
        }
        for (int i = 0; i < _indexCount; i++) _indices[i] = (ushort)mesh.Indices[i];
        Measure();
        if (Material is null && !IsSeen()) _indexCount = 0;
    }

    private PicturePlace PlaceOf(Graphic graphic)
    {
        if (graphic.HasLetters) return PicturePlace.AsItIs;
        if (graphic.MainTexture is not { } texture) return Material is null ? PicturePlace.Plain : PicturePlace.AsItIs;
        return Material is null && graphic.PictureArea.Width > 0
            ? PictureAtlas.Place(graphic.PictureAt(graphic.PixelsPerUnit))
            : PicturePlace.AsItIs with { Page = texture.Handle };
    }

    private void Reserve(int vertices, int indices)
    {
        (_vertexCount, _indexCount) = (vertices, indices);
        // With room for a longer word next time.
        if (_vertices.Length < vertices) _vertices = new InterfaceVertex[BitOperations.RoundUpToPowerOf2((uint)vertices)];
        if (_indices.Length < indices) _indices = new ushort[BitOperations.RoundUpToPowerOf2((uint)indices)];
    }

    /// <summary>What only takes presses has no colour. Painting nothing over half the screen costs as much as painting it.</summary>
    private bool IsSeen()
    {
        foreach (ref readonly InterfaceVertex vertex in Vertices)
            if (vertex.Color >> 24 != 0) return true;
        return false;
    }

    private void Measure()
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly InterfaceVertex vertex in Vertices)
        {
            Vector2 at = new(vertex.Position.X, vertex.Position.Y);
            min = Vector2.Min(min, at);
            max = Vector2.Max(max, at);
        }
        (Min, Max) = (min, max);
    }
}
