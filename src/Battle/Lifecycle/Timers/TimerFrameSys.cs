using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Delays on the battle's own clock: a timer ends in the same logic frame on every client. Timers that end in the
/// same frame do so in the order in which they were added.
/// </summary>
public sealed class TimerFrameSys
{
    private readonly List<TimerData> _added = [];
    private readonly List<TimerData> _timers = [];
    private readonly List<TimerData> _removed = [];

    private int _lastId;

    public static TimerFrameSys instance => MobaGameSys.instance.Timers;

    /// <summary>The id handed out last.</summary>
    public static int TimerId => instance._lastId;

    /// <summary>
    /// Runs the action once the wait is over, and until then, that frame included, the progress in every frame.
    /// The id takes the timer back.
    /// </summary>
    public int AddTimerAction(int wait, Action action, Action<int, int>? progress = null)
    {
        TimerData timer = CObjectPool<TimerData>.instance.GetObject();
        timer.Id = ++_lastId;
        timer.m_nWaitTime = wait;
        timer.m_cStartTime = FrameSyncSys.time;
        timer.m_nEndTime = timer.m_cStartTime + wait;
        timer.m_cAction = action;
        timer.m_cProgressAction = progress;
        timer.IsComplete = false;
        _added.Add(timer);
        return timer.Id;
    }

    /// <summary>
    /// Takes a timer back. One that is due in the frame under way, and whose turn is still to come, ends all the same.
    /// </summary>
    public bool RemoveTimerAction(int id)
    {
        if (IndexOf(_removed, id) >= 0)
        {
            return true;
        }
        int index = IndexOf(_added, id);
        if (index >= 0)
        {
            _added.RemoveAt(index);
            return true;
        }
        index = IndexOf(_timers, id);
        if (index < 0)
        {
            return false;
        }
        _removed.Add(_timers[index]);
        return true;
    }

    public void OnLogicFrame()
    {
        _timers.AddRange(_added);
        _added.Clear();
        TakeOutRemoved();
        for (int i = 0; i < _timers.Count; i++)
        {
            TimerData timer = _timers[i];
            if (!timer.IsComplete)
            {
                Examine(timer);
            }
            else if (!_removed.Contains(timer))
            {
                _removed.Add(timer);
            }
        }
    }

    private static void Examine(TimerData timer)
    {
        try
        {
            timer.m_cProgressAction?.Invoke(FrameSyncSys.time - timer.m_cStartTime, timer.m_nWaitTime);
        }
        catch (Exception fault)
        {
            Log.Error($"The progress of timer {timer.Id} failed", fault);
        }
        if (FrameSyncSys.time < timer.m_nEndTime)
        {
            return;
        }
        timer.IsComplete = true;
        try
        {
            timer.m_cAction?.Invoke();
        }
        catch (Exception fault)
        {
            Log.Error($"The action of timer {timer.Id} failed", fault);
        }
    }

    private static int IndexOf(List<TimerData> timers, int id)
    {
        for (int i = 0; i < timers.Count; i++)
        {
            if (timers[i].Id == id)
            {
                return i;
            }
        }
        return -1;
    }

    private void TakeOutRemoved()
    {
        for (int i = 0; i < _removed.Count; i++)
        {
            _timers.Remove(_removed[i]);
            CObjectPool<TimerData>.instance.SaveObject(_removed[i]);
        }
        _removed.Clear();
    }
}
