using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// The corners of a mesh, each only as often as needed. The last corner of a face tells how it lies, so faces that lie
/// differently can't share that one. A face of one colour may begin with any of its corners to find one that is still free;
/// others are painted in the colour of the first.
/// </summary>
internal sealed class SharedCorners
{
    private readonly Dictionary<WorldVertex, ushort> _any = [], _free = [], _lying = [];
    private readonly List<WorldVertex> _vertices = [];
    private readonly List<ushort> _indices = [];

    public bool HasFaces => _indices.Count > 0;

    public Mesh Build(float scale = 1) => new([.. _vertices.Select(corner => corner with { Position = corner.Position * scale })], [.. _indices]);

    public void Add(WorldVertex a, WorldVertex b, WorldVertex c)
    {
        uint lying = WorldVertex.Lying(a.Position, b.Position, c.Position);
        bool isPlain = a.Color == b.Color && b.Color == c.Color;
        if (isPlain && IsOpen(a, lying)) (a, b, c) = (b, c, a);
        else if (isPlain && IsOpen(b, lying)) (a, b, c) = (c, a, b);
        _indices.Add(IndexOf(a));
        _indices.Add(IndexOf(b));
        _indices.Add(LastIndexOf(c, lying));
    }

    private bool IsOpen(in WorldVertex corner, uint lying) => _free.ContainsKey(corner) || _lying.ContainsKey(corner with { Tag = corner.Tag | lying });

    private ushort IndexOf(in WorldVertex corner)
    {
        if (!_any.TryGetValue(corner, out ushort index)) _any[corner] = _free[corner] = index = New(corner);
        return index;
    }

    private ushort LastIndexOf(in WorldVertex corner, uint lying)
    {
        WorldVertex told = corner with { Tag = corner.Tag | lying };
        if (_lying.TryGetValue(told, out ushort index)) return index;
        if (_free.Remove(corner, out index)) _vertices[index] = told;
        else index = New(told);
        _any.TryAdd(corner, index);
        return _lying[told] = index;
    }

    private ushort New(in WorldVertex corner)
    {
        if (_vertices.Count == ushort.MaxValue) throw new InvalidOperationException("More vertices than a mesh can hold.");
        _vertices.Add(corner);
        return (ushort)(_vertices.Count - 1);
    }
}
