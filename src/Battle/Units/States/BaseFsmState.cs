/*
 * Base of the states that UnitFsm runs: unless forced it asks CanExit, then calls OnExit on the
 * old state and OnEnter on the new.
 */
namespace Valley.Battle;

/// <summary>One thing that a unit can be doing.</summary>
public abstract class BaseFsmState
{
    public BaseEntity Master { get; set; } = null!;

    public abstract EFsmStateType StateType { get; }

    public virtual void Init(BaseEntity master) => Master = master;

    public virtual void OnEnter()
    {
    }

    public virtual void OnExit()
    {
    }

    public virtual void OnFrame()
    {
    }

    public virtual bool CanExit(BaseFsmState nextFsmState) => true;
}
