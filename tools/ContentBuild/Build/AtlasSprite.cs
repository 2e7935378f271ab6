using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>One of the sprites that lie in a bundle together.</summary>
/// <param name="Name">The resource path by which the sprite is loaded.</param>
/// <param name="Picture">Which of the pictures in the bundle it shows; several sprites may share one.</param>
/// <param name="Border">What a nine-slice keeps at its edges.</param>
/// <param name="Bleed">How far the picture reaches over the edges of what it fills.</param>
/// <param name="Scale">Pixels for one unit of the interface.</param>
public sealed record AtlasSprite(string Name, int Picture, int Width, int Height, Insets Border = default, Insets Bleed = default, float Scale = 1)
{
    internal string Line => string.Join('\t', (object[])
        [$"{Path.GetFileName(Name)}.png", Picture, Width, Height, .. Cells(Border), .. Cells(Bleed), Scale]);

    private static object[] Cells(Insets insets) => [insets.Left, insets.Top, insets.Right, insets.Bottom];
}
