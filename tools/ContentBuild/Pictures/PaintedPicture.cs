/*
 * Gives the caller's action a brush on a fresh canvas of the wanted size and returns the result as
 * PNG bytes, copied before surface and image are disposed.
 */
using SkiaSharp;

namespace Valley.ContentBuild;

internal static class PaintedPicture
{
    /// <summary>The file of a picture that a brush paints.</summary>
    public static byte[] Paint(int width, int height, Action<Brush> paint)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        paint(new Brush(surface.Canvas));
        using SKImage image = surface.Snapshot();
        using SKData file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
