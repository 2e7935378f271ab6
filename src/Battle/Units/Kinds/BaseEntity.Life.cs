namespace Valley.Battle;

/// <summary>Death and return.</summary>
public abstract partial class BaseEntity
{
    private bool m_bHasAutoRevive = true;
    private bool m_bIsReviveCountDown;
    private int reviveTimer;

    public bool IsDie { get; private set; }

    /// <summary>Sets the flag alone, for units that begin dead.</summary>
    public void SetDie(bool isDie) => IsDie = isDie;

    /// <summary>Whether the unit comes back by itself after its countdown.</summary>
    public void SetHasAutoRevive(bool has) => m_bHasAutoRevive = has;

    public void Die(DamageInfo? info)
    {
        BaseEntity? killer = info?.Attacker;
        ChangeState(EFsmStateType.Die, true);
        IsDie = true;
        OnDie(info);
        SignalSet.OnDeathSignal.Dispatch(killer);
        SignalSet.OnDeath2Signal.Dispatch(this, killer);
    }

    public virtual void OnDie(DamageInfo? info)
    {
        reviveTimer = UnitAttr.GetValue(EAttrType.RebornTime);
        m_bIsReviveCountDown = reviveTimer > 0;
    }

    /// <summary>Back to life where the unit lies.</summary>
    public virtual void Revive()
    {
        WakeUp();
        TellRevived();
    }

    /// <summary>Back to life at a given place.</summary>
    public virtual void ReBuild(SVector3 pos, SVector3 forward)
    {
        WakeUp();
        SetLogicPos(pos);
        SetForward(forward, true, EForwardType.ENone);
        TellRevived();
    }

    /// <summary>Back to life where the unit was born.</summary>
    public virtual void Reborn() => ReBuild(BornPos, BornForward);

    private void WakeUp()
    {
        IsDie = false;
        m_bIsReviveCountDown = false;
        UnitAttr.SetValue(EAttrType.Hp, UnitAttr.GetValue(EAttrType.HpLimit));
    }

    private void TellRevived()
    {
        ChangeState(EFsmStateType.Idle, true);
        SignalSet.OnReviveSignal.Dispatch();
        SignalSet.OnRevive2Signal.Dispatch(this);
    }

    private void UpdateReborn()
    {
        if (!IsDie || !m_bHasAutoRevive || !m_bIsReviveCountDown) return;

        reviveTimer -= FrameSyncSys.LOGIC_FRAME_DELTA;
        SignalSet.OnReviveCountDownSignal.Dispatch(this, reviveTimer, UnitAttr.GetValue(EAttrType.RebornTime));
        if (reviveTimer <= 0) Reborn();
    }
}
