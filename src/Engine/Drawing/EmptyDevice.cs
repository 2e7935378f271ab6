/*
 * Stands in for a graphics device by handing out numbers and ignoring all drawing. Textures,
 * targets and meshes share one counter, so their handles are positive and differ from each other
 * until it overflows. Callers that treat 0 as none therefore work as usual.
 */
namespace Valley.Engine;

/// <summary>Draws nothing: for tests and tools that run without a window.</summary>
public sealed class EmptyDevice : IDrawDevice
{
    private int _handles;

    public int CreateTexture(int width, int height, PixelFormat format, ReadOnlySpan<byte> pixels, bool smooth = true) => ++_handles;
    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels) { }
    public void CopyTexture(int from, int to, int width, int height) { }
    public void FreeTexture(int texture) { }
    public int CreateTarget(int width, int height) => ++_handles;
    public void FreeTarget(int target) { }
    /// <summary>
    /// The target's number can serve as its texture's, because no texture gets the same one from
    /// the shared counter.
    /// </summary>
    public int TextureOf(int target) => target;
    public void Begin(int target, Color? clear) { }
    public void DrawInterface(in InterfaceBatch batch) { }
    public bool HasShader(string name) => true;
    public int CreateMesh(ReadOnlySpan<WorldVertex> vertices, ReadOnlySpan<ushort> indices) => ++_handles;
    public void FreeMesh(int mesh) { }
    public void DrawWorld(WorldPicture picture) { }
    /// <summary>
    /// An empty glyph: zero size and no coverage.
    /// </summary>
    public GlyphPicture DrawGlyph(FontFile font, int character, int height) => default;
}
