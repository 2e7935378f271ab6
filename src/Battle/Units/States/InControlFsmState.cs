namespace Valley.Battle;

/// <summary>A unit that cannot move of its own will. Only the end of the control, death or revival leads out.</summary>
public class InControlFsmState : BaseFsmState
{
    public override EFsmStateType StateType => EFsmStateType.InControl;

    /// <summary>What the unit does when it may move again.</summary>
    protected virtual EFsmStateType Next => EFsmStateType.Idle;

    public bool IsInControl() => !Master.UnitState.GetState(EUnitState.EMoveAbility);

    public override void OnEnter()
    {
        Master.EntityView.SetAnimation(Motions.Idle);
        Master.SignalSet.OnUnitStateChangeSignal.AddListener(OnUnitStateChange);
    }

    public override void OnExit() => Master.SignalSet.OnUnitStateChangeSignal.RemoveListener(OnUnitStateChange);

    public override bool CanExit(BaseFsmState nextFsmState) => !IsInControl();

    private void OnUnitStateChange(EUnitState eUnitState, bool b)
    {
        if (eUnitState == EUnitState.EMoveAbility && b) Master.ChangeState(Next, false);
    }
}
