using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells at once and then each second how much time is left, until it is over or stopped.</summary>
internal sealed class Countdown
{
    private int? routine;

    public void Start(long seconds, Action<long> tell)
    {
        Stop();
        tell(Math.Max(0, seconds));
        if (seconds > 0) routine = VqTools.RemainTimeTimeDown(null, ref seconds, OnChangeCallBack: tell);
    }

    public void Stop()
    {
        if (routine is { } id) IEnumeratorTool.StopRoutineImmediately(id);
        routine = null;
    }
}
