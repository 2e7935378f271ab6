/*
 * Each emote is one cloud between two layers: Behind is painted first, then the cloud with its
 * cheeks, then Face. The small methods are building blocks that the table combines, and Line is
 * the stroke beneath them all. Most outlines are made by a wide dark line with the filling painted
 * over its inner half. Coordinates are fixed numbers in a square of 128 pixels and ignore the area
 * that is passed in, so a change of Size would not scale them.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The emotes: a small white cloud that shows what it feels.</summary>
internal static class Emotes
{
    private const string Folder = "Img/Dynamic_Face/emoji-";
    private const int Size = 128;

    private const string Cloud = "M30 98 C14 98 8 84 15 74 C6 62 16 46 30 48 C32 30 54 22 68 32 C84 22 104 32 104 50 C118 52 122 70 112 78 C116 90 106 100 94 98 Z";

    private static readonly Color _ink = Color.FromRgb(0x28305E), _rose = Color.FromRgb(0xFF9AAE), _water = Color.FromRgb(0x5AB8FF), _gold = Color.FromRgb(0xFFC84A);

    /// <summary>
    /// What goes in the first action is partly hidden by the cloud, such as the root of a raised
    /// arm; what goes in the second lies on top of it. An emote without a back layer needs an empty
    /// action, because Behind is called without a check.
    /// </summary>
    private static readonly (string Number, Action<Brush> Behind, Action<Brush> Face)[] _all =
    [
        ("01", Waves, brush => { Eyes(brush); Smile(brush); }),
        ("02", Lightning, brush => { Eyes(brush); Brows(brush, 9); Line(brush, "M52 82 H76", _ink); Arm(brush, "M104 72 L124 64"); }),
        ("03", Flight, brush => { Worried(brush); Drops(brush, (16, 30), (30, 16), (8, 50)); }),
        ("04", brush => { Arm(brush, "M24 52 L12 26"); Arm(brush, "M100 52 L114 26"); }, brush => { Worried(brush); Drops(brush, (40, 104), (64, 110), (88, 104)); }),
        ("05", _ => { }, brush => { Line(brush, "M42 66 Q48 60 54 66 M74 66 Q80 60 86 66", _ink); Smile(brush); Flower(brush); }),
        ("06", Confetti, brush => { Line(brush, "M42 68 Q48 60 54 68 M74 68 Q80 60 86 68", _ink); Laugh(brush); }),
        ("07", _ => { }, brush => { Line(brush, "M42 62 L52 67 L42 72 M86 62 L76 67 L86 72", _ink); Laugh(brush); Drops(brush, (104, 40)); }),
        ("08", Friend, brush => { Line(brush, "M42 66 Q48 72 54 66 M74 66 Q80 72 86 66", _ink); Smile(brush); Heart(brush); }),
    ];

    public static IEnumerable<SkinPart> All => _all.Select(emote => new SkinPart(Folder + emote.Number, Size, Size, 4, (brush, _) =>
    {
        emote.Behind(brush);
        Body(brush, Cloud);
        brush.Disc(new SKPoint(38, 80), 6, _rose.WithAlpha(0.7f));
        brush.Disc(new SKPoint(90, 80), 6, _rose.WithAlpha(0.7f));
        emote.Face(brush);
    }));

    /// <summary>Places that look thrown and lie evenly.</summary>
    public static SKPoint Scatter(int number, SKRect area) =>
        new(area.Left + number * 0.755f % 1 * area.Width, area.Top + number * 0.57f % 1 * area.Height);

    private static void Body(Brush brush, string path)
    {
        // The line has to come first: the filling covers the half of it that lies inside, so about
        // 4.5 of its 9 pixels remain as an outline.
        Line(brush, path, _ink, 9);
        brush.Path(path, Color.White, Color.FromRgb(0xC6D6FA));
    }

    private static void Eyes(Brush brush)
    {
        foreach (float x in (float[])[48, 80])
        {
            brush.Disc(new SKPoint(x, 67), 6.5f, _ink);
            // The light sits up and to the right in both eyes, so that they look the same way.
            brush.Disc(new SKPoint(x + 2, 64.5f), 2.2f, Color.White);
        }
    }

    private static void Worried(Brush brush)
    {
        Eyes(brush);
        // With -7 the outer ends lie at 59.5 and the inner ones at 52.5. As y runs down, the inner
        // ends are raised and the look is sad; 9 puts them at 51.5 and 60.5, which is fierce.
        Brows(brush, -7);
        Line(brush, "M56 88 Q64 78 72 88", _ink);
    }

    /// <param name="tilt">Above 0 fierce, below 0 sad.</param>
    private static void Brows(Brush brush, float tilt) => Line(brush, $"M38 {56 - tilt / 2} L56 {56 + tilt / 2} M72 {56 + tilt / 2} L90 {56 - tilt / 2}", _ink, 5);

    private static void Smile(Brush brush) => Line(brush, "M54 80 Q64 90 74 80", _ink);

    private static void Laugh(Brush brush)
    {
        brush.Path("M50 76 H78 C78 94 50 94 50 76 Z", _ink);
        // The tongue lies within the mouth and has to be painted after it.
        brush.Path("M57 86 C60 82 68 82 71 86 C66 90 62 90 57 86 Z", Color.FromRgb(0xFF6A7E));
    }

    private static void Arm(Brush brush, string path)
    {
        // One path drawn twice: the pale line of 10 over the dark one of 17 leaves an outline of
        // 3.5 pixels on both sides.
        Line(brush, path, _ink, 17);
        Line(brush, path, Color.FromRgb(0xE4ECFF), 10);
    }

    private static void Waves(Brush brush)
    {
        Arm(brush, "M102 58 L116 34");
        Line(brush, "M104 20 Q112 12 122 16 M110 28 Q118 22 126 26", Color.White, 3.5f);
    }

    private static void Lightning(Brush brush)
    {
        foreach (string bolt in (string[])["M20 4 L44 4 L34 22 L48 22 L18 54 L26 32 L12 32 Z", "M84 2 L106 2 L98 16 L110 16 L86 42 L92 26 L80 26 Z"])
        {
            // Same order as in Body: line first, then filling, which leaves 3.5 pixels of outline.
            Line(brush, bolt, _ink, 7);
            brush.Path(bolt, Color.FromRgb(0xFFE890), _gold);
        }
    }

    private static void Flight(Brush brush) => Line(brush, "M2 70 H14 M0 84 H16 M6 98 H22", Color.White.WithAlpha(0.8f), 5);

    private static void Confetti(Brush brush)
    {
        uint[] colors = [0xFF6A7E, 0x5AB8FF, 0xFFC84A, 0x7FEA9B, 0xB58CFF];
        for (int i = 0; i < 15; i++)
        {
            // Scatter keeps the fraction of two multiples, so the places are the same on every
            // build and so is the picture. Number 1 lands at 6 + 0.755 * 116 = 93.58 across and 4
            // + 0.57 * 32 = 22.24 down; number 2 wraps around to 65.16 and 8.48.
            SKPoint at = Scatter(i, SKRect.Create(6, 4, 116, 32));
            brush.Canvas.Save();
            // Turns around the scrap's own place; around the canvas's corner it would be thrown
            // elsewhere. Save and Restore keep the turns from adding up.
            brush.Canvas.RotateDegrees(i * 41, at.X, at.Y);
            brush.Box(SKRect.Create(at.X - 4, at.Y - 2.5f, 9, 5), 1.5f, Color.FromRgb(colors[i % colors.Length]));
            brush.Canvas.Restore();
        }
        Arm(brush, "M20 78 L42 100");
        Arm(brush, "M108 78 L86 100");
    }

    private static void Friend(Brush brush)
    {
        brush.Canvas.Save();
        // Moved first and scaled second, so the shift is in full pixels: the point 100, 50 ends at
        // 100 * 0.7 + 46 = 116 and 50 * 0.7 - 8 = 27. The outline shrinks as well, from 9 to 6.3.
        brush.Canvas.Translate(46, -8);
        brush.Canvas.Scale(0.7f);
        Body(brush, Cloud);
        brush.Canvas.Restore();
    }

    private static void Drops(Brush brush, params ReadOnlySpan<(float X, float Y)> places)
    {
        foreach ((float x, float y) in places)
        {
            // The place is the drop's tip and the belly ends 18 pixels below it: 16, 30 reaches
            // down to 48.
            string drop = FormattableString.Invariant($"M{x} {y} C{x + 9} {y + 11} {x + 7} {y + 18} {x} {y + 18} C{x - 7} {y + 18} {x - 9} {y + 11} {x} {y} Z");
            Line(brush, drop, _ink, 4);
            brush.Path(drop, _water.Lighter(0.5f), _water);
        }
    }

    private static void Flower(Brush brush)
    {
        // The stem comes first, so that the petals hide its upper end.
        Line(brush, "M104 118 L106 88", Color.FromRgb(0x46B552), 5);
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 5);
            // Sine goes across and cosine up, so petal 0 stands at the top, at 106, 69, and the
            // others follow clockwise every 72 degrees.
            brush.Disc(new SKPoint(106 + sin * 11, 80 - cos * 11), 8, Color.FromRgb(0xFF8FB0), Color.FromRgb(0xF25A88));
        }
        brush.Disc(new SKPoint(106, 80), 6, _gold);
    }

    private static void Heart(Brush brush)
    {
        const string heart = "M22 46 C6 34 4 14 16 14 C20 14 22 18 22 20 C22 18 24 14 28 14 C40 14 38 34 22 46 Z";
        Line(brush, heart, _ink, 5);
        brush.Path(heart, Color.FromRgb(0xFF8FA4), Color.FromRgb(0xFF4A6A));
    }

    /// <summary>
    /// Strokes the path without filling it. Round caps and joins keep ends and sharp bends soft;
    /// the width is centred on the path.
    /// </summary>
    private static void Line(Brush brush, string path, Color color, float width = 4.5f)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        using SKPaint paint = new()
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, Color = color.Sk(),
        };
        brush.Canvas.DrawPath(shape, paint);
    }
}
