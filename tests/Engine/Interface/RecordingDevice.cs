using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public sealed record DrawnBatch(InterfaceVertex[] Vertices, ushort[] Indices, int Picture, Material? Material)
{
    public Vector2 Min => Vertices.Select(At).Aggregate(Vector2.Min);
    public Vector2 Max => Vertices.Select(At).Aggregate(Vector2.Max);

    /// <summary>How much of its page it shows.</summary>
    public float ShareOfPage => Vertices.Max(vertex => vertex.Uv.X) - Vertices.Min(vertex => vertex.Uv.X);

    private static Vector2 At(InterfaceVertex vertex) => new(vertex.Position.X, vertex.Position.Y);
}

/// <summary>Keeps what would be drawn. Every letter is a full box, half as wide as it is high.</summary>
public sealed class RecordingDevice : IDrawDevice
{
    private readonly Dictionary<int, string> _sizes = [];
    private int _handles, _target;

    public List<DrawnBatch> Batches { get; } = [];

    /// <summary>Off where only the engine's own work is measured.</summary>
    public bool Keeps { get; set; } = true;

    public int Calls { get; private set; }

    /// <summary>In the order in which they were first needed.</summary>
    public List<int> DrawnCharacters { get; } = [];

    public int DrawnGlyphs => DrawnCharacters.Count;

    /// <summary>Those from which letters were drawn.</summary>
    public HashSet<FontFile> Fonts { get; } = [];

    /// <summary>Those that were not given back.</summary>
    public HashSet<int> Textures { get; } = [];

    public int CreateTexture(int width, int height, PixelFormat format, ReadOnlySpan<byte> pixels, bool smooth = true)
    {
        Textures.Add(++_handles);
        return _handles;
    }
    /// <summary>What a page got last.</summary>
    public byte[] LastPixels { get; private set; } = [];

    public void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        Assert.True(pixels.Length >= width * height);
        if (Keeps) LastPixels = pixels.ToArray();
    }

    public void CopyTexture(int from, int to, int width, int height) { }
    public void FreeTexture(int texture) => Textures.Remove(texture);
    public int CreateTarget(int width, int height)
    {
        _sizes[++_handles] = $"{width}x{height}";
        return _handles;
    }
    public void FreeTarget(int target) { }
    public int TextureOf(int target) => target;
    public void Begin(int target, Color? clear) => _target = target;
    public bool HasShader(string name) => true;
    public int CreateMesh(ReadOnlySpan<WorldVertex> vertices, ReadOnlySpan<ushort> indices) => ++_handles;
    public void FreeMesh(int mesh) { }

    /// <summary>Into what size of picture materials drew, and through which pass.</summary>
    public List<string> Passes { get; } = [];

    /// <summary>Solids and effect corners of each picture of the world.</summary>
    public List<(Solid[] Solids, EffectVertex[] Effects)> Worlds { get; } = [];

    public void DrawWorld(WorldPicture picture) => Worlds.Add(([.. picture.Solids], [.. picture.Effects]));

    public void DrawInterface(in InterfaceBatch batch)
    {
        Calls++;
        if (batch.Material is not null) Passes.Add($"{_sizes.GetValueOrDefault(_target, "window")} {batch.Pass}");
        if (Keeps) Batches.Add(new DrawnBatch(batch.Vertices.ToArray(), batch.Indices.ToArray(), batch.Picture, batch.Material));
    }

    public GlyphPicture DrawGlyph(FontFile font, int character, int height)
    {
        DrawnCharacters.Add(character);
        Fonts.Add(font);
        byte[] full = new byte[height * (height / 2)];
        full.AsSpan().Fill(255);
        return new GlyphPicture { Width = height / 2, Height = height, Top = font.BaseLineAt(height), Coverage = full };
    }
}
