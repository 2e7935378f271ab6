using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Counts a trial down in a label.</summary>
/// <param name="ended">The last second is over.</param>
public sealed class TrialCountdown(Text label, Action ended)
{
    private const int TimeLeft = 91800120;

    private readonly RoutineSlot _counting = new();

    /// <param name="end">The trial's last second; 0 for what is no trial.</param>
    public void Start(int end)
    {
        Stop();
        if (TrialTime.Left(end) is { Length: > 0 } left) _counting.Run(Count(left, end));
    }

    public void Stop()
    {
        _counting.Stop();
        label.text = "";
    }

    private IEnumerator Count(string left, int end)
    {
        for (; left.Length > 0; left = TrialTime.Left(end))
        {
            label.text = $"{AnalysisInTranslate.GetTableInTranslate(TimeLeft)} {left}";
            yield return Wait.RealSeconds(1);
        }
        label.text = "";
        ended();
    }
}
