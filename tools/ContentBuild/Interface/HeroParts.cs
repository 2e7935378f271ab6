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

    public static IEnumerable<SkinPart> All(Signs signs) => [.. Occupations(signs), .. Proficiency(signs), Stage, Turning];

    private static IEnumerable<SkinPart> Occupations(Signs signs) => _occupations.Select((one, i) =>
        new SkinPart($"Img/Dynamic_ChooseHero/characterselect_occupation_{i + 1}", OccupationSize, OccupationSize, 4,
            (brush, area) => SkillIcon.Draw(brush, signs, area, brush[one.Color], one.Sign)));

    private static IEnumerable<SkinPart> Proficiency(Signs signs) => Enumerable.Range(1, Grades).Select(grade =>
        new SkinPart($"Img/Dynamic_Common/proficiency_0{grade}", Grades * StarPitch, StarPitch, 0, (brush, area) =>
        {
            for (int i = 0; i < Grades; i++)
                signs.Draw(brush, "star", new SKPoint(area.Left + (i + 0.5f) * StarPitch, area.MidY), StarSize, i < grade ? brush["coin"] : Color.FromRgb(0x46518C));
        }));

    /// <summary>A round plate with a rim of gold, seen from a little above. Its light is added by the window.</summary>
    private static SkinPart Stage => new("Skin/stage", 600, 180, 0, (brush, area) =>
    {
        Oval(brush, area, 300, 70.5f, 34, Color.FromRgb(0x1A2354), Color.FromRgb(0x0B1130));
        Oval(brush, area, 300, 70.5f, 12, brush["gold-light"], brush["gold-dark"]);
        Oval(brush, area, 295, 66.5f, 10, Color.FromRgb(0x3E4C9C), Color.FromRgb(0x1D2862));
        Oval(brush, area, 222, 51.5f, 8, Color.White.WithAlpha(0.5f), brush["steel"].WithAlpha(0.5f));
        Oval(brush, area, 217, 48.5f, 9, Color.FromRgb(0x35428E), Color.FromRgb(0x26347A));
        Oval(brush, area, 150, 27, 6, brush["ink"].WithAlpha(0.5f), brush["ink"].WithAlpha(0.5f));
    });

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
            brush.Canvas.Scale(side, 1, area.MidX, area.MidY);
            brush.Canvas.DrawArc(track, 28, 34, false, line);
            (float sin, float cos) = MathF.SinCos(28 * MathF.PI / 180);
            brush.Canvas.Translate(track.MidX + track.Width / 2 * cos, track.MidY + track.Height / 2 * sin);
            brush.Canvas.RotateDegrees(-62);
            brush.Path("M-4 -13 L20 0 L-4 13 Z", Color.White.WithAlpha(0.85f));
            brush.Canvas.Restore();
        }
    });

    private static void Oval(Brush brush, SKRect area, float width, float height, float down, Color top, Color bottom)
    {
        brush.Canvas.Save();
        brush.Canvas.Translate(area.MidX, area.Top + 72 + down);
        brush.Canvas.Scale(1, height / width);
        brush.Disc(new SKPoint(0, 0), width, top, bottom);
        brush.Canvas.Restore();
    }
}
