namespace Valley.Battle;

/// <summary>One thing that a unit can be doing.</summary>
public abstract class BaseFsmState
{
    public BaseEntity Master { get; set; } = null!;

    public abstract EFsmStateType StateType { get; }

    public virtual void Init(BaseEntity master) => Master = master;

    public abstract void OnEnter();

    public abstract void OnExit();

    public abstract void OnFrame();

    public abstract bool CanExit(BaseFsmState nextFsmState);
}
