/*
 * Turns the engine's colours into Skia's and mixes them towards white or black, keeping their
 * alpha.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Colours as the painter needs them.</summary>
internal static class Tint
{
    /// <summary>
    /// The cast cuts off, so adding a half rounds: 0.5 becomes 128. Channels must lie between 0 and
    /// 1.
    /// </summary>
    public static SKColor Sk(this Color color) => new(
        (byte)(color.R * 255 + 0.5f), (byte)(color.G * 255 + 0.5f), (byte)(color.B * 255 + 0.5f), (byte)(color.A * 255 + 0.5f));

    public static Color Lighter(this Color color, float share) => Color.Lerp(color, Color.White.WithAlpha(color.A), share);

    public static Color Darker(this Color color, float share) => Color.Lerp(color, Color.Black.WithAlpha(color.A), share);
}
