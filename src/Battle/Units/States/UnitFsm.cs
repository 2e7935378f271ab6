namespace Valley.Battle;

/// <summary>What a unit is doing: one state at a time, entered and left in a fixed order.</summary>
public sealed class UnitFsm(BaseEntity master)
{
    private readonly List<BaseFsmState> states = [];
    private BaseFsmState? currentState;
    private bool isLeaving;

    public BaseEntity Master { get; private set; } = master;

    public EFsmStateType CurEFsmStateType => currentState?.StateType ?? EFsmStateType.None;

    public void AddState(BaseFsmState state)
    {
        if (Find(state.StateType) is null) states.Add(state);
    }

    /// <summary>What comes next is decided before a state is left: nothing that ends with the state can begin another one.</summary>
    public bool ChangeState(EFsmStateType stateType, bool isForce)
    {
        BaseFsmState? next = Find(stateType);
        if (isLeaving || next is null || next == currentState) return false;
        if (currentState is not null && !isForce && !currentState.CanExit(next)) return false;

        isLeaving = true;
        try
        {
            currentState?.OnExit();
        }
        finally
        {
            isLeaving = false;
        }

        currentState = next;
        next.OnEnter();
        return true;
    }

    public void OnLogicFrame() => currentState?.OnFrame();

    public void Clear()
    {
        currentState = null;
        foreach (BaseFsmState state in states) state.Clear();
        states.Clear();
        Master = null!;
    }

    private BaseFsmState? Find(EFsmStateType stateType)
    {
        foreach (BaseFsmState state in states)
        {
            if (state.StateType == stateType) return state;
        }

        return null;
    }
}
