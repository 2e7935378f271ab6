using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>Words that are pictures, once in each language: calls, captions, results.</summary>
public sealed class WordPacker : IContentPacker
{
    private const string Words = "content/words/words.csv";
    private const string Folder = "Img/Dynamic_TranslatableImage/";
    private const int Margin = 14;

    private sealed record Look(float Size, Color Top, Color Bottom, Color Line, float LineWidth)
    {
        /// <summary>Words that are a button lie on one.</summary>
        public Color? Button { get; init; }
    }

    private static readonly Dictionary<string, Look> _looks = new()
    {
        ["title"] = new Look(170, Color.FromRgb(0xF4FFF0), Color.FromRgb(0x6FE0AC), Color.FromRgb(0x0B4A48), 16),
        ["loud"] = new Look(96, Color.FromRgb(0xFFF6D0), Color.FromRgb(0xFFB93E), Color.FromRgb(0x6E3206), 9),
        ["sad"] = new Look(96, Color.FromRgb(0xF4F6FF), Color.FromRgb(0x9FB2E6), Color.FromRgb(0x1C2654), 9),
        ["call"] = new Look(52, Color.White, Color.FromRgb(0xFFE8B0), Color.FromRgb(0x2A1E4A), 6),
        ["alarm"] = new Look(52, Color.White, Color.FromRgb(0xFFC0A8), Color.FromRgb(0x7A1424), 7),
        ["button"] = new Look(38, Color.White, Color.White, Color.FromRgb(0x124A26), 5) { Button = Color.FromRgb(0x46B552) },
        ["heading"] = new Look(46, Color.White, Color.White, Color.FromRgb(0x0A0F24), 5),
        ["caption"] = new Look(34, Color.White, Color.White, Color.FromRgb(0x0A0F24), 4),
    };

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
        [new PackJob("words", [Words, "tools/ContentBuild/Pictures/WordPacker.cs"], output => Pack(content, output))];

    private static void Pack(ContentSource content, PackOutput output)
    {
        using SKTypeface? letters = SystemFonts.LeadingFiles.Select(file => SKTypeface.FromFile(file)).FirstOrDefault();
        if (letters is null)
        {
            output.Fault(new Fault(Words, 1, 1, "this machine has no font with Chinese letters"));
            return;
        }
        foreach (CsvCell[] line in CsvReader.Read(content.ReadText(Words)).Skip(1))
        {
            if (line.Length != 4 || !_looks.TryGetValue(line[1].Text, out Look? look))
            {
                output.Fault(new Fault(Words, line[0].Line, 1, "a line holds name, look, Chinese and English words"));
                continue;
            }
            string path = Folder + line[0].Text;
            output.Asset($"{path}.png", Paint(line[2].Text, look, letters), AssetTypeEnum.Texture);
            output.Asset($"{path}_en.png", Paint(line[3].Text, look, letters), AssetTypeEnum.Texture);
        }
    }

    private static byte[] Paint(string words, Look look, SKTypeface letters)
    {
        using SKFont font = new(letters, look.Size) { Embolden = true, Edging = SKFontEdging.Antialias };
        int width = (int)font.MeasureText(words) + 2 * Margin, height = (int)(look.Size * 1.25f) + 2 * Margin;
        using SKSurface surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (look.Button is { } color) PaintButton(surface.Canvas, width, height, color, look.Line);
        float baseline = Margin + look.Size;
        using SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = look.LineWidth, Style = SKPaintStyle.StrokeAndFill };
        paint.Color = look.Line.Sk();
        surface.Canvas.DrawText(words, Margin, baseline + look.LineWidth * 0.35f, SKTextAlign.Left, font, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = SKColors.White;
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, baseline - look.Size * 0.85f), new SKPoint(0, baseline), [look.Top.Sk(), look.Bottom.Sk()], SKShaderTileMode.Clamp);
        surface.Canvas.DrawText(words, Margin, baseline, SKTextAlign.Left, font, paint);
        using SKImage image = surface.Snapshot();
        using SKData file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static void PaintButton(SKCanvas canvas, int width, int height, Color color, Color line)
    {
        Brush brush = new(canvas, new Dictionary<string, Color>());
        const float corner = 18, lip = 7;
        brush.Box(new SKRect(0, 0, width, height), corner, line);
        brush.Box(new SKRect(2, 2, width - 2, height - 2), corner, color.Darker(0.35f));
        brush.Box(new SKRect(2, 2, width - 2, height - 2 - lip), corner, color.Lighter(0.35f), color);
    }
}
