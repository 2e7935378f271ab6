using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>
/// The world. In low quality everything goes straight into the picture; full quality draws the shadows first, then
/// into a larger picture of floats that is brought down with glow and smooth edges.
/// </summary>
internal sealed unsafe partial class DrawDevice
{
    private readonly Dictionary<int, MeshBuffers> _meshes = [];
    private SolidShader _model = null!, _still = null!, _water = null!;
    private FullPicture? _full;
    private int _lastMesh;

    private readonly record struct MeshBuffers(uint Array, uint Vertices, uint Indices, int IndexCount);

    /// <summary>Position, colour and tag of a <see cref="WorldVertex"/>.</summary>
    private static readonly VertexPart[] _worldParts = [new(0, 3, false, 0), new(1, 4, true, 12), new(2, 4, true, 16)];

    internal EffectDrawer Effects { get; private set; } = null!;

    public int CreateMesh(ReadOnlySpan<WorldVertex> vertices, ReadOnlySpan<ushort> indices)
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint vertexBuffer, indexBuffer;
        fixed (WorldVertex* first = vertices) vertexBuffer = Rlgl.LoadVertexBuffer(first, vertices.Length * sizeof(WorldVertex), false);
        VertexStream<WorldVertex>.Describe(_worldParts);
        fixed (ushort* first = indices) indexBuffer = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        _meshes[++_lastMesh] = new MeshBuffers(array, vertexBuffer, indexBuffer, indices.Length);
        return _lastMesh;
    }

    public void FreeMesh(int mesh)
    {
        if (!_meshes.Remove(mesh, out MeshBuffers buffers)) return;
        Rlgl.UnloadVertexBuffer(buffers.Vertices);
        Rlgl.UnloadVertexBuffer(buffers.Indices);
        Rlgl.UnloadVertexArray(buffers.Array);
    }

    public void DrawWorld(WorldPicture picture)
    {
        if (DrawQuality.IsFull && picture.Background is not null)
        {
            _full ??= new FullPicture(this);
            _full.Draw(picture);
        }
        else
        {
            Matrix4x4 camera = picture.View * picture.Projection * Matrix4x4.CreateScale(1, Up, 1);
            DrawSolids(picture, camera, Up, _model, _still, _water);
            Effects.Draw(picture, camera);
        }
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
    }

    /// <param name="up">-1 when the picture is drawn upside down.</param>
    internal void DrawSolids(WorldPicture picture, in Matrix4x4 camera, float up, SolidShader model, SolidShader still, SolidShader? water)
    {
        const int front = 0, back = 1;
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        // The world is left-handed: faces that look at us run clockwise, unless the picture is upside down.
        Rlgl.SetCullFace(up > 0 ? front : back);
        Rlgl.DisableColorBlend();
        model.Begin(picture, camera, up);
        foreach (ref readonly Solid solid in CollectionsMarshal.AsSpan(picture.Solids))
            if (solid.Kind == SolidKind.Model && solid.Tint.W >= 1) Draw(picture, solid, model);
        still.Begin(picture, camera, up);
        foreach (ref readonly Solid solid in CollectionsMarshal.AsSpan(picture.Solids))
            if (solid.Kind == SolidKind.Ground) Draw(picture, solid, still);
        if (water is not null)
        {
            water.Begin(picture, camera, up);
            foreach (ref readonly Solid solid in CollectionsMarshal.AsSpan(picture.Solids))
                if (solid.Kind == SolidKind.Water) Draw(picture, solid, water);
        }
        DrawGhosts(picture, camera, up, model);
        Rlgl.SetCullFace(back);
    }

    /// <summary>Whoever hides in a bush is seen through: he comes last.</summary>
    private void DrawGhosts(WorldPicture picture, in Matrix4x4 camera, float up, SolidShader model)
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        bool hasBegun = false;
        foreach (ref readonly Solid solid in CollectionsMarshal.AsSpan(picture.Solids))
        {
            if (solid.Kind != SolidKind.Model || solid.Tint.W >= 1) continue;
            if (!hasBegun) model.Begin(picture, camera, up);
            hasBegun = true;
            Draw(picture, solid, model);
        }
    }

    private void Draw(WorldPicture picture, in Solid solid, SolidShader shader)
    {
        if (!_meshes.TryGetValue(solid.Mesh, out MeshBuffers mesh)) return;
        shader.Place(picture, solid);
        Rlgl.EnableVertexArray(mesh.Array);
        Rlgl.DrawVertexArrayElements(0, mesh.IndexCount, null);
    }

    private void LoadWorld()
    {
        _model = new SolidShader(WorldShaders.ModelVertex, WorldShaders.ModelLow);
        _still = new SolidShader(WorldShaders.StillVertex, WorldShaders.StillLow);
        _water = new SolidShader(WorldShaders.StillVertex, WorldShaders.WaterLow);
        Effects = new EffectDrawer();
    }

    private void FreeWorld()
    {
        foreach (int mesh in _meshes.Keys.ToArray()) FreeMesh(mesh);
        foreach (IDisposable part in (ReadOnlySpan<IDisposable>)[_model, _still, _water, Effects]) part.Dispose();
        _full?.Dispose();
    }
}
