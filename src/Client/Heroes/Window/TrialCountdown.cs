using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Counts a trial down in a label.</summary>
/// <param name="ended">The last second is over.</param>
public sealed class TrialCountdown(Text label, Action ended)
{
    private const int NotRunning = -1, TimeLeft = 91800120;

    private int _routine = NotRunning;

    /// <param name="end">The trial's last second; 0 for what is no trial.</param>
    public void Start(int end)
    {
        Stop();
        if (TrialTime.Left(end).Length > 0) _routine = IEnumeratorTool.StartRoutine(Count(end));
    }

    public void Stop()
    {
        if (_routine != NotRunning) IEnumeratorTool.StopRoutineImmediately(_routine);
        _routine = NotRunning;
        label.text = "";
    }

    private IEnumerator Count(int end)
    {
        for (string left = TrialTime.Left(end); left.Length > 0; left = TrialTime.Left(end))
        {
            label.text = $"{AnalysisInTranslate.GetTableInTranslate(TimeLeft)} {left}";
            yield return Wait.RealSeconds(1);
        }
        _routine = NotRunning;
        label.text = "";
        ended();
    }
}
