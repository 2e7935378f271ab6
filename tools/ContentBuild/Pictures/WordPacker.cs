/*
 * Turns each line of a table into two pictures of words, one Chinese and one English, both in the
 * look that the line names. Pack checks the lines and reports faults; Paint measures the words,
 * sizes the picture to them and lays the letters on in layers. The English picture has the same
 * path with "_en" behind it. A title gets a golden edge and an emerald too, and a button gets its
 * plate beneath the letters.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Words that are pictures, once in each language: calls, captions, results.</summary>
public sealed class WordPacker : IContentPacker
{
    private const string Words = "content/words/words.csv";
    private const string Folder = "Img/Dynamic_TranslatableImage/";
    /// <summary>
    /// Room on each side for the outline, which spreads by half its width: the title's 24 takes 12
    /// of these 14 pixels.
    /// </summary>
    private const int Margin = 14;

    /// <summary>What the emerald needs above the letters, against their size.</summary>
    private const float GemHeight = 0.2f;

    /// <summary>
    /// The point of the stone is at 0, 0 and y grows downwards, so its flat top lies at -98.
    /// PaintEmerald scales these units.
    /// </summary>
    private static readonly (string Path, uint Top, uint Bottom)[] _facets =
    [
        ("M-38 -66 L-20 -98 L-15 -66 Z", 0xC8FFE4, 0x8CF5C0), ("M-20 -98 H20 L15 -66 H-15 Z", 0xF0FFF8, 0xB4FFD8),
            ("M20 -98 L38 -66 H15 Z", 0x9CF8C8, 0x5CE0A0),
        ("M-38 -66 H-15 L0 0 Z", 0x6CE8AC, 0x2FBF84), ("M-15 -66 H15 L0 0 Z", 0x9CFFD0, 0x3CD094), ("M15 -66 H38 L0 0 Z", 0x34B880, 0x178A62),
    ];

    /// <summary>
    /// Size and LineWidth are pixels. Line colours the outline of the letters, and also the rim of
    /// a button and of the emerald.
    /// </summary>
    private sealed record Look(float Size, Color Top, Color Bottom, Color Line, float LineWidth)
    {
        /// <summary>Words that are a button lie on one.</summary>
        public Color? Button { get; init; }

        /// <summary>The name of the game has a golden edge below, and an emerald that lies in the first "V", or in the middle.</summary>
        public bool IsTitle { get; init; }
    }

    /// <summary>
    /// The keys are what the second cell of a line may say, in exactly this spelling.
    /// </summary>
    private static readonly Dictionary<string, Look> _looks = new()
    {
        ["title"] = new Look(170, Color.FromRgb(0xF4FFF0), Color.FromRgb(0x6FE0AC), Color.FromRgb(0x0B4A48), 24) { IsTitle = true },
        ["loud"] = new Look(96, Color.FromRgb(0xFFF6D0), Color.FromRgb(0xFFB93E), Color.FromRgb(0x6E3206), 9),
        ["sad"] = new Look(96, Color.FromRgb(0xF4F6FF), Color.FromRgb(0x9FB2E6), Color.FromRgb(0x1C2654), 9),
        ["call"] = new Look(52, Color.White, Color.FromRgb(0xFFE8B0), Color.FromRgb(0x2A1E4A), 6),
        ["alarm"] = new Look(52, Color.White, Color.FromRgb(0xFFC0A8), Color.FromRgb(0x7A1424), 7),
        ["button"] = new Look(38, Color.White, Color.White, Color.FromRgb(0x124A26), 5) { Button = Color.FromRgb(0x46B552) },
        ["heading"] = new Look(46, Color.White, Color.White, Color.FromRgb(0x0A0F24), 5),
        ["caption"] = new Look(34, Color.White, Color.White, Color.FromRgb(0x0A0F24), 4),
    };

    /// <summary>
    /// Besides the table the job names both fonts, since the pictures depend on them as well.
    /// </summary>
    public IEnumerable<PackJob> FindJobs(ContentSource content) => [new PackJob("words", [Words, LettersPacker.Latin, LettersPacker.Chinese], output => Pack(content, output))];

    private static void Pack(ContentSource content, PackOutput output)
    {
        using SKTypeface? latin = LettersPacker.Open(LettersPacker.Latin), chinese = LettersPacker.Open(LettersPacker.Chinese);
        // Both fonts are needed before the first line: if either is missing, one fault is reported
        // and no picture made.
        if (latin is null || chinese is null)
        {
            output.Fault(new Fault(Words, 1, 1, "this machine has no font with Chinese letters"));
            return;
        }
        // The first line holds the headings. A faulty line is reported and passed over, so that
        // one run shows the faults of all.
        foreach (CsvCell[] line in CsvReader.Read(content.ReadText(Words)).Skip(1))
        {
            if (line.Length != 4)
            {
                output.Fault(new Fault(Words, line[0].Line, 1, "a line holds name, look, Chinese and English words"));
                continue;
            }
            if (!_looks.TryGetValue(line[1].Text, out Look? look))
            {
                output.Fault(new Fault(Words, line[1].Line, line[1].Column, $"there is no look \"{line[1].Text}\""));
                continue;
            }
            // Unlike the faults above, this one does not skip the line: both pictures are still
            // painted.
            if (!System.Text.Ascii.IsValid(line[3].Text)) output.Fault(new Fault(Words, line[3].Line, line[3].Column, "the English letters have no signs but those of ASCII"));
            string path = Folder + line[0].Text;
            output.Asset($"{path}.png", Paint(line[2].Text, look, chinese), AssetTypeEnum.Texture);
            output.Asset($"{path}_en.png", Paint(line[3].Text, look, latin), AssetTypeEnum.Texture);
        }
    }

    private static byte[] Paint(string words, Look look, SKTypeface letters)
    {
        using SKFont font = new(letters, look.Size) { Embolden = true, Edging = SKFontEdging.Antialias };
        float gem = look.IsTitle ? look.Size * GemHeight : 0;
        // A title of size 170 gets 34 for the gem, so its height is 246 + 28 = 274; a caption of
        // size 34 gets 42 + 28 = 70.
        int width = (int)font.MeasureText(words) + 2 * Margin, height = (int)(look.Size * 1.25f + gem) + 2 * Margin;
        return PaintedPicture.Paint(width, height, brush =>
        {
            if (look.Button is { } color) PaintButton(brush, width, height, color, look.Line);
            float baseline = Margin + look.Size + gem + LettersPacker.SinkOf(font, words);
            using SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = look.LineWidth, Style = SKPaintStyle.StrokeAndFill };
            paint.Color = look.Line.Sk();
            // The outline goes beneath everything and a little lower than the letters, 8.4 pixels
            // for the title, so that it looks thicker below.
            brush.Canvas.DrawText(words, Margin, baseline + look.LineWidth * 0.35f, SKTextAlign.Left, font, paint);
            if (look.IsTitle)
            {
                // A thinner stroke, 7.2 pixels for the title, shifted down like the outline: the
                // letters painted next cover all but its lower edge.
                paint.StrokeWidth = look.LineWidth * 0.3f;
                paint.Color = Color.FromRgb(0xFFC84A).Sk();
                brush.Canvas.DrawText(words, Margin, baseline + look.LineWidth * 0.36f, SKTextAlign.Left, font, paint);
            }
            paint.Style = SKPaintStyle.Fill;
            paint.Color = SKColors.White;
            // Set only now, because a shader takes the place of the paint's colour and would tint
            // the strokes too. Clamp keeps the end colours above and below the gradient.
            paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, baseline - look.Size * 0.85f), new SKPoint(0, baseline), [look.Top.Sk(), look.Bottom.Sk()], SKShaderTileMode.Clamp);
            brush.Canvas.DrawText(words, Margin, baseline, SKTextAlign.Left, font, paint);
            if (look.IsTitle) PaintEmerald(brush, GemPlace(words, font), baseline - look.Size * 0.42f, look.Size * 0.62f, look.Line);
        });
    }

    private static float GemPlace(string words, SKFont font)
    {
        // Only a capital "V" counts. Without one, as in Chinese words, the stone goes to the
        // middle.
        int letter = words.IndexOf('V');
        return Margin + (letter < 0 ? font.MeasureText(words) / 2 : font.MeasureText(words[..letter]) + font.MeasureText("V") / 2);
    }

    /// <summary>A cut stone that stands on its point.</summary>
    private static void PaintEmerald(Brush brush, float x, float foot, float height, Color line)
    {
        brush.Canvas.Save();
        brush.Canvas.Translate(x, foot);
        // A hundred units of the path become the wanted height. Save and Restore keep this scale
        // from later painting.
        brush.Canvas.Scale(height / 100);
        // The dark shape is wider than the facets, 46 against 38 to each side, and so remains as
        // their rim.
        brush.Path("M0 9 L-46 -66 L-25 -106 H25 L46 -66 Z", line);
        foreach ((string path, uint top, uint bottom) in _facets) brush.Path(path, Color.FromRgb(top), Color.FromRgb(bottom));
        brush.Canvas.Restore();
    }

    private static void PaintButton(Brush brush, int width, int height, Color color, Color line)
    {
        const float corner = 18, lip = 7;
        brush.Box(new SKRect(0, 0, width, height), corner, line);
        brush.Box(new SKRect(2, 2, width - 2, height - 2), corner, color.Darker(0.35f));
        // The face ends 7 pixels above the darker box, which shows there as the button's lower
        // lip.
        brush.Box(new SKRect(2, 2, width - 2, height - 2 - lip), corner, color.Lighter(0.35f), color);
    }
}
