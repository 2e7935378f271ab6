using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>A part of a shared picture, in pixels from its upper left corner.</summary>
/// <param name="Name">The resource path by which the sprite is loaded.</param>
/// <param name="Border">What a nine-slice keeps at its edges.</param>
/// <param name="Bleed">How far the picture reaches over the edges of what it fills.</param>
/// <param name="Scale">Pixels for one unit of the interface.</param>
public sealed record AtlasSprite(string Name, int X, int Y, int Width, int Height, Insets Border = default, Insets Bleed = default, float Scale = 1)
{
    internal string Line => string.Join('\t', (object[])
        [$"{Path.GetFileName(Name)}.png", X, Y, Width, Height, .. Cells(Border), .. Cells(Bleed), Scale]);

    private static object[] Cells(Insets insets) => [insets.Left, insets.Top, insets.Right, insets.Bottom];
}
