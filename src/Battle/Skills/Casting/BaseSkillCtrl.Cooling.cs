/*
 * Keeps the cool-down as a deadline on the frame clock, logicCoolCastTime, beside a flag that
 * drives the signals. The setters of base, ratio and addition recompute the full length. CastSkill
 * sets the deadline through EnterSkillCooling, and OnLogicFrame calls UpdateCooling, which reports
 * the time left and closes the cool-down. CanCastWithoutTarget asks only the deadline, so the flag
 * may lag behind it.
 */
namespace Valley.Battle;

/// <summary>The cool-down: it runs from the start of a cast and knows nothing of the cast's end.</summary>
public partial class BaseSkillCtrl
{
    protected bool m_bIsCooling;
    protected int m_nSkillCooling;
    protected int m_nSkillCoolBase;
    protected int m_nSkillCoolRatio;
    protected int m_nSkillCoolAdd;

    public bool IsCooling => m_bIsCooling;
    public int SkillCooling => m_nSkillCooling;

    public int SkillCoolBase
    {
        get => m_nSkillCoolBase;
        set { m_nSkillCoolBase = value; ReCalCooling(); }
    }

    public int SkillCoolRatio
    {
        get => m_nSkillCoolRatio;
        set { m_nSkillCoolRatio = value; ReCalCooling(); }
    }

    public int SkillCoolAdd
    {
        get => m_nSkillCoolAdd;
        set { m_nSkillCoolAdd = value; ReCalCooling(); }
    }

    /// <summary>A cool-down that runs keeps the share that is left of it.</summary>
    public void ReCalCooling()
    {
        int old = m_nSkillCooling;
        // The ratio counts in thousandths on top of 1000: base 8000, ratio -200 and addition 500
        // give 500 + 8000 * 800 / 1000 = 6900.
        m_nSkillCooling = m_nSkillCoolAdd + m_nSkillCoolBase * (m_nSkillCoolRatio + 1000) / 1000;
        if (m_nSkillCooling <= 0)
        {
            logicCoolCastTime = 0;
            return;
        }
        int left = logicCoolCastTime - FrameSyncSys.time;
        if (left <= 0 || old <= 0) return;
        // With 3000 left of 6000, a new length of 4000 leaves 2000. The minimum of 1 keeps a
        // running cool-down from ending here by rounding.
        int changed = (int)CMath.Div((long)left * m_nSkillCooling, old);
        logicCoolCastTime = FrameSyncSys.time + (changed > 0 ? changed : 1);
    }

    public void ReduceSkillCoolTemp(int cool) => logicCoolCastTime -= cool;

    public void ResetSkillCool() => logicCoolCastTime = 0;

    /// <summary>Normal attacks have no cool-down: their pace is the lock after the hit.</summary>
    public void EnterSkillCooling()
    {
        if (SkillClassify != ESkillClassify.ENormalSkill) EnterSkillCooling(m_nSkillCooling);
    }

    public void LeaveSkillCooling()
    {
        m_bIsCooling = false;
        SignalSet.OnLeaveSkillCdSignal.Dispatch();
    }

    protected void EnterSkillCooling(int length)
    {
        logicCoolCastTime = FrameSyncSys.time + length;
        if (length <= 0) return;
        SignalSet.OnEnterSkillCdSignal.Dispatch();
        m_bIsCooling = true;
    }

    private void UpdateCooling()
    {
        if (!m_bIsCooling) return;
        int left = logicCoolCastTime - FrameSyncSys.time;
        // At exactly 0 it still reports; the flag falls on a later frame, though the deadline
        // already lets a cast through.
        if (left < 0) LeaveSkillCooling();
        else SignalSet.OnUpdateSkillCdSignal.Dispatch(left);
    }
}
