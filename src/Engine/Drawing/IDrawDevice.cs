using System.Numerics;
using System.Runtime.InteropServices;

namespace Valley.Engine;

public enum PixelFormat { Rgba, Alpha }

/// <summary>
/// What the engine asks of the thing that draws. Screen and target positions are pixels from the lower left,
/// y up; the device turns that into its own space at this one border. Handles are positive; 0 is none.
/// </summary>
public partial interface IDrawDevice
{
    /// <summary>Without pixels it shows anything until they are sent.</summary>
    int CreateTexture(int width, int height, PixelFormat format, ReadOnlySpan<byte> pixels, bool smooth = true);

    /// <summary>Rows from the top, like those of a picture file.</summary>
    void UpdateTexture(int texture, int x, int y, int width, int height, ReadOnlySpan<byte> pixels);

    /// <summary>The upper left part of one texture goes to the same place of another one of its format.</summary>
    void CopyTexture(int from, int to, int width, int height);

    void FreeTexture(int texture);

    /// <summary>A picture that can be drawn into and used as a texture.</summary>
    int CreateTarget(int width, int height);

    void FreeTarget(int target);

    int TextureOf(int target);

    /// <summary>All that follows is drawn here; 0 is the window. Without a colour only the depth is cleared.</summary>
    void Begin(int target, Color? clear);

    void DrawInterface(in InterfaceBatch batch);

    /// <summary>Whether the device has a shader of this name for a material.</summary>
    bool HasShader(string name);

    /// <summary>Draws one character of a font. Ascent and descent together are this many pixels high.</summary>
    GlyphPicture DrawGlyph(FontFile font, int character, int height);
}

/// <summary>A corner of the interface's triangles, in pixels of the picture drawn into.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct InterfaceVertex
{
    public Vector3 Position;

    /// <summary>A fraction of the picture, from its upper left corner.</summary>
    public Vector2 Uv;

    /// <summary>0 takes the picture's colours, 1 reads the second texture as the coverage of a glyph.</summary>
    public float Kind;

    public uint Color;
}

/// <summary>
/// The coverage of a character, one byte a pixel, rows from the top. Left and top say where its upper left corner
/// lies, to the right of the pen and above the base line.
/// </summary>
public readonly ref struct GlyphPicture
{
    public int Width { get; init; }
    public int Height { get; init; }
    public int Left { get; init; }
    public int Top { get; init; }

    /// <summary>Only valid until the next character is drawn.</summary>
    public ReadOnlySpan<byte> Coverage { get; init; }
}

/// <summary>Triangles that share their textures: one draw call.</summary>
public readonly ref struct InterfaceBatch
{
    public required ReadOnlySpan<InterfaceVertex> Vertices { get; init; }
    public required ReadOnlySpan<ushort> Indices { get; init; }
    public int Picture { get; init; }
    public int Glyphs { get; init; }

    /// <summary>A shader of its own with its values; without one the usual one draws.</summary>
    public Material? Material { get; init; }

    /// <summary>Which of the shader's ways to draw, for those that have several.</summary>
    public int Pass { get; init; }

    /// <summary>The part of the picture that a graphic with a material shows, as fractions from the upper left corner.</summary>
    public Area Part { get; init; }
}
