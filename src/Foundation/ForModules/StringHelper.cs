using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Valley.Foundation;

/// <summary>Texts as \uXXXX escapes and back.</summary>
public static partial class StringHelper
{
    public static string String2Unicode(string source)
    {
        StringBuilder text = new(source.Length * 6);
        foreach (char unit in source) text.Append(CultureInfo.InvariantCulture, $"\\u{(int)unit:x4}");
        return text.ToString();
    }

    /// <summary>
    /// Replaces only complete escapes, in either letter case, and leaves other text as it is.
    /// </summary>
    public static string Unicode2String(string source) => Escape().Replace(source, found =>
        ((char)int.Parse(found.Groups[1].ValueSpan, NumberStyles.HexNumber, CultureInfo.InvariantCulture)).ToString());

    [GeneratedRegex(@"\\u([0-9A-F]{4})", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Escape();
}
