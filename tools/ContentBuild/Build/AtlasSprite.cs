namespace Valley.ContentBuild;

/// <summary>A part of a shared picture, in pixels from its upper left corner, with the borders that a nine-slice keeps.</summary>
/// <param name="Name">The resource path by which the sprite is loaded.</param>
/// <param name="Scale">Pixels for one unit of the interface.</param>
public sealed record AtlasSprite(string Name, int X, int Y, int Width, int Height, SpriteBorder Border = default, float Scale = 1)
{
    internal string Line => FormattableString.Invariant(
        $"{Path.GetFileName(Name)}.png\t{X}\t{Y}\t{Width}\t{Height}\t{Border.Left}\t{Border.Right}\t{Border.Top}\t{Border.Bottom}\t{Scale}");
}

public readonly record struct SpriteBorder(int Left, int Right, int Top, int Bottom)
{
    public SpriteBorder(int all) : this(all, all, all, all) { }
}
