using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>
/// The fonts of titles, calls and large buttons, whole as their makers give them. Where one isn't installed, the game and
/// its pictures have the machine's letters there.
/// </summary>
public sealed class LettersPacker : IContentPacker
{
    internal const string Latin = "/usr/share/fonts/truetype/woowa-bm/BMJUA_ttf.ttf", Chinese = "/usr/share/fonts/truetype/smiley-sans/SmileySans-Oblique.ttf";

    /// <summary>How high above the base line most fonts have the middle of their letters, as a share of the size.</summary>
    private const float Middle = 0.35f;

    public IEnumerable<PackJob> FindJobs(ContentSource content) => [Copy(content, Latin, DisplayLetters.Latin), Copy(content, Chinese, DisplayLetters.Chinese)];

    /// <summary>For words that are pictures. Nothing when the machine has no font with Chinese letters either.</summary>
    internal static SKTypeface? Open(string font) =>
        SystemFonts.LeadingFiles.Prepend(font).Where(File.Exists).Select(file => SKTypeface.FromFile(file)).FirstOrDefault();

    /// <summary>How much lower than with most fonts the base line lies, so that the words are in the middle all the same.</summary>
    internal static float SinkOf(SKFont font, string words)
    {
        font.MeasureText(words.Any(char.IsAsciiLetter) ? "H" : "国", out SKRect letter);
        return -letter.MidY - Middle * font.Size;
    }

    private static PackJob Copy(ContentSource content, string font, string name) => new(name, [font], output =>
    {
        if (content.Exists(font)) output.File($"{ArtList.Folder}/{name}", content.ReadBytes(font));
    });
}
