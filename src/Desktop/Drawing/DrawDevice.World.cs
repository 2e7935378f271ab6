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
    /// <summary>Half the width of an outline, where the picture is 2 high, and how many metres behind its model it lies.</summary>
    private const float OutlineWidth = 0.006f, OutlineDepth = 0.5f;

    private const int FrontFaces = 0, BackFaces = 1;

    private readonly Dictionary<int, MeshBuffers> _meshes = [];
    private SolidShaders? _solids;
    private EffectDrawer? _effects;
    private FullPicture? _full;
    private int _lastMesh;

    private readonly record struct MeshBuffers(uint Array, uint Vertices, uint Indices, int IndexCount);

    /// <summary>Position, colour and tag of a <see cref="WorldVertex"/>.</summary>
    private static readonly VertexPart[] _worldParts = [new(0, 3, false, 0), new(1, 4, true, 12), new(2, 4, true, 16)];

    internal EffectDrawer Effects => _effects ??= new EffectDrawer();

    /// <summary>The first window of the game shows nothing of the world, and has no time to wait for its shaders.</summary>
    private SolidShaders Solids => _solids ??= new SolidShaders
    {
        [SolidKind.Model] = new SolidShader("World/SolidLow.frag", "LitByFace", "HasBones"),
        [SolidKind.Ground] = new SolidShader("World/SolidLow.frag", "LitByFace"),
        [SolidKind.Cover] = new SolidShader("World/SolidLow.frag", "LitByFace", "ThinsOut"),
        [SolidKind.Water] = new SolidShader("World/WaterLow.frag"),
        [SolidKind.Model, SolidPass.Outline] = new SolidShader("World/Outline.frag", "HasBones"),
    };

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
            ClearOldDepth();
            DrawSolids(picture, camera, Up, Solids);
            Effects.Draw(picture, camera);
            DrawSeenThrough(picture, camera, Up, Solids);
        }
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
    }

    /// <param name="up">-1 when the picture is drawn upside down.</param>
    internal void DrawSolids(WorldPicture picture, in Matrix4x4 camera, float up, SolidShaders shaders)
    {
        BeginSolids(up);
        Rlgl.DisableColorBlend();
        // What is near comes first: nothing is painted behind it.
        foreach (SolidKind kind in (ReadOnlySpan<SolidKind>)[SolidKind.Model, SolidKind.Cover, SolidKind.Canopy, SolidKind.Ground])
            if (shaders[kind] is { } shader) DrawAll(picture, camera, up, kind, shader, areGhosts: false);
        if (shaders[SolidKind.Model, SolidPass.Outline] is { } outline) DrawOutlines(picture, camera, up, outline);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        // Water stands over the feet of those who wade, but not over the signs at their feet.
        Rlgl.DisableDepthMask();
        if (shaders[SolidKind.Water] is { } water) DrawAll(picture, camera, up, SolidKind.Water, water, areGhosts: false);
        Rlgl.EnableDepthMask();
        Rlgl.SetCullFace(BackFaces);
    }

    /// <summary>
    /// Whoever hides in a bush or stands before a hero, and the trees before one. They come after the effects, or they would hide the ring at
    /// the feet of whoever is behind them.
    /// </summary>
    internal void DrawSeenThrough(WorldPicture picture, in Matrix4x4 camera, float up, SolidShaders shaders)
    {
        BeginSolids(up);
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        if (shaders[SolidKind.Model] is { } model) DrawAll(picture, camera, up, SolidKind.Model, model, areGhosts: true);
        foreach (SolidPass pass in (ReadOnlySpan<SolidPass>)[SolidPass.FadedDepth, SolidPass.Faded])
            if (shaders[SolidKind.Canopy, pass] is { } shader) DrawAll(picture, camera, up, SolidKind.Canopy, shader, areGhosts: false);
        Rlgl.SetCullFace(BackFaces);
    }

    private static void BeginSolids(float up)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        // The world is left-handed: faces that look at us run clockwise, unless the picture is upside down.
        Rlgl.SetCullFace(up > 0 ? FrontFaces : BackFaces);
    }

    private void DrawAll(WorldPicture picture, in Matrix4x4 camera, float up, SolidKind kind, SolidShader shader, bool areGhosts)
    {
        bool hasBegun = false;
        foreach (ref readonly Solid solid in CollectionsMarshal.AsSpan(picture.Solids))
        {
            if (solid.Kind != kind || solid.Tint.W < 1 != areGhosts) continue;
            if (!hasBegun) shader.Begin(picture, camera, up);
            hasBegun = true;
            Draw(picture, solid, shader);
        }
    }

    /// <summary>
    /// The model once more in each direction, behind itself: what it doesn't cover is a line around it. Who is seen through covers nothing.
    /// </summary>
    private void DrawOutlines(WorldPicture picture, in Matrix4x4 camera, float up, SolidShader shader)
    {
        float narrow = OutlineWidth * picture.Projection.M11 / picture.Projection.M22, depth = OutlineDepth * MathF.Abs(picture.Projection.M33);
        foreach (ref readonly Solid solid in CollectionsMarshal.AsSpan(picture.Solids))
        {
            if (solid.Outline.W == 0 || solid.Tint.W < 1) continue;
            foreach ((int right, int above) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, 1), (-1, -1)])
            {
                shader.Begin(picture, camera * Matrix4x4.CreateTranslation(narrow * right, OutlineWidth * above, depth), up);
                Draw(picture, solid with { Tint = solid.Outline }, shader);
            }
        }
    }

    private void Draw(WorldPicture picture, in Solid solid, SolidShader shader)
    {
        if (!_meshes.TryGetValue(solid.Mesh, out MeshBuffers mesh)) return;
        shader.Place(picture, solid);
        Rlgl.EnableVertexArray(mesh.Array);
        Rlgl.DrawVertexArrayElementsInstanced(0, mesh.IndexCount, null, 1 + solid.FurtherCopies);
    }

    private void FreeWorld()
    {
        foreach (int mesh in _meshes.Keys.ToArray()) FreeMesh(mesh);
        _solids?.Dispose();
        _effects?.Dispose();
        _full?.Dispose();
    }
}
