/*
 * Paints a skill icon from back to front: an ink disc, a smaller disc in the skill's colour, a
 * glow, the gold rim and last the sign from Signs.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>A sign on a round ground of its colour, with a rim of gold.</summary>
internal static class SkillIcon
{
    public static void Draw(Brush brush, Signs signs, SKRect area, Color color, string sign)
    {
        SKPoint middle = new(area.MidX, area.MidY);
        float size = area.Width;
        brush.Disc(middle, size / 2, brush["ink"].WithAlpha(0.7f));
        brush.Disc(middle, size / 2 - 3, Color.Lerp(color, Color.FromRgb(0x101840), 0.25f), Color.Lerp(color, brush["ink"], 0.72f));
        brush.Glow(new SKPoint(middle.X, middle.Y - 5), size * 0.45f, color.WithAlpha(0.55f));
        // This shrinks the local copy for the rim alone; size was taken before, so the sign keeps
        // 0.56 of the full width.
        area.Inflate(-3, -3);
        brush.Rim(area, area.Width / 2, 3.4f, brush["gold-light"], brush["gold-dark"]);
        signs.Draw(brush, sign, middle, size * 0.56f, color.Lighter(0.3f));
    }
}
