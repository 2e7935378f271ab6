using System.Text;
using Valley.Foundation;

namespace Valley.Engine;

/// <summary>
/// The game's own letters, for titles, calls and large buttons. They come with the content, so that they look alike on
/// every system.
/// </summary>
public static class DisplayLetters
{
    /// <summary>The files beside the packed art. They lie in no bundle: of a font only the pages are read that hold a drawn letter.</summary>
    public const string Latin = "latin.ttf", Chinese = "chinese.ttf";

    /// <summary>So high are they drawn that they lie in the middle of a line, as those of the systems' fonts do.</summary>
    private const float LatinLift = 0.09f, ChineseLift = -0.03f;

    private static readonly Lazy<FontFile?> _latin = new(() => Open(Latin, LatinLift)), _chinese = new(() => Open(Chinese, ChineseLift));

    /// <summary>Of what is not ASCII the Latin one has empty pictures.</summary>
    internal static bool Has(FontFile? font, int character) =>
        font?.Has(character) == true && (character <= sbyte.MaxValue || font != _latin.Value);

    /// <summary>
    /// The one that has all letters of the text, that of the player's language first: a name of which a single letter
    /// comes from elsewhere would look patched together. Nothing when both lack one.
    /// </summary>
    internal static FontFile? FindFor(List<(int Character, LetterStyle Style)> text)
    {
        (Lazy<FontFile?> first, Lazy<FontFile?> second) = AnalysisInTranslate.Type == ELanguage.Chinese ? (_chinese, _latin) : (_latin, _chinese);
        return HasLetters(first.Value, text) ? first.Value : HasLetters(second.Value, text) ? second.Value : null;
    }

    private static bool HasLetters(FontFile? font, List<(int Character, LetterStyle Style)> text)
    {
        if (font is null) return false;
        foreach ((int character, _) in text)
            if (!Has(font, character) && Rune.IsLetterOrDigit(new Rune(character))) return false;
        return true;
    }

    private static FontFile? Open(string name, float lift) => FontFile.Open(BuiltIn.FindFile(name), lift);
}
