/*
 * Paints the bands for kill messages in three designs, each in a wide size and a narrow sample
 * size, together with the head pictures from PanelParts and a soft oval glow. The table _all pairs
 * a name with a drawing method, and both sizes run the same method, so a design must take its
 * positions from the area it is given. Every design starts with Band, which lays down the torn,
 * coloured cloth; Streamers and Fireworks then paint their ornaments on top.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The bands behind a kill: the killer's colour at the left, the victim's at the right. Players collect them.</summary>
internal static class KillBanners
{
    private const string Folder = "Img/Dynamic_KillBroadcast/kill_";
    private const int Width = 840, Height = 96, SampleWidth = 300;

    private static readonly (string Name, Action<Brush, SKRect> Draw)[] _all =
        [("blue", Cloth), ("streamers", Streamers), ("fireworks", Fireworks)];

    public static IEnumerable<SkinPart> All =>
    [
        .. _all.Select(it => new SkinPart($"{Folder}figure_{it.Name}_001", Width, Height, 4, it.Draw)),
        .. _all.Select(it => new SkinPart($"{Folder}sample_{it.Name}_001", SampleWidth, Height, 4, it.Draw)),
        .. PanelParts.Heads("Img/Dynamic_KillBroadcast/"),
        new SkinPart($"{Folder}bottom_blue_001", 400, 170, 0, (brush, area) =>
        {
            brush.Canvas.Save();
            // Glow is given one radius, so the canvas is squeezed about the middle to make an
            // oval: 170 / 400 = 0.425 turns a radius of 200 into 85 upwards and downwards, just
            // the height of the picture.
            brush.Canvas.Scale(1, area.Height / area.Width, area.MidX, area.MidY);
            brush.Glow(new SKPoint(area.MidX, area.MidY), area.Width / 2, Color.FromRgb(0xFFB040, 0.75f));
            brush.Canvas.Restore();
        }),
    ];

    /// <summary>A wide cloth with torn ends and a golden hem.</summary>
    private static void Cloth(Brush brush, SKRect area) => Band(brush, area, Color.FromRgb(0x1B5FC0), Color.FromRgb(0xC8322C), Color.FromRgb(0xB8622A));

    private static void Streamers(Brush brush, SKRect area)
    {
        Band(brush, area, Color.FromRgb(0x6E8FD8), Color.FromRgb(0xE08A80), Color.FromRgb(0xF4E2BE));
        uint[] colors = [0xFF6A7E, 0x5AB8FF, 0xFFC84A, 0x7FEA9B, 0xB58CFF];
        // The count follows the width, which keeps the density alike: 840 / 22 gives 39 strips,
        // 300 / 22 gives 14. Colours repeat after five.
        for (int i = 0; i < area.Width / 22; i++)
        {
            SKPoint at = Emotes.Scatter(i, SKRect.Create(area.Left + 16, area.Top + 8, area.Width - 32, area.Height - 18));
            brush.Canvas.Save();
            brush.Canvas.RotateDegrees(i * 47, at.X, at.Y);
            brush.Box(SKRect.Create(at.X - 8, at.Y - 3, 16, 6), 2, Color.FromRgb(colors[i % colors.Length]));
            brush.Canvas.Restore();
        }
    }

    private static void Fireworks(Brush brush, SKRect area)
    {
        Band(brush, area, Color.FromRgb(0x2A2470), Color.FromRgb(0x5A1E5E), Color.FromRgb(0x231A4C));
        // Shares of the width keep the bursts apart in the sample too: there the middles are 102
        // from each other, while the outer dots reach only 37.
        foreach (float share in (float[])[0.16f, 0.5f, 0.84f])
        {
            SKPoint middle = new(area.Left + area.Width * share, area.MidY);
            brush.Glow(middle, 44, Color.FromRgb(0xFFD060, 0.5f));
            for (int i = 0; i < 14; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 14);
                brush.Disc(new SKPoint(middle.X + sin * 34, middle.Y + cos * 34), 3, brush["gold-light"]);
                brush.Disc(new SKPoint(middle.X + sin * 22, middle.Y + cos * 22), 2, brush["gold"]);
            }
        }
    }

    private static void Band(Brush brush, SKRect area, Color left, Color right, Color middle)
    {
        brush.Canvas.Save();
        using SKPath shape = Torn(area);
        // The clip holds for all of the band, hems included, and ends with Restore, so what a
        // design paints afterwards is not cut by the torn edge.
        brush.Canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        // Both halves use this colour where they meet in the middle, so no line shows between
        // them.
        Color seam = Color.Lerp(Color.Lerp(left, right, 0.5f), middle, 0.6f).WithAlpha(0.95f);
        brush.Across(area with { Right = area.MidX }, 0, left.WithAlpha(0.45f), seam);
        brush.Across(area with { Left = area.MidX }, 0, seam, right.WithAlpha(0.45f));
        // The limit of 200 matters only for the wide band; in the sample the glow stops at half
        // the width, 150.
        brush.Glow(new SKPoint(area.MidX, area.MidY), Math.Min(area.Width / 2, 200), middle.WithAlpha(0.9f));
        foreach (float y in (float[])[area.Top, area.Bottom - 4])
        {
            brush.Across(new SKRect(area.Left, y, area.MidX, y + 4), 0, brush["gold"].WithAlpha(0), brush["gold-light"]);
            brush.Across(new SKRect(area.MidX, y, area.Right, y + 4), 0, brush["gold-light"], brush["gold"].WithAlpha(0));
        }
        brush.Canvas.Restore();
    }

    private static SKPath Torn(SKRect area)
    {
        const int teeth = 4;
        using SKPathBuilder path = new();
        // The outline runs along the top, down the right side and back up the left; the second
        // loop counts backwards so that the sides do not cross. With 4 teeth there are 8 steps, 12
        // high each in a band of 96, and every odd step is drawn in by 22.
        path.MoveTo(area.Left, area.Top);
        path.LineTo(area.Right, area.Top);
        for (int i = 1; i <= teeth * 2; i++) path.LineTo(area.Right - (i % 2 == 1 ? 22 : 0), area.Top + area.Height * i / (teeth * 2));
        for (int i = teeth * 2; i > 0; i--) path.LineTo(area.Left + (i % 2 == 1 ? 22 : 0), area.Top + area.Height * i / (teeth * 2));
        path.Close();
        // The caller owns the detached path and has to dispose it, as Band does.
        return path.Detach();
    }
}
