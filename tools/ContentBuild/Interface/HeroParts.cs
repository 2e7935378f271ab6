/*
 * Builds the pictures for occupations, rows of proficiency stars and a pair of turning arrows. All
 * joins the three groups; the first two come from a template run over a table or a range, and the
 * drawing itself waits in callbacks that receive a brush and an area. File names carry numbers
 * that begin at 1, while the loops behind them count from 0.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What the windows of heroes show beside the hero: his occupation, his proficiency and what he stands on.</summary>
internal static class HeroParts
{
    private const int Grades = 6, StarSize = 36, StarPitch = 42, OccupationSize = 88;

    /// <summary>By occupation, from 1.</summary>
    private static readonly (string Color, string Sign)[] _occupations =
        [("attack", "sword"), ("magic", "spark"), ("other", "dagger"), ("help", "arrow"), ("defence", "care")];

    public static IEnumerable<SkinPart> All(Signs signs) => [.. Occupations(signs), .. Proficiency(signs), Turning];

    /// <summary>
    /// The number in the name is the place in _occupations plus one, so reordering that table gives
    /// existing names other pictures.
    /// </summary>
    private static IEnumerable<SkinPart> Occupations(Signs signs) => _occupations.Select((one, i) =>
        new SkinPart($"Img/Dynamic_ChooseHero/characterselect_occupation_{i + 1}", OccupationSize, OccupationSize, 4,
            (brush, area) => SkillIcon.Draw(brush, signs, area, brush[one.Color], one.Sign)));

    private static IEnumerable<SkinPart> Proficiency(Signs signs) => Enumerable.Range(1, Grades).Select(grade =>
        new SkinPart($"Img/Dynamic_Common/proficiency_0{grade}", Grades * StarPitch, StarPitch, 0, (brush, area) =>
        {
            // Each star sits in the middle of its own 42 wide cell, at 21, 63 and so on up to 231.
            // For grade 3, the stars 0 to 2 take the coin colour and 3 to 5 the dull one.
            for (int i = 0; i < Grades; i++)
                signs.Draw(brush, "star", new SKPoint(area.Left + (i + 0.5f) * StarPitch, area.MidY), StarSize, i < grade ? brush["coin"] : Color.FromRgb(0x46518C));
        }));

    /// <summary>Two arrows along the plate: what stands on it can be turned.</summary>
    private static SkinPart Turning => new("Skin/turning", 700, 200, 0, (brush, area) =>
    {
        SKRect track = new(area.Left + 12, area.MidY - 88, area.Right - 12, area.MidY + 88);
        using SKPaint line = new()
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 5, StrokeCap = SKStrokeCap.Round, Color = Color.White.WithAlpha(0.75f).Sk(),
        };
        foreach (int side in (int[])[1, -1])
        {
            brush.Canvas.Save();
            // A scale of -1 about the middle mirrors the right arrow to the left. Save and Restore
            // keep the moves of one side out of the other.
            brush.Canvas.Scale(side, 1, area.MidX, area.MidY);
            brush.Canvas.DrawArc(track, 28, 34, false, line);
            (float sin, float cos) = MathF.SinCos(28 * Angles.ToRadians);
            // The arrowhead goes where the arc starts, at 28 degrees on the same ellipse: about
            // 648, 141 in the 700 by 200 picture.
            brush.Canvas.Translate(track.MidX + track.Width / 2 * cos, track.MidY + track.Height / 2 * sin);
            brush.Canvas.RotateDegrees(-62);
            brush.Path("M-4 -13 L20 0 L-4 13 Z", Color.White.WithAlpha(0.85f));
            brush.Canvas.Restore();
        }
    });
}
