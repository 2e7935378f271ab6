using System.Collections.Concurrent;
using System.Numerics;

namespace Valley.Engine;

/// <summary>Triangles that are drawn in one go. They go to the graphics card when they are first seen.</summary>
public sealed class Mesh : EngineObject
{
    /// <summary>On the graphics card of meshes that nobody knows any more. It may only be freed where pictures are drawn.</summary>
    private static readonly ConcurrentQueue<(IDrawDevice Device, int Handle)> _lost = [];

    private IDrawDevice? _device;
    private int _handle;

    public Mesh(WorldVertex[] vertices, ushort[] indices)
    {
        (Vertices, Indices) = (vertices, indices);
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (WorldVertex vertex in vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        if (vertices.Length == 0) return;
        Middle = (min + max) / 2;
        Half = (max - min) / 2;
    }

    ~Mesh()
    {
        if (_device is { } device) _lost.Enqueue((device, _handle));
    }

    /// <summary>Empty once the graphics card has them.</summary>
    public WorldVertex[] Vertices { get; private set; }

    /// <inheritdoc cref="Vertices"/>
    public ushort[] Indices { get; private set; }

    /// <summary>The middle and half the size of a box that holds the mesh.</summary>
    public Vector3 Middle { get; }

    /// <inheritdoc cref="Middle"/>
    public Vector3 Half { get; }

    /// <summary>Of a ball around that box.</summary>
    public float Radius => Half.Length();

    public float Top => Middle.Y + Half.Y;

    /// <summary>What the device knows the mesh by.</summary>
    internal int Handle
    {
        get
        {
            if (_device == Painter.Device) return _handle;
            _device = Painter.Device;
            _handle = _device.CreateMesh(Vertices, Indices);
            (Vertices, Indices) = ([], []);
            return _handle;
        }
    }

    internal static void FreeLost()
    {
        while (_lost.TryDequeue(out (IDrawDevice Device, int Handle) mesh))
            if (mesh.Device == Painter.Device) mesh.Device.FreeMesh(mesh.Handle);
    }

    /// <summary>Gives back the room on the graphics card.</summary>
    public void Release()
    {
        if (_device == Painter.Device) _device.FreeMesh(_handle);
        _device = null;
    }
}
