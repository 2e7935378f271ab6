/*
 * Add collects parts without painting them; Pack then paints each on a surface of its own, writes
 * it as a PNG and describes it with a sprite. Pictures and sprites go to PackOutput.Atlas
 * together, tied by the picture's index.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Paints pictures of any size that go into one bundle.</summary>
internal sealed class AtlasPage
{
    private readonly List<(SkinPart Part, Action<Brush> Draw)> _parts = [];

    /// <summary>
    /// The area starts Bleed pixels from the left and the top, which leaves a margin for what a
    /// part paints outside its area, such as a shadow.
    /// </summary>
    public void Add(SkinPart part) => _parts.Add((part, brush =>
        part.Draw(brush, SKRect.Create(part.Bleed, part.Bleed, part.Width, part.Height))));

    public void Pack(PackOutput output, string name, IReadOnlyDictionary<string, Color> colors)
    {
        List<byte[]> pictures = [];
        List<AtlasSprite> sprites = [];
        foreach ((SkinPart part, Action<Brush> draw) in _parts)
        {
            SKImageInfo info = new(part.PictureWidth, part.PictureHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
            using SKSurface surface = SKSurface.Create(info);
            draw(new Brush(surface.Canvas, colors));
            // The count is read before the picture is added, so it is this picture's index.
            AtlasSprite sprite = new(part.Name, pictures.Count, info.Width, info.Height, part.PictureBorder,
                new Insets(part.Bleed, part.Bleed, part.Bleed, part.Bleed));
            pictures.Add(PngFile.Write(info.Width, info.Height, Pixels(surface, info)));
            sprites.Add(sprite);
            // The second name shares the picture's index, so nothing is painted twice.
            if (part.CodeName is { } codeName) sprites.Add(sprite with { Name = codeName });
        }
        output.Atlas(name, pictures, sprites);
    }

    /// <summary>Colours without their share of alpha, as picture files and the game want them.</summary>
    private static byte[] Pixels(SKSurface surface, SKImageInfo info)
    {
        // Four bytes a pixel and no padding between rows: 44 by 44 pixels take 7744 bytes.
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
