using System.Numerics;

namespace Valley.Engine;

/// <summary>A part of a texture. The area counts in pixels from the upper left corner, as picture files do.</summary>
public sealed class Sprite(Texture texture, Area area, Insets border = default, float pixelsPerUnit = 1) : EngineObject
{
    public Sprite(Texture texture) : this(texture, new Area(0, 0, texture.Width, texture.Height)) { }

    public Texture Texture { get; } = texture;

    public Area Area { get; } = area;

    /// <summary>What a nine-slice image keeps at its edges, in pixels of the picture.</summary>
    public Insets Border { get; } = border;

    public float PixelsPerUnit { get; } = pixelsPerUnit;

    /// <summary>How far the picture reaches over the edges of what it fills, in its pixels: room for a shadow or a glow.</summary>
    public Insets Bleed { get; init; }

    /// <summary>The native size in units of the canvas.</summary>
    public Vector2 Size => Area.Size / PixelsPerUnit;
}
