/*
 * Reads signs from a text and paints them at whatever size is asked. Read goes through the text
 * line by line: a line at the margin opens a sign by way of Begin, and the indented lines after it
 * add their pieces to that sign. Draw looks a sign up by name and paints its pieces from the
 * stored path texts, first their outlines and then their faces.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The signs that people write as paths, and how they are painted: lit from above, folded like the world outside.</summary>
internal sealed class Signs
{
    private const float BoxSize = 100;

    /// <summary>
    /// Pieces keep the order of the file, and later ones are painted over earlier ones.
    /// </summary>
    private readonly Dictionary<string, (Color Color, List<(char Tone, string Path)> Pieces)> _signs = [];

    public IEnumerable<string> Names => _signs.Keys;

    public static Signs Read(string file, string text, PackOutput output)
    {
        Signs read = new();
        string current = "";
        string[] lines = text.Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i].Trim();
            if (line.Length == 0 || line[0] == '#') continue;
            // The untrimmed line is asked, since the trimmed one has lost its indent. The report
            // runs inside Begin, before i moves on, so the fault carries this line's number.
            if (lines[i][0] != ' ') current = read.Begin(line, text => output.Fault(new Fault(file, i + 1, 1, text)));
            else if (line.Length > 2 && IsPath(line[2..])) read._signs[current].Pieces.Add((line[0], line[2..]));
            else output.Fault(new Fault(file, i + 1, 1, "this is no tone with a path"));
        }
        return read;
    }

    public bool Has(string name) => _signs.ContainsKey(name);

    public void Draw(Brush brush, string name, SKPoint middle, float size, Color? color = null)
    {
        (Color own, List<(char Tone, string Path)> pieces) = _signs[name];
        SKCanvas canvas = brush.Canvas;
        canvas.Save();
        canvas.Translate(middle.X - size / 2, middle.Y - size / 2);
        // Paths are written for a box of 100 by 100: at size 72 the scale is 0.72, and the point
        // (50, 50) falls on the middle.
        canvas.Scale(size / BoxSize);
        // The outlines come before the first face; otherwise the ink of one piece would lie on its
        // neighbour.
        foreach ((_, string path) in pieces) DrawOutline(canvas, path, brush["ink"].WithAlpha(0.78f));
        foreach ((char tone, string path) in pieces) DrawPiece(canvas, path, Shade(tone, color ?? own), isFlat: tone == 'k');
        canvas.Restore();
    }

    private string Begin(string line, Action<string> report)
    {
        string[] words = line.Split(' ');
        if (words.Length != 2 || !Color.TryParse(words[1], out Color color))
        {
            report("a sign begins with its name and colour");
            // With white the sign still comes into being, so its pieces have a place to go and
            // reading can go on.
            color = Color.White;
        }
        // On a repeated name the first entry stays, and the pieces that follow are added to it.
        if (!_signs.TryAdd(words[0], (color, []))) report($"the sign \"{words[0]}\" stands twice");
        return words[0];
    }

    private static bool IsPath(string text)
    {
        using SKPath? path = SKPath.ParseSvgPathData(text);
        return path is not null;
    }

    /// <summary>
    /// The tones w, k and g have fixed colours, so a colour passed to Draw doesn't change them; l,
    /// d and the rest follow it.
    /// </summary>
    private static Color Shade(char tone, Color color) => tone switch
    {
        'l' => color.Lighter(0.5f),
        'd' => Color.Lerp(color, Color.FromRgb(0x1A1440), 0.38f),
        'w' => Color.FromRgb(0xF4F7FF),
        'k' => Color.FromRgb(0x1C2148),
        'g' => Color.FromRgb(0xFFC84A),
        _ => color,
    };

    /// <summary>
    /// The stroke lies centred on the path: a width of 11 reaches 5.5 beyond the edge, and the
    /// face's own 2.5 covers 1.25 of that, which leaves 4.25 of ink in sight.
    /// </summary>
    private static void DrawOutline(SKCanvas canvas, string path, Color ink)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        using SKPaint paint = Thick(11, ink);
        canvas.DrawPath(shape, paint);
    }

    private static void DrawPiece(SKCanvas canvas, string path, Color color, bool isFlat)
    {
        using SKPath shape = SKPath.ParseSvgPathData(path);
        SKRect bounds = shape.Bounds;
        using SKPaint paint = Thick(2.5f, Color.White);
        SKColor[] steps = [color.Lighter(0.3f).Sk(), color.Sk(), Color.Lerp(color, Color.FromRgb(0x201040), 0.18f).Sk()];
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Bottom), steps, [0, 0.45f, 1], SKShaderTileMode.Clamp);
        canvas.DrawPath(shape, paint);
        if (isFlat) return;

        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        using SKPathBuilder half = new();
        // A triangle over the lower right half of the bounds. It reaches 4 beyond them, and the
        // clip cuts it back to the shape.
        half.MoveTo(bounds.Right + 4, bounds.Top - 4);
        half.LineTo(bounds.Right + 4, bounds.Bottom + 4);
        half.LineTo(bounds.Left - 4, bounds.Bottom + 4);
        half.Close();
        using SKPath fold = half.Detach();
        using SKPaint dark = new() { IsAntialias = true, Color = Color.FromRgb(0x14103A, 0.14f).Sk() };
        canvas.DrawPath(fold, dark);
        canvas.Restore();
    }

    private static SKPaint Thick(float width, Color color) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.StrokeAndFill,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeWidth = width,
        Color = color.Sk(),
    };
}
