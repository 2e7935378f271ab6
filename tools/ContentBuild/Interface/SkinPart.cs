using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>One picture of the interface's skin.</summary>
/// <param name="Name">Its resource path.</param>
/// <param name="Width">Of what it fills; shadows and glows reach over it by <paramref name="Bleed"/>.</param>
/// <param name="Border">What a nine-slice keeps, counted from the edges of what it fills.</param>
internal sealed record SkinPart(string Name, int Width, int Height, int Bleed, Insets Border, Action<Brush, SKRect> Draw)
{
    /// <summary>A picture that is never stretched.</summary>
    public SkinPart(string name, int width, int height, int bleed, Action<Brush, SKRect> draw) : this(name, width, height, bleed, default, draw)
    {
    }

    /// <summary>The resource path by which code picks the same picture, where it counts grades or colours.</summary>
    public string? CodeName { get; init; }

    public int PictureWidth => Width + 2 * Bleed;

    public int PictureHeight => Height + 2 * Bleed;

    public Insets PictureBorder => Border == default
        ? default
        : new Insets(Border.Left + Bleed, Border.Top + Bleed, Border.Right + Bleed, Border.Bottom + Bleed);
}
