/*
 * Turns the monster to its birth direction on entry and listens for hurts until exit. A hurt with
 * a known attacker makes him the target and asks for WaitAttack, unless the monster is dead.
 */
namespace Valley.Battle;

/// <summary>A monster at home, calm until it is hurt.</summary>
public sealed class WildIdleFsmState : IdleFsmState
{
    public override void OnEnter()
    {
        base.OnEnter();
        Master.SetForward(Master.BornForward, false);
        Master.SignalSet.OnBeHurtSignal.AddListener(OnBeHurt);
    }

    public override void OnExit() => Master.SignalSet.OnBeHurtSignal.RemoveListener(OnBeHurt);

    private void OnBeHurt(DamageInfo dmgInfo)
    {
        if (dmgInfo.Attacker is not { } attacker || Master.IsDie) return;

        Master.SetAtkTargetEntity(attacker);
        Master.ChangeState(EFsmStateType.WaitAttack, false);
    }
}
