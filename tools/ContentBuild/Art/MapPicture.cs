/*
 * Paints a map plan into a PNG by asking the chart of ValleyMap for the colour at each pixel. The
 * colours go into a bitmap of their own, which then serves as the shader of a rounded rectangle,
 * so that the corners are cut smoothly.
 */
using System.Numerics;
using SkiaSharp;
using Valley.Art;

namespace Valley.ContentBuild;

/// <summary>A field from straight above, for the minimap.</summary>
internal static class MapPicture
{
    private const int PixelsAMetre = 4, Corner = 22;

    /// <param name="width">Metres.</param>
    /// <param name="height">Metres.</param>
    public static byte[] Paint(MapPlan plan, float width, float height)
    {
        Func<Vector2, Vector3> chart = ValleyMap.Chart(plan, 2f / PixelsAMetre);
        using SKBitmap bitmap = new((int)(width * PixelsAMetre), (int)(height * PixelsAMetre), SKColorType.Rgba8888, SKAlphaType.Premul);
        using SKCanvas canvas = new(bitmap);
        using SKBitmap field = new(bitmap.Info);
        for (int x = 0; x < field.Width; x++)
            for (int y = 0; y < field.Height; y++)
            {
                // Samples the pixel's centre, with the origin mid-map and z growing upwards: at
                // width 100, column 0 lies at x = -49.875. Channels from 0 to 1 are cut to whole
                // bytes, so 0.5 gives 127.
                Vector3 color = chart(new Vector2((x + 0.5f) / PixelsAMetre - width / 2, height / 2 - (y + 0.5f) / PixelsAMetre)) * 255;
                field.SetPixel(x, y, new SKColor((byte)color.X, (byte)color.Y, (byte)color.Z));
            }
        using SKPaint paint = new() { IsAntialias = true, Shader = SKShader.CreateBitmap(field) };
        canvas.DrawRoundRect(0, 0, bitmap.Width, bitmap.Height, Corner, Corner, paint);
        canvas.Flush();
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
