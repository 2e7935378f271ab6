using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Tells at once and then each second how much time is left, until it is over or stopped.</summary>
public sealed class Countdown
{
    private int? _routine;

    /// <param name="end">Comes when no time is left, also at once.</param>
    public void Start(long seconds, Action<long> tell, Action? end = null)
    {
        Stop();
        tell(Math.Max(0, seconds));
        _routine = VqTools.RemainTimeTimeDown(null, ref seconds, isOver =>
        {
            if (isOver) end?.Invoke();
        }, tell);
    }

    public void Stop()
    {
        if (_routine is { } id) IEnumeratorTool.StopRoutineImmediately(id);
        _routine = null;
    }
}
