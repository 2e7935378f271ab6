using System.Text.RegularExpressions;
using Valley.Foundation;

namespace Valley.Desktop;

/// <summary>Writes the log where the program was started from: warnings and errors, or everything when asked to.</summary>
internal static partial class ConsoleLog
{
    public static bool ShowsAll { get; set; }

    public static void Write(LogLine line)
    {
        if (line.Level == LogLevel.Info && !ShowsAll) return;
        // The colours are for consoles that know them.
        string text = Marks().Replace(line.Text, "");
        (line.Level == LogLevel.Info ? Console.Out : Console.Error).WriteLine($"{line.Time:HH:mm:ss.fff} {text}");
    }

    [GeneratedRegex("</?(color|b|size)[^>]*>")]
    private static partial Regex Marks();
}
