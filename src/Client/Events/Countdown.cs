using System.Collections;
using System.Globalization;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells each second how much time is left, until it is over or stopped.</summary>
internal sealed class Countdown
{
    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    private int? routine;

    public void Start(long seconds, Action<long> tell)
    {
        Stop();
        tell(Math.Max(0, seconds));
        if (seconds > 0) routine = IEnumeratorTool.StartRoutine(Run(seconds, tell));
    }

    public void Stop()
    {
        if (routine is { } id) IEnumeratorTool.StopRoutine(id);
        routine = null;
    }

    /// <param name="daysText">The text for days and hours; those for the smaller units follow it.</param>
    public static string Words(long seconds, int daysText)
    {
        long days = seconds / Day, hours = seconds / Hour % 24, minutes = seconds / Minute % 60, rest = seconds % Minute;
        return days > 0 ? Fill(0, days, hours) : hours > 0 ? Fill(1, hours, minutes) : minutes > 0 ? Fill(2, minutes, rest) : Fill(3, rest);

        string Fill(int unit, params long[] numbers) => AnalysisInTranslate.GetTableInTranslate2(
            daysText + unit, [.. numbers.Select(number => number.ToString(CultureInfo.InvariantCulture))]);
    }

    private static IEnumerator Run(long seconds, Action<long> tell)
    {
        while (seconds > 0)
        {
            yield return Wait.RealSeconds(1);
            tell(--seconds);
        }
    }
}
