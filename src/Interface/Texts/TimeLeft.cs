using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Tells how long something still lasts, in its two largest units.</summary>
public static class TimeLeft
{
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>"2 h 5 min", without anything around it.</summary>
    private static readonly int[] _plain = [91800121, 91800122, 91800123, 91800124];

    /// <param name="words">Texts for days and hours, hours and minutes, minutes and seconds, seconds.</param>
    public static string Tell(long seconds, IReadOnlyList<int>? words = null)
    {
        words ??= _plain;
        return seconds switch
        {
            >= Day => Fill(words[0], seconds / Day, seconds / Hour % 24),
            >= Hour => Fill(words[1], seconds / Hour, seconds / Minute % 60),
            >= Minute => Fill(words[2], seconds / Minute, seconds % 60),
            _ => Fill(words[3], seconds),
        };
    }

    private static string Fill(int text, params long[] numbers) =>
        AnalysisInTranslate.GetTableInTranslate2(text, [.. numbers.Select(number => number.ToString())]);
}
