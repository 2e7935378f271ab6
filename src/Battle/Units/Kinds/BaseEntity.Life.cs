namespace Valley.Battle;

/// <summary>Death and return.</summary>
public abstract partial class BaseEntity
{
    private bool _revivesByItself = true;
    private bool _isCountingDown;
    private int _reviveTimer;

    public bool IsDie { get; private set; }

    /// <summary>Sets the flag alone, for units that begin dead.</summary>
    public void SetDie(bool isDie) => IsDie = isDie;

    /// <summary>Whether the unit comes back by itself after its countdown.</summary>
    public void SetHasAutoRevive(bool has) => _revivesByItself = has;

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
        _reviveTimer = UnitAttr.GetValue(EAttrType.RebornTime);
        _isCountingDown = _reviveTimer > 0;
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
        SetForward(forward, true);
        TellRevived();
    }

    /// <summary>Back to life where the unit was born.</summary>
    public virtual void Reborn() => ReBuild(BornPos, BornForward);

    private void WakeUp()
    {
        IsDie = false;
        _isCountingDown = false;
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
        if (!IsDie || !_revivesByItself || !_isCountingDown) return;

        _reviveTimer -= FrameSyncSys.LOGIC_FRAME_DELTA;
        SignalSet.OnReviveCountDownSignal.Dispatch(this, _reviveTimer, UnitAttr.GetValue(EAttrType.RebornTime));
        if (_reviveTimer <= 0) Reborn();
    }
}
