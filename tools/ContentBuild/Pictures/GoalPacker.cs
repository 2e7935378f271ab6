/*
 * Paints one picture in two languages: a row of figures running past a tower to a base, with a
 * sentence in the strip below. Pack looks up the tutorial step, its resource row and its words,
 * has ModelPainter paint the scene once, and lays that bitmap under both the Chinese and the
 * English text. Paint stacks the layers from back to front, Arrow draws the way to go, and Write
 * breaks the words into lines and centres them in the strip.
 */
using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>The first picture of the tutorial: past a red tower to the red base, and the words that say so.</summary>
public sealed class GoalPacker : IContentPacker
{
    private const int Width = 1200, Height = 760, SceneHeight = 580, Corner = 28;
    private const float LetterSize = 36, LineHeight = 52, Margin = 70;

    public IEnumerable<PackJob> FindJobs(ContentSource content) =>
        [new PackJob("tutorial goal", [TableSet.Folder, .. SystemFonts.LeadingFiles.Take(1)], output => Pack(content.Tables, output))];

    private static void Pack(TableSet tables, PackOutput output)
    {
        // Takes the first step that names a picture, then the rows it points to. If one of the
        // three is missing, the job ends without output and without a fault.
        if (tables.Rows<Novice>().FirstOrDefault(step => step.PictureFrameID != 0) is not { } step
            || tables.Rows<Resourcetration>().FirstOrDefault(row => row.Id == step.PictureFrameID) is not { } resource
            || tables.Rows<Translate>().FirstOrDefault(row => row.Id == step.Description) is not { } words) return;
        using SKTypeface letters = SystemFonts.LeadingFiles.Select(file => SKTypeface.FromFile(file)).First();
        using SKBitmap scene = new ModelPainter(Width, SceneHeight).Paint(Scene);
        string folder = AnalysisInTranslate.ResourcePath[resource.FolderType];
        output.Asset($"{folder}{resource.SimplyChineseResource}.png", Paint(scene, words.Chinese, letters), AssetTypeEnum.Texture);
        output.Asset($"{folder}{resource.EnglishResource}.png", Paint(scene, words.English, letters), AssetTypeEnum.Texture);
    }

    /// <summary>
    /// Both runners play the same clip at different shares of its length, 0.3 and 0.7, so their
    /// postures differ. From left to right x grows from -8.4 to 7.6.
    /// </summary>
    private static Portrait Scene => new(
        new Actor(Vanguards.Knight(), "run", 0.3f, -70) { Place = new Vector3(-6.4f, 0, 3.2f), Side = SideColors.Blue },
        new Actor(Marksmen.Ranger(), "run", 0.7f, -70) { Place = new Vector3(-8.4f, 0, 4.4f), Side = SideColors.Blue },
        new Actor(Buildings.DefenceTower()) { Place = new Vector3(-0.6f, 0, 5.6f), Side = SideColors.Red },
        new Actor(Buildings.MainBase()) { Place = new Vector3(7.6f, 0, 6.4f), Side = SideColors.Red })
    {
        Land = TitleScene.Land(), LookAt = new Vector3(0.6f, 2.6f, 4), Distance = 17, Lift = 4, View = 33,
    };

    private static byte[] Paint(SKBitmap scene, string words, SKTypeface letters) => PaintedPicture.Paint(Width, Height, brush =>
    {
        SKRect area = new(0, 0, Width, Height);
        brush.Inside(area, Corner, () =>
        {
            brush.Box(area, 0, Color.FromRgb(0x9CD4F4), Color.FromRgb(0xE4F2F0));
            brush.Canvas.DrawBitmap(scene, 0, 0, SKSamplingOptions.Default);
            // Three tips from x = 300 end at 300 + 2 * 46 + 48 = 440. With their shadow they reach
            // down to 493, clear of the strip that is painted later from 580.
            foreach (float x in (float[])[300, 760]) Arrow(brush, x, 420);
            brush.Box(new SKRect(0, SceneHeight, Width, Height), 0, Color.FromRgb(0x263570), Color.FromRgb(0x1B2758));
            brush.Box(new SKRect(0, SceneHeight, Width, SceneHeight + 4), 0, Color.FromRgb(0xF2B84B));
        });
        brush.Rim(area, Corner, 5, Color.FromRgb(0xFFF0B8), Color.FromRgb(0xA8691F));
        Write(brush.Canvas, words, letters);
    });

    private static void Arrow(Brush brush, float x, float y)
    {
        for (int i = 0; i < 3; i++)
        {
            float left = x + i * 46;
            // Invariant, because a decimal comma would break the path's numbers. The first tip
            // runs from 300 to 348 and from 420 to 488, with its point at half height, 454.
            string shape = FormattableString.Invariant($"M{left} {y} H{left + 24} L{left + 48} {y + 34} L{left + 24} {y + 68} H{left} L{left + 24} {y + 34} Z");
            brush.Canvas.Save();
            brush.Canvas.Translate(0, 5);
            brush.Path(shape, Color.FromRgb(0x6E3206, 0.6f));
            // Undoes the shift for the shadow, so that the bright tip lies 5 higher and shifts
            // don't add up.
            brush.Canvas.Restore();
            brush.Path(shape, Color.FromRgb(0xFFF0B8), Color.FromRgb(0xF2A02B));
        }
    }

    private static void Write(SKCanvas canvas, string words, SKTypeface letters)
    {
        using SKFont font = new(letters, LetterSize) { Embolden = true, Edging = SKFontEdging.Antialias };
        using SKPaint paint = new() { IsAntialias = true, Color = SKColors.White };
        // Splits at a backslash followed by the letter n, as two characters in the text, not at a
        // real line break.
        string[] lines = [.. words.Split("\\n").SelectMany(part => Break(part, font))];
        // Two lines take 104 of the strip's 180, so 38 stay free above them and the base lines lie
        // at 658 and 710.
        float y = SceneHeight + (Height - SceneHeight - lines.Length * LineHeight) / 2 + LetterSize + 4;
        foreach (string line in lines)
        {
            canvas.DrawText(line, Width / 2f, y, SKTextAlign.Center, font, paint);
            y += LineHeight;
        }
    }

    /// <summary>Between words, and behind the marks of a Chinese sentence.</summary>
    private static List<string> Break(string words, SKFont font)
    {
        // The look-behind leaves the space or mark at the end of its piece, so no character is
        // lost.
        string[] pieces = System.Text.RegularExpressions.Regex.Split(words, "(?<=[ ，。！？])");
        List<string> lines = [""];
        foreach (string piece in pieces)
        {
            // 1200 - 2 * 70 leaves 1060 for a line. A piece itself is not cut.
            if (font.MeasureText(lines[^1] + piece) > Width - 2 * Margin) lines.Add("");
            lines[^1] += piece;
        }
        return lines;
    }
}
