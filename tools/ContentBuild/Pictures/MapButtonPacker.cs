/*
 * Makes two buttons, Chinese and English, from every valid line of the map table. Pack checks the
 * line, gets the sign's model from KeepsakePacker and paints it once for both; Paint lays out
 * ground, sign and two rows of words, and Write fits a row into its width. A bad line is reported
 * as a fault and skipped, so the other maps still get their buttons.
 */
using SkiaSharp;
using Valley.Art;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>The lobby's button for the chosen map, whole: its sign, its name and how many fight there.</summary>
public sealed class MapButtonPacker : IContentPacker
{
    private const string Maps = "content/words/maps.csv", Folder = "Img/Dynamic_TranslatableImage/";
    private const int Width = 384, Height = 112, SignSize = 92, WordsAt = 112, RoomForWords = 190;

    public IEnumerable<PackJob> FindJobs(ContentSource content) => [new PackJob("map buttons", [Maps, LettersPacker.Latin, LettersPacker.Chinese], output => Pack(content, output))];

    private static void Pack(ContentSource content, PackOutput output)
    {
        using SKTypeface? latin = LettersPacker.Open(LettersPacker.Latin), chinese = LettersPacker.Open(LettersPacker.Chinese);
        // The first line holds the headings.
        foreach (CsvCell[] line in CsvReader.Read(content.ReadText(Maps)).Skip(1))
        {
            if (line.Length != 6)
            {
                output.Fault(new Fault(Maps, line[0].Line, 1, "a line holds name, sign, and name and kind of the map in both languages"));
                continue;
            }
            // The cell must name a sign as KeepsakePacker lists it, without its folder.
            if (KeepsakePacker.MapSign(line[1].Text) is not { } make)
            {
                output.Fault(new Fault(Maps, line[1].Line, line[1].Column, $"there is no sign \"{line[1].Text}\""));
                continue;
            }
            using SKBitmap sign = new ModelPainter(SignSize, SignSize).Paint(new Portrait(new Actor(Figure.Still(make()))).Filling(0.3f));
            // Cells 2 and 3 are Chinese, 4 and 5 English; the English file has the same name with
            // "_en" behind it.
            output.Asset($"{Folder}{line[0].Text}.png", Paint(sign, line[2].Text, line[3].Text, chinese), AssetTypeEnum.Texture);
            output.Asset($"{Folder}{line[0].Text}_en.png", Paint(sign, line[4].Text, line[5].Text, latin), AssetTypeEnum.Texture);
        }
    }

    private static byte[] Paint(SKBitmap sign, string name, string kind, SKTypeface? letters) => PaintedPicture.Paint(Width, Height, brush =>
    {
        SKRect area = new(0, 0, Width, Height);
        brush.Box(area, 18, Color.FromRgb(0x2C3D80, 0.94f), Color.FromRgb(0x1B2758, 0.94f));
        brush.Rim(area, 18, 2, Color.FromRgb(0xFFFFFF, 0.22f), Color.FromRgb(0xFFFFFF, 0.04f));
        // (112 - 92) / 2 = 10, the same gap above and below as on the left.
        brush.Canvas.DrawBitmap(sign, 10, (Height - SignSize) / 2f, SKSamplingOptions.Default);
        Write(brush.Canvas, name, 30, 52, SKColors.White, letters);
        Write(brush.Canvas, kind, 25, 88, new SKColor(0xC3, 0xCE, 0xF5), letters);
    });

    private static void Write(SKCanvas canvas, string words, float size, float baseline, SKColor color, SKTypeface? letters)
    {
        using SKFont font = new(letters, size) { Embolden = true, Edging = SKFontEdging.Antialias };
        // Words 380 wide shrink to half their size; shorter ones keep it, as do empty ones, since
        // dividing by zero gives infinity here. This has to come before SinkOf, which measures
        // with the final size.
        font.Size *= MathF.Min(1, RoomForWords / font.MeasureText(words));
        using SKPaint paint = new() { IsAntialias = true, Color = color };
        canvas.DrawText(words, WordsAt, baseline + LettersPacker.SinkOf(font, words), SKTextAlign.Left, font, paint);
    }
}
