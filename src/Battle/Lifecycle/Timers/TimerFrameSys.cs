using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Delays on the battle's own clock: a timer ends in the same logic frame on every client. Timers that end in the
/// same frame do so in the order in which they were added.
/// </summary>
public sealed class TimerFrameSys
{
    private readonly List<TimerData> _lstAddTimerDatas = [];
    private readonly List<TimerData> _lstTimers = [];
    private readonly List<TimerData> _lstRemoveDatas = [];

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
        _lstAddTimerDatas.Add(timer);
        return timer.Id;
    }

    /// <summary>
    /// Takes a timer back. One that is due in the frame under way, and whose turn is still to come, ends all the same.
    /// </summary>
    public bool RemoveTimerAction(int id)
    {
        if (IndexOf(_lstRemoveDatas, id) >= 0)
        {
            return true;
        }
        int index = IndexOf(_lstAddTimerDatas, id);
        if (index >= 0)
        {
            _lstAddTimerDatas.RemoveAt(index);
            return true;
        }
        index = IndexOf(_lstTimers, id);
        if (index < 0)
        {
            return false;
        }
        _lstRemoveDatas.Add(_lstTimers[index]);
        return true;
    }

    public void OnLogicFrame()
    {
        _lstTimers.AddRange(_lstAddTimerDatas);
        _lstAddTimerDatas.Clear();
        TakeOutRemoved();
        for (int i = 0; i < _lstTimers.Count; i++)
        {
            TimerData timer = _lstTimers[i];
            if (!timer.IsComplete)
            {
                Examine(timer);
            }
            else if (!_lstRemoveDatas.Contains(timer))
            {
                _lstRemoveDatas.Add(timer);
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
        for (int i = 0; i < _lstRemoveDatas.Count; i++)
        {
            _lstTimers.Remove(_lstRemoveDatas[i]);
            CObjectPool<TimerData>.instance.SaveObject(_lstRemoveDatas[i]);
        }
        _lstRemoveDatas.Clear();
    }
}
