namespace Valley.Battle;

/// <summary>What a unit is doing: one state at a time, entered and left in a fixed order.</summary>
public sealed class UnitFsm(BaseEntity master)
{
    private readonly List<BaseFsmState> _states = [];
    private BaseFsmState? _currentState;
    private bool _isLeaving;

    public BaseEntity Master { get; } = master;

    public EFsmStateType CurEFsmStateType => _currentState?.StateType ?? EFsmStateType.None;

    public void AddState(BaseFsmState state)
    {
        if (Find(state.StateType) is null) _states.Add(state);
    }

    /// <summary>What comes next is decided before a state is left: nothing that ends with the state can begin another one.</summary>
    public bool ChangeState(EFsmStateType stateType, bool isForce)
    {
        BaseFsmState? next = Find(stateType);
        if (_isLeaving || next is null || next == _currentState) return false;
        if (_currentState is not null && !isForce && !_currentState.CanExit(next)) return false;

        _isLeaving = true;
        try
        {
            _currentState?.OnExit();
        }
        finally
        {
            _isLeaving = false;
        }

        _currentState = next;
        next.OnEnter();
        return true;
    }

    public void OnLogicFrame() => _currentState?.OnFrame();

    private BaseFsmState? Find(EFsmStateType stateType)
    {
        foreach (BaseFsmState state in _states)
        {
            if (state.StateType == stateType) return state;
        }

        return null;
    }
}
