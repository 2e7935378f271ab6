using System.Numerics;

namespace Valley.Engine;

/// <summary>The mesh of a graphic in the form in which it is drawn.</summary>
internal sealed class InterfaceMesh
{
    private static int _nothingLost;

    private InterfaceVertex[] _vertices = [];
    private ushort[] _indices = [];
    private int _vertexCount, _indexCount;
    private int _builtFor = -1;

    public ReadOnlySpan<InterfaceVertex> Vertices => _vertices.AsSpan(0, _vertexCount);
    public ReadOnlySpan<ushort> Indices => _indices.AsSpan(0, _indexCount);

    public Vector2 Min { get; private set; }
    public Vector2 Max { get; private set; }

    /// <summary>0 when only letters and plain colours are drawn: such a mesh goes with every picture.</summary>
    public int Picture { get; private set; }

    public Material? Material { get; private set; }

    /// <summary>False once the pages that its pictures lay on have been filled anew.</summary>
    public bool IsCurrent => _builtFor == _nothingLost;

    public static void LoseAll() => _nothingLost++;

    public void Take(MeshBuilder mesh, Graphic graphic)
    {
        if (mesh.VertexCount > ushort.MaxValue) throw new InvalidOperationException($"{mesh.VertexCount} vertices in one mesh");
        PicturePlace place = PlaceOf(graphic);
        // Placing a picture or letter may have filled the pages anew: then this mesh counts as built before that.
        _builtFor = _nothingLost;
        Picture = place.Page;
        float kind = graphic.HasLetters || place.Page == 0 ? 1 : 0;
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
    }

    private PicturePlace PlaceOf(Graphic graphic)
    {
        Material = graphic.Material;
        if (graphic.HasLetters) return PicturePlace.AsItIs;
        if (graphic.MainTexture is not { } texture) return PicturePlace.Plain;
        return Material is null && graphic.PictureArea.Width > 0
            ? PictureAtlas.Place(texture, graphic.PictureArea)
            : PicturePlace.AsItIs with { Page = texture.Handle };
    }

    private void Reserve(int vertices, int indices)
    {
        (_vertexCount, _indexCount) = (vertices, indices);
        if (_vertices.Length < vertices) _vertices = new InterfaceVertex[vertices];
        if (_indices.Length < indices) _indices = new ushort[indices];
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
