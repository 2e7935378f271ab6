namespace Valley.Battle;

/// <summary>What a unit is doing: one state at a time, entered and left in a fixed order.</summary>
public sealed class UnitFsm(BaseEntity master)
{
    private readonly List<BaseFsmState> _states = [];
    private BaseFsmState? _currentState;

    /// <summary>Known while a state is being left.</summary>
    private BaseFsmState? _next;

    public BaseEntity Master { get; } = master;

    public EFsmStateType CurEFsmStateType => _currentState?.StateType ?? EFsmStateType.None;

    public void AddState(BaseFsmState state)
    {
        if (Find(state.StateType) is null) _states.Add(state);
    }

    /// <summary>
    /// What comes next is decided before a state is left: nothing that ends with the state can begin another one. Only
    /// death comes between.
    /// </summary>
    public bool ChangeState(EFsmStateType stateType, bool isForce)
    {
        BaseFsmState? next = Find(stateType);
        if (next is null || next == _currentState) return false;
        if (_next is not null)
        {
            if (stateType != EFsmStateType.Die) return false;
            _next = next;
            return true;
        }

        if (_currentState is not null && !isForce && !_currentState.CanExit(next)) return false;

        BaseFsmState entered = Leave(next);
        _currentState = entered;
        entered.OnEnter();
        return entered == next;
    }

    public void OnLogicFrame() => _currentState?.OnFrame();

    private BaseFsmState Leave(BaseFsmState next)
    {
        _next = next;
        try
        {
            _currentState?.OnExit();
            return _next;
        }
        finally
        {
            _next = null;
        }
    }

    private BaseFsmState? Find(EFsmStateType stateType)
    {
        foreach (BaseFsmState state in _states)
        {
            if (state.StateType == stateType) return state;
        }

        return null;
    }
}
