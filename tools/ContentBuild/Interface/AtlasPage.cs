using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Lays pictures of any size on one page, the highest first, in rows.</summary>
internal sealed class AtlasPage
{
    /// <summary>Keeps neighbours from bleeding into each other when the game draws them smaller.</summary>
    private const int Gap = 2;

    private const int Width = 1024;

    private readonly List<(SkinPart Part, Action<Brush> Draw)> parts = [];

    public void Add(SkinPart part) => parts.Add((part, brush =>
        part.Draw(brush, SKRect.Create(part.Bleed, part.Bleed, part.Width, part.Height))));

    public void Pack(PackOutput output, string name, IReadOnlyDictionary<string, Color> colors)
    {
        List<AtlasSprite> sprites = Arrange(out int height);
        SKImageInfo info = new(Width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKSurface surface = SKSurface.Create(info);
        Brush brush = new(surface.Canvas, colors);
        for (int i = 0; i < parts.Count; i++)
        {
            AtlasSprite place = sprites[i];
            surface.Canvas.Save();
            surface.Canvas.ClipRect(SKRect.Create(place.X, place.Y, place.Width, place.Height));
            surface.Canvas.Translate(place.X, place.Y);
            parts[i].Draw(brush);
            surface.Canvas.Restore();
        }
        output.Atlas(name, PngFile.Write(Width, height, Pixels(surface, info)), sprites);
    }

    private List<AtlasSprite> Arrange(out int height)
    {
        parts.Sort((a, b) => b.Part.PictureHeight.CompareTo(a.Part.PictureHeight));
        List<AtlasSprite> sprites = [];
        int x = Gap, y = Gap, rowHeight = 0;
        foreach ((SkinPart part, _) in parts)
        {
            if (x + part.PictureWidth + Gap > Width)
            {
                (x, y) = (Gap, y + rowHeight + Gap);
                rowHeight = 0;
            }
            sprites.Add(new AtlasSprite(part.Name, x, y, part.PictureWidth, part.PictureHeight, part.PictureBorder,
                new Insets(part.Bleed, part.Bleed, part.Bleed, part.Bleed)));
            x += part.PictureWidth + Gap;
            rowHeight = Math.Max(rowHeight, part.PictureHeight);
        }
        height = y + rowHeight + Gap;
        for (int i = 0; i < parts.Count; i++)
            if (parts[i].Part.CodeName is { } name) sprites.Add(sprites[i] with { Name = name });
        return sprites;
    }

    /// <summary>Colours without their share of alpha, as picture files and the game want them.</summary>
    private static byte[] Pixels(SKSurface surface, SKImageInfo info)
    {
        byte[] pixels = new byte[info.Width * info.Height * 4];
        using SKImage image = surface.Snapshot();
        unsafe
        {
            fixed (byte* start = pixels)
                image.ReadPixels(info.WithAlphaType(SKAlphaType.Unpremul), (nint)start, info.Width * 4, 0, 0);
        }
        return pixels;
    }
}
