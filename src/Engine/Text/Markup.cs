using System.Globalization;
using System.Text;

namespace Valley.Engine;

/// <summary>How a letter looks.</summary>
internal readonly record struct LetterStyle(float Size, Color Color, bool IsBold, bool IsDisplay);

/// <summary>
/// Reads texts with marks inside: &lt;color=#rrggbb&gt;, &lt;color=white&gt;, &lt;size=50&gt; and &lt;b&gt;, which nest.
/// Anything else in angle brackets is text.
/// </summary>
public static class Markup
{
    /// <summary>Keeps a bracket from being read as a mark; it takes no room and is not drawn.</summary>
    private const char Guard = '\u2060';

    private static readonly Dictionary<string, Color> _names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Color.White, ["black"] = Color.Black, ["red"] = Color.FromRgb(0xFF0000),
        ["green"] = Color.FromRgb(0x008000), ["blue"] = Color.FromRgb(0x0000FF), ["yellow"] = Color.FromRgb(0xFFFF00),
        ["orange"] = Color.FromRgb(0xFFA500), ["grey"] = Color.FromRgb(0x808080), ["gray"] = Color.FromRgb(0x808080),
        ["cyan"] = Color.FromRgb(0x00FFFF), ["purple"] = Color.FromRgb(0x800080),
    };

    private static readonly List<(char Kind, LetterStyle Before)> _open = [];

    /// <summary>For what players wrote: their brackets are shown as they are.</summary>
    public static string Escape(string text) => text.Replace("<", "<" + Guard);

    /// <summary>Signs that only tell how others are to be written: those for joining, for the direction, for colours.</summary>
    internal static bool IsInvisible(int character) =>
        character is '\r' or 0xAD or >= 0x200B and <= 0x200F or >= 0x202A and <= 0x202E or >= Guard and <= 0x206F or 0xFEFF or >= 0xFE00 and <= 0xFE0F;

    internal static void Read(string text, LetterStyle style, List<(int Character, LetterStyle Style)> into)
    {
        into.Clear();
        _open.Clear();
        for (int at = 0; at < text.Length;)
        {
            if (text[at] == '<' && TryReadMark(text, at, ref style) is var length and > 0)
            {
                at += length;
                continue;
            }
            if (Rune.DecodeFromUtf16(text.AsSpan(at), out Rune rune, out int read) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            at += read;
            if (!IsInvisible(rune.Value)) into.Add((rune.Value, style));
        }
    }

    /// <summary>The length of the mark, or 0 if it is none.</summary>
    private static int TryReadMark(string text, int at, ref LetterStyle style)
    {
        int end = text.IndexOf('>', at);
        if (end < 0) return 0;
        ReadOnlySpan<char> mark = text.AsSpan(at + 1, end - at - 1);
        bool isMark = mark.StartsWith("/") ? TryClose(mark[1..], ref style) : TryOpen(mark, ref style);
        return isMark ? end - at + 1 : 0;
    }

    private static bool TryClose(ReadOnlySpan<char> name, ref LetterStyle style)
    {
        char kind = name switch { "color" => 'c', "size" => 's', "b" => 'b', _ => ' ' };
        if (kind == ' ') return false;
        int last = _open.FindLastIndex(mark => mark.Kind == kind);
        if (last < 0) return true;
        LetterStyle before = _open[last].Before;
        style = kind switch
        {
            'c' => style with { Color = before.Color },
            's' => style with { Size = before.Size },
            _ => style with { IsBold = before.IsBold },
        };
        _open.RemoveAt(last);
        return true;
    }

    private static bool TryOpen(ReadOnlySpan<char> mark, ref LetterStyle style)
    {
        LetterStyle before = style;
        if (mark is "b") style = style with { IsBold = true };
        else if (mark.StartsWith("color=") && TryReadColor(mark[6..], out Color color)) style = style with { Color = color with { A = color.A * style.Color.A } };
        else if (mark.StartsWith("size=") && float.TryParse(mark[5..], CultureInfo.InvariantCulture, out float size) && size is > 0 and < 1000) style = style with { Size = size };
        else return false;
        _open.Add((mark[0], before));
        return true;
    }

    private static bool TryReadColor(ReadOnlySpan<char> value, out Color color) =>
        Color.TryParse(value, out color) || _names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out color);
}
