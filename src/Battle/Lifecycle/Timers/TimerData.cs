using Valley.Foundation;

namespace Valley.Battle;

/// <summary>One timer of <see cref="TimerFrameSys"/>; times in milliseconds of battle.</summary>
public sealed class TimerData : IPoolable
{
    /// <summary>0 while nobody uses the record.</summary>
    public int Id;

    public int m_cStartTime;
    public int m_nWaitTime;
    public int m_nEndTime;
    public Action? m_cAction;

    /// <summary>Gets the elapsed and the whole time.</summary>
    public Action<int, int>? m_cProgressAction;

    public bool IsComplete;

    public void Reset()
    {
        Id = 0;
        IsComplete = false;
        m_nEndTime = 0;
        m_cAction = null;
        m_cProgressAction = null;
    }
}
