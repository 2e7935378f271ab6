using System.Numerics;
using System.Runtime.InteropServices;

namespace Valley.Engine;

/// <summary>Collects the triangles of a graphic.</summary>
public sealed class MeshBuilder
{
    private readonly List<MeshVertex> _vertices = [];
    private readonly List<int> _indices = [];

    public int VertexCount => _vertices.Count;

    public ReadOnlySpan<MeshVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(_indices);

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
    }

    public void AddVertex(Vector3 position, Color color, Vector2 uv = default) =>
        _vertices.Add(new MeshVertex(position, color, uv));

    /// <summary>Joins three vertices that have been added.</summary>
    public void AddTriangle(int a, int b, int c)
    {
        _indices.Add(a);
        _indices.Add(b);
        _indices.Add(c);
    }

    /// <summary>Four corners in turn.</summary>
    public void AddQuad(ReadOnlySpan<MeshVertex> corners)
    {
        int first = _vertices.Count;
        _vertices.AddRange(corners[..4]);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    /// <summary>An upright rectangle that shows a part of the picture; that part is given from its upper left corner.</summary>
    public void AddQuad(Area area, Area uv, Color color)
    {
        int first = _vertices.Count;
        AddVertex(new Vector3(area.Min, 0), color, new Vector2(uv.X, uv.Y + uv.Height));
        AddVertex(new Vector3(area.X, area.Y + area.Height, 0), color, uv.Min);
        AddVertex(new Vector3(area.Max, 0), color, new Vector2(uv.X + uv.Width, uv.Y));
        AddVertex(new Vector3(area.X + area.Width, area.Y, 0), color, uv.Max);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    /// <summary>All triangles one after another, three vertices each.</summary>
    public void GetTriangles(List<MeshVertex> into)
    {
        into.Clear();
        foreach (int index in _indices) into.Add(_vertices[index]);
    }

    /// <summary>Replaces everything by a stream of triangles.</summary>
    public void SetTriangles(List<MeshVertex> triangles)
    {
        Clear();
        _vertices.AddRange(triangles);
        for (int i = 0; i < triangles.Count; i++) _indices.Add(i);
    }
}
