using Valley.Foundation;

namespace Valley.Client;

/// <summary>Spans of time as lists and count-downs tell them: in the largest unit and the one below it.</summary>
public static class Durations
{
    private const int Days = 92300101, Hours = 92300102, Minutes = 92300103, Seconds = 92300104;

    public static string TextOf(int seconds) => TimeSpan.FromSeconds(seconds) switch
    {
        { Ticks: < 0 } => "",
        { Days: > 0 } span => Tell(Days, span.Days, span.Hours),
        { Hours: > 0 } span => Tell(Hours, span.Hours, span.Minutes),
        { Minutes: > 0 } span => Tell(Minutes, span.Minutes, span.Seconds),
        var span => Tell(Seconds, span.Seconds),
    };

    private static string Tell(int text, params int[] numbers) =>
        AnalysisInTranslate.GetTableInTranslate2(text, [.. numbers.Select(number => number.ToString())]);
}
