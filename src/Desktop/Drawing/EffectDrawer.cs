using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>All effects of a picture in one draw call, whatever their number.</summary>
internal sealed class EffectDrawer : IDisposable
{
    private const int MostQuads = 16383;

    private readonly ShaderProgram _program = new("World/Effect.vert", "World/Effect.frag",
        [$"{nameof(WorldVertex.FullGlow)} {WorldVertex.FullGlow}", .. Enum.GetValues<EffectShape>().Select(shape => $"{shape} {(int)shape}")]);

    /// <summary>Position, place on the quad, kind and colour of an <see cref="EffectVertex"/>.</summary>
    private readonly VertexStream<EffectVertex> _triangles =
        new(new VertexPart(0, 3, false, 0), new VertexPart(1, 2, false, 12), new VertexPart(2, 3, false, 20), new VertexPart(3, 4, true, 32));

    private readonly ushort[] _indices = new ushort[MostQuads * 6];

    public EffectDrawer()
    {
        for (int quad = 0; quad < MostQuads; quad++)
            for (int i = 0; i < 6; i++) _indices[quad * 6 + i] = (ushort)(quad * 4 + (i < 3 ? i : (i - 1) % 4));
    }

    public void Draw(WorldPicture picture, in Matrix4x4 camera)
    {
        ReadOnlySpan<EffectVertex> vertices = CollectionsMarshal.AsSpan(picture.Effects);
        if (vertices.IsEmpty) return;
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        Rlgl.EnableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _program.Use();
        _program.Set("camera", new ReadOnlySpan<Matrix4x4>(in camera));
        for (int first = 0; first < vertices.Length; first += MostQuads * 4)
        {
            ReadOnlySpan<EffectVertex> part = vertices[first..Math.Min(vertices.Length, first + MostQuads * 4)];
            _triangles.Draw(part, _indices.AsSpan(0, part.Length / 4 * 6));
        }
        Rlgl.EnableDepthMask();
    }

    public void Dispose()
    {
        _triangles.Dispose();
        _program.Dispose();
    }
}
