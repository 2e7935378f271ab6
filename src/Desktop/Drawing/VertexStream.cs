using Raylib_cs;

namespace Valley.Desktop;

/// <summary>One part of a vertex: where it lies in the shader and in the record.</summary>
internal readonly record struct VertexPart(int Location, int Count, bool AreBytes, int Offset);

/// <summary>
/// Triangles that are written anew for each draw call. Several buffers take turns, so that the graphics card can
/// still read the last ones.
/// </summary>
internal sealed unsafe class VertexStream<T>(params VertexPart[] parts) : IDisposable where T : unmanaged
{
    private const int Turns = 8;

    private readonly Buffers[] _buffers = new Buffers[Turns];
    private int _turn;

    private struct Buffers
    {
        public uint Array, Vertices, Indices;
        public int VertexRoom, IndexRoom;
    }

    public void Draw(ReadOnlySpan<T> vertices, ReadOnlySpan<ushort> indices)
    {
        if (indices.IsEmpty) return;
        _turn = (_turn + 1) % Turns;
        ref Buffers buffers = ref _buffers[_turn];
        if (buffers.VertexRoom < vertices.Length || buffers.IndexRoom < indices.Length) Grow(ref buffers, vertices.Length, indices.Length);
        Rlgl.EnableVertexArray(buffers.Array);
        fixed (T* first = vertices) Rlgl.UpdateVertexBuffer(buffers.Vertices, first, vertices.Length * sizeof(T), 0);
        fixed (ushort* first = indices) Rlgl.UpdateVertexBufferElements(buffers.Indices, first, indices.Length * sizeof(ushort), 0);
        Rlgl.DrawVertexArrayElements(0, indices.Length, null);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        for (int i = 0; i < Turns; i++) Free(ref _buffers[i]);
    }

    /// <summary>Tells the vertex array that is in use where the parts of a vertex lie.</summary>
    public static void Describe(VertexPart[] parts)
    {
        const int bytes = 0x1401, floats = 0x1406;
        foreach (VertexPart part in parts)
        {
            Rlgl.SetVertexAttribute((uint)part.Location, part.Count, part.AreBytes ? bytes : floats, part.AreBytes, sizeof(T), part.Offset);
            Rlgl.EnableVertexAttribute((uint)part.Location);
        }
    }

    private void Grow(ref Buffers buffers, int vertices, int indices)
    {
        Free(ref buffers);
        buffers.VertexRoom = RoomFor(vertices);
        buffers.IndexRoom = RoomFor(indices);
        buffers.Array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(buffers.Array);
        buffers.Vertices = Rlgl.LoadVertexBuffer(null, buffers.VertexRoom * sizeof(T), true);
        Describe(parts);
        buffers.Indices = Rlgl.LoadVertexBufferElement(null, buffers.IndexRoom * sizeof(ushort), true);
    }

    private static int RoomFor(int count) => Math.Max(1024, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)count));

    private static void Free(ref Buffers buffers)
    {
        if (buffers.Array == 0) return;
        Rlgl.UnloadVertexBuffer(buffers.Vertices);
        Rlgl.UnloadVertexBuffer(buffers.Indices);
        Rlgl.UnloadVertexArray(buffers.Array);
        buffers = default;
    }
}
